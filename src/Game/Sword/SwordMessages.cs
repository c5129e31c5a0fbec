using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

// ---- a sword, unless it is the clone of another ----

public sealed record SwordBuiltREvent(SwordBase Sword) : ReactiveGameEvent;

public sealed record OnSwordRefreshedREvent(SwordBase Sword) : ReactiveGameEvent;

public sealed record SwordDurabilityReducedREvent(SwordBase Sword) : ReactiveGameEvent;

public sealed record SwordDurabilityIncreasedREvent(SwordBase Sword) : ReactiveGameEvent;

/// <summary>Once, when nothing is left.</summary>
public sealed record SwordDurabilityFinishedREvent(SwordBase Sword) : ReactiveGameEvent;

public sealed record OnLazerSwordActivatedREvent : ReactiveGameEvent;

public sealed record OnLazerSwordDisabledREvent : ReactiveGameEvent;

public sealed record OnChainsawActivatedREvent : ReactiveGameEvent;

public sealed record OnChainsawDisabledREvent : ReactiveGameEvent;

/// <summary>The run sword was built from the equipped ores.</summary>
public sealed record PlayerSwordMeltedREvent(SwordBase MeltedSword) : ReactiveGameEvent;

/// <summary>
/// Comes with every physics step of the contact, so the publisher may use one message again.
/// </summary>
public sealed record SlicerStayToSharpener : ReactiveGameEvent
{
    public float Angle { get; set; }
}

/// <summary>
/// Something was cut; `Sword` is none when something else cut. The numbers are those of the target.
/// </summary>
public abstract record SwordHitREvent(
    SwordBase? Sword,
    Entity Target,
    float Damage,
    float Strength,
    float Endurance
) : ReactiveGameEvent;

// ---- the choice of the weapon ----

/// <summary>The button's weapon is unlocked.</summary>
public sealed record SwordModeButtonPressedREvent(SwordModeButton SwordModeButton)
    : ReactiveGameEvent;

public sealed record SwordModeChangedREvent : ReactiveGameEvent;

public sealed record OnOpenToMergeButtonClickedREvent(Button? Button) : ReactiveGameEvent;

// ---- ores and their slots ----

/// <summary>A dropped ore touched one of its level; they merge a frame later.</summary>
public sealed record OnOresMergedREvent(OreBase MainOre, OreBase OtherOre) : ReactiveGameEvent;

public sealed record OnOreRejectedREvent(OreBase Ore, OreSlotBase OreSlot) : ReactiveGameEvent;

public sealed record OnOreSnappedREvent(OreBase Ore, OreSlotBase OreSlot) : ReactiveGameEvent;

public sealed record OnOreEnterSlotREvent(SwordPartOreSlot Slot, OreBase TargetOre)
    : ReactiveGameEvent;

public sealed record OnOreExitSlotREvent(SwordPartOreSlot Slot, OreBase? TargetOre)
    : ReactiveGameEvent;

/// <summary>A slot asks the board for the ore that it held when the game was saved.</summary>
public sealed record OnOreLoadedFromSaveREvent(SwordPartOreSlot Slot, int TargetLevel)
    : ReactiveGameEvent;

public sealed record OnSuperOreEquippedREvent(OreBase? Ore, OreSlotBase OreSlot)
    : ReactiveGameEvent;

public sealed record OnSuperOreUnequippedREvent(OreBase? Ore, OreSlotBase OreSlot)
    : ReactiveGameEvent;

// ---- the melt board ----

public sealed record MergeUIBuildREvent(MergeUI MergeUI) : ReactiveGameEvent;

public sealed record MergeUIOpenedREvent(MergeUI MergeUI) : ReactiveGameEvent;

/// <summary>With `IgnorePurchaseOre` the price is paid and rises, but no ore comes.</summary>
public sealed record OnBuyOreButtonClickedREvent(
    Button? TargetButton,
    Label? PriceTextField,
    bool IgnorePurchaseOre
) : ReactiveGameEvent;

public sealed record OnBuyOreRewardedButtonClickedREvent(
    Button? TargetButton,
    Label? PriceTextField
) : ReactiveGameEvent;

public sealed record OnSuperOreButtonClickedREvent(Button? TargetButton) : ReactiveGameEvent;

/// <summary>The equipped ores go into the bowl.</summary>
public sealed record OnReleaseButtonClickedREvent(Button? TargetButton) : ReactiveGameEvent;

/// <summary>The melt begins; the times are seconds.</summary>
public sealed record OnMeltButtonClickedREvent(Button? TargetButton) : ReactiveGameEvent
{
    public float LavaUpDuration { get; init; } = 1;
    public float LavaUp2StartDelay { get; init; } = 1;
    public float LavaUp2Duration { get; init; } = 1;
    public float EndShowDuration { get; init; } = 1;
    public float LavaDownDuration { get; init; } = 1;

    public float LavaStartDuration => LavaUpDuration + LavaUp2Duration + LavaUp2StartDelay;
    public float LavaEndDuration => EndShowDuration + LavaDownDuration;
}

public sealed record OnMeltInfoPanelsPreparedREvent : ReactiveGameEvent;

/// <summary>The melt has ended or was skipped.</summary>
public sealed record MeltSequenceFinishedREvent : ReactiveGameEvent;
