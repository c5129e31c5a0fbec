namespace Ashbrand.Engine;

/// <summary>A line through points of the entity's own space, which may be rewritten every frame.</summary>
public sealed class Line : Component
{
    public List<Vector3> Points = [];
    public Colour Colour = Colour.White;
    public float Width = .05f;

    /// <summary>0 covers what lies behind, 1 only adds light.</summary>
    public float Light;

    protected internal override void OnSwitchedOn() => Stage.Lines.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Lines.Remove(this);
}
