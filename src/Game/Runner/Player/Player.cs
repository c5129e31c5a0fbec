using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// The one who holds the sword: melts it from the equipped ores, starts and stops the run, breaks
/// the sword and gets up again. The second hand is in the other file.
/// </summary>
public sealed partial class Player : VelmorObject<Player>
{
    const float OpeningSeconds = .2f;
    const float BrokenSeconds = .5f;

    /// <summary>On the road of the new sword the player first sees how far he came.</summary>
    const float SecondsOfNewSwordRoad = 1.8f;
    const float BoingSeconds = .2f;
    const float BoingStrength = .2f;

    /// <summary>One more than all, so that some of the sword is always left.</summary>
    const float RevivePercent = 101;
    const int PrizeHeal = 100;

    public PlayerHand? playerHand;

    /// <summary>Shaken at a gate.</summary>
    public Entity? boingRoot;
    public Entity? playerHorizontalTransform;
    public SwordTemplateCatalog? swordTemplateCatalog;

    /// <summary>Used when no ore is equipped.</summary>
    public SwordPartsContainerData? defaultSwordPartContainerData;

    /// <summary>Where the second hand flies.</summary>
    public Vector3 cloneHandSpawnOffset = new(-.5f, 0, -.2f);
    public Material? cloneHandMaterial;
    public Entity? cloneHandRoot;
    public Entity? epicSwordRoot;

    readonly BusListener bus = new();

    // Kept, so that the next sword of the run is the same.
    readonly List<(SwordPartsType Type, int Level)> partLevels = [];

    // What a broken sword leaves behind.
    readonly List<SwordPartBase> remains = [];

    bool isStunned;
    bool isBoing;

    /// <summary>The sword of the run.</summary>
    public SwordBase? MeltedSword { get; set; }

    /// <summary>That road breaks every sword in the end: who has come to it has won the level.</summary>
    public bool IsOnNewSwordRoad { get; private set; }

    /// <summary>The run stands until he is revived, whatever else would let it go on.</summary>
    public bool IsBroken { get; private set; }

    /// <summary>Nothing stuns the player until the next sector.</summary>
    public bool IgnoreStun { get; set; }

    public PlayerHand? Hand => playerHand;
    public Entity? PlayerHorizontalTransform => playerHorizontalTransform;

    /// <summary>A retry counts as a start of the level, and the first touch doesn't.</summary>
    public static bool EnableLevelStartedQuendalEventOnFailed =>
        FlowRemote.EnableLevelStartedQuendalEventOnFailed;

