/*
 * Offers stateless maths for rounding, random points, rotation, angles, smoothing and arcs. Angles
 * given as a single float are in degrees, and `Radians` converts them just before the sine and
 * cosine are taken. The flat rotation works on x and y, while the quaternion one keeps depth. The
 * `Lerp` overloads share one frame-time rule, and the generic `Spring` splits a vector into floats
 * and moves each by itself. The curves at the end add the height from `Arc` to a straight way
 * between two points.
 */
using System.Runtime.InteropServices;

namespace Ashbrand.Game.Shell;

public static partial class MathCExtended
{
    const float Tiny = 1e-5f;

    /// <summary>
    /// Each limit works only when its flag is set. The lower one is tested first, so it wins if the
    /// limits are crossed.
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
    /// `Math.Round` throws outside 0 to 15 digits, hence the clamp. Exact halves go to the even
    /// neighbour: 2.5 with no decimals gives 2.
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
    /// Not clamped: 15 from 10..20 to 0..100 gives 50, and 25 gives 150. `a` and `b` must differ,
    /// as their difference is the divisor.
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
            // Positive when the candidate is nearer than the best so far, zero on a tie.
            float gain = MathF.Abs(closest - value) - MathF.Abs(candidate - value);
            // For a value of 2 between 1 and 3, true picks 1 and false picks 3, whatever their
            // order. Below zero a tie keeps the value that came first.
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
    /// On the rim, not inside: only the angle is random.
    /// </summary>
    public static Vector2 RandomPointOnCircle(float circleRadius)
    {
        float turn = Dice.Float(0, 2 * MathF.PI);
        return new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * circleRadius;
    }

    public static Vector3 RandomPointOnSphere(float sphereRadius)
    {
        Vector3 point;
        // Draws again when the point is almost at the centre, because a vector without length has
        // no direction and normalizing it would give NaN.
        do point = Dice.InBall();
        while (point.Length() < Tiny);
        return Vector3.Normalize(point) * sphereRadius;
    }

    public static Vector2 Vector3ToVector2(Vector3 v) => new(v.X, v.Y);

    public static Vector3 Vector2ToVector3(Vector2 v, float newZValue = 0) => new(v, newZValue);

    /// <summary>
    /// Counterclockwise with y up: (1, 0) turned by 90 becomes (0, 1).
    /// </summary>
    public static Vector2 RotateVector2(Vector2 vector, float angle)
    {
        var (sin, cos) = MathF.SinCos(Radians(angle));
        return new(vector.X * cos - vector.Y * sin, vector.X * sin + vector.Y * cos);
    }

