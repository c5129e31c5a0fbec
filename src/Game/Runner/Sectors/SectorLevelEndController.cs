using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>A sector ends at a door or in a finale.</summary>
public class SectorLevelEndController : Component
{
    /// <summary>Where a setting is missing.</summary>
    const int DefaultCount = 3;

    /// <summary>Stands there already; a finale takes its place.</summary>
    public SectorDoor? defaultDoor;

    // Templates of the finales that climb and that run on.
    public Entity? highScoreTemplate;
    public Entity? highScoreHorizontalTemplate;
    public Entity? highScoreRoot;

    /// <summary>Every sector after the tutorial ends in a finale.</summary>
    public bool EnableLevelBased =>
        PublisherExtension.GetRemoteBool(
            RemoteKeys.EnableSwordLevelBased,
            DefaultValueKeys.EnableSwordLevelBased
        );

    static GameManager? Game => Singleton.Get<GameManager>();

    static int Level => (Game?.CoreSaveData.ActiveTotalSectorLevel ?? 0) + 1;

    /// <summary>For the type of the next sector.</summary>
    public void Build(SectorTypes sectorType)
    {
        bool isTutorialComplete = Game?.CoreSaveData.IsTutorialComplete ?? false;
        if (
            !isTutorialComplete
            || !CheckLevelBasedHighScore()
                && !CheckRunBasedHighScore()
                && !CheckSectorLevelBasedHighScore()
        )
            SetDefaultDoor(sectorType);
    }

    public void SetDefaultDoor(SectorTypes sectorType) => defaultDoor?.BuildDoor(sectorType);

    // Each says whether it has put a finale there.

    public bool CheckLevelBasedHighScore() => EnableLevelBased && SetHighScore();

    /// <summary>After so many doors without one.</summary>
    public bool CheckRunBasedHighScore()
    {
        var rule = Rule(RemoteKeys.SwordRunBasedHighscoreSettings, "0,10,1");
        int doors = Singleton.Get<SectorManager>()?.CurrentPlayedLevelCount ?? 0;
        return rule.IsOn && Level >= rule.Second && doors >= rule.First && SetHighScore();
    }

    /// <summary>At every so many levels.</summary>
    public bool CheckSectorLevelBasedHighScore()
    {
        var rule = Rule(RemoteKeys.SwordSectorLevelBasedHighscoreSettings, "1,1,0");
        int period = Math.Max(rule.First, 0);
        int levelsSinceFirst = Level - rule.Second;
        bool isDue = period == 0 ? levelsSinceFirst == 0 : levelsSinceFirst % period == 0;
        return rule.IsOn && levelsSinceFirst >= 0 && isDue && SetHighScore();
    }

    static (bool IsOn, int First, int Second) Rule(string key, string defaults)
    {
        var settings = GeneralHelper.SetRemoteVariables(key, 3, defaults);
        return (
            GeneralHelper.ConvertToBool(settings.GetValueOrDefault(0, 1)),
            (int)settings.GetValueOrDefault(1, DefaultCount),
            (int)settings.GetValueOrDefault(2, DefaultCount)
        );
    }

    /// <summary>False when there is no such finale: the door must stay then.</summary>
    public bool SetHighScore()
    {
        var settings = GeneralHelper.SetRemoteVariables(
            RemoteKeys.SectorLevelEndHighscoreSettings,
            1,
            "1"
        );
        bool isHorizontal = (int)settings.GetValueOrDefault(0) == 1;
        var template = isHorizontal ? highScoreHorizontalTemplate : highScoreTemplate;
        if (template == null)
        {
            Log.Error($"{Entity.Name} has no template for its finale.");
            return false;
        }
        defaultDoor?.Entity.Remove();
        template.Copy(highScoreRoot ?? Entity);
        return true;
    }
}
