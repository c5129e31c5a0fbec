/*
 * Gathers solids in one `MeshBuilder` that lives as long as the sculptor. Each method that adds a
 * solid first sets the builder's place anew, then adds the faces and returns the sculptor, so
 * calls can be chained. Order matters: `Use` comes before the solids it paints, and `DropHidden`
 * after the faces it should remove. `Add` takes in other sculptures, and `Cast` hands over the
 * result.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>
/// Builds one mesh out of simple solids. Every solid names its own place;
/// only the paint stays in force.
/// </summary>
public sealed class Sculptor
{
    readonly MeshBuilder builder = new();

    public Sculptor Use(Paint paint)
    {
        builder.Paint(paint.Colour, paint.Gloss, paint.Metal, paint.Glow);
        return this;
    }

    public Sculptor Ball(Vector3 centre, float radius, int detail = 20)
    {
        // Whole numbers: a detail of 20 gives 20 and 13.
        builder.At(Place(centre, default)).Sphere(radius, detail, detail * 2 / 3);
        return this;
    }

    public Sculptor Egg(Vector3 centre, Vector3 radii, Vector3 degrees = default, int detail = 20)
    {
        // The scale comes first, so the radii lie along the egg's own axes and turn with it. The
        // sphere has a radius of 1, which makes them true radii.
        builder.At(Matrix4x4.CreateScale(radii) * Place(centre, degrees));
        builder.Sphere(1, detail, detail * 2 / 3);
        return this;
    }

    public Sculptor Block(
        Vector3 centre,
        Vector3 size,
        float edge,
        Vector3 degrees = default,
        int steps = 2
    )
    {
        builder.At(Place(centre, degrees)).Box(size.X, size.Y, size.Z, edge, steps);
        return this;
    }

    public Sculptor Limb(
        Vector3 from,
        Vector3 to,
        float fromRadius,
        float toRadius,
        int detail = 14
    )
    {
        // Both ends are given in the sculpture's own space, so the place left by the solid before
        // must be cleared.
        builder.At(Matrix4x4.Identity).Capsule(from, to, fromRadius, toRadius, detail);
        return this;
    }

    /// <summary>A tube on a smooth curve through the points.</summary>
    public Sculptor Tube(Vector3[] points, Func<float, float> radiusAlong, int detail = 12)
    {
        // Three to seven points are bent into a curve, 4 of them becoming 16. Fewer or more are
        // taken as they come, so an eighth point turns the bends into straight pieces.
        builder.At(Matrix4x4.Identity).Tube(Smooth(points), radiusAlong, detail);
        return this;
    }

    /// <summary>A solid turned on the lathe; the profile runs from the bottom to the top.</summary>
    public Sculptor Turned(
        Vector3 centre,
        (float Radius, float Height)[] profile,
        float edge = .03f,
        int detail = 28,
        Vector3 degrees = default
    )
    {
        // The points carry no colour, so `Round` passes on 0 and the paint in force holds.
        var points = new ProfilePoint[profile.Length];
        for (int index = 0; index < profile.Length; index++)
            points[index] = new ProfilePoint(profile[index].Radius, profile[index].Height);
        // The usual edge of .03 lies below the limit in `Round` at which arcs shrink to one step,
        // so corners become plain bevels; .035 or more gives round ones at full detail.
        builder.At(Place(centre, degrees)).Lathe(Profile.Round(points, edge), detail);
        return this;
    }

    public Sculptor Hoop(
        Vector3 centre,
        float radius,
        float thickness,
        Vector3 degrees = default,
        int detail = 28
    )
    {
        builder.At(Place(centre, degrees)).Torus(radius, thickness, detail, 10);
        return this;
    }

    /// <summary>A flat outline (counter-clockwise, seen from +Z) with a thickness along Z.</summary>
    public Sculptor Cutout(
        Vector3 centre,
        IList<Vector2> outline,
        float thickness,
        float edge = .02f,
        Vector3 degrees = default
    )
    {
        builder.At(Place(centre, degrees)).Extrude(outline, thickness, edge, 2);
        return this;
    }

    /// <summary>A smooth body from a distance field; see Field for its vocabulary.</summary>
    public Sculptor Organic(
        Func<Vector3, float> distance,
        Func<Vector3, int> colour,
        Vector3 low,
        Vector3 high,
        int detail = 30
    )
    {
        // Colour comes from the caller for each point and not from the paint.
        builder
            .At(Matrix4x4.Identity)
            .Field(distance, point => Tint.Of(colour(point)), low, high, detail);
        return this;
    }

    /// <summary>Faces so far that lie inside of one of these bodies cost time, and nobody sees them.</summary>
    public Sculptor DropHidden(params Func<Vector3, float>[] bodies)
    {
        // Distances are negative inside. A face goes only if all three corners lie deeper than
        // this in the same body; the margin keeps faces that lie on its surface.
        const float Depth = .012f;
        builder.Triangles.RemoveAll(face =>
            Array.Exists(
                bodies,
                body => body(face.A) < -Depth && body(face.B) < -Depth && body(face.C) < -Depth
            )
        );
        return this;
    }

    /// <summary>A bent sheet with two sides; u runs across (0 to 1), v runs down (0 to 1).</summary>
    public Sculptor Sheet(
        Func<float, float, Vector3> surface,
        Func<float, float, int> colour,
        float thickness,
        int across = 12,
        int down = 12
    )
    {
        builder.At(Matrix4x4.Identity);
        // Faces of one group are smoothed into each other, and the two sides look opposite ways,
        // so each needs a group of its own. The thickness must be above 0, since the sign of the
        // offset tells `SheetSide` which way to turn the faces.
        builder.NewGroup();
        SheetSide(surface, colour, across, down, thickness / 2);
        builder.NewGroup();
        SheetSide(surface, colour, across, down, -thickness / 2);
        return this;
    }

    public Sculptor Add(
        Sculptor other,
        Vector3 position,
        Vector3 degrees = default,
        float scale = 1
    )
    {
        // Scaled and turned about the other sculpture's origin, then moved; the position itself is
        // not scaled.
        builder.Append(other.builder, Matrix4x4.CreateScale(scale) * Place(position, degrees));
        return this;
    }

    public Sculptor Add(MeshBuilder other, Matrix4x4 place)
    {
        builder.Append(other, place);
        return this;
    }

    /// <summary>
    /// This is the sculptor's own builder, so solids added later show up in it as well.
    /// </summary>
    public MeshBuilder Cast() => builder;

    public MeshBuilder Cast(float crease) => builder.Creased(crease);

    /// <summary>
    /// The left matrix acts first: x, then y, then z. With (90, 90, 0), +Y goes to +Z and from
    /// there to +X; the other way round it would end at +Z.
    /// </summary>
    public static Matrix4x4 Turn(Vector3 degrees)
    {
        const float Radian = MathF.PI / 180;
        return Matrix4x4.CreateRotationX(degrees.X * Radian)
            * Matrix4x4.CreateRotationY(degrees.Y * Radian)
            * Matrix4x4.CreateRotationZ(degrees.Z * Radian);
    }

    static Matrix4x4 Place(Vector3 centre, Vector3 degrees) =>
        Turn(degrees) * Matrix4x4.CreateTranslation(centre);

    /// <summary>Long lists are curves already.</summary>
    static Vector3[] Smooth(Vector3[] points) =>
        points.Length is < 3 or > 7 ? points : Paths.Smooth(points);

    void SheetSide(
        Func<float, float, Vector3> surface,
        Func<float, float, int> colour,
        int across,
        int down,
        float offset
    )
    {
        for (int row = 0; row < down; row++)
        for (int column = 0; column < across; column++)
        {
            float left = column / (float)across;
            float right = (column + 1) / (float)across;
            float top = row / (float)down;
            float bottom = (row + 1) / (float)down;
            // Neighbouring cells work out their shared corners from the same u and v, so no gaps
            // open between them.
            var a = OffSurface(surface, left, top, offset);
            var b = OffSurface(surface, left, bottom, offset);
            var c = OffSurface(surface, right, bottom, offset);
            var d = OffSurface(surface, right, top, offset);
            // In the order a, b, c a face looks along `outwards`. The side behind has to look the
            // other way, and swapping two corners turns it round.
            if (offset < 0)
                (b, d) = (d, b);
            // One shade for the whole cell, read at its middle: with 4 columns the first asks at u
            // = .125.
            uint shade = Tint.Of(colour((left + right) / 2, (top + bottom) / 2));
            builder.AddTriangle(a, b, c, shade, shade, shade);
            builder.AddTriangle(a, c, d, shade, shade, shade);
        }
    }

    static Vector3 OffSurface(Func<float, float, Vector3> surface, float u, float v, float offset)
    {
        // The slope is taken from both sides, so `surface` is also asked slightly beyond its
        // range, from -.01 to 1.01, and must answer there.
        const float Step = .01f;
        var alongU = surface(u + Step, v) - surface(u - Step, v);
        var alongV = surface(u, v + Step) - surface(u, v - Step);
        // With u running to +X and v down to -Y this gives +Z, so a positive offset moves towards
        // a viewer in front.
        var outwards = Vector3.Cross(alongV, alongU);
        // Where the sheet runs to a point it has no thickness.
        if (outwards.LengthSquared() < 1e-14f)
            return surface(u, v);
        return surface(u, v) + Vector3.Normalize(outwards) * offset;
    }
}
