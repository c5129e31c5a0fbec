using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Ears;

/// <summary>Things that happen in a scene, and whether a sound began with them.</summary>
sealed class Events(Tape tape)
{
    /// <summary>Seconds before and after.</summary>
    const float Near = .25f;

    readonly BusListener bus = new();
    readonly List<(string Name, float Second)> all = [];

    /// <summary>The bus is emptied with each scene.</summary>
    public void Listen()
    {
        bus.Leave();
        Note<OnSliceTargetDeathREvent>("a target falls");
        Note<OnCollectableCollected>("something is collected");
        Note<SkillDoorPassedREvent>("a gate is passed");
        Note<PlayerSwordBrokenREvent>("the sword breaks");
        Note<PlayerRevivedREvent>("a revive on the road");
        Note<FinaleStoppedREvent>("the distance counts");
        Note<OnOresMergedREvent>("ores merge");
        Note<OnBuyOreButtonClickedREvent>("an ore is bought");
        Note<PopupShopProductPurchasedREvent>("a purchase");
        Note<LastDayPaidREvent>("quests are paid");
        Note<OnBossDeathREvent>("a boss falls");
        Note<RoadmapOpenedREvent>("a roadmap opens");
    }

    void Note<T>(string name)
        where T : ReactiveGameEvent => bus.Hear<T>(_ => all.Add((name, tape.Seconds)));

    /// <summary>How many of them nobody heard.</summary>
    public IEnumerable<string> Silent =>
        all.GroupBy(it => it.Name)
            .Select(group =>
                (group.Key, Count: group.Count(it => !tape.IsHeardNear(it.Second, Near)))
            )
            .Where(it => it.Count > 0)
            .Select(it => $"{it.Key} {it.Count} times");
}
