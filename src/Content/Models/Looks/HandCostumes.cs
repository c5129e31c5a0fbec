/*
 * Builds the hand in a costume: Make takes the plain hand, dyes it with a colour worked out from
 * each position, and for some costumes grows an ornament from the four knuckles. Fist adds cuff
 * and grip in the hand's own space for a card. The dye comes before the knuckles, so these keep
 * the paint they are given. The patterns rest on fixed coordinates of the hand and have to follow
 * if its shape changes.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Make has no case for Bare, which leaves the hand as built; CuffColour serves it through the
/// default arm.
/// </summary>
public enum HandCostume
{
    Bare,
    Robot,
    Frost,
    Cactus,
    Lava,
    Royal,
    Slime,
    Dragon,
}

/// <summary>
/// The hand of the game in other colours and with things grown on it. Knuckles are on its right
/// side.
/// </summary>
public static class HandCostumes
{
    /// <summary>
    /// Y of the four fingers. LavaColour puts its seams at -.2, 0 and .2, midway between them, so
    /// the two change together.
    /// </summary>
    static readonly float[] fingerHeights = [-.30f, -.10f, .10f, .30f];

    public static MeshBuilder Make(HandCostume costume)
    {
        var hand = HandModel.Build();
        switch (costume)
        {
            case HandCostume.Robot:
                hand.Dye(Surface.Pack(.85f, .35f), RobotColour);
                AddKnuckles(hand, 0x5CFFF0, 1, Stud);
                break;
            case HandCostume.Frost:
                hand.Dye(Surface.Pack(.9f), point => Blend(0x8FE6FF, 0x3D8DFF, .5f - point.Y));
                AddKnuckles(hand, 0x9FF0FF, 0, Ice);
                break;
            case HandCostume.Cactus:
                hand.Dye(Surface.Pack(.3f), CactusColour);
                AddKnuckles(hand, 0xFFF6D8, 0, Thorn);
                break;
            case HandCostume.Lava:
                hand.Dye(Surface.Pack(.25f, glow: .3f), LavaColour);
                break;
            case HandCostume.Royal:
                hand.Dye(Surface.Pack(.35f), point => Blend(0xFFFFFF, 0xD9CCFF, .4f - point.Y));
                AddKnuckles(hand, 0xFF3F6A, 0, Stud);
                break;
            case HandCostume.Slime:
                hand.Dye(
                    Surface.Pack(.95f, glow: .12f),
                    point => Blend(0x9CFF5A, 0x22C84A, .5f - point.Y)
                );
                break;
            case HandCostume.Dragon:
                hand.Dye(Surface.Pack(.6f), DragonColour);
                AddKnuckles(hand, 0xFFD25A, 0, Thorn);
                break;
        }
        return hand;
    }

    public static int CuffColour(HandCostume costume) =>
        costume switch
        {
            HandCostume.Robot => 0x5C6BB8,
            HandCostume.Frost => 0xE8FBFF,
            HandCostume.Cactus => 0xE8703F,
            HandCostume.Lava => 0xFF7A1F,
            HandCostume.Royal => 0xB4246F,
            HandCostume.Slime => 0x7A4DFF,
            HandCostume.Dragon => 0x4A3560,
            _ => 0x5B3BE0,
        };

    /// <summary>The hand with a cuff and a short piece of sleeve, as it shows on a card.</summary>
    public static MeshBuilder Fist(HandCostume costume) =>
        Make(costume)
            .Append(Cuff(CuffColour(costume)), Matrix4x4.Identity)
            .Append(Filling(), Matrix4x4.Identity);

    static MeshBuilder Cuff(int colour)
    {
        var along = Vector3.Normalize(new Vector3(0, -.28f, .46f));
        // X cross `along` keeps the basis right-handed. Heights in the profiles below then run
        // down the sleeve, away from the hand.
        var across = Vector3.Cross(Vector3.UnitX, along);
        var shape = new MeshBuilder();
        shape.At(Placing.Basis(Vector3.UnitX, along, across, new Vector3(0, -.27f, .6f)));
        shape
            .Paint(colour, .45f)
            .Lathe(
                Profile.Round(
                    [new(.2f, 0), new(.3f, 0), new(.38f, .54f), new(.32f, .54f), new(.29f, .3f)],
                    .035f,
                    3
                ),
                34
            );
        // A disc closes the hollow end. At height .44 the cuff's wall lies between radius .31 and
        // .365, so an edge at .33 is hidden within it.
        shape.Paint(0x2B2468, .2f).Lathe([new(.33f, .44f), new(0, .44f)], 30);
        shape
            .Paint(0xFFC73A, .8f, .85f)
            .Lathe(
                Profile.Round(
                    [new(.2f, -.07f), new(.33f, -.07f), new(.34f, .08f), new(.2f, .08f)],
                    .035f
                ),
                34
            );
        return shape.At();
    }

    /// <summary>The grip that the fist closes around; it fills the hole between the fingers.</summary>
    static MeshBuilder Filling()
    {
        var shape = new MeshBuilder();
        // The bar ends at ±.46 and the golden caps begin at ±.42, an overlap that leaves no gap.
        shape.At(.02f, 0, -.05f).Paint(0x4A3BB8, .5f).Cylinder(.17f, .17f, -.46f, .46f, .05f, 22);
        shape
            .Paint(0xFFC73A, .8f, .85f)
            .Cylinder(.21f, .21f, .42f, .54f, .04f, 22)
            .Cylinder(.21f, .21f, -.54f, -.42f, .04f, 22);
        return shape.At();
    }

    /// <summary>
    /// Share 0 gives `from`, 1 gives `to`. Shares such as .5f - point.Y grow downwards, and nothing
    /// clamps them here.
    /// </summary>
    static uint Blend(int from, int to, float share) =>
        Tint.MixPacked(Tint.Of(from), Tint.Of(to), share);

    /// <summary>
    /// Darkens a line across the fingers at z -.02: full within .021 of it, gone at .056. The
    /// factor from X is 0 on the palm side and full from about .11, so only the knuckle side shows
    /// the line.
    /// </summary>
    static uint RobotColour(Vector3 point)
    {
        float joint =
            Math.Clamp(1.6f - MathF.Abs(point.Z + .02f) / .035f, 0, 1)
            * Math.Clamp(point.X * 9, 0, 1);
        return Tint.MixPacked(Blend(0xF2F6FF, 0xA9BCF0, .4f - point.Y), Tint.Of(0x5560A8), joint);
    }

    /// <summary>
    /// The cosine of nine times the angle about Z peaks every 40 degrees, which makes nine light
    /// ribs. Taking off .3 narrows them and limits the share to .7.
    /// </summary>
    static uint CactusColour(Vector3 point)
    {
        float rib = MathF.Cos(MathF.Atan2(point.Y, point.X) * 9);
        return Blend(0x2FBE6A, 0x8BE88A, MathF.Max(0, rib - .3f));
    }

    /// <summary>Dark rock with glowing seams between the fingers.</summary>
    static uint LavaColour(Vector3 point)
    {
        // Distance in Y to the nearest seam. At y .17 it is .03, so the heat is .5 and the share
        // .65, where X is above about .07; the heat fades to 0 at x -.1.
        float seam = MathF.Min(MathF.Abs(MathF.Abs(point.Y) - .2f), MathF.Abs(point.Y));
        float heat = Math.Clamp(1 - seam / .06f, 0, 1) * Math.Clamp(point.X * 6 + .6f, 0, 1);
        return Blend(0x54324E, 0xFFA126, heat * 1.3f);
    }

    static uint DragonColour(Vector3 point)
    {
        // The product of two sines is positive in alternating patches, like a chequerboard; the
        // negative ones stay plain red.
        float scale = MathF.Sin(point.Y * 34) * MathF.Sin(point.Z * 26 + point.X * 20);
        return Blend(0xF0374F, 0xA81A48, MathF.Max(0, scale) * .9f);
    }

    /// <summary>
    /// Calls `grow` once for each finger with paint and placement already set, so `grow` only has
    /// to build upwards from the origin.
    /// </summary>
    static void AddKnuckles(MeshBuilder hand, int colour, float glow, Action<MeshBuilder> grow)
    {
        foreach (float height in fingerHeights)
        {
            // The turn sends local +Y to +X, out of the knuckles. A Thorn from -.03 to .24 thus
            // spans x .30 to .57, with its foot sunk in the hand.
            hand.At(
                Matrix4x4.CreateRotationZ(-MathF.PI / 2)
                    * Matrix4x4.CreateTranslation(.33f, height * .97f, .16f)
            );
            hand.Paint(colour, .8f, glow: glow);
            grow(hand);
        }
        hand.At();
    }

    static void Stud(MeshBuilder hand) => hand.Sphere(.075f, 16, 10, .8f);

    static void Thorn(MeshBuilder hand) =>
        hand.Lathe([new(.075f, -.03f), new(.05f, .1f), new(0, .24f)], 12);

    static void Ice(MeshBuilder hand) => Swords.Crystal(hand, 0x86E4FF, .085f, .34f);
}
