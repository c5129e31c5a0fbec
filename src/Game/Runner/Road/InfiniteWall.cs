using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>Runs behind the player and removes the stretches that were passed.</summary>
public sealed class InfiniteWall : Component
{
    readonly BusListener bus = new();

    /// <summary>The player is somewhere else and comes back.</summary>
    bool isIgnoring;

    protected override void OnCreated()
    {
        After<HorizontalChunkHighScoreEnterREvent>(ignores: true);
        After<OnEpicSlicerLevelEnterREvent>(ignores: true);
        After<RampEnterREvent>(ignores: true);
        After<OnEpicSlicerLevelEndREvent>(ignores: false);
        After<RampJumpDownREvent>(ignores: false);
    }

    void After<T>(bool ignores)
        where T : ReactiveGameEvent => bus.Hear<T>(_ => isIgnoring = ignores);

    protected override void OnSensorBegan(in Contact contact)
    {
        if (!isIgnoring && contact.Entity.Get<ChunkGroupBase>() is { } group)
            group.Entity.Remove();
    }
}
