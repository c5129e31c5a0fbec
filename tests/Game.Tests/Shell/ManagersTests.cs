/*
 * Fixes the order in which managers are brought up, and how events, singletons and registered
 * objects are found. For the order, small managers and an event binding write their steps into one
 * static list, which is then compared as a whole. The other tests publish, register or remove
 * something and look at what listeners and lookups give back. The list outlives a single test, so
 * it must be cleared before use.
 */
using Ashbrand.Game.Shell;
using R3;

namespace Ashbrand.Game.Tests.Shell;

public class ManagersTests
{
    /// <summary>
    /// Static because the managers are created by type through Add and cannot be handed a list.
    /// </summary>
    static readonly List<string> steps = [];

    abstract class Noting : ManagerBase
    {
        /// <summary>
        /// Takes the runtime type, so the one base class writes the name of whichever subclass is
        /// running.
        /// </summary>
        string Called => GetType().Name;

        public override void Construct() => steps.Add($"{Called} construct");

        public override void StartInitialization() => steps.Add($"{Called} start");

        public override void EndInitialization() => steps.Add($"{Called} end");

        public override void OnManagerStart() => steps.Add($"{Called} run");
    }

    sealed class One : Noting;

    sealed class Two : Noting;

    sealed class Late : Noting;

    sealed class Bindings : BaseEventBindings
    {
        public override void BindEvents() => steps.Add("bind");
    }

    [Fact]
    public void EachPassTakesAllItsManagersThroughAStepBeforeTheNextStep()
    {
        using var game = new FreshGame();
        steps.Clear();
        // One is reached through a catalog template held by the container, whereas Two and Late
        // are built with the scene. The test thus covers both sources.
        Catalog.Template("One", () => Holding<One>());
        var container = new ManagerContainer
        {
            initializeInitialManagers = [Catalog.Load<Entity>("One")!],
            managerEventBindings = [new Bindings()],
        };
        Scenes.Register(
            "Scene",
            () =>
            {
                var (two, late) = (Holding<Two>().Get<Two>()!, Holding<Late>().Get<Late>()!);
                Entity
                    .New("Managers")
                    .Add<ManagerConstructor>(constructor =>
                    {
                        constructor.managerContainer = container;
                        // Two shares the first pass with One from the container, and Late forms a
                        // second pass of its own.
                        constructor.atSceneInitializeInitialManagerList = [two];
                        constructor.atSceneInitializeSecondaryManagerList = [late];
                    });
            }
        );
        Scenes.Load(0);
        Loop.Frame(FrameSeconds);
        // Within a pass a step is finished for all managers before the next step begins. Late is
        // not even constructed until One and Two have ended. Events are bound after both passes,
        // and only then does OnManagerStart run, so a manager may rely on the bindings there.
        Assert.Equal(
            [
                "One construct",
                "Two construct",
                "One start",
                "Two start",
                "One end",
                "Two end",
                "Late construct",
                "Late start",
                "Late end",
                "bind",
                "One run",
                "Two run",
                "Late run",
            ],
            steps
        );
        Assert.Empty(Log.Errors);

        static Entity Holding<T>()
            where T : Component, new()
        {
            var entity = Entity.New(typeof(T).Name);
            entity.Add<T>();
            return entity;
        }
    }

    sealed record Ping(int Value) : ReactiveGameEvent;

    [Fact]
    public void TheBusReachesExactlyItsTypeAndForgetsWithTheScene()
    {
        using var game = new FreshGame();
        var heard = new List<int>();
        ReactiveMessageHelper.OnEvent<Ping>().Subscribe(ping => heard.Add(ping.Value));
        // The minus sign tells the delayed subscription from the direct one: a Ping of 1 is heard
        // as 1 at once and as -1 two frames later.
        ReactiveMessageHelper
            .OnEvent<Ping>()
            .AfterFrames(2)
            .Subscribe(ping => heard.Add(-ping.Value));
        ReactiveMessageHelper.Publish(new Ping(1));
        // The type argument picks the listeners, not the object's own type. Sent as
        // ReactiveGameEvent, this Ping reaches nobody who asked for Ping, so 2 is never heard.
        ReactiveMessageHelper.Publish<ReactiveGameEvent>(new Ping(2));
        Play(1 / 60f);
        Assert.Equal([1], heard);
        Play(1 / 60f);
        Assert.Equal([1, -1], heard);

        ReactiveMessageHelper.Publish(new Ping(3));
        // 3 was heard at once, but its delayed -3 is still waiting here. Clearing must drop that
        // too, as well as everything for 4.
        ReactiveMessageHelper.ClearSubs();
        ReactiveMessageHelper.Publish(new Ping(4));
        Play(.1f);
        Assert.Equal([1, -1, 3], heard);
    }

    /// <summary>
    /// A Component so that the locator can find it in a scene, and an IVelmorObject so that the
    /// registry can hold it by id.
    /// </summary>
    sealed class Thing : Component, IVelmorObject
    {
        public int InstanceID { get; set; }
    }

    [Fact]
    public void TheLocatorAnswersWhoRegisteredOrTheFirstInTheScene()
    {
        using var game = new FreshGame();
        Assert.Null(Singleton.Get<Thing>());
        var (first, second) = (Entity.New("1").Add<Thing>(), Entity.New("2").Add<Thing>());
        Assert.Same(first, Singleton.Get<Thing>());
        // The locator already holds the first Thing from the lookup above, so this registration
        // changes nothing. Only after a removal does the second one take its place.
        Singleton.AddEngineObject<Thing>(second);
        Assert.Same(first, Singleton.Get<Thing>());
        Singleton.RemoveEngineObject<Thing>();
        Singleton.AddEngineObject<Thing>(second);
        Assert.Same(second, Singleton.Get<Thing>());
        // A plain class is created on the first request and shared from then on. An interface
        // cannot be created, hence the exception below.
        Assert.Same(Singleton.Get<List<int>>(), Singleton.Get<List<int>>());
        var failure = Assert.Throws<NotSupportedException>(Singleton.Get<IVelmorObject>);
        Assert.Equal(
            "Ashbrand.Game.Shell.IVelmorObject cannot be created in Singleton module.",
            failure.Message
        );
    }

    [Fact]
    public void WhoLeavesTheRegistryCanStillBeFoundByWhoIsTold()
    {
        using var game = new FreshGame();
        var thing = new Thing { InstanceID = 7 };
        var told = new List<bool>();
        VelmorObjectHelper.OnAddObject += (_, id) =>
            told.Add(VelmorObjectHelper.TryToGetObj<Thing>(id, out var _));
        // The lookup happens inside the notification. It succeeds only if listeners are told
        // before the object is taken out.
        VelmorObjectHelper.OnRemoveObject += (_, id) =>
            told.Add(VelmorObjectHelper.TryToGetObj<Thing>(id, out var _));
        VelmorObjectHelper.AddObj(thing);
        // Adding or removing a second time tells nobody, so two entries are expected and not four.
        VelmorObjectHelper.AddObj(thing);
        VelmorObjectHelper.RemoveObj(thing);
        VelmorObjectHelper.RemoveObj(thing);
        Assert.Equal([true, true], told);
        Assert.False(VelmorObjectHelper.TryToGetObj<Thing>(7, out _));
        // A type whose last object has left still answers, with a count of 0.
        Assert.True(VelmorObjectHelper.TryToGetObjCount<Thing>(out int count));
        Assert.Equal(0, count);
    }
}
