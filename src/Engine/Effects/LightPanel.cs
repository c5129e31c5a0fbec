namespace Ashbrand.Engine;

public enum LightKind
{
    /// A pane between two posts on which chevrons run: up when `Detail` is above 0, else down.
    Field,

    /// Rays that rise from the ground and thin out; `Detail` is their number.
    Curtain,

    /// A patch of light on the ground, with a bright ring at the share `Detail` of its radius.
    Pool,

    /// Glow around a line along the up axis; x is its radius, y the length.
    Halo,

    /// A window into another world behind a whirl; `Detail` is the share of the picture.
    Portal,

    /// A bubble: clear in the middle, bright at its rim.
    Shell,

    /// A needle of light with a white heart along the up axis.
    Needle,
}

/// A flat shining thing in the world. Halos, shells and needles turn to the viewer.
public sealed class LightPanel : Component
{
    public LightKind Kind;

    /// Metres, from end to end.
    public Vector2 Size = new(1, 1);
    public Colour First = Colour.White;
    public Colour Second = Colour.White;
    public Colour Rim = Colour.White;
    public float Detail = 1;

    /// 0 covers what lies behind, 1 only adds light.
    public float Light = .5f;

    /// How fast it moves in itself.
    public float Speed = 1;

    /// What is seen through a portal.
    public CameraTarget? Picture;

    protected internal override void OnSwitchedOn() => Stage.Panels.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Panels.Remove(this);
}
