/*
 * Builds a doughnut lying flat, where up is simply +Y, because the icing and sprinkles depend on
 * that. Only the finished whole is tilted to face the front and lifted. The lowest dough lies at
 * -(.4 * sin 1.25 + .23) = -.61, so .62 brings it just above the ground.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Donut()
    {
        var lying = new MeshBuilder();
        lying.Paint(0xE9A257, .3f).Torus(.4f, .23f, 40, 18);
        AddIcing(lying);
        AddSprinkles(lying);
        var standing = Matrix4x4.CreateRotationX(1.25f);
        return new MeshBuilder().Append(lying, standing * Matrix4x4.CreateTranslation(0, .62f, 0));
    }

    /// <summary>The upper part of a slightly thicker ring, with a wavy rim.</summary>
    static void AddIcing(MeshBuilder donut)
    {
        var ring = new MeshBuilder().Paint(Pink, .75f).Torus(.4f, .245f, 40, 18);
        // The rim waves between -.07 and .03. Seven whole waves fit the circle, so no step shows
        // where Atan2 jumps.
        ring.Triangles.RemoveAll(triangle =>
        {
            var middle = (triangle.A + triangle.B + triangle.C) / 3;
            return middle.Y <= -.02f + .05f * MathF.Sin(MathF.Atan2(middle.X, middle.Z) * 7);
        });
        donut.Append(ring, Matrix4x4.Identity);
    }

    static void AddSprinkles(MeshBuilder donut)
    {
        var random = new Random(3);
        int[] colours = [White, Yellow, Teal, Blue, Green];
        for (int i = 0; i < 34; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.399f);
            // Tilts from .5 to 2.6 keep the sprinkles at .119 or higher, above the icing's rim.
            // The fixed seed repeats the same pattern.
            float tilt = .5f + (float)random.NextDouble() * 2.1f;
            float reach = .4f + .245f * MathF.Cos(tilt);
            var place = new Vector3(reach * cosine, .25f * MathF.Sin(tilt), reach * sine);
            var turn = Matrix4x4.CreateRotationY(i * 1.7f);
            donut.Paint(colours[i % 5], .4f).At(turn * Matrix4x4.CreateTranslation(place));
            donut.Capsule(new(-.035f, 0, 0), new(.035f, 0, 0), .017f, .017f, 6);
        }
    }
}
