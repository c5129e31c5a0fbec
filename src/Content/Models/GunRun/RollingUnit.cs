using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The ball that carries the gun down the road: ball, fork and two hands. It drives along -Z.
/// </summary>
public static class RollingUnit
{
    public const float BallRadius = .56f;

    /// <summary>Where the gun sits and how large it is there.</summary>
    public const float GunScale = 1.22f;
    public static readonly Vector3 GunSeat = new(0, 1.46f, -.06f);

    /// <summary>The dial under the gun that shows the power level.</summary>
    public static readonly Vector3 DialCentre = new(0, 1.20f, .43f);

    /// <summary>Where the right arm of the fork lets its hand turn; the left one is opposite.</summary>
    public static readonly Vector3 Wrist = new(.69f, 1.10f, 0);

    static readonly Paint white = Paint.Shiny(0xF6F4FF);
    static readonly Paint violet = Paint.Shiny(0x6A3DF0);
    static readonly Paint gold = Paint.Metallic(ModelColours.Gold);
    static readonly Paint light = Paint.Light(0x3DEBFF, 1);

    /// <summary>Turned about the axle (X); studs on the tread make the rolling visible.</summary>
    public static MeshBuilder Ball()
    {
        var upright = new Sculptor();
        Band(upright, violet, -90, -52);
        Band(upright, white, -52, -30);
        Band(upright, violet, -30, 30);
        Band(upright, white, 30, 52);
        Band(upright, violet, 52, 90);
        upright.Use(gold);
        foreach (int side in new[] { -1, 1 })
            upright.Turned(
                new(0, side * .50f, 0),
                [(0, -.1f), (.2f, -.1f), (.17f, .1f), (0, .1f)],
                .04f,
                24
            );
        for (int stud = 0; stud < 9; stud++)
        {
            float yaw = stud * 40;
            upright.Use(stud % 3 == 0 ? light : gold);
            upright.Block(
                ArmourShapes.Around(yaw, .54f, 0),
                new(.13f, .28f, .07f),
                .03f,
                new(0, yaw, 0)
            );
        }
        return new Sculptor().Add(upright, default, new(0, 0, 90)).Cast();
    }

    static void Band(Sculptor ball, Paint paint, float from, float to)
    {
        const int Steps = 7;
        var profile = new (float, float)[Steps + 1];
        for (int step = 0; step <= Steps; step++)
        {
            float angle = (from + (to - from) * step / Steps) * MathF.PI / 180;
            profile[step] = (MathF.Cos(angle) * BallRadius, MathF.Sin(angle) * BallRadius);
        }
        ball.Use(paint);
        ball.Turned(default, profile, .0001f, 44);
    }

    public static MeshBuilder Fork()
    {
        var fork = new Sculptor();
        foreach (int side in new[] { -1, 1 })
            Arm(fork, side);
        fork.Use(white);
        fork.Turned(
            new(0, 1.12f, 0),
            [(0, 0), (.32f, 0), (.40f, .1f), (.3f, .16f), (0, .16f)],
            .04f,
            32
        );
        Dial(fork);
        return fork.Cast();
    }

    static void Dial(Sculptor fork)
    {
        var dial = new Sculptor().Use(gold);
        dial.Turned(
            default,
            [(0, -.06f), (.25f, -.06f), (.25f, .03f), (.2f, .05f), (0, .05f)],
            .02f,
            32
        );
        dial.Use(new Paint(0x231A6E, .8f));
        dial.Turned(new(0, .05f, 0), [(0, 0), (.195f, 0), (.18f, .012f), (0, .014f)], .005f, 32);
        fork.Add(dial, DialCentre, new(58, 0, 0));
    }

    static void Arm(Sculptor fork, int side)
    {
        fork.Use(white);
        Vector3[] strut =
        [
            new(side * .62f, BallRadius, 0),
            new(side * .76f, .80f, .02f),
            new(side * .70f, 1.04f, .04f),
            new(side * .34f, 1.20f, .02f),
        ];
        fork.Tube(strut, along => .10f - .02f * along, 14);
        fork.Use(gold);
        fork.Turned(
            new(side * .60f, BallRadius, 0),
            [(0, 0), (.16f, 0), (.12f, .1f), (0, .1f)],
            detail: 22,
            degrees: new(0, 0, -90 * side)
        );
    }

    /// <summary>The right one, about its wrist; it is the same from behind, so that half a turn makes the left.</summary>
    public static MeshBuilder Hand()
    {
        var hand = new Sculptor().Use(violet);
        hand.Ball(default, .13f, 18);
        hand.Use(white);
        hand.Limb(new(-.01f, .04f, 0), new(-.21f, .44f, 0), .07f, .075f);
        hand.Use(violet);
        hand.Egg(new(-.32f, .5f, 0), new(.12f, .15f, .18f));
        return hand.Cast();
    }
}
