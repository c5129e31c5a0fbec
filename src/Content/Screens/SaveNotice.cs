using Ashbrand.Content.Interface;

namespace Ashbrand.Content.Screens;

/// <summary>
/// One calm line at the lower edge says when the disk takes no saves any more, and when it does again. It goes
/// by itself.
/// </summary>
public sealed class SaveNotice : Component
{
    const string Refused = "Your disk takes no saves right now. Play on, we keep trying!";
    const string Saved = "Your disk takes saves again. Everything is safe!";

    /// <summary>Above the cover, for a change of scenes is when most is saved.</summary>
    const int Order = 1001;

    /// <summary>For who first has to come out of a tight spot of the road.</summary>
    const float Seconds = 8;

    /// <summary>What the player heard last, also in another scene.</summary>
    static bool isTrouble;
    static float end;

    Entity line = null!;
    Label words = null!;

    public static void Build(Entity under)
    {
        var screen = Kit.Screen("Saving", Order);
        var line = Kit.Picture(screen, "Notice", Faces.DarkPill, Spot.Bottom(60, 1000, 72)).Entity;
        var words = Kit.Bold(line, "", 32, Spot.Inside(12));
        line.Shown = false;
        under.Add<SaveNotice>(notice => (notice.line, notice.words) = (line, words));
    }

    protected override void OnFrame()
    {
        if (isTrouble != (Files.Trouble != null))
        {
            isTrouble = !isTrouble;
            end = Clock.RealNow + Seconds;
        }
        bool isShown = Clock.RealNow < end;
        if (isShown)
            words.Text = isTrouble ? Refused : Saved;
        if (line.Shown != isShown)
            line.Shown = isShown;
    }

    [OnReset]
    static void Clear()
    {
        isTrouble = false;
        end = 0;
    }
}
