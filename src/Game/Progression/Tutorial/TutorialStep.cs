using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>A step on the melt board. It shows as soon as it is its turn.</summary>
public abstract class TutorialStep : TutorialTaskConditionsSetter
{
    protected BusListener Bus { get; } = new();

    public bool IsCompleted { get; protected set; }

    protected static MergeUI? Buttons => Singleton.Get<MergeUI>();
    protected static MergeController? Board => Singleton.Get<MergeController>();
    protected static OreController? OreBoard => Singleton.Get<OreController>();
    protected static IReadOnlyList<OreBase> Ores => OreBoard?.SpawnedOreList ?? [];
    protected static IReadOnlyList<SwordPartOreSlot> Slots => Board?.oreSlotList ?? [];

    protected static bool HasLocks => Singleton.Get<TutorialManager>() is { EnableLocks: true };

    public override bool ShowCondition() => true;

    public override bool CompleteCondition() => IsCompleted;
}

/// <summary>One that shows with a hand what to drag where.</summary>
public abstract class TutorialPointingStep : TutorialStep
{
    protected const float HandSeconds = 2;

    public Entity? hand;

    Tween? handTween;

    /// <summary>There and back, as long as both are there; `duration` is for both ways.</summary>
    public void PlayHandAnimation(Entity? targetHand, Entity point1, Entity point2, float duration)
    {
        StopHand();
        targetHand?.Shown = true;
        handTween = Tween
            .Value(0, 1, duration / 2, share => Point(targetHand, point1, point2, share))
            .WhenDone(() => PlayHandAnimation(targetHand, point2, point1, duration));
    }

    /// <summary>The points may be moving.</summary>
    static void Point(Entity? hand, Entity from, Entity to, float share)
    {
        if (hand.IsAlive() && from.IsAlive() && to.IsAlive())
            hand.Position = Mix.Of(from.Position, to.Position, share);
    }

    protected void StopHand() => handTween.Stop();
}
