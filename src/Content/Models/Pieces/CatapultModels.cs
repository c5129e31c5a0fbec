/*
 * Builds the catapult as three meshes: a fixed frame, an arm in its own space and a bomb around
 * its own middle. The arm has its turning point at its origin and belongs at Pivot in the space of
 * the frame; Spoon is a point in the space of the arm. While building, At sets the place of the
 * parts that follow and replaces the one before, and a final At() clears it before the mesh is
 * returned.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A catapult that throws towards -Z, and its bomb.</summary>
public static class CatapultModels
{
    /// <summary>The arm turns about X here; in its own space it points up and its spoon opens to -Z.</summary>
    public static readonly Vector3 Pivot = new(0, 1.05f, -.1f);
    /// <summary>
    /// Where the middle of the bomb rests, measured from the pivot while the arm points up.
    /// </summary>
    public static readonly Vector3 Spoon = new(0, 2.05f, -.34f);

    public const float BombRadius = .56f;
    const float WheelRadius = .5f;
    const int Wood = 0xF0A04B;
    const int DarkWood = 0xC9702E;
    const int Gold = 0xFFC73A;
    const int Paint = 0x14B8C4;
    const int DarkPaint = 0x0E7F9C;
    const int Ink = 0x3B2F86;
    const int White = 0xFFFFFF;

    public static MeshBuilder Frame()
    {
        var frame = new MeshBuilder();
        for (int side = -1; side <= 1; side += 2)
        {
            frame.Paint(Wood, .35f).At(side * .78f, .62f, .1f).Box(.34f, .4f, 3f, .11f, 2);
            frame.Paint(Paint, .6f).At(side * .78f, 1.35f, -.35f).Box(.3f, 1.75f, .5f, .12f, 2);
            // Tips the strut about X so that it leans against the upright post on the same side.
            var lean = Matrix4x4.CreateRotationX(-.72f);
            frame.Paint(DarkWood, .35f);
            frame.At(lean * Matrix4x4.CreateTranslation(side * .78f, 1.22f, .42f));
            frame.Box(.2f, 1.7f, .24f, .07f, 2);
            frame.Paint(Gold, .75f, .4f);
            frame.At(side * .78f, .62f, 1.58f).Box(.42f, .48f, .2f, .08f, 2);
            frame.At(side * .78f, .62f, -1.38f).Box(.42f, .48f, .2f, .08f, 2);
            // The hubs sit at the Y and Z of Pivot, 1.05 and -.1. They are written as numbers
            // here, so a change to Pivot has to be repeated, or the arm no longer turns in its
            // bearing.
            frame
                .At(side * .78f, 1.05f, -.1f)
                .Placed(
                    Matrix4x4.CreateRotationZ(MathF.PI / 2),
                    hub => hub.Cylinder(.2f, .2f, -.24f, .24f, .05f, 24)
                );
            AddWheel(frame, side, 1.1f);
            AddWheel(frame, side, -.95f);
        }
        frame.Paint(DarkWood, .35f);
        frame.At(0, .6f, 1.2f).Box(1.5f, .26f, .3f, .08f, 2);
        frame.At(0, .6f, -1).Box(1.5f, .26f, .3f, .08f, 2);
        AddBar(frame);
        return frame.At();
    }

    /// <summary>The padded bar that stops the arm.</summary>
    static void AddBar(MeshBuilder frame)
    {
        // Cylinders are built along Y; the quarter turn about Z lays them along X, from side to
        // side. The red pad, the bar and its golden ends share this one placement.
        var across = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        frame.At(across * Matrix4x4.CreateTranslation(0, 2.25f, -.42f));
        frame.Paint(DarkPaint, .6f).Cylinder(.2f, .2f, -1.02f, 1.02f, .07f, 24);
        frame.Paint(0xFF4D6A, .35f).Cylinder(.31f, .31f, -.42f, .42f, .14f, 28);
        frame.Paint(Gold, .75f, .4f);
        frame
            .Cylinder(.25f, .25f, -1.08f, -.92f, .04f, 24)
            .Cylinder(.25f, .25f, .92f, 1.08f, .04f, 24);
    }

    static void AddWheel(MeshBuilder frame, int side, float z)
    {
        // The sign of side turns +Y outwards on either side. The parts below aren't symmetric,
        // such as the hub from 0 to .27, and would otherwise stick inwards on one side.
        var axle = Matrix4x4.CreateRotationZ(-side * MathF.PI / 2);
        // The middle is one WheelRadius high, so the wheel stands on Y = 0.
        frame.At(axle * Matrix4x4.CreateTranslation(side * 1.14f, WheelRadius, z));
        frame.Paint(Ink, .35f).Cylinder(WheelRadius, WheelRadius, -.15f, .15f, .08f, 32);
        frame.Paint(Wood, .4f).Cylinder(.36f, .36f, -.17f, .18f, .04f, 28);
        frame.Paint(Gold, .8f, .5f).Cylinder(.15f, .12f, 0, .27f, .04f, 20);
    }

    public static MeshBuilder Arm()
    {
        var arm = new MeshBuilder();
        arm.Paint(Wood, .35f).At(0, .75f).Box(.3f, 2.2f, .28f, .09f, 2);
        arm.Paint(Gold, .75f, .4f);
        foreach (float height in new[] { .45f, 1.35f })
            arm.At(0, height).Box(.37f, .16f, .35f, .05f, 2);
        // The counterweight hangs below the pivot and covers heights -.67 to -.17, so it encloses
        // the lower end of the beam at -.35.
        arm.Paint(0xFF4D6A, .5f).At(0, -.42f).Box(.62f, .5f, .56f, .14f, 2);
        // First up the outside of the bowl, then back down the inside. Both ends lie on the axis,
        // .16 apart, which is the thickness of the bottom.
        ProfilePoint[] bowl =
        [
            new(0, -.42f),
            new(.34f, -.36f),
            new(.58f, -.08f),
            new(.62f, .12f),
            new(.52f, .12f),
            new(.44f, -.08f),
            new(0, -.26f),
        ];
        // Turns the opening of the bowl from +Y to -Z, the direction of the throw.
        var opening = Matrix4x4.CreateRotationX(-MathF.PI / 2);
        // The bowl's origin lies .3 behind Spoon. A bomb of radius .56 with its middle at Spoon
        // thus reaches .26 behind that origin, exactly where the inner bottom of the bowl is.
        // Change BombRadius, this .3 and the profile together.
        arm.Paint(Paint, .6f).At(opening * Matrix4x4.CreateTranslation(0, Spoon.Y, Spoon.Z + .3f));
        arm.Lathe(Profile.Round(bowl, .05f, 3), 36);
        return arm.At();
    }

    /// <summary>Its middle is the origin, the fuse points up.</summary>
    public static MeshBuilder Bomb()
    {
        var bomb = new MeshBuilder().Paint(0x3A2F8C, .85f).Sphere(BombRadius, 32, 20);
        bomb.Paint(Gold, .75f, .4f);
        bomb.Cylinder(.24f, .2f, BombRadius - .08f, BombRadius + .13f, .04f, 24);
        ProfilePoint[] band =
        [
            new(BombRadius - .01f, -.1f),
            new(BombRadius + .03f, -.08f),
            new(BombRadius + .03f, .08f),
            new(BombRadius - .01f, .1f),
        ];
        bomb.Paint(0xFF4D6A, .6f).Lathe(band, 48);
        // The fuse starts at .62, inside the golden neck that ends at .69, so its lower end
        // doesn't show.
        bomb.Paint(0xFFF1D8, .3f).Tube(fuseLine, _ => .055f, 10);
        var star = Outlines.Round(Outlines.Star(5, .2f, .1f), .02f, 2);
        for (int side = 0; side < 4; side++)
        {
            var turn = Matrix4x4.CreateRotationY(side * MathF.PI / 2);
            // The translation comes first, so each quarter turn carries the star around the bomb
            // and leaves it facing outwards.
            bomb.Paint(White, .5f).At(Matrix4x4.CreateTranslation(0, 0, BombRadius + .02f) * turn);
            bomb.Extrude(star, .08f, .02f, 2);
        }
        return bomb.At();
    }

    static readonly Vector3[] fuseLine =
    [
        new(0, .62f, 0),
        new(.02f, .76f, 0),
        new(.1f, .86f, .02f),
        new(.22f, .9f, .04f),
    ];
}
