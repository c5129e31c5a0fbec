/*
 * Collects small helpers around pooling, timing, logging, remote settings, curves and list order.
 * Pulling from the pool with a placement goes through the plain `Pull()` and then moves what it
 * got. The timer keeps a start moment and works out the time gone from it, so gaining or losing
 * time means moving that start. Remote texts are split into parts and read as numbers, and parts
 * that cannot be read change nothing. Coloured logging asks `CheckEnableDebug` before anything is
 * written.
 */
namespace Ashbrand.Game.Shell;

public sealed partial class ObjectPool<T>
{
    /// <summary>
    /// Counts what waits in `idle`, not what has been handed out.
    /// </summary>
    public int PooledCount => idle.Count;

    /// <summary>
    /// A rotation or scale left out keeps whatever the pulled entity already has, so a caller that
    /// needs a known one must pass it.
    /// </summary>
    public T Pull(Vector3 position, Quaternion? rotation = null, Vector3? scale = null)
    {
        var pooled = Pull();
        pooled.Entity.Position = position;
        if (rotation is { } turn)
            pooled.Entity.Rotation = turn;
        if (scale is { } size)
            pooled.Entity.LocalScale = size;
        return pooled;
    }

    public Entity PullEngineObject() => Pull().Entity;

    public Entity PullEngineObject(
        Vector3 position,
        Quaternion? rotation = null,
        Vector3? scale = null
    ) => Pull(position, rotation, scale).Entity;
}

public sealed partial class VelmorTimer
{
    /// <summary>
    /// Raised by `IncreaseCurrentTime` after the new time is set; `IncreaseTargetTime` does not
    /// raise it.
    /// </summary>
    public Action? OnTimeIncreasedAction { get; set; }
    public Action? OnTimeDecreasedAction { get; set; }

    /// <summary>
    /// Starts the count again from now. `IsPaused` and `IsStopped` stay as they are.
    /// </summary>
    public void ResetTargetTime(int seconds)
    {
        startTime = Clock.Now;
        CurrentTime = 0;
        TargetTime = seconds;
    }

    public void Pause(bool status) => IsPaused = status;

    /// <summary>Ends the count early; its end is still told.</summary>
    public void StopTimer() => IsStopped = true;

    public void SetTickRate(float tick) => TickRate = tick;

    public void IncreaseTargetTime(int seconds) => TargetTime += seconds;

    /// <summary>
    /// Stops at zero: a target of 10 less 15 seconds gives 0.
    /// </summary>
    public void DecreaseTargetTime(int seconds) => TargetTime = Math.Max(TargetTime - seconds, 0);

    /// <summary>Gives the player more time: less of it counts as gone.</summary>
    public void IncreaseCurrentTime(int seconds)
    {
        MoveStart(seconds);
        OnTimeIncreasedAction?.Invoke();
    }

    /// <summary>
    /// Takes time from the player: the start moves back, so more counts as gone.
    /// </summary>
    public void DecreaseCurrentTime(int seconds)
    {
        MoveStart(-seconds);
        OnTimeDecreasedAction?.Invoke();
    }

    /// <summary>
    /// With the clock at 100 and a start of 70, 30 seconds are gone; moving by 10 puts the start at
    /// 80 and leaves 20. `CurrentTime` is set at once so that the callbacks see the new value.
    /// </summary>
    void MoveStart(int seconds)
    {
        startTime += seconds;
        CurrentTime = Clock.Now - startTime;
    }
}

public static partial class DebugHelpers
{
    public static string GetMessage(string message, Colour colour) =>
        Prefix + GetPureMessage(message, colour);
}

public static partial class DebugTool
{
    public static void LogColoredMessage(string message, Colour colour)
    {
        if (CheckEnableDebug())
            Log.Info(DebugHelpers.GetMessage(message, colour));
    }

    /// <summary>
    /// The value becomes text before the debug check, so its formatting is paid for even when
    /// logging is off.
    /// </summary>
    public static void LogColoredValue(object value, Colour colour) =>
        LogColoredMessage($"{value}", colour);

    /// <summary>
    /// A kind other than `Error` or `Warning` is logged as information.
    /// </summary>
    public static void LogColoredMessageWithType(string message, Colour colour, LogKind kind)
    {
        if (!CheckEnableDebug())
            return;
        string text = DebugHelpers.GetMessage(message, colour);
        if (kind == LogKind.Error)
            Log.Error(text);
        else if (kind == LogKind.Warning)
            Log.Warning(text);
        else
            Log.Info(text);
    }
}

