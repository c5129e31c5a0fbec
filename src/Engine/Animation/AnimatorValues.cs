/*
 * Keeps an animator's numbers and waiting triggers by id; layers test them through conditions and
 * mark what a change took with Use, and ForgetUsed later drops those triggers.
 */
namespace Ashbrand.Engine;

/// <summary>The parameters of one animator.</summary>
sealed class AnimatorValues
{
    readonly Dictionary<int, float> values = [];
    readonly List<int> triggers = [];
    readonly List<int> used = [];

    public float Get(int id, float unset = 0) => values.GetValueOrDefault(id, unset);

    public void Set(int id, float value) => values[id] = value;

    public void Trigger(int id)
    {
        if (!triggers.Contains(id))
            triggers.Add(id);
    }

    public bool HasTrigger(int id) => triggers.Contains(id);

    /// <summary>All layers may answer a trigger in the frame in which it is used.</summary>
    public void Use(int id) => used.Add(id);

    public void ForgetUsed()
    {
        // A change marks all its conditions, plain flags included; removing an id that is no
        // waiting trigger does nothing, so flags keep their value.
        foreach (int id in used)
            triggers.Remove(id);
        used.Clear();
    }

    public void Reset(AnimatorPlan? plan)
    {
        values.Clear();
        triggers.Clear();
        used.Clear();
        if (plan == null)
            return;
        foreach (var (name, value) in plan.Parameters)
            values[Animator.Id(name)] = value;
    }
}
