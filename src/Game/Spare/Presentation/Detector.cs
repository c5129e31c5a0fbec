/*
 * Keeps, for each kind of contact, the classes that registrations look for. `DetectionSystem`
 * fills these lists through `AddSearchType`; each physics event then goes through `Check`, which
 * hands every listed class back to `DetectionSystem.Check` with the ids of both sides, and that
 * decides whose callbacks run.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Stands beside the collider of a registered object and serves the registrations of both sides of its
/// contacts. It hears nothing before `Init`.
/// </summary>
public sealed class Detector : Component
{
    /// <summary>
    /// Indexed by the number of the kind, so `ContactKind` must count from 0 without gaps;
    /// `OtherId` also needs its trigger kinds before the collision kinds.
    /// </summary>
    readonly List<Type>?[] searched = new List<Type>?[Enum.GetValues<ContactKind>().Length];
    Type? targetType;

    public int TargetInstanceID { get; private set; }

    public void Init(IVelmorObject obj)
    {
        TargetInstanceID = obj.InstanceID;
        targetType = obj.GetType();
    }

    public void AddSearchType(ContactKind kind, Type type)
    {
        // A class listed twice would be checked, and its callbacks called, twice for one contact.
        var types = searched[(int)kind] ??= [];
        if (!types.Contains(type))
            types.Add(type);
    }

    protected override void OnSensorBegan(in Contact contact) =>
        Check(ContactKind.TriggerEnter, contact);

    protected override void OnSensorHeld(in Contact contact) =>
        Check(ContactKind.TriggerStay, contact);

    protected override void OnSensorEnded(in Contact contact) =>
        Check(ContactKind.TriggerExit, contact);

    protected override void OnHitBegan(in Contact contact) =>
        Check(ContactKind.CollisionEnter, contact);

    protected override void OnHitHeld(in Contact contact) =>
        Check(ContactKind.CollisionStay, contact);

    protected override void OnHitEnded(in Contact contact) =>
        Check(ContactKind.CollisionExit, contact);

    void Check(ContactKind kind, in Contact contact)
    {
        if (targetType == null || searched[(int)kind] is not { } types)
            return;
        // What is registered meanwhile waits for the next contact.
        int count = types.Count;
        // Callbacks may add to this very list, which would break a `foreach`; as it only grows,
        // each index below `count` stays valid.
        for (int i = 0; i < count; i++)
            DetectionSystem.Check(
                kind,
                types[i],
                targetType,
                OtherId(kind, contact),
                TargetInstanceID,
                contact
            );
    }

    /// <summary>Sensors meet colliders, solids meet bodies.</summary>
    static int OtherId(ContactKind kind, in Contact contact) =>
        kind >= ContactKind.CollisionEnter && contact.Body is { } body
            ? body.Entity.Id
            : contact.Entity.Id;
}
