using System.Collections.Frozen;
using Ashbrand.Content.Gates;
using Ashbrand.Content.Moments;
using Ashbrand.Content.Roads;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Sectors;

/// <summary>Every sector of the game, built from its plan when it is first needed.</summary>
public static class SectorTemplates
{
    /// <summary>
    /// Metres before a gate where players still change sides, and behind it what it hides from them.
    /// </summary>
    public const float GateChoice = 10;
    const float GateShadow = 10;

    /// <summary>
    /// Metres before a boss where his stretch begins: he is too large to appear any nearer.
    /// </summary>
    const int BossAhead = 30;

    /// <summary>
    /// Something in the midst of the road: where its template begins, and the room around it.
    /// </summary>
    readonly record struct Place(string Name, float At, float Before, float After);

    /// <summary>
    /// Figures that the sword cuts into the road while time goes slowly, and what it meets upright.
    /// </summary>
    static readonly FrozenDictionary<string, string> drawings = new Dictionary<string, string>
    {
        ["heart"] = """
            . . . x . . .
            . . x . . . .
            . x . . . . .
            . x . . . . .
            . . x . . . .
            . . . x . . .
            . . . . x . .
            . . . . . x .
            . . . . . x .
            . . . . x . .
            """,
        ["diamond"] = """
            . . . x . . .
            . . . . x . .
            . . . . . x .
            . . . . x . .
            . . . x . . .
            . . x . . . .
            . x . . . . .
            . . x . . . .
            . . . x . . .
            """,
        ["turns"] = """
            . x x . . . .
            . x x . . . .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . . . . x x .
            . . . . x x .
            . . . . . . .
            . . . . . . .
            . . . . . . .
            . x x . . . .
            . x x . . . .
            """,
    }.ToFrozenDictionary();

    public static void Register()
    {
        SkillGates.Register(SectorPlan.All.SelectMany(plan => plan.Gates).Distinct());
        GrindingLane.Register();
        RoadGifts.Register();
        Portals.Register([.. SectorPlan.All.SelectMany(plan => plan.Portals).Distinct()]);
        Finales.FinaleTemplates.Register();
        SectorDoors.Register();
        Moment.Register();
        foreach (var plan in SectorPlan.All)
            Catalog.Template(SectorPaths.PathOf(plan.Name), () => Build(plan));
    }

    /// <summary>Makes on other threads what the first levels need besides their targets.</summary>
    public static void Prepare()
    {
        MadeOnce.Prepare([
            .. SkillGates.Models,
            .. SectorDoors.Models,
            .. Finales.Segments.Models,
            .. GrindingLane.Models,
        ]);
        // For nobody: the first one takes as long as twenty, and would stop the picture. It can't wait for the models.
        Task.Run(static () => LayOut(SectorPlan.All[0]));
    }

    /// <summary>Where everything stands, before anything of it is made.</summary>
    static (SectorPlan Plan, List<Place> Places, SectorLayout Layout) LayOut(SectorPlan planned)
    {
        // Big moments come on top: between the others there has to be time to steer past the posts.
        var plan = planned with
        {
            Road = planned.Road + planned.Moments.Length * RoomOfMoment,
        };
        var places = plan.Places.Select(name => PlaceOf(name, plan)).ToList();
        var gates = plan
            .Gates.Select((_, i) => new Place("gate", PlaceOfGate(plan, i), 4, 4))
            .ToList();
        for (int i = 0; i < plan.Moments.Length; i++)
            places.Add(RoomForMoment(plan, i, [.. places, .. gates]));
        var layout = new SectorLayout(
            plan,
            [.. places.Concat(gates).Select(it => (it.At - it.Before, it.At + it.After))],
            [.. gates.Select(gate => (gate.At - GateChoice, gate.At + GateShadow))],
            places.Sum(place => SoftsIn(place.Name)),
            [
                .. places
                    .Where(it => LeadsTheHand(it) || IsMoment(it.Name))
                    .Select(it =>
                        (it.At - it.Before - (LeadsTheHand(it) ? 7 : 0), it.At + it.After + 5)
                    ),
            ]
        );
        return (plan, places, layout);
    }

    static Entity Build(SectorPlan planned)
    {
        var (plan, places, layout) = LayOut(planned);
        var text = new LevelText(Legend.Templates)
        {
            Change =
                plan.Type == SectorTypes.Bonus ? RoadOfSofts.CostNothing
                : plan.FromLevel < 4 ? Blunt
                : null,
        };
        var sector = new SectorBuilder(plan.Name, plan.Type, text);
        for (int group = 0; group < layout.Groups; group++)
            sector.Targets(
                layout.Road.Part(group * SectorLayout.RowsInGroup, SectorLayout.RowsInGroup),
                layout.RowLength
            );
        AddGates(sector, plan);
        foreach (var place in places)
            Add(sector, plan, place);
        var whole = sector.End(EndOf(plan));
        // It is built one level ahead, so there is time before it is seen.
        MadeOnce.Prepare(whole);
        return whole;
    }

    static string EndOf(SectorPlan plan) =>
        SectorPaths.Tutorial.Contains(SectorPaths.PathOf(plan.Name)) ? SectorDoors.FirstEnd
        : plan.Type == SectorTypes.Bonus ? SectorDoors.BonusEnd
        : SectorDoors.End;

