using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// Steers something sideways with the finger: it follows within the same frame, leans into the way and
/// softly turns back to straight. This file reads the touch; the other one moves.
/// </summary>
public sealed partial class HorizontalSwerveInputController : Component
{
    const float DefaultRotateAngle = 30;

    public HorizontalSwerveSettings? swerveSettings;

    /// <summary>Metres to each side.</summary>
    public float xBound;

    // Bounds of their own for a side.
    public bool changeLeftBound;
    public bool changeRightBound;
    public float leftBoundOverride;
    public float rightBoundOverride;

    /// <summary>Keeps the placed x within this distance of the middle.</summary>
    public bool canClamp;
    public float clampBound;

    /// <summary>Leans into the way, by so many degrees.</summary>
    public bool rotateObject;
    public float rotateAngle;
    public UpdateType updateType;
    public InitType initOn = InitType.FirstFrame;

    /// <summary>What is moved, and whose right side it moves along; the parent when unset.</summary>
    public Entity? targetTransform;
    public Entity? parentTransform;

    /// <summary>The lane it stands on.</summary>
    public CartesianGetter? cartesianGetter;

    readonly BusListener bus = new();
    GameStateHandler? gameState;
    RoadPress press;
    Vector2 touchNow;
    Vector2 touchBefore;
    bool hadFirstTouch;
    bool isStarted;
    bool isPerforming;
    bool isEnded;
    bool isInitialized;

    public event Action? OnFirstTouch;
    public event Action? OnEndedTouch;
    public event Action? OnHoldingAndNotSwerving;

    // With the way of the finger.
    public event Action<float>? OnSwerveRight;
    public event Action<float>? OnSwerveLeft;

    public Entity? TargetTransform => targetTransform;

    public CartesianGetter? Cartesian
    {
        get => cartesianGetter;
        set => cartesianGetter = value;
    }

    /// <summary>Every touch ends and nothing moves while it is.</summary>
    public bool DisableInput { get; set; }

    public float LeftBoundOverride
    {
        get => leftBoundOverride;
        set => leftBoundOverride = value;
    }

    public float RightBoundOverride
    {
        get => rightBoundOverride;
        set => rightBoundOverride = value;
    }

    public float LeftBound => changeLeftBound ? leftBoundOverride : -xBound;
    public float RightBound => changeRightBound ? rightBoundOverride : xBound;

    // ---- getting ready ----

    protected override void OnCreated()
    {
        bus.Hear<PlayerStartedREvent>(_ => DisableInput = false);
        bus.Hear<PlayerStoppedREvent>(_ => DisableInput = true);
        bus.Hear<RoadmapOpenedREvent>(_ => DisableInput = true);
        bus.Hear<RoadmapClosedREvent>(_ => DisableInput = false);
        bus.Hear<LevelRoadmapREvent>(message => DisableInput = message.IsOpen);
        InitAt(InitType.Created);
    }

    protected override void OnSwitchedOn()
    {
        InitAt(InitType.SwitchedOn);
        gameState = GameStateHandler.Instance;
        gameState?.OnGameStateChanged += GameStateChanged;
        TakeTurnBack();
    }

    protected override void OnFirstFrame()
    {
        SetCartesianAfterChange();
        if (rotateObject && rotateAngle == 0)
            rotateAngle = DefaultRotateAngle;
        parentTransform ??= targetTransform?.Parent ?? targetTransform;
        InitAt(InitType.FirstFrame);
    }

    protected override void OnSwitchedOff()
    {
        gameState?.OnGameStateChanged -= GameStateChanged;
        HandOverTurnBack();
    }

    void InitAt(InitType moment)
    {
        if (initOn == moment)
            Init();
    }

    /// <summary>Takes touches from now on.</summary>
    public void Init() => isInitialized = true;

    /// <summary>
    /// The store has the finger for itself; every other state gives it back. Only a pause changes nothing: a
    /// finale and a portal lead the hand themselves.
    /// </summary>
    void GameStateChanged(GameState state)
    {
        bool isPause = state == GameState.Paused || gameState?.PreviousState == GameState.Paused;
        DisableInput = state == GameState.Store || isPause && DisableInput;
        if (DisableInput)
            End();
    }

    // ---- the finger ----

    protected override void OnFrame()
    {
        if (!LoadingStateHandler.InLoadingScreen)
            ReadPointer(Pointer.Position);
        KeepTurningBack(UpdateType.Normal, Clock.Delta);
    }

    protected override void OnStep()
    {
        if (updateType == UpdateType.Fixed)
            Move(Pointer.Position, Clock.StepDelta);
        KeepTurningBack(UpdateType.Fixed, Clock.StepDelta);
    }

    void ReadPointer(Vector2 position)
    {
        press.Follow();
        if (IsDeaf(position) || Pointer.WentDown && IsForInterface(position) || !press.IsFree)
            return;
        if (Pointer.WentUp && isInitialized)
            LetGo();
        if (Pointer.IsDown)
        {
            Perform();
            Begin(position);
        }
        if (updateType == UpdateType.Normal)
            Move(position, Clock.Delta);
    }

    bool IsDeaf(Vector2 position)
    {
        if (!DisableInput)
            return false;
        touchNow = touchBefore = position;
        End();
        return true;
    }

    bool IsForInterface(Vector2 position)
    {
        if (!ScreenTouch.IsOnInterface(position))
            return false;
        touchNow = touchBefore = position;
        isEnded = isStarted = isPerforming = false;
        OnEndedTouch?.Invoke();
        return true;
    }

    void Begin(Vector2 position)
    {
        if (!isInitialized || isStarted || isPerforming)
            return;
        touchBefore = position;
        if (!hadFirstTouch)
        {
            hadFirstTouch = true;
            OnFirstTouch?.Invoke();
        }
        isStarted = true;
    }

    void Perform()
    {
        if (isInitialized && isStarted)
        {
            isStarted = false;
            isPerforming = true;
        }
    }

    void LetGo()
    {
        isStarted = isPerforming = false;
        isEnded = true;
    }

    void End()
    {
        isStarted = isPerforming = isEnded = false;
        RotateToZeroByYAxis();
        OnEndedTouch?.Invoke();
    }

    void Move(Vector2 position, float seconds)
    {
        if (DisableInput)
            return;
        if (isEnded)
            End();
        else if (isPerforming)
            Swerve(position, seconds);
    }
}
