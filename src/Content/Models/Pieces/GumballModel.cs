/*
 * Builds the separate meshes of a gumball machine: the body, the glass, the gum inside and one
 * loose ball. Machine, Glass and Filling share an origin on the ground below the globe, so they
 * fit together when drawn at one place, while Ball is centred on its own. Paint and place stay set
 * on the builder until the next call changes them, so the order of calls counts. AddFront and
 * AddSurface leave the place moved, and their callers set it back with At().
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A machine with a globe full of chewing gum.</summary>
public static class GumballModel
{
    /// <summary>
    /// Of the globe's middle. The glass reaches down to 2.15 - .98 = 1.17, just inside the foot,
    /// whose top of 1.2 is written out in Machine and does not follow this value; the cap does.
    /// </summary>
    public const float GlobeHeight = 2.15f;
    public const float GlobeRadius = .98f;
    public const float BallRadius = .2f;

    public static readonly int[] Colours =
    [
        0xFF4FA0,
        0xFFD02E,
        0x17C3C9,
        0xFF7A2B,
        0x8E55FF,
        0x6BE07A,
        0xFFFFFF,
    ];

    const int Red = 0xF0304A;
    const int Gold = 0xFFC73A;
    const int Ink = 0x2E2466;

    /// <summary>All but the glass and what is in it.</summary>
    public static MeshBuilder Machine()
    {
        ProfilePoint[] foot =
        [
            new(0, 0),
            new(.86f, 0),
            new(.86f, .16f),
            new(.62f, .3f),
            new(.56f, 1),
            new(.7f, 1.2f),
            new(0, 1.2f),
        ];
        var machine = new MeshBuilder().Paint(Red, .8f);
        machine.Lathe(Profile.Round(foot, .05f, 3), 40);
        machine.Paint(Gold, .8f, .5f).At(0, 1.24f).Torus(.68f, .09f, 44, 12);
        machine.At(0, .16f).Torus(.84f, .05f, 44, 10);
        AddFront(machine);
        float top = GlobeHeight + GlobeRadius;
        ProfilePoint[] cap =
        [
            new(0, top - .16f),
            new(.56f, top - .16f),
            new(.5f, top + .04f),
            new(.2f, top + .16f),
            new(0, top + .16f),
        ];
        machine.Paint(Red, .8f).At().Lathe(Profile.Round(cap, .05f, 3), 36);
        machine.Paint(Gold, .8f, .5f).At(0, top + .24f).Sphere(.14f, 18, 12);
        return machine.At();
    }

    /// <summary>The slot with its crank, and the flap where the gum comes out.</summary>
    static void AddFront(MeshBuilder machine)
    {
        machine.Paint(Gold, .8f, .5f).At(0, .76f, .54f).Box(.5f, .42f, .16f, .06f, 2);
        // Turns the cylinder's axis from Y to +Z. The knob then starts on the front of the plate,
        // at .54 + .16 / 2 = .62.
        var forwards = Matrix4x4.CreateRotationX(MathF.PI / 2);
        machine.Paint(0xFFFFFF, .7f);
        machine.At(forwards * Matrix4x4.CreateTranslation(0, .76f, .62f));
        machine.Cylinder(.13f, .13f, 0, .1f, .03f, 20);
        machine.At(0, .76f, .74f).Box(.34f, .09f, .07f, .03f, 2);
        machine.Paint(Ink, .4f).At(0, .4f, .56f).Box(.36f, .24f, .12f, .05f, 2);
    }

    public static MeshBuilder Glass() =>
        new MeshBuilder().Paint(0xFFFFFF, 1).At(0, GlobeHeight).Sphere(GlobeRadius, 40, 26).At();

    /// <summary>Balls side by side below the glass, up to a share of its height.</summary>
    public static MeshBuilder Filling(float share)
    {
        const int Count = 130;
        const float Distance = GlobeRadius - BallRadius - .02f;
        var balls = new MeshBuilder();
        for (int i = 0; i < Count; i++)
        {
            // Heights on a ball of radius 1, rising from the bottom, so the loop can stop at the
            // fill line. With a share of .5 the limit is 0 and balls 0 to 64 are placed.
            float height = 2 * (i + .5f) / Count - 1;
            if (height > 2 * share - 1)
                break;
            float ring = MathF.Sqrt(1 - height * height);
            var (sine, cosine) = MathF.SinCos(i * 2.39996f);
            var place = new Vector3(ring * cosine, height, ring * sine) * Distance;
            // 5 has no factor in common with the 7 colours, so seven balls in a row show them all.
            balls.Paint(Colours[i * 5 % Colours.Length], .75f);
            balls.At(place.X, GlobeHeight + place.Y, place.Z).Sphere(BallRadius * .8f, 12, 8);
        }
        if (share < 1)
            AddSurface(balls, GlobeHeight + (2 * share - 1) * Distance, Distance);
        return balls.At();
    }

    /// <summary>What is seen from above of a globe that is not full.</summary>
    static void AddSurface(MeshBuilder balls, float height, float radius)
    {
        for (int i = 0; i < 26; i++)
        {
            // The root gives equal areas equally many balls; without it they would crowd in the
            // middle.
            float away = radius * .92f * MathF.Sqrt((i + .5f) / 26);
            var (sine, cosine) = MathF.SinCos(i * 2.39996f);
            balls.Paint(Colours[i * 3 % Colours.Length], .75f);
            balls.At(away * cosine, height + .03f * (i % 3), away * sine);
            balls.Sphere(BallRadius * .8f, 12, 8);
        }
    }

    /// <summary>White, so that it takes any colour.</summary>
    public static MeshBuilder Ball() =>
        new MeshBuilder().Paint(0xFFFFFF, .8f).Sphere(BallRadius, 18, 12);
}
