using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// A finale: it begins at its start line and ends once, at a wall or at its far end. Either way the level
/// is won.
/// </summary>
public abstract class LevelEndTypeBase : VelmorObject<LevelEndTypeBase>
{
    const float BlendSeconds = 1;

    public LevelEndWallBase? levelEndWallBlueprint;
    public LevelEndRoad? roadBlueprint;
    public LevelEndFinish? bonusEnd;
    public LevelEndHighScore? highScoreObject;

    /// <summary>The colours of the road from the first wall to the last.</summary>
    public Gradient finishGradient = new();

    /// <summary>The start line.</summary>
    public PlayerDetector? levelEndPlayerDetector;

    /// <summary>Of the walls, from the start again after the last one.</summary>
    public List<Colour> levelEndColorList = [];

    /// <summary>The player has crossed the start line.</summary>
    protected bool IsEntered { get; private set; }

    protected Vector3 Start { get; private set; }
    protected List<LevelEndWallBase> BonusWallList { get; } = [];

    /// <summary>Every frame.</summary>
    public Listeners OnUpdate { get; } = new();

    protected override void OnFrame() => OnUpdate.Raise();

    public virtual void GenerateBonus(Vector3 startPosition)
    {
        Start = startPosition;
        Entity.Position = startPosition;
        levelEndPlayerDetector?.TriggerEnter.Add(SetLevelEnd);
    }

    /// <summary>The player crosses the start line.</summary>
    public void SetLevelEnd(PlayerManager player)
    {
        levelEndPlayerDetector?.TriggerEnter.Remove(SetLevelEnd);
        IsEntered = true;
        if (Singleton.Get<StateDrivenCameraManager>() is { } views)
        {
            views.ChangeCameraState(VelmorCameraState.Bonus);
            views.ChangeEaseInOutTime(BlendSeconds);
        }
        GameStateHandler.Instance?.ChangeGameState(GameState.Bonus);
        foreach (var wall in BonusWallList)
            wall.ActivateWall();
        ActivateHighScore();
        WinLevel();
        ReactiveMessageHelper.Publish(new OnShooterBonusStartedREvent());
    }

    protected virtual void ActivateHighScore() { }

    /// <summary>The colour of the road beside a wall.</summary>
    public virtual Colour ColourOf(int wallOrder) => finishGradient.At(0);

    protected void FinishWalls()
    {
        foreach (var wall in BonusWallList)
            wall.JobDone();
    }

    /// <summary>At the start line: however far he comes from there, and whatever ends the game.</summary>
    static void WinLevel()
    {
        Singleton.Get<PublisherEventManager>()?.LevelWinCase();
        Singleton.Get<GameManagerBase>()?.ExecuteWinCaseSaveActions();
    }

    protected void EndRun(float secondsToLook) => Later(secondsToLook, TellEnd);

    static void TellEnd() => ReactiveMessageHelper.Publish(new OnShooterBonusEndREvent());
}
