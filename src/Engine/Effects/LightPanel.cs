namespace Ashbrand.Engine;

public enum LightKind
{
    /// <summary>
    /// A pane between two posts on which chevrons run: up when `Detail` is above 0, else down.
    /// </summary>
    Field,

    /// <summary>Rays that rise from the ground and thin out; `Detail` is their number.</summary>
    Curtain,

    /// <summary>
    /// A patch of light on the ground, with a bright ring at the share `Detail` of its radius.
    /// </summary>
    Pool,

    /// <summary>Glow around a line along the up axis; x is its radius, y the length.</summary>
    Halo,

    /// <summary>A window into another world behind a whirl; `Detail` is the share of the picture.</summary>
    Portal,

    /// <summary>A bubble: clear in the middle, bright at its rim.</summary>
    Shell,

    /// <summary>A needle of light with a white heart along the up axis.</summary>
    Needle,
}

/// <summary>A flat shining thing in the world. Halos, shells and needles turn to the viewer.</summary>
public sealed class LightPanel : Component
{
    public LightKind Kind;

    /// <summary>Metres, from end to end.</summary>
    public Vector2 Size = new(1, 1);
    public Colour First = Colour.White;
    public Colour Second = Colour.White;
    public Colour Rim = Colour.White;
    public float Detail = 1;

    /// <summary>0 covers what lies behind, 1 only adds light.</summary>
    public float Light = .5f;

    /// <summary>How fast it moves in itself.</summary>
    public float Speed = 1;

    /// <summary>What is seen through a portal.</summary>
    public CameraTarget? Picture;

    protected internal override void OnSwitchedOn() => Stage.Panels.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Panels.Remove(this);
}
