/*
 * Builds the cart with its bow, the string, a wheel and a bolt as separate meshes, so they can
 * move on their own. Cart and String use the same space, and limbTip joins them: the caps at the
 * ends of the limbs and the ends of the cord are both placed from it. Wheel and Bolt lie around
 * their own middle; WheelPlaces and BoltRest say where they belong on the cart. At replaces the
 * earlier placement and doesn't add to it, so parts are placed from the origin of their mesh.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A cart with a crossbow that shoots towards -Z, its wheels and its bolts.</summary>
public static class CrossbowModels
{
    public const float WheelRadius = .46f;
    public static readonly Vector3 BoltRest = new(0, 1.5f, -.55f);
    /// <summary>
    /// The height equals WheelRadius, so the middle of a wheel is one radius above the ground.
    /// </summary>
    public static readonly Vector3[] WheelPlaces =
    [
        new(-.88f, WheelRadius, -.72f),
        new(.88f, WheelRadius, -.72f),
        new(-.88f, WheelRadius, .78f),
        new(.88f, WheelRadius, .78f),
    ];

    /// <summary>Where the string meets the limbs, and where it is held when the bow is drawn.</summary>
    static readonly Vector3 limbTip = new(1.72f, 1.42f, -.42f);
    const float DrawnZ = .55f;
    const float LooseZ = -.5f;

    const int Pink = 0xFF4FA0;
    const int DarkPink = 0xC22A7E;
    const int White = 0xFFFFFF;
    const int Gold = 0xFFC73A;
    const int Ink = 0x3B2F86;

    public static MeshBuilder Cart()
    {
        var cart = new MeshBuilder();
        cart.Paint(Ink, .5f).At(0, .5f).Box(1.36f, .3f, 2.2f, .1f, 2);
        cart.Paint(Pink, .65f).At(0, .82f).Box(1.3f, .5f, 2.3f, .2f, 2);
        cart.Paint(DarkPink, .6f).At(0, 1.08f, .2f).Box(.9f, .2f, 1.6f, .09f, 2);
        cart.Paint(Gold, .75f, .45f);
        cart.At(0, .62f, 1.18f).Box(1.2f, .16f, .14f, .06f, 2);
        cart.At(0, .62f, -1.18f).Box(1.2f, .16f, .14f, .06f, 2);
        cart.Paint(White, .55f).At(0, .88f, 1.16f);
        cart.Extrude(Outlines.Round(Outlines.Heart(.46f), .02f, 2), .12f, .03f, 2);
        AddRail(cart);
        AddLimbs(cart);
        return cart.At();
    }

    static void AddRail(MeshBuilder cart)
    {
        cart.Paint(White, .6f).At(0, 1.28f, -.25f).Box(.4f, .3f, 3f, .12f, 2);
        cart.Paint(Ink, .5f).At(0, 1.42f, -.25f).Box(.14f, .06f, 2.7f, .02f);
        cart.Paint(Gold, .75f, .45f).At(0, 1.28f, -1.25f).Box(.66f, .46f, .5f, .14f, 2);
        cart.Paint(Pink, .6f).At(0, 1.32f, .95f).Box(.56f, .4f, .34f, .12f, 2);
    }

    /// <summary>Thick in the middle, bent back at the tips.</summary>
    static void AddLimbs(MeshBuilder cart)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            Vector3[] limb = new Vector3[9];
            for (int i = 0; i < limb.Length; i++)
            {
                float way = i / 8f;
                // From -1.3 at the middle of the bow to -.35 at the tip. The square bends the limb
                // back more and more, and the sine pushes the part between forward, by .12 at half
                // way.
                float bend = -1.3f + .95f * way * way - .12f * MathF.Sin(way * MathF.PI);
                limb[i] = new(side * (.2f + 1.5f * way), 1.36f + .06f * way, bend);
            }
            // At() clears the placement that the cap of the first side left behind; the points of
            // the limb are already in the space of the cart.
            cart.Paint(White, .65f).At().Tube(limb, way => .2f - .08f * way, 16);
            // Indexes 2, 3 and 4, since the end of a range is left out. The radius .205 is larger
            // than that of the limb there, .18 at most, so the pink sleeve covers it.
            cart.Paint(Pink, .65f).Tube(limb[2..5], _ => .205f, 16);
            cart.Paint(Gold, .75f, .45f);
            // The limb ends at X 1.7 and Z -.35, close to limbTip but not on it. The ball of
            // radius .17 hides both that end and the end of the string, so a change to the curve
            // needs a matching limbTip.
            cart.At(side * limbTip.X, limbTip.Y, limbTip.Z + .08f).Sphere(.17f, 18, 12);
        }
        cart.At();
    }

    public static MeshBuilder String(bool drawn)
    {
        // Only Z tells the two states apart: .55 when drawn, -.5 when loose. The loose middle is
        // just .08 in front of the tips, so the cord is almost straight.
        var middle = new Vector3(0, 1.46f, drawn ? DrawnZ : LooseZ);
        var left = limbTip with { X = -limbTip.X };
        var cord = new MeshBuilder().Paint(0x4A3D96, .3f);
        return cord.Capsule(left, middle, .035f, .035f, 8)
            .Capsule(middle, limbTip, .035f, .035f, 8);
    }

    /// <summary>The wheel turns about X.</summary>
    public static MeshBuilder Wheel()
    {
        var wheel = new MeshBuilder();
        wheel.At(Matrix4x4.CreateRotationZ(MathF.PI / 2));
        wheel.Paint(Ink, .3f).Torus(WheelRadius - .1f, .13f, 26, 8);
        wheel.Paint(Gold, .75f, .45f).Cylinder(.15f, .15f, -.17f, .17f, .04f, 14);
        wheel.Paint(White, .5f).Cylinder(.34f, .34f, -.05f, .05f, .02f, 20);
        // A box of .68 passes through the hub and makes two spokes, so three turns of 60 degrees
        // give six. Half its length is .34, the radius of the white disc.
        for (int i = 0; i < 3; i++)
        {
            // Takes the place of the quarter turn set above. The box is built directly in the
            // space of the wheel, with its thickness of .16 along X, so it stands out of the .1
            // thick disc on both faces.
            var spoke = Matrix4x4.CreateRotationX(i * MathF.PI / 3);
            wheel.Paint(Pink, .5f).At(spoke).Box(.16f, .68f, .1f, .03f);
        }
        return wheel.At();
    }

    /// <summary>Flies towards -Z; the origin is its middle.</summary>
    public static MeshBuilder Bolt()
    {
        var bolt = new MeshBuilder();
        // Sends +Y to -Z, so the bolt can be described upright: the tip of the head at 1.2 ends at
        // Z = -1.2, and the fins at -1.05 trail behind at Z = 1.05.
        bolt.At(Matrix4x4.CreateRotationX(-MathF.PI / 2));
        bolt.Paint(White, .55f).Cylinder(.085f, .085f, -.85f, .6f, .02f, 16);
        bolt.Paint(Gold, .75f, .45f).Cylinder(.14f, .14f, .32f, .48f, .03f, 18);
        List<Vector2> head = [new(0, .45f), new(.5f, .2f), new(0, 1.2f), new(-.5f, .2f)];
        List<Vector2> fins =
        [
            new(.25f, -1.05f),
            new(.25f, -.68f),
            new(0, -.35f),
            new(-.25f, -.68f),
            new(-.25f, -1.05f),
            new(0, -.82f),
        ];
        // The outlines are symmetric, so two plates a quarter turn apart already give a cross with
        // four blades and four fins.
        for (int i = 0; i < 2; i++)
        {
            var turn = Matrix4x4.CreateRotationY(i * MathF.PI / 2);
            // The turn about the shaft must come before the tilt, while the shaft still lies along
            // Y. The tilt is repeated because At drops the one set at the start.
            bolt.At(turn * Matrix4x4.CreateRotationX(-MathF.PI / 2));
            bolt.Paint(0x1FC4F0, .6f, glow: .15f);
            bolt.Extrude(Outlines.Round(head, .05f), .12f, .04f, 2);
            bolt.Paint(Pink, .5f).Extrude(Outlines.Round(fins, .05f), .08f, .025f);
        }
        return bolt.At();
    }
}
