using Ashbrand.Content;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Tools;

/// <summary>
/// Who lives it: how he steers and fights, in how many of his runs he takes all help for advertisements, after how
/// many of those he has had enough, and whether he ever takes the axe.
/// </summary>
public sealed record Habits(
    string Name,
    RoadPlayer.Kind Thumb,
    Hands Hands,
    float Watches = 0,
    int Films = int.MaxValue,
    bool LikesAxe = true
)
{
    public static readonly Habits Normal = new("normal", RoadPlayer.Normal, Hands.Normal);
    public static readonly Habits Watcher = Normal with { Name = "watcher", Watches = 1 };
    static readonly Habits clumsy = new("clumsy", RoadPlayer.Clumsy, Hands.Clumsy);

    public static readonly Habits[] All =
    [
        Normal,
        Watcher,
        clumsy,
        new("good", RoadPlayer.Good, Hands.Good),
        Normal with
        {
            Name = "swordsman",
            LikesAxe = false,
        },
        Normal with
        {
            Name = "occasional",
            Watches = .25f,
        },
        clumsy with
        {
            Name = "clumsy-watcher",
            Watches = 1,
        },
        Watcher with
        {
            Name = "weary",
            Films = 20,
        },
        clumsy with
        {
            Name = "clumsy-weary",
            Watches = 1,
            Films = 20,
        },
        clumsy with
        {
            Name = "clumsy-late",
            Watches = 1,
            Films = 100,
        },
    ];
}

/// <summary>What a day brought.</summary>
public sealed class LivedDay
{
    /// <summary>Counted from 1, in the evening, as all that isn't a sum.</summary>
    public int Level { get; set; }

    /// <summary>The mean level of the sword's parts, and of the axe's.</summary>
    public float Part { get; set; }
    public float AxePart { get; set; }

    /// <summary>Of the ore that the forge offers for an advertisement.</summary>
    public int Offered { get; set; }
    public int Forge { get; set; }
    public int Finale { get; set; }
    public int Runs { get; set; }
    public int Played { get; set; }
    public int Lost { get; set; }
    public int MostLostInARow { get; set; }

    /// <summary>Where that was.</summary>
    public string HardestRoad { get; set; } = "";
    public float Money { get; set; }
    public int Bought { get; set; }

    /// <summary>Visits at the forge that made the sword or the axe better.</summary>
    public int Raises { get; set; }

    public int Fights { get; set; }
    public int FightsWon { get; set; }

    /// <summary>Runs of somebody who never steers, with the same sword and the same help.</summary>
    public int IdleRuns { get; set; }
    public List<string> IdleWins { get; } = [];
}

/// <summary>
/// Lives with the game from the first run on: forty minutes a day, with a visit at the forge after each run. Of the
/// later levels only every `step`th is played, with the sword that he has by then; the others end as those did.
/// From the day on which the sword hardly gets better the second half of each is the axe's.
/// </summary>
public sealed class Life
{
    const float FrameSeconds = 1 / 60f;
    const float SecondsADay = 40 * 60;

    /// <summary>Forge, offers, and a look around.</summary>
    const float SecondsBetweenRuns = 55;
    const float LongestWay = 20;
    const int AllPlayedTo = 12;

    /// <summary>Then it is a wall, and he is let through.</summary>
    const int MostTries = 30;
    const int Remembered = 12;

    // What a day's quests give, from the level on at which they begin.
    const int LevelWithQuests = 11;
    const int QuestOres = 16;
    const int QuestForgeLevels = 3;

    /// <summary>Of the sword, on a day.</summary>
    const int FewRaises = 2;

    const string Films = "WatchedRewardedCount";

    readonly Habits habits;
    readonly int number;
    readonly int step;
    readonly bool triesIdle;
    readonly Random chance;
    readonly Track sword = new();
    readonly Track axe = new();
    int raisesOfSword = int.MaxValue;
    bool takesAxe;
    int runs;
    int revives;

    /// <summary>From one forge to the next.</summary>
    bool watches;

    /// <summary>Sword and axe have levels, ores and money of their own.</summary>
    sealed class Track
    {
        public List<Outcome> Last { get; } = [];
        public int LostInARow { get; set; }
    }

    /// <summary>Runs that were played past the first levels, and those that were lost, by the road's name.</summary>
    public SortedDictionary<string, (int Played, int Lost)> Roads { get; } = [];

    readonly record struct Outcome(
        bool IsBonus,
        bool IsWon,
        float Money,
        float Seconds,
        int Felled,
        int Ores,
        int Films
    );

