/*
 * Builds small pictures of game things, each method starting a new MeshBuilder and returning it.
 * Colours and Shift come from SignModels, and the same rule holds: paint and placing last until
 * they are set again. Shapes made around an upright axis, such as the clock's case and the
 * trophy's handles, are turned by faceViewer to show their round side. CoinHeap differs from the
 * rest, as it takes a finished coin mesh and appends it many times.
 */
using Ashbrand.Content.Shaping;
using static Ashbrand.Content.Models.SignModels;

namespace Ashbrand.Content.Models;

/// <summary>Things of the game, small: signs of where a button leads, or of what is won.</summary>
public static class ThingModels
{
    /// <summary>Lays a lathe, which stands upright, with its top towards the viewer.</summary>
    static readonly Matrix4x4 faceViewer = Matrix4x4.CreateRotationX(MathF.PI / 2);

    public static MeshBuilder Cannon()
    {
        var shape = new MeshBuilder();
        // Turned about 54 degrees clockwise, so the mouth points to the upper right, and only then
        // moved.
        shape.At(Matrix4x4.CreateRotationZ(-.95f) * Shift(-.05f, .12f)).Paint(Night, .75f, .35f);
        // The profile climbs the outside to the mouth at .8 and comes back inside to .5, which
        // leaves a bore .3 deep with a closed floor.
        shape.Lathe(
            Profile.Round(
                [
                    new(0, -.5f),
                    new(.3f, -.46f),
                    new(.36f, -.2f),
                    new(.29f, .6f),
                    new(.36f, .64f),
                    new(.36f, .8f),
                    new(.22f, .8f),
                    new(.2f, .5f),
                    new(0, .5f),
                ],
                .06f,
                3
            ),
            30
        );
        shape.Paint(GoldFace, .8f, .8f);
        // The hoops are first moved along the upright barrel and then given the barrel's own turn
        // and shift, so they stay around it. A change to that pose must be made in both places.
        foreach (float height in new[] { -.12f, .3f })
            shape
                .At(Shift(0, height) * Matrix4x4.CreateRotationZ(-.95f) * Shift(-.05f, .12f))
                .Torus(height < 0 ? .35f : .325f, .045f, 30, 10);
        shape
            .At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Shift(-.12f, -.32f, .34f))
            .Paint(Red, .55f)
            .Cylinder(.36f, .36f, -.07f, .07f, .04f, 30);
        // Still in the wheel's placing. The hub is longer than the wheel is thick, so it stands
        // out .03 behind and .05 in front.
        shape.Paint(GoldFace, .8f, .8f).Cylinder(.12f, .12f, -.1f, .12f, sides: 20);
        return shape.At();
    }

    /// <summary>The melting bowl, seen from the side.</summary>
    public static MeshBuilder Forge()
    {
        var shape = new MeshBuilder();
        // The bowl is made from height 0 up and lowered by .5, which puts its rim at .34, where
        // the gold ring is laid.
        shape.Paint(0x4A4480, .6f, .3f).At(0, -.5f);
        shape.Lathe(
            Profile.Round(
                [
                    new(0, 0),
                    new(.42f, 0),
                    new(.74f, .34f),
                    new(.82f, .84f),
                    new(.66f, .84f),
                    new(0, .7f),
                ],
                .06f,
                3
            ),
            36
        );
        shape.Paint(GoldFace, .8f, .5f).At(0, .34f).Torus(.77f, .1f, 40);
        // The melt has a radius of .68, just over the bowl's inner edge of .66, so no gap shows
        // around it. The brighter pool tops it by .02.
        shape
            .Paint(0xFF8A1F, .4f, glow: .8f)
            .At(0, .3f)
            .Cylinder(.68f, .68f, -.05f, .03f, .02f, 36);
        shape
            .Paint(0xFFE25A, .4f, glow: .9f)
            .At(.1f, .34f, .08f)
            .Cylinder(.3f, .3f, -.02f, .01f, .005f, 26);
        shape.Paint(0x7A6BB0, .4f);
        // Moved out by .62 first and turned second, which spreads the seven blocks around the
        // foot, about 51 degrees apart. Turning first would leave them in one spot.
        for (int i = 0; i < 7; i++)
            shape
                .At(
                    Matrix4x4.CreateTranslation(0, -.56f, .62f)
                        * Matrix4x4.CreateRotationY(i * MathF.Tau / 7)
                )
                .Box(.46f, .3f, .3f, .08f, 2);
        return shape.At();
    }

    public static MeshBuilder Trophy()
    {
        var shape = new MeshBuilder();
        shape.Paint(GoldFace, .8f, .5f);
        // Whole rings; their inner parts vanish in the cup and only the outer parts read as
        // handles.
        foreach (int side in new[] { -1, 1 })
            shape.At(faceViewer * Shift(side * .44f, .3f)).Torus(.24f, .065f, 26, 10);
        shape
            .At()
            .Lathe(
                Profile.Round(
                    [
                        new(0, -.34f),
                        new(.12f, -.34f),
                        new(.3f, -.14f),
                        new(.48f, .2f),
                        new(.54f, .72f),
                        new(.44f, .72f),
                        new(0, .5f),
                    ],
                    .05f,
                    3
                ),
                36
            );
        // The stem reaches into both cup and foot, overlapping by .06 and .02, so the parts hold
        // together without a seam.
        shape.Cylinder(.1f, .1f, -.5f, -.28f, .02f, 18);
        shape.Paint(Violet, .6f).Cylinder(.42f, .34f, -.78f, -.48f, .05f, 30);
        // At this height the cup is about .49 in radius, so the star, .16 thick around z .44, only
        // just rises out of it.
        shape
            .At(0, .3f, .44f)
            .Paint(0xFFFFFF, .6f)
            .Extrude(Outlines.Round(Outlines.Star(5, .17f, .085f), .02f, 2), .16f, .02f, 2);
        return shape.At();
    }

    public static MeshBuilder Clock()
    {
        var shape = new MeshBuilder();
        shape.At(faceViewer).Paint(Violet, .7f).Cylinder(.72f, .72f, -.14f, .14f, .08f, 40);
        // The dial ends at .17 and the case at .14, so the dial stands .03 in front.
        shape.Paint(0xFFFFFF, .4f).Cylinder(.56f, .56f, .1f, .17f, sides: 40);
        // The turn is dropped here because the hands are given in plain x and y. At z .2 with a
        // radius of .05 they begin at .15 and touch the dial.
        shape.At().Paint(Night, .4f);
        shape.Capsule(new Vector3(0, 0, .2f), new Vector3(0, .34f, .2f), .05f, .05f);
        shape.Capsule(new Vector3(0, 0, .2f), new Vector3(.24f, -.08f, .2f), .05f, .05f);
        return shape;
    }

    public static MeshBuilder Scroll()
    {
        var shape = new MeshBuilder();
        shape.Paint(0xFFF3DC, .25f).Box(.98f, 1.16f, .1f, .04f, 2);
        shape.Paint(0xFFD79A);
        foreach (int side in new[] { -1, 1 })
        {
            // The quarter turn lays the roll across the sheet before it is moved to the upper or
            // lower edge. The red rod inside is longer and shows .12 at either end.
            shape
                .At(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Shift(0, side * .6f, .06f))
                .Paint(0xFFE2B8)
                .Cylinder(.15f, .15f, -.56f, .56f, .04f, 22);
            shape.Paint(0xE0502F, .6f).Cylinder(.09f, .09f, -.68f, .68f, .04f, 18);
        }
        shape.Paint(0x2FBF71, .5f);
        for (int i = 0; i < 3; i++)
        {
            // Rows at .28, .01 and -.26; the first two have a green mark, the last a plain one.
            float y = .28f - .27f * i;
            shape
                .At(-.3f, y, .07f)
                .Paint(i < 2 ? 0x22C26B : 0xD9B98A, .4f)
                .Box(.16f, .16f, .06f, .03f, 2);
            shape.At(.1f, y, .06f).Paint(0xD9B98A, .3f).Box(.46f, .08f, .04f, .02f);
        }
        return shape.At();
    }

    public static MeshBuilder Shirt()
    {
        // One closed round, down the left side and up the right, ending in the dip of the collar
        // at (0, .46). The sides mirror each other, so a corner moved on one side needs its twin
        // moved.
        List<Vector2> corners =
        [
            new(-.2f, .6f),
            new(-.46f, .56f),
            new(-.86f, .2f),
            new(-.62f, -.08f),
            new(-.44f, .06f),
            new(-.44f, -.66f),
            new(.44f, -.66f),
            new(.44f, .06f),
            new(.62f, -.08f),
            new(.86f, .2f),
            new(.46f, .56f),
            new(.2f, .6f),
            new(0, .46f),
        ];
        var shape = new MeshBuilder();
        shape.Paint(0x2FA8FF, .4f).Extrude(Outlines.Round(corners, .08f, 4), .34f, .12f, 4);
        shape
            .Paint(GoldFace, .6f, .3f)
            .At(0, -.05f)
            .Extrude(Outlines.Round(Outlines.Star(5, .26f, .13f), .03f, 2), .42f, .03f, 2);
        return shape.At();
    }

    public static MeshBuilder Ticket()
    {
        var shape = new MeshBuilder();
        // The tilt holds for the three shapes. Their thickness grows from .12 to .16 to .22, so
        // panel and star stand out on both faces.
        shape
            .At(Matrix4x4.CreateRotationZ(.3f))
            .Paint(0xF0459E, .5f)
            .Box(1.3f, .72f, .12f, steps: 3);
        shape.Paint(0xFFD0EC, .4f).Box(1.06f, .5f, .16f, .03f, 2);
        shape
            .Paint(0xF0459E, .5f)
            .Extrude(Outlines.Round(Outlines.Star(5, .2f, .1f), .02f, 2), .22f, .02f);
        return shape.At();
    }

    /// <summary>A heap of coins: two layers lying, some leaning in front.</summary>
    public static MeshBuilder CoinHeap(MeshBuilder coin)
    {
        // A fixed seed gives the same heap at every build. An added draw changes the pose of the
        // coins after it.
        var random = new Random(3);
        var heap = new MeshBuilder();
        for (int layer = 0; layer < 5; layer++)
        {
            // Layers of 9, 7, 5, 3 and 1 make 25 coins, and the three in front bring the heap to
            // 28.
            int count = 9 - layer * 2;
            for (int i = 0; i < count; i++)
            {
                // Adding the layer turns it by one radian for each step up, so the coins do not
                // stand in columns.
                float angle = i * MathF.Tau / count + layer;
                // The ring shrinks from .62 to .29, and the single coin on top goes to the middle.
                float distance = count == 1 ? 0 : .62f - .11f * layer;
                heap.Append(
                    coin,
                    Lying(random)
                        * Shift(
                            distance * MathF.Cos(angle) * 1.35f,
                            .07f + layer * .115f,
                            distance * MathF.Sin(angle)
                        )
                );
            }
        }
        // Standing coins, tipped back first and then turned towards the middle: the left one by
        // .5, the right one by -.6.
        foreach (
            var (x, y, z, turn) in new[]
            {
                (-.72f, .3f, .72f, .5f),
                (.1f, .3f, .96f, -.15f),
                (.84f, .3f, .66f, -.6f),
            }
        )
            heap.Append(
                coin,
                Matrix4x4.CreateRotationX(-.35f) * Matrix4x4.CreateRotationY(turn) * Shift(x, y, z)
            );
        return heap;
    }

    static Matrix4x4 Lying(Random random)
    {
        // Up to .25 radians to either side of flat; a draw of .5 gives exactly flat. The second
        // draw turns the coin about the upright axis.
        float lean = (float)random.NextDouble() * .5f - .25f;
        return Matrix4x4.CreateRotationX(MathF.PI / 2 + lean)
            * Matrix4x4.CreateRotationY((float)random.NextDouble() * 6);
    }
}