    protected override void OnCreated()
    {
        Singleton.AddEngineObject<Player>(this);
        bus.Hear<OnFirstTouchREvent>(_ => BeginRun());
        bus.Hear<PlayerStunnedREvent>(stun => Tween.Delay(stun.Duration, () => isStunned = false));
        bus.Hear<OnSectorSpawnedREvent>(_ => IgnoreStun = false);
        bus.Hear<SwordDurabilityFinishedREvent>(_ =>
        {
            BreakSword(false);
            StopPlayer();
        });
        bus.Hear<OnNewSwordHighScoreEnterREvent>(_ => IsOnNewSwordRoad = true);
        bus.Hear<OnHighScorePrizeChestEnteredREvent>(_ => BreakSword(false));
        bus.Hear<HighScoreSwordAcquiredREvent>(prize => TakePrize(prize.EpicSwordTemplate));
        bus.Hear<ChunkHighScoreEnterREvent>(_ => ProtectSwords(true));
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => ProtectSwords(true));
        bus.Hear<OnBossBattleStartedREvent>(_ =>
        {
            if (SectorManager.IsInBonusSector)
                RunCameras.Show(VelmorCameraState.Game);
        });
        HearCloneHand();
    }

    protected override void OnFirstFrame()
    {
        foreach (var slot in Records.Ore.ActiveEquippedOreSlots)
            AddSwordPart((SwordPartsType)slot.SlotIndex, slot.OreLevel);
        IsBroken = false;
        MeltDefaultSword();
        Tween.Delay(
            OpeningSeconds,
            () => ReactiveMessageHelper.Publish(new OnSwordRunnerOpenedREvent())
        );
    }

    // ---- the sword ----

    /// <summary>A part that has a level already keeps it.</summary>
    public void AddSwordPart(SwordPartsType type, int level)
    {
        if (!partLevels.Exists(part => part.Type == type))
            partLevels.Add((type, level));
    }

    void MeltDefaultSword() => MeltSword(defaultSwordPartContainerData?.swordPartDataList ?? []);

    /// <summary>The collected levels come first; `targetParts` are for a player without any.</summary>
    public void MeltSword(List<SwordPartDataBase> targetParts)
    {
        if (MeltedSword.IsAlive())
            MeltedSword.Entity.Remove();
        if (swordTemplateCatalog?.GetSwordModeTemplate is not { } template)
        {
            Log.Error("The player has no template of a sword.");
            return;
        }
        var sword = template.Copy(playerHand?.swordSpawnRoot);
        MeltedSword = sword;
        if (partLevels.Count == 0)
            sword.BuildSword(
                targetParts,
                ignoreBuiltEvent: false,
                useDefault: false,
                ignoreSuper: false
            );
        else
            sword.BuildSword(
                partLevels,
                ignoreBuiltEvent: false,
                useDefault: false,
                ignoreSuper: false
            );
        ReactiveMessageHelper.Publish(new PlayerSwordMeltedREvent(sword));
    }

    /// <summary>The run ends with it. With `doNotBreak` only the report goes out.</summary>
    public void BreakSword(bool doNotBreak)
    {
        if (IsBroken)
            return;
        IsBroken = true;
        if (!doNotBreak)
        {
            BreakMeltedSword();
            BreakCloneSword();
            PlayFx.SwordDrop(false);
            playerHand?.PlayHandIdle();
        }
        if (IsOnNewSwordRoad)
        {
            Tween.Delay(SecondsOfNewSwordRoad, WinRun);
            return;
        }
        if (Singleton.Get<SectorManager>() is not { IsLevelWon: true })
            CountLoss();
        Tween.Delay(
            BrokenSeconds,
            () => ReactiveMessageHelper.Publish(new PlayerSwordBrokenREvent())
        );
    }

    static void WinRun() =>
        ReactiveMessageHelper.Publish(
            new OnHighScoreEndedREvent(IsHorizontalHighScore: true, IsFinishedSwordDoor: false)
        );

    void BreakMeltedSword()
    {
        if (!MeltedSword.IsAlive())
            return;
        LeaveBehind(SwordPartsType.Power)?.Break();
        LeaveBehind(SwordPartsType.Durability)?.Entity.SetParent(MeltedSword.Entity.Parent);
        LeaveBehind(SwordPartsType.Speed)?.Entity.SetParent(MeltedSword.Entity.Parent);
        MeltedSword.Entity.Remove();
    }

    SwordPartBase? LeaveBehind(SwordPartsType type)
    {
        var part = MeltedSword?.GetSwordPart(type);
        if (part != null)
            remains.Add(part);
        return part;
    }

    /// <summary>
    /// Where the road is left nothing breaks them: the blade may still reach a post that stands at its end.
    /// </summary>
    internal void ProtectSwords(bool areSafe)
    {
        MeltedSword?.IsInvulnerable = areSafe;
        CloneSword?.IsInvulnerable = areSafe;
    }

    static void CountLoss()
    {
        Singleton.Get<SectorManager>()?.CountLostRun();
        int level = Records.Core.ActiveLevelNumber + 1;
        PublisherEvents.LevelFailed(level);
        if (EnableLevelStartedQuendalEventOnFailed)
            PublisherEvents.LevelStarted(level);
    }

    /// <summary>Removes what is left of a broken sword.</summary>
    public void DestroySword()
    {
        foreach (var part in remains)
            if (part.IsAlive())
                part.Entity.Remove();
        remains.Clear();
    }

    /// <summary>Goes on with a new sword that has about that much of its durability.</summary>
    public void RevivePlayer(float healthPercent)
    {
        if (!IsBroken)
            return;
        DestroySword();
        IsBroken = false;
        MeltDefaultSword();
        if (MeltedSword is { } sword)
        {
            // Not as a blow: those count double on a whole sword, and could break it here.
            float lost = Math.Clamp((100 - healthPercent) / RevivePercent, 0, 1);
            sword.SetDurability(sword.Durability, sword.Durability * (1 - lost));
            ReactiveMessageHelper.Publish(new SwordDurabilityIncreasedREvent(sword));
        }
        StartPlayer();
        DestroyCloneHand();
        ReactiveMessageHelper.Publish(new PlayerRevivedREvent());
    }

    /// <summary>The prize hides the sword that goes on cutting.</summary>
    void TakePrize(Entity template)
    {
        template.Copy(epicSwordRoot);
        ProtectSwords(false);
        if (!MeltedSword.IsAlive())
            return;
        MeltedSword.IncreaseDurability(Numbers.Round(MeltedSword.Durability + PrizeHeal), false);
        foreach (var renderer in MeltedSword.Entity.AllBelow<Renderer>(hidden: true))
            renderer.On = false;
    }

    // ---- the run ----

    void BeginRun()
    {
        if (!EnableLevelStartedQuendalEventOnFailed)
            PublisherEvents.LevelStarted(Records.Core.ActiveLevelNumber + 1);
        if (SectorManager.IsInBonusSector)
            HideCloneHand();
        OreHelper.SpendSuperOre();
        StartPlayer();
    }

    public void StartPlayer()
    {
        ReactiveMessageHelper.Publish(new PlayerStartedREvent());
        playerHand?.StartSwingLoop();
    }

    public void StopPlayer() => ReactiveMessageHelper.Publish(new PlayerStoppedREvent());

    /// <summary>Nothing stuns the player a second time before the first blow is over.</summary>
    public void StunPlayer(float stunValue, float stunDuration)
    {
        if (IgnoreStun || isStunned)
            return;
        isStunned = true;
        ReactiveMessageHelper.Publish(new PlayerStunnedREvent(stunValue, stunDuration));
    }

    public void BoingPlayer()
    {
        if (isBoing || !boingRoot.IsAlive())
            return;
        isBoing = true;
        Tween
            .ShakeScale(boingRoot, BoingSeconds, new Vector3(BoingStrength), randomness: 0)
            .With(Ease.InOutElastic)
            .WhenDone(() => isBoing = false);
    }
}
