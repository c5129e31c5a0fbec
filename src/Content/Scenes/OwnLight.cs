namespace Ashbrand.Content.Scenes;

/// <summary>A place beside the road with a sky of its own, which is there only while the place is shown.</summary>
public sealed class OwnLight : Component
{
    public Sky Light = new();

    Sky? outside;

    protected override void OnSwitchedOn()
    {
        outside = Engine.World.Sky;
        Engine.World.Sky = Light;
    }

    protected override void OnSwitchedOff()
    {
        if (Engine.World.Sky == Light && outside != null)
            Engine.World.Sky = outside;
    }
}