public static partial class GeneralHelper
{
    const float ScaleSeconds = .2f;

    /// <summary>
    /// Zero, negative numbers and NaN give false.
    /// </summary>
    public static bool ConvertToBool(float value) => value > 0;

    /// <summary>
    /// The numbers of a remote list by place. A place without a number stays out, and its reader
    /// goes on with a default of its own.
    /// </summary>
    public static Dictionary<int, float> SetRemoteVariables(
        string remoteKey,
        int variableCount,
        string overrideDefault = ""
    )
    {
        var parts = PublisherExtension
            .GetRemoteString(remoteKey, overrideDefault)
            .Split(VariableSeparator);
        var found = new Dictionary<int, float>();
        // Ends at the shorter of the two counts, so surplus parts are ignored and a short list is
        // not overrun. Parts "3", "x", "5" with a count of 3 give 0 → 3 and 2 → 5; the key stays
        // the original place.
        for (int i = 0; i < Math.Min(variableCount, parts.Length); i++)
            if (Numbers.TryRead(parts[i], out float number))
                found[i] = number;
        return found;
    }

    /// <summary>From "maxTime,minValue,maxValue"; another text leaves the curve as it is.</summary>
    public static void SetRemoteCurve(string remoteKey, Curve curve, string overrideDefault = "")
    {
        var parts = PublisherExtension
            .GetRemoteString(remoteKey, overrideDefault)
            .Split(VariableSeparator);
        // All three numbers must be read before the curve is touched, so it is never half changed.
        if (
            parts.Length == 3
            && Numbers.TryRead(parts[0], out int maxTime)
            && Numbers.TryRead(parts[1], out float minValue)
            && Numbers.TryRead(parts[2], out float maxValue)
        )
            SetCurve(curve, minValue, maxValue, maxTime);
    }

    /// <summary>Replaces the ends of the curve.</summary>
    public static void SetCurve(Curve curve, float minValue, float maxValue, int maxTime)
    {
        // The curve needs at least two keys. Keys between the ends stay, and the last index is
        // worked out after the first removal has shortened the list.
        curve.Keys.RemoveAt(0);
        curve.Keys.RemoveAt(curve.Keys.Count - 1);
        curve.Add(0, minValue);
        curve.Add(maxTime, maxValue);
    }

    /// <summary>The curve at the whole number below the time.</summary>
    public static float GetCurveValue(Curve curve, float time) =>
        curve.At((int)Math.Min(time, curve.LastTime));

    /// <summary>Grows something with a score that may be negative.</summary>
    public static void UpdateScale(Entity? target, float score, float maxValue, Curve scaleCurve)
    {
        if (!target.IsAlive())
            return;
        // A negative score runs from `-maxValue` to 0, another from 0 to `maxValue`. With a
        // maximum of 8, a score of 2 gives a share of .25 and -2 gives .75. A maximum of 0 makes
        // both ends equal, and the share is then 0 instead of a division by zero.
        float from = score < 0 ? -maxValue : 0;
        float to = score < 0 ? 0 : maxValue;
        float share = from == to ? 0 : Math.Clamp((score - from) / (to - from), 0, 1);
        Tween.Scale(target, scaleCurve.At(share), ScaleSeconds);
    }

    public static void ChangeFogColor(Colour colour) => World.Fog = colour;
}

public static partial class ListExtensions
{
    public static void VlShuffle<T>(this IList<T> list)
    {
        for (int i = 0; i < list.Count - 1; i++)
        {
            // Picks from the places not yet settled, `i` itself included. With 5 items and `i` at
            // 3 the offset must be 0 or 1, so this relies on `Dice.Int` leaving out its upper
            // bound.
            int other = i + Dice.Int(0, list.Count - i);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static void VlAddToFront<T>(this IList<T> list, T item) => list.Insert(0, item);

    /// <summary>The first `item` must be in the list.</summary>
    public static void VlAddBeforeOf<T>(this IList<T> list, T item, T newItem) =>
        list.Insert(list.IndexOf(item), newItem);

    /// <summary>At the front when `item` is not in the list.</summary>
    public static void VlAddAfterOf<T>(this IList<T> list, T item, T newItem) =>
        list.Insert(list.IndexOf(item) + 1, newItem);
}
