using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Like `BaseDetector`, but an object is known by the entity of its collider.
/// Nobody calls it.
/// </summary>
public abstract class ColliderDetector<T> : Component
    where T : class, IVelmorObject
{
    public Action<T>? TriggerEnter { get; set; }
    public Action<T>? TriggerExit { get; set; }

    protected override void OnSensorBegan(in Contact contact) => Tell(TriggerEnter, contact);

    protected override void OnSensorEnded(in Contact contact) => Tell(TriggerExit, contact);

    static void Tell(Action<T>? callback, in Contact contact)
    {
        if (callback != null && VelmorObjectHelper.TryToGetObj<T>(contact.Entity.Id, out var found))
            callback(found);
    }
}
