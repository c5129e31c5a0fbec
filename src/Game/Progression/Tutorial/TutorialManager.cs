using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// Leads through the first visit of the melt board, task by task. It is over when the last task is done
/// or the sword has been melted anyway. Who leaves before that keeps everything and is led on
/// at the next visit.
/// </summary>
public sealed class TutorialManager : ManagerBase
{
    /// <summary>In the order of the tutorial.</summary>
    public List<TutorialTask> taskList = [];

    readonly List<TutorialTask> orderedTasks = [];
    readonly BusListener bus = new();

    /// <summary>
    /// The forge opens the slots of the board one by one, and a task leaves only its own ores free.
    /// </summary>
    public bool EnableLocks { get; private set; } = true;

    static bool IsComplete => Records.Core.IsTutorialComplete;

    public override void Construct()
    {
        MakeSingleton<TutorialManager>();
        SetRemote();
        orderedTasks.AddRange(taskList);
        for (int i = 0; i < orderedTasks.Count; i++)
            orderedTasks[i].OnTaskComplete +=
                i + 1 < orderedTasks.Count ? orderedTasks[i + 1].StartTask : FinishTutorial;
        bus.Hear<MeltSequenceFinishedREvent>(_ =>
        {
            if (!IsComplete)
                FinishTutorial();
        });
    }

    void SetRemote() => EnableLocks = ProgressionRemote.TutorialSettings;

    public override void StartInitialization() =>
        Singleton.Get<ForgeManager>()?.EnableLocks = EnableLocks;

    public override void EndInitialization()
    {
        if (!IsComplete)
            StartTutorial();
    }

    void StartTutorial() => orderedTasks.FirstOrDefault()?.StartTask();

    void FinishTutorial()
    {
        Records.Core.IsTutorialComplete = true;
        foreach (var task in orderedTasks)
            task.CompleteTask();
        Records.Core.Save();
        Records.Ore.Save();
        ReactiveMessageHelper.Publish(new OnTutorialCompletedREvent());
    }
}
