/*
 * Extends many partial classes with further members: pool pulls with a placement, timer changes,
 * remote numbers and curves, list edits, easing, vector and angle maths, debug logging and type
 * lookups. There is no single flow; each group works on the state of its own class, such as the
 * timer's start time or the cached remote values. The maths helpers keep no state, though the
 * random ones draw from Dice. Callers give angles in degrees, which are turned into radians just
 * before use.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Runtime.Serialization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Ashbrand.Game.Shell;

// What the classes of this room can do and nobody asks of them.

public abstract partial class SingletonDataAsset<T>
{
    /// <summary>
    /// The catalog keeps it; without the asset there is none, and the next read looks again.
    /// </summary>
    public static T? Instance => Catalog.Load<T>();
}

public sealed partial class LocalDiskSaveManager
{
    /// <summary>
    /// Plain joining, so the path must bring its own leading slash, as those in SavePathHelper do.
    /// </summary>
    public string GetInGameSaveDataPath() => Files.Folder + path;
}

public sealed partial class LtvManager
{
    public void UpdateConversionValue(int conversionValue)
    {
        ConversionValue = conversionValue;
        Preferences.Set(ConversionKey, conversionValue);
        // Written out at once rather than left for a later flush, so the stored value keeps up
        // with the one in memory.
        Preferences.Flush();
    }
}

public sealed partial class ObjectPool<T>
{
    public int PooledCount => idle.Count;

    /// <summary>
    /// A rotation or scale that is left out stays as the plain Pull() returned it. The scale is
    /// relative to the parent.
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

public sealed partial class RemoteConfig
{
    /// <summary>
    /// Get falls back to an empty text, which fails to parse just as a malformed one does, so both
    /// give the default.
    /// </summary>
    public long GetLong(string key, long def) => long.TryParse(Get(key, ""), out long v) ? v : def;

    /// <summary>No configuration was cached when the application started.</summary>
    public bool IsFirstOpen() => isFirstOpen;

    public void SetTag(string tag) => userTag = tag;
}

public sealed partial class TamselQuendalManager
{
    /// <summary>Dollars from advertisements.</summary>
    public static void LogLtv(float revenue) => LtvManager.GetInstance().UpdateRevenue(revenue);
}

public sealed partial class VelmorTimer
{
    /// <summary>
    /// Starts the count again from now with a new goal. IsPaused and IsStopped stay as they are.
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
    /// Taking 15 from a goal of 10 leaves 0, not -5.
    /// </summary>
    public void DecreaseTargetTime(int seconds) => TargetTime = Math.Max(TargetTime - seconds, 0);

    /// <summary>Gives the player more time: less of it counts as gone.</summary>
    public void IncreaseCurrentTime(int seconds)
    {
        MoveStart(seconds);
        OnTimeIncreasedAction?.Invoke();
    }

    /// <summary>
    /// The opposite shift: with 30 seconds gone, a call with 10 makes it 40.
    /// </summary>
    public void DecreaseCurrentTime(int seconds)
    {
        MoveStart(-seconds);
        OnTimeDecreasedAction?.Invoke();
    }

    /// <summary>
    /// The time gone is now minus the start, so a later start means less of it. With the start at
    /// 100 and now at 130, moving by 10 turns 30 seconds into 20. CurrentTime is worked out here at
    /// once, so those told by the actions afterwards read the new value.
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

    public static void LogColoredValue(object value, Colour colour) =>
        LogColoredMessage($"{value}", colour);

    public static void LogColoredMessageWithType(string message, Colour colour, LogKind kind)
    {
        // Checked first, so that no text is built while debugging is off.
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
    /// <summary>
    /// Zero, negative numbers and NaN are all false.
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
        // Keyed by place, so gaps stay visible: the parts 4, x and 6 give 4 at place 0 and 6 at
        // place 2. Parts from variableCount on are ignored.
        var found = new Dictionary<int, float>();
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
        // All or nothing: one bad part leaves the whole curve untouched. The text has the time
        // first, while SetCurve takes it last.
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
        // Needs a curve of at least two keys, or the second removal throws. Keys between the ends
        // stay, so maxTime should lie beyond them to remain the end.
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
        // A negative score runs from -maxValue up to 0, another from 0 up to maxValue. With a
        // maximum of 10, a score of -3 gives a share of 0.7 and a score of 3 gives 0.3. A maximum
        // of 0 makes both ends equal, and the share is then 0 instead of a division by zero.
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
            // Draws only from place i onwards, so the places already filled stay settled. The last
            // place has nothing left to swap with, and the loop stops before it.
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

public static partial class LoadingStateHandler
{
    public static void ChangeLoadingStatus(bool isLoading)
    {
        // Set before the event, so that a listener who reads InLoadingScreen sees the new state.
        // The event is raised even when the state didn't change.
        InLoadingScreen = isLoading;
        OnLoadingStatusChanged?.Invoke(isLoading);
    }
}

public static partial class Mathc
{
    /// <summary>
    /// The value comes first and the edge second; a value right on the edge gives 1.
    /// </summary>
    public static float Step(float x, float edge) => x >= edge ? 1 : 0;

    /// <summary>
    /// Rises from baseValue at level 0 to baseValue + 1 at level 1. The level isn't clamped, so the
    /// sine falls again after that and is back at baseValue at 2.
    /// </summary>
    public static float OutSine(float baseValue, float currentLevel) =>
        MathF.Sin(currentLevel * MathF.PI * .5f) + baseValue;

    /// <summary>
    /// Adds the level and its power of 2.5: level 4 adds 4 and the root of 1024, which is 32, so 36
    /// in all. A negative level gives NaN.
    /// </summary>
    public static float SquareRoot(float baseValue, float currentLevel) =>
        baseValue + currentLevel + MathF.Sqrt(MathF.Pow(currentLevel, 5));

    /// <summary>
    /// The straight way from start to end, pushed aside by Arc. The three variants below differ
    /// only in the axis of the push.
    /// </summary>
    public static Vector2 SmoothCurve(Vector2 start, Vector2 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector2.UnitY * Arc(height, t);

    public static Vector3 SmoothCurveX(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitX * Arc(height, t);

    public static Vector3 SmoothCurveY(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitY * Arc(height, t);

    public static Vector3 SmoothCurveZ(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitZ * Arc(height, t);

    /// <summary>
    /// A parabola that is 0 at both ends and reaches the full height at t = 0.5; at t = 0.25 it is
    /// 0.75 of the height. Outside 0 to 1 it turns to the other side.
    /// </summary>
    static float Arc(float height, float t) => 4 * height * (t - t * t);
}

public static partial class MathCExtended
{
    /// <summary>
    /// A bound counts only when its flag is set: with clampMin off, -5 passes through a range of 0
    /// to 10.
    /// </summary>
    public static float Clamp(float value, float min, float max, bool clampMin, bool clampMax)
    {
        if (clampMin && value < min)
            return min;
        return clampMax && value > max ? max : value;
    }

    /// <summary>Towards zero.</summary>
    public static float RoundToNearestHalf(float a) => a - a % .5f;

    /// <summary>
    /// Math.Round throws for digits outside 0 to 15, hence the clamp. Halves go to the even
    /// neighbour, so 2.5 with no decimals gives 2.
    /// </summary>
    public static float RoundToDecimal(float value, int numberOfDecimals) =>
        (float)Math.Round((double)value, Math.Clamp(numberOfDecimals, 0, 15));

    public static Vector3 RoundVector3(Vector3 v) =>
        new(MathF.Round(v.X), MathF.Round(v.Y), MathF.Round(v.Z));

    public static int Sum(params ReadOnlySpan<int> thingsToAdd)
    {
        int sum = 0;
        foreach (int thing in thingsToAdd)
            sum += thing;
        return sum;
    }

    /// <summary>Never past the goal.</summary>
    public static float Approach(float from, float to, float amount) =>
        from < to ? Math.Min(from + amount, to) : Math.Max(from - amount, to);

    /// <summary>
    /// Maps a to c and b to d in a straight line: 5 from 0..10 to 0..100 gives 50. The result isn't
    /// clamped, and a must differ from b, or the division has a zero below it.
    /// </summary>
    public static float Remap(float x, float a, float b, float c, float d) =>
        (x - a) / (b - a) * (d - c) + c;

    /// <summary>
    /// The nearest of the values; of two at the same distance the smaller one, or the larger.
    /// </summary>
    public static float RoundToClosest(
        float value,
        ReadOnlySpan<float> possibleValues,
        bool pickSmallestDistance = false
    )
    {
        if (possibleValues.IsEmpty)
            return 0;
        float closest = possibleValues[0];
        foreach (float candidate in possibleValues[1..])
        {
            // Positive when the candidate is nearer than the best so far.
            float gain = MathF.Abs(closest - value) - MathF.Abs(candidate - value);
            // The comparison binds before the equality, so on a tie the flag picks the smaller
            // value and its absence the larger: for 2 among 1 and 3 that is 1 with the flag and 3
            // without. For a negative value the entry found first stays.
            bool winsTie = value >= 0 && candidate < closest == pickSmallestDistance;
            if (gain > 0 || gain == 0 && candidate != closest && winsTie)
                closest = candidate;
        }
        return closest;
    }

    public static int RollADice(int numberOfSides) => Dice.Int(1, numberOfSides + 1);

    public static bool Chance(int percent) => Dice.Int(0, 100) <= percent;

    public static Vector2 RandomVector2(Vector2 minimum, Vector2 maximum) =>
        new(Dice.Float(minimum.X, maximum.X), Dice.Float(minimum.Y, maximum.Y));

    public static Vector3 RandomVector3(Vector3 minimum, Vector3 maximum) =>
        new(
            Dice.Float(minimum.X, maximum.X),
            Dice.Float(minimum.Y, maximum.Y),
            Dice.Float(minimum.Z, maximum.Z)
        );

    /// <summary>
    /// On the rim, not inside: only the angle is drawn.
    /// </summary>
    public static Vector2 RandomPointOnCircle(float circleRadius)
    {
        float turn = Dice.Float(0, 2 * MathF.PI);
        return new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * circleRadius;
    }

    public static Vector3 RandomPointOnSphere(float sphereRadius)
    {
        Vector3 point;
        // A point almost at the centre is drawn again, because normalizing a zero vector gives
        // NaN.
        do point = Dice.InBall();
        while (point.Length() < Tiny);
        return Vector3.Normalize(point) * sphereRadius;
    }

    public static Vector2 Vector3ToVector2(Vector3 v) => new(v.X, v.Y);

    public static Vector3 Vector2ToVector3(Vector2 v, float newZValue = 0) => new(v, newZValue);

    /// <summary>
    /// Counter-clockwise with y upwards: (1, 0) turned by 90 becomes (0, 1).
    /// </summary>
    public static Vector2 RotateVector2(Vector2 vector, float angle)
    {
        var (sin, cos) = MathF.SinCos(Radians(angle));
        return new(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }

    /// <summary>In the plane of x and y; the result has no depth.</summary>
    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, float angle)
    {
        // The offset from the pivot is turned, not the point: (2, 0) around (1, 0) by 90 has the
        // offset (1, 0), which becomes (0, 1), and the result is (1, 1).
        var way = RotateVector2(Vector3ToVector2(point - pivot), angle);
        return new Vector3(pivot.X + way.X, pivot.Y + way.Y, 0);
    }

    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Vector3 angle) =>
        RotatePointAroundPivot(point, pivot, Entity.RotationOf(angle));

    /// <summary>
    /// Turns in space, so unlike the overload with a single angle it keeps the depth.
    /// </summary>
    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Quaternion turn) =>
        pivot + Vector3.Transform(point - pivot, turn);

    /// <summary>0 to 360, clockwise from the first to the second.</summary>
    public static float AngleBetween(Vector2 vectorA, Vector2 vectorB)
    {
        // A vector without length has no direction, so the answer is 0 and the division below is
        // skipped.
        float lengths = vectorA.Length() * vectorB.Length();
        if (lengths < 1e-15f)
            return 0;
        // Rounding can push the quotient just past 1, where Acos would give NaN.
        float cosine = Math.Clamp(Vector2.Dot(vectorA, vectorB) / lengths, -1, 1);
        float angle = MathF.Acos(cosine) * 180 / MathF.PI;
        // Acos knows only 0 to 180; the sign of the cross product tells the side. From (1, 0) to
        // (0, 1) it is positive, so 90 becomes 270.
        return vectorA.X * vectorB.Y - vectorA.Y * vectorB.X > 0 ? 360 - angle : angle;
    }

    /// <summary>The nearest point between the two ends.</summary>
    public static Vector3 ProjectPointOnLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd)
    {
        var way = lineEnd - lineStart;
        float length = way.Length();
        // When the ends nearly meet, the way isn't normalized, but the clamp to the tiny length
        // still keeps the result at the start.
        if (length > 1e-6f)
            way /= length;
        return lineStart + way * Math.Clamp(Vector3.Dot(point - lineStart, way), 0, length);
    }

    /// <summary>
    /// Measured to the stretch between the ends, not to an endless line: (5, 0, 0) is 2 away from
    /// the stretch between the origin and (3, 0, 0).
    /// </summary>
    public static float DistanceBetweenPointAndLine(
        Vector3 point,
        Vector3 lineStart,
        Vector3 lineEnd
    ) => Vector3.Distance(point, ProjectPointOnLine(point, lineStart, lineEnd));

    public static float ClampAngle(float angle, float minimumAngle, float maximumAngle)
    {
        // Takes off one turn at most, before the limits apply: 400 within 0 to 90 becomes 40,
        // while 800 becomes 440 and then 90.
        if (angle < -360)
            angle += 360;
        if (angle > 360)
            angle -= 360;
        return Math.Min(Math.Max(angle, minimumAngle), maximumAngle);
    }

    /// <summary>On the ground: 0 looks along z, 90 along x.</summary>
    public static Vector3 DirectionFromAngle(float angle, float additionalAngle)
    {
        var (sin, cos) = MathF.SinCos(Radians(angle + additionalAngle));
        return new Vector3(sin, 0, cos);
    }

    /// <summary>
    /// In the plane of x and y: 0 points along x and 90 along y, so it starts from another axis
    /// than DirectionFromAngle.
    /// </summary>
    public static Vector3 DirectionFromAngle2D(float angle, float additionalAngle)
    {
        var (sin, cos) = MathF.SinCos(Radians(angle + additionalAngle));
        return new Vector3(cos, sin, 0);
    }

    static float Radians(float degrees) => degrees * MathF.PI / 180;
}

public static partial class PublisherExtension
{
    /// <summary>
    /// A key found in longs is answered from there, and defaultValue isn't looked at.
    /// </summary>
    public static long GetRemoteLong(string key, long defaultValue) =>
        longs.TryGetValue(key, out long known)
            ? known
            : Keep(longs, key, Config.GetLong(key, defaultValue));
}

public static partial class ReflectionHelper
{
    /// <summary>Every class of the type's own assembly that can stand for it.</summary>
    public static IEnumerable<Type> GetImplementationTypesOf(Type type) =>
        type.Assembly.GetTypes().Where(other => !other.IsInterface && type.IsAssignableFrom(other));
}

public static partial class Singleton
{
    /// <summary>One instance of every class that can stand for a `T`.</summary>
    public static IEnumerable<T> GetImplementationsOf<T>()
        where T : class
    {
        // Filed under typeof(T), so the cast holds. Callers get the kept list itself, and a change
        // to it reaches them all.
        if (implementations.TryGetValue(typeof(T), out var known))
            return (List<T>)known;
        // Each class found must be concrete and have a public constructor without parameters;
        // otherwise CreateInstance throws and nothing is kept.
        var made = ReflectionHelper
            .GetImplementationTypesOf(typeof(T))
            .Select(type => (T)Activator.CreateInstance(type)!)
            .ToList();
        implementations.Add(typeof(T), made);
        return made;
    }

    public static void Remove<T>()
        where T : class => engineObjects.Remove(typeof(T));
}

public static partial class TypeExtensions
{
    /// <summary>Whether a `T` can be used where the type is expected.</summary>
    public static bool CheckIfImplements<T>(this Type type) => type.IsAssignableFrom(typeof(T));
}

public static partial class Utils
{
    /// <summary>
    /// Path.Join adds a separator only when neither side has one, and it keeps the folder even if
    /// the name starts with a slash.
    /// </summary>
    public static string GetFullPath(string filename) => Path.Join(Files.Folder, filename);
}

public static partial class VelmorObjectHelper
{
    /// <summary>True when the class ever had somebody in this scene.</summary>
    public static bool TryToGetObjCount<T>(out int count)
        where T : class, IVelmorObject
    {
        bool isKnown = tables.TryGetValue(typeof(T), out var table);
        count = table?.Count ?? 0;
        return isKnown;
    }

    public static bool TryToGetObjList<T>([NotNullWhen(true)] out List<T>? list)
        where T : class, IVelmorObject
    {
        // A new list, so the caller can change it, or walk it while objects come and go.
        list = tables.TryGetValue(typeof(T), out var table) ? [.. table.Values.Cast<T>()] : null;
        return list != null;
    }
}