    /// <summary>In the plane of x and y; the result has no depth.</summary>
    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, float angle)
    {
        var way = RotateVector2(Vector3ToVector2(point - pivot), angle);
        return new Vector3(pivot.X + way.X, pivot.Y + way.Y, 0);
    }

    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Vector3 angle) =>
        RotatePointAroundPivot(point, pivot, Entity.RotationOf(angle));

    /// <summary>
    /// Moves the pivot to the origin, turns, and moves back. Unlike the overload with a single
    /// angle it keeps z.
    /// </summary>
    public static Vector3 RotatePointAroundPivot(Vector3 point, Vector3 pivot, Quaternion turn) =>
        pivot + Vector3.Transform(point - pivot, turn);

    /// <summary>0 to 360, clockwise from the first to the second.</summary>
    public static float AngleBetween(Vector2 vectorA, Vector2 vectorB)
    {
        float lengths = vectorA.Length() * vectorB.Length();
        // A vector without length has no direction; leaving here avoids dividing by zero.
        if (lengths < 1e-15f)
            return 0;
        // Rounding can push the cosine slightly past 1, where `Acos` gives NaN.
        float cosine = Math.Clamp(Vector2.Dot(vectorA, vectorB) / lengths, -1, 1);
        float angle = MathF.Acos(cosine) * 180 / MathF.PI;
        // `Acos` knows only 0 to 180, so the sign of the cross product picks the side. From (1, 0)
        // to (0, -1) is 90; to (0, 1) the product is positive and the result is 270.
        return vectorA.X * vectorB.Y - vectorA.Y * vectorB.X > 0 ? 360 - angle : angle;
    }

    /// <summary>The nearest point between the two ends.</summary>
    public static Vector3 ProjectPointOnLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd)
    {
        var way = lineEnd - lineStart;
        float length = way.Length();
        // Ends that nearly coincide are not normalized; the clamp to that tiny length then keeps
        // the result at the start.
        if (length > 1e-6f)
            way /= length;
        // `way` has length 1 here, so the dot product is a distance along the line. From (0, 0, 0)
        // to (10, 0, 0), the point (12, 3, 0) gives 12, clamped to 10: the end itself.
        return lineStart + way * Math.Clamp(Vector3.Dot(point - lineStart, way), 0, length);
    }

    /// <summary>
    /// Measures to the stretch between the ends, not to an endless line.
    /// </summary>
    public static float DistanceBetweenPointAndLine(
        Vector3 point,
        Vector3 lineStart,
        Vector3 lineEnd
    ) => Vector3.Distance(point, ProjectPointOnLine(point, lineStart, lineEnd));

    /// <summary>
    /// Takes off or adds at most one turn before the limits apply: 370 becomes 10, 800 becomes 440.
    /// </summary>
    public static float ClampAngle(float angle, float minimumAngle, float maximumAngle)
    {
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
    /// Here 0 looks along x and 90 along y.
    /// </summary>
    public static Vector3 DirectionFromAngle2D(float angle, float additionalAngle)
    {
        var (sin, cos) = MathF.SinCos(Radians(angle + additionalAngle));
        return new Vector3(cos, sin, 0);
    }

    static float Radians(float degrees) => degrees * MathF.PI / 180;

    /// <summary>
    /// The ends are passed in reverse, target first, so the weight is the share of the old value
    /// that remains. Without time passed the value comes back untouched.
    /// </summary>
    public static Vector2 Lerp(Vector2 value, Vector2 target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    public static Vector3 Lerp(Vector3 value, Vector3 target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    public static Vector4 Lerp(Vector4 value, Vector4 target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Vector4.Lerp(target, value, LerpRate(rate, deltaTime));

    public static Colour Lerp(Colour value, Colour target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    public static Quaternion Lerp(
        Quaternion value,
        Quaternion target,
        float rate,
        float deltaTime
    ) => deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    /// <summary>For vectors of any length, part by part.</summary>
    public static void Spring<T>(
        ref T currentValue,
        T targetValue,
        ref T velocity,
        float damping,
        float frequency,
        float speed,
        float deltaTime
    )
        where T : unmanaged
    {
        // These spans look straight into the caller's variables, so writing to them updates the
        // value and the velocity in place.
        var values = Parts(ref currentValue);
        var targets = Parts(ref targetValue);
        var paces = Parts(ref velocity);
        for (int i = 0; i < values.Length; i++)
            Spring(ref values[i], targets[i], ref paces[i], damping, frequency, speed, deltaTime);
    }

    /// <summary>
    /// Sees the vector's memory as floats without copying. `T` must consist of floats only; other
    /// fields would be read as float bits.
    /// </summary>
    static Span<float> Parts<T>(ref T vector)
        where T : unmanaged => MemoryMarshal.Cast<T, float>(new Span<T>(ref vector));
}

public static partial class Mathc
{
    public static float Step(float x, float edge) => x >= edge ? 1 : 0;

    public static float OutSine(float baseValue, float currentLevel) =>
        MathF.Sin(currentLevel * MathF.PI * .5f) + baseValue;

    /// <summary>
    /// The added part is the level plus its power of 2.5: level 4 adds 4 + 32. A negative level
    /// gives NaN.
    /// </summary>
    public static float SquareRoot(float baseValue, float currentLevel) =>
        baseValue + currentLevel + MathF.Sqrt(MathF.Pow(currentLevel, 5));

    // The way from start to end with an arc of that height at half way. Beyond the ends the point
    // stays, but the arc goes on.

    public static Vector2 SmoothCurve(Vector2 start, Vector2 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector2.UnitY * Arc(height, t);

    public static Vector3 SmoothCurveX(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitX * Arc(height, t);

    public static Vector3 SmoothCurveY(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitY * Arc(height, t);

    public static Vector3 SmoothCurveZ(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitZ * Arc(height, t);

    /// <summary>
    /// Zero at both ends and `height` at the middle: with a height of 2, t = .25 gives 1.5. Past
    /// the ends it turns negative, -6 at t = 1.5.
    /// </summary>
    static float Arc(float height, float t) => 4 * height * (t - t * t);
}
