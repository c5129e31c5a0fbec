using System.Globalization;

namespace Ashbrand.Game.Runner;

/// <summary>A place below a parent; the angles are degrees.</summary>
public partial record struct TransformData(Vector3 Position, Vector3 Euler, Vector3 Scale)
{
    /// <summary>Writes it as "(1.00000,0.50000,-2.00000)".</summary>
    public static string Vector3ToString(Vector3 vector) =>
        $"({Text(vector.X)},{Text(vector.Y)},{Text(vector.Z)})";

    static string Text(float value) => value.ToString("0.00000", CultureInfo.InvariantCulture);

    /// <summary>Reads it with or without the brackets.</summary>
    public static bool TryRead(string text, out Vector3 vector)
    {
        vector = default;
        if (text.StartsWith('(') && text.EndsWith(')'))
            text = text[1..^1];
        var parts = text.Split(',');
        return parts.Length >= 3
            && Numbers.TryRead(parts[0], out vector.X)
            && Numbers.TryRead(parts[1], out vector.Y)
            && Numbers.TryRead(parts[2], out vector.Z);
    }
}
