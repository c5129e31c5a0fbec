/*
 * Builds the meshes of a ramp and of the machine that raises it. Slope makes one solid wedge per
 * index, Deck the raised end, and Marks the arrows on the road; all run towards -Z and share the
 * same measures, colours and chevron. Machine is the fixed body, while Gear and Arm are built
 * around their own pivots so that they can turn, and belong at GearPlace and ArmPlace. AddDial
 * uses DialPlace itself. Matrices apply from left to right: a part's own turn comes first, its
 * place last.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The machine that raises a ramp out of the road, and the pieces of the ramp.</summary>
public static class RampModels
{
    /// <summary>
    /// The colours need one entry for each slope and one more for the deck, so a higher count needs
    /// more colours.
    /// </summary>
    public const int SlopeCount = 4;
    public const float PieceLength = 1.5f;
    public const float PieceRise = .6f;
    public const float Width = 2.5f;
    public const float DeckLength = 2.2f;
    /// <summary>
    /// The last slope ends at this height, 4 * .6 = 2.4, and the deck's surface lies on it.
    /// </summary>
    public const float Top = SlopeCount * PieceRise;

    // Places in the machine.
    public static readonly Vector3 GearPlace = new(0, 1.42f, .62f);
    /// <summary>
    /// Inside the hub that Machine puts on the right side, at the same height of 1.2.
    /// </summary>
    public static readonly Vector3 ArmPlace = new(1.02f, 1.2f, 0);
    public static readonly Vector3 DialPlace = new(0, 3.12f, .1f);

    public const float DialRadius = .82f;

    /// <summary>From the first piece to the last.</summary>
    static readonly int[] colours = [0xFFD02E, 0xFF9F2E, 0xFF6A5A, 0xF04FB0, 0x9A5CFF];

    const int White = 0xFFFFFF;
    const int Gold = 0xFFC73A;
    const int Ink = 0x3B2F86;
    const int Yellow = 0xFFC21F;
    const int Cyan = 0x14B8E0;

    /// <summary>
    /// In radians: a rise of .6 over 1.5 gives about .38, or 22 degrees.
    /// </summary>
    static readonly float slope = MathF.Atan(PieceRise / PieceLength);

    /// <summary>Points up the ramp.</summary>
    static List<Vector2> Chevron =>
        [
            new(-.85f, -.62f),
            new(0, -.02f),
            new(.85f, -.62f),
            new(.85f, -.06f),
            new(0, .56f),
            new(-.85f, -.06f),
        ];

    // ---- the ramp ----

    /// <summary>Begins at its own place and climbs towards -Z.</summary>
    public static MeshBuilder Slope(int index)
    {
        // The height is built into the piece, so whoever places it should shift it along Z only.
        // Index 2 climbs from 1.2 to 1.8.
        float low = index * PieceRise;
        float high = low + PieceRise;
        const float Length = PieceLength - .03f;
        // Seen from the side, as distance along the ramp and height. Each wedge reaches down to
        // the ground. The extra .02 keeps the first one, where low is 0, from having two corners
        // in the same place.
        List<Vector2> side = [new(0, 0), new(Length, 0), new(Length, high), new(0, low + .02f)];
        var piece = new MeshBuilder().Paint(Tint.Mix(colours[index], White, .08f), .45f);
        // Outline X runs towards -Z and its thickness along X. The three axes stay right-handed,
        // so the solid is not mirrored.
        piece.At(Placing.Basis(-Vector3.UnitZ, Vector3.UnitY, Vector3.UnitX, default));
        piece.Extrude(side, Width, .05f, 2);
        var middle = new Vector3(0, (low + high) / 2, -PieceLength / 2);
        var onSlope = Matrix4x4.CreateRotationX(slope) * Matrix4x4.CreateTranslation(middle);
        // A sloping edge is longer than the ground it covers, so the rail is stretched from 1.47
        // to about 1.56.
        AddRails(piece, onSlope, Length * 1.06f, index % 2 == 0 ? White : Ink);
        piece.Paint(White, .4f, glow: .3f);
        piece.At(Matrix4x4.CreateRotationX(-MathF.PI / 2) * onSlope);
        piece.Extrude(Outlines.Round(Chevron, .05f), .09f, .03f);
        return piece.At();
    }

    static void AddRails(MeshBuilder piece, Matrix4x4 place, float length, int colour)
    {
        for (int edge = -1; edge <= 1; edge += 2)
        {
            piece.Paint(colour, .55f);
            // The shift comes before the given place, so the rails keep to the edges of a surface
            // that slopes as well as a level one.
            piece.At(Matrix4x4.CreateTranslation(edge * Width / 2, .06f, 0) * place);
            piece.Box(.26f, .38f, length, .1f, 2);
        }
    }

    /// <summary>The raised road behind the slope, on posts, with the board that it ends in.</summary>
    public static MeshBuilder Deck()
    {
        var deck = new MeshBuilder();
        const float Board = .9f;
        const float Length = DeckLength - Board;
        deck.Paint(Tint.Mix(colours[^1], White, .08f), .45f);
        // Half its thickness below Top, so that the upper face is level with the end of the last
        // slope.
        deck.At(0, Top - .18f, -Length / 2).Box(Width, .36f, Length, .06f, 2);
        var onTop = Matrix4x4.CreateTranslation(0, Top, -Length / 2);
        AddRails(deck, onTop, Length, White);
        for (int side = -1; side <= 1; side += 2)
        {
            // The post stands from 0 to 2.2 and so ends inside the deck, whose underside is at
            // 2.04.
            deck.Paint(White, .5f).At(side * .95f, Top / 2 - .1f, -Length + .2f);
            deck.Box(.34f, Top - .2f, .34f, .09f, 2);
            deck.Paint(Ink, .5f)
                .At(side * .95f, .12f, -Length + .2f)
                .Box(.52f, .24f, .52f, .08f, 2);
        }
        // Tilts the board up towards -Z and sets its middle half a board beyond the deck. The
        // board is drawn .1 longer, so it overlaps the deck's end.
        var lean =
            Matrix4x4.CreateRotationX(.22f)
            * Matrix4x4.CreateTranslation(0, Top + .02f, -Length - Board / 2);
        deck.At(lean).Paint(Cyan, .65f).Box(Width + .3f, .22f, Board + .1f, .09f, 2);
        for (int side = -1; side <= 1; side++)
        {
            // Scaling comes first, so that it shrinks the arrow only. Done last, it would also
            // pull the three arrows together, from .8 apart to about .34.
            var place =
                Matrix4x4.CreateScale(.42f)
                * Matrix4x4.CreateTranslation(side * .8f, 0, 0)
                * Matrix4x4.CreateRotationX(-MathF.PI / 2)
                * Matrix4x4.CreateTranslation(0, .12f, 0);
            deck.At(place * lean).Paint(White, .4f, glow: .2f);
            deck.Extrude(Outlines.Round(Chevron, .05f), .16f, .05f);
        }
        return deck.At();
    }

    /// <summary>Where the ramp will rise, painted on the road in its colours.</summary>
    public static MeshBuilder Marks()
    {
        var marks = new MeshBuilder();
        for (int i = 0; i < SlopeCount; i++)
        {
            // The middle of each piece's stretch of road: -.75, -2.25, -3.75 and -5.25. This
            // matches slopes set PieceLength apart from the same start.
            var place = Matrix4x4.CreateTranslation(0, .02f, -(i + .5f) * PieceLength);
            marks.At(Matrix4x4.CreateRotationX(-MathF.PI / 2) * place);
            marks.Paint(Tint.Mix(colours[i], White, .2f), .3f, glow: .25f);
            marks.Extrude(Outlines.Round(Chevron, .05f), .03f, .01f);
        }
        return marks.At();
    }

    // ---- the machine ----

    public static MeshBuilder Machine()
    {
        var machine = new MeshBuilder();
        machine.Paint(Ink, .5f).At(0, .2f).Box(2.3f, .44f, 1.6f, .13f, 2);
        AddStripes(machine);
        machine.Paint(Yellow, .55f).At(0, 1.35f).Box(1.86f, 2.1f, .96f, .24f, 2);
        machine.Paint(Ink, .5f).At(0, 1.42f, .36f).Box(1.56f, 1.6f, .34f, .16f, 2);
        machine.Paint(White, .55f).At(0, 2.44f).Box(1.4f, .26f, .8f, .1f, 2);
        machine.Paint(Gold, .75f, .45f).At(0, 2.5f).Cylinder(.16f, .16f, 0, .4f, .03f, 20);
        // Steps by 2 to give -1 and 1, so the middle is left out.
        for (int side = -1; side <= 1; side += 2)
        {
            machine.Paint(0xFF4D6A, .5f).At(side * .72f, 2.46f, .1f).Sphere(.17f, 18, 12);
            machine
                .Paint(Gold, .75f, .45f)
                .At(side * .98f, 1.2f)
                .Placed(
                    Matrix4x4.CreateRotationZ(MathF.PI / 2),
                    hub => hub.Cylinder(.26f, .26f, -.12f, .12f, .05f, 24)
                );
        }
        AddDial(machine);
        return machine.At();
    }

    /// <summary>Slanted stripes on the front of the foot: keep striking.</summary>
    static void AddStripes(MeshBuilder machine)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = -.9f + i * .45f;
            List<Vector2> stripe =
            [
                new(x - .16f, -.13f),
                new(x + .06f, -.13f),
                new(x + .18f, .13f),
                new(x - .04f, .13f),
            ];
            // On the front face of the foot, which is 1.6 deep and so ends at .8.
            machine.Paint(Yellow, .5f).At(0, .2f, .8f).Extrude(stripe, .05f, .012f);
        }
    }

    static void AddDial(MeshBuilder machine)
    {
        // Turns the cylinders' axis from Y to +Z, so the dial faces forwards. The white face ends
        // at .17, ahead of the dark rim at .12, and stays visible.
        machine.At(
            Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(DialPlace)
        );
        machine.Paint(Ink, .55f).Cylinder(DialRadius, DialRadius, -.16f, .12f, .08f, 44);
        machine.Paint(White, .5f, glow: .35f).Cylinder(.52f, .5f, .08f, .17f, .04f, 40);
    }

    /// <summary>Turns about Z by a quarter with each blow.</summary>
    public static MeshBuilder Gear()
    {
        // A quarter turn moves the gear by 8 / 4 = 2 whole teeth, so it looks the same at rest
        // after each blow. The four bolts keep to this too; a count that 4 does not divide would
        // break it.
        const int Teeth = 8;
        (float Turn, float Radius)[] tooth =
        [
            (-.26f, .62f),
            (-.17f, .9f),
            (.17f, .9f),
            (.26f, .62f),
        ];
        var outline = new List<Vector2>();
        for (int i = 0; i < Teeth; i++)
            foreach (var (turn, radius) in tooth)
            {
                var (sine, cosine) = MathF.SinCos(MathF.Tau * i / Teeth + turn);
                outline.Add(new Vector2(cosine, sine) * radius);
            }
        var gear = new MeshBuilder().Paint(0xFF6A3D, .6f);
        gear.Extrude(Outlines.Round(outline, .06f, 2), .34f, .07f, 3);
        var facing = Matrix4x4.CreateRotationX(MathF.PI / 2);
        gear.At(facing * Matrix4x4.CreateTranslation(0, 0, .14f));
        gear.Paint(White, .6f).Cylinder(.46f, .42f, 0, .12f, .04f, 32);
        gear.Paint(Gold, .75f, .45f).Cylinder(.2f, .16f, .08f, .26f, .05f, 24);
        for (int bolt = 0; bolt < 4; bolt++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * bolt / 4);
            // On the white disc's front, at .14 + .12 = .26, and between the gold hub and the
            // disc's edge.
            gear.Paint(Ink, .5f).At(.31f * cosine, .31f * sine, .26f).Sphere(.06f, 12, 8);
        }
        return gear.At();
    }

    /// <summary>The lever at the side; each blow throws it forward.</summary>
    public static MeshBuilder Arm()
    {
        var arm = new MeshBuilder().Paint(0xC9D6F0, .75f, .4f);
        // Starts at the origin, which is the pivot; the knob hides the upper end.
        arm.Capsule(default, new(.12f, 1.05f, 0), .09f, .08f, 16);
        arm.Paint(0xFF4D6A, .7f).At(.13f, 1.2f).Sphere(.26f, 24, 16);
        return arm.At();
    }
}
