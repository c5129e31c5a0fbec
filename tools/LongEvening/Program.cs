using System.Globalization;
using Ashbrand.LongEvening;

// Plays for hours of the game's time in an open window, faster than real time, through all rooms. Before and
// after it photographs every screen of the same saved games, and says how much of each picture differs. It
// fails when one is no longer the same, or something went wrong:
// dotnet run -c Release --project tools/LongEvening -- 2 evening

// Percent of a picture. Most moves by itself in the arena, where 14 differ between two visits.
const double MostMoving = 25;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args is not [var hours, var folder] || !float.TryParse(hours, out float length))
{
    Console.Error.WriteLine("LongEvening <hours> <folder for the pictures>");
    return 2;
}
using var window = new OpenWindow();
var before = new ScreenTour(window, Path.Combine(folder, "before"));
before.Go();
new Player(window, length * 3600).Play();
var after = new ScreenTour(window, Path.Combine(folder, "after"));
after.Go();
int changed = 0;
foreach (string screen in before.Screens.Union(after.Screens))
{
    double difference = before.DifferenceTo(after, screen);
    bool isSame = difference <= MostMoving;
    changed += isSame ? 0 : 1;
    Console.WriteLine($"{screen, -12}{difference, 6:0.0} %{(isSame ? "" : " CHANGED")}");
}
Console.WriteLine($"{changed} screens changed, {window.Errors} errors");
return changed + window.Errors == 0 ? 0 : 1;
