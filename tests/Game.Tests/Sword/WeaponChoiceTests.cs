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

    static void ComeToTheForge(PopupDataOffer? tickets = null)
    {
        Entity.New("visit").Add<MeltAreaStartOfferAdapter>(it => it.forgeTicketsData = tickets);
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
        ComeToTheForge();
        Assert.Null(Shop.Shown("The axe!"));
    }

    [Fact]
    public void PastTheLastWeaponTheForgeBringsTickets()
    {
        var upgrade = Start(forgeLevel: 174).UpgradeSaveData;
        var brought = new List<int>();
        foreach (int level in new[] { 174, 175, 180, 200, 250 })
        {
            upgrade.ForgeLevel = level;
            ComeToTheForge();
            brought.Add(upgrade.SkipRewardedCount);
        }
        Assert.Equal([0, 2, 2, 4, 8], brought);
    }

    /// <summary>He may have gone on forging before he comes to read it.</summary>
    [Theory]
    [InlineData(180, "2 TICKETS!", "From your forge, level 175\nThe next ones: level 200")]
    [InlineData(224, "4 TICKETS!", "From your forge, level 200\nThe next ones: level 225")]
    public void TicketsSayWhichLevelBroughtThem(int forgeLevel, string title, string description)
    {
        Start(forgeLevel);
        ComeToTheForge(Shop.Offer("Tickets"));
        Assert.Equal(description, Shop.Shown(title)!.GetDescription());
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
        button.Press();
        Assert.Equal(chosen, SwordModeHelper.CurrentSwordMode);
        Assert.Equal(
            chosen == SwordModeTypes.Sword ? "Forge 100" : null,
            Shop.Shown("Locked")?.GetDescription()
        );
    }
}
