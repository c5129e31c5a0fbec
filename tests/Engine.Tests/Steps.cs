namespace Ashbrand.Engine.Tests;

static class Steps
{
    public const float Usual = 1 / 60f;

    public static void Frames(int count, float seconds = Usual)
    {
        for (int i = 0; i < count; i++)
            Loop.Frame(seconds);
    }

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
        Loop.Frame(Usual);
    }
}
