using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// Knows which cannon rides along with the player and what it shoots, keeps the bullets, and rests
/// the cannon where the road has other plans.
/// </summary>
public sealed class SwordHelperManager : ManagerBase
{
    const int BulletsAtStart = 10;

    public Entity? bulletPoolParent;

    /// <summary>The cannon's lane.</summary>
    public float xPos = 1.75f;

    /// <summary>The cannons by level.</summary>
    public List<SwordHelperData> helperList = [];

    /// <summary>The bullets by level.</summary>
    public List<SwordHelperBulletData> bulletList = [];

    readonly BusListener bus = new();
    readonly List<ObjectPool<SwordBullet>> bulletPools = [];

    bool isTryVersion;

    /// <summary>The road had sent it to rest when the game was paused.</summary>
    bool isRestingInPause;
    SectorTypes currentSectorType;
    SwordHelperController? currentHelper;

    /// <summary>Hears of every new kind of bullet.</summary>
    public event Action<ObjectPool<SwordBullet>>? OnChangeBulletType;

    /// <summary>Hears of every bullet that comes back.</summary>
    public event Action<SwordBullet>? OnCallOnPush;

    public Listeners OnHelperPurchased { get; } = new();

    /// <summary>None while there are no bullets.</summary>
    public ObjectPool<SwordBullet>? CurrentBulletPool { get; private set; }

    /// <summary>Bullets vanish meanwhile.</summary>
    public bool IsInTheEvent { get; private set; }

    /// <summary>The road has something to say to it.</summary>
    SwordHelperController? RoadHelper => CheckHaveHelper() || isTryVersion ? LiveHelper : null;

    SwordHelperController? LiveHelper => currentHelper.IsAlive() ? currentHelper : null;

    protected override void OnCreated()
    {
        bus.Hear<OnFirstTouchREvent>(_ => LiveHelper?.Initialize());
        bus.Hear<SwordDurabilityFinishedREvent>(_ =>
        {
            if (IsOnOpenRoad)
                RoadHelper?.Deactivate();
        });
        bus.HearLate<PlayerRevivedREvent>(
            1,
            _ =>
            {
                if (IsOnOpenRoad)
                    RoadHelper?.Activate();
            }
        );
        bus.Hear<OnSectorSpawnedREvent>(message => EnterSector(message.Sector.sectorType));
        HearRoad();
    }

