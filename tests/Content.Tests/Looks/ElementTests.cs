using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Looks;

public sealed class ElementTests
{
    /// <summary>The sword of the same player with this element.</summary>
    static SwordBase Begin(int element)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(8);
        var file = new LocalDiskSaveManager(SavePathHelper.OrePath);
        var ores = file.Load<OreSaveData>()!;
        ores.ElementalLevel = element;
        file.Save(ores);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        Play(3);
        return Singleton.Get<Player>()!.MeltedSword!;
    }

    /// <summary>The player has watched an advertisement for it.</summary>
    [Fact]
    public void AnElementGivesTheBladeWhatItsOfferSays()
    {
        var plain = Begin(0);
        float power = plain.Power;
        var elements = plain
            .GetSwordPart(SwordPartsType.Power)!
            .elementalSwordCatalog!.elementalSwordDataList;
        for (int element = 1; element < elements.Count; element++)
        {
            var sword = Begin(element);
            float promised = 1 + elements[element].displayPowerValue / 100;
            // A share of what its ore is worth; every sword has a little more.
            Assert.Equal(promised, sword.Power / power, .02f);
            var company = sword.GetSwordPart(SwordPartsType.Power)!.companyRenderer;
            Assert.True(company is { Entity.ShownInTree: true, Mesh: not null });
        }
    }

    /// <summary>Twice of it would hide the road.</summary>
    [Fact]
    public void OnlyTheFirstOfTwoSwordsHasCompany()
    {
        Begin(1);
        var hero = Singleton.Get<Player>()!;
        hero.CloneHand();
        Play(1);
        Assert.True(HasCompany(hero.MeltedSword!));
        Assert.False(HasCompany(hero.CloneSword!));

        static bool HasCompany(SwordBase sword) =>
            sword.GetSwordPart(SwordPartsType.Power)!.companyRenderer!.Entity.Shown;
    }
}
