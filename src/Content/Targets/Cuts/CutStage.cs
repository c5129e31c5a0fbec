using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Targets.Cuts;

/// <summary>
/// What all cuts of a scene share: the sprays and needles of light, which are made once and used in
/// turn, the way of the stroke, and the row of notes.
/// </summary>
public sealed class CutStage : Component
{
    /// <summary>Cuts that can begin in one frame.</summary>
    const int Sets = 3;
    const string Path = "Effects/Cuts";
    const float StillSpeed = .5f;

    /// <summary>A ring stands before its centre, or the road would cut it.</summary>
    const float RingAhead = 1.5f;

    /// <summary>The sets of each spray, one spray after the other.</summary>
    public List<Particles> Clouds = [];
    public List<CutNeedle> Needles = [];
    public SfxData? RowNote;

    readonly int[] turns = new int[Enum.GetValues<Spray>().Length];
    readonly List<Colour> own = [];
    readonly NoteRow notes = new();
    int nextNeedle;
    Vector3 lastTip;

    /// <summary>Where the blade goes, across the road.</summary>
    public Vector3 Stroke { get; private set; } = Vector3.UnitX;

    /// <summary>The stage of the running scene.</summary>
    public static CutStage Here =>
        Singleton.Get<CutStage>() is { } stage && stage.IsAlive()
            ? stage
            : Catalog.Load<CutStage>(Path)!.Copy();

    public static void Register() => Catalog.Template(Path, Build);

    static Entity Build()
    {
        var root = Entity.New("Cuts");
        var stage = root.Add<CutStage>();
        foreach (var spray in Enum.GetValues<Spray>())
            for (int i = 0; i < Sets; i++)
                stage.Clouds.Add(
                    Entity
                        .New(spray.ToString(), root)
                        .Add<Particles>(it => Sprays.Describe(spray, it))
                );
        for (int i = 0; i < Sets; i++)
            stage.Needles.Add(CutNeedle.Build(root));
        stage.RowNote = SfxData.Of("Sounds/SFX_RowNote");
        return root;
    }

    protected override void OnCreated()
    {
        Singleton.RemoveEngineObject<CutStage>();
        Singleton.AddEngineObject<CutStage>(this);
    }

    /// <summary>The run goes on along z; only what the blade does across it counts.</summary>
    protected override void OnLateFrame()
    {
        // Elsewhere nobody has a blade, and looking for him takes long.
        if (
            !GameModeHelper.IsCurrentGameMode(GameModesType.Sword)
            || Singleton.Get<Player>()?.MeltedSword is not { } sword
            || !sword.IsAlive()
            || sword.GetSwordPart(SwordPartsType.Power) is not { } blade
        )
            return;
        var tip = blade.Entity.PointOutside(Vector3.UnitY);
        var way = (tip - lastTip) with { Z = 0 };
        lastTip = tip;
        if (way.Length() > StillSpeed * Clock.Delta)
            Stroke = Vector3.Normalize(way with { Y = way.Y * .5f });
    }

    /// <summary>`along` is its main direction. Without colours it keeps its own.</summary>
    public void Play(
        Spray spray,
        Vector3 at,
        Vector3 along,
        float size,
        List<Colour>? colours = null
    )
    {
        int kind = (int)spray;
        var particles = Clouds[kind * Sets + turns[kind]++ % Sets];
        if (spray == Spray.Ring && World.Camera is { } camera)
            at += Mix.Direction(camera.Entity.Position - at) * RingAhead;
        var side = Mix.Direction(Vector3.Cross(along, Vector3.UnitZ));
        particles.Entity.SetPlace(at, Entity.RotationTowards(Vector3.Cross(side, along), along));
        particles.Entity.LocalScale = new Vector3(size);
        particles.Palette = colours ?? own;
        particles.Play(children: false);
    }

    public void ShowNeedle(Vector3 centre, float size, Colour colour) =>
        Needles[nextNeedle++ % Needles.Count].Show(centre, Stroke, size, colour);

    /// <summary>Rows of cuts climb the scale.</summary>
    public void PlayNote() => RowNote?.PlaySfxCustomPitch(notes.Next(), hapticOnly: false);
}
