namespace Ashbrand.Content.Sword;

/// A piece of something whole. It is there from the moment it comes loose, and shrinks away when it
/// has lain for a while.
public sealed class BreaksOff : Component
{
    const float SecondsLying = 4;
    const float ShrinkSeconds = .5f;

    /// Off while it belongs to the whole.
    public List<Component> Appears = [];

    bool isLoose;

    protected override void OnStep()
    {
        if (isLoose || Entity.Parent != null)
            return;
        isLoose = true;
        foreach (var component in Appears)
            component.On = true;
        Tween.Scale(Entity, 0, ShrinkSeconds).After(SecondsLying).WhenDone(Entity.Remove);
    }
}
