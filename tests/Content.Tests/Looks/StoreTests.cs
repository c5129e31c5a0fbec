/*
 * Checks the store and the order of its prizes. Two tests compare the bonuses of successive
 * prizes, one in the loaded catalogue and one in the running game. The others open the store in a
 * Playthrough: one buys a look and finds it again after a restart, the other measures the garbage
 * of the open window.
 */
using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Looks;

public class StoreTests
{
    static StoreUIManager Store => Singleton.Get<StoreUIManager>()!;

    /// <summary>
    /// First throws if no card has this name, so a renamed look fails here.
    /// </summary>
    static StoreItemButton Card(string name) =>
        Engine.Scenes.All<StoreItemButton>().First(card => card.Item.cosmeticName == name);

    /// <summary>
    /// Judges by the mesh that a controller really shows, not by the save data. A controller
    /// without a cosmetic, renderer or mesh counts as not wearing it.
    /// </summary>
    static bool IsWorn(string model) =>
        Engine
            .Scenes.All<CosmeticController>()
            .Any(controller =>
                controller
                    .CurrentCosmeticObject?.Entity.Below<Renderer>()
                    ?.Mesh?.Name.Contains(model) == true
            );

    /// <summary>A prize is put on at once.</summary>
    [Fact]
    public void NoPrizeIsWorseThanTheOneBefore()
    {
        GameContent.Register();
        var looks = Catalog.Load<CosmeticResources>("Looks")!;
        foreach (
            var kind in new CosmeticContainer[]
            {
                looks.handCostumeContainer,
                looks.accessoryContainerContainer,
            }
        )
        {
            var bonuses = kind
                .Items.OrderBy(prize => prize.offerOrder)
                .Select(prize => prize.bonusContainerList.Sum(bonus => bonus.bonusValue))
                .ToList();
            // Sums in offer order must equal the same sums sorted. Equal neighbours pass: 5, 5, 8
            // is fine, 5, 8, 5 is not.
            Assert.Equal(bonuses.Order(), bonuses);
        }
    }

    [Fact]
    public void ALookIsBoughtWornInTheRunAndStillThereAfterARestart()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        SavedGame.Earn(60000);
        play.Open();
        Store.openButton!.Press();
        Play(.5f);
        // Pressing a card only selects it; the one buy button acts on the selection. It must be
        // unusable for Dragon, while for Lava it takes the money and puts the look on.
        Card("Dragon").itemButton!.Press();
        Assert.False(Store.buyButton!.Usable);
        Card("Lava").itemButton!.Press();
        Store.buyButton.Press();
        Assert.Equal(
            (5000, "Lava"),
            (Playthrough.Money, Playthrough.Game.StoreSaveData.HandCurrentCostume)
        );
        Store.closeButton!.Press();
        Play(.5f);
        Assert.Equal(GameState.Init, GameStateHandler.Instance!.CurrentState);
        Assert.True(IsWorn("Lava"));

        // No new saved game is begun here, so money and look can come only from what the purchase
        // has stored.
        play.Restart();
        play.Open();
        Assert.Equal(5000, Playthrough.Money);
        Assert.True(IsWorn("Lava"));
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void EachPrizeIsBetterThanTheOneBefore()
    {
        using var play = new Playthrough();
        play.Restart();
        play.Open();
        var looks = Singleton.Get<CosmeticManager>()!;
        foreach (var kind in new[] { looks.HandCostumes, looks.Accessories })
        {
            var bonuses = kind.GetList()
                .Where(look => !look.endGameReward)
                .OrderBy(look => look.offerOrder)
                .Select(look => look.bonusContainerList.Sum(bonus => bonus.bonusValue))
                .ToList();
            // Distinct makes this stricter than sorting alone: 5, 5, 8 would shrink to 5, 8 and
            // fail, so each sum must be higher than the last. Rewards for the end of the game are
            // left out.
            Assert.Equal(bonuses.Distinct().Order(), bonuses);
        }
    }

    [Fact]
    public void AnOpenStoreLeavesNoGarbage()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        play.Open();
        // The level stands ready after some frames.
        Play(1);
        Store.openButton!.Press();
        Play(1);
        // Makes sure that the open store is measured, and not the scene behind it.
        Assert.Equal(GameState.Store, GameStateHandler.Instance!.CurrentState);
        Assert.Equal(0, Garbage.Of(() => PlayOn(1)));
    }
}
