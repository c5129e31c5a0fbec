/*
 * Checks the interface kit through real layout and input: a settings window that is clicked, a
 * window copied from a template, and whole scenes drawn frame by frame. Places are read only after
 * some frames have run, as the layout needs them.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Tests.Interface;

public class KitTests
{
    static void Click(Button button)
    {
        // The press and the release both go to the button's present centre, and the frames after
        // them let the interface respond.
        var middle = button.Get<Area>()!.Rect.Centre;
        Pointer.Feed(0, middle, true);
        Pointer.Feed(0, middle, false);
        Frames(2);
    }

    [Fact]
    public void TheSettingsWindowSwitchesAndCloses()
    {
        Loop.Reset();
        GameContent.Register();
        var settings = Entity.New("Settings").Add<SettingsManager>();
        SettingsScreen.Build(settings);
        settings.Construct();
        settings.OpenWindow();
        Frames(30);
        var word = settings.musicButtonText!;
        var button = settings.musicButton!.Get<Area>()!;
        // The word stands left of the button's centre while music is on and right of it when off,
        // so the click must move it as well as change it.
        Assert.True(word.Get<Area>()!.Rect.Centre.X < button.Rect.Centre.X);

        Click(settings.musicButton!);
        Assert.True(settings.MusicDisabled);
        Assert.Equal("CLOSED", word.Text);
        Assert.True(word.Get<Area>()!.Rect.Centre.X > button.Rect.Centre.X);

        Click(settings.exitButton!);
        Assert.False(settings.panel!.Shown);
    }

    [Fact]
    public void ACopiedWindowLooksLikeItsTemplate()
    {
        Loop.Reset();
        GameContent.Register();
        Catalog.Template(
            "Offer",
            () =>
            {
                var panel = Kit.Window("Offer", "OFFER", Spot.Middle(800, 900));
                var buy = Kit.PriceButton(panel.Paper!, "900", Spot.Bottom(200, 400, 150));
                buy.Usable = false;
                return panel.Screen!;
            }
        );
        var panel = Catalog.Load<Entity>("Offer")!.Copy().Below<Panel>()!;
        Frames(30);
        // Centred in 1080 by 1920: (1080 - 800) / 2 = 140 and (1920 - 900) / 2 = 510.
        Assert.Equal(new Rect(140, 510, 800, 900), panel.Get<Area>()!.Rect);
        // The button was made unusable in the template; the pale red of its label shows that the
        // copy has kept this.
        Assert.Equal(Palette.PaleRed, panel.Paper!.Below<Label>()!.Colour);
    }

    [Theory]
    [InlineData("Kit")]
    [InlineData("MoreKit")]
    public void WhatStandsStillMakesNoGarbage(string scene)
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(scene);
        var canvas = new Canvas();
        Loop.Draw = () =>
        {
            canvas.Clear();
            Engine.Interface.Draw(canvas);
        };
        // These frames come before the measuring, so what is allocated once at the start does not
        // count.
        Frames(200);
        // An empty screen would make no garbage either, so this proves that something is drawn.
        Assert.True(canvas.QuadCount > 100);

        Assert.Equal(0, Garbage.Of(() => Frames(100)));
        Assert.DoesNotContain(Log.Lines, line => line.Kind == LogKind.Error);
    }
}
