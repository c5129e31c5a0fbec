/*
 * Builds a crate from a plain box, twelve bars along its edges and a slanted brace on each of the
 * four upright sides.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Crate()
    {
        var crate = new MeshBuilder();
        crate.Paint(0xE9A55C, .15f).At(0, .5f).Box(.88f, .88f, .88f, .03f);
        crate.Paint(0xC47A3B, .2f);
        for (int axis = 0; axis < 3; axis++)
            foreach (int side in new[] { -1, 1 })
            foreach (int end in new[] { -1, 1 })
            {
                // The bar runs along axis and is shifted along the other two. For axis 0, side 1
                // and end -1 its centre is (0, .93, -.43) and its size (1, .15, .15).
                var centre = new Vector3(0, .5f, 0);
                centre[(axis + 1) % 3] += side * .43f;
                centre[(axis + 2) % 3] += end * .43f;
                var size = new Vector3(.15f) { [axis] = 1 };
                crate.At(centre.X, centre.Y, centre.Z).Box(size.X, size.Y, size.Z, .03f);
            }
        for (int side = 0; side < 4; side++)
        {
            var slanted = Matrix4x4.CreateRotationZ(.785f);
            var turn = Matrix4x4.CreateRotationY(side * MathF.PI / 2);
            // Slant first, then move to the front, then turn about the middle; another order would
            // misplace the braces.
            crate.At(slanted * Matrix4x4.CreateTranslation(0, .5f, .45f) * turn);
            crate.Box(.95f, .13f, .06f, .02f);
        }
        return crate.At();
    }
}
