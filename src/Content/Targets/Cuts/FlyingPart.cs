namespace Ashbrand.Content.Targets.Cuts;

/// <summary>
/// Parts jump apart and then float: most of the speed and of the spin is gone in a moment, and only
/// then does the body fly by itself. What comes near the eye fades: it would cover the road.
/// </summary>
public sealed class FlyingPart : Component
{
    const float HalfLife = .03f;
    const float Seconds = .8f;

    /// <summary>Things of this game are heavier than those of the world.</summary>
    const float MoreGravity = 13 - 9.81f;

    /// <summary>A part fades between these distances from the eye.</summary>
    const float Unseen = 4;
    const float Whole = 6.5f;

    const float UsualRadius = 1;

    /// <summary>What is that large makes way for what comes behind it.</summary>
    const float SecondsOfBulk = .6f;
    const float FadeSeconds = .25f;

    Body body = null!;
    Vector3 kick;
    Vector3 spinKick;
    float age;
    float shown = 1;

    /// <summary>The kicks come on top of speed and spin.</summary>
    public void Fly(Body body, Vector3 speed, Vector3 kick, Vector3 spin, Vector3 spinKick)
    {
        this.body = body;
        this.kick = kick;
        this.spinKick = spinKick;
        body.Held = false;
        body.Velocity = speed + kick;
        body.Spin = spin + spinKick;
    }

    /// <summary>Metres by which it is larger than most: a giant's half covers the road from afar.</summary>
    float Bulk
    {
        get
        {
            var mesh = Get<Renderer>()?.Mesh;
            var size = mesh == null ? default : mesh.Max - mesh.Min;
            return MathF.Max(size.Length() / 2 - UsualRadius, 0);
        }
    }

    protected override void OnStep()
    {
        age += Clock.StepDelta;
        if (age > Seconds || !body.IsAlive())
            return;
        float lost = 1 - MathF.Pow(.5f, Clock.StepDelta / HalfLife);
        body.Add(-kick * lost - Vector3.UnitY * MoreGravity * Clock.StepDelta, Push.Speed);
        body.AddTurn(-spinKick * lost, Push.Speed);
        kick *= 1 - lost;
        spinKick *= 1 - lost;
    }

    protected override void OnLateFrame()
    {
        if (World.Camera is not { } camera)
            return;
        float distance = Vector3.Distance(camera.Entity.Position, Entity.Position) - Bulk;
        float share = Math.Clamp((distance - Unseen) / (Whole - Unseen), 0, 1);
        if (Bulk > 0)
            share *= Math.Clamp((SecondsOfBulk - age) / FadeSeconds, 0, 1);
        if (share == shown)
            return;
        shown = share;
        foreach (var material in Get<Renderer>()?.Own ?? [])
            material.Colour.A = share;
    }
}
