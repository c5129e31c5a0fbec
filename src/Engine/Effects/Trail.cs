namespace Ashbrand.Engine;

/// <summary>
/// A ribbon behind a moving thing. It starts anew whenever it is switched on or cleared, so there is
/// no streak from the old place.
/// </summary>
public sealed class Trail : Component
{
    /// <summary>From the newest part to the oldest.</summary>
    public Gradient Colours = Gradient.Of((0, Colour.White), (1, Colour.White.Fade(0)));

    /// <summary>Its colour and glow are added to those of the gradient.</summary>
    public Material? Material;
    public float Seconds = .3f;
    public float Width = .2f;

    /// <summary>
    /// A blade leaves the whole surface that it sweeps, from its place to this point of its own
    /// space. Zero: a ribbon as wide as `Width` that faces the viewer.
    /// </summary>
    public Vector3 Blade;

    /// <summary>0 covers what lies behind, 1 only adds light.</summary>
    public float Light = .15f;

    internal readonly record struct Pose(Vector3 Root, Vector3 Tip, float Time);

    readonly Queue<Pose> poses = new();
    float time;

    internal Queue<Pose> Poses => poses;
    internal float Time => time;

    public void Clear() => poses.Clear();

    protected internal override void OnSwitchedOn()
    {
        Clear();
        Stage.Trails.Add(this);
    }

    protected internal override void OnSwitchedOff()
    {
        Stage.Trails.Remove(this);
        Clear();
    }

    /// <summary>Takes the place of this frame and forgets what is too old.</summary>
    internal void Follow(float seconds)
    {
        // While time stands still, as in a held hit, the trail keeps its form.
        if (seconds <= 0 && poses.Count > 0)
            return;
        time += seconds;
        var root = Entity.Position;
        poses.Enqueue(new Pose(root, Blade == default ? root : Entity.PointOutside(Blade), time));
        while (poses.Count > 0 && time - poses.Peek().Time > Seconds)
            poses.Dequeue();
    }
}
