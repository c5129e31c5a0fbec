using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Targets;

/// <summary>
/// A road with a player whose sword has power 10, money at 0, and one kind of target that can win
/// stars.
/// </summary>
sealed class Orchard
{
    public const string Kind = "melon";

    public GameManager Game { get; }
    public ScoreManager Scores { get; }
    public SliceTargetManager Kinds { get; }
    public Player Player { get; }
    public SwordBase Sword { get; }

    /// <summary>Saved records have been read before.</summary>
    public Orchard(Action<GameManager>? record = null)
    {
        Loop.Reset();
        Game = Entity.New("game").Add<GameManager>();
        Singleton.AddEngineObject<GameManager>(Game);
        record?.Invoke(Game);
        Scores = Entity.New("scores").Add<ScoreManager>();
        Scores.Construct();
        Kinds = Entity
            .New("kinds")
            .Add<SliceTargetManager>(it =>
            {
                it.sliceTargetCatalog = [new() { id = Kind }, new() { id = "log" }];
                it.orderList = [Kind, "log"];
            });
        Kinds.Construct();
        Kinds.EndInitialization();
        // Switched off he melts no sword of his own.
        Player = Entity.New("player").Add<Player>(it => it.On = false);
        Player.MeltedSword = Sword = Entity.New("sword").Add<SwordBase>();
        foreach (var part in Enum.GetValues<SwordPartsType>())
            Sword.SwordPartsDict[part] = new SwordPartDataDefault { targetPartType = part };
        Sword.SetDurability(1000, 1000);
        Sword.SetPower(10);
    }

    public float Money => Scores.GameScore.Value;

    /// <summary>Health 20, reward 7, at a place of its own. It grows with no level.</summary>
    public static SliceTargetDefault Grow(Action<SliceTargetDefault>? set = null)
    {
        var target = Put("target")
            .Add<SliceTargetDefault>(it =>
            {
                (it.health, it.strength, it.rewardValue, it.myID) = (20, 0, 7, Kind);
                it.takeDamageWhileSolid = true;
                set?.Invoke(it);
            });
        Play(1 * FrameSeconds);
        return target;
    }

    public static Entity Put(string name)
    {
        var entity = Entity.New(name);
        entity.Add<Body>(body => body.Held = true);
        entity.Add<Collider>(collider => collider.IsSensor = true);
        return entity;
    }

    /// <summary>A cutter that stands in the target for one step.</summary>
    public static void Touch(Component target, Action<Slicer> kind)
    {
        var cutter = Put("cutter");
        cutter.Add(kind);
        cutter.Position = target.Entity.Position;
        Play(2 * FrameSeconds);
        cutter.Remove();
        Play(1 * FrameSeconds);
    }

    public static List<T> Hear<T>()
        where T : ReactiveGameEvent
    {
        var heard = new List<T>();
        new BusListener().Hear<T>(heard.Add);
        return heard;
    }
}
