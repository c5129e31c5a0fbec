/*
 * Builds a cloud as the surface of a distance function. Balls scatters a row of balls from the
 * seed, Distance blends them and cuts them off at the base, and Field turns the result into a mesh
 * inside a fixed box.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A soft cloud: balls that melt into each other over a flattened base.</summary>
public static class CloudModel
{
    const int BallCount = 8;
    const float Melt = .3f;
    const float Base = -.42f;

    public static MeshBuilder Build(int seed)
    {
        var balls = Balls(new Random(seed));
        var cloud = new MeshBuilder { Finish = Surface.Pack(0, fill: .85f) };
        cloud.Field(
            point => Distance(balls, point),
            _ => uint.MaxValue,
            new Vector3(-3.4f, -.9f, -1.5f),
            new Vector3(3.4f, 1.8f, 1.5f),
            30
        );
        return cloud;
    }

    static (Vector3 Centre, float Radius)[] Balls(Random random)
    {
        var balls = new (Vector3, float)[BallCount];
        for (int i = 0; i < BallCount; i++)
        {
            // Runs from -3.5 to 3.5, so the row is centred on 0. The taper falls from .945 in the
            // middle to .615 at the ends, which makes the outer balls smaller and lower.
            float place = i - (BallCount - 1) / 2f;
            float taper = 1 - .11f * MathF.Abs(place);
            float radius = (.6f + .34f * random.NextSingle()) * taper;
            var centre = new Vector3(
                place * .62f,
                .4f * random.NextSingle() * taper,
                .6f * random.NextSingle() - .3f
            );
            balls[i] = (centre, radius);
        }
        return balls;
    }

    static float Distance((Vector3 Centre, float Radius)[] balls, Vector3 point)
    {
        // Starts further away than any ball can be within the box, so the first join takes the
        // ball's own distance.
        float nearest = 9;
        foreach (var (centre, radius) in balls)
            nearest = Field.Join(nearest, (point - centre).Length() - radius, Melt);
        float belowBase = Base - point.Y;
        // Joining the negated values gives a soft maximum: a point is inside only if it is within
        // the balls and above the base. At y -1 the base term is .58, so the point is outside.
        return -Field.Join(-nearest, -belowBase, .35f) * .9f;
    }
}
