/*
 * Builds the meshes of a great axe, a beam weapon, a mace and a chainsaw out of simple solids. A
 * public method starts a new `MeshBuilder`, hands it to private helpers that add to it, and
 * returns it. A paint call such as `Gold` or `Metal` colours the shapes that come after it, so the
 * order of calls matters. Axe and mace share `Grip`; hilt and beam are separate meshes that meet
 * at `BeamStart`.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// What replaces the sword behind a portal. Held like the sword: the grip runs along Y, its middle
/// is the origin.
/// </summary>
public static class PortalWeapons
{
    const int DarkSteel = 0x4A4488;

    public static MeshBuilder GreatAxe()
    {
        var mesh = new MeshBuilder();
        // The grip ends at .45 and the shaft begins at .4, so the two overlap and leave no gap;
        // the first band at .55 sits just above the joint.
        Grip(mesh, 0x7A2048);
        mesh.Lacquer(0x5A2A6A).Cylinder(.1f, .1f, .4f, 3.1f, sides: 14);
        mesh.Gold();
        foreach (float height in new[] { .55f, 1.5f, 1.95f })
            mesh.Placed(0, height, 0, band => band.Cylinder(.14f, .14f, -.05f, .05f, .02f, 14));
        mesh.Placed(
            0,
            2.55f,
            0,
            head =>
            {
                // `GreatBlade` draws towards +X. The other blade is a half turn about Y and not a
                // mirror image, which would turn its faces inside out.
                foreach (int side in new[] { -1, 1 })
                    head.Placed(Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI), GreatBlade);
                head.Gold().Cylinder(.2f, .2f, -.34f, .34f, .05f, 16);
                head.Gem(0xFFE86A, .8f).Placed(0, 0, .2f, stone => stone.Sphere(.14f, 14, 10));
                head.Gold().Placed(0, .34f, 0, spike => spike.Crystal(.12f, .55f));
            }
        );
        return mesh;
    }

    static void GreatBlade(MeshBuilder mesh)
    {
        // The inner end at x = .05 lies within the hub, whose radius is .2, so the blade grows out
        // of the gold without a visible end.
        var outline = Outlines.Of(
            1,
            new(.05f, .2f),
            new(.05f, -.2f),
            new(.42f, -.38f),
            new(.66f, -.98f),
            new(.98f, -.56f),
            new(1.08f, 0),
            new(.98f, .56f),
            new(.66f, .98f),
            new(.42f, .38f)
        );
        mesh.Gold().Plate(outline, .2f, new(.5f, 0), .8f);
        // The coloured plate is the same outline shrunk to .78 around (.5, 0): the foremost point
        // moves from 1.08 to about .95 and leaves a gold rim. It must stay thicker than the gold
        // plate, .3 against .2, or it would vanish inside.
        mesh.Rising(
            0xC00A3A,
            0xFF8A2E,
            blade =>
                blade
                    .Gem(0xFFFFFF, .5f)
                    .Plate(
                        [
                            .. outline.Select(point =>
                                new Vector2(.5f, 0) + (point - new Vector2(.5f, 0)) * .78f
                            ),
                        ],
                        .3f,
                        new(.5f, 0)
                    )
        );
    }

    /// <summary>
    /// Heights measured on the hilt, whose emitter ends at .48 + .12 = .60. `LightBeam` starts at
    /// its own origin and is 3.4 - .62 = 2.78 long, so it has to be raised by `BeamStart` to sit on
    /// the hilt.
    /// </summary>
    public const float BeamStart = .62f;
    public const float BeamEnd = 3.4f;

    /// <summary>What the beam comes out of.</summary>
    public static MeshBuilder LightHilt()
    {
        var mesh = new MeshBuilder();
        mesh.Metal(DarkSteel).Cylinder(.14f, .14f, -.55f, .42f, sides: 18);
        mesh.Metal(0xE6ECFF)
            .Placed(0, .48f, 0, emitter => emitter.Cylinder(.17f, .2f, -.1f, .12f, sides: 18));
        mesh.Gold();
        foreach (float height in new[] { -.5f, -.36f, .3f })
            mesh.Placed(0, height, 0, band => band.Cylinder(.17f, .17f, -.04f, .04f, .02f, 18));
        // The ribs reach from -.28 to .22 and so fit between the bands at -.36 and .3.
        mesh.Around(
            6,
            .14f,
            (part, _) =>
                part.Metal(0x2A2458).Placed(0, -.03f, 0, rib => rib.Box(.05f, .5f, .05f, .02f))
        );
        mesh.Light(0xFF3D6A).Placed(0, .17f, .15f, button => button.Sphere(.05f, 10, 7));
        return mesh;
    }

    /// <summary>The core of the beam; it begins at the origin.</summary>
    public static MeshBuilder LightBeam() =>
        new MeshBuilder()
            .Light(0xD8FFFF)
            .Capsule(default, new(0, BeamEnd - BeamStart, 0), .085f, .075f, 14);

    public static MeshBuilder Mace()
    {
        var mesh = new MeshBuilder();
        Grip(mesh, 0x2A55B8);
        // The shaft ends at 2.2, inside the ball of the head, which begins at 2.5 - .5 = 2.0; the
        // band at 1.95 covers the place where it enters.
        mesh.Metal(0x8A93D8).Cylinder(.1f, .1f, .4f, 2.2f, sides: 14);
        mesh.Gold();
        foreach (float height in new[] { .55f, 1.3f, 1.95f })
            mesh.Placed(0, height, 0, band => band.Cylinder(.15f, .15f, -.06f, .06f, sides: 14));
        mesh.Placed(
            0,
            2.5f,
            0,
            head =>
            {
                head.Metal(0x7A86E0).Sphere(.5f, 20);
                head.Gold().Torus(.5f, .06f, 26, 8);
                foreach (var direction in SpikeDirections())
                    Spike(head, direction);
            }
        );
        return mesh;
    }

    /// <summary>
    /// Yields 1 + 6 + 8 + 6 = 21 directions of length 1: straight up and three circles. Straight
    /// down is left out because the shaft enters there.
    /// </summary>
    static IEnumerable<Vector3> SpikeDirections()
    {
        yield return Vector3.UnitY;
        foreach (
            var (height, count, start) in new[] { (.62f, 6, 0f), (0f, 8, .2f), (-.62f, 6, .3f) }
        )
            for (int spike = 0; spike < count; spike++)
            {
                var (sin, cos) = MathF.SinCos(start + MathF.Tau * spike / count);
                // The radius of the circle at this height on a unit sphere: a height of .62 gives
                // about .785. Heights must stay within -1 to 1, or the root is not a number.
                float around = MathF.Sqrt(1 - height * height);
                yield return new(around * sin, height, around * cos);
            }
    }

    static void Spike(MeshBuilder mesh, Vector3 direction)
    {
        // Any vector across the spike will do, as the spike is round. The fixed vector must not be
        // parallel to a direction, or the cross product is zero and cannot be normalized; its
        // height of about .17 matches none of the circles.
        var side = Vector3.Normalize(Vector3.Cross(direction, new(.31f, .17f, .93f)));
        // The spike's own Y becomes `direction`. Its root lies at .46, just under the surface of
        // the ball at .5, and its tip at .46 + .36 = .82.
        var place = Placing.Basis(
            side,
            direction,
            Vector3.Cross(side, direction),
            direction * .46f
        );
        mesh.Metal(0xFFD23D).Placed(place, spike => spike.Lathe([new(.12f, 0), new(.0f, .36f)], 8));
    }

    public static MeshBuilder Chainsaw()
    {
        var mesh = new MeshBuilder();
        mesh.Lacquer(0xFF6A1F).Placed(0, .35f, 0, body => body.Box(.85f, .8f, .5f, .14f, 3));
        // The stripe is a little higher and deeper than the body, .82 and .53 against .8 and .5,
        // so that it shows on the outside.
        mesh.Lacquer(0xFFC22E).Placed(0, .35f, 0, stripe => stripe.Box(.3f, .82f, .53f, .06f, 2));
        mesh.Metal(DarkSteel)
            .Placed(
                .2f,
                .62f,
                .26f,
                lid =>
                    lid.Placed(
                        Placing.At(0, 0, 0, MathF.PI / 2),
                        disc => disc.Cylinder(.13f, .13f, -.03f, .05f, .02f, 16)
                    )
            );
        // Both ends of this loop lie above -.05, the underside of the body, and so are hidden in
        // it.
        mesh.Matte(0x2A2458)
            .Tube(
                [
                    new(-.1f, -.02f, 0),
                    new(-.2f, -.35f, 0),
                    new(-.1f, -.68f, 0),
                    new(.2f, -.68f, 0),
                    new(.32f, -.35f, 0),
                    new(.25f, 0, 0),
                ],
                _ => .085f
            );
        mesh.Matte(0x2A2458)
            .Tube(
                [
                    new(-.4f, .3f, .1f),
                    new(-.68f, .42f, .1f),
                    new(-.68f, .82f, .1f),
                    new(-.3f, .88f, .1f),
                ],
                _ => .07f
            );
        mesh.Metal(0xD6DEFA).Extrude(Bar(.27f, .7f, 3.1f), .1f, .03f);
        // The inlay is narrower than the bar but thicker, .13 against .1, so it stands out on both
        // faces.
        mesh.Lacquer(0xFF6A1F).Extrude(Bar(.09f, 1.1f, 2.85f), .13f, .02f);
        AddChain(mesh);
        return mesh;
    }

    /// <summary>
    /// Gives a closed outline that runs up the right side and down the left; `AddLink` relies on
    /// this direction. The rounding stays just below half the width, so the two corners of an end
    /// do not run into each other.
    /// </summary>
    static List<Vector2> Bar(float halfWidth, float bottom, float top) =>
        Outlines.Round(
            [
                new(halfWidth, bottom),
                new(halfWidth, top),
                new(-halfWidth, top),
                new(-halfWidth, bottom),
            ],
            halfWidth * .95f,
            5
        );

    static void AddChain(MeshBuilder mesh)
    {
        // The chain runs .04 outside the steel bar, whose half width is .27 and whose top is 3.1.
        var path = Bar(.31f, .66f, 3.14f);
        float length = 0;
        float next = 0;
        for (int corner = 0; corner < path.Count; corner++)
        {
            var from = path[corner];
            var to = path[(corner + 1) % path.Count];
            float step = Vector2.Distance(from, to);
            // `length` is the path covered before this side and `next` the distance of the next
            // link; both carry on across corners, so the spacing stays .17. On a first side of .5
            // the links sit at 0, .17 and .34, and the next falls .01 into the following side. A
            // side of length zero gets no link, which also avoids dividing by zero.
            for (; next < length + step; next += .17f)
                AddLink(
                    mesh,
                    Vector2.Lerp(from, to, (next - length) / step),
                    Vector2.Normalize(to - from)
                );
            length += step;
        }
    }

    static void AddLink(MeshBuilder mesh, Vector2 at, Vector2 along)
    {
        // Leaves out the links where the chain would run into the body, whose top is at .75.
        if (at.Y < .85f)
            return;
        // The right hand of the direction of travel: going up, (0, 1) gives (1, 0), which is
        // outwards on the right side.
        var outwards = new Vector2(along.Y, -along.X);
        // The link's Y points inwards, which keeps the axes right-handed. That is why the tooth
        // has its tip at a negative Y, -.17.
        var place = Placing.Basis(new(along, 0), new(-outwards, 0), Vector3.UnitZ, new(at, 0));
        mesh.Matte(0x3A3474).Placed(place, link => link.Box(.15f, .1f, .13f, .03f));
        mesh.Metal(0xFFE28A)
            .Placed(
                place,
                tooth =>
                    tooth.Extrude(
                        [new(-.07f, -.03f), new(.06f, -.17f), new(.07f, -.03f)],
                        .1f,
                        .012f
                    )
            );
    }

    static void Grip(MeshBuilder mesh, int colour)
    {
        mesh.Paint(Tint.Deeper(colour, .2f), .4f).Cylinder(.12f, .12f, -.5f, .45f, sides: 16);
        mesh.Paint(Tint.Lighter(colour, .12f), .5f);
        // Seven slanted rings from -.4 to .38, within the length of the handle. Their radius
        // equals that of the handle, so they are half sunk into it.
        for (int turn = 0; turn < 7; turn++)
            mesh.Placed(
                Placing.At(0, -.4f + .13f * turn, 0, .22f),
                winding => winding.Torus(.12f, .032f, 16, 7)
            );
        mesh.Gold().Placed(0, -.56f, 0, pommel => pommel.Sphere(.19f, 16, 10, .8f));
    }
}
