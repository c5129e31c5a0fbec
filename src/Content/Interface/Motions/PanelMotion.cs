namespace Ashbrand.Content.Interface;

/// <summary>
/// A panel opens softly whenever it is shown. `Close` lets it shrink and hides what it belongs to.
/// </summary>
public sealed class PanelMotion : Component
{
    /// <summary>Gets dark when the panel opens.</summary>
    public Backdrop? Behind;

    /// <summary>What is hidden at the end; without it the panel itself.</summary>
    public Entity? Screen;

    Group? group;
    float time;
    Action? whenClosed;

    public bool IsClosing { get; private set; }

    protected override void OnSwitchedOn()
    {
        group = Get<Group>() ?? Entity.Add<Group>();
        IsClosing = false;
        time = 0;
        Show();
    }

    protected override void OnFrame()
    {
        float length = IsClosing ? Motion.CloseTime : Motion.OpenTime;
        if (time >= length)
            return;
        time += Clock.RealDelta;
        Show();
        if (IsClosing && time >= length)
            Hide();
    }

    public void Close() => Close(null);

    public void Close(Action? whenClosed)
    {
        if (IsClosing || !IsRunning)
            return;
        IsClosing = true;
        this.whenClosed = whenClosed;
        time = 0;
    }

    void Show()
    {
        float closed = Motion.Share(time, Motion.CloseTime);
        var scale = IsClosing ? new Vector2(Motion.CloseScale(time)) : Motion.OpenScale(time);
        Entity.LocalScale = new Vector3(scale, 1);
        group!.Opacity = IsClosing ? 1 - closed : Motion.Share(time, Motion.AppearTime);
        Behind?.Share = IsClosing ? 1 - closed : Motion.Share(time, Motion.DimTime);
    }

    void Hide()
    {
        (Screen ?? Entity).Shown = false;
        var done = whenClosed;
        whenClosed = null;
        done?.Invoke();
    }
}
