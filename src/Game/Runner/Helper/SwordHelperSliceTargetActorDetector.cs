using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Runner;

/// <summary>Stands on a part of a target and lets it fall once the cannon touches it.</summary>
public sealed class SwordHelperSliceTargetActorDetector : BaseDetector<SwordHelperSliceTargetActor>
{
    Body? part;

    public void Initialize(Body rigidBody)
    {
        part = rigidBody;
        TriggerEnter = new();
        TriggerEnter.Add(Enter);
    }

    protected override void OnSwitchedOff() => TriggerEnter?.Remove(Enter);

    public void Enter(SwordHelperSliceTargetActor actor)
    {
        if (!part.IsAlive())
            return;
        part.LockedMoves = part.LockedTurns = Vector3.Zero;
        part.Held = false;
        part.HasGravity = true;
    }
}
