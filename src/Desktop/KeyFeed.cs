using Raylib_cs;

namespace Ashbrand.Desktop;

/// <summary>
/// Escape is for everybody. Other keys give upgrades away, so only who builds the game has them: with
/// `ASHBRAND_DEVELOPER=1` in the environment.
/// </summary>
static class KeyFeed
{
    const string Switch = "ASHBRAND_DEVELOPER";

    public static void Open() =>
        Keys.DeveloperSwitch = Environment.GetEnvironmentVariable(Switch) == "1";

    /// <summary>From the queue: a quick press is over before the frame looks at the key.</summary>
    public static void Feed()
    {
        for (int key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            Keys.Feed($"{(KeyboardKey)key}");
    }
}
