/*
 * Records contacts for the physics tests and builds the entities that have them. The four
 * overrides pass through Note, which stores the contact and adds a line such as "began Slot" to
 * Told. The two that tell a beginning then call Began, so a callback already finds Last and Told
 * up to date.
 */
namespace Ashbrand.Engine.Tests.Physics;

/// <summary>Notes every contact it is told of.</summary>
sealed class Feeler : Component
{
    public readonly List<string> Told = [];
    public Action<Contact>? Began;
    public Contact Last;

    void Note(string what, in Contact contact)
    {
        Last = contact;
        Told.Add($"{what} {contact.Entity.Name}");
    }

    protected internal override void OnSensorBegan(in Contact contact)
    {
        Note("began", contact);
        Began?.Invoke(contact);
    }

    protected internal override void OnSensorEnded(in Contact contact) => Note("ended", contact);

    protected internal override void OnHitBegan(in Contact contact)
    {
        Note("hit", contact);
        Began?.Invoke(contact);
    }

    protected internal override void OnHitEnded(in Contact contact) => Note("parted", contact);

    public static Feeler New(
        string name,
        Shape shape,
        Vector3 position = default,
        bool isSensor = true,
        bool isSwept = false
    )
    {
        var entity = Entity.New(name);
        entity.Position = position;
        // Added before the collider, so the listener is in place by the time there is anything to
        // touch.
        var feeler = entity.Add<Feeler>();
        entity.Add<Collider>(collider =>
        {
            collider.Shape = shape;
            collider.IsSensor = isSensor;
            collider.Swept = isSwept;
        });
        return feeler;
    }

    /// <summary>
    /// The size is the whole edge, not half of it: a cube of 1 at z = 9 begins at 8.5.
    /// </summary>
    public static Box Cube(float size = 1) => new() { Size = new Vector3(size) };
}
