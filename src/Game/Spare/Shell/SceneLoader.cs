namespace Ashbrand.Game.Shell;

/// <summary>
/// The loading scene: shows its canvas for a while and goes on to the game.
/// Nobody calls it.
/// </summary>
public sealed class SceneLoader : Component
{
    const float ShortDelay = 1;
    const float SecondsUntilFlagFalls = .3f;
    const string UsualScene = "GameScene";

    public string targetSceneName = UsualScene;

    /// <summary>Counts unless the short delay is taken.</summary>
    public float delayTime = 5;
    public bool canDelay;

    /// <summary>Go where `SceneStaticName` says.</summary>
    public bool checkStaticSceneName;
    public Entity? canvasGO;

    public static string SceneStaticName { get; set; } = UsualScene;

    protected override void OnFirstFrame()
    {
        LoadingStateHandler.ChangeLoadingStatus(true);
        LoadScene();
    }

    public void LoadScene()
    {
        canvasGO?.Shown = true;
        Run(Load());
    }

    IEnumerator<Wait?> Load()
    {
        yield return Wait.Seconds(canDelay ? ShortDelay : delayTime);
        if (checkStaticSceneName)
            targetSceneName = SceneStaticName;
        Scenes.Load(targetSceneName);
    }

    protected override void OnRemoved()
    {
        if (BetweenScenesValueSetter.Instance.IsAlive())
            BetweenScenesValueSetter.Instance.SetLoadingScreenValueLate(
                SecondsUntilFlagFalls,
                false
            );
    }

    [OnReset]
    static void Clear() => SceneStaticName = UsualScene;
}
