using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>A sector ends at a door or in a finale.</summary>
public sealed class SectorLevelEndController : Component
{
    /// <summary>Stands there already; a finale takes its place.</summary>
    public SectorDoor? defaultDoor;

    // Templates of the finales that climb and that run on.
    public Entity? highScoreTemplate;
    public Entity? highScoreHorizontalTemplate;
    public Entity? highScoreRoot;

    /// <summary>Every sector after the tutorial ends in a finale.</summary>
    public bool EnableLevelBased => RunnerRemote.EnableSwordLevelBased;

    static int Level => Records.Core.ActiveTotalSectorLevel + 1;

    /// <summary>Ends the sector with a finale, or with the door to a sector of that type.</summary>
    public void Build(SectorTypes sectorType)
    {
        bool isTutorialComplete = Records.Core.IsTutorialComplete;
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

    /// <summary>A finale comes when so many doors were passed without one.</summary>
    public bool CheckRunBasedHighScore()
    {
        FinaleRule rule = RunnerRemote.SwordRunBasedHighscoreSettings;
        int doors = Singleton.Get<SectorManager>()?.CurrentPlayedLevelCount ?? 0;
        return rule.IsOn && Level >= rule.FirstLevel && doors >= rule.Interval && SetHighScore();
    }

    /// <summary>A finale comes at every so many levels.</summary>
    public bool CheckSectorLevelBasedHighScore()
    {
        FinaleRule rule = RunnerRemote.SwordSectorLevelBasedHighscoreSettings;
        int period = Math.Max(rule.Interval, 0);
        int levelsSinceFirst = Level - rule.FirstLevel;
        bool isDue = period == 0 ? levelsSinceFirst == 0 : levelsSinceFirst % period == 0;
        return rule.IsOn && levelsSinceFirst >= 0 && isDue && SetHighScore();
    }

    /// <summary>False when there is no such finale: the door must stay then.</summary>
    public bool SetHighScore()
    {
        bool isHorizontal = RunnerRemote.SectorLevelEndHighscoreSettings == 1;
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

/// <summary>After so many doors, or at every so many levels, from a first level on.</summary>
public readonly record struct FinaleRule(bool IsOn, int Interval, int FirstLevel)
{
    const int Missing = 3;

    public static FinaleRule Read(NumberRow row) =>
        new(row.Flag(0, true), row.Int(1, Missing), row.Int(2, Missing));
}
