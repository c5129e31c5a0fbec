using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Battle;

/// <summary>
/// A body with its lengths. `Side` says on which side of the arena it stands: 1 is the left one.
/// </summary>
public sealed record FighterBody(
    string Name,
    BodyPlan Plan,
    int Side,
    Func<FigureBody> Build,
    Pose Stance
)
{
    public static readonly FighterBody Hero = new(
        "Hero",
        BodyPlan.Hero,
        1,
        HeroBody.Build,
        Poses.Idle
    );

    /// <summary>In the order in which they are met; after the last one the first comes again.</summary>
    public static readonly FighterBody[] Bosses =
    [
        Boss("Big Stave", BigStave.Plan, BigStave.Build, BossStances.Shouldered),
        Boss("Sir Prickle", SirPrickle.Plan, SirPrickle.Build, BossStances.Salute),
        Boss("Lady Steep", LadySteep.Plan, LadySteep.Build, BossStances.Parasol),
        Boss("Gourdon", Gourdon.Plan, Gourdon.Build, BossStances.Scarecrow),
        Boss("Frostjaw", Frostjaw.Plan, Frostjaw.Build, BossStances.Roar),
        Boss("King Cinder", KingCinder.Plan, KingCinder.Build, BossStances.Throne),
    ];

    static FighterBody Boss(string name, BodyPlan plan, Func<FigureBody> build, Pose stance) =>
        new(name, plan, -1, build, stance);

    public bool IsHero => this == Hero;

    public Mesh MeshOf(Joint joint) => Catalog.Load<Mesh>(PathOf($"{joint}"))!;

    /// <summary>What a helmet hides.</summary>
    public Mesh Hair => Catalog.Load<Mesh>(PathOf(nameof(Hair)))!;

    string PathOf(string part) => $"Models/Fighters/{Name}/{part}";

    public static void Register()
    {
        Hero.AddMeshes();
        foreach (var boss in Bosses)
            boss.AddMeshes();
    }

    /// <summary>
    /// Of what a picture of one fighter would want. Hands are as fine as ever: a handle would show through
    /// coarser fingers.
    /// </summary>
    const float Detail = HeroBody.DetailWithFineHands;

    /// <summary>Metres: farther than the arena is wide, nearer than the islands of the roadmap.</summary>
    const float CoarseFrom = 10;

    /// <summary>Also for the shadow.</summary>
    const float CoarseDetail = .24f;

    void AddMeshes()
    {
        var body = new Lazy<FigureBody>(() => Meshes.AtDetail(Detail, Build));
        var shadow = new Lazy<FigureBody>(() => Meshes.AtDetail(CoarseDetail, Build));
        foreach (var joint in Enum.GetValues<Joint>())
            Add($"{joint}", it => it[joint]);
        Add(nameof(Hair), it => it.HeadTop);

        void Add(string part, Func<FigureBody, MeshBuilder?> find) =>
            MadeOnce.Add(
                PathOf(part),
                () =>
                    Meshes.Near(
                        $"{Name}'s {part}",
                        find(body.Value) ?? new MeshBuilder(),
                        find(shadow.Value) ?? new MeshBuilder(),
                        CoarseFrom
                    )
            );
    }
}
