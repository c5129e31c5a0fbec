using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Ears;

/// <summary>Things that happen, and whether the sound that belongs to each began with it.</summary>
sealed class Events(Tape tape)
{
    /// <summary>Seconds before and after.</summary>
    const float Near = .25f;

    readonly BusListener bus = new();
    readonly List<(string Name, string Sound, float Second)> all = [];
    int scene;
    bool hasLazerSword;

    /// <summary>To be called in every frame: the bus is emptied with each scene.</summary>
    public void Follow()
    {
        if (scene == Scenes.Entries)
            return;
        scene = Scenes.Entries;
        bus.Leave();
        hasLazerSword = false;
        Listen();
    }

    void Listen()
    {
        bus.Hear<OnLazerSwordActivatedREvent>(_ => hasLazerSword = true);
        bus.Hear<OnLazerSwordDisabledREvent>(_ => hasLazerSword = false);
        Note<OnSliceTargetDeathREvent>("a target falls", it => SoundOf(it.TargetBase));
        Note<OnCollectableCollected>(
            "something is collected",
            it => SoundOf(it.Collectable.collectAudio)
        );
        Note<SkillDoorPassedREvent>(
            "a gate is passed",
            it => it.Door.IsPositive ? "SFX_GateUp" : "SFX_GateDown"
        );
        Note<SwordDurabilityFinishedREvent>("the sword breaks", _ => "SFX_SwordDrop");
        Note<PlayerRevivedREvent>("a revive on the road", _ => "SFX_Revive");
        Note<FinaleStoppedREvent>("the distance counts", _ => "SFX_RoadmapPop");
        Note<OnOresMergedREvent>("ores merge", _ => "SFX_Merge");
        Note<OnBuyOreButtonClickedREvent>("an ore is bought", _ => "SFX_Purchase");
        Note<PopupShopProductPurchasedREvent>("a purchase", _ => "SFX_StorePurchase");
        Note<LastDayPaidREvent>("quests are paid", _ => "SFX_QuestDone");
        Note<OnBossDeathREvent>("a boss falls", _ => "SFX_Confetti");
        Note<RoadmapOpenedREvent>("a roadmap opens", _ => "SFX_ButtonClick");
    }

    /// <summary>What content gave no sound isn't missed.</summary>
    void Note<T>(string name, Func<T, string?> soundOf)
        where T : ReactiveGameEvent =>
        bus.Hear<T>(it =>
        {
            if (soundOf(it) is { } sound)
                all.Add((name, sound, tape.Seconds));
        });

    /// <summary>A bowling ball has its own sounds for all that it meets.</summary>
    string? SoundOf(SliceTargetBase target) =>
        target.IgnoreDefaultSfx ? null
        : hasLazerSword ? "SFX_lightSaberSwing"
        : SoundOf(target.deathSfx);

    static string? SoundOf(SfxTypes number) => SoundCues.Of(number)?.Name;

    /// <summary>How many of them were not heard, and what was missed.</summary>
    public IEnumerable<string> Silent =>
        all.Where(it => !tape.IsHeardNear(it.Sound, it.Second, Near))
            .GroupBy(it => (it.Name, it.Sound))
            .Select(group => $"{group.Key.Name} without {group.Key.Sound} {group.Count()} times");
}
