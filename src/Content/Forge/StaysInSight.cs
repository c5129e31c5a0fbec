namespace Ashbrand.Content.Forge;

/// <summary>
/// Comes towards the eye until no ore on the board can hide it. It is seen at its place, and as large as there.
/// </summary>
public sealed class StaysInSight : Component
{
    /// <summary>Metres: the tallest ore beside it reaches no nearer to the eye.</summary>
    const float Way = 1.6f;

    /// <summary>Below its parent.</summary>
    public Vector3 Place;

    Vector3 lastHome;
    Vector3 lastEye;

    protected override void OnLateFrame()
    {
        if (Engine.World.Camera is not { } camera || Entity.Parent is not { } parent)
            return;
        var (home, eye) = (parent.PointOutside(Place), camera.Entity.Position);
        if (home == lastHome && eye == lastEye)
            return;
        (lastHome, lastEye) = (home, eye);
        // The ore in the window of an offer stands alone, and another eye sees it.
        bool isAlone = parent.Above<Preview>() != null;
        float share = isAlone ? 0 : Way / MathF.Max(Way * 2, Vector3.Distance(home, eye));
        Entity.Position = Vector3.Lerp(home, eye, share);
        Entity.LocalScale = new Vector3(1 - share);
    }
}
