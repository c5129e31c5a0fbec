namespace Ashbrand.Engine;

/// What a routine waits for; null means the next frame.
public abstract class Wait
{
    public static readonly Wait Step = null!;
    public static readonly Wait FrameEnd = null!;

    public static Wait Seconds(float seconds) => throw new NotImplementedException();

    public static Wait RealSeconds(float seconds) => throw new NotImplementedException();

    public static Wait Until(Func<bool> test) => throw new NotImplementedException();

    public static Wait For(Routine routine) => throw new NotImplementedException();
}

/// A chain of steps with waits between them.
public sealed class Routine
{
    public bool IsDone { get; internal set; }

    public void Stop() => throw new NotImplementedException();
}

/// Runs routines and awaited waits.
static class Waiting
{
    public static void InstallContext() { }

    public static Routine Start(Component owner, IEnumerator<Wait?> steps) =>
        throw new NotImplementedException();

    public static Routine Start(Entity owner, IEnumerator<Wait?> steps) =>
        throw new NotImplementedException();

    public static void StopAll(Component owner) { }

    public static void StopBelow(Entity entity) { }

    public static void RunStep() { }

    public static void RunFrame() { }

    public static void RunFrameEnd() { }
}
