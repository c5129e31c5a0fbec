namespace Ashbrand.Game.Runner;

/// <summary>Sets off the first detector that reaches it. Nobody calls it.</summary>
public sealed class ChunkSpawnTrigger : Component
{
    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.Entity.Get<ChunkDetector>() is not { } detector)
            return;
        detector.ChunkTriggeredAction?.Invoke();
        Remove();
    }
}

public sealed class ChunkDetector : Component
{
    public Action? ChunkTriggeredAction { get; set; }
}
