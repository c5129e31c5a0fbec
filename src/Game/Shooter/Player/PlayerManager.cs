using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// The player of the gun run: a ball that carries a gun. This file holds what content sets and how a run
/// begins; the others hold his guns, what gates change, and what the road does to him.
/// </summary>
public sealed partial class PlayerManager : VelmorObject<PlayerManager>
{
    const float BlendSeconds = .5f;

    // What ammunition and width add to the power.
    const float PowerOfAmmo = .25f;
    const float WidthForPower = 10;

    /// <summary>What the views follow.</summary>
    public Entity? cameraFollower;
    public HelperGunBuilder? helperGunBuilder;
    public UnitManager? unitManager;

    /// <summary>Of a gun that burns.</summary>
    public Material? fireGunMaterial;

    // Shows lost power.
    public FloatingNumber? decreaseEffectDamageNumber;
    public Entity? decreaseEffectPoint;
    public SfxData? playerTakeDamageSfxData;

    /// <summary>Of a crash into a column of the finale.</summary>
    public SfxData? levelEndSfxData;

    /// <summary>The first one steers him; the others follow in narrower bounds.</summary>
    public List<HorizontalSwerveInputController> swerveInputController = [];

    /// <summary>What the finger moves.</summary>
    public Entity? model;

    /// <summary>Without it he has no gun at all.</summary>
    public bool isOpenWeapon = true;
    public ThrowerWeaponUpgradeData? throwerWeaponUpgradeData;

    // Shipped assets; their names find the upgrades that mirror the tracks.
    public UpgradeData? ammoDefaultUpgradeData;
    public UpgradeData? rangeDefaultUpgradeData;
    public UpgradeData? rateDefaultUpgradeData;
    public UpgradeData? powerDefaultUpgradeData;
    public UpgradeData? widthDefaultUpgradeData;

    public Entity? gyro;
    public Entity? leftArmParent;
    public Entity? rightArmParent;
    public Entity? armOffsetParent;
    public Vector3 armOffsetParentDefaultOffset = new(0, .041f, 0);

    // The same for the second hand.
    public Entity? gyroDual;
    public Entity? leftArmParentDual;
    public Entity? rightArmParentDual;
    public Entity? armOffsetParentDual;
    public Vector3 armOffsetParentDefaultOffsetDual = new(0, .041f, 0);

    public PlayerCostumeController? playerCostumeController;
    public ShooterShowroomData? showRoomData;
    public WeaponHolder? weaponHolderBlueprint;

    // Places of the arms while the guns are hidden, and the seconds of their moves.
    public float leftXPos = -.15f;
    public float rightXPos = .15f;
    public float hideDuration = .15f;
    public float showDuration = .15f;

    // How far beside the middle bullets fly: the first pair, and more for each other one.
    public float bulletDefaultXOffset = .1f;
    public float bulletEvenNumberOffset = .25f;

    readonly BusListener bus = new();
    GameStateHandler? gameState;
    UpgradeData? rangeMirror;
    UpgradeData? rateMirror;
    UpgradeData? powerMirror;

    public static PlayerManager? Instance { get; private set; }

    public float CurrentDistance => unitManager?.CurrentDistance ?? 0;
    public float CurrentSpeed => unitManager?.CurrentSpeed ?? 0;
    public bool IsFall => unitManager?.IsFall ?? false;
    public UnitManager? UnitManager => unitManager;
    public HelperGunBuilder? HelperGunBuilder => helperGunBuilder;
    public HelperGunController? HelperGunController { get; set; }

    /// <summary>What ammunition and width add to the power at the start.</summary>
    public int PowerBonusLevel { get; private set; }

    // What the ores give at the start.
    public float PowerLevel { get; private set; }
    public float RangeLevel { get; private set; }
    public float RateLevel { get; private set; }

    protected override void OnCreated()
    {
        hand = new GunHand(gyro, leftArmParent, rightArmParent);
        secondHand = new GunHand(gyroDual, leftArmParentDual, rightArmParentDual);
        bus.Hear<OnFirstTouchREvent>(_ => BeginRun());
    }

    protected override void OnSwitchedOn()
    {
        base.OnSwitchedOn();
        Instance = this;
    }

    protected override void OnFirstFrame()
    {
        unitManager?.Initialize();
        TakeHelper();
        ShowPlayer();
        gameState = GameStateHandler.Instance;
        gameState?.OnGameStateChanged += GameStateChanged;
        StartWeaponController();
        ReactiveMessageHelper.Publish(new OnShooterRunnerOpenedREvent());
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        hand.Rest();
        secondHand.Rest();
        if (isOpenWeapon && throwerWeaponUpgradeData != null)
            LeaveTracks(throwerWeaponUpgradeData);
        gameState?.OnGameStateChanged -= GameStateChanged;
    }

    static void BeginRun()
    {
        if (!ShooterRoadRules.HasBestOres)
            OreHelper.SpendSuperOre();
        if (GameModeHelper.IsTargetGameMode(GameModesType.Shooter))
            Singleton.Get<PublisherEventManager>()?.LevelStarted();
    }

