/*
 * Checks how the axe becomes available: the offer that announces it at the forge, and the button
 * that chooses it or tells what is missing. Start sets the forge level in a fresh game, and the
 * managers get their offers before a visit or a press can ask for them. Forge level 100 is the
 * border.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Tests.Store;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Sword;

public class WeaponChoiceTests
{
    static GameManager Start(int forgeLevel)
    {
        var game = Smithy.NewGame();
        game.UpgradeSaveData.ForgeLevel = forgeLevel;
        return game;
    }

    static void ComeToTheForge()
    {
        // Each call adds a new adapter, which counts as one more visit.
        Entity.New("visit").Add<MeltAreaStartOfferAdapter>();
        Play(.1f);
    }

    [Fact]
    public void ANewWeaponIsAnnouncedOnce()
    {
        var game = Start(forgeLevel: 100);
        Manager<SwordModeManager>(it => it.axeUnlockedOffer = Shop.Offer("The axe!"));
        ComeToTheForge();
        Assert.True(game.UpgradeSaveData.IsAxeUnlocked);
        Shop.Shown("The axe!")!.directClaimButton!.myButton!.Press();
        Assert.True(SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe));
        // The unlock is in the record by now, so the second visit has nothing to announce.
        ComeToTheForge();
        Assert.Null(Shop.Shown("The axe!"));
    }

    [Theory]
    [InlineData(99, SwordModeTypes.Sword)]
    [InlineData(100, SwordModeTypes.Axe)]
    public void ALockedWeaponSaysWhatOpensIt(int forgeLevel, SwordModeTypes chosen)
    {
        Start(forgeLevel);
        var button = Entity.New("axe").Add<Button>();
        var choice = button.Entity.Add<SwordModeButton>(it =>
            (it.swordModeButton, it.targetSwordMode) = (button, SwordModeTypes.Axe)
        );
        Manager<SwordModeManager>(it =>
        {
            it.swordModeButtonList = [choice];
            it.axeLockOffer = Shop.Offer("Locked", offer => offer.description = "Forge <level>");
        });
        // At 99 the sword stays and <level> in the description becomes 100. At 100 the same press
        // changes the weapon and no offer appears.
        button.Press();
        Assert.Equal(chosen, SwordModeHelper.CurrentSwordMode);
        Assert.Equal(
            chosen == SwordModeTypes.Sword ? "Forge 100" : null,
            Shop.Shown("Locked")?.GetDescription()
        );
    }
}
