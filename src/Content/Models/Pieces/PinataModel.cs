/*
 * Builds a paper donkey and the crook that carries it. Donkey has its origin at the hook and hangs
 * down from there, while Crook has its origin on the ground below the hook, so the donkey belongs
 * HookHeight above the crook. Body, legs, neck and head all go through AddFringed, which covers a
 * box with rows of strips cut by Comb. The helpers add to the builder they are given and leave its
 * paint and place changed, so each step sets its own.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A paper donkey full of coins, and the crook that it hangs from.</summary>
public static class PinataModel
{
    /// <summary>Of the hook above the ground; the donkey hangs below the origin.</summary>
    public const float HookHeight = 3.5f;

    /// <summary>From the hook to the pole, to the left.</summary>
    public const float PoleAside = 1.75f;

    /// <summary>Where coins stick out of its back.</summary>
    public static readonly Vector3[] CoinPlaces =
    [
        new(-.42f, -1.06f, .12f),
        new(-.18f, -1.02f, -.1f),
        new(.06f, -1.05f, .14f),
        new(.28f, -1.03f, -.12f),
        new(-.3f, -1.05f, -.2f),
        new(.2f, -1.06f, .22f),
    ];

    public static readonly int[] Colours = [0xFF4FA0, 0xFF9A2E, 0xFFD02E, 0x17C3C9, 0x8E55FF];

    const int Paper = 0xFFF1D8;
    const int Ink = 0x2E2466;
    const float Tooth = .15f;

    public static MeshBuilder Donkey()
    {
        var donkey = new MeshBuilder();
        // The cord ends at -1.2, a little inside the body, whose top is at -1.55 + .8 / 2 = -1.15.
        donkey.Paint(Paper, .3f).At().Cylinder(.035f, .035f, -1.2f, .05f, .01f, 10);
        AddFringed(donkey, Matrix4x4.CreateTranslation(0, -1.55f, 0), new(1.5f, .8f, .8f), 5, 0);
        foreach (float x in new[] { -.55f, .55f })
        foreach (float z in new[] { -.23f, .23f })
        {
            var leg = Matrix4x4.CreateTranslation(x, -2.25f, z);
            AddFringed(donkey, leg, new(.3f, .62f, .3f), 3, 2);
            donkey.Paint(Ink, .5f).At(x, -2.6f, z).Box(.3f, .12f, .3f, .03f);
        }
        // Turns about its own middle before it moves, so the lean towards +X does not shift its
        // place. In the other order it would swing around the hook.
        var neck = Matrix4x4.CreateRotationZ(-.45f) * Matrix4x4.CreateTranslation(.85f, -1.02f, 0);
        AddFringed(donkey, neck, new(.46f, .85f, .46f), 5, 1);
        AddHead(donkey);
        AddTail(donkey);
        return donkey.At();
    }

    static void AddHead(MeshBuilder donkey)
    {
        // The muzzle, eyes and ears multiply by this matrix last, so they are placed relative to
        // the head and follow when it moves or tilts.
        var head = Matrix4x4.CreateRotationZ(-.3f) * Matrix4x4.CreateTranslation(1.22f, -.62f, 0);
        AddFringed(donkey, head, new(.74f, .46f, .5f), 3, 3);
        donkey.Paint(Paper, .2f);
        donkey.At(Matrix4x4.CreateTranslation(.42f, -.04f, 0) * head).Box(.26f, .4f, .46f, .08f, 2);
        foreach (int side in new[] { -1, 1 })
        {
            donkey.Paint(0xFFFFFF, .7f);
            donkey
                .At(Matrix4x4.CreateTranslation(.08f, .1f, side * .28f) * head)
                .Sphere(.12f, 14, 9);
            // The pupil reaches .35 + .07 = .42 aside, the white only .28 + .12 = .4, so the pupil
            // shows.
            donkey.Paint(Ink, .8f);
            donkey
                .At(Matrix4x4.CreateTranslation(.1f, .1f, side * .35f) * head)
                .Sphere(.07f, 12, 8);
            donkey.Paint(Colours[0], .2f);
            // The sign of the side makes the two ears lean apart.
            var ear = Matrix4x4.CreateRotationX(side * .3f);
            donkey.At(ear * Matrix4x4.CreateTranslation(-.22f, .42f, side * .16f) * head);
            donkey.Box(.16f, .52f, .1f, .04f, 2);
        }
    }

    static void AddTail(MeshBuilder donkey)
    {
        // Starts inside the body, whose back end is at -.75, so that no gap shows; the tuft below
        // covers the other end.
        Vector3[] way = [new(-.72f, -1.3f, 0), new(-.98f, -1.36f, 0), new(-1.08f, -1.7f, 0)];
        donkey.Paint(Colours[4], .2f).At().Tube(Paths.Smooth(way), _ => .05f, 8);
        donkey.Paint(Colours[2], .2f).At(-1.09f, -1.82f, 0).Box(.16f, .32f, .16f, .04f);
    }

    /// <summary>A box in rows of paper fringe, each of another colour.</summary>
    static void AddFringed(MeshBuilder donkey, Matrix4x4 place, Vector3 size, int rows, int first)
    {
        donkey.Paint(Paper, .15f).At(place).Box(size.X, size.Y, size.Z, .04f);
        float height = size.Y / rows;
        for (int row = 0; row < rows; row++)
        {
            donkey.Paint(Colours[(row + first) % Colours.Length], .15f);
            // Rows count from the top. For the body, .8 high in 5 rows, the first has its lower
            // edge at .4 - .16 = .24 and the last at -.4.
            float low = size.Y / 2 - height * (row + 1);
            for (int side = 0; side < 4; side++)
            {
                bool isLong = side % 2 == 0;
                // Sides 0 and 2 face along Z and are as long as the box's X; the other two are the
                // reverse. Standing .03 off the box, the panels need .06 more length to meet at
                // the corners.
                float away = (isLong ? size.Z : size.X) / 2 + .03f;
                // Tilts the strip about its lower edge: the top leans in to the box and the teeth
                // stand out over the row below.
                var flare = Matrix4x4.CreateRotationX(-.2f);
                var panel = flare * Matrix4x4.CreateTranslation(0, low, away);
                donkey.At(panel * Matrix4x4.CreateRotationY(side * MathF.PI / 2) * place);
                donkey.Extrude(Comb((isLong ? size.X : size.Z) + .06f, height), .045f, .01f);
            }
        }
    }

    static List<Vector2> Comb(float length, float height)
    {
        // Whole teeth only, so Tooth is just the width aimed at: a length of 1.56 gives 10 teeth
        // of .156. At least two are kept on short strips.
        int teeth = Math.Max(2, (int)MathF.Round(length / Tooth));
        var comb = new List<Vector2>();
        for (int i = 0; i <= teeth; i++)
        {
            float x = length * ((float)i / teeth - .5f);
            comb.Add(new(x, .01f));
            if (i < teeth)
                comb.Add(new(x + length / teeth / 2, -.07f));
        }
        // Closes the outline over the top from right to left, after the teeth ran from left to
        // right, so that its edges do not cross.
        comb.Add(new(length / 2, height));
        comb.Add(new(-length / 2, height));
        return comb;
    }

    /// <summary>Stands to the left of the hook, which is above the origin.</summary>
    public static MeshBuilder Crook()
    {
        Vector3[] points =
        [
            new(-PoleAside, .2f, 0),
            new(-PoleAside, 1.6f, 0),
            new(-PoleAside, 3.2f, 0),
            new(-PoleAside + .35f, 4.2f, 0),
            new(-PoleAside / 2, 4.5f, 0),
            new(-.3f, 4.25f, 0),
            new(0, HookHeight, 0),
        ];
        var line = Paths.Smooth(points);
        var crook = new MeshBuilder().Paint(0xFFFFFF, .7f).Tube(line, _ => .12f, 16);
        crook.Paint(0xFF4D6A, .7f);
        // Like a stick of candy.
        const float Stripe = .2f;
        // Distance from the start of the current segment to the next stripe. What is left over
        // carries into the next segment, so the spacing ignores where the points of the line lie.
        float way = 0;
        for (int i = 1; i < line.Length; i++)
        {
            var step = line[i] - line[i - 1];
            float length = step.Length();
            // With a segment of length 1 and way 0, stripes fall at 0, .4 and .8; way ends at 1.2
            // and leaves .2 for the next. A segment of length 0 skips the body, which divides by
            // the length.
            for (; way < length; way += 2 * Stripe)
            {
                var middle = line[i - 1] + step * (way / length);
                var half = step / length * (Stripe * .3f);
                // Slightly thicker than the tube, .13 against .12, so the stripe lies on top of
                // it.
                crook.At().Capsule(middle - half, middle + half, .13f, .13f, 16);
            }
            way -= length;
        }
        crook.Paint(0xFFC73A, .75f, .45f).At(0, HookHeight).Sphere(.16f, 18, 12);
        ProfilePoint[] foot =
        [
            new(0, 0),
            new(.62f, 0),
            new(.56f, .2f),
            new(.3f, .34f),
            new(0, .34f),
        ];
        crook.Paint(0x8E55FF, .6f).At(-PoleAside).Lathe(Profile.Round(foot, .06f, 3), 36);
        return crook.At();
    }
}