    void TakeHelper()
    {
        HelperGunController? helper = null;
        helperGunBuilder?.Initialize(out helper);
        if (helper == null)
            return;
        HelperGunController = helper;
        helper.weaponHolder?.DisableWeapon();
        helper.weaponHolder?.HideWeapon();
    }

    void ShowPlayer()
    {
        if (Singleton.Get<StateDrivenCameraManager>() is not { } cameras)
            return;
        if (cameras.StateDriven is { } rig)
            DrivenCameraRigHelper.SetAllFollowTarget(rig, cameraFollower);
        cameras.ChangeCameraState(VelmorCameraState.Preparing);
        // From the end of the last run it would fly back over the whole road.
        cameras.ChangeEaseInOutTime(0);
    }

    // ---- the ores become the gun ----

    void StartWeaponController()
    {
        if (!isOpenWeapon)
            return;
        if (Singleton.Get<UpgradeManager>() is { } upgrades)
        {
            ChooseSkin();
            rangeMirror = upgrades.GetUpgradeData(rangeDefaultUpgradeData?.upgradeName ?? "");
            rateMirror = upgrades.GetUpgradeData(rateDefaultUpgradeData?.upgradeName ?? "");
            powerMirror = upgrades.GetUpgradeData(powerDefaultUpgradeData?.upgradeName ?? "");
        }
        int ammo = ShooterRoadRules.OreLevel(SwordPartsType.Durability);
        int width = ShooterRoadRules.OreLevel(SwordPartsType.Width);
        PowerBonusLevel = (int)(ammo * PowerOfAmmo + width / WidthForPower);
        PowerLevel = ShooterRoadRules.OreLevel(SwordPartsType.Power) + PowerBonusLevel;
        RateLevel = ShooterRoadRules.OreLevel(SwordPartsType.Speed);
        RangeLevel = ShooterRoadRules.OreLevel(SwordPartsType.Length);
        if (throwerWeaponUpgradeData is not { } tracks)
            return;
        Begin(tracks.ammoUpgrade, null, ammo);
        Begin(tracks.rangeUpgrade, RangeChanged, (int)RangeLevel);
        Begin(tracks.rateUpgrade, RateChanged, (int)RateLevel);
        Begin(tracks.powerUpgrade, PowerChanged, (int)PowerLevel);
        Begin(tracks.widthUpgrade, null, width);
    }

    static void Begin(
        ThrowerWeaponUpgrade track,
        Action<int, float, bool, ThrowerWeaponPartType>? changed,
        int level
    )
    {
        track.Initialize();
        track.OnUpgrade += changed;
        track.UpgradePermanent(level);
    }

    void LeaveTracks(ThrowerWeaponUpgradeData tracks)
    {
        tracks.rangeUpgrade.OnUpgrade -= RangeChanged;
        tracks.rateUpgrade.OnUpgrade -= RateChanged;
        tracks.powerUpgrade.OnUpgrade -= PowerChanged;
    }

    /// <summary>The gun wears all skins up to the one that the player is about to be given.</summary>
    void ChooseSkin()
    {
        if (showRoomData == null || Singleton.Get<CosmeticOfferManager>() is not { } offers)
            return;
        if (offers.CurrentCosmeticData is not { } next)
            showRoomData.UnlockLastGunSkin();
        else if (Singleton.Get<CosmeticManager>()?.GetAccessoryDataList().Contains(next) ?? false)
        {
            int skin = showRoomData.GetOldGunSkinIndex(next.cosmeticName);
            if (skin >= 0)
                showRoomData.UnlockGunSkinWithIndex(skin);
        }
    }

    // ---- the states of a run ----

    void GameStateChanged(GameState state)
    {
        // A jump ends its view itself, and brings back the guns that it has hidden.
        bool wasPaused = gameState?.PreviousState == GameState.Paused;
        bool hasGuns = !wasPaused || !wereWeaponsHidden;
        wereWeaponsHidden = areWeaponsHidden;
        switch (state)
        {
            case GameState.InGame:
                if (!wasPaused)
                    Show(VelmorCameraState.Game);
                if (hasGuns)
                    ShowWeapons();
                break;
            case GameState.Bonus:
                SetLevelEndSpeed();
                if (hasGuns)
                    ShowWeapons();
                break;
            case GameState.SimulationInGame:
                Show(VelmorCameraState.Special2);
                HideWeapons();
                break;
            default:
                HideWeapons();
                break;
        }
        // Every change gives the finger back to the steering; the end of a run must not.
        if (state == GameState.Finished)
            CloseSteering();
    }

    static void Show(VelmorCameraState view)
    {
        if (
            Singleton.Get<StateDrivenCameraManager>() is not { } cameras
            || cameras.CurrentState == view
        )
            return;
        cameras.ChangeEaseInOutTime(BlendSeconds);
        cameras.ChangeCameraState(view);
    }

    [OnReset]
    static void Clear() => Instance = null;
}