    void HearRoad()
    {
        bus.Hear<RampEnterREvent>(_ => RoadHelper?.Deactivate());
        bus.Hear<RampJumpDownREvent>(_ => RoadHelper?.Activate());
        bus.Hear<ChunkHighScoreEnterREvent>(_ => EnterFinale());
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => EnterFinale());
        bus.Hear<OnVerticalRotationTriggerEnterREvent>(_ => BeginEvent());
        bus.Hear<OnVerticalRotationTriggerExitREvent>(_ => EndEvent());
        bus.Hear<OnSharpenerTriggerEnterREvent>(_ => BeginEvent());
        bus.Hear<OnSharpenerTriggerExitREvent>(_ => EndEvent());
        bus.Hear<OnPatternCutTriggerEnterREvent>(_ => BeginEvent());
        bus.Hear<OnPatternCutTriggerExitREvent>(_ => EndEvent());
        bus.Hear<OnEpicSlicerLevelEnterREvent>(_ => BeginEvent());
        bus.Hear<OnEpicSlicerLevelEndREvent>(_ => EndEvent());
    }

    public override void Construct()
    {
        base.Construct();
        MakeSingleton<SwordHelperManager>();
    }

    public override void EndInitialization() =>
        GameStateHandler.Instance?.OnGameStateChanged += GameStateChanged;

    protected override void OnFirstFrame()
    {
        foreach (var kind in bulletList)
            if (kind.bp != null)
                bulletPools.Add(
                    new ObjectPool<SwordBullet>(
                        kind.bp.Entity,
                        CallOnPull,
                        CallOnPush,
                        BulletsAtStart,
                        bulletPoolParent,
                        isDestroyable: true
                    )
                );
        var save = Records.Upgrade;
        if (CheckHaveHelper())
        {
            // Content may have lost levels since.
            save.SwordHelperLevel = Math.Min(save.SwordHelperLevel, LastOf(helperList));
            Records.Upgrade.Save();
            ChangeHelper(save.SwordHelperLevel);
        }
        ChangeBullet(save.SwordHelperBulletLevel);
    }

    protected override void OnSwitchedOff() =>
        GameStateHandler.Instance?.OnGameStateChanged -= GameStateChanged;

    // ---- what the player owns ----

    public bool CheckHaveHelper() => Records.Upgrade.SwordHelperLevel != -1;

    public void UpgradeHelper()
    {
        var save = Records.Upgrade;
        save.SwordHelperLevel = Math.Min(save.SwordHelperLevel + 1, LastOf(helperList));
        Records.Upgrade.Save();
        OnHelperPurchased.Raise();
        ChangeHelper(save.SwordHelperLevel);
    }

    public void UpgradeHelperBullet()
    {
        var save = Records.Upgrade;
        save.SwordHelperBulletLevel = Math.Min(save.SwordHelperBulletLevel + 1, LastOf(bulletList));
        Records.Upgrade.Save();
        ChangeBullet(save.SwordHelperBulletLevel);
    }

    /// <summary>An empty list has no say in what was saved.</summary>
    static int LastOf<T>(List<T> levels) => levels.Count == 0 ? int.MaxValue : levels.Count - 1;

    /// <summary>The first cannon for this run only.</summary>
    public void TryFirstHelper()
    {
        isTryVersion = true;
        ChangeHelper(0);
    }

    /// <summary>What the next level looks like, if there is one.</summary>
    public bool TryGetShowroomObjForHelper([NotNullWhen(true)] out SwordHelperShowroomData? data) =>
        TryGetNext(helperList, Records.Upgrade.SwordHelperLevel, out data);

    public bool TryGetShowroomObjForHelperBullet(
        [NotNullWhen(true)] out SwordHelperShowroomData? data
    ) => TryGetNext(bulletList, Records.Upgrade.SwordHelperBulletLevel, out data);

    static bool TryGetNext<T>(
        List<T> levels,
        int? level,
        [NotNullWhen(true)] out SwordHelperShowroomData? data
    )
        where T : SwordHelperShowroomData
    {
        data =
            RunnerRemote.SwordHelperIsOpen && level is { } owned
                ? levels.ElementAtOrDefault(owned + 1)
                : null;
        return data != null;
    }

    // ---- the cannon and its bullets ----

    /// <summary>A level past the last counts as the last.</summary>
    public void ChangeHelper(int index)
    {
        if (At(helperList, index)?.bp is { } template)
            CreateHelper(template);
    }

    public void ChangeBullet(int index)
    {
        if (At(bulletPools, index) is not { } pool)
            return;
        CurrentBulletPool = pool;
        OnChangeBulletType?.Invoke(pool);
    }

    static T? At<T>(List<T> levels, int index)
        where T : class =>
        levels.Count == 0 ? null : levels[Math.Clamp(index, 0, levels.Count - 1)];

    /// <summary>The new cannon takes the place of the old one.</summary>
    public void CreateHelper(SwordHelperController template)
    {
        var helper = template.Copy(Entity);
        var player = Singleton.Get<Player>()?.Entity.Position ?? Vector3.Zero;
        helper.Entity.Position = player with { X = xPos };
        LiveHelper?.Entity.Remove();
        currentHelper = helper;
        if (Records.Upgrade.SwordHelperActivate == true)
            ActivateHelperForSave();
        else
            DeActivateHelperForSave();
        if (currentSectorType == SectorTypes.Bonus)
        {
            helper.Initialize();
            helper.Deactivate();
        }
        if (Singleton.Get<Level>() is { IsLevelStarted: true })
            helper.Initialize();
    }

    public void ActivateHelper() => LiveHelper?.ActivateForSystem();

    public void DeActivateHelper() => LiveHelper?.DeactivateForSystem();

    /// <summary>Shows the cannon; the caller saves that the player wants it.</summary>
    public void ActivateHelperForSave() => LiveHelper?.ActivateForSave();

    public void DeActivateHelperForSave() => LiveHelper?.DeactivateForSave();

    public void CallOnPull(SwordBullet bullet) { }

    public void CallOnPush(SwordBullet bullet) => OnCallOnPush?.Invoke(bullet);

    // ---- what the road does to it ----

    bool IsOnOpenRoad => !IsInTheEvent && currentSectorType != SectorTypes.Bonus;

    /// <summary>A pause only wakes what it sent to rest. A cannon on trial doesn't mind.</summary>
    public void GameStateChanged(GameState state)
    {
        if (!CheckHaveHelper())
            return;
        if (GameStateHandler.Instance?.PreviousState == GameState.Paused)
        {
            if (!isRestingInPause)
                LiveHelper?.Activate();
        }
        else if (state == GameState.Paused)
        {
            isRestingInPause = LiveHelper is { IsActivated: false };
            LiveHelper?.Deactivate();
        }
    }

    void EnterSector(SectorTypes type)
    {
        currentSectorType = type;
        if (type == SectorTypes.Bonus)
            LiveHelper?.Deactivate();
        else
            LiveHelper?.Activate();
    }

    void EnterFinale()
    {
        RoadHelper?.Deactivate();
        isTryVersion = false;
    }

    void BeginEvent()
    {
        IsInTheEvent = true;
        RoadHelper?.Deactivate();
    }

    void EndEvent()
    {
        IsInTheEvent = false;
        RoadHelper?.Activate();
    }
}
