/*
 * Stacks three flat stars from back to front, each smaller and turned 8 degrees further, so the
 * points of the lower layers show between those above.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The jagged star of a hard hit: orange, yellow and white layers, one metre in radius.</summary>
public static class ImpactStar
{
    public static MeshBuilder Make()
    {
        var layers = new Sculptor();
        Layer(layers, 0xFF7A2B, 1, -.04f, 0);
        Layer(layers, 0xFFD23A, .78f, 0, 8);
        Layer(layers, 0xFFFFFF, .5f, .04f, 16);
        return layers.Cast();
    }

    static void Layer(Sculptor layers, int colour, float size, float depth, float turn)
    {
        // Keep this even, so that points and notches still alternate where the outline closes.
        const int Corners = 22;
        var outline = new List<Vector2>();
        for (int corner = 0; corner < Corners; corner++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * corner / Corners);
            // Even corners are points, of length 1 at 0, 4, 8 and .8 at 2, 6, 10; odd ones are
            // notches at .52.
            float point = corner % 4 == 0 ? 1 : .8f;
            outline.Add(new Vector2(cosine, sine) * size * (corner % 2 == 0 ? point : .52f));
        }
        layers.Use(Paint.Light(colour, .95f));
        layers.Cutout(new(0, 0, depth), outline, .02f, .004f, new(0, 0, turn));
    }
}
