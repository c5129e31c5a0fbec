namespace Ashbrand.Engine;

/// <summary>One view of a rig. Its entity stands where the camera would.</summary>
public sealed class Shot : Component
{
    /// <summary>From the rig when unset.</summary>
    public Entity? Follow;
    public Entity? LookAt;

    // From what it follows and from what it looks at, in the axes of the world.
    public Vector3 Offset;
    public Vector3 LookOffset;

    /// <summary>Seconds to close 99 % of the way; 0 is rigid.</summary>
    public Vector3 Damping;
    public float FieldOfView = 60;

    /// <summary>Follows nothing and keeps the place that code writes.</summary>
    public bool Free;

    /// <summary>
    /// It goes on from where it stands; a shot that comes into view anew starts at its goal.
    /// </summary>
    bool goesOn;

    internal CameraView View => new(Entity.Position, Entity.Rotation, FieldOfView);

    /// <summary>Jumps there without smoothing; the next update goes on from there.</summary>
    public void Force(Vector3 position, Quaternion rotation)
    {
        Entity.SetPlace(position, rotation);
        goesOn = true;
    }

    internal void Update(Entity? follow, Entity? lookAt, float seconds)
    {
        follow = Follow ?? follow;
        lookAt = LookAt ?? lookAt;
        if (!Free && follow.IsAlive())
        {
            var goal = follow.Position + Offset;
            Entity.Position = goesOn ? Damp(Entity.Position, goal, seconds) : goal;
        }
        if (!Free && lookAt.IsAlive())
            Entity.LookAt(lookAt.Position + LookOffset);
        goesOn = true;
    }

    /// <summary>Out of view.</summary>
    internal void Rest() => goesOn = false;

    Vector3 Damp(Vector3 from, Vector3 goal, float seconds) =>
        new(
            Damp(from.X, goal.X, Damping.X, seconds),
            Damp(from.Y, goal.Y, Damping.Y, seconds),
            Damp(from.Z, goal.Z, Damping.Z, seconds)
        );

    static float Damp(float from, float goal, float damping, float seconds) =>
        damping <= 0 ? goal : goal + (from - goal) * MathF.Pow(.01f, seconds / damping);

    protected internal override void OnSwitchedOn() => Rigs.Shots.Add(this);

    protected internal override void OnSwitchedOff() => Rigs.Shots.Remove(this);
}
