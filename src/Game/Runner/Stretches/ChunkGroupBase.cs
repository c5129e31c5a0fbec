using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>A stretch of the road. What stands on it stays hidden until the player comes near.</summary>
public abstract partial class ChunkGroupBase : Component
{
    const float OpenDistance = 40;

    /// <summary>Portal levels lie above or below the road; they open for themselves.</summary>
    const float OpenHeight = 8;
    const float SecondsBetweenChecks = .2f;
    const float ScaleSeconds = .2f;

    /// <summary>Length of the stretch along the road.</summary>
    public float chunkZSize;
    public Collider? boxCollider;

    /// <summary>What grows when the stretch opens.</summary>
    public List<ChunkTarget> chunkTargetList = [];

    /// <summary>Everything on it can be seen from the start.</summary>
    public bool ignoreOpeningAnim;

    /// <summary>Stands on this entity, since nothing runs on a hidden one.</summary>
    public SectorObjectCreator? sectorObjectCreator;

    Tween? scaling;
    bool isOpen;

    /// <summary>Nobody sees the road yet: what stands here needn't grow out of it.</summary>
    public bool IsBehindCover { get; set; }

    protected override void OnCreated()
    {
        if (!ignoreOpeningAnim)
            ShowChildren(false);
    }

    protected override void OnSwitchedOff() => scaling.Stop();

    void ShowChildren(bool areShown)
    {
        foreach (var child in Entity.Children)
            child.Shown = areShown;
    }

    /// <summary>Creates what stands here and waits for the player.</summary>
    public virtual void Build()
    {
        if (IsBehindCover)
        {
            isOpen = true;
            ShowChildren(true);
            sectorObjectCreator?.CreateAtOnce();
            return;
        }
        sectorObjectCreator?.Initialize(0);
        CheckPlayerDistanceThenOpen();
        if (!isOpen)
            Every(SecondsBetweenChecks, SecondsBetweenChecks, CheckPlayerDistanceThenOpen);
    }

    /// <summary>Near enough to be seen by the player.</summary>
    public bool IsInSight
    {
        get
        {
            if (Singleton.Get<Player>() is not { } player)
                return false;
            var way = Entity.Position - player.Entity.Position;
            return way.Z <= OpenDistance && MathF.Abs(way.Y) < OpenHeight;
        }
    }

    /// <summary>Opens the stretch when the player is near, or has already passed.</summary>
    public void CheckPlayerDistanceThenOpen()
    {
        if (isOpen || !IsInSight)
            return;
        isOpen = true;
        Cancel(CheckPlayerDistanceThenOpen);
        ShowChildren(true);
        PlayScaleAnim();
        // What could be seen before grows already.
        if (!ignoreOpeningAnim)
            sectorObjectCreator?.GrowThings();
    }

    public virtual void PlayScaleAnim()
    {
        if (!ignoreOpeningAnim)
            ScaleTargets(.05f);
    }

    /// <summary>The targets grow out of the road one after another.</summary>
    protected void ScaleTargets(float secondsBetween)
    {
        for (int i = 0; i < chunkTargetList.Count; i++)
            if (chunkTargetList[i].IsAlive())
                Scale(chunkTargetList[i].Entity, i * secondsBetween);
    }

    public void Scale(Entity target, float delay)
    {
        target.LocalScale = Vector3.Zero;
        scaling = Tween.Scale(target, 1, ScaleSeconds).With(Ease.OutBack).After(delay);
    }
}
