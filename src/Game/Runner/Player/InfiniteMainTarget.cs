using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// The point that carries the player, the hand and the cameras down the road. Its speed is that of
/// the run sword, unless a stretch, a ramp or a blow says otherwise. `RampRide` and `FinaleRide` take
/// over where the road rises or ends.
/// </summary>
public sealed partial class InfiniteMainTarget : Component
{
    const float SpeedUpRate = 10;
    const float SlowDownRate = -50;
    const float StartWait = .3f;
    const float BonusSectorSpeed = 7.5f;
    const float PortalResizeSeconds = .5f;
    const float NewSwordRoadFactor = 1.2f;
    const float NewSwordRoadFactorByCluster = .1f;
    const float CentringSeconds = .5f;

    /// <summary>
    /// Seconds that the run goes on through the arch, until the screen darkens.
    /// </summary>
    const float SecondsBehindDoor = 1.4f;

    /// <summary>Through the money that flies.</summary>
    const float SecondsBehindChest = .5f;

    public bool autoMove;

    /// <summary>Metres a second while there is no sword.</summary>
    public float speed;

    /// <summary>Its x goes back to the middle when the run opens.</summary>
    public Entity? horizontalTarget;

    /// <summary>
    /// While stunned, minus this is the speed along the road: a negative one carries the run on.
    /// </summary>
    public float stunSpeed = -5;
    public HorizontalSwerveInputController? playerSwerveController;
    public Particles? reviveParticle;

    /// <summary>What the player stands on; off while a finale is climbed.</summary>
    public Collider? groundCollider;

    /// <summary>Decoration of the bonus sectors.</summary>
    public Entity? bonusBoard;

    /// <summary>Told for every segment of a finale but the last.</summary>
    public Listeners OnSegmentCut = new();
    public Listeners OnLastSegmentCut = new();
    public Listeners OnHighScoreSwordAcquired = new();

    /// <summary>The swords to win, one after another and again; at least one.</summary>
    public List<Entity> epicSwordTemplateList = [];

    readonly BusListener bus = new();
    readonly StretchPace patternCut;
    readonly StretchPace verticalRotation;
    readonly StretchPace sharpener;

    bool canMove;
    float speedShare;
    float currentSpeed;
    bool isPlayerPaused;
    BossTarget? boss;
    Tween? coming;
    Tween? push;
    RampRide ramps = null!;
    FinaleRide finales = null!;
    Vector3 placeBeforePortal;
    Sky? skyBeforePortal;

    public InfiniteMainTarget()
    {
        patternCut = new StretchPace(
            this,
            RunnerRemote.VerticalCutAreaSpeed,
            RunnerRemote.VerticalCutAreaSlowSpeed
        );
        verticalRotation = new StretchPace(
            this,
            RunnerRemote.VerticalRotationAreaSpeed,
            RunnerRemote.VerticalRotationAreaSlowSpeed
        );
        sharpener = new StretchPace(
            this,
            RunnerRemote.SharpenerAreaSpeed,
            RunnerRemote.SharpenerAreaSlowSpeed
        );
    }

    /// <summary>Freezes the run completely, on ramps for instance.</summary>
    public bool StopMovement { get; set; }

    /// <summary>The player rises instead of running.</summary>
    public bool UpwardMovement { get; set; }

    /// <summary>Metres a second on top of the sword's speed.</summary>
    public float CurrentBonusSpeed { get; set; }

    /// <summary>The weapon of the last portal level.</summary>
    public EpicSlicerType CurrentEpicSlicer { get; set; }

    public HorizontalSwerveInputController? PlayerSwerveController => playerSwerveController;

    /// <summary>The sword that the next finale has to win.</summary>
    public Entity GetEpicSwordTemplate =>
        epicSwordTemplateList[
            Math.Max(Records.Upgrade.ClaimedEpicSwordCount, 0) % epicSwordTemplateList.Count
        ];

    /// <summary>Without the bonus. The sword sets it anew in every frame of the open road.</summary>
    public float CurrentSpeed
    {
        get => currentSpeed;
        internal set => currentSpeed = value;
    }

    protected override void OnCreated()
    {
        ShowBonusBoard(false);
        HearRun();
        HearStretches();
        HearPortals();
        HearEndOfRun();
        ramps = Entity.Add<RampRide>();
        finales = Entity.Add<FinaleRide>();
    }

    protected override void OnSwitchedOn() =>
        GameStateHandler.Instance?.OnGameStateChanged += NotePause;

    protected override void OnFirstFrame()
    {
        RunCameras.Show(VelmorCameraState.Preparing);
        RunCameras.Aim(
            Entity,
            VelmorCameraState.Preparing,
            VelmorCameraState.Start,
            VelmorCameraState.BeforeBonus,
            VelmorCameraState.Game,
            VelmorCameraState.HighScore_1,
            VelmorCameraState.Horizontal_HighScore_1
        );
    }

