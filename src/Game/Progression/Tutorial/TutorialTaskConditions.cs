namespace Ashbrand.Game.Progression;

/// <summary>Where the logic of a step tells its task when to show and when it is done.</summary>
public sealed class TutorialTaskConditions : DataAsset
{
    public Func<bool>? ShowCondition { get; private set; }
    public Func<bool>? CompleteCondition { get; private set; }
    public bool IsShowConditionSet => ShowCondition != null;
    public bool IsCompleteConditionSet => CompleteCondition != null;
    public bool AreConditionsSet => IsShowConditionSet && IsCompleteConditionSet;

    /// <summary>The task is over, and nobody needs the conditions any more.</summary>
    public event Action? OnConditionsKill;

    public void SetShowCondition(Func<bool> condition) => ShowCondition = condition;

    public void SetCompleteCondition(Func<bool> condition) => CompleteCondition = condition;

    public void Kill() => OnConditionsKill?.Invoke();
}

/// <summary>
/// The logic of a step. Content calls `Initialize` when the task shows and `Finish` when it is done.
/// </summary>
public abstract class TutorialTaskConditionsSetter : Component
{
    public TutorialTaskConditions? relevantCondition;

    protected override void OnCreated()
    {
        if (relevantCondition is not { } conditions)
            return;
        conditions.OnConditionsKill += Remove;
        conditions.SetShowCondition(ShowCondition);
        conditions.SetCompleteCondition(CompleteCondition);
    }

    /// <summary>The conditions are an asset that outlives the scene: they must forget this step.</summary>
    protected override void OnRemoved() => relevantCondition?.OnConditionsKill -= Remove;

    public abstract void Initialize();

    public abstract bool ShowCondition();

    public abstract bool CompleteCondition();

    public virtual void Finish() { }
}
