/*
 * Opens the popup that comes before a boss fight, rolls the boss and stages both fighters.
 * `ShowOfferPop` runs the steps in a fixed order: reels first, figures after, because the stats
 * that `SetBossSlotMachine` rolls are read again from `StaticBossStatTransfer` when `BuildBoss`
 * gives the boss his sword. The player's side comes from the saved ore slots and armour instead.
 * The popup's button opens the battle scene and can be pressed only after a short wait.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Battle;

/// <summary>
/// Invites the player to the next boss fight: both fighters side by side, and reels that roll the boss.
/// </summary>
public sealed class VersusAdapter : Component
{
    const int SpinSteps = 15;
    const float SecondsToLook = 2;

    public PopupDataOffer? versusPopupData;

    /// <summary>Figures with armour slots and a sword.</summary>
    public BattleArmorSlotManager? playerTemplate;
    public List<string> bossTemplatePathList = [];
    public BattleArmorSetCatalog? armorSetCatalog;
    public BattleBossStatsCatalog? bossStatsCatalog;

    /// <summary>What bosses wear who stand in no list.</summary>
    public BattleArmorEquipsDataSO? randomEquipData;

    /// <summary>
    /// Stats and armour are rolled on separate instances; what they share is read from
    /// `StaticBossStatTransfer`, not from this object.
    /// </summary>
    BossRoll NewRoll() => new(bossStatsCatalog!, Records.Battle);

    /// <summary>For buttons.</summary>
    public void ShowOffer() => ShowOfferPop();

    /// <summary>The roll is final: the fight takes it over.</summary>
    public PopupOffer? ShowOfferPop()
    {
        if (versusPopupData?.OpenPopup(null) is not { } popup)
            return null;
        var view = new VersusView(popup);
        if (popup.Below<SlotMachine>(hidden: true) is { } machine)
        {
            // Has to come before the reels start: with an empty dictionary they show no ore at
            // all.
            machine.InitOresDict();
            SetPlayerSlotMachine(machine);
            SetBossSlotMachine(machine);
        }
        else
            view.Reels?.Shown = false;
        BuildPlayer(view.Player);
        BuildBoss(view.Boss);
        view.Player?.MoveToShowroom();
        view.Boss?.MoveToShowroom();
        string? advice = StrongerWeapon.Advice;
        view.Advice?.Shown = advice != null;
        popup.SetDescription(advice ?? "");
        popup.directClaimButton?.SetInteractable(false);
        Tween.Delay(SecondsToLook, () => AllowFight(popup));
        popup.OnDirectClaimedAction += GameModeHelper.OpenBattleScene;
        return popup;
    }

    /// <summary>
    /// The popup may have been closed during the wait, so it is checked before its button is
    /// touched.
    /// </summary>
    static void AllowFight(PopupOffer popup)
    {
        if (popup.IsAlive())
            popup.directClaimButton?.SetInteractable(true);
    }

    // ---- the reels ----

    public void SetPlayerSlotMachine(SlotMachine machine)
    {
        // With 0 steps no ores run past: the reel is cleared and shows the saved level after its
        // last pause.
        foreach (var box in machine.slotMachineBoxList2)
            box.PlayOreSlotMachine(LevelOf(box.swordPartType), machine.OreDict, 0);
    }

    /// <summary>
    /// A part without a saved slot counts as level 0, which leaves its reel empty.
    /// </summary>
    static int LevelOf(SwordPartsType part) => Records.Ore.GetOreSlotSave(part)?.OreLevel ?? 0;

    public void SetBossSlotMachine(SlotMachine machine)
    {
        // Without a leader the texts and the picture stay as they are, but the stats are rolled
        // all the same.
        if (BossRoll.RollLeader(machine.leaderDataContainer) is { } leader)
        {
            machine.bossNameTextField?.Text = leader.name;
            machine
                .challengeTextField
                ?.Text = machine.challengeTextField.Text.Replace("<name>", leader.name.TrimEnd());
            machine.bossCountryImage?.Image = leader.countrySprite;
        }
        // Must run before the array below, which copies the numbers.
        NewRoll().RollStats();
        int[] levels =
        [
            StaticBossStatTransfer.Health,
            StaticBossStatTransfer.Power,
            StaticBossStatTransfer.Speed,
            StaticBossStatTransfer.Width,
            StaticBossStatTransfer.Length,
        ];
        // Boxes and levels are paired by position, so the list has to keep the order health,
        // power, speed, width, length and hold no more than five boxes. The sword's `Init` takes
        // length before width.
        for (int i = 0; i < machine.slotMachineBoxList.Count; i++)
            machine.slotMachineBoxList[i].PlayOreSlotMachine(levels[i], machine.OreDict, SpinSteps);
    }

    // ---- the figures ----

    public void BuildPlayer(Entity? root)
    {
        if (playerTemplate?.Copy(root) is not { } figure)
            return;
        figure.Init();
        figure
            .Below<BattleSword>(hidden: true)
            ?.Init(
                LevelOf(SwordPartsType.Power),
                LevelOf(SwordPartsType.Durability),
                LevelOf(SwordPartsType.Speed),
                LevelOf(SwordPartsType.Length),
                LevelOf(SwordPartsType.Width),
                fromPlayer: true
            );
        // A missing armour list is created in the record itself. The first armours are only worn
        // here and aren't added to it.
        var worn = Records.Battle.PlayerArmors ??= [];
        Dress(figure, worn.Count > 0 ? worn : BattlePlayerCharacter.FirstArmors);
    }

    public void BuildBoss(Entity? root)
    {
        if (
            BossRoll
                .BodyOf<BattleArmorSlotManager>(bossTemplatePathList, Records.Battle)
                ?.Copy(root)
            is not { } figure
        )
            return;
        figure.Init();
        BossRoll.RollElement();
        figure
            .Below<BattleSword>(hidden: true)
            ?.Init(
                StaticBossStatTransfer.Power,
                StaticBossStatTransfer.Health,
                StaticBossStatTransfer.Speed,
                StaticBossStatTransfer.Length,
                StaticBossStatTransfer.Width,
                fromPlayer: false
            );
        // Without a catalog the boss still stands there with his sword, but no armour is rolled.
        if (armorSetCatalog == null)
            return;
        NewRoll().RollArmor(armorSetCatalog, randomEquipData);
        Dress(figure, StaticBossStatTransfer.bossArmors);
    }

    void Dress(BattleArmorSlotManager figure, List<ArmorPieceData> armors)
    {
        foreach (var piece in armors)
            figure.AddArmor(armorSetCatalog?.Find(piece));
    }
}
