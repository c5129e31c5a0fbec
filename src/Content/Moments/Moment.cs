using Ashbrand.Content.Models;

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

    /// <summary>In the order in which players meet them. The plans of the roads say where.</summary>
    public static readonly Moment[] All =
    [
        TntMoment.Whole,
        BowlingMoment.Whole,
        CatapultMoment.Whole,
        ThrowerMoment.Waiting,
        CrossbowMoment.Whole,
        RampMoment.Whole,
        KnivesMoment.Whole,
        SweetsMoment.Whole,
        SwingMoment.Whole,
        PinataMoment.Whole,
        GumballMoment.Whole,
        GolfMoment.Whole,
        ThrowerMoment.Rolling,
    ];

    /// <summary>What is cut at them and nowhere else.</summary>
    public static IEnumerable<(Prop Prop, CutStyle Cut)> Props =>
        [
            (ThrowerMoment.Yarn, ThrowerMoment.Cut),
            (PinataMoment.Donkey, PinataMoment.Cut),
            (GumballMoment.Machine, GumballMoment.Cut),
        ];

    public static Moment Of(string name) => All.First(moment => moment.Name == name);

    public static void Register()
    {
        Blasts.Register();
        Breakables.Register();
        foreach (var moment in All)
            Catalog.Template(moment.Path, moment.Build);
    }
}
