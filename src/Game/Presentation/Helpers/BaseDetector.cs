using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Stands on a sensor and tells which registered objects come and go. An object is known by the
/// entity of its body; what has no body is not seen.
/// </summary>
public abstract class BaseDetector<T> : Component
    where T : class, IVelmorObject
{
    public Listeners<T>? TriggerEnter { get; protected set; }
    public Listeners<T>? TriggerExit { get; protected set; }

    protected override void OnSensorBegan(in Contact contact) => Tell(TriggerEnter, contact);

    protected override void OnSensorEnded(in Contact contact) => Tell(TriggerExit, contact);

    static void Tell(Listeners<T>? listeners, in Contact contact)
    {
        if (
            listeners != null
            && contact.Body is { } body
            && VelmorObjectHelper.TryToGetObj<T>(body.Entity.Id, out var found)
        )
            listeners.Raise(found);
    }
}
