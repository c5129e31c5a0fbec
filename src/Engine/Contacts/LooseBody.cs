/*
 * Carries one body's place, speed, mass and pushes into a rigid body before a physics step and the
 * result back after it. Prepare runs first: it compares the body's solid colliders with the
 * remembered parts, rebuilds the shapes if they differ, then reads settings, place, speed and
 * pushes. WriteBack follows the step and sets the entity's place. Both share middle, the offset
 * from the entity's position to the centre of mass, and placeStamp, which tells a place written
 * here from one written elsewhere.
 */
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// <summary>
/// A body while the physics library moves it. The library turns a body about its own position, so that
/// stands at the centre of mass and places are converted both ways.
/// </summary>
sealed class LooseBody(Body body, RigidBody rigid)
{
    /// <summary>Turns die down by themselves: a piece that spins on for ever looks wrong.</summary>
    const float SpinLoss = .001f;
    const float SmallestMass = .0001f;

    readonly record struct Part(
        Proxy Proxy,
        int Look,
        Form Form,
        Vector3 Position,
        Quaternion Rotation
    );

    readonly record struct Settings(
        float Mass,
        bool HasGravity,
        Vector3 LockedMoves,
        Vector3 LockedTurns,
        float Drag
    );

    readonly List<Part> parts = [];
    MassOf mass;
    Vector3 middle;
    Settings settings;
    int placeStamp = -1;

    public RigidBody Rigid => rigid;

    Entity Entity => body.Entity;

    // ---- before the step ----

    public void Prepare()
    {
        // A place that is none is written over after the step.
        if (!HasPlace)
            return;
        bool isNewShape = HasOtherParts();
        if (isNewShape)
            Rebuild();
        // The order counts: Rebuild finds the mass and middle that the next two calls need, and
        // the pushes at the end use the mass, inertia and position set here.
        ReadSettings(isNewShape);
        if (isNewShape || Entity.PlaceStamp != placeStamp)
            ReadPlace();
        if (body.HasWrittenSpeed)
        {
            rigid.Velocity = body.Velocity.Jitter();
            rigid.AngularVelocity = body.Spin.Jitter();
            body.HasWrittenSpeed = false;
        }
        foreach (var push in body.Pushes)
            Apply(push);
        body.Pushes.Clear();
    }

    /// <summary>
    /// One number that is infinite or NaN spoils the sum or the product, so a single test covers
    /// position and rotation.
    /// </summary>
    bool HasPlace =>
        float.IsFinite(Vector3.Dot(Entity.Position, Vector3.One) * Entity.Rotation.Length());

    static bool IsSolid(Proxy proxy) => !proxy.IsSensor && proxy.Touches;

    Part PartOf(Proxy proxy)
    {
        var back = Quaternion.Conjugate(Entity.Rotation);
        return new(
            proxy,
            proxy.LookRevision,
            proxy.Form,
            Vector3.Transform(proxy.Position - Entity.Position, back),
            back * proxy.Rotation
        );
    }

    /// <summary>Compared only after somebody else wrote a place or a shape.</summary>
    bool HasOtherParts()
    {
        int count = 0;
        foreach (var proxy in body.Proxies)
        {
            if (!IsSolid(proxy))
                continue;
            if (count == parts.Count || !IsSame(parts[count], proxy))
                return true;
            count++;
        }
        // Until a place has been read the stamp is -1, so even a body without solid colliders is
        // built once.
        return count != parts.Count || placeStamp < 0;
    }

    bool IsSame(in Part part, Proxy proxy)
    {
        const float Close = .001f;
        if (
            part.Proxy != proxy
            || part.Look != proxy.LookRevision
            || part.Form.Points != proxy.Form.Points
            || MathF.Abs(part.Form.Radius - proxy.Form.Radius) > Close
            || Vector3.DistanceSquared(part.Form.Half, proxy.Form.Half) > Close * Close
        )
            return false;
        // While the place is unchanged, a collider on the body's own entity has not shifted
        // against it; one on another entity is still compared.
        if (Entity.PlaceStamp == placeStamp && proxy.Entity == Entity)
            return true;
        // Both signs of a quaternion are the same turn, hence the Abs; the limit lets about .16
        // degrees pass as equal.
        var now = PartOf(proxy);
        return Vector3.DistanceSquared(part.Position, now.Position) < Close * Close
            && MathF.Abs(Quaternion.Dot(part.Rotation, now.Rotation)) > 1 - Close * Close;
    }

