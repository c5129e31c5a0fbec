/*
 * Builds a striped jar with coins in its mouth and a belt of stones. One smoothed profile serves
 * three times: it receives the stripes, it is turned into the wall, and it guides the stones laid
 * on that wall. The coins are whole meshes from Coin, appended at a smaller size.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>A jar so full that coins stand out of it.</summary>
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
        // After the rim the profile turns inwards, drops to .94 and closes on the axis, so the jar
        // has a shallow floor from which the coins rise and is not hollow below.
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
        // At a scale of .62 a coin has a radius of about .21, so the first one, centred at 1.16,
        // ends close above the floor at .94 while the lower ones sink into it.
        foreach (var (x, y, z, lean, turn) in coins)
            jar.Append(Coin(), Placing.At(x, y, z, lean, turn, 0, .62f));
        var stones = new Decals(jar, side);
        // The diamond reaches .1 up and down from .52, which fills the gold band between .42 and
        // .62.
        List<Vector2> diamond = [new(0, -.1f), new(.075f, 0), new(0, .1f), new(-.075f, 0)];
        // Eight steps of 45 degrees; the even count keeps red and teal alternating where the belt
        // closes.
        for (int i = 0; i < 8; i++)
            stones.Add(diamond, 0, .52f, i % 2 == 0 ? Red : Teal, .02f, i * MathF.Tau / 8);
        return jar;
    }
}
