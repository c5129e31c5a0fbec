namespace Ashbrand.Engine;

public enum TweenPhase
{
    Frame,
    Step,
    Late,
}

public enum Ease
{
    OutQuad,
    Linear,
    InQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InOutElastic,
    OutFlash,
}

/// A change over time. Without other words it eases out and runs on game time.
public class Tween
{
    public bool IsRunning { get; protected set; }
    public float Seconds { get; protected set; }

    public Action? Started { get; set; }
    public Action? Updated { get; set; }
    public Action? Done { get; set; }
    public Action? Ended { get; set; }

    public static Tween Value(float from, float to, float seconds, Action<float> set) =>
        throw new NotImplementedException();

    public static Tween Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set) =>
        throw new NotImplementedException();

    public static Tween Value(Colour from, Colour to, float seconds, Action<Colour> set) =>
        throw new NotImplementedException();

    public static Tween Move(Entity entity, Vector3 to, float seconds) =>
        throw new NotImplementedException();

    public static Tween MoveLocal(Entity entity, Vector3 to, float seconds) =>
        throw new NotImplementedException();

    public static Tween MoveX(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween MoveY(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween MoveZ(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween MoveLocalX(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween MoveLocalY(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween MoveLocalZ(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween Scale(Entity entity, Vector3 to, float seconds) =>
        throw new NotImplementedException();

    public static Tween Scale(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween ScaleX(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween ScaleY(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween ScaleZ(Entity entity, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween Turn(Entity entity, Vector3 toAngles, float seconds) =>
        throw new NotImplementedException();

    public static Tween TurnLocal(Entity entity, Vector3 toAngles, float seconds) =>
        throw new NotImplementedException();

    public static Tween Fade(Group group, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween Fade(Picture picture, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween Fill(Picture picture, float to, float seconds) =>
        throw new NotImplementedException();

    public static Tween Jump(Entity entity, Vector3 end, float height, int hops, float seconds) =>
        throw new NotImplementedException();

    public static Tween JumpLocal(
        Entity entity,
        Vector3 end,
        float height,
        int hops,
        float seconds
    ) => throw new NotImplementedException();

    public static Tween PunchScale(
        Entity entity,
        Vector3 vector,
        float seconds,
        int swings = 10,
        float elasticity = 1
    ) => throw new NotImplementedException();

    public static Tween PunchPosition(
        Entity entity,
        Vector3 vector,
        float seconds,
        int swings = 10,
        float elasticity = 1
    ) => throw new NotImplementedException();

    public static Tween PunchAngles(
        Entity entity,
        Vector3 vector,
        float seconds,
        int swings = 10,
        float elasticity = 1
    ) => throw new NotImplementedException();

    public static Tween ShakePosition(
        Entity entity,
        float seconds,
        Vector3 strength,
        int swings = 10,
        float randomness = 90,
        bool fading = true
    ) => throw new NotImplementedException();

    public static Tween ShakeAngles(
        Entity entity,
        float seconds,
        Vector3 strength,
        int swings = 10,
        float randomness = 90,
        bool fading = true
    ) => throw new NotImplementedException();

    public static Tween ShakeScale(
        Entity entity,
        float seconds,
        Vector3 strength,
        int swings = 10,
        float randomness = 90,
        bool fading = true
    ) => throw new NotImplementedException();

    /// Delays run on real time unless told otherwise.
    public static Tween Delay(float seconds, Action action) => throw new NotImplementedException();

    /// Stops everything without `Done`.
    public static void StopAll() { }

    /// A hint, never a limit.
    public static void Reserve(int tweens, int sequences) { }
}

/// What can be said to a tween in one line; all of it may be said to none.
public static class TweenWords
{
    public static T With<T>(this T tween, Ease ease)
        where T : Tween => throw new NotImplementedException();

    public static T With<T>(this T tween, Curve curve)
        where T : Tween => throw new NotImplementedException();

    public static T On<T>(this T tween, TweenPhase phase)
        where T : Tween => throw new NotImplementedException();

    public static T GameTime<T>(this T tween)
        where T : Tween => throw new NotImplementedException();

    public static T RealTime<T>(this T tween)
        where T : Tween => throw new NotImplementedException();

    public static T After<T>(this T tween, float seconds)
        where T : Tween => throw new NotImplementedException();

    public static T FromNow<T>(this T tween)
        where T : Tween => throw new NotImplementedException();

    public static T WhenDone<T>(this T tween, Action action)
        where T : Tween => throw new NotImplementedException();

    /// Leaves everything where it is.
    public static void Stop(this Tween? tween) => throw new NotImplementedException();

    /// Jumps to the end value.
    public static void Finish(this Tween? tween) => throw new NotImplementedException();
}

/// Tweens one after another and side by side.
public sealed class Sequence : Tween
{
    public static Sequence New() => throw new NotImplementedException();

    public Sequence Then(Tween tween) => throw new NotImplementedException();

    public Sequence With(Tween tween) => throw new NotImplementedException();

    public Sequence Wait(float seconds) => throw new NotImplementedException();

    public Sequence Do(Action action) => throw new NotImplementedException();

    public Sequence Repeat(int plays) => throw new NotImplementedException();
}

static class Tweens
{
    public static void Run(TweenPhase phase) { }

    public static void ForgetRemoved() { }
}