    /// <summary>There the hand goes to the middle by itself.</summary>
    static bool LeadsTheHand(Place place) =>
        place.Name is "turns" or "heart" or "diamond" or "wheel";

    /// <summary>The first posts that a player meets warn more than they cost.</summary>
    static SliceTargetSpawnData Blunt(SliceTargetSpawnData target) =>
        target.MyID == "post" ? target with { Strength = target.Strength / 2 } : target;

    static int SoftsIn(string place) =>
        IsMoment(place) ? Moment.CrowdSize
        : drawings.TryGetValue(place, out string? drawing) ? drawing.Count(cell => cell == 'x')
        : 0;

    static float PlaceOfGate(SectorPlan plan, int gate) =>
        plan.Road * (gate == 0 ? plan.Course.FirstGate : plan.Course.SecondGate);

    static Place PlaceOf(string name, SectorPlan plan)
    {
        float road = plan.Road;
        var course = plan.Course;
        return name switch
        {
            "wheel" => new(name, road * course.Wheel, 2, GrindingLane.Length + 2),
            "gift" => new(name, road * (course.Drawing + .05f), 3, 4),
            // In the room before the wheel.
            "hand" => new(name, road * course.Wheel - 1.9f, 0, 1),
            "boss" => new(name, road - 3, 9, 3),
            "heart" or "diamond" or "turns" => new(
                name,
                road * course.Drawing,
                3,
                LengthOf(name) + 2
            ),
            _ => new(name, road * course.Portal, 5, 4),
        };
    }

    static bool IsMoment(string place) => Array.Exists(Moment.All, it => it.Name == place);

    /// <summary>Metres of road.</summary>
    const int RoomOfMoment = (int)Moment.Length + 1;

    /// <summary>Metres in which somebody who comes out of a portal sees a moment come.</summary>
    static float RestBehind(Place place) => SectorPlan.TargetsBehind(place.Name) > 0 ? 11 : 0;

    /// <summary>The nearest free stretch.</summary>
    static Place RoomForMoment(SectorPlan plan, int index, List<Place> taken)
    {
        float road = plan.Road;
        var course = plan.Course;
        float first = road * course.FirstGate + GateShadow;
        float share = index == 0 ? course.FirstMoment : course.SecondMoment;
        float wanted = road * share - RoomOfMoment / 2f;
        for (int shift = 0; shift < road; shift++)
            foreach (float at in new[] { wanted - shift, wanted + shift })
                if (
                    at > first
                    && at + RoomOfMoment < road
                    && !taken.Exists(it =>
                        at + RoomOfMoment > it.At - it.Before
                        && at < it.At + it.After + RestBehind(it)
                    )
                )
                    return new(plan.Moments[index], at, 0, RoomOfMoment);
        throw new InvalidOperationException($"{plan.Name} has no room for its big moments.");
    }

    const float DrawnRow = 1.1f;

    static float LengthOf(string name) => LevelText.RowsOf(drawings[name]).Length * DrawnRow;

    /// <summary>Now on the left, now on the right.</summary>
    internal static bool IsBetterLeft(SectorPlan plan, int gate) =>
        (plan.FromLevel + gate) % 2 == 0;

    static void AddGates(SectorBuilder sector, SectorPlan plan)
    {
        for (int i = 0; i < plan.Gates.Length; i++)
        {
            float at = PlaceOfGate(plan, i) - SkillGates.Depth;
            sector.Place(SkillGates.PathOf(plan.Gates[i], IsBetterLeft(plan, i)), at);
        }
    }

    static void Add(SectorBuilder sector, SectorPlan plan, Place place)
    {
        switch (place.Name)
        {
            case "wheel":
                sector.Place(GrindingLane.Path, place.At);
                break;
            case "gift":
                sector.Place(RoadGifts.HelperPath, place.At);
                break;
            case "hand":
                sector.Place(RoadGifts.HandPath, place.At);
                break;
            case "boss":
                string way = string.Concat(Enumerable.Repeat(". . .\n", BossAhead));
                sector.Place<ChunkGroupDefault>($"{way}. {Legend.Boss} .", 1, place.At - BossAhead);
                break;
            case var name when IsMoment(name):
                sector.Place<MomentStretch>(Crowd(plan), 1, place.At, it => it.Name = name);
                break;
            case "turns":
                sector.Place<ChunkGroupVerticalRotation>(Drawn(plan, place), DrawnRow, place.At);
                break;
            case "heart" or "diamond":
                sector.Place<ChunkGroupPatternCut>(Drawn(plan, place), DrawnRow, place.At);
                break;
            default:
                sector.Place(Portals.PathOf(SectorPlan.TargetsBehind(place.Name)), place.At);
                break;
        }
    }

    /// <summary>Of two soft kinds in turn. Each moment gathers them in its own way.</summary>
    static string Crowd(SectorPlan plan)
    {
        var kinds = plan.KindsOf(TargetClass.Soft).Take(2).Select(Legend.LetterOf).ToArray();
        var rows = Enumerable
            .Range(0, (int)Moment.Length)
            .Select(row => row < Moment.CrowdSize ? $"{kinds[row % 2]}" : ".");
        return string.Join('\n', rows);
    }

    /// <summary>In soft targets of the road's first kind.</summary>
    static string Drawn(SectorPlan plan, Place place)
    {
        var kind = plan.KindsOf(TargetClass.Soft)[0];
        return drawings[place.Name].Replace('x', Legend.LetterOf(kind));
    }
}
