/*
 * Checks that the sound switch outlives its manager: Open builds two SettingsManager instances
 * with separate buttons and labels, so the state the second one shows has to come from what the
 * first one stored in Preferences.
 */
using Ashbrand.Game.Presentation;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Presentation;

public class SettingsTests
{
    [Fact]
    public void SwitchesAreRemembered()
    {
        Loop.Reset();
        var settings = Open();
        settings.SetButtonStatusOnInitialize(null, null);
        Assert.Equal("OPEN", settings.soundButtonText!.Text);
        int writes = Preferences.Writes;
        settings.soundButton!.Press();
        Assert.Equal("CLOSED", settings.soundButtonText.Text);
        Assert.Equal(writes + 1, Preferences.Writes);

        var later = Open();
        later.SetButtonStatusOnInitialize(null, null);
        Assert.Equal((true, false), (later.SoundDisabled, later.MusicDisabled));
        later.soundButton!.Press();
        Assert.Equal("OPEN", later.soundButtonText!.Text);
        // The second argument is the value for a missing key, so reading 0 and not 7 shows that
        // the opened switch was stored too.
        Assert.Equal(0, Preferences.GetInt("VelmorPlayerSound", 7));
    }

    static SettingsManager Open()
    {
        var button = Entity.New("sound");
        return Manager<SettingsManager>(it =>
        {
            it.soundButton = button.Add<Button>();
            it.soundButtonText = button.Add<Label>();
        });
    }
}
