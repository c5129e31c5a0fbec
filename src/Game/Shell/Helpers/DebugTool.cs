/*
 * Writes log lines for developers, with colours as tags. `LogMessage` hands its text to
 * `GetMessage`, which puts the title in front and has `GetColoredMessage` turn each RGBA mark in
 * the text into a colour tag.
 */
using System.Text.RegularExpressions;

namespace Ashbrand.Game.Shell;

/// <summary>The log of the framework, for developers who switch it on in the source.</summary>
public static partial class DebugTool
{
    const bool IsEnabled = false;

    public static bool CheckEnableDebug() => IsEnabled;

    public static void LogMessage(string message)
    {
        // Comes before the formatting, so a call with the log off costs no regex work.
        if (CheckEnableDebug())
            Log.Info(DebugHelpers.GetMessage(message));
    }
}

/// <summary>Colours in log lines, as tags that log viewers know.</summary>
public static partial class DebugHelpers
{
    const string Title = "VELMOR";
    static readonly Colour titleColour = new(1, .95f, .28f);

    /// <summary>
    /// The title colour becomes FFF247FF: .95 * 255 = 242.25 rounds to 242, or F2, and .28 gives
    /// 71, or 47.
    /// </summary>
    static string Prefix => $"<color=#{GetColor(titleColour)}> <<{Title}>> </color>";

    /// <summary>RRGGBBAA.</summary>
    public static string GetColor(Colour colour) =>
        string.Concat(
            new[] { colour.R, colour.G, colour.B, colour.A }.Select(share =>
                $"{(int)MathF.Round(Math.Clamp(share, 0, 1) * 255):X2}"
            )
        );

    public static string GetPureMessage(string message, Colour colour) =>
        $"<color=#{GetColor(colour)}>{message}</color>";

    public static string GetMessage(string message) => $"{Prefix} {GetColoredMessage(message)}";

    /// <summary>"RGBA(1, 0, 0, 1)hot" colours what follows the tag.</summary>
    public static string GetColoredMessage(string message)
    {
        var tags = ColourTag().Matches(message);
        // Also makes sure that there is at least one colour to pick from below.
        if (tags.Count == 0)
            return message;
        var colours = tags.Select(ToColour).ToList();
        // The split falls just before each tag, so a tag leads its piece until it is removed. A
        // tag at the very start leaves an empty piece ahead of it, which is dropped so that the
        // first colour meets the first text.
        var pieces = UpperTag()
            .Split(message)
            .Select(piece => ColourTag().Replace(piece, ""))
            .Where(piece => piece != "");
        // "RGBA(1, 0, 0, 1)hotRGBA(0, 0, 1, 1)cold" gives "hot" in FF0000FF and "cold" in
        // 0000FFFF. The minimum keeps the index in range when there are more pieces than colours,
        // as with text ahead of a single tag.
        return string.Concat(
            pieces.Select(
                (piece, i) => GetPureMessage(piece, colours[Math.Min(i, colours.Count - 1)])
            )
        );
    }

    static Colour ToColour(Match tag)
    {
        // Groups count from 1, as group 0 is the whole tag. A share that can't be read counts as
        // 0.
        float Share(int group) => Numbers.TryRead(tag.Groups[group].Value, out float v) ? v : 0;
        return new Colour(Share(1), Share(2), Share(3), Share(4));
    }

    /// <summary>
    /// Each share starts with 0 or 1, so ".5" doesn't match; "1.5" does, and `GetColor` clamps it
    /// to 1.
    /// </summary>
    const string Numbers4 =
        @"\(([01](?:\.\d+)?), *([01](?:\.\d+)?), *([01](?:\.\d+)?), *([01](?:\.\d+)?)\)";

    [GeneratedRegex("RGBA?" + Numbers4, RegexOptions.IgnoreCase)]
    private static partial Regex ColourTag();

    // The groups would become pieces of their own.
    [GeneratedRegex("(?=RGBA" + Numbers4 + ")", RegexOptions.ExplicitCapture)]
    private static partial Regex UpperTag();
}