    static CoreSaveData Core => Records.Core;
    static int Level => Core.ActiveLevelNumber + 1;
    Track Now => SessionStatic.IsAxeProgressActive ? axe : sword;
    static int OwnedOres => Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.Count;

    public Life(Habits habits, int number, int step, bool triesIdle, string remote = "{}")
    {
        (this.habits, this.number, this.step) = (habits, number, step);
        this.triesIdle = triesIdle;
        chance = new Random(number);
        Loop.Reset();
        Services.Ads = new LocalAds { Seconds = 0 };
        GameContent.Register();
        RemoteConfig.GetInstance().Init(remote);
        Dice.Seed(number);
    }

    public LivedDay NextDay()
    {
        var day = new LivedDay();
        SessionStatic.ShownSwordMiniOfferDict.Clear();
        if (Level >= LevelWithQuests)
        {
            Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.AddRange(
                Enumerable.Repeat(1, QuestOres)
            );
            Records.Upgrade.ForgeLevel += QuestForgeLevels;
        }
        takesAxe |=
            habits.LikesAxe
            && raisesOfSword <= FewRaises
            && SwordModeManager.LevelOfLock(SwordModeTypes.Axe) == 0;
        raisesOfSword = 0;
        for (float seconds = 0; seconds < SecondsADay; seconds += SecondsBetweenRuns)
        {
            if (takesAxe && seconds > SecondsADay / 2)
                Take(SwordModeTypes.Axe);
            watches =
                chance.NextSingle() < habits.Watches
                && AdsStatic.GetWatchedRewardedCount() < habits.Films;
            seconds += Fight(day);
            bool isPlayed = Level <= AllPlayedTo || Level % step == 0 || Now.LostInARow > 0;
            seconds += isPlayed ? Play(day) : Skip(day);
            // The first sword is melted with the finger, as the tutorial wants it.
            if (!Core.IsTutorialComplete)
                Melt();
            var smith = new QuickSmith(watches);
            if (smith.Work())
            {
                day.Raises++;
                raisesOfSword += Now == sword ? 1 : 0;
            }
            day.Bought += smith.Bought;
            day.Runs++;
        }
        day.AxePart = takesAxe ? QuickSmith.MeanPart : 0;
        Take(SwordModeTypes.Sword);
        day.Level = Level;
        day.Part = QuickSmith.MeanPart;
        day.Offered = QuickSmith.OfferedLevel();
        day.Forge = Records.Upgrade.ForgeLevel;
        day.Finale = Core.ActiveHorizontalHighScoreSegment;
        return day;
    }

    static void Take(SwordModeTypes weapon)
    {
        if (SwordModeHelper.IsCurrentSwordMode(weapon))
            return;
        SwordModeHelper.ChangeSwordMode(weapon);
        Open(GameModeHelper.MeltSceneName);
    }

    static void Melt()
    {
        if (!ForgeVisit.Melt())
            throw new InvalidOperationException("The first visit at the forge has no end.");
        Open(GameModeHelper.MeltSceneName);
    }

    // ---- a fight ----

    /// <summary>Where the game invites him. Each level does so once.</summary>
    float Fight(LivedDay day)
    {
        if (Now.LostInARow > 0 || !StartUpgradeManager.InvitesToFight(Level))
            return 0;
        var fight = ArenaVisit.Play(habits.Hands, new Random(number * 100_000 + runs), watches);
        day.Fights++;
        day.FightsWon += fight.Won ? 1 : 0;
        Open(GameModeHelper.MeltSceneName);
        return fight.Seconds;
    }

    // ---- a run that is played ----

    float Play(LivedDay day)
    {
        var track = Now;
        if (triesIdle && Level > 5 && track.LostInARow == 0)
            TryIdle(day);
        int level = Level;
        int ores = OwnedOres;
        int films = AdsStatic.GetWatchedRewardedCount();
        float money = Core.Score;
        var (run, seconds) = Run(habits.Thumb);
        money = Core.Score - money;
        day.Money += money;
        day.Played++;
        day.Lost += run.IsWon ? 0 : 1;
        track.LostInARow = run.IsWon ? 0 : track.LostInARow + 1;
        if (level > AllPlayedTo)
        {
            var road = Roads.GetValueOrDefault(run.Sector);
            Roads[run.Sector] = (road.Played + 1, road.Lost + (run.IsWon ? 0 : 1));
        }
        if (track.LostInARow > day.MostLostInARow)
            (day.MostLostInARow, day.HardestRoad) = (track.LostInARow, $"{run.Sector} {level}");
        if (track.LostInARow >= MostTries)
        {
            LevelUp();
            track.LostInARow = 0;
        }
        track.Last.Add(
            new(
                IsBonus(level),
                run.IsWon,
                money,
                seconds,
                run.Cut,
                Math.Max(OwnedOres - ores, 0),
                AdsStatic.GetWatchedRewardedCount() - films
            )
        );
        if (track.Last.Count > Remembered)
            track.Last.RemoveAt(0);
        return seconds;
    }

