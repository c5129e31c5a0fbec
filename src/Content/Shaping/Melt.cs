/*
 * Both forms measure the bounds of the model and pass `Moved` a function that places each point by
 * its share of the height, 0 at the bottom and 1 at the top. The lowest points keep their height,
 * and widening goes out from the middle of the bounds. The height divides, so a model needs some
 * extent along y.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>
/// Other forms of any model, for its blend shapes: first it sags, then it runs out into a puddle.
/// </summary>
public static class Melt
{
    public static MeshBuilder Soft(MeshBuilder model)
    {
        var (low, high) = model.Bounds();
        var middle = (low + high) / 2;
        float height = high.Y - low.Y;
        return model.Moved(point =>
        {
            float share = (point.Y - low.Y) / height;
            // A wave across x and z, from 0 to 1, makes the sagging uneven: the top sinks to
            // between 78% and 66% of its height.
            float drop = MathF.Sin(point.X * 9 + point.Z * 7) * .5f + .5f;
            float wider = 1.05f + .3f * (1 - share) * drop;
            return new(
                middle.X + (point.X - middle.X) * wider,
                low.Y + height * share * (.78f - .12f * drop),
                middle.Z + (point.Z - middle.Z) * wider
            );
        });
    }

    public static MeshBuilder Puddle(MeshBuilder model)
    {
        var (low, high) = model.Bounds();
        var middle = (low + high) / 2;
        float height = high.Y - low.Y;
        return model.Moved(point =>
        {
            float share = (point.Y - low.Y) / height;
            // The bottom spreads to 1.75 times its width while the top shrinks to .65, so upper
            // parts end up within the puddle.
            float wider = 1.75f - 1.1f * share * share;
            return new(
                middle.X + (point.X - middle.X) * wider,
                low.Y + height * .09f * share,
                middle.Z + (point.Z - middle.Z) * wider
            );
        });
    }
}
