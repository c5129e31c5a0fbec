/*
 * Builds the knight's and the smith's armwear: Hand dyes the plain hand and adds armour or
 * leather, Sleeve covers the arm, and Fist joins both with a grip for a card. Parts on the hand
 * are placed in its own space with At. Sleeve instead sets the arm's placement once, and its
 * helpers work within it through Placed, where Y is the distance from the wrist. RadiusAt gives
 * the width at each height, which cloth, lames, bands and patches share.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The methods test only for Knight, so any other value, a new member included, is dressed as
/// Smith.
/// </summary>
enum Outfit
{
    Knight,
    Smith,
}

/// <summary>
/// Outfits cover hand and sleeve. Hand and sleeve share the space of `HandModel` and `ArmModel`, so
/// they replace those two wherever the player's arm shows.
/// </summary>
static class Outfits
{
    const int Steel = 0xC9D6F4;
    const int Leather = 0x9A5228;
    const int DarkLeather = 0x6A3218;

    static readonly Vector3 wrist = new(0, -.3f, .66f);
    /// <summary>
    /// Direction from the wrist down the forearm. It has to be of unit length, as heights along the
    /// sleeve are measured with it.
    /// </summary>
    static readonly Vector3 along = Vector3.Normalize(new Vector3(0, -.28f, .46f));

    /// <summary>From the wrist (height 0) up the arm.</summary>
    static Matrix4x4 Arm =>
        Placing.Basis(Vector3.UnitX, along, Vector3.Cross(Vector3.UnitX, along), wrist);

    public static MeshBuilder Hand(Outfit outfit)
    {
        var hand = HandModel.Build();
        if (outfit == Outfit.Knight)
            AddGauntlet(hand);
        else
            AddGlove(hand);
        return hand.At();
    }

    /// <summary>`length` 1 ends above the wrist, as on a card; 6 leaves the screen.</summary>
    public static MeshBuilder Sleeve(Outfit outfit, float length)
    {
        var sleeve = new MeshBuilder();
        // Helpers of the sleeve must not call At, which would replace this placement and drop
        // their parts out of the arm.
        sleeve.At(Arm);
        if (outfit == Outfit.Knight)
            AddPlates(sleeve, length);
        else
            AddLinen(sleeve, length);
        return sleeve.At();
    }

    static uint Blend(int from, int to, float share) =>
        Tint.MixPacked(Tint.Of(from), Tint.Of(to), share);

    // ---- knight ----

    static void AddGauntlet(MeshBuilder hand)
    {
        // The dye comes first, so the plate and knuckles added later keep their own paint. The
        // dark joint circles the hand at z -.1, full within .015 and gone at .045.
        hand.Dye(
            Surface.Pack(.8f, .55f),
            point =>
            {
                float joint = Math.Clamp(1.5f - MathF.Abs(point.Z + .1f) / .03f, 0, 1);
                return Tint.MixPacked(
                    Blend(0xF2F6FF, 0x9FB0E4, .45f - point.Y),
                    Tint.Of(0x4A4F9A),
                    joint
                );
            }
        );
        AddBackPlate(
            hand,
            0x2F55F0,
            .75f,
            emblem =>
            {
                emblem.Gold();
                emblem.Extrude(Outlines.Round(Outlines.Star(4, .2f, .075f), .02f, 2), .1f, .03f, 2);
                emblem.Gem(0xFF3052, .5f).Placed(0, 0, .04f, gem => gem.Sphere(.055f, 16, 10));
            }
        );
        foreach (float height in new[] { -.285f, -.095f, .095f, .285f })
        {
            // The turn points the caps along +X; they span x .32 to .515, with their wide ends
            // sunk in the fingers.
            hand.Gold().At(Placing.At(.37f, height, -.02f, turnZ: -MathF.PI / 2));
            hand.Lathe([new(.09f, -.05f), new(.085f, .02f), new(.03f, .13f), new(0, .145f)], 18);
        }
    }

    /// <summary>
    /// A dome with a golden rim on the back of the hand; the emblem faces away from it.
    /// </summary>
    static void AddBackPlate(MeshBuilder hand, int colour, float gloss, Action<MeshBuilder> emblem)
    {
        var place = Placing.At(.235f, 0, .3f, 0, MathF.PI / 2 - .12f);
        // The unit sphere is scaled before it is placed, so .235, .43 and .15 are half sizes along
        // the plate's own axes, the last one its bulge away from the hand.
        hand.At(Matrix4x4.CreateScale(.235f, .43f, .15f) * place);
        hand.Paint(colour, gloss, .1f).Sphere(1, 36, 24);
        // The ring is turned into the plate's plane, then stretched to the dome's outline. As it
        // is flat there, the .6 in Z only thickens its tube: .1 * .6 = .06.
        hand.Gold()
            .At(
                Matrix4x4.CreateRotationX(MathF.PI / 2)
                    * Matrix4x4.CreateScale(.235f, .43f, .6f)
                    * place
            );
        hand.Torus(1, .1f, 44, 10);
        // The emblem starts at .14, just under the dome's top of .15, so it looks set in. `emblem`
        // must use Placed to stay there.
        hand.At(Matrix4x4.CreateTranslation(0, 0, .14f) * place);
        emblem(hand);
    }

    /// <summary>A flared cuff, then lames of steel over blue cloth.</summary>
    static void AddPlates(MeshBuilder sleeve, float length)
    {
        // On a card, with length 1, cloth and lames are both left out and the cuff stands alone.
        if (length > 1)
            sleeve.Paint(0x2447C8, .35f).Lathe(Tube(.25f, length), 34);
        sleeve.Paint(Steel, .85f, .75f);
        sleeve.Lathe(
            Profile.Round(
                [
                    new(.22f, -.06f),
                    new(.27f, -.06f),
                    new(.44f, .38f),
                    new(.4f, .42f),
                    new(.3f, .3f),
                ],
                .03f,
                3
            ),
            40
        );
        sleeve.Gold().Placed(0, .4f, 0, rim => rim.Torus(.425f, .04f, 44, 10));
        sleeve.Placed(0, -.03f, 0, rim => rim.Torus(.265f, .04f, 36, 10));
        for (int stud = 0; stud < 10; stud++)
        {
            // Ten studs, 36 degrees apart. The cuff's wall is about .36 wide at height .17, so at
            // .35 they are a little more than half sunk.
            float angle = MathF.Tau * stud / 10;
            sleeve.Placed(
                .35f * MathF.Sin(angle),
                .17f,
                .35f * MathF.Cos(angle),
                part => part.Sphere(.032f, 10, 8)
            );
        }
        const float Step = .98f;
        // A lame is .58 high and the step .98, which leaves .4 of cloth between two. Length 6
        // gives five, at .6, 1.58, 2.56, 3.54 and 4.52; the next would need 6.48.
        for (float at = .6f; at + Step < length; at += Step)
            AddLame(sleeve, at);
    }

    /// <summary>
    /// A ring of steel with a golden edge; blue cloth shows between two of them. A gem in a golden
    /// star lies on the side that the player sees.
    /// </summary>
    static void AddLame(MeshBuilder sleeve, float at)
    {
        const float Height = .58f;
        float radius = RadiusAt(at) + .03f;
        ProfilePoint[] ring =
        [
            new(radius - .06f, 0),
            new(radius + .05f, 0),
            new(radius + .07f, Height),
            new(radius - .06f, Height),
        ];
        sleeve.Paint(0xE4EAFB, .8f, .25f);
        sleeve.Placed(0, at, 0, part => part.Lathe(Profile.Round(ring, .025f), 36));
        sleeve.Gold().Placed(0, at, 0, rim => rim.Torus(radius + .04f, .04f, 40, 10));
        // The half turn about Y makes the emblem face along -Z, away from the arm, at about half
        // the height of the ring.
        sleeve.Placed(
            Placing.At(0, at + Height / 2 + .02f, -radius - .05f, 0, MathF.PI),
            emblem =>
            {
                emblem.Gold();
                emblem.Extrude(Outlines.Star(4, .25f, .09f), .09f, .02f, 2);
                emblem.Gem(0xFF3052, .4f).Placed(0, 0, .03f, gem => gem.Sphere(.07f, 14, 10));
            }
        );
    }

    // ---- smith ----

    static void AddGlove(MeshBuilder hand)
    {
        hand.Dye(
            Surface.Pack(.3f),
            point =>
            {
                // A line at z .22, full within .008 and gone at .024. The sine cuts it into
                // stitches: one every .09 in Y, about .05 of thread and .04 of gap.
                float seam = Math.Clamp(1.5f - MathF.Abs(point.Z - .22f) / .016f, 0, 1);
                seam *= MathF.Sin(point.Y * 70) > -.2f ? 1 : 0;
                return Tint.MixPacked(
                    Blend(0xD08040, 0x8A4420, .4f - point.Y),
                    Tint.Of(0xFFE0A0),
                    seam
                );
            }
        );
        AddBackPlate(
            hand,
            0xD9482B,
            .6f,
            emblem =>
            {
                emblem.Gold().Placed(0, .13f, .02f, head => head.Box(.27f, .14f, .11f, .03f, 3));
                emblem.Placed(0, -.07f, .01f, shaft => shaft.Box(.065f, .32f, .08f, .025f, 2));
            }
        );
        hand.Gold();
        foreach (float height in new[] { -.285f, -.095f, .095f, .285f })
            hand.At(.425f, height, -.03f).Sphere(.045f, 14, 10);
    }

    /// <summary>A leather bracer with two buckled straps under a rolled linen sleeve.</summary>
    static void AddLinen(MeshBuilder sleeve, float length)
    {
        sleeve.Paint(Leather, .35f);
        sleeve.Lathe(
            Profile.Round(
                [new(.2f, -.08f), new(.3f, -.08f), new(.32f, .1f), new(.37f, .5f), new(.3f, .52f)],
                .035f,
                3
            ),
            36
        );
        foreach (float at in new[] { .06f, .3f })
        {
            // Follows the slope of the bracer: .316 at the lower strap and .34 at the upper, so
            // both lie close on the leather.
            float radius = .31f + .1f * at;
            sleeve
                .Paint(DarkLeather, .4f)
                .Placed(
                    0,
                    at,
                    0,
                    strap => strap.Cylinder(radius + .03f, radius + .04f, -.045f, .045f, .015f, 36)
                );
            foreach (int side in new[] { -1, 1 })
            {
                var place = Placing.At(side * (radius + .045f), at, 0, 0, side * MathF.PI / 2);
                sleeve.Gold().Placed(place, buckle => buckle.Box(.15f, .15f, .045f, .018f, 2));
                sleeve.Paint(DarkLeather, .4f);
                // The dark block is smaller but deeper than the buckle, .055 against .045, so it
                // shows through as the opening of a frame.
                sleeve.Placed(place, hole => hole.Box(.08f, .08f, .055f, .012f));
            }
        }
        sleeve.Paint(0xFFF0D8, .15f);
        for (int roll = 0; roll < 2; roll++)
            sleeve.Placed(
                0,
                .56f + .1f * roll,
                0,
                fold => fold.Torus(.36f + .012f * roll, .085f, 40, 12)
            );
        // The folds already finish the short sleeve of a card. The longer one goes on in the same
        // linen paint.
        if (length <= 1)
            return;
        sleeve.Lathe(Tube(.6f, length), 34);
        // These heights do not depend on `length`, so the cloth has to reach beyond the last patch
        // at 3.72. With length 6 it ends at 5.82.
        foreach (float at in new[] { 1.02f, 2.1f, 3.2f })
        {
            float radius = RadiusAt(at);
            sleeve
                .Paint(0xE2502F, .3f)
                .Placed(
                    0,
                    at,
                    0,
                    band => band.Cylinder(radius + .02f, radius + .025f, -.07f, .07f, .02f, 36)
                );
            AddPatch(sleeve, at + .52f);
        }
    }

    /// <summary>Leather with rivets on the side that the player sees.</summary>
    static void AddPatch(MeshBuilder sleeve, float at)
    {
        float radius = RadiusAt(at);
        sleeve
            .Paint(Leather, .4f)
            .Placed(
                Matrix4x4.CreateScale(.27f, .3f, .1f)
                    * Matrix4x4.CreateTranslation(0, at, -radius + .03f),
                patch => patch.Sphere(1, 30, 20)
            );
        sleeve.Gold();
        for (int rivet = 0; rivet < 4; rivet++)
        {
            // rivet % 2 picks the side and rivet / 2 the row: 0 and 1 are the lower pair, 2 and 3
            // the upper.
            float x = (rivet % 2 * 2 - 1) * .12f;
            float y = at + (rivet / 2 * 2 - 1) * .14f;
            sleeve.Placed(x, y, -radius - .03f, part => part.Sphere(.032f, 12, 8));
        }
    }

    /// <summary>
    /// The arm widens evenly: .3 at the wrist, .36 at 1, .66 at 6. A change here moves cloth and
    /// trimmings together.
    /// </summary>
    static float RadiusAt(float height) => .3f + .06f * height;

    static ProfilePoint[] Tube(float from, float length)
    {
        // The first term keeps the points in rising order for a very short length. For both
        // callers, which pass lengths above 1, the second one wins: 6 gives 5.82.
        float to = MathF.Max(from + .3f, length * .97f);
        return
        [
            new(RadiusAt(from) - .04f, from),
            new(RadiusAt((from + to) / 2), (from + to) / 2),
            new(RadiusAt(to), to),
            new(RadiusAt(to) - .05f, to),
        ];
    }

    /// <summary>Hand and cuff as they lie on a card.</summary>
    public static MeshBuilder Fist(Outfit outfit)
    {
        var inside = new MeshBuilder();
        // Height of the disc that closes the open sleeve: within the flared cuff for the knight,
        // between the linen folds for the smith.
        float end = outfit == Outfit.Knight ? .375f : .62f;
        inside.At(Arm).Paint(0x2B2468, .2f).Lathe([new(.36f, end), new(0, end)], 30);
        // At replaces the arm's placement, so the grip stands upright in the hand's space.
        inside.At(.02f, 0, -.05f).Paint(0x4A3BB8, .5f).Cylinder(.17f, .17f, -.46f, .46f, .05f, 22);
        inside
            .Gold()
            .Cylinder(.21f, .21f, .42f, .54f, .04f, 22)
            .Cylinder(.21f, .21f, -.54f, -.42f, .04f, 22);
        return Hand(outfit)
            .Append(Sleeve(outfit, 1), Matrix4x4.Identity)
            .Append(inside, Matrix4x4.Identity);
    }
}