    void Rebuild()
    {
        rigid.ClearShapes(MassInertiaUpdateMode.Preserve);
        parts.Clear();
        mass = default;
        foreach (var proxy in body.Proxies)
        {
            if (!IsSolid(proxy))
                continue;
            var part = PartOf(proxy);
            parts.Add(part);
            mass.Add(part.Form, part.Position, part.Rotation);
        }
        // Known only after all parts are added, so the shapes are placed in a second loop. Two
        // equal boxes at x 0 and 2 have the middle 1 and stand at -1 and 1.
        middle = mass.Middle;
        foreach (var part in parts)
        {
            // Takes the shape off its static body first, since a shape belongs to one rigid body
            // at a time.
            LooseWorld.ReleaseFixed(part.Proxy);
            var shape = part.Proxy.Shape ??= new LooseShape(part.Proxy);
            shape.Set(part.Position - middle, part.Rotation);
            rigid.AddShape(shape, MassInertiaUpdateMode.Preserve);
        }
    }

    void ReadSettings(bool isNewShape)
    {
        var now = new Settings(
            body.Mass,
            body.HasGravity,
            body.LockedMoves,
            body.LockedTurns,
            body.Drag
        );
        if (now == settings && !isNewShape)
            return;
        settings = now;
        float weight = MathF.Max(now.Mass, SmallestMass);
        rigid.SetMassInertia(mass.InertiaFor(weight), weight);
        rigid.AffectedByGravity = now.HasGravity;
        rigid.AllowedMotion = MotionAxes.All & ~Locked(now.LockedMoves, now.LockedTurns);
        // Drag is the share of speed lost per unit of time: .75 keeps a quarter after steps that
        // add up to 1, however long each step is.
        float kept = MathF.Pow(1 - Math.Clamp(now.Drag, 0, 1), Clock.StepDelta);
        rigid.Damping = (1 - kept, SpinLoss);
    }

    static MotionAxes Locked(Vector3 moves, Vector3 turns) =>
        (moves.X != 0 ? MotionAxes.LinearX : 0)
        | (moves.Y != 0 ? MotionAxes.LinearY : 0)
        | (moves.Z != 0 ? MotionAxes.LinearZ : 0)
        | (turns.X != 0 ? MotionAxes.AngularX : 0)
        | (turns.Y != 0 ? MotionAxes.AngularY : 0)
        | (turns.Z != 0 ? MotionAxes.AngularZ : 0);

    void ReadPlace()
    {
        var rotation = Quaternion.Normalize(Entity.Rotation);
        rigid.Orientation = rotation.Jitter();
        rigid.Position = (Entity.Position + Vector3.Transform(middle, rotation)).Jitter();
        rigid.SetActivationState(true);
        RememberPlace();
    }

    /// <summary>Reading the place makes the next writing count.</summary>
    void RememberPlace()
    {
        _ = Entity.World;
        placeStamp = Entity.PlaceStamp;
    }

    void Apply(in Body.WaitingPush push)
    {
        // A force acts for the length of the step, the other kinds at once: a force of 100 on a
        // mass of 2 with a step of .02 adds 1 to the speed.
        float share = push.Kind == Push.Force ? Clock.StepDelta : 1;
        if (push.IsTurn)
        {
            var turn = push.Value * share;
            if (push.Kind != Push.Speed)
                turn = Resist(turn);
            rigid.AngularVelocity += turn.Jitter();
            return;
        }
        float weight = push.Kind == Push.Speed ? 1 : rigid.Mass;
        rigid.Velocity += (push.Value * (share / weight)).Jitter();
        if (push.Point is not { } point)
            return;
        // A push of kind Speed is multiplied by the mass to make an impulse, because Resist
        // divides by the inertia.
        var impulse = push.Value * (push.Kind == Push.Speed ? rigid.Mass : share);
        var arm = point - rigid.Position.Plain();
        rigid.AngularVelocity += Resist(Vector3.Cross(arm, impulse)).Jitter();
    }

    /// <summary>How fast a twist turns the body.</summary>
    Vector3 Resist(Vector3 twist)
    {
        // The inverse inertia is kept in the body's own axes, so the twist is turned into them and
        // the answer back.
        var rotation = rigid.Orientation.Plain();
        var inside = Vector3.Transform(twist, Quaternion.Conjugate(rotation)).Jitter();
        var turn = JVector.Transform(inside, rigid.InverseInertia.ToMatrix());
        return Vector3.Transform(turn.Plain(), rotation);
    }

    // ---- after the step ----

    public void WriteBack()
    {
        if (!rigid.IsActive && Entity.PlaceStamp == placeStamp)
        {
            body.NoteSpeed(Vector3.Zero, Vector3.Zero);
            return;
        }
        var rotation = rigid.Orientation.Plain();
        Entity.SetPlace(rigid.Position.Plain() - Vector3.Transform(middle, rotation), rotation);
        // Taken after the write above, so that the next Prepare does not mistake it for somebody
        // else's.
        RememberPlace();
        body.NoteSpeed(rigid.Velocity.Plain(), rigid.AngularVelocity.Plain());
    }
}
