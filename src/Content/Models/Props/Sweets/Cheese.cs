/*
 * Builds a wedge of cheese by extruding a rounded triangle and laying it flat; the holes are
 * darker balls, pressed flat and set into its surface.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Cheese()
    {
        Vector2[] corners = [new(-.6f, -.4f), new(.6f, 0), new(-.6f, .4f)];
        (float X, float Y, float Z, float Radius)[] holes =
        [
            (.0f, -.205f, .05f, .11f),
            (-.35f, -.32f, -.14f, .08f),
            (.25f, -.12f, -.15f, .07f),
            (-.3f, -.3f, .2f, .06f),
            (-.2f, .05f, .35f, .1f),
            (.15f, 0f, .35f, .07f),
        ];
        // Turns the extrusion's Z into height, then spins the wedge and lifts it by half its depth
        // of .7 to stand on the ground.
        var wedge =
            Matrix4x4.CreateRotationX(-MathF.PI / 2)
            * Matrix4x4.CreateRotationY(-2.2f)
            * Matrix4x4.CreateTranslation(0, .35f, 0);
        var cheese = new MeshBuilder().Paint(0xFFC93C, .4f).At(wedge);
        cheese.Extrude(Outlines.Round(corners, .06f), .7f, .05f, 2);
        cheese.Paint(0xE89A1E, .2f);
        foreach (var (x, y, z, radius) in holes)
        {
            // Flat on the side that they lie on.
            bool onTop = z > .3f;
            // Holes are given in the wedge's own axes, where Z = .35 is the top. Scaling comes
            // first, so it flattens the ball without moving it.
            var flat = Matrix4x4.CreateScale(1, onTop ? 1 : .35f, onTop ? .25f : 1);
            cheese.At(flat * Matrix4x4.CreateTranslation(x, y, z) * wedge).Sphere(radius, 12, 8);
        }
        return cheese.At();
    }
}
