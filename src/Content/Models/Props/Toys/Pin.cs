/*
 * Builds a bowling pin from one smoothed profile, closed at the foot by an extra point on the
 * axis.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Pin()
    {
        ProfilePoint[] body = Profile.Smooth(
            [
                new(.18f, 0),
                new(.26f, .2f),
                new(.31f, .45f),
                new(.22f, .85f),
                new(.13f, 1.08f),
                new(.18f, 1.35f),
                new(.12f, 1.52f),
                new(0, 1.58f),
            ],
            6
        );
        // Colours go to points that already exist, so a red ring needs a point within its band of
        // .06. Coarser smoothing could lose one of the two rings, which lie on either side of the
        // waist at 1.08.
        Paint(
            body,
            height => height is (> .98f and < 1.04f) or (> 1.1f and < 1.16f) ? Red : 0xFFFBF2
        );
        return new MeshBuilder().Paint(White, .85f).Lathe([new(0, 0), .. body]);
    }
}
