/*
 * Builds the gift chest from three pieces: box, treasure and lid. Make poses them together for a
 * given opening, while Full and Lid give the body and the lid as separate meshes, so the lid can
 * be moved without building the body again. AddLid works in the lid's own space with its lower
 * edge at height 0, and the caller's Placed carries it to where it belongs. Width, Depth and Rim
 * tie the pieces together.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The gift chest: violet wood in golden bands, bursting with coins and stones. It stands on the
/// origin and is about 1.3 high with its lid open.
/// </summary>
static class GiftChest
{
    const int Wood = 0x7A4DFF;
    const int DarkWood = 0x4E2BC4;
    const float Width = 1.5f;
    const float Depth = 1;
    /// <summary>
    /// Height at which the lid rests and from which the treasure is stacked. The planks have their
    /// own fixed heights, so they do not follow a change of it.
    /// </summary>
    const float Rim = .66f;

    /// <summary>How far it opens, in radians.</summary>
    public const float LidAngle = 1.15f;

    /// <summary>`open` from 0 to 1 lifts the lid.</summary>
    public static MeshBuilder Make(float open)
    {
        var chest = new MeshBuilder();
        AddBox(chest);
        // A shut lid hides the treasure, so it is left out. Any opening above 0, however small,
        // brings the whole heap at once.
        if (open > 0)
            AddTreasure(chest);
        chest.At();
        var hinge = Matrix4x4.CreateTranslation(0, Rim, -Depth / 2);
        // The lid's back edge is brought to the origin, turned there and then moved to the hinge
        // at the back of the rim. At 0 the moves in z cancel and the lid lies flat on the box; at
        // 1 its front has risen by 1.15 radians. The value is not clamped.
        chest.Placed(
            Matrix4x4.CreateTranslation(0, 0, Depth / 2)
                * Matrix4x4.CreateRotationX(-LidAngle * open)
                * hinge,
            AddLid
        );
        return chest.At();
    }

    /// <summary>All but the lid.</summary>
    public static MeshBuilder Full()
    {
        var chest = new MeshBuilder();
        AddBox(chest);
        AddTreasure(chest);
        return chest.At();
    }

    /// <summary>It turns around the origin.</summary>
    public static MeshBuilder Lid() =>
        new MeshBuilder().Placed(Matrix4x4.CreateTranslation(0, 0, Depth / 2), AddLid).At();

    public static Vector3 Hinge => new(0, Rim, Depth / 2);

    static void AddBox(MeshBuilder chest)
    {
        chest.Paint(DarkWood, .4f).At(0, .06f).Box(Width + .08f, .12f, Depth + .08f, .04f, 2);
        // Planks .185 high at steps of .19 leave fine gaps of .005; the middle one is lighter.
        for (int plank = 0; plank < 3; plank++)
            chest
                .Paint(plank % 2 == 0 ? Wood : 0x8E66FF, .5f)
                .At(0, .2f + plank * .19f)
                .Box(Width, .185f, Depth, .05f, 3);
        chest.Gold().At(0, Rim - .03f).Box(Width + .07f, .09f, Depth + .07f, .035f, 2);
        // A dark panel whose top lies .01 above the golden rim, so the solid box looks open from
        // above.
        chest.Paint(0x5A1E9E, .25f).At(0, Rim + .01f).Box(Width - .14f, .03f, Depth - .14f, .012f);
        chest.Gold();
        foreach (int side in new[] { -1, 1 })
        {
            chest.At(side * .5f, .35f).Box(.17f, .7f, Depth + .1f, .04f, 2);
            foreach (float height in new[] { .16f, .48f })
                chest.At(side * .5f, height, Depth / 2 + .05f).Sphere(.045f, 12, 8);
        }
        AddClasp(chest);
    }

    static void AddClasp(MeshBuilder chest)
    {
        chest.Gold().At(0, .5f, Depth / 2 + .03f).Box(.36f, .36f, .12f, .06f, 3);
        // The quarter turn points the lathe's top to the front, so the stone sits flat on the
        // clasp.
        chest.Gem(0xFF3F8E, .4f).At(Placing.At(0, .5f, Depth / 2 + .1f, MathF.PI / 2));
        chest.Lathe([new(.13f, 0), new(.12f, .05f), new(.07f, .09f), new(0, .09f)], 8);
    }

    /// <summary>Half a barrel; its lower edge lies at height 0.</summary>
    static void AddLid(MeshBuilder lid)
    {
        // Extrudes half an oval in the current paint, so the paint must be set before the call.
        // The height is .82 of the radius plus .05: the wood peaks at .46 and the golden bands,
        // .05 wider in radius, at about .5.
        void Vault(float width, float radius, float x)
        {
            var outline = new List<Vector2>();
            for (int i = 0; i <= 12; i++)
            {
                float angle = MathF.PI * i / 12;
                outline.Add(
                    new(radius * MathF.Cos(angle), .05f + radius * .82f * MathF.Sin(angle))
                );
            }
            // The outline is extruded along z; the quarter turn makes it run along the width of
            // the chest.
            lid.Placed(
                Placing.At(x, 0, 0, turnY: MathF.PI / 2),
                part => part.Extrude(outline, width, .04f, 2)
            );
        }

        lid.Paint(Wood, .55f);
        Vault(Width, Depth / 2, 0);
        lid.Gold();
        Vault(.17f, Depth / 2 + .05f, -.5f);
        Vault(.17f, Depth / 2 + .05f, .5f);
        lid.Placed(0, .05f, 0, part => part.Box(Width + .07f, .1f, Depth + .07f, .035f, 2));
        lid.Paint(0x5A1E9E, .25f);
        lid.Placed(0, .005f, 0, part => part.Box(Width - .14f, .03f, Depth - .14f, .012f));
        lid.Gold();
        lid.Placed(0, .04f, Depth / 2 + .05f, part => part.Box(.26f, .2f, .1f, .04f, 2));
    }

    static void AddTreasure(MeshBuilder chest)
    {
        // A fixed seed keeps the heap the same at every build. Each coin takes four draws in
        // order: x, z, tilt and turn.
        var random = new Random(4);
        // They lie in a heap, where little of each is seen.
        var coin = Meshes.AtDetail(MeshBuilder.Detail * .7f, Props.Coin);
        for (int i = 0; i < 26; i++)
        {
            float x = (random.NextSingle() - .5f) * 1.2f;
            float z = (random.NextSingle() - .5f) * .74f;
            // Highest in the middle, at .2, and almost flat towards the corners: x .6 and z .37
            // give about .015, so coins near the edge stay low.
            float heap = .2f * (1 - MathF.Abs(x) / .75f) * (1 - MathF.Abs(z) / .6f);
            chest.Append(
                coin,
                Placing.At(
                    x,
                    Rim + .05f + heap + .02f * (i % 3),
                    z,
                    MathF.PI / 2 + (random.NextSingle() - .5f) * 1.3f,
                    random.NextSingle() * 6,
                    0,
                    .5f
                )
            );
        }
        int[] colours = [0xFF3F6A, 0x35C8FF, 0x3BE07A];
        for (int i = 0; i < 3; i++)
        {
            chest.Gem(colours[i], .45f);
            // The stones stand at x -.42, 0 and .42. The outer two lean away from the middle, by
            // .3 and -.3, and each is turned by a different angle.
            chest.At(Placing.At(-.42f + .42f * i, Rim + .25f, .2f, .5f, i, .3f - .3f * i));
            chest.Lathe([new(0, -.15f), new(.15f, .03f), new(.1f, .12f), new(0, .12f)], 8);
        }
    }
}
