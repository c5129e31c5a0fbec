namespace Ashbrand.Content.Models;

/// <summary>The ways in which things fall apart.</summary>
public enum CutStyle
{
    /// <summary>Two halves, by a stroke from the side.</summary>
    Slanted,

    /// <summary>The upper half slides off the lower one.</summary>
    Flat,

    /// <summary>Split from above.</summary>
    Upright,

    /// <summary>Four pieces.</summary>
    Cross,

    /// <summary>Three rounds.</summary>
    Slices,

    /// <summary>The neck or the lid comes off.</summary>
    Neck,

    /// <summary>Up to eight pieces.</summary>
    Shards,

    /// <summary>Six upright pieces around the middle.</summary>
    Staves,
}

/// <summary>Where the cuts run through a thing of a given size, in the space in which it is shaped.</summary>
public static class CutPlanes
{
    static readonly Vector3 slant = new(.38f, 1, .16f);
    static readonly Vector3 upright = new(1, .05f, .08f);

    public static Plane[] Of(CutStyle style, Vector3 low, Vector3 high)
    {
        // Exactly in the middle a plane would run along edges.
        Plane At(Vector3 across, float height = .503f)
        {
            var middle = (low + high) / 2;
            var point = middle with { Y = low.Y + (high.Y - low.Y) * height };
            across = Vector3.Normalize(across);
            return new Plane(across, -Vector3.Dot(across, point));
        }

        return style switch
        {
            CutStyle.Slanted => [At(slant)],
            CutStyle.Flat => [At(new(.1f, 1, .12f), .56f)],
            CutStyle.Upright => [At(upright)],
            CutStyle.Cross => [At(upright), At(new(.2f, 1, .15f))],
            CutStyle.Slices => [At(slant, .36f), At(slant, .67f)],
            CutStyle.Neck => [At(new(.16f, 1, .2f), .72f)],
            CutStyle.Shards =>
            [
                At(new(1, .4f, .2f)),
                At(new(-.5f, 1, .3f)),
                At(new(.3f, .9f, -.8f)),
            ],
            CutStyle.Staves =>
            [
                At(new(1, .03f, .1f)),
                At(new(.5f, 0, .87f)),
                At(new(-.5f, 0, .87f)),
            ],
            _ => throw new ArgumentOutOfRangeException(nameof(style)),
        };
    }
}
