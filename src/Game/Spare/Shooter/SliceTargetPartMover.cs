using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Where flying pieces gather beside the road.</summary>
public sealed class SliceTargetPartCollector : Component
{
    public Entity? targetPosition;

    public Entity TargetPosition => targetPosition ?? Entity;
}

/// <summary>A piece that hops to the side of the road and slides away. Nobody calls it.</summary>
public sealed class SliceTargetPartMover : VelmorObject<SliceTargetPartMover>
{
    const float SlideSpeed = 15;

    Tween? jump;
    bool isSliding;

    protected override void OnCreated()
    {
        Get<Body>()?.Held = true;
        if (Singleton.Get<SliceTargetPartCollector>() is not { } collector)
            return;
        var goal = collector.TargetPosition.Position with { Z = Entity.Position.Z };
        jump = Tween.Jump(Entity, goal, 1, 1, 1).WhenDone(() => isSliding = true);
    }

    protected override void OnFrame()
    {
        if (isSliding)
            Entity.Move(Vector3.UnitZ * (SlideSpeed * Clock.Delta));
    }

    protected override void OnRemoved() => jump.Stop();
}
