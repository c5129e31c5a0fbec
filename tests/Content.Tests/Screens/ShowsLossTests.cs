/*
 * Plays a saved game at level 8, wears the player's sword down with DecreaseDurability and
 * compares the label of the scene's ShowsLoss with the measured drop in CurrentDurability. The
 * same run then breaks the sword and revives the player, and the label must stay empty.
 */
using Ashbrand.Content.Screens;
using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Screens;

public sealed class ShowsLossTests
{
    [Fact]
    public void TheNumberIsWhatThePostCostAndNothingElse()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(8);
        play.Open();
        var hero = Singleton.Get<Player>()!;
        var number = Engine.Scenes.All<ShowsLoss>().Single().Number;

        // A gate on the way takes durability as well.
        hero.MeltedSword!.DecreaseDurability(1);
        hero.MeltedSword.IncreaseSwordPartValue(SwordPartsType.Durability, -.2f);
        hero.MeltedSword.RefreshSword(smooth: false, ignoreElemental: true);
        // Read after the gate's share is gone, so a label that counted it too would show too much.
        float before = hero.MeltedSword.CurrentDurability;
        hero.MeltedSword.DecreaseDurability(40);
        float cost = before - hero.MeltedSword.CurrentDurability;
        Assert.Equal($"-{cost:0}", number.Text);

        // Who goes on with little of a new sword has lost nothing.
        hero.MeltedSword.DecreaseDurability(float.MaxValue);
        Play(1);
        // Emptied by hand: a text found below can only have come with the revival.
        number.Text = "";
        hero.RevivePlayer(5);
        Play(.1f);
        Assert.Equal("", number.Text);
    }
}