    protected override void OnFrame()
    {
        if (StopMovement)
            return;
        if (UpwardMovement)
        {
            Entity.Move(Vector3.UnitY * (currentSpeed * Clock.Delta));
            return;
        }
        if (push is { IsRunning: true })
            return;
        if (!HasSpeedOfItsOwn)
            currentSpeed =
                Singleton.Get<Player>()?.MeltedSword is { } sword && sword.IsAlive()
                    ? sword.Speed
                    : speed;
        float rate = canMove ? SpeedUpRate : SlowDownRate;
        speedShare = Math.Clamp(speedShare + Clock.Delta * rate, 0, 1);
        if (isPlayerPaused || !autoMove)
            return;
        float pace = (currentSpeed + CurrentBonusSpeed) * speedShare;
        Entity.Move(Entity.Forward * (pace * Clock.Delta));
    }

    protected override void OnSwitchedOff() =>
        GameStateHandler.Instance?.OnGameStateChanged -= NotePause;

    bool HasSpeedOfItsOwn =>
        ramps.HasSpeed || patternCut.IsInside || verticalRotation.IsInside || sharpener.IsInside;

    /// <summary>
    /// Not without a sword, for a boss may fall to the blow that breaks it, and not past a boss who still
    /// stands, when a new one is there.
    /// </summary>
    public void StartMove() =>
        canMove = Singleton.Get<Player>() is not { IsBroken: true } && !IsBarred;

    bool IsBarred =>
        boss.IsAlive() && boss.SliceTarget is { IsKilled: false } giant && giant.IsAlive();

    public void StopMove() => canMove = false;

    void NotePause(GameState state) =>
        isPlayerPaused = state is GameState.Paused or GameState.Store;

    internal void ShowBonusBoard(bool isShown)
    {
        if (bonusBoard.IsAlive())
            bonusBoard.Shown = isShown;
    }

    // ---- the run and its sectors ----

