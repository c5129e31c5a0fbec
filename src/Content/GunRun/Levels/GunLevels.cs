using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>All levels of the gun run; a row of the plan becomes a road with all that stands on it.</summary>
public static class GunLevels
{
    /// <summary>Where somebody learns that still learns; chance never picks them again.</summary>
    const int FirstLessons = 3;
    const int Remembered = 3;

    static string PathOf(int number) => $"Levels/Gun/{number}";

    public static void Register()
    {
        foreach (var plan in GunLevelPlan.All)
            Use(plan);
    }

    /// <summary>In the place of the one with its number.</summary>
    public static void Use(GunLevelPlan plan) =>
        Catalog.Template(PathOf(plan.Number), () => Build(plan));

    public static void Describe(LevelManagerForShooter levels)
    {
        levels.levelList = Levels(repeat: false);
        levels.randomLevelList = Levels(repeat: true);
        levels.tutorialLevelCount = FirstLessons;
        levels.previousLevelCount = Remembered;
    }

    static List<LevelRoot> Levels(bool repeat) =>
        [
            .. GunLevelPlan
                .All.Where(plan => plan.Repeats == repeat)
                .Select(plan => Catalog.Load<LevelRoot>(PathOf(plan.Number))!),
        ];

    static Entity Build(GunLevelPlan plan)
    {
        var root = Entity.New($"Gun level {plan.Number}");
        root.Add<Level>();
        root.Add<LevelSky>(it => it.Level = plan.Number);
        GunPlayer.Build(root);
        var draft = new GunLevelDraft();
        var stretches = new GunStretches(plan, draft);
        stretches.Draw();
        GunRoad.Build(root, draft.Road(stretches.RoadLength));
        var things = Entity.New("Things", root);
        root.Add<ShooterLevelOptimizer>(it =>
            it.sliceTargetDataToParentDict[things] = new() { ValueList = draft.Lines }
        );
        GunFinale.Place(root, stretches.RoadLength);
        return root;
    }
}
