/*
 * Checks when components hear of their creation, first frame and end, and what becomes of children
 * when parents are hidden, removed or moved. Probe.Tell makes an entity whose probe writes its
 * events into a list, and Frames and InFrame move the loop on. Setting one of the probe's
 * callbacks afterwards replaces the telling one, so that event is then missing from the list.
 */
using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Entities;

public class LifeTests
{
    [Fact]
    public void WhoRemovesItselfWhileCreatedHearsOnlyOfItsEnd()
    {
        Loop.Reset();
        var told = new List<string>();
        var entity = Entity.New("A");
        // Hidden parents hold creation back, so the callbacks can be set before it happens.
        entity.Shown = false;
        var probe = Probe.Tell("B", told, entity);
        Probe.Tell("C", told, probe.Entity);
        probe.Created = probe.Entity.Remove;

        // B is created and removes itself at once. So it is neither switched on nor given a first
        // frame, and C below it never hears anything.
        entity.Shown = true;
        Frames(2);

        Assert.Equal(["B removed"], told);
    }

    [Fact]
    public void AChildHiddenByItsParentIsCreatedWhenItIsShown()
    {
        Loop.Reset();
        var told = new List<string>();
        var root = Entity.New("Root");
        root.Shown = false;
        var parent = Entity.New("Parent", root);
        var hider = parent.Add<Probe>();
        var child = Probe.Tell("Child", told, parent);
        // The parent is created before its child and hides it at that moment. The child then has
        // to wait for its own showing, however many frames pass.
        hider.Created = () => child.Entity.Shown = false;
        root.Shown = true;
        Frames(4);
        Assert.Empty(told);

        InFrame(() => child.Entity.Shown = true);

        Assert.Equal(["Child created", "Child on", "Child first"], told);
    }

    [Fact]
    public void WhatIsMadeInAFrameIsFinishedBeforeThePictureAndRunsInTheNextOne()
    {
        Loop.Reset();
        var told = new List<string>();
        Loop.Draw = () => told.Add("drawing");

        // The bullet gets its first frame before the drawing of the frame it is made in, so it is
        // never drawn unfinished, but its Frame callback waits for the next one.
        InFrame(() =>
        {
            var bullet = Entity.New("Bullet").Add<Probe>();
            bullet.FirstFrame = () => told.Add("model");
            bullet.Frame = () => told.Add("frame");
        });
        Frames(1);

        Assert.Equal(["model", "drawing", "frame", "drawing"], told);
    }

    [Fact]
    public void WhatIsRemovedWorksUntilTheEndOfTheFrameAndItsMovedChildLives()
    {
        Loop.Reset();
        var parent = Entity.New("Parent");
        var probe = parent.Add<Probe>();
        var child = Entity.New("Child", parent);
        var other = Entity.New("Other", parent);
        parent.Position = new Vector3(1, 2, 3);

        InFrame(() =>
        {
            // Removal takes effect at the end of the frame. Until then the probe is alive, though
            // searches no longer find it, and a child given another parent in time is spared.
            parent.Remove();
            child.SetParent(null);
            Assert.True(probe.IsAlive());
            Assert.NotSame(probe, Scenes.First<Probe>());
        });

        Assert.Empty(Log.Errors);
        Assert.False(probe.IsAlive());
        Assert.True(child.IsAlive());
        // Even a removed entity can still be asked for its place.
        Assert.Equal(new Vector3(1, 2, 3), other.Position);
        Assert.Contains(child, Scenes.Roots);
    }

    [Fact]
    public void AChildStandsWhereItsParentIsFromTheBeginning()
    {
        Loop.Reset();
        var parent = Entity.New("Parent");
        parent.Position = new Vector3(5, 0, 0);
        parent.Angles = new Vector3(0, 90, 0);

        var child = Entity.New("Child", parent);
        Assert.Equal(new Vector3(5, 0, 0), child.Position);

        // Yaw 90 turns forward to the right.
        child.LocalPosition = new Vector3(0, 0, 2);
        // The two units ahead now count along X, so 5 + 2 = 7, and letting go of the parent keeps
        // place and turn.
        Assert.Equal(7, child.Position.X, 5);
        child.SetParent(null);
        Assert.Equal(7, child.Position.X, 5);
        Assert.Equal(90, child.Angles.Y, 3);
    }
}
