/*
 * Builds a parcel, a treasure chest and a jar of gold out of simple solids that overlap instead of
 * being joined. A call starts its own MeshBuilder, adds parts and returns it. Paint and placement
 * carry over from one part to the next, so a new colour or place holds until it is replaced, and a
 * bare At() goes back to the origin. The jar's profile is shared: the lathe turns it and the
 * decals are laid on it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>A parcel with its flaps a little open.</summary>
    public static MeshBuilder Box()
    {
        const int Card = 0xE3AE6E;
        const int Tape = 0xFFE9B8;
        var box = new MeshBuilder();
        box.Paint(Card, .12f).At(0, .42f).Box(.96f, .84f, .8f, .025f);
        box.Paint(Tape, .5f).At(0, .6f).Box(.2f, .49f, .825f, .01f);
        box.Paint(0xC98C4A, .12f);
        // Matrices apply from left to right: a flap first shifts away from its hinge, then turns
        // about it. The side flaps are .36 wide and shift by .17, so .01 stays behind the hinge
        // and no gap shows. Multiplied the other way round, the flap would swing about the origin.
        foreach (int side in new[] { -1, 1 })
        {
            var hinge = Placing.At(side * .47f, .83f, 0, turnZ: side * -.5f);
            box.At(Matrix4x4.CreateTranslation(side * .17f, .012f, 0) * hinge);
            box.Box(.36f, .03f, .78f, .01f);
            var flap = Placing.At(0, .83f, side * .39f, side * .95f);
            box.At(Matrix4x4.CreateTranslation(0, .012f, side * .13f) * flap);
            box.Box(.9f, .03f, .28f, .01f);
        }
        box.At(0, .27f, .4f).Paint(Red, .3f);
        List<Vector2> arrow =
        [
            new(-.05f, -.15f),
            new(.05f, -.15f),
            new(.05f, .02f),
            new(.13f, .02f),
            new(0, .17f),
            new(-.13f, .02f),
            new(-.05f, .02f),
        ];
        foreach (int side in new[] { -1, 1 })
            box.At(side * .3f, .3f, .402f).Extrude(arrow, .02f, .004f);
        return box.At();
    }

    public static MeshBuilder Chest()
    {
        const int Wood = 0xC4603A;
        var chest = new MeshBuilder();
        chest.Paint(Wood, .35f).At(0, .3f).Box(1.1f, .56f, .74f, .03f);
        foreach (float height in new[] { .17f, .42f })
            chest.At(0, height).Box(1.12f, .2f, .76f, .03f, 2);
        // The lid is half a barrel that lies along X.
        List<Vector2> bow = [new(-.38f, 0), new(.38f, 0)];
        // Runs the arch from right to left, from (.377, .123) over (0, .36) to (-.377, .123).
        // Steps 0 and 12 are left out because the two base corners already close the outline
        // there.
        for (int i = 1; i < 12; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI * i / 12);
            bow.Add(new(.39f * cosine, .04f + .32f * sine));
        }
        // Scaled about the middle of the lid's base, so the hoop's crown lies at .36 * 1.09 - .01
        // = .382, about .02 above the wood.
        List<Vector2> hoop = [.. bow.Select(point => point * 1.09f - new Vector2(0, .01f))];
        var lying = Matrix4x4.CreateRotationY(MathF.PI / 2);
        chest.Paint(Wood, .35f).At(lying * Matrix4x4.CreateTranslation(0, .62f, 0));
        chest.Extrude(bow, 1.1f, .03f, 2);
        chest.Paint(Gold, .8f, .85f);
        foreach (float x in new[] { -.46f, 0, .46f })
        {
            chest.At(lying * Matrix4x4.CreateTranslation(x, .62f, 0)).Extrude(hoop, .13f, .03f, 2);
            chest.At(x, .3f).Box(.13f, .6f, .82f, .03f, 2);
        }
        // This band spans .545 to .635 and hides the gap between the body's top at .58 and the
        // lid's base at .62.
        chest.At(0, .59f).Box(1.17f, .09f, .82f, .03f, 2);
        chest.At(0, .04f).Box(1.17f, .1f, .82f, .03f, 2);
        chest.Paint(0xFFE27A, .8f, .7f).At(0, .52f, .43f).Box(.3f, .34f, .12f, .05f, 3);
        chest.Paint(Dark, .4f).At(0, .55f, .49f).Extrude(Outlines.Polygon(14, .05f), .02f, .004f);
        chest.At(0, .47f, .49f).Box(.04f, .13f, .02f, .006f);
        return chest.At();
    }

    /// <summary>So full that coins stand out of it.</summary>
    public static MeshBuilder GoldJar()
    {
        ProfilePoint[] side = Profile.Smooth(
            [
                new(.24f, .04f),
                new(.42f, .22f),
                new(.5f, .5f),
                new(.42f, .78f),
                new(.28f, .92f),
                new(.34f, 1.02f),
            ],
            5
        );
        // Colours the array in place, so it has to run before the lathe copies the points out of
        // it.
        Paint(
            side,
            height =>
                height switch
                {
                    < .3f => 0xF2A51E,
                    < .42f => 0x8E2FD6,
                    < .62f => Gold,
                    < .74f => 0x8E2FD6,
                    _ => Gold,
                }
        );
        var jar = new MeshBuilder().Paint(Gold, .85f, .6f);
        jar.Cylinder(.34f, .28f, 0, .09f, .03f, 30);
        jar.Lathe([new(0, .03f), .. side, new(.28f, 1.02f), new(.22f, .94f), new(0, .94f)], 38);
        jar.Paint(0xFFDF6B, .8f, .8f).At(0, 1.01f).Torus(.32f, .045f, 34, 9);
        jar.At();
        (float X, float Y, float Z, float Lean, float Turn)[] coins =
        [
            (0, 1.16f, .02f, .25f, .3f),
            (-.17f, 1.08f, .1f, .5f, -.5f),
            (.17f, 1.07f, .08f, -.4f, .9f),
            (.02f, 1.05f, -.17f, -.3f, 1.5f),
            (.04f, 1.02f, .2f, 1.1f, .1f),
        ];
        foreach (var (x, y, z, lean, turn) in coins)
            jar.Append(Coin(), Placing.At(x, y, z, lean, turn, 0, .62f));
        var stones = new Decals(jar, side);
        List<Vector2> diamond = [new(0, -.1f), new(.075f, 0), new(0, .1f), new(-.075f, 0)];
        // The diamonds reach from .42 to .62, exactly the gold band between the two purple ones.
        // Eight is even, so the colours also alternate between the last stone and the first.
        for (int i = 0; i < 8; i++)
            stones.Add(diamond, 0, .52f, i % 2 == 0 ? Red : Teal, .02f, i * MathF.Tau / 8);
        return jar;
    }
}
