namespace Ashbrand.Engine.Tests;

static class Steps
{
    /// <summary>Does something in the `OnFrame` of the next frame only, and runs that frame.</summary>
    public static void InFrame(Action action)
    {
        Entity
            .New("Once")
            .Add<Probe>(probe =>
                probe.Frame = () =>
                {
                    probe.Entity.Remove();
                    action();
                }
            );
        Loop.Frame(FrameSeconds);
    }
}
