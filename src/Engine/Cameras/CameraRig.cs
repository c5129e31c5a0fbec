namespace Ashbrand.Engine;

/// <summary>
/// Leads the camera from shot to shot; one shot for each camera state, in child order. The first one
/// is live at the start.
/// </summary>
public sealed class CameraRig : Component
{
    /// <summary>The main camera when unset.</summary>
    public Camera? Camera;

    /// <summary>For all shots that name nothing of their own.</summary>
    public Entity? Follow;
    public Entity? LookAt;

    readonly List<Shot> shots = [];
    int knownChildren = -1;
    Shot? wanted;

    /// <summary>
    /// From the live shot to what was seen when it came into view. The old view travels along with the
    /// new one, so a blend never falls behind a runner.
    /// </summary>
    CameraView distance;
    float blendSeconds;
    float blended;

    /// <summary>
    /// Seconds of the next change; 0 is a cut. It is read when the change takes effect, late in the
    /// frame, so it may be set after `Show` too.
    /// </summary>
    public float BlendSeconds { get; set; }

    public Shot? Live { get; private set; }
    public bool IsBlending => blended < blendSeconds - (float)Clock.Margin;

    public IReadOnlyList<Shot> Shots
    {
        get
        {
            if (knownChildren != Entity.Children.Count)
                ListShots();
            return shots;
        }
    }

    void ListShots()
    {
        knownChildren = Entity.Children.Count;
        shots.Clear();
        foreach (var child in Entity.Children)
            if (child.Get<Shot>() is { } shot)
                shots.Add(shot);
    }

    public void Show(string name)
    {
        foreach (var shot in Shots)
        {
            if (shot.Entity.Name != name)
                continue;
            Show(shot);
            return;
        }
        Log.Warning($"{Entity.Name} has no shot \"{name}\".");
    }

    /// <summary>The live one again changes nothing.</summary>
    public void Show(Shot shot) => wanted = shot;

    protected internal override void OnSwitchedOn() => Rigs.Running.Add(this);

    protected internal override void OnSwitchedOff() => Rigs.Running.Remove(this);

    internal void Run()
    {
        var camera = Camera ?? World.Camera;
        var next = wanted ?? (Shots.Count > 0 ? Shots[0] : null);
        if (!camera.IsAlive() || !next.IsAlive())
            return;
        bool changes = next != Live;
        bool isFirst = Live == null;
        if (changes)
            Live?.Rest();
        Live = next;
        next.Update(Follow, LookAt, Clock.Delta);
        if (changes)
            Begin(
                isFirst ? next.View : CameraView.Of(camera),
                next.View,
                isFirst ? 0 : BlendSeconds
            );
        else
            blended += Clock.Delta;
        var view = next.View;
        (IsBlending ? view.Away(distance, 1 - Eased(blended / blendSeconds)) : view).ShowIn(camera);
    }

    void Begin(CameraView present, CameraView goal, float seconds)
    {
        distance = present.From(goal);
        blendSeconds = seconds;
        blended = 0;
    }

    static float Eased(float share) => share * share * (3 - 2 * share);
}
