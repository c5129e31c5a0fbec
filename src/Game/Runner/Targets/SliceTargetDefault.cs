using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// <summary>
/// The ordinary target: its parts give way a little with each hit and fall apart in the end.
/// </summary>
public sealed class SliceTargetDefault : SliceTargetBase
{
    const float SquashSeconds = .1f;
    const float Squash = .9f;
    const float PartSeconds = 5;

    /// <summary>The cannon's cart pushes its parts over.</summary>
    public bool canAddSliceTargetChecker = true;

    /// <summary>The upper part, the lower part, then all others.</summary>
    public List<SliceRigid> fakeSwingTargetsList = [];

    /// <summary>Seconds that the model stays after the end.</summary>
    public int destroyDuration = 4;

    // Where the two parts are pushed from, relative to the target, and strength, radius and lift.
    public Vector3 fakeSliceTargetTopOffset = new(.5f, .4f, -.5f);
    public Vector3 fakeSliceTargetBottomOffset = new(0, .5f, 0);
    public Vector3 fakeSliceTopForceSettings = new(4, 3, .4f);
    public Vector3 fakeSliceBottomForceSettings = new(2, .6f, 0);

    /// <summary>When the parts are loose, before anything is paid.</summary>
    public Listeners onSlicedEvent = new();

    readonly List<Tween> squashes = [];

    /// <summary>The size of each part, in their order.</summary>
    Vector3[] partSizes = [];

    public bool IgnoreSliceOnKill { get; set; }

    protected override void OnCreated()
    {
        if (!canAddSliceTargetChecker)
            return;
        foreach (var part in fakeSwingTargetsList)
            if (part.rb != null)
                part.Entity.Add<SwordHelperSliceTargetActorDetector>().Initialize(part.rb);
    }

    public override void Build()
    {
        base.Build();
        partSizes = [.. fakeSwingTargetsList.Select(part => part.Entity.LocalScale)];
    }

    public override void OnTntBombHit(TNTBomb bomb)
    {
        if (bomb.IsArmed)
            base.OnTntBombHit(bomb);
    }

    protected override void OnTouched() => CheckFakeSlice();

    /// <summary>Shows the damage, and presses all parts for a moment.</summary>
    public void CheckFakeSlice()
    {
        StopSquashes();
        foreach (var part in fakeSwingTargetsList)
        {
            if (!part.IsAlive())
                continue;
            part.skinnedRenderer?.SetWeight(0, 100 - 100 * HealthShare);
            squashes.Add(Tween.ScaleY(part.Entity, Squash, SquashSeconds));
            squashes.Add(Tween.ScaleY(part.Entity, 1, SquashSeconds).After(SquashSeconds));
        }
    }

    void StopSquashes()
    {
        foreach (var squash in squashes)
            squash.Stop();
        squashes.Clear();
    }

    public override void Kill()
    {
        if (IsKilled)
            return;
        if (meshRoot.IsAlive())
        {
            meshRoot.SetParent(Entity.Parent);
            meshRoot.RemoveAfter(destroyDuration);
        }
        if (!IgnoreSliceOnKill)
        {
            CheckFakeSlice();
            DetermineSliceRigidRoot();
        }
        onSlicedEvent.Raise();
        base.Kill();
    }

    /// <summary>Lets all parts go.</summary>
    public void DetermineSliceRigidRoot()
    {
        StopSquashes();
        for (int i = 0; i < fakeSwingTargetsList.Count; i++)
            if (fakeSwingTargetsList[i] is var part && part.IsAlive())
                Release(part, i);
    }

    void Release(SliceRigid part, int index)
    {
        if (!part.haveScaleMeshRoot)
        {
            if (index < partSizes.Length)
                part.Entity.LocalScale = partSizes[index];
            part.Entity.SetParent(null);
        }
        if (index == 0)
            Throw(part, fakeSliceTargetTopOffset, fakeSliceTopForceSettings);
        else if (index == 1)
            Throw(part, fakeSliceTargetBottomOffset, fakeSliceBottomForceSettings);
        part.Entity.RemoveAfter(PartSeconds);
    }

    void Throw(SliceRigid part, Vector3 offset, Vector3 force) =>
        part.ApplyForce(Entity.Position + offset, force.X, force.Y, force.Z);
}
