namespace Ashbrand.Content.Sword;

/// <summary>
/// A piece of something whole. It is there from the moment it comes loose, and shrinks away when it
/// has lain for a while.
/// </summary>
public sealed class BreaksOff : Component
{
    const float SecondsLying = 4;
    const float ShrinkSeconds = .5f;

    // Hidden and off while it belongs to the whole.
    public Entity? Look;
    public Collider? Collider;

    bool isLoose;

    protected override void OnStep()
    {
        if (isLoose || Entity.Parent != null)
            return;
        isLoose = true;
        Look?.Shown = true;
        Collider?.On = true;
        Tween.Scale(Entity, 0, ShrinkSeconds).After(SecondsLying).WhenDone(Entity.Remove);
    }
}
