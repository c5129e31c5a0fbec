namespace Ashbrand.Game.Progression;

/// <summary>
/// One step of a tutorial: it shows what to do once its conditions allow it, and is done when they say
/// so. What the step does is wired to it.
/// </summary>
public sealed class TutorialTask : Component
{
    public TutorialTaskConditions? conditionsToCheck;
    public List<Entity> objsToOpenAtStart = [];
    public List<Entity> objsToCloseAtStart = [];
    public Listeners onStart = new();

    /// <summary>The hint, and where it is written.</summary>
    public string tutorialTextContent = "";
    public Label? tutorialTextField;

    public List<Entity> objsToOpenAtComplete = [];
    public List<Entity> objsToCloseAtComplete = [];
    public Listeners onComplete = new();
    public bool destroyClosedCompleteObjs;

    // Seconds.
    public float startDelay;
    public float completeDelay;

    enum State
    {
        Idle,
        Waiting,
        Showing,
        Shown,
        Completing,
    }

    State state;

    public event Action? OnTaskComplete;

    /// <summary>A task that is on its way out doesn't begin again.</summary>
    public void StartTask()
    {
        if (state == State.Completing)
            return;
        state = State.Waiting;
        if (!string.IsNullOrWhiteSpace(tutorialTextContent))
            tutorialTextField?.Text = tutorialTextContent;
    }

    protected override void OnFrame()
    {
        if (conditionsToCheck is not { AreConditionsSet: true } conditions)
            return;
        if (state == State.Waiting && conditions.ShowCondition?.Invoke() == true)
        {
            state = State.Showing;
            Run(ShowRoutine());
        }
        else if (state == State.Shown && conditions.CompleteCondition?.Invoke() == true)
            CompleteTask();
    }

    IEnumerator<Wait?> ShowRoutine()
    {
        yield return Wait.Seconds(startDelay);
        onStart.Raise();
        Show(objsToOpenAtStart, true);
        Show(objsToCloseAtStart, false);
        if (state == State.Showing)
            state = State.Shown;
    }

    public void CompleteTask()
    {
        if (state == State.Completing)
            return;
        state = State.Completing;
        Run(CompleteRoutine());
    }

    IEnumerator<Wait?> CompleteRoutine()
    {
        yield return Wait.Seconds(completeDelay);
        onComplete.Raise();
        Show(objsToOpenAtComplete, true);
        Show(objsToCloseAtComplete, false);
        if (destroyClosedCompleteObjs)
            foreach (var closed in objsToCloseAtComplete)
                closed.Remove();
        OnTaskComplete?.Invoke();
        conditionsToCheck?.Kill();
        Remove();
    }

    static void Show(List<Entity> things, bool isShown)
    {
        foreach (var thing in things)
            thing.Shown = isShown;
    }
}
