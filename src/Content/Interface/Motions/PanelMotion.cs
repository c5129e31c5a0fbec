/*
 * Drives scale, opacity and backdrop from one time that starts anew at each switch-on. The scale
 * takes longest, so its duration alone tells when the frames have nothing left to do.
 */
namespace Ashbrand.Content.Interface;

/// <summary>A panel opens softly whenever it is shown.</summary>
public sealed class PanelMotion : Component
{
    /// <summary>Gets dark when the panel opens.</summary>
    public Backdrop? Behind;

    Group? group;
    float time;

    protected override void OnSwitchedOn()
    {
        group = Get<Group>() ?? Entity.Add<Group>();
        time = 0;
        Show();
    }

    protected override void OnFrame()
    {
        if (time >= Motion.OpenTime)
            return;
        // The last step may pass OpenTime; the clamped shares still end at full size.
        time += Clock.RealDelta;
        Show();
    }

    void Show()
    {
        Entity.LocalScale = new Vector3(Motion.OpenScale(time), 1);
        group!.Opacity = Motion.Share(time, Motion.AppearTime);
        Behind?.Share = Motion.Share(time, Motion.DimTime);
    }
}
