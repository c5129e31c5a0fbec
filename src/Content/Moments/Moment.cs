using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Moments;

/// <summary>
/// A big moment of the road: what stands there, from the beginning of its stretch on, and where its crowd
/// stands, in metres across and along the road.
/// </summary>
public sealed record Moment(string Name, Func<Entity> Build, Vector2[] Crowd)
{
    /// <summary>Targets that stand at each of them.</summary>
    public const int CrowdSize = 8;

    /// <summary>Metres of road.</summary>
    public const float Length = 20;

    public string Path => $"Moments/{Name}";

    /// <summary>
    /// In the order in which players meet them; then again from the first one. The baron comes once a
    /// round, each time in his other mode.
    /// </summary>
    public static readonly Moment[] All =
    [
        .. Round(ThrowerMoment.Waiting),
        .. Round(ThrowerMoment.Rolling),
    ];

    /// <summary>Four levels have room for eight, so none comes twice in them.</summary>
    static Moment[] Round(Moment baron) =>
        [
            TntMoment.Whole,
            BowlingMoment.Whole,
            CatapultMoment.Whole,
            baron,
            CrossbowMoment.Whole,
            RampMoment.Whole,
            KnivesMoment.Whole,
            SweetsMoment.Whole,
            SwingMoment.Whole,
            PinataMoment.Whole,
            GumballMoment.Whole,
            GolfMoment.Whole,
        ];

    /// <summary>What is cut at them and nowhere else.</summary>
    public static IEnumerable<(Prop Prop, CutStyle Cut)> Props =>
        [
            (ThrowerMoment.Yarn, ThrowerMoment.Cut),
            (PinataMoment.Donkey, PinataMoment.Cut),
            (GumballMoment.Machine, GumballMoment.Cut),
        ];

    const int FirstLevel = 4;
    const int FirstLevelWithTwo = 12;

    /// <summary>On a road that first comes at this level.</summary>
    public static int CountOf(SectorTypes type, int level) =>
        type != SectorTypes.Level || level < FirstLevel ? 0
        : level < FirstLevelWithTwo ? 1
        : 2;

    /// <summary>One of a level, which counts from 1; an edited save may name the last of all numbers.</summary>
    public static Moment Of(int level, int index)
    {
        long before = Math.Max(RoadsUpTo(level) - RoadsUpTo(FirstLevel), 0);
        long withTwo = Math.Max(RoadsUpTo(level) - RoadsUpTo(FirstLevelWithTwo), 0);
        return All[(before + withTwo + index) % All.Length];
    }

    /// <summary>Each fifth level is a bonus or a boss, where no moment is passed over.</summary>
    static long RoadsUpTo(int level) => level - level / 5;

    public static void Register()
    {
        Blasts.Register();
        Breakables.Register();
        foreach (var moment in All.Distinct())
            Catalog.Template(moment.Path, moment.Build);
    }
}
