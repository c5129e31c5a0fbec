/*
 * Checks what happens at the borders of a scene: loading, loading another while one begins,
 * surviving, and quitting. Scenes are registered as builders under a name, and Scenes.Load runs
 * the builder and creates what it made. Probes and the Manager write their events into a list,
 * whose order is what most tests compare. The registered builders close over that list, so it can
 * be cleared between two loads.
 */
namespace Ashbrand.Engine.Tests.Entities;

public class SceneTests
{
    /// <summary>
    /// The attribute puts this component before others at creation and after them at switching off,
    /// wherever the builder adds it.
    /// </summary>
    [ComesFirst]
    sealed class Manager : Component
    {
        public Action<string>? Tell;

        protected internal override void OnCreated() => Tell?.Invoke("Z created");

        protected internal override void OnSwitchedOff() => Tell?.Invoke("Z off");

        protected internal override void OnRemoved() => Tell?.Invoke("Z removed");
    }

    [Fact]
    public void TheFirstOneIsCreatedFirstAndSwitchedOffLast()
    {
        Loop.Reset();
        var told = new List<string>();
        Scenes.Register(
            "A",
            () =>
            {
                Probe.Tell("X", told);
                Probe.Tell("Y", told);
                // Tell is set after Add and still hears of the creation, because a scene's
                // components are created once its builder is through.
                Entity.New("Z").Add<Manager>().Tell = told.Add;
            }
        );
        Scenes.Register("Empty", () => { });

        Scenes.Load("A");
        Assert.Equal("Z created,X created,X on,Y created,Y on", string.Join(',', told));
        told.Clear();
        Scenes.Load("Empty");
        Assert.Equal("Y off,X off,Z off", string.Join(',', told.Take(3)));
        // The order of removal is left open, so the entries are sorted before comparing.
        Assert.Equal(["X removed", "Y removed", "Z removed"], told.Skip(3).Order());
    }

    [Fact]
    public void ASceneThatAsksForAnotherNeverHasAFirstFrame()
    {
        Loop.Reset();
        var told = new List<string>();
        Scenes.Register(
            "A",
            () =>
            {
                // This replaces the callback that would tell of A1's creation. The load asked for
                // here waits until the rest of A is created, so A2 still hears of its creation,
                // but B takes over before the first frames.
                Probe.Tell("A1", told).Created = () => Scenes.Load("B");
                Probe.Tell("A2", told);
            }
        );
        Scenes.Register("B", () => Probe.Tell("B", told));

        Scenes.Load("A");
        Loop.Frame(FrameSeconds);

        Assert.Contains("A2 created", told);
        Assert.DoesNotContain(told, text => text is "A1 first" or "A2 first");
        Assert.Equal(["B created", "B on", "B first"], told.TakeLast(3));
        Assert.Equal("B", Scenes.Active);
    }

    [Fact]
    public void WhatTheEndOfASceneMakesGoesWithItAndNeverBegins()
    {
        Loop.Reset();
        var told = new List<string>();
        var late = new List<Entity>();
        Scenes.Register(
            "A",
            () =>
            {
                var probe = Entity.New("A").Add<Probe>();
                // The same callback serves both ends, so two entities are made while A goes down.
                // Survive doesn't save them, and they are never created.
                probe.SwitchedOff = probe.Removed = () =>
                {
                    late.Add(Probe.Tell("Late", told).Entity);
                    late[^1].Survive();
                };
            }
        );
        Scenes.Register("B", () => Entity.New("B"));
        Scenes.Load("A");

        Scenes.Load("B");
        Loop.Frame(FrameSeconds);

        Assert.Empty(told);
        Assert.Equal(2, late.Count);
        Assert.DoesNotContain(late, entity => entity.IsAlive());
        // Joining the roots uses their names, so this also shows that nothing but B is left.
        Assert.Equal("B", string.Join(',', Scenes.Roots));
    }

    [Fact]
    public void ASurvivorKeepsItsRoutineAndItsSurplusTwinNeverBegins()
    {
        Loop.Reset();
        var told = new List<string>();
        Entity? only = null;
        Scenes.Register(
            "A",
            () =>
            {
                var root = Entity.New("Single");
                root.Add<Manager>().Tell = text =>
                {
                    told.Add(text);
                    if (text != "Z created")
                        return;
                    // On the first load there is no survivor yet, so this root takes the part. On
                    // the second load the new root finds it alive and removes itself, before its
                    // child is created.
                    if (only.IsAlive())
                    {
                        root.Remove();
                        return;
                    }
                    only = root;
                    root.Survive();
                };
                Probe.Tell("Child", told, root);
            }
        );
        Scenes.Load("A");
        only!.Run(Count());
        told.Clear();

        Scenes.Load("A");
        Frames(3);

        // The only child told of belongs to the survivor, which had no frame before the second
        // load. The twin is removed at the end of the first of the three frames, between 1 and 2,
        // and the routine counts on undisturbed.
        Assert.Equal(["Z created", "Child first", "1", "Z removed", "2", "3"], told);

        IEnumerator<Wait?> Count()
        {
            for (int i = 1; ; i++)
            {
                yield return null;
                told.Add($"{i}");
            }
        }
    }

    [Fact]
    public void QuittingTellsAllSwitchesAllOffAndWritesThePreferencesLast()
    {
        Loop.Reset();
        var told = new List<string>();
        var survivor = Probe.Tell("S", told);
        survivor.Entity.Survive();
        var probe = Probe.Tell("A", told);
        // The preference is set during removal, near the very end, and still has to be in the
        // file, with a single write. It also replaces the telling callback, so A's removal isn't
        // in the list.
        probe.Removed = () => Preferences.Set("LAST", 1);
        var hidden = Probe.Tell("H", told);
        // Hidden ones hear of the quitting too, but they were switched off here already, and that
        // entry is cleared below.
        hidden.Entity.Shown = false;
        hidden.Removed = null;
        told.Clear();

        Loop.Quit();

        Assert.Equal(["S quits", "A quits", "H quits", "A off", "S off", "S removed"], told);
        Assert.Equal(1, Preferences.Writes);
        Assert.True(Files.Exists("Preferences.json"));
    }
}
