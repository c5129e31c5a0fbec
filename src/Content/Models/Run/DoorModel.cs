/*
 * Builds the arch over the end of a level as two meshes in the same space. Coloured holds what
 * takes on the road's colour, and Trim holds what keeps its own. The constructor fills both, one
 * part of the arch after another. Each step sets paint and placement before its shapes, because
 * both carry over from the step before. At the end both builders go back to the origin.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The arch across the road at the end of a level. It wears the colour of the road behind it, so what
/// is coloured is white here and apart from the gold, the lamps and the white stones.
/// </summary>
public sealed class DoorModel
{
    /// <summary>
    /// Tied to TowerX: the shafts are .96 wide and leave 2 * (3.75 - .48) = 6.54 between them.
    /// </summary>
    public const float Opening = 6.5f;
    public const float TitleHeight = 4.78f;

    /// <summary>In front of the plate.</summary>
    public const float TitleDepth = -.6f;
    const float TowerX = 3.75f;
    const float TowerHeight = 3.75f;
    const int White = 0xFFFFFF;
    const int Dark = 0xB09CA4;
    const int Gold = 0xFFC73A;

    public MeshBuilder Coloured { get; } = new();
    public MeshBuilder Trim { get; } = new();

    public DoorModel()
    {
        AddTower(-1);
        AddTower(+1);
        AddArch();
        AddPlate();
        AddCrest();
        Coloured.At();
        Trim.At();
    }

    void AddTower(int side)
    {
        float x = side * TowerX;
        Trim.Paint(White, gloss: .5f).At(x, .2f).Box(1.34f, .5f, 1.34f, edge: .14f, steps: 3);
        // A box lies around its centre, so half the height puts its foot on y 0 and its top at
        // TowerHeight.
        Coloured.Paint(White, gloss: .5f).At(x, TowerHeight / 2);
        Coloured.Box(.96f, TowerHeight, .96f, edge: .16f, steps: 3);
        Coloured.Paint(Dark, gloss: .5f).At(x, 1.95f, .45f).Box(.5f, 2.3f, .12f, steps: 2);
        Trim.Paint(Gold, gloss: .8f, metal: .85f);
        Trim.At(x, .52f).Box(1.1f, .16f, 1.1f, edge: .07f, steps: 2);
        Trim.At(x, 3.42f).Box(1.1f, .16f, 1.1f, edge: .07f, steps: 2);
        AddGem(x);
        Trim.Paint(White, gloss: .5f).At(x, TowerHeight + .05f);
        Trim.Box(1.34f, .42f, 1.34f, edge: .14f, steps: 3);
        AddRoof(x);
    }

    void AddGem(float x)
    {
        ProfilePoint[] profile = [new(0, -.34f), new(.2f, 0), new(0, .34f)];
        // Flattens the gem before it is moved. Scaling afterwards would also shrink its z of .54
        // and sink it into the tower. Four sides make the profile an eight-faced stone.
        var flat = Matrix4x4.CreateScale(1, 1, .6f);
        Trim.Paint(White, gloss: .8f, glow: .85f);
        Trim.At(flat * Matrix4x4.CreateTranslation(x, 1.95f, .54f)).Lathe(profile, 4);
    }

    void AddRoof(float x)
    {
        ProfilePoint[] roof = [new(0, 0), new(.72f, 0), new(.3f, .62f), new(0, 1.2f)];
        // The roof starts at 4, just below the cap stone's top at 4.01, so the two meet without a
        // gap. It is 1.2 high, and the ball at 5.25 sits on its tip.
        Coloured.Paint(Dark, gloss: .5f).At(x, TowerHeight + .25f);
        Coloured.Lathe(Profile.Round(roof, .08f, 3));
        Trim.Paint(Gold, gloss: .8f, metal: .85f).At(x, TowerHeight + 1.5f).Sphere(.15f, 16, 10);
    }

    void AddArch()
    {
        Coloured.Paint(White, gloss: .5f).At(0, 0, -.05f);
        Coloured.Extrude(ArchOutline(3.5f, 3.35f, 1.35f, .5f), thickness: .8f, edge: .1f, steps: 2);
        // The gold band hangs lower than the coloured one, 3.28 against 3.35 at the ends, so a
        // gold rim shows below it.
        Trim.Paint(Gold, gloss: .8f, metal: .85f).At(0, -.06f, .02f);
        Trim.Extrude(ArchOutline(3.44f, 3.34f, .62f, .5f), thickness: .82f, edge: .05f, steps: 2);
    }

    /// <summary>A band whose lower edge curves by `rise`; corners run counter-clockwise.</summary>
    static List<Vector2> ArchOutline(float halfWidth, float foot, float thickness, float rise)
    {
        // Steps along each edge, which gives 15 points below and 15 above.
        const int Steps = 14;
        var outline = new List<Vector2>();
        for (int i = 0; i <= Steps; i++)
            outline.Add(ArchPoint(-halfWidth + 2 * halfWidth * i / Steps, foot, rise, halfWidth));
        // Goes back from right to left, so the two edges form one closed loop in the promised
        // direction. The upper edge bends 1.7 times as much, which makes the band thickest in the
        // middle. For the coloured arch it is .74 high at the ends and 1.09 in the middle.
        for (int i = Steps; i >= 0; i--)
        {
            float x = -halfWidth + 2 * halfWidth * i / Steps;
            outline.Add(ArchPoint(x, foot + thickness * .55f, rise * 1.7f, halfWidth));
        }
        return outline;
    }

    static Vector2 ArchPoint(float x, float foot, float rise, float halfWidth)
    {
        // A parabola: 1 in the middle and 0 at both ends, so foot is the height at the ends. The
        // half width must not be 0.
        float bend = 1 - x * x / (halfWidth * halfWidth);
        return new Vector2(x, foot + rise * bend);
    }

    void AddPlate()
    {
        Trim.Paint(Gold, gloss: .8f, metal: .85f).At(0, TitleHeight, .34f);
        Trim.Box(5.5f, 1.5f, .3f, edge: .14f, steps: 3);
        Coloured.Paint(Dark, gloss: .55f).At(0, TitleHeight, .42f);
        // Smaller than the gold plate by .15 on all sides and .08 further forward, so the gold
        // shows as a frame around it.
        Coloured.Box(5.2f, 1.2f, .3f, edge: .12f, steps: 3);
    }

    void AddCrest()
    {
        // The centre is .27 above the plate's top edge. That is less than the star's inner radius
        // of .31, so the star rises out of the plate.
        Trim.Paint(Gold, gloss: .8f, metal: .85f).At(0, TitleHeight + 1.02f, .3f);
        Trim.Extrude(
            Outlines.Round(Outlines.Star(5, .62f, .31f), .07f),
            thickness: .34f,
            edge: .1f,
            steps: 3
        );
    }
}
