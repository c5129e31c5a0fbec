/*
 * Builds a small cannon cart as three separate meshes, so that turret and wheels can move on their
 * own. Body, Wheel and Turret each lie around their own origin. A caller joins them by moving the
 * turret to TurretPlace and one wheel to each of WheelPlaces, as RoadmapScenery does. The front is
 * -Z, so lamps and star at positive z are at the back.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The helper: a cart with four wheels, a turret that turns about Y and a short fat barrel towards
/// -Z.
/// </summary>
public static class CannonModel
{
    public const float WheelRadius = .3f;
    public static readonly Vector3 TurretPlace = new(0, .92f, .02f);
    /// <summary>
    /// Measured from the turret's pivot. The barrel's mouth, 1.28 along its tilted axis, comes to
    /// about y .34 and z -1.38, so this point lies just in front of it.
    /// </summary>
    public static readonly Vector3 Muzzle = new(0, .3f, -1.42f);
    /// <summary>
    /// The height equals the radius, which sets the wheels down on y 0. AddFenders reads the same
    /// places, so the fenders follow the wheels.
    /// </summary>
    public static readonly Vector3[] WheelPlaces =
    [
        new(-.68f, WheelRadius, -.5f),
        new(.68f, WheelRadius, -.5f),
        new(-.68f, WheelRadius, .5f),
        new(.68f, WheelRadius, .5f),
    ];
    /// <summary>
    /// Radians by which the barrel rises above level, about 9 degrees.
    /// </summary>
    const float BarrelPitch = .16f;
    const int White = 0xFFFFFF;
    const int Gold = 0xFFC73A;
    const int Purple = 0x7A4DFF;
    const int Dark = 0x3B2F86;
    const int Teal = 0x22CFE0;

    public static MeshBuilder Body()
    {
        var body = new MeshBuilder();
        body.Paint(Dark, gloss: .5f).At(0, .38f).Box(1.02f, .3f, 1.62f, edge: .1f, steps: 3);
        body.Paint(Purple, gloss: .65f).At(0, .62f).Box(1.2f, .42f, 1.56f, edge: .18f, steps: 4);
        body.Paint(White, gloss: .6f).At(0, .66f, .02f).Box(.4f, .4f, 1.6f, edge: .14f, steps: 3);
        body.Paint(Gold, gloss: .8f, metal: .7f);
        body.At(0, .42f, .84f).Box(1.1f, .13f, .14f, steps: 2);
        body.At(0, .42f, -.84f).Box(1.1f, .13f, .14f, steps: 2);
        for (int side = -1; side <= 1; side += 2)
            AddRearLamp(body, side * .4f);
        var star = Outlines.Round(Outlines.Star(5, .15f, .075f), .015f, 2);
        body.Paint(Gold, gloss: .8f, metal: .4f).At(0, .68f, .83f).Extrude(star, .07f, .02f, 2);
        AddFenders(body);
        return body.At();
    }

    static void AddRearLamp(MeshBuilder body, float x)
    {
        // Turns the cylinder from Y to +Z, so it points out of the back. It starts at z .77, just
        // inside the purple box that ends at .78, and leaves no gap.
        var facing = Matrix4x4.CreateRotationX(MathF.PI / 2);
        body.Paint(0xFF5C7A, gloss: .5f, glow: .9f);
        body.At(facing * Matrix4x4.CreateTranslation(x, .68f, .77f))
            .Cylinder(.09f, .08f, 0, .06f, .02f);
    }

    static void AddFenders(MeshBuilder body)
    {
        body.Paint(White, gloss: .6f);
        foreach (var wheel in WheelPlaces)
            body.At(wheel.X, .64f, wheel.Z).Box(.34f, .12f, .74f, edge: .055f, steps: 3);
    }

    /// <summary>The wheel turns about X.</summary>
    public static MeshBuilder Wheel()
    {
        var wheel = new MeshBuilder();
        // Lays the cylinders along X, the line the wheel turns about. The hub below keeps this
        // placement and is .02 longer on both sides, so it shows beyond the tyre.
        var axle = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        wheel
            .Paint(Dark, gloss: .25f)
            .At(axle)
            .Cylinder(WheelRadius, WheelRadius, -.13f, .13f, .07f, 26);
        wheel.Paint(Gold, gloss: .8f, metal: .6f).Cylinder(.16f, .16f, -.15f, .15f, .02f, 20);
        for (int i = 0; i < 8; i++)
        {
            var tread = Matrix4x4.CreateTranslation(0, 0, WheelRadius);
            // The tread is first moved out to the rim and then turned about the axle, an eighth of
            // a turn for each step. The other way round, all eight would end up in one spot.
            tread *= Matrix4x4.CreateRotationX(i * MathF.Tau / 8);
            wheel.Paint(0x2A2168, gloss: .2f).At(tread).Box(.27f, .1f, .05f, edge: .02f);
        }
        return wheel.At();
    }

    /// <summary>The turret's origin is its pivot on the body.</summary>
    public static MeshBuilder Turret()
    {
        var turret = new MeshBuilder();
        // Reaches .14 below the pivot. With the pivot at .92 that is .78, under the body's purple
        // top at .83, so no gap shows when the turret turns.
        turret.Paint(Gold, gloss: .8f, metal: .7f).Cylinder(.46f, .44f, -.14f, .02f, .04f, 36);
        turret.Paint(Teal, gloss: .75f).At(0, .2f).Sphere(.47f, 36, 20, .86f);
        turret.Paint(White, gloss: .6f).At(0, .58f, .06f).Cylinder(.2f, .14f, 0, .09f);
        AddBarrel(turret);
        AddAntenna(turret);
        return turret.At();
    }

    static void AddBarrel(MeshBuilder turret)
    {
        // Runs up the outside to the lip at 1.28, then back inside to 1.12 and to the axis. That
        // last stretch makes the hollow mouth.
        ProfilePoint[] barrel =
        [
            new(0, .1f, Teal),
            new(.27f, .1f, Teal),
            new(.27f, .5f, White),
            new(.23f, .56f, White),
            new(.22f, 1.02f, Gold),
            new(.32f, 1.08f, Gold),
            new(.33f, 1.28f, Dark),
            new(.2f, 1.28f, Dark),
            new(.17f, 1.12f, Dark),
            new(0, 1.12f),
        ];
        // A full quarter turn would point the barrel straight along -Z. Stopping short of it by
        // BarrelPitch lifts the mouth.
        var forward = Matrix4x4.CreateRotationX(-MathF.PI / 2 + BarrelPitch);
        turret.Paint(Teal, gloss: .7f).At(forward * Matrix4x4.CreateTranslation(0, .14f, -.12f));
        turret.Lathe(Profile.Round(barrel, .035f), 32);
    }

    static void AddAntenna(MeshBuilder turret)
    {
        // At() drops the tilted placement left by AddBarrel. Without it the antenna would stand
        // out along the barrel.
        turret.Paint(Dark, gloss: .5f).At();
        turret.Tube(
            [new(.24f, .5f, .2f), new(.3f, .72f, .27f), new(.3f, .92f, .34f)],
            _ => .02f,
            8
        );
        turret.Paint(0xFF5C7A, gloss: .4f, glow: 1).At(.3f, .95f, .35f).Sphere(.07f, 14, 10);
    }
}
