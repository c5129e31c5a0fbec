/*
 * Presses the buttons of four scenes one after another and lists those that start no sound effect.
 * AudioManager tells of each start through OnSfxAudioClipStarted, which raises a counter that is
 * set back before each press.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Sounds;

public class ButtonSoundTests
{
    /// <summary>Hidden ones too: they belong to panels that open later.</summary>
    [Theory]
    [InlineData(GameModeHelper.SwordSceneName)]
    [InlineData(GameModeHelper.ShooterSceneName)]
    [InlineData(GameModeHelper.MeltSceneName)]
    [InlineData(GameModeHelper.BattleSceneName)]
    public void EveryButtonOfASceneIsHeard(string scene)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(12);
        Engine.Scenes.Load(scene);
        PlayOn(1);
        int heard = 0;
        var audio = Singleton.Get<AudioManager>()!;
        audio.OnSfxAudioClipStarted.Add(() => heard++);
        var silent = new List<string>();
        // Listed before the first press, since a press can change the scene; buttons that are gone
        // by their turn are skipped.
        var buttons = Engine
            .Scenes.Roots.SelectMany(root => root.AllBelow<Button>(hidden: true))
            .ToList();

        foreach (var button in buttons)
        {
            heard = 0;
            // One of them switches all sounds off.
            audio.DisableAudio = false;
            if (!button.IsAlive())
                continue;
            button.Press();
            if (heard == 0)
                silent.Add($"{button.Entity.Parent?.Name}/{button.Entity.Name}");
        }

        // Compared as one text, so a failure names each silent button with its parent.
        Assert.Equal("", string.Join(", ", silent));
    }
}
