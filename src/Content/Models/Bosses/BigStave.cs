/*
 * Builds a round boss whose chest is a barrel and whose head sits under an upturned bucket. Build
 * makes chest and head as separate sculptures, casts each into its joint and lets the shared limb
 * style add the rest. The beard is a distance field, negative inside, that Organic samples within
 * a box; the other shapes are placed directly. Static fields are set from top to bottom, so the
 * paints must stay above the limb style that reads them.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A cooper who wears his barrel and hides under his bucket.</summary>
public static class BigStave
{
    const int Skin = 0xFFA98A;
    const int Beard = 0xFF8A2B;
    const int BeardShade = 0xE0641E;
    static readonly Paint wood = Paint.Satin(0xC9743A);
    static readonly Paint iron = Paint.Metallic(0x9AAAD6);

    public static readonly BodyPlan Plan = new()
    {
        Size = 1.08f,
        HipWidth = .2f,
        ThighLength = .13f,
        ShinLength = .15f,
        WaistHeight = .0f,
        NeckHeight = .78f,
        ShoulderWidth = .48f,
        ShoulderHeight = .60f,
        UpperArmLength = .30f,
        LowerArmLength = .28f,
        HandSize = 1.35f,
        SwordScale = .5f,
    };

    public static FigureBody Build()
    {
        var body = new FigureBody { Plan = Plan };
        body[Joint.Chest] = Barrel().Cast();
        body[Joint.Head] = Head().Cast();
        limbs.AddTo(body);
        return body;
    }

    static readonly LimbStyle limbs = new()
    {
        UpperArm = Paint.Satin(Skin),
        LowerArm = Paint.Satin(Skin),
        Hand = Paint.Satin(Skin),
        Thigh = Paint.Satin(0x3F6BD8),
        Shin = Paint.Satin(0x3F6BD8),
        Foot = Paint.Satin(0x6B3B34),
        Cuff = iron,
        ArmWidth = .125f,
        LegWidth = .14f,
        FootSize = 1.25f,
    };

    static Sculptor Barrel()
    {
        var barrel = new Sculptor();
        // Scale comes first in the product, so the shift of -.1 is not scaled with it.
        barrel.Add(
            Props.Barrel(),
            Matrix4x4.CreateScale(.98f, .72f, .92f) * Matrix4x4.CreateTranslation(0, -.1f, 0)
        );
        barrel.Use(Paint.Metallic(ModelColours.Gold));
        // Two limbs and a block form a tap: out to the front, bent down at the end, with a handle
        // on top.
        barrel.Limb(new(0, .12f, .45f), new(0, .12f, .62f), .04f, .045f);
        barrel.Limb(new(0, .12f, .6f), new(0, .03f, .62f), .035f, .04f);
        barrel.Block(new(0, .2f, .54f), new(.14f, .035f, .035f), .015f);
        return barrel;
    }

    static Sculptor Head()
    {
        var head = new Sculptor().Use(Paint.Satin(Skin));
        var centre = new Vector3(0, .30f, 0);
        var radii = new Vector3(.345f, .33f, .33f);
        head.Egg(centre, radii, detail: 26);
        head.Egg(new(0, .28f, .36f), new(.095f, .085f, .09f));
        // The face gets the same centre and radii as the skull egg, so that eyes and brows sit on
        // its surface.
        var face = new FaceFeatures(head, centre, radii);
        face.DotEyes(22, 8, .062f);
        face.Brows(25, 24, .2f, .045f, BeardShade, 7);
        WholeBeard(head);
        Bucket(head);
        return head;
    }

    static void WholeBeard(Sculptor head)
    {
        head.Use(Paint.Satin(Beard));
        // The box must enclose the whole beard: the curls end near x .52, inside .62, and the chin
        // near y -.30, above -.42.
        head.Organic(BeardShape, BeardColour, new(-.62f, -.42f, -.1f), new(.62f, .36f, .62f), 44);
    }

    static float BeardShape(Vector3 point)
    {
        // Mirroring x lets one whisker and one curl describe both sides; the beard egg is centred
        // on x 0 and needs no mirroring.
        var half = point with { X = MathF.Abs(point.X) };
        float whisker = Field.Limb(half, new(.04f, .19f, .37f), new(.28f, .12f, .34f), .095f, .08f);
        float curl = Field.Limb(half, new(.28f, .12f, .34f), new(.5f, .24f, .26f), .08f, .02f);
        float beard = Field.Egg(point, new(0, -.02f, .24f), new(.27f, .28f, .17f));
        float moustache = Field.Join(whisker, curl, .04f);
        // Min keeps a sharp crease between moustache and beard, while Join melts whisker and curl
        // together.
        return MathF.Min(moustache, beard);
    }

    /// <summary>
    /// The weight is 0 at y -.2 and 1 near y .086.
    /// </summary>
    static int BeardColour(Vector3 point) => Tint.Mix(BeardShade, Beard, (point.Y + .2f) * 3.5f);

    static void Bucket(Sculptor head)
    {
        var bucket = new Sculptor().Use(wood);
        // The profile starts at radius .40, not 0, so the bucket is open below and closed on top.
        bucket.Turned(default, [(.40f, 0), (.42f, .0f), (.34f, .34f), (0, .36f)], .025f, 30);
        bucket.Use(iron);
        // Each hoop follows the tapering wall, which is about .407 wide at height .055 and .356 at
        // .27.
        bucket.Hoop(new(0, .055f, 0), .41f, .03f);
        bucket.Hoop(new(0, .27f, 0), .36f, .028f);
        bucket.Use(Paint.Satin(ModelColours.Cream));
        Vector3[] handle =
        [
            new(-.4f, .05f, .02f),
            new(-.36f, .0f, .3f),
            new(0, -.06f, .43f),
            new(.36f, .0f, .3f),
            new(.4f, .05f, .02f),
        ];
        bucket.Tube(handle, _ => .018f, 8);
        head.Add(bucket, new(0, .44f, -.03f), new(-8, 0, 7));
    }
}
