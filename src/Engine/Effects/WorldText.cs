namespace Ashbrand.Engine;

/// Letters that stand in the world and face along the entity's -z axis, towards who comes along the
/// road. Long lines shrink until they fit into the box.
public sealed class WorldText : Component
{
    public string Text = "";
    public Vector2 Box = new(4, 1);

    /// Height of a line in metres.
    public float Height = 1;
    public Align Align = Align.Centre;
    public Colour Colour = Colour.White;

    /// The lower half of the letters; without it they have one colour.
    public Colour? LowerColour;

    /// The outline, as thick as this share of the height.
    public Colour Edge = Colour.Of(0x2B2468);
    public float EdgeWidth = .09f;

    /// Degrees by which it leans back.
    public float Tilt;

    /// Always turned to the camera.
    public bool FacesCamera;

    /// Drawn above everything that would hide it.
    public bool OnTop;

    protected internal override void OnSwitchedOn() => Stage.Texts.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Texts.Remove(this);
}
