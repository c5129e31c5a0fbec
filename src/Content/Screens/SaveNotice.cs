using Ashbrand.Content.Interface;

namespace Ashbrand.Content.Screens;

/// <summary>One calm line at the lower edge for as long as the disk takes no saves.</summary>
public sealed class SaveNotice : Component
{
    const string Words = "Your disk takes no saves right now. Play on, we keep trying!";

    /// <summary>Above the cover, for a change of scenes is when most is saved.</summary>
    const int Order = 1001;

    Entity line = null!;

    public static void Build(Entity under)
    {
        var screen = Kit.Screen("Saving", Order);
        var line = Kit.Picture(screen, "Notice", Faces.DarkPill, Spot.Bottom(24, 1000, 72)).Entity;
        Kit.Bold(line, Words, 32, Spot.Inside(12));
        line.Shown = false;
        under.Add<SaveNotice>(notice => notice.line = line);
    }

    protected override void OnFrame()
    {
        bool isShown = Files.Trouble != null;
        if (line.Shown != isShown)
            line.Shown = isShown;
    }
}
