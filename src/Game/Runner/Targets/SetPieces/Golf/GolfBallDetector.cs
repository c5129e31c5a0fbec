using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>What holes and finish flags know a golf ball by. Its collider is small: it is the ball's middle.</summary>
public sealed class GolfBallDetector : VelmorObject<GolfBallDetector>
{
    /// <summary>The ball is in a hole.</summary>
    public Listeners OnTrigged = new();
    public Listeners OnPassFinish = new();

    public void Trigger() => OnTrigged.Raise();

    public void PassFinish() => OnPassFinish.Raise();
}

/// <summary>Stands on a sensor across the road.</summary>
public sealed class GolfBallFinishFlag : Component
{
    protected override void OnSensorBegan(in Contact contact)
    {
        if (VelmorObjectHelper.TryToGetObj<GolfBallDetector>(contact.Entity.Id, out var ball))
            ball.PassFinish();
    }
}
