using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The three parts of a sword as meshes that grow, melt and break. The blade begins at the origin
/// and points to +Y; guard and handle lie around the middle of the grip, `BladeModel.Foot` below it.
/// Width and length are those of level 0: the game stretches them.
/// </summary>
public static class SwordMeshes
{
    /// <summary>Without a look of its own it has the metal of its level.</summary>
    public static Mesh Blade(int level, MetalAge? look = null)
    {
        var age = look ?? MetalAge.Of(level);
        float width = SwordModel.WidthOf(0);
        var shape = BladeShape(level);
        MeshBuilder Made(Vector3[][] points, float stones) =>
            BladeModel.Make(points, age, stones, width).Warp(FromFoot);

        float own = BladeModel.StonesOf(level);
        return PartShapes.Growing(
            $"blade {level}",
            Made(shape, own),
            grown => Made(BladeShape(grown), BladeModel.StonesOf(grown)),
            new()
            {
                [PartShapes.FirstMelt] = Made(BladeBlends.Soft(shape), own),
                [PartShapes.SecondMelt] = Made(BladeBlends.Puddle(shape), 0),
                [PartShapes.Break] = Made(BladeBlends.Broken(shape), own),
                [PartShapes.Wear] = Made(BladeBlends.Worn(shape), own),
            }
        );
    }

    public static Mesh Guard(int level, MetalAge? look = null)
    {
        var age = look ?? MetalAge.Of(level);
        return PartShapes.Melting($"guard {level}", level, of => GuardModel.Make(of, age));
    }

    public static Mesh Handle(int level, MetalAge? look = null)
    {
        var age = look ?? MetalAge.Of(level);
        return PartShapes.Melting($"handle {level}", level, of => HandleModel.Make(of, age));
    }

    /// <summary>
    /// Thorns for the blade of a level. Shape 0 is the second level of the implant, and so on.
    /// </summary>
    public static Mesh Implant(int power, MetalAge? look = null)
    {
        var levels = new SwordLevels(0, power, 0, 0, 0);
        MeshBuilder Made(int implantLevel)
        {
            var thorns = new MeshBuilder();
            ImplantModel.Add(thorns, implantLevel, levels, look ?? MetalAge.Of(power));
            return thorns.Creased(BladeModel.Crease).Warp(FromFoot);
        }

        var higher = new (string, MeshBuilder)[ImplantModel.HighestLevel - 1];
        for (int i = 0; i < higher.Length; i++)
            higher[i] = ($"level {i + 2}", Made(i + 2));
        return Made(1).ToMesh($"implant {power}", blends: higher);
    }

    /// <summary>What an element lets live around the blade of a level.</summary>
    public static Mesh Company(int power, SwordElement element)
    {
        var company = new MeshBuilder();
        element.Company(company, new SwordLevels(0, power, 0, 0, 0));
        return company
            .Creased(BladeModel.Crease)
            .Warp(FromFoot)
            .ToMesh($"{element.Name} around {power}");
    }

    /// <summary>
    /// The cutting edge of one side alone, a little larger than on the blade: it glows at the grindstone.
    /// </summary>
    public static Mesh Edge(int level, bool isLeft)
    {
        const float Larger = 1.03f;
        int edge = isLeft ? BladeModel.LeftEdge : BladeModel.RightEdge;
        var rings = new List<Vector3[]>();
        foreach (var ring in BladeShape(level))
        {
            var middle = (ring[BladeModel.LeftEdge] + ring[BladeModel.RightEdge]) / 2;
            Vector3 Corner(int step)
            {
                var point = ring[(edge + step + ring.Length) % ring.Length];
                return middle + (point - middle) * new Vector3(Larger, 1, 1.2f);
            }

            rings.Add([Corner(-1), Corner(0), Corner(1)]);
        }
        return new MeshBuilder().Light(0xFFD23D).Loft(rings).Warp(FromFoot).ToMesh($"edge {level}");
    }

    public const int ShardCount = 4;

    /// <summary>
    /// What flies off when the blade breaks: four shards with bright cuts, the lowest first.
    /// </summary>
    public static PropPiece[] Shards(int level)
    {
        var age = MetalAge.Of(level);
        var blade = BladeModel
            .Make(BladeShape(level), age, BladeModel.StonesOf(level), SwordModel.WidthOf(0))
            .Warp(FromFoot);
        float length = BladeModel.Length * SwordModel.LengthOf(0);
        Plane CutAt(float share, float lean)
        {
            var normal = Vector3.Normalize(new Vector3(lean, 1, 0));
            return new Plane(normal, -normal.Y * share * length);
        }

        Plane[] cuts = [CutAt(.24f, .4f), CutAt(.48f, -.5f), CutAt(.74f, .35f)];
        var metal = new Inside(Tint.Lighter(age.BodyHigh, .5f), (.03f, age.Edge));
        var shards = PropCutter.Cut(blade, cuts, metal).Select(PropPiece.Of);
        return [.. shards.OrderBy(shard => shard.Centre.Y)];
    }

    static Vector3 FromFoot(Vector3 point) => point - new Vector3(0, BladeModel.Foot, 0);

    static Vector3[][] BladeShape(int level) =>
        BladeModel.Shape(level, SwordModel.WidthOf(0), SwordModel.LengthOf(0));
}
