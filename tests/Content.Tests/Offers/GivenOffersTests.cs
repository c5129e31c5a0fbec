/*
 * Loads the scenes that open offers and checks that the offers are in place. One test walks by
 * reflection over the public offer fields of each opener, so a new field is covered without a
 * change here. The other opens a merge offer and looks at the ore inside it.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Tests.Offers;

public class GivenOffersTests
{
    /// <summary>What is missing is passed over in silence, and never appears.</summary>
    [Theory]
    [InlineData(GameModeHelper.SwordSceneName, typeof(StartUpgradeManager))]
    [InlineData(GameModeHelper.MeltSceneName, typeof(MeltAreaStartOfferAdapter))]
    [InlineData(GameModeHelper.MeltSceneName, typeof(OreOffers))]
    public void WhoOpensOffersHasThemAll(string scene, Type opener)
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(scene);
        Play(1);
        // Compares the exact type, so a subclass doesn't count, and First throws if the scene has
        // no such component.
        var who = Engine.Scenes.All<Component>().First(it => it.GetType() == opener);
        foreach (
            var offer in opener.GetFields().Where(it => it.FieldType == typeof(PopupDataOffer))
        )
            Assert.True(
                offer.GetValue(who) != null,
                $"`StartOffers.Give` doesn't hand out {offer.Name}."
            );
    }

    /// <summary>On the board it comes towards the eye; this one is seen by another.</summary>
    [Fact]
    public void AnOfferedOreCarriesItsNumber()
    {
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Play(1);
        Singleton.Get<OreController>()!.Get<OreOffers>()!.ShowMergeOffer(6);
        Play(1);
        var ore = Engine.Scenes.First<PopupOffer>()!.Entity.Below<OreBase>()!;
        var number = ore.Entity.Below<WorldText>()!;
        // Both are places in the world, so a number left behind elsewhere fails even though it
        // hangs below the ore.
        Assert.InRange(Vector3.Distance(number.Entity.Position, ore.Entity.Position), 0, 1);
    }
}
