namespace Ashbrand.Game.Targets;

/// <summary>A pickup that waits in a target, and what is seen in its place until then.</summary>
public sealed class ThrowCollectablePoint
{
    public Entity? fakeObj;
    public CollectableBase collectable = null!;
}

/// <summary>Throws out pickups as its target loses health. They can be taken once they have landed.</summary>
public sealed class SliceTargetThrowCollectable : SliceTargetHealthChecker
{
    /// <summary>How many it holds; one of the points is never thrown.</summary>
    public int collectableCount;
    public List<ThrowCollectablePoint> collectablePointList = [];

    /// <summary>Where they land, in this order.</summary>
    public List<Entity> throwPointList = [];
    public float duration = .65f;
    public int numJump = 1;
    public float jumpPower = 1.1f;

    int thrown;

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < collectablePointList.Count; i++)
        {
            var point = collectablePointList[i];
            point.collectable.MyCollider?.On = false;
            point.collectable.Entity.Shown = false;
            point.fakeObj?.Shown = i < collectableCount;
        }
    }

    protected override void OnSwordHit()
    {
        if (!sliceTarget.IsAlive())
            return;
        int most = Math.Min(collectableCount, collectablePointList.Count - 1);
        for (int due = sliceTarget.StepsLost(most); thrown < due; thrown++)
            Throw(collectablePointList[thrown], LandingOf(thrown));
    }

    /// <summary>Those without a place of their own land where the last one did.</summary>
    Vector3 LandingOf(int index) =>
        throwPointList.Count == 0
            ? Entity.Position
            : throwPointList[Math.Min(index, throwPointList.Count - 1)].Position;

    void Throw(ThrowCollectablePoint point, Vector3 landing)
    {
        point.fakeObj?.Shown = false;
        var pickup = point.collectable;
        pickup.Entity.Shown = true;
        pickup.Entity.MoveToLevel();
        Tween.Scale(pickup.Entity, 1, duration);
        Tween
            .Jump(pickup.Entity, landing, jumpPower, numJump, duration)
            .With(Ease.Linear)
            .WhenDone(() => pickup.MyCollider?.On = true);
    }
}
