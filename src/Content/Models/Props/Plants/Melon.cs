using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Melon()
    {
        const float Radius = .62f;
        uint light = Tint.Of(0x3DBE55);
        uint dark = Tint.Of(0x14713B);
        var melon = new MeshBuilder { Finish = Surface.Pack(.65f) };
        melon.Recolour = (point, _, _) =>
        {
            float stripe = MathF.Atan2(point.X, point.Z) / MathF.Tau * 9;
            stripe += .13f * MathF.Sin(point.Y * 14) + .07f * MathF.Sin(point.Y * 31 + 2);
            return stripe - MathF.Floor(stripe) < .42f ? dark : light;
        };
        melon.At(0, .6f).Sphere(Radius, 64, 18, .96f);
        melon.Recolour = null;
        melon.Paint(0x7A5A35, .2f).At(0, 1.16f);
        melon.Tube([new(0, 0, 0), new(.02f, .1f, 0), new(.08f, .15f, 0)], _ => .035f, 8);
        return melon.At();
    }
}
