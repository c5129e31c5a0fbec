namespace Ashbrand.Engine;

struct Particle
{
    /// <summary>In the world, or in the entity's space if they move along with it.</summary>
    public Vector3 Position;
    public Vector3 Velocity;
    public float Age;
    public float Life;
    public float Size;

    /// <summary>Radians, and radians a second.</summary>
    public float Turn;
    public float Spin;

    /// <summary>Meshes tumble about it.</summary>
    public Vector3 Axis;
    public Colour Colour;

    public readonly float Share => Age / Life;
}
