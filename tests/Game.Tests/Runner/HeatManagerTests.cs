/*
 * Checks how HeatManager turns the levels of a sword's parts into power, and when it does so
 * again. Heat builds a fresh game, a player holding a sword with the given levels and a manager
 * that has already weighed it, so a test that changes the sword must first allow a new weighing.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Runner;

public class HeatManagerTests
{
    const int HeatOfSegment = 7;

    static HeatManager Heat(params int[] levels)
    {
        Loop.Reset();
        Road.AddGame();
        var sword = Entity.New("sword").Add<SwordBase>();
        // The position in the list is the part's enum value, so the order of the levels matters.
        for (int i = 0; i < levels.Length; i++)
            sword.SwordPartsDict[(SwordPartsType)i] = new SwordPartDataDefault
            {
                partLevel = levels[i],
                targetPartType = (SwordPartsType)i,
            };
        Entity.New("player").Add<Player>().MeltedSword = sword;
        var heat = Entity.New("heat").Add<HeatManager>();
        heat.Construct();
        heat.Init();
        return heat;
    }

    [Theory]
    [InlineData(1, 10)]
    [InlineData(5, 51)]
    [InlineData(9, 92)]
    public void ABetterSwordCutsMoreSegments(int level, int segments) =>
        Assert.Equal(
            segments,
            Heat(level, level, level, level, level).CurrentPower / HeatOfSegment
        );

    [Fact]
    public void IsWeighedOnceForEachFinale()
    {
        var heat = Heat(3, 5, 2, 4, 1);
        Assert.Equal(280, heat.CurrentPower);
        Singleton.Get<Player>()!.MeltedSword!.SwordPartsDict.Clear();
        // The parts are gone, yet the power stays at 280, because a second Init before the finale
        // has ended does not weigh again.
        heat.Init();
        Assert.Equal(280, heat.CurrentPower);

        heat.AddHeat(5);
        heat.RemoveHeat(HeatOfSegment);
        // 5 - 7 leaves -2 waiting in increasedHeat while currentHeat stays at 140. The next 7
        // bring it to -9, which is then taken off at once: 140 - 9 = 131, with nothing left
        // waiting.
        Assert.Equal((140, -2), (heat.currentHeat, heat.increasedHeat));
        heat.RemoveHeat(HeatOfSegment);
        Assert.Equal((131, 0), (heat.currentHeat, heat.increasedHeat));

        // The end of the finale allows a new weighing, and a sword without parts weighs 0.
        Road.Say(new OnHighScoreEndedREvent(true, false));
        heat.Init();
        Assert.Equal(0, heat.CurrentPower);
    }

    [Fact]
    public void ASuperPartWeighsWhatItsOreDoes()
    {
        var heat = Heat(1, SessionStatic.SuperOreLevel, 1, 1, 1);
        // Heat has already called Init, so without this reset the ore equipped below would not be
        // counted.
        heat.ResetInit();
        SessionStatic.IsSuperOreEquipped = true;
        Singleton.Get<GameManager>()!.OreSaveData.AddEquippedOreSlot(SwordPartsType.Power, 3);
        heat.Init();
        Assert.Equal(2 * (60 + 16), heat.CurrentPower);
    }
}
