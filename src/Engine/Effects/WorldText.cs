namespace Ashbrand.Engine;

/// <summary>
/// Letters that stand in the world and face along the entity's -z axis, towards who comes along the
/// road. Long lines shrink until they fit into the box.
/// </summary>
public sealed class WorldText : Component
{
    public string Text = "";
    public Vector2 Box = new(4, 1);

    /// <summary>Height of a line in metres.</summary>
    public float Height = 1;
    public Align Align = Align.Centre;
    public Colour Colour = Colour.White;

    /// <summary>The lower half of the letters; without it they have one colour.</summary>
    public Colour? LowerColour;

    /// <summary>The outline, as thick as this share of the height.</summary>
    public Colour Edge = Colour.Of(0x2B2468);
    public float EdgeWidth = .09f;

    /// <summary>Degrees by which it leans back.</summary>
    public float Tilt;

    /// <summary>Always turned to the camera.</summary>
    public bool FacesCamera;

    /// <summary>Drawn above everything that would hide it.</summary>
    public bool OnTop;

    public MoneySign Money;

    DrawnText drawn;

    /// <summary>What is drawn for the text.</summary>
    public string Drawn => drawn.Of(Text, Money);

    protected internal override void OnSwitchedOn() => Stage.Texts.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Texts.Remove(this);
}
