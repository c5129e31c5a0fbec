namespace Ashbrand.Engine;

struct Particle
{
    /// In the world, or in the entity's space if they move along with it.
    public Vector3 Position;
    public Vector3 Velocity;
    public float Age;
    public float Life;
    public float Size;

    /// Radians, and radians a second.
    public float Turn;
    public float Spin;

    /// Meshes tumble about it.
    public Vector3 Axis;
    public Colour Colour;

    public readonly float Share => Age / Life;
}
