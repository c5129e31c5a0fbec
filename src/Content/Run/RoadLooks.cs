using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Run;

/// <summary>
/// What the road wears. The slabs go with the sky; the sides have another colour at each level, which
/// is that of the door before it.
/// </summary>
public static class RoadLooks
{
    internal const string MeshPath = "Models/Road";
    const float SlabLength = RoadModel.Length / SlabCount;
    const int SlabCount = 4;
    const float SlabGap = .012f;

    static readonly int[] sides = [0x7A4DFF, 0xFF6A3D, 0x12A89A, 0x2E8BFF, 0xF0569B, 0xFFAA1E];

    /// <summary>What the sides of the road wear, in the order of the levels and in turn.</summary>
    public static List<Material> Levels => [.. sides.Select((_, i) => Load($"Road/{i}"))];
    public static Material Bonus => Load("Road/Bonus");

    /// <summary>The slabs of the road; their colour goes with the sky.</summary>
    internal static Material Slabs => Load("Road/Slabs");
    public static Material Boss => Load("Road/Boss");

    internal static Mesh Mesh => Catalog.Load<Mesh>(MeshPath)!;

    internal static Material OfLevel(int level) =>
        Load($"Road/{Math.Max(level, 0) % sides.Length}");

    static Material Load(string path) => Catalog.Load<Material>(path)!;

    internal static void Register()
    {
        for (int i = 0; i < sides.Length; i++)
            Add($"Road/{i}", sides[i]);
        Add("Road/Slabs", 0xFFFFFF);
        Add("Road/Bonus", 0xFFC93A);
        Add("Road/Boss", 0xF0405A);
        MadeOnce.Add(
            MeshPath,
            () =>
                Build(SlabGap, edge: .02f)
                    .ToMesh("road", crease: 44)
                    .With(
                        Meshes.AtDetail(.6f, BuildClosed).ToLevel(15, crease: 46),
                        Meshes.AtDetail(.3f, BuildClosed).ToLevel(60)
                    )
        );
    }

    static void Add(string path, int colour) =>
        Catalog.Add(path, () => new Material { Colour = Colour.Of(colour) });

    /// <summary>
    /// From afar a gap is thinner than a pixel: one sample would hit it now and then, and a line flicker.
    /// </summary>
    static MeshBuilder BuildClosed() => Build(gap: 0, edge: 0);

    /// <summary>
    /// Ten metres, white for the materials: slabs, sides, and the pale stones between them.
    /// </summary>
    static MeshBuilder Build(float gap, float edge)
    {
        var slabs = new MeshBuilder();
        var coloured = new MeshBuilder();
        var pale = new MeshBuilder();
        for (int i = 0; i < SlabCount; i++)
        {
            bool isOdd = i % 2 == 1;
            float middle = -SlabLength * (i + .5f);
            slabs.Paint(isOdd ? 0xEBEBEB : 0xFFFFFF, gloss: .2f).At(0, -.25f, middle);
            slabs.Box(RoadModel.HalfWidth * 2, .5f, SlabLength - gap, edge);
            AddKerb(isOdd ? pale : coloured, -1, middle);
            AddKerb(isOdd ? pale : coloured, +1, middle);
        }
        coloured.Paint(0xC8C8DC, gloss: .3f).At(0, -.62f, -RoadModel.Length / 2);
        coloured.Box(RoadModel.HalfWidth * 2 - .6f, .35f, RoadModel.Length, edge: 0);
        return slabs.At().Append(coloured.InSlot(1)).Append(pale.InSlot(2));
    }

    internal static void AddKerb(MeshBuilder stones, int side, float middle)
    {
        stones.Paint(0xFFFFFF, gloss: .55f).At(side * (RoadModel.HalfWidth + .12f), -.02f, middle);
        stones.Box(.36f, .42f, SlabLength - .03f, edge: .12f, steps: 2);
    }

    internal static MeshBuilder InSlot(this MeshBuilder model, int slot)
    {
        for (int i = 0; i < model.Triangles.Count; i++)
            model.Triangles[i] = model.Triangles[i] with { Slot = slot };
        return model;
    }

    internal static MeshBuilder Append(this MeshBuilder model, MeshBuilder other) =>
        model.Append(other, Matrix4x4.Identity);
}
