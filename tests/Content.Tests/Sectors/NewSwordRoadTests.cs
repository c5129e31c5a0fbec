using Ashbrand.Content.Sectors;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Sectors;

public class NewSwordRoadTests
{
    /// <summary>
    /// Its walls wear the sword down; who gets through finds the next road longer, and the chest ends
    /// the run.
    /// </summary>
    [Fact]
    public void ThePrizeMakesTheNextRoadLongerAndTheChestEndsTheRun()
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(100);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        var sectors = Singleton.Get<SectorManager>()!;
        sectors.spawnSpecificSector = true;
        sectors.specificSectorTemplate = Catalog
            .Load<Entity>(SectorPaths.PathOf(SectorTemplates.Trial))!
            .Get<SectorBase>();
        int clusters = 0;
        bool hasPrize = false;
        bool isBroken = false;
        var player = new RoadPlayer();
        Assert.True(player.PlayUntil(() => sectors.CurrentSector != null, 5));
        var bus = new BusListener();
        bus.Hear<OnNewSwordHighScoreClusterEnteredREvent>(_ => clusters++);
        bus.Hear<OnNewSwordHighScorePrizeEnteredREvent>(_ => hasPrize = true);
        bus.Hear<PlayerSwordBrokenREvent>(_ => isBroken = true);
        float full = Singleton.Get<Player>()!.MeltedSword!.CurrentDurability;

        Assert.True(player.PlayUntil(() => hasPrize, 60));

        Assert.Equal(3, clusters);
        Assert.True(Singleton.Get<Player>()!.MeltedSword!.CurrentDurability < full);
        Assert.Equal(1, Singleton.Get<GameManager>()!.CoreSaveData.LastNewSwordHighScoreSwordIndex);
        Assert.True(player.PlayUntil(() => isBroken, 60));
        Assert.Empty(Log.Errors);
    }
}
