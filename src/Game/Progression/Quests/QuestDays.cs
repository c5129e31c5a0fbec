using System.Globalization;

namespace Ashbrand.Game.Progression;

/// <summary>Days as the quest record writes them: the same on every device, whatever its region.</summary>
static class QuestDays
{
    const string Day = "MM/dd/yyyy";

    public static string Today => Clock.Local.ToString(Day, CultureInfo.InvariantCulture);

    public static string Now => Clock.Local.ToString(CultureInfo.InvariantCulture);

    /// <summary>Whole days. An older record may be written as the region had it.</summary>
    public static int Since(string moment) =>
        TryRead(moment, out var from) ? (int)(Clock.Local - from).TotalDays : 0;

    public static bool TryRead(string text, out DateTime moment) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out moment)
        || DateTime.TryParse(text, CultureInfo.CurrentCulture, out moment);
}
