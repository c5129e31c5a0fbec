/*
 * Puts together a chair whose parts overlap slightly, so that no gaps show: the back and the
 * cushion sink into the seat, and the legs end inside it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Chair(int colour = Purple)
    {
        var chair = new MeshBuilder();
        chair.Paint(colour).At(0, .55f).Box(.8f, .2f, .78f, .08f);
        chair.At(Placing.At(0, 1.02f, -.34f, -.1f)).Box(.8f, .85f, .16f, .08f);
        chair.Paint(0xFFE2A8, .3f).At(0, .66f, .02f).Box(.62f, .1f, .6f);
        chair.Paint(0xD98B4A, .3f).At();
        foreach (int x in new[] { -1, 1 })
        foreach (int z in new[] { -1, 1 })
        {
            // Raised by its own radius, the foot just touches the ground, and it stands wider than
            // the leg's top.
            var foot = new Vector3(x * .34f, .04f, z * .33f);
            chair.Capsule(foot, new(x * .3f, .5f, z * .28f), .04f, .055f);
        }
        return chair;
    }
}
