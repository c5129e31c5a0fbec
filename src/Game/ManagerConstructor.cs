using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>
/// Brings a game scene up: builds its managers in two passes, wires them and declares the game
/// initialised. It comes before everything else of the scene, because it empties the bus.
/// </summary>
[ComesFirst]
public sealed partial class ManagerConstructor : Component
{
    const int FramesInASecond = 60;

    public ManagerContainer? managerContainer;

    /// <summary>Managers that stand in the scene already, because they hold parts of it.</summary>
    public List<ManagerBase> atSceneInitializeInitialManagerList = [];
    public List<ManagerBase> atSceneInitializeSecondaryManagerList = [];

    readonly List<ManagerBase> initial = [];
    readonly List<ManagerBase> secondary = [];

    public static ManagerConstructor? Instance { get; private set; }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Entity.Remove();
            return;
        }
        Instance = this;
        Loop.TargetRate = FramesInASecond;
        Tween.Reserve(1000, 400);
        ResetHelper.ResetAll();

        Build(
            managerContainer?.initializeInitialManagers,
            atSceneInitializeInitialManagerList,
            initial
        );
        Build(
            managerContainer?.initializeSecondaryManagers,
            atSceneInitializeSecondaryManagerList,
            secondary
        );
        foreach (var bindings in managerContainer?.managerEventBindings ?? [])
            bindings.BindEvents();
        Singleton.Get<GameManager>()?.FireInitializeGame();
    }

    void Build(List<Entity>? templates, List<ManagerBase> atScene, List<ManagerBase> live)
    {
        foreach (var template in templates ?? [])
        {
            var manager = template.Copy(Entity).Get<ManagerBase>();
            if (manager == null)
                Log.Error($"{template.Name} has no manager.");
            else
                Construct(manager, live);
        }
        foreach (var manager in atScene)
        {
            // The scene is still waking up around us.
            manager.BringToLife();
            Construct(manager, live);
        }
        foreach (var manager in live)
            manager.StartInitialization();
        foreach (var manager in live)
            manager.EndInitialization();
    }

    static void Construct(ManagerBase manager, List<ManagerBase> live)
    {
        live.Add(manager);
        manager.Construct();
    }

    protected override void OnFirstFrame()
    {
        // Counted anew each time: a manager may bring others.
        for (int i = 0; i < initial.Count; i++)
            initial[i].OnManagerStart();
        for (int i = 0; i < secondary.Count; i++)
            secondary[i].OnManagerStart();
    }

    protected override void OnSwitchedOff() => ResetHelper.ResetAll();

    [OnReset]
    static void Clear() => Instance = null;
}

public static class ResetHelper
{
    /// <summary>What the shell keeps for a scene goes with it.</summary>
    public static void ResetAll()
    {
        Tween.StopAll();
        ReactiveMessageHelper.ClearSubs();
        Singleton.RemoveAll();
        VelmorObjectHelper.ClearAll();
    }
}
