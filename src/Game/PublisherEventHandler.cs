/*
 * Listens on the bus from its creation and turns game events into calls to PublisherEvents. Some
 * go out under a fixed name through Report, while others first gather data from the records or the
 * player.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game;

/// <summary>Reports moments that no manager reports.</summary>
public sealed class PublisherEventHandler : Component
{
    const float SecondsBeforeRating = 1;

    readonly BusListener bus = new();

    protected override void OnCreated()
    {
        Report<HighScoreSwordAcquiredREvent>("highscore_sword_acquired");
        Report<PopupShopOpenedREvent>("shop_opened");
        Report<RoadmapOpenedREvent>("roadmap_opened");
        bus.Hear<OnMergeAreaOpenedREvent>(_ => Tween.Delay(SecondsBeforeRating, CheckRating));
        bus.Hear<OnReleaseButtonClickedREvent>(_ => ReportOres());
        bus.Hear<OnFirstTouchREvent>(_ => ReportWeapon());
    }

    /// <summary>
    /// Only the name goes out; what the event itself carries is dropped.
    /// </summary>
    void Report<T>(string name)
        where T : ReactiveGameEvent => bus.Hear<T>(_ => PublisherEvents.VelmorEvent(name));

    static void CheckRating()
    {
        // The level is read after the delay, not when the area opens.
        PublisherEvents.CheckRateUs(Records.Core.ActiveLevelNumber + 1);
    }

    static void ReportOres()
    {
        // Sends one event per slot. The name comes from the enum member that matches the slot
        // index, so renaming or reordering SwordPartsType changes what is reported.
        foreach (var slot in Records.Ore.ActiveEquippedOreSlots)
            PublisherEvents.VelmorEvent(
                $"equipped_ore_{(SwordPartsType)slot.SlotIndex}",
                VelmorParams.New().Set("ore_level", slot.OreLevel)
            );
    }

    static void ReportWeapon()
    {
        // The power needs sword mode and a melted sword; the mode below is reported in either
        // case.
        if (
            GameModeHelper.IsCurrentGameMode(GameModesType.Sword)
            && Singleton.Get<Player>()?.MeltedSword is { } sword
        )
            PublisherEvents.VelmorEvent(
                "sword_power",
                VelmorParams.New().Set("power_value", Numbers.Round(sword.Power))
            );
        PublisherEvents.VelmorEvent(
            "sword_mode_played",
            VelmorParams.New().Set("mode", $"{SwordModeHelper.CurrentSwordMode}")
        );
    }
}
