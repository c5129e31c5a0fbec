using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The blade: twenty-eight rings of twenty points from the guard to the tip, at every level the
/// same ones. Levels, growth and wear only move the points, so any two shapes can be blended.
/// </summary>
public static class BladeModel
{
    public const float Foot = .52f;
    public const float Length = 2.9f;
    const float HalfWidth = .44f;
    const float Thickness = .10f;

    /// <summary>Bevels stay sharp.</summary>
    public const float Crease = 28;

    /// <summary>
    /// Where one ring lies, in blade lengths, and how much it shows of the tooth it belongs to.
    /// </summary>
    readonly record struct Ring(float Along, float Tooth, int Slot);

    static readonly Ring[] rings = MakeRings();

    static Ring[] MakeRings()
    {
        List<Ring> made = [new(0, 0, 0), new(.02f, 0, 0)];
        for (int slot = 0; slot < 4; slot++)
        {
            float tip = .17f + .19f * slot;
            made.Add(new(tip - .13f, 0, slot));
            made.Add(new(tip - .08f, .25f, slot));
            made.Add(new(tip - .035f, .62f, slot));
            made.Add(new(tip, 1, slot));
            made.Add(new(tip + .025f, 0, slot));
        }

        foreach (float along in new[] { .80f, .84f, .88f, .92f, .96f, 1 })
            made.Add(new(along, 0, 0));
        return [.. made];
    }

    public static Vector3[][] Shape(int power, float width, float length)
    {
        var form = BladeForm.Of(power);
        return [.. rings.Select(ring => Points(form, ring, width, length))];
    }

    static Vector3[] Points(BladeForm form, Ring ring, float width, float length)
    {
        float body = form.Body(ring.Along);
        float tooth = ring.Tooth * form.Teeth[ring.Slot];
        float y = Foot + ring.Along * Length * length;
        float edgeY = y + tooth * form.Sweep * Length * length;
        float middle = form.Middle(ring.Along) * HalfWidth * width;
        float edge = (body + tooth) * HalfWidth * width;
        float bevel = body * .68f * HalfWidth * width;
        float inlay = body * .60f * HalfWidth * width;
        float core = MathF.Min(.075f, body * .2f * HalfWidth) * width;
        float rim = bevel + (edge - bevel) * .78f;
        float rimY = y + (edgeY - y) * .78f;
        float thick = Thickness * MathF.Min(1, body * 1.6f) * Math.Clamp(width, 1, 1.5f);

        Vector3 Face(float x, float z) => new(middle + x, y, z * thick);
        Vector3 Rim(float x, float z) => new(middle + x, rimY, z * thick);

        return
        [
            new(middle + edge, edgeY, 0),
            Rim(rim, -.34f),
            Face(bevel, -1),
            Face(inlay, -.86f),
            Face(core, -1.1f),
            Face(0, -.7f),
            Face(-core, -1.1f),
            Face(-inlay, -.86f),
            Face(-bevel, -1),
            Rim(-rim, -.34f),
            new(middle - edge, edgeY, 0),
            Rim(-rim, .34f),
            Face(-bevel, 1),
            Face(-inlay, .86f),
            Face(-core, 1.1f),
            Face(0, .7f),
            Face(core, 1.1f),
            Face(inlay, .86f),
            Face(bevel, 1),
            Rim(rim, .34f),
        ];
    }

    /// <summary>The numbers of the points that have a part of their own in other shapes.</summary>
    public const int RightEdge = 0;
    public const int LeftEdge = 10;
    public const int FrontMiddle = 15;

    /// <summary>A point of the cutting edge, for whatever grows out of it; `side` is -1 or 1.</summary>
    public static Vector3 EdgeAt(int power, float width, float length, float along, int side)
    {
        var form = BladeForm.Of(power);
        return new(
            (form.Middle(along) + side * form.Body(along) * .9f) * HalfWidth * width,
            Foot + along * Length * length,
            0
        );
    }

    enum Zone
    {
        Rim,
        Edge,
        Inlay,
        Body,
        Core,
    }

    static readonly Zone[] zones =
    [
        Zone.Rim,
        Zone.Edge,
        Zone.Inlay,
        Zone.Body,
        Zone.Core,
        Zone.Core,
        Zone.Body,
        Zone.Inlay,
        Zone.Edge,
        Zone.Rim,
    ];

    public static MeshBuilder Make(int power, float width, float length, MetalAge age) =>
        Make(Shape(power, width, length), age, StonesOf(power), width);

    /// <summary>
    /// `stones` is how many of the five sit along the middle, the last one perhaps still growing.
    /// All of them are built, so that any two blades have the same faces.
    /// </summary>
    public static MeshBuilder Make(Vector3[][] shape, MetalAge age, float stones, float width = 1)
    {
        var mesh = new MeshBuilder();
        mesh.Rising(
            age.BodyLow,
            age.BodyHigh,
            blade =>
                blade.Loft(
                    shape,
                    (_, side) =>
                    {
                        Dress(blade, zones[side % zones.Length], age);
                        return blade.Colour;
                    }
                )
        );
        AddStones(mesh, shape, age, stones, width);
        return mesh.Creased(Crease);
    }

    static void Dress(MeshBuilder mesh, Zone zone, MetalAge age)
    {
        switch (zone)
        {
            case Zone.Rim:
                mesh.Paint(Tint.Lighter(age.Edge, .55f), .9f, .3f);
                break;
            case Zone.Edge:
                mesh.Paint(age.Edge, .85f, .22f);
                break;
            case Zone.Inlay:
                mesh.Metal(age.Trim);
                break;
            case Zone.Core:
                mesh.Light(age.Core);
                break;
            default:
                mesh.Paint(0xFFFFFF, .7f, .35f);
                break;
        }
    }

    /// <summary>
    /// Stones on the blade: one more with every age, each growing from level to level.
    /// </summary>
    public static float StonesOf(int power) =>
        MathF.Max(0, MetalAge.IndexOf(power) - 1 + MetalAge.GrowthOf(power));

    static void AddStones(
        MeshBuilder mesh,
        Vector3[][] shape,
        MetalAge age,
        float stones,
        float width
    )
    {
        const int Stones = 5;
        const int FirstRing = 6;
        const int RingsBetween = 4;
        for (int stone = 0; stone < Stones; stone++)
        {
            var middle = shape[FirstRing + RingsBetween * stone][FrontMiddle];
            float size = (.18f - .014f * stone) * width;
            float grown = Math.Clamp(stones - stone, 0, 1);
            foreach (int side in new[] { -1, 1 })
            {
                var place =
                    Matrix4x4.CreateScale(grown)
                    * Matrix4x4.CreateTranslation(middle.X, middle.Y, side * Thickness);
                mesh.Metal(age.Trim)
                    .Placed(place, rim => rim.Plate(Diamond(size * 1.25f), .08f, table: .8f));
                mesh.Gem(Tint.Lighter(age.Core, .35f), .7f)
                    .Placed(place, gem => gem.Plate(Diamond(size * .8f), .14f));
            }
        }
    }

    static List<Vector2> Diamond(float size) =>
        Outlines.Of(size, new(0, -.8f), new(.5f, 0), new(0, .8f), new(-.5f, 0));
}