    /// <summary>From the forge to the forge.</summary>
    (PlayedRun Run, float Seconds) Run(RoadPlayer.Kind thumb)
    {
        // He comes from the forge, where no level has offers.
        GameModeHelper.ChangeGameMode(GameModesType.Sword);
        Open(GameModeHelper.SwordSceneName);
        var player = new RoadPlayer(thumb, number * 100_000 + runs++) { Watches = watches };
        player.PlayUntil(() => Singleton.Get<Player>() is { MeltedSword: not null }, LongestWay);
        float start = Clock.Now;
        var run = PlayedRun.Of(player);
        revives = 0;
        while (!run.IsWon && watches && IsRevived())
        {
            run = PlayedRun.Of(player);
            revives++;
        }
        float seconds = Clock.Now - start;
        if (!ForgeVisit.Reach(watches))
            throw new InvalidOperationException($"{run.Sector}, level {run.Level}, has no end.");
        AnswerOffers();
        return (run, seconds);
    }

    /// <summary>Whoever is shown a new weapon there has a look at it, and goes on with his own.</summary>
    void AnswerOffers()
    {
        var weapon = SwordModeHelper.CurrentSwordMode;
        ForgeVisit.AnswerOffers(watches);
        GameModeHelper.ChangeTargetGameMode(GameModesType.Sword);
        Take(weapon);
    }

    static bool IsRevived()
    {
        bool isRevived = false;
        var bus = new BusListener();
        bus.Hear<PlayerRevivedREvent>(_ => isRevived = true);
        while (!isRevived && !ForgeVisit.IsOpen)
        {
            Loop.Frame(FrameSeconds);
            ForgePlayer.ClosePanel();
            ForgePlayer.Answer(ForgePlayer.InTheWay, watches: true);
        }
        bus.Leave();
        return isRevived;
    }

    /// <summary>The same run without a thumb. Nothing of it is kept.</summary>
    void TryIdle(LivedDay day)
    {
        const string Elsewhere = "Between two runs";
        int films = Preferences.GetInt(Films);
        bool isBonus = IsBonus(Level);
        Records.SaveAll();
        Files.Pretend();
        var (run, _) = Run(RoadPlayer.Idle);
        Scenes.Register(Elsewhere, static () => { });
        Open(Elsewhere);
        Files.EndPretending();
        Preferences.Set(Films, films);
        Open(GameModeHelper.MeltSceneName);
        if (isBonus)
            return;
        day.IdleRuns++;
        if (run.IsWon)
            day.IdleWins.Add($"{run.Sector} {run.Level}/{revives}");
    }

    static void Open(string scene)
    {
        Scenes.Load(scene);
        Loop.Frame(FrameSeconds);
    }

    // ---- a run that ends as another one did ----

    static bool IsBonus(int level) => level % 10 == 5;

    float Skip(LivedDay day)
    {
        var last = Now.Last;
        var alike = last.FindAll(it => it.IsBonus == IsBonus(Level));
        var run = alike.Count > 0 ? alike[chance.Next(alike.Count)] : last[^1];
        day.Money += run.Money;
        Singleton.Get<ScoreManager>()!.IncreaseScore(run.Money);
        for (int i = 0; i < run.Felled; i++)
            Singleton.Get<ForgeManager>()!.IncreaseForgeExp(1);
        Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.AddRange(Enumerable.Repeat(1, run.Ores));
        if (run.IsWon)
            LevelUp();
        for (int i = 0; watches && i < run.Films; i++)
            AdsStatic.IncreaseWatchedRewardedCount();
        return run.Seconds;
    }

    static void LevelUp()
    {
        bool isBoss = Level % 10 == 0;
        Core.ActiveBonusSectorLevel += IsBonus(Level) ? 1 : 0;
        Core.ActiveBossLevel += isBoss ? 1 : 0;
        Core.ActiveTotalSectorLevel++;
        Core.ActiveSectorLevel++;
        Core.ActiveLevelNumber++;
    }
}
