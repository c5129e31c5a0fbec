namespace Ashbrand.Game.Runner;

/// <summary>A wall for a while. Nobody calls it.</summary>
public sealed class TempWall : Component
{
    public float lifetime = 1;
    public bool activateOnStart;

    protected override void OnFirstFrame()
    {
        if (activateOnStart)
            Later(lifetime, Close);
    }

    /// <summary>Without a time of its own it stands as long as ever.</summary>
    public void DelayedClose(float overrideLifetime)
    {
        Entity.Shown = true;
        Cancel(Close);
        Later(overrideLifetime > 0 ? overrideLifetime : lifetime, Close);
    }

    public void Close() => Entity.Shown = false;
}
