/*
 * Builds a blackened sword and gun for the melt board and keeps their parts at the levels of the
 * ores in the slots. Ore messages from the bus reach ShowSlot, which passes the level to the gun
 * or the sword by the target game mode. The first frame builds both weapons before anything sets
 * levels, because the methods that do so return silently without one. Saved levels come from
 * Records.Ore through UpdateSword and UpdateGun. UpdateGameMode hides both weapons and brings back
 * the right one through a tween kept in refreshing.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Shows on the melt board what the ores in the slots will make: a black weapon that changes with
/// every ore. It also locks the slots that the forge has not opened yet.
/// </summary>
public sealed class MergeController : Component
{
    /// <summary>
    /// How long after the first frame the gun gets its saved levels.
    /// </summary>
    const float GunDelay = 1;

    /// <summary>Tells how high the finger carries the ores.</summary>
    public Entity? cameraTransform;
    /// <summary>
    /// Without it the weapons keep their own materials and only lose their shadows.
    /// </summary>
    public Material? blackMaterial;
    public Animator? gameModeAnimator;
    public Particles? levelUpParticle;

    /// <summary>Names the element of the sword.</summary>
    public WorldText? elementText;

    public Entity? mergeSwordSpawnRoot;
    public Entity? mergeGunSpawnRoot;
    public SwordTemplateCatalog? swordTemplateCatalog;
    public SwordPartsContainerData? defaultSwordPartContainerData;
    public ThrowerWeaponBuilder? gunTemplate;

    /// <summary>One for each part.</summary>
    public List<SwordPartOreSlot> oreSlotList = [];

    /// <summary>The forge level that opens each slot.</summary>
    public SerializedDictionary<SwordPartsType, int> oreSlotUnlockDict = [];
    public SwordPartOreSlot? superOreSlot;
    public SerializedDictionary<SwordModeTypes, Animator> swordModeMergeEnvironmentAnimatorsDict =
    [];

    readonly BusListener bus = new();
    /// <summary>
    /// Kept so that a newer UpdateGameMode can stop a refresh that is still waiting.
    /// </summary>
    Tween? refreshing;

    public SwordBase? DisplaySword { get; private set; }
    public ThrowerWeaponBuilder? DisplayGun { get; private set; }
    static bool ShowsGun => GameModeHelper.IsTargetGameMode(GameModesType.Shooter);
    static bool ShowsSword => GameModeHelper.IsTargetGameMode(GameModesType.Sword);

    protected override void OnCreated()
    {
        // Lets others find the board through Singleton.
        Singleton.AddEngineObject<MergeController>(this);
        bus.Hear<OnOreEnterSlotREvent>(message => ShowEntered(message.Slot));
        // An emptied slot takes its part back to level 0.
        bus.Hear<OnOreExitSlotREvent>(message => ShowSlot(message.Slot, 0));
        bus.Hear<OnSuperOreEquippedREvent>(_ =>
        {
            // While the super ore is on, each part shows its level instead of that of its own ore;
            // taking it off goes back to the slots' levels.
            foreach (var slot in oreSlotList)
                ShowSlot(slot, SessionStatic.SuperOreLevel);
        });
        bus.Hear<OnSuperOreUnequippedREvent>(_ =>
        {
            foreach (var slot in oreSlotList)
                ShowSlot(slot, slot.OreLevel);
        });
        bus.Hear<OnSuperOreButtonClickedREvent>(_ => CheckSuperOreSlot());
        bus.Hear<OnReleaseButtonClickedREvent>(_ =>
        {
            if (SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Shooter))
                elementText?.Entity.Shown = false;
        });
        bus.Hear<SwordModeChangedREvent>(_ => ChangeWeapon());
    }

    protected override void OnFirstFrame()
    {
        // Has to come first, since the weapons must exist before levels can be shown on them.
        InitFirstMelt();
        CheckOreSlots();
        UpdateGameMode();
        UpdateBoard();
        Tween.Delay(GunDelay, UpdateGun).GameTime();
    }

    /// <summary>The axe has ores of its own, so its board is a new scene.</summary>
    void ChangeWeapon()
    {
        if (SessionStatic.EnableAxeProgress)
        {
            // Asked for before the load, so the fade is up when the scene changes.
            Singleton.Get<Fader>()?.BlockFade();
            Scenes.Load(GameModeHelper.MeltSceneName);
            return;
        }
        UpdateBoard();
        // Makes a fresh sword with default parts, so UpdateSword has to follow to put the saved
        // levels back. The gun isn't rebuilt, only updated.
        InitSword();
        UpdateSword();
        UpdateGun();
        UpdateGameMode();
    }

    // ---- the weapon on display ----

    public void InitFirstMelt()
    {
        InitSword();
        MeltGun();
    }

    /// <summary>
    /// Without default parts the sword is built from an empty list.
    /// </summary>
    public void InitSword() => MeltSword(defaultSwordPartContainerData?.swordPartDataList ?? []);

    public SwordBase? MeltSword(List<SwordPartDataBase> targetParts)
    {
        // The former copy goes first, or two swords would stand under the same root.
        if (DisplaySword.IsAlive())
            DisplaySword.Entity.Remove();
        DisplaySword = swordTemplateCatalog?.GetSwordModeTemplate?.Copy(mergeSwordSpawnRoot);
        if (DisplaySword is not { } sword)
            return null;
        // Marked for display and rid of its events before BuildSword, so that the build already
        // finds it so.
        sword.IsDisplaySword = true;
        sword.DisposeREvents();
        sword.BuildSword(
            targetParts,
            ignoreBuiltEvent: true,
            useDefault: false,
            ignoreSuper: false
        );
        sword.GetSwordPart(SwordPartsType.Power)?.HideImplants();
        sword.GetSwordPart(SwordPartsType.Power)?.HideCompany();
        // Comes after the build, so the renderers of the parts that it adds are blackened, too.
        Blacken(sword.Entity);
        return sword;
    }

    /// <summary>
    /// Makes a new gun; the overload with a level only changes a part of the one that is there.
    /// </summary>
    public void MeltGun()
    {
        if (DisplayGun.IsAlive())
            DisplayGun.Entity.Remove();
        DisplayGun = gunTemplate?.Copy(mergeGunSpawnRoot);
        if (DisplayGun is not { } gun)
            return;
        gun.Build();
        gun.DisableHeat();
        Blacken(gun.Entity);
    }

    /// <summary>Only its outline tells what it will be.</summary>
    void Blacken(Entity weapon)
    {
        foreach (var renderer in weapon.AllBelow<Renderer>())
        {
            renderer.CastsShadow = false;
            if (blackMaterial != null)
                renderer.Wear(blackMaterial);
        }
    }

    /// <summary>When the board opens, ores come back to their slots: nothing gets better by that.</summary>
    void ShowEntered(SwordPartOreSlot slot)
    {
        // With 3 saved, an ore of level 3 is one coming back and shows quietly, while one of level
        // 4 shows its growth.
        if (SavedLevelOf(slot.swordPartType) == slot.OreLevel)
            Quietly(() => ShowSlot(slot, slot.OreLevel));
        else
            ShowSlot(slot, slot.OreLevel);
    }

    /// <summary>
    /// Silences the growth of the sword while show runs. The flag ends as false whatever it was
    /// before, so a call nested in show would end the quiet early.
    /// </summary>
    void Quietly(Action show)
    {
        var growth = DisplaySword?.Get<SwordGrowth>();
        growth?.IsQuiet = true;
        show();
        growth?.IsQuiet = false;
    }

    /// <summary>The super slot has no part of its own.</summary>
    void ShowSlot(SwordPartOreSlot slot, int level)
    {
        // A slot may be gone by the time its message arrives.
        if (!slot.IsAlive() || slot.isSuper)
            return;
        if (ShowsGun)
            MeltGun(slot.swordPartType, level);
        else if (ShowsSword)
            ShowPart(slot.swordPartType, level);
    }

    void ShowPart(SwordPartsType type, int level)
    {
        if (DisplaySword is not { } sword)
            return;
        // Every part blends, but only width and length also change the scale of the sword.
        sword.LevelUpBlendLevel(type, level);
        if (type == SwordPartsType.Width)
            sword.AdjustSwordScaleWidth(level, true);
        if (type == SwordPartsType.Length)
            sword.AdjustSwordScaleLength(level, true);
    }

    public void MeltGun(SwordPartsType targetType, int level)
    {
        if (DisplayGun is not { } gun)
            return;
        // Levels up to OreIgnoreLevel don't show on the gun: if that were 2, level 5 would blend
        // as 3 and level 1 as 0.
        gun.Blend(
            Math.Max(level - SwordRemote.OreIgnoreLevel, 0),
            SwordPartTypeConverter.ConvertThrowerToSwordPartType(targetType)
        );
        // Plays with every call, also at level 0, so UpdateGun sets it off once for each part
        // type. Quietly has no hold on it.
        levelUpParticle?.Copy(null, gun.Entity.Position);
        PlayFx.LevelUp(false);
    }

    public void UpdateSword()
    {
        if (!ShowsSword)
            return;
        // The levels were reached before, so putting them back must not look like growth.
        Quietly(() =>
        {
            foreach (var type in Enum.GetValues<SwordPartsType>())
                ShowPart(type, SavedLevelOf(type));
        });
    }

    public void UpdateGun()
    {
        if (ShowsGun)
            foreach (var type in Enum.GetValues<SwordPartsType>())
                MeltGun(type, SavedLevelOf(type));
    }

    /// <summary>
    /// A part without a saved ore counts as level 0.
    /// </summary>
    static int SavedLevelOf(SwordPartsType type) => Records.Ore.GetOreSlotSave(type)?.OreLevel ?? 0;

    // ---- the board around it ----

    public void UpdateBoard()
    {
        foreach (var (mode, environment) in swordModeMergeEnvironmentAnimatorsDict)
        {
            bool isCurrent = SwordModeHelper.IsCurrentSwordMode(mode);
            environment.Entity.Shown = isCurrent;
            if (isCurrent)
                environment.Trigger("Open");
        }
    }

    /// <summary>Shows the weapon of the runner that the player comes from.</summary>
    public void UpdateGameMode()
    {
        // Both stay hidden until the refresh shows one, so the weapon of the former mode isn't
        // left standing.
        mergeSwordSpawnRoot?.Shown = false;
        mergeGunSpawnRoot?.Shown = false;
        gameModeAnimator?.Trigger("Jump");
        // Otherwise a waiting refresh of the other mode could show its weapon beside the new one.
        refreshing.Stop();
        if (ShowsGun)
            refreshing = Tween.Delay(0, RefreshGun);
        else if (ShowsSword)
            refreshing = Tween.Delay(0, RefreshSword);
    }

    void RefreshGun()
    {
        foreach (var slot in oreSlotList)
            slot.slotTextField?.Text = slot.gunModeName;
        mergeGunSpawnRoot?.Shown = true;
    }

    public void RefreshSword()
    {
        foreach (var slot in oreSlotList)
        {
            slot.slotTextField?.Text = slot.swordModeName;
            // Takes the level from the ore in the slot, not from the save as UpdateSword does.
            Quietly(() => ShowPart(slot.swordPartType, slot.OreLevel));
        }
        // Shown last, once its parts have their levels.
        mergeSwordSpawnRoot?.Shown = true;
    }

    public void CheckSuperOreSlot()
    {
        int count = Records.Ore.ClaimedSuperOreCount;
        superOreSlot?.Entity.Shown = count > 0;
        // One reads "SUPER" and three read "SUPER x3"; with none the slot is hidden anyway.
        superOreSlot?.slotTextField?.Text = count > 1 ? $"SUPER x{count}" : "SUPER";
    }

    /// <summary>One more super ore, in its slot while that is free.</summary>
    public void TakeSuperOre()
    {
        // The ore is claimed even when the slot is taken; it just isn't placed then.
        var ore = Singleton.Get<OreController>()?.ClaimSuperOre();
        if (superOreSlot is { CurrentOre: null } slot)
            ore?.PlaceToSlot(slot);
    }

    public void CheckOreSlots()
    {
        // Without locks the slots stay as they are, and the super slot isn't checked here either.
        if (Singleton.Get<ForgeManager>() is not { EnableLocks: true })
            return;
        int forgeLevel = Singleton.Get<ForgeManager>()?.GetForgeLevel() ?? 0;
        foreach (var slot in oreSlotList)
        {
            // A part without an entry gets 0, so it is open from the start.
            int unlockLevel = oreSlotUnlockDict.GetValueOrDefault(slot.swordPartType);
            // Reaching the level is enough: a slot for level 5 opens at 5, and at 4 it reads
            // "FORGE LEVEL 5".
            if (forgeLevel < unlockLevel)
                slot.Lock($"FORGE LEVEL {unlockLevel}");
            else
                slot.Unlock();
        }
        CheckSuperOreSlot();
    }
}
