/*
 * Checks when the level roadmap opens by itself, and what it tells the bus when it is opened and
 * closed. A FreshGame has to exist before Map, which loads a scene with a GameManager, builds a
 * view with the wanted number of points and starts listening before it adds the controller. The
 * tests then set Level and either ask the controller directly or let events and button presses
 * drive it.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Progression;

public class RoadmapTests
{
    readonly List<string> told = [];
    readonly BusListener bus = new();

    RoadmapController3D Map(int points)
    {
        FreshGame.AddScene(GameModeHelper.SwordSceneName, FreshGame.Manager<GameManager>());
        Scenes.Load(0);
        var view = Entity.New("View").Add<LevelRoadMapController>();
        for (int i = 0; i < points; i++)
            view.levelRoadMapPoint.Add(new() { zPos = 3 * i, yellowSlider = { duration = .1f } });
        var pan = Entity.New("Pan").Add<PinchAndPanController>();
        var eye = Entity.New("Eye");
        bus.Hear<LevelRoadmapREvent>(message => told.Add(message.IsOpen ? "open" : "closed"));
        bus.Hear<LevelRoadmapOpenSpinOfferREvent>(_ => told.Add("offers"));
        return Entity
            .New("Map")
            .Add<RoadmapController3D>(map =>
            {
                map.levelRoadmapTemplate = () => view;
                map.levelRoadMapParent = Entity.New("Parent");
                map.levelRoadMapCamera = eye;
                map.maxMinZLevelRoadMap = new Vector2(0, 6);
                map.levelRoadmapButton = Entity.New("Open").Add<Button>();
                map.closeLevelRoadmapButton = Entity.New("Close").Add<Button>();
                map.pan3D = pan;
            });
    }

    static int Level
    {
        // Writes the sword's number; the axe has its own in LevelNumberAxe.
        set => FreshGame.Get<GameManager>().CoreSaveData.LevelNumber = value;
    }

    /// <summary>Level numbers count from 0 and are raised when a run is won.</summary>
    [Fact]
    public void ItOpensByItselfEveryThirdLevelUntilItsLastPoint()
    {
        using var game = new FreshGame();
        var map = Map(points: 4);
        var opens = new List<int>();
        for (int level = 0; level < 20; level++)
        {
            Level = level;
            if (map.CheckShowLevelRoadMap())
                opens.Add(level);
        }
        // Four points, three levels apart, reach from 0 to 9, so 12 opens nothing, and neither
        // does level 0.
        Assert.Equal([3, 6, 9], opens);

        // A step of 0 cannot be counted with, and level 9 still opens as it does with a step of
        // three.
        Remote.Set("v14_level_roadmap_show_per_level", "0");
        Level = 9;
        Assert.True(map.CheckShowLevelRoadMap());
    }

    /// <summary>Which stands still meanwhile.</summary>
    [Fact]
    public void WithTheAxeItStillFollowsTheLevelsOfTheSword()
    {
        using var game = new FreshGame();
        var map = Map(points: 4);
        SwordModeHelper.ChangeSwordMode(SwordModeTypes.Axe);
        (Level, Records.Core.LevelNumberAxe) = (6, 7);
        // 6 is a multiple of three and 7 is not, so a yes can only come from the sword's level.
        Assert.True(map.CheckShowLevelRoadMap());
    }

    [Fact]
    public void WhoClosesOneThatOpenedAfterARunGoesOnToTheOffers()
    {
        using var game = new FreshGame();
        var map = Map(points: 4);
        Level = 6;
        ReactiveMessageHelper.Publish(new OnHighScoreEndedREvent(false, false));
        Playing.Play(1.1f);
        Assert.True(map.closeLevelRoadmapButton!.Entity.Shown);
        Assert.Equal(3, map.levelRoadMapCamera!.LocalPosition.Z);

        map.closeLevelRoadmapButton.Press();
        // Opening by itself is not told as "open", and closing leads on to the offers. Opened by
        // its button, the map tells both "open" and "closed" but no offers follow.
        Assert.Equal(["closed", "offers"], told);

        map.levelRoadmapButton!.Press();
        Playing.Play(1);
        map.closeLevelRoadmapButton.Press();
        Assert.Equal(["closed", "offers", "open", "closed"], told);
        Assert.True(map.levelRoadmapButton.Entity.Shown);
    }
}
