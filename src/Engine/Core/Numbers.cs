using System.Globalization;

namespace Ashbrand.Engine;

/// <summary>Numbers as text and back, with '.' on every machine.</summary>
public static class Numbers
{
    const int Known = 10_000;

    /// <summary>Counters change all the time, and mostly stand at a small whole number.</summary>
    static readonly string?[] known = new string?[Known];

    /// <summary>Like ToString, but a value that rounds to nothing reads "0" and not "-0".</summary>
    public static string Text(double value, string format = "0.#####")
    {
        if (value is >= 0 and < Known && value == (int)value && format is "0" or "0.#####")
            return known[(int)value] ??= ((int)value).ToString(CultureInfo.InvariantCulture);
        string text = value.ToString(format, CultureInfo.InvariantCulture);
        bool isMinusNothing = text.StartsWith('-') && text.AsSpan().IndexOfAnyInRange('1', '9') < 0;
        return isMinusNothing ? text[1..] : text;
    }

    /// <summary>Only finite numbers count.</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value)
        && float.IsFinite(value);

    public static bool TryRead(ReadOnlySpan<char> text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    /// <summary>Halves go to the even neighbour; what is no number counts as 0.</summary>
    public static int Round(float value) =>
        float.IsNaN(value)
            ? 0
            : (int)Math.Clamp(Math.Round((double)value), int.MinValue, int.MaxValue);
}
