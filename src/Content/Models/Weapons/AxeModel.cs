/*
 * Builds an axe from three separate parts, each shaped by its own level, and can also deliver the
 * parts one by one, as `AxeMeshes` needs them. `Make` starts with the handle, which stands around
 * the grip, and lifts head and collar to `HeadHeight`, since both are modelled around their own
 * middle. The head comes from a `Form` that `Of` mixes out of the `Ages` table; `AddBlade` lofts
 * it through the point loops of `Ring`, and `Dress` colours the strips between those points. Each
 * call fills a new `MeshBuilder`, so nothing is shared but the table.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The axe: the same five levels, ages and metals as the sword. Power makes the head, durability
/// the collar, speed the handle; width stretches the head sideways, length the shaft.
/// </summary>
public static class AxeModel
{
    /// <summary>
    /// Sizes of the head: how far the edge reaches out, how tall it stands, how much its horns
    /// curl, the height of its teeth, the size of the second blade on the other side and the length
    /// of the spike on top.
    /// </summary>
    readonly record struct Form(
        float Reach,
        float Span,
        float Curl,
        float Teeth,
        float Second,
        float Spike
    );

    /// <summary>
    /// One row for each index that `MetalAge.IndexOf` can give, from 0 to 5. Rows need not join up:
    /// reach ends at .70 in the first and starts again at .66 in the second, so the head changes
    /// its shape with a new age.
    /// </summary>
    static readonly (Form First, Form Last)[] Ages =
    [
        (new(.56f, .34f, .06f, 0, 0, 0), new(.70f, .52f, .12f, 0, 0, .12f)),
        (new(.66f, .56f, .22f, 0, .0f, .14f), new(.84f, .84f, .40f, 0, .22f, .30f)),
        (new(.70f, .62f, .20f, 0, .45f, .22f), new(.84f, .86f, .30f, .0f, .85f, .42f)),
        (new(.72f, .80f, .48f, 0, .60f, .30f), new(.88f, 1.08f, .72f, .06f, .95f, .50f)),
        (new(.80f, .80f, .30f, .10f, .70f, .34f), new(.98f, 1.06f, .44f, .22f, 1f, .62f)),
        (new(.86f, .90f, .40f, .06f, .9f, .44f), new(1.10f, 1.24f, .62f, .16f, 1f, .80f)),
    ];

    static Form Of(int level)
    {
        // Halfway through the first age the reach is .63 and the span .43. `float.Lerp` does not
        // clamp, so a share outside 0 to 1 would run past the row's two forms.
        var (first, last) = Ages[MetalAge.IndexOf(level)];
        float share = MetalAge.GrowthOf(level);
        return new(
            float.Lerp(first.Reach, last.Reach, share),
            float.Lerp(first.Span, last.Span, share),
            float.Lerp(first.Curl, last.Curl, share),
            float.Lerp(first.Teeth, last.Teeth, share),
            float.Lerp(first.Second, last.Second, share),
            float.Lerp(first.Spike, last.Spike, share)
        );
    }

    public static MeshBuilder Make(SwordLevels levels)
    {
        float width = SwordModel.WidthOf(levels.Width);
        // Head and collar share this one matrix, and `Handle` gets the same length level, so the
        // shaft ends where the head sits.
        var atHead = Matrix4x4.CreateTranslation(0, HeadHeight(levels.Length), 0);
        return Handle(levels.Speed, levels.Length)
            .Append(Head(levels.Power, width), atHead)
            .Append(Collar(levels.Durability), atHead);
    }

    /// <summary>Where the head sits, above the middle of the grip.</summary>
    public static float HeadHeight(int length) => 2.1f * SwordModel.LengthOf(length) + .2f;

    public static MeshBuilder Handle(int speed, int length)
    {
        var handle = new MeshBuilder();
        AddShaft(handle, MetalAge.Of(speed), HeadHeight(length));
        return handle
            .Append(HandleModel.Make(speed, MetalAge.Of(speed)), Matrix4x4.Identity)
            .Creased(BladeModel.Crease);
    }

    static void AddShaft(MeshBuilder mesh, MetalAge age, float headHeight)
    {
        // The shaft ends .1 above the middle of the head, inside the eye, which reaches .2 up and
        // down.
        mesh.Paint(Tint.Deeper(age.Grip, .1f), .45f)
            .Cylinder(.105f, .09f, .4f, headHeight + .1f, .02f, 14);
        mesh.Metal(age.Trim);
        // The shares spread the bands between .5 and the head, so they move along with a longer
        // shaft. With the head at 2.3 they sit at .5, about 1.26 and 1.4.
        foreach (float share in new[] { .0f, .42f, .5f })
            mesh.Placed(
                0,
                .5f + (headHeight - .5f) * share,
                0,
                band => band.Cylinder(.135f, .135f, -.045f, .045f, .015f, 14)
            );
    }

    /// <summary>The second blade and the spike are there at every level, at first without a size.</summary>
    public static MeshBuilder Head(int power, float width)
    {
        var age = MetalAge.Of(power);
        var form = Of(power);
        float second = form.Second;
        var mesh = new MeshBuilder();
        mesh.Rising(
            age.BodyLow,
            age.BodyHigh,
            head =>
            {
                AddBlade(head, form, age, width, 1);
                // With `second` at 0 the width factor would still be .35, so a stub would show;
                // the scale of 0 hides it while its points stay in the mesh. With `second` at .45
                // the back blade gets about .64 of the width and .70 of the height. The negative
                // width turns it to the other side.
                head.Placed(
                    Matrix4x4.CreateScale(second > 0 ? 1 : 0),
                    back =>
                        AddBlade(
                            back,
                            form,
                            age,
                            -width * (.35f + .65f * second),
                            .45f + .55f * second
                        )
                );
            }
        );
        // Dividing by the scale keeps the spike .1 thick while only its length grows: at .5 it is
        // .2 times .5. Below .1 the divisor stays at .1, which avoids a division by zero and lets
        // the spike get thinner as well.
        mesh.Metal(age.Edge)
            .Placed(
                Placing.At(0, .2f, 0, scale: form.Spike),
                spike => spike.Crystal(.1f / MathF.Max(.1f, form.Spike), 1)
            );
        return mesh.Creased(BladeModel.Crease);
    }

    /// <summary>A ruled blade between the eye at the shaft and the cutting edge.</summary>
    static void AddBlade(MeshBuilder mesh, Form form, MetalAge age, float width, float height)
    {
        const int Rings = 22;
        var rings = new Vector3[Rings + 1][];
        for (int ring = 0; ring <= Rings; ring++)
        {
            // Runs from 1 at the top horn to -1 at the bottom one. Teeth fall on rings 1, 6, 11,
            // 16 and 21, evenly around the middle ring 11, and leave the tips of both horns plain.
            float upwards = 1 - 2f * ring / Rings;
            rings[ring] = Ring(form, upwards, width, height, ring % 5 == 1 ? form.Teeth : 0);
        }

        // The sign of the width mirrors the blade, which turns its faces inside out; reversing the
        // rings for one of the two signs makes both blades face the same way.
        if (width > 0)
            Array.Reverse(rings);
        mesh.Loft(
            rings,
            (_, side) =>
            {
                Dress(mesh, age, side);
                return mesh.Colour;
            }
        );
    }

    static Vector3[] Ring(Form form, float upwards, float width, float height, float tooth)
    {
        const float Thickness = .13f;
        // Pulls the edge back towards the horns: with a curl of .3 it keeps .925 of its reach at
        // half height and .7 at the ends.
        float outwards = 1 - form.Curl * upwards * upwards;
        var edge = new Vector2(form.Reach * outwards * width, upwards * form.Span * height);
        // Only the outermost points use this one, so teeth lengthen the edge and leave the trim
        // and body where they are.
        var point = edge * (1 + tooth);
        // The eye ignores the blade's width and height, so both blades meet the shaft at the same
        // size.
        var eye = new Vector2(.05f * MathF.Sign(width), upwards * .2f);
        float thin = Thickness * (1 - .45f * upwards * upwards);

        Vector3 At(Vector2 end, float share, float z) =>
            new(Vector2.Lerp(eye, end, share), z * thin);

        // One loop from the edge along one face to the eye and back along the other. `Dress` goes
        // by this order: side 0 lies between points 0 and 1, side 8 closes the loop, and sides n
        // and 8 - n mirror each other.
        return
        [
            At(point, 1, 0),
            At(point, .91f, -.4f),
            At(edge, .62f, -.9f),
            At(edge, .57f, -.8f),
            At(edge, 0, -1),
            At(edge, 0, 1),
            At(edge, .57f, .8f),
            At(edge, .62f, .9f),
            At(point, .91f, .4f),
        ];
    }

    static void Dress(MeshBuilder mesh, MetalAge age, int side)
    {
        // Edge and trim are coloured with the same values as in `BladeModel.Dress`; change both to
        // keep sword and axe alike.
        switch (side)
        {
            case 0 or 8:
                mesh.Paint(Tint.Lighter(age.Edge, .55f), .9f, .3f);
                break;
            case 1 or 7:
                mesh.Paint(age.Edge, .85f, .22f);
                break;
            case 2 or 6:
                mesh.Metal(age.Trim);
                break;
            default:
                mesh.Paint(0xFFFFFF, .7f, .2f);
                break;
        }
    }

    public static MeshBuilder Collar(int durability)
    {
        var mesh = new MeshBuilder();
        var age = MetalAge.Of(durability);
        // The whole collar widens with this radius, but its height stays. Durability 50 gives .26.
        float size = .15f + .0022f * durability;
        mesh.Metal(age.Trim);
        mesh.Cylinder(size, size, -.3f, -.16f, sides: 16);
        mesh.Cylinder(size, size, .16f, .28f, sides: 16);
        // Reaches .01 into the ring above and below, so no gap opens between them.
        mesh.Placed(0, 0, 0, hub => hub.Cylinder(size * .92f, size * .92f, -.17f, .17f, .02f, 16));
        foreach (int side in new[] { -1, 1 })
        {
            mesh.Gem(age.Core, .6f);
            // Flattens the stone before moving it, so the shift is not scaled down too. Its depth
            // runs from about .47 to 1.33 of the collar's radius, and the outer part stands out.
            mesh.Placed(
                Matrix4x4.CreateScale(1, 1, .6f)
                    * Matrix4x4.CreateTranslation(0, 0, side * size * .9f),
                stone => stone.Sphere(size * .72f, 14, 9)
            );
        }
        return mesh.Creased(BladeModel.Crease);
    }
}
