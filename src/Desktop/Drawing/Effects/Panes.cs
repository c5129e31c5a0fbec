namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// The panes of all gates in a picture. A text behind one fades, or it would be read together with the words
/// on the pane.
/// </summary>
sealed class Panes
{
    /// <summary>Metres. Nearer to the pane stand its own words.</summary>
    const float Apart = .5f;

    /// <summary>A pane as clear as this, or more, hides nothing.</summary>
    const float Clear = .2f;
    const float Dense = .6f;

    readonly record struct Pane(LightPanel Panel, Vector3 Centre, Vector2 Half, float Distance);

    static readonly Comparison<Pane> fromAfar = static (a, b) => b.Distance.CompareTo(a.Distance);

    readonly List<Pane> panes = [];
    Viewer viewer;

    public int Count => panes.Count;

    public LightPanel this[int index] => panes[index].Panel;

    public void Begin(in Viewer viewer)
    {
        this.viewer = viewer;
        panes.Clear();
    }

    public void Add(LightPanel panel)
    {
        var size = panel.Entity.Size;
        var centre = panel.Entity.Position;
        var half = new Vector2(panel.Size.X * size.X, panel.Size.Y * size.Y) / 2;
        panes.Add(new Pane(panel, centre, half, WayTo(centre)));
    }

    public void SortFromAfar() => panes.Sort(fromAfar);

    /// <summary>Along the view.</summary>
    float WayTo(Vector3 point) => Vector3.Dot(point - viewer.Eye, viewer.Forward);

    /// <summary>
    /// How much of a text is seen. It goes while it sinks behind the upper edge of a pane, and is gone when half
    /// of its height has.
    /// </summary>
    public float ShownOf(Vector3 middle, float height)
    {
        float shown = 1;
        float way = WayTo(middle);
        for (int i = panes.Count - 1; i >= 0 && panes[i].Distance < way - Apart; i--)
            shown = MathF.Min(shown, ShownBehind(panes[i], middle, height / 2));
        return shown;
    }

    float ShownBehind(in Pane pane, Vector3 middle, float half)
    {
        var entity = pane.Panel.Entity;
        var sight = middle - viewer.Eye;
        var across = entity.Forward;
        float share = Vector3.Dot(pane.Centre - viewer.Eye, across) / Vector3.Dot(sight, across);
        // The eye has passed this one.
        if (share <= 0)
            return 1;
        var crossing = viewer.Eye + sight * share - pane.Centre;
        float above = Vector3.Dot(crossing, entity.Up) - pane.Half.Y;
        float beside = MathF.Abs(Vector3.Dot(crossing, entity.Right)) - pane.Half.X;
        if (beside > 0 || above < -2 * pane.Half.Y)
            return 1;
        float hides = Math.Clamp((pane.Panel.First.A - Clear) / (Dense - Clear), 0, 1);
        return 1 - hides * (1 - Math.Clamp(above / (half * share), 0, 1));
    }
}
