namespace Ashbrand.Game.Runner;

/// A wall for a while.
public class TempWall : Component
{
    public float lifetime = 1;
    public bool activateOnStart;

    protected override void OnFirstFrame()
    {
        if (activateOnStart)
            Later(lifetime, Close);
    }

    /// Without a time of its own it stands as long as ever.
    public void DelayedClose(float overrideLifetime)
    {
        Entity.Shown = true;
        Cancel(Close);
        Later(overrideLifetime > 0 ? overrideLifetime : lifetime, Close);
    }

    public void Close() => Entity.Shown = false;
}
