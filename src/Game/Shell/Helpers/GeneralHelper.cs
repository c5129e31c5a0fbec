namespace Ashbrand.Game.Shell;

/// <summary>Tuning texts ("1,5,5") as numbers, and small looks that several rooms share.</summary>
public static class GeneralHelper
{
    public const char ItemSeparator = '/';
    public const char VariableSeparator = ',';

    const float ScaleSeconds = .2f;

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
        float from = score < 0 ? -maxValue : 0;
        float to = score < 0 ? 0 : maxValue;
        float share = from == to ? 0 : Math.Clamp((score - from) / (to - from), 0, 1);
        Tween.Scale(target, scaleCurve.At(share), ScaleSeconds);
    }

    public static Tween ShakeScale(Entity shakeRoot, float duration, float str, float randomness)
    {
        var shake = Tween.ShakeScale(shakeRoot, duration, new Vector3(str), 10, randomness);
        shake.Ended += () => shakeRoot.LocalScale = Vector3.One;
        return shake;
    }

    public static void ChangeSkybox(Sky? sky)
    {
        if (sky != null)
            World.Sky = sky;
    }

    public static void ChangeFogColor(Colour colour) => World.Fog = colour;
}
