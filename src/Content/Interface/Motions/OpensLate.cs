namespace Ashbrand.Content.Interface;

/// <summary>Lets the player see what happened before the panel of this screen opens.</summary>
public sealed class OpensLate : Component
{
    public float Seconds;
    public Entity? Panel;
    public Backdrop? Behind;

    float opensAt;

    protected override void OnSwitchedOn()
    {
        opensAt = Clock.RealNow + Seconds;
        Panel?.Shown = false;
        Behind?.Share = 0;
    }

    protected override void OnFrame()
    {
        if (Clock.RealNow >= opensAt)
            Panel?.Shown = true;
    }
}
