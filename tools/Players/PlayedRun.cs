/*
 * Measures one run by listening to the game's events and by looking back along the road at short
 * intervals. `Of` hooks up the events, notes score and time, and lets the player go on until
 * `IsOver` sees a result or the time is up; then it detaches and completes the counts. Events fill
 * the sets of what was cut or hit, `LookBack` those of what was passed, so the totals are final
 * only when `Of` returns.
 */
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Tools;

/// <summary>What a player made of a run, counted while he plays it.</summary>
public sealed class PlayedRun
{
    /// <summary>
    /// If this runs out first, `isWon` is still null and the run counts as not won.
    /// </summary>
    const float LongestRun = 150;

    /// <summary>Between two looks at what lies behind the player.</summary>
    const float LookSeconds = .25f;
    const float Behind = .3f;
    /// <summary>
    /// A target this far or more above or below the player is left out of the counts.
    /// </summary>
    const float OtherHeight = 4;

    /// <summary>
    /// Sets, because successive looks find the same target again and a post may be hit repeatedly;
    /// each counts once.
    /// </summary>
    readonly HashSet<SliceTargetBase> cut = [];
    readonly HashSet<SliceTargetBase> passed = [];
    readonly HashSet<SliceTargetBase> postsHit = [];
    readonly HashSet<SliceTargetBase> postsPassed = [];
    float nextLook;
    /// <summary>
    /// Null while the run is undecided. Both handlers use `??=`, so the first result stands.
    /// </summary>
    bool? isWon;
    /// <summary>
    /// Once true, `IsOnRoad` also accepts targets beyond the road's end.
    /// </summary>
    bool hasPrize;

    /// <summary>Counted from 1.</summary>
    public int Level { get; } = Singleton.Get<GameManager>()!.CoreSaveData.ActiveLevelNumber + 1;
    public string Sector { get; private set; } = "";
    public bool IsWon => isWon == true;
    public int Cut => cut.Count;
    public int Targets => passed.Count;
    public int PostsHit => postsHit.Count;
    public int Posts => postsPassed.Count;
    public int BetterGates { get; private set; }
    public int WorseGates { get; private set; }
    public float Money { get; private set; }
    public float Seconds { get; private set; }

    /// <summary>What it began with.</summary>
    public float Durability { get; private set; }
    public float Power { get; private set; }

    /// <summary>How much of the road was run, and of the sword left after each tenth of it.</summary>
    public float Way { get; private set; }
    public List<float> Left { get; } = [];

    /// <summary>
    /// The road scene is open. It ends with the result, before the forge; `starts` comes with the run.
    /// </summary>
    public static PlayedRun Of(RoadPlayer player, Action<Player>? starts = null)
    {
        // After a revive `Life` calls this again with the same player, so counts, money and
        // seconds cover only the stretch since then.
        var run = new PlayedRun();
        var bus = new BusListener();
        run.Hear(bus);
        if (starts != null)
            bus.HearLate<OnFirstTouchREvent>(5, _ => starts(Singleton.Get<Player>()!));
        float money = Score;
        float start = Clock.Now;
        // Without a melted sword both values stay 0; `Life` therefore waits for one before its
        // first call.
        if (Singleton.Get<Player>()?.MeltedSword is { } sword)
            (run.Durability, run.Power) = (sword.Durability, sword.Power);
        player.PlayUntil(run.IsOver, LongestRun);
        bus.Leave();
        run.Money = Score - money;
        run.Seconds = Clock.Now - start;
        // A target cut between two looks may never be seen by `LookBack`. Adding it here keeps
        // `Cut` from exceeding `Targets`, and likewise for the posts.
        run.passed.UnionWith(run.cut);
        run.postsPassed.UnionWith(run.postsHit);
        return run;
    }

    static float Score => Singleton.Get<ScoreManager>()!.GameScore.Value;

    void Hear(BusListener bus)
    {
        bus.Hear<OnHighScoreEndedREvent>(_ => isWon ??= true);
        bus.Hear<PlayerSwordBrokenREvent>(_ => isWon ??= false);
        bus.Hear<HighScoreSwordAcquiredREvent>(_ => hasPrize = true);
        bus.Hear<SkillDoorPassedREvent>(message =>
            _ = message.Door.IsPositive ? BetterGates++ : WorseGates++
        );
        bus.Hear<OnSliceTargetDeathREvent>(message =>
        {
            if (!message.TargetBase.isSolid && IsOnRoad(message.TargetBase))
                cut.Add(message.TargetBase);
        });
        bus.Hear<OnSliceTargetHitREvent>(hit =>
        {
            if (hit.TargetBase.isSolid && hit.Sword != null)
                postsHit.Add(hit.TargetBase);
        });
    }

    bool IsOver()
    {
        if (Clock.Now >= nextLook && Singleton.Get<Player>() is { } hero && hero.IsAlive())
            LookBack(hero);
        return isWon != null;
    }

    void LookBack(Player hero)
    {
        // Set before the sector is checked, so a look that finds none also waits for the next
        // interval.
        nextLook = Clock.Now + LookSeconds;
        if (Singleton.Get<SectorManager>()?.CurrentSector is not { } sector || !sector.IsAlive())
            return;
        Sector = sector.Entity.Name.Replace("(Clone)", "").Trim();
        float z = hero.Entity.Position.Z - Behind;
        // The old value is the lower bound, so `Way` never falls.
        Way = Math.Clamp((z - sector.Entity.Position.Z) / sector.roadLenght, Way, 1);
        // The first entry comes at the start. With three entries, a `Way` of .34 gives 3.4 and
        // adds the fourth; the fifth waits for .4.
        if (Way * 10 >= Left.Count && hero.MeltedSword is { Durability: > 0 } sword)
            Left.Add(sword.CurrentDurability / sword.Durability);
        foreach (var target in sector.Entity.AllBelow<SliceTargetBase>())
            if (target.Entity.Position.Z < z && IsOnRoad(target))
                (target.isSolid ? postsPassed : passed).Add(target);
    }

    /// <summary>Not in a finale nor behind a portal, but where a won sword is tried on.</summary>
    bool IsOnRoad(SliceTargetBase target) =>
        target is { isBoss: false, isHighScoreObject: false, isEpicSliceObject: false }
        && Singleton.Get<SectorManager>()?.CurrentSector is { } road
        && road.IsAlive()
        && (hasPrize || target.Entity.Position.Z < road.Entity.Position.Z + road.roadLenght + 1)
        && MathF.Abs(target.Entity.Position.Y - Singleton.Get<Player>()!.Entity.Position.Y)
            < OtherHeight;
}
