using System.Globalization;
using Ashbrand.LongEvening;

// Plays for hours of the game's time in an open window, faster than real time, through all rooms. Before and after it
// photographs every screen of the same saved games, and says how much of each picture differs:
// dotnet run -c Release --project tools/LongEvening -- 2 evening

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
foreach (string screen in before.Screens)
    Console.WriteLine($"{screen, -12}{before.DifferenceTo(after, screen), 6:0.0} %");
Console.WriteLine($"{window.Errors} errors");
return window.Errors == 0 ? 0 : 1;
