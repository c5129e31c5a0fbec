using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Sectors;

public class NewSwordRoadTests
{
    /// <summary>
    /// Its walls wear the sword down; who gets through finds the next road longer. The sword breaks at the
    /// latest on the chest, and the level is won all the same.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(9, false)]
    public void TheRoadBehindABonusSectorIsAlwaysWon(int prizes, bool hasChest)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(5);
        var file = new LocalDiskSaveManager(SavePathHelper.CorePath);
        var saved = file.Load<CoreSaveData>()!;
        saved.LastNewSwordHighScoreSwordIndex = prizes;
        file.Save(saved);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        var told = new List<string>();
        var bus = new BusListener();
        bus.Hear<OnNewSwordHighScoreEnterREvent>(_ => told.Add("road"));
        bus.Hear<OnNewSwordHighScorePrizeEnteredREvent>(_ => told.Add("prize"));
        bus.Hear<OnHighScorePrizeChestEnteredREvent>(_ => told.Add("chest"));
        bus.Hear<PlayerSwordBrokenREvent>(_ => told.Add("lost"));
        bus.Hear<OnHighScoreEndedREvent>(_ => told.Add("won"));

        Assert.True(new RoadPlayer().PlayUntil(() => told.Contains("won"), 90));

        var core = Singleton.Get<GameManager>()!.CoreSaveData;
        Assert.Equal(hasChest ? ["road", "prize", "chest", "won"] : ["road", "won"], told);
        Assert.Equal(prizes + (hasChest ? 1 : 0), core.LastNewSwordHighScoreSwordIndex);
        Assert.Equal(5, core.LevelNumber);
        Assert.Empty(Log.Errors);
    }
}
