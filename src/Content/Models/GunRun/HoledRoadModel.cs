using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A piece of the gun road with a hole. Like all pieces it starts at z = 0 and runs to -Length.
/// </summary>
public static class HoledRoadModel
{
    const float Length = RoadModel.Length;
    const float HalfWidth = RoadModel.HalfWidth;
    const int Stone = 0xC9C6FA;
    const int StoneShade = 0xB7B2F4;

    /// <summary>The sides of the hole are broken off unevenly.</summary>
    public static Sculptor Build(int curb, float left, float right, float near, float far)
    {
        var road = new Sculptor();
        Slab(road, 0, near, -HalfWidth, HalfWidth, Stone);
        Slab(road, far, Length, -HalfWidth, HalfWidth, Stone);
        if (right < HalfWidth)
            Slab(road, near, far, right, HalfWidth, Stone);
        if (left > -HalfWidth)
            Slab(road, near, far, -HalfWidth, left, Stone);
        Curb(road, 1, curb, Length);
        Curb(road, -1, curb, near);
        BrokenEdge(road, left, right, -near, 1);
        BrokenEdge(road, left, right, -far, -1);
        return road;
    }

    static void Slab(Sculptor road, float start, float end, float left, float right, int colour)
    {
        var centre = new Vector3((left + right) / 2, -.25f, -(start + end) / 2);
        var size = new Vector3(right - left, .5f, end - start);
        road.Use(Paint.Matte(colour));
        road.Block(centre, size, .02f);
        road.Use(Paint.Satin(0x5A6BE6));
        road.Block(centre with { Y = -.62f }, size with { X = size.X - .5f, Y = .34f }, .05f);
    }

    static void Curb(Sculptor road, int side, int colour, float length)
    {
        const float Step = 2.5f;
        for (float start = 0; start < length - .01f; start += Step)
        {
            bool white = (int)(start / Step) % 2 == 1;
            road.Use(Paint.Shiny(white ? ModelColours.White : colour));
            var centre = new Vector3(side * (HalfWidth + .12f), -.02f, -start - Step / 2);
            road.Block(centre, new(.36f, .42f, Step - .03f), .12f);
        }
    }

    /// <summary>
    /// Stumps of slabs that reach into the hole; inward is the way from the edge into it along -Z.
    /// </summary>
    static void BrokenEdge(Sculptor road, float left, float right, float z, int inward)
    {
        const float Step = .42f;
        int stump = 0;
        for (float x = left + Step / 2; x < right; x += Step, stump++)
        {
            float reach = .18f + .34f * MathF.Abs(MathF.Sin(stump * 2.3f + inward));
            road.Use(Paint.Matte(stump % 2 == 0 ? Stone : StoneShade));
            var centre = new Vector3(x, -.24f, z - inward * reach / 2);
            road.Block(
                centre,
                new(Step - .02f, .46f, reach + .1f),
                .05f,
                new(0, stump * 37 % 14 - 7, 0)
            );
        }
    }
}
