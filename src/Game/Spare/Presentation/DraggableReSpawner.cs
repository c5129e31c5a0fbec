using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Brings back what fell off the board: a sensor around the board (`useExit`) or below it.
/// Nobody calls it.
/// </summary>
public sealed class DraggableReSpawner : Component
{
    public List<Entity> spawnTransforms = [];
    public bool useTriggers;
    public bool useExit;

    public List<Entity> SpawnTransforms => spawnTransforms;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (useTriggers && !useExit)
            Respawn(contact);
    }

    protected override void OnSensorEnded(in Contact contact)
    {
        if (useTriggers && useExit)
            Respawn(contact);
    }

    void Respawn(in Contact contact)
    {
        if (contact.Entity.Get<IDraggable>() is { } draggable)
            Respawn(draggable, null);
    }

    /// <summary>At a random one of the places when none is given.</summary>
    public void Respawn(IDraggable draggable, Entity? overrideSpawnTransform)
    {
        var item = draggable.GetTransform();
        item.Get<IDraggablePhysicObject>()?.GetRigidbody()?.Velocity = Vector3.Zero;
        if (overrideSpawnTransform == null && spawnTransforms.Count > 0)
            overrideSpawnTransform = spawnTransforms.VlRandomItem();
        if (overrideSpawnTransform != null)
            item.Position = overrideSpawnTransform.Position;
    }
}