    void HearRun()
    {
        bus.Hear<OnFirstTouchREvent>(_ => StartMove());
        bus.Hear<PlayerStartedREvent>(_ => StartMoveSoon());
        bus.Hear<PlayerStoppedREvent>(_ => Halt());
        bus.Hear<SwordDurabilityFinishedREvent>(_ => Halt());
        bus.Hear<PlayerStunnedREvent>(Stun);
        bus.Hear<PlayerSwordMeltedREvent>(_ => StopMovement = false);
        bus.Hear<PlayerRevivedREvent>(_ => reviveParticle?.Play());
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => Open());
        bus.Hear<OnReleaseButtonClickedREvent>(_ => Entity.Position = Vector3.Zero);
        bus.Hear<OnBossBattleStartedREvent>(message =>
        {
            CurrentBonusSpeed = 0;
            boss = message.Boss;
        });
        // The sector places itself first.
        bus.HearLate<OnSectorSpawnedREvent>(2, message => EnterSector(message.Sector));
    }

    void StartMoveSoon()
    {
        coming.Stop();
        coming = Tween.Delay(StartWait, StartMove);
    }

    /// <summary>
    /// A start that is still to come is off: the sword may break right after a revive. So is the push of a
    /// blow: what stands would slide on into the finale.
    /// </summary>
    void Halt()
    {
        coming.Stop();
        push.Stop();
        StopMove();
    }

    void Stun(PlayerStunnedREvent stun)
    {
        push.Stop();
        // What is solid is paid for twice, and the first half may have broken the sword.
        if (Singleton.Get<Player>() is { IsBroken: true })
            return;
        float before = currentSpeed;
        push = Tween.Value(before * stun.StunPower, before, stun.Duration, Push);
        push.Ended = () =>
            currentSpeed = verticalRotation.IsInside ? verticalRotation.Speed : before;
    }

    void Push(float pace)
    {
        currentSpeed = pace;
        Entity.SetZ(Entity.Position.Z - Clock.Delta * stunSpeed);
    }

    void Open()
    {
        if (groundCollider.IsAlive())
            groundCollider.On = true;
        horizontalTarget?.SetLocalX(0);
    }

    void EnterSector(SectorBase? sector)
    {
        bool isSteered = !sector.IsAlive() || !sector.verticalSlice;
        if (playerSwerveController.IsAlive())
        {
            playerSwerveController.On = isSteered;
            if (!isSteered && playerSwerveController.TargetTransform is { } steered)
                Tween.MoveLocal(steered, Vector3.Zero, CentringSeconds);
        }
        if (!sector.IsAlive())
            return;
        bool isBonus = sector.sectorType switch
        {
            SectorTypes.Level or SectorTypes.Boss => false,
            SectorTypes.Bonus => true,
            var other => throw new ArgumentOutOfRangeException(nameof(sector), other, null),
        };
        ShowBonusBoard(isBonus);
        CurrentBonusSpeed = isBonus ? BonusSectorSpeed : 0;
    }

    // ---- stretches with a speed of their own ----

    void HearStretches()
    {
        bus.Hear<OnPatternCutTriggerEnterREvent>(_ => patternCut.Enter());
        bus.Hear<OnPatternCutPlayerTriggerEnterREvent>(_ => patternCut.Slow());
        bus.Hear<OnPatternCutTriggerExitREvent>(_ => patternCut.Leave());
        bus.Hear<OnVerticalRotationTriggerEnterREvent>(_ => verticalRotation.Enter());
        bus.Hear<OnVerticalRotationPlayerTriggerEnterREvent>(_ => verticalRotation.Slow());
        bus.Hear<OnVerticalRotationTriggerExitREvent>(_ => verticalRotation.Leave());
        bus.Hear<OnSharpenerTriggerEnterREvent>(_ => sharpener.Enter());
        bus.Hear<OnSharpenerPlayerTriggerEnterREvent>(_ => sharpener.Slow());
        bus.Hear<OnSharpenerTriggerExitREvent>(_ => sharpener.Leave());
        bus.Hear<OnSliceTargetObstacleHitREvent>(_ =>
        {
            patternCut.Stumble();
            verticalRotation.Stumble();
            sharpener.Stumble();
        });
        bus.Hear<OnSliceTargetHitREvent>(hit =>
        {
            if (hit.Sword != null)
                verticalRotation.SpeedUp();
        });
    }

    // ---- portals ----

    void HearPortals()
    {
        bus.Hear<TeleportPlayerREvent>(portal =>
        {
            placeBeforePortal = Entity.Position;
            skyBeforePortal = World.Sky;
            CurrentEpicSlicer = portal.EpicSlicerType;
            Appear(portal.TeleportPos, portal.OriginalScale, portal.SkyBoxMat);
        });
        bus.Hear<OnEpicSlicerLevelEndREvent>(end =>
            Appear(placeBeforePortal, end.OriginalScale, skyBeforePortal)
        );
    }

    void Appear(Vector3 place, Vector3 playerScale, Sky? sky)
    {
        Entity.Position = place;
        // The blade must not cut what lies between.
        Entity.ForgetWay();
        if (playerSwerveController?.TargetTransform is { } steered)
            Tween.Scale(steered, playerScale, PortalResizeSeconds);
        Singleton
            .Get<StateDrivenCameraManager>()
            ?.ChangeForcedCameraState(VelmorCameraState.Preparing, Entity, true);
        GeneralHelper.ChangeSkybox(sky);
    }

    // ---- the end of a run ----

    void HearEndOfRun()
    {
        bus.Hear<OnHighScoreEndedREvent>(message =>
        {
            CurrentBonusSpeed = 0;
            if (message.IsFinishedSwordDoor)
                Tween.Delay(SecondsBehindDoor, Halt);
            else
                Halt();
            if (playerSwerveController.IsAlive())
                playerSwerveController.DisableInput = true;
        });
        bus.Hear<OnNewSwordHighScoreEnterREvent>(_ =>
        {
            if (playerSwerveController.IsAlive())
                playerSwerveController.On = true;
            HurryAlongNewSwordRoad(0);
        });
        bus.Hear<OnNewSwordHighScoreClusterEnteredREvent>(message =>
            HurryAlongNewSwordRoad(message.ClusterIndex)
        );
        bus.Hear<OnHighScorePrizeChestEnteredREvent>(_ => Tween.Delay(SecondsBehindChest, Halt));
    }

    void HurryAlongNewSwordRoad(int cluster)
    {
        ShowBonusBoard(false);
        CurrentBonusSpeed =
            currentSpeed * (NewSwordRoadFactor + NewSwordRoadFactorByCluster * cluster);
    }

    // ---- finales ----

    public void ChangeToHighScoreCamera() =>
        ChangeToSelectedHighScoreCamera(VelmorCameraState.HighScore_2, isHorizontal: false);

    public void ChangeToHorizontalHighScoreCamera() =>
        ChangeToSelectedHighScoreCamera(
            VelmorCameraState.Horizontal_HighScore_2,
            isHorizontal: true
        );

    public void ChangeToSelectedHighScoreCamera(VelmorCameraState cameraState, bool isHorizontal) =>
        finales.ShowOldBest(cameraState, isHorizontal);
}
