namespace Ashbrand.Content.Interface;

/// <summary>The quiet way out of an offer fades in after a while. Until then it takes no click.</summary>
public sealed class ComesLate : Component
{
    public float Delay = Motion.WayOutDelay;

    Group? group;
    float start;

    protected override void OnSwitchedOn()
    {
        group = Get<Group>() ?? Entity.Add<Group>();
        start = Clock.RealNow;
        Show();
    }

    protected override void OnFrame() => Show();

    void Show()
    {
        float share = Motion.Share(Clock.RealNow - start - Delay, Motion.DimTime);
        group!.Opacity = share;
        Get<Button>()?.TakesHits = share > 0;
    }
}
