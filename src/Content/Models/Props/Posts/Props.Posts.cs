using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// What posts share. One should steer around them: all of it is dark iron with red and white warning stripes.
/// </summary>
public static partial class Props
{
    const int Iron = 0x4A4378;
    const int DarkIron = 0x332C5C;
    const int Warning = 0xFF2F4A;

    /// <summary>Spikes point outwards all round the upright axis.</summary>
    static void AddSpikes(MeshBuilder mesh, int count, float radius, float height, float length)
    {
        mesh.Paint(0xE4ECFF, .8f, .7f);
        mesh.Placed(
            0,
            height,
            0,
            ring =>
                ring.Around(
                    count,
                    radius,
                    (spike, _) =>
                        spike.Placed(
                            Matrix4x4.CreateRotationX(MathF.PI / 2),
                            cone =>
                                cone.Lathe([new(0, 0), new(length * .36f, 0), new(0, length)], 8)
                        )
                )
        );
    }
}
