/*
 * Adds two glowing drops of one profile to the caller's sculptor and leaves the inner paint set,
 * so the caller must call Use before its next shape.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A cartoon flame: a leaning drop with a brighter drop in front of it.</summary>
public static class FlameShape
{
    public static void Add(Sculptor target, Vector3 root, float height, int outer, int inner)
    {
        target.Use(Paint.Light(outer, .95f));
        target.Turned(root, Drop(height), .02f, 12);
        target.Use(Paint.Light(inner, 1));
        // The inner drop reaches .12 + .62 * .23 = .263 of the height forward, past the outer
        // drop's .23.
        target.Turned(root + new Vector3(0, -.01f, height * .12f), Drop(height * .62f), .02f, 10);
    }

    static (float, float)[] Drop(float height) =>
        [
            (0, 0),
            (height * .16f, height * .06f),
            (height * .23f, height * .26f),
            (height * .15f, height * .55f),
            (height * .05f, height * .82f),
            (0, height),
        ];
}
