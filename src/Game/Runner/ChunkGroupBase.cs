using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// A stretch of the road. What stands on it stays hidden until the player comes near.
public abstract class ChunkGroupBase : Component
{
    const float OpenDistance = 40;

    /// Portal levels lie above or below the road; they open for themselves.
    const float OpenHeight = 8;
    const float SecondsBetweenChecks = .2f;
    const float ScaleSeconds = .2f;

    /// Length along the road.
    public float chunkZSize;
    public Collider? boxCollider;

    /// What grows when the stretch opens.
    public List<ChunkTarget> chunkTargetList = [];

    /// For authoring.
    public List<ChunkGroupModifierEditorContainer> chunkTargetEditorList = [];

    /// Everything can be seen from the start.
    public bool ignoreOpeningAnim;

    /// Stands on this entity, since nothing runs on a hidden one.
    public SectorObjectCreator? sectorObjectCreator;
    public ChunkDataBase? ChunkData;

    Tween? scaling;
    bool isOpen;

    public float ChunkZSize => chunkZSize;
    public Collider? BoxCollider => boxCollider;

    /// The data it was built with.
    public ChunkDataBase? Data { get; set; }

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

    /// With `endCollider` the trigger lies at the far end.
    public virtual void Build(ChunkDataBase data, bool endCollider, int profileLevel)
    {
        Data = data;
        if (endCollider && boxCollider != null)
            boxCollider.Centre.Z = chunkZSize;
        Build();
    }

    /// Creates what stands here and waits for the player.
    public virtual void Build()
    {
        sectorObjectCreator?.Initialize(0);
        CheckPlayerDistanceThenOpen();
        if (!isOpen)
            Every(SecondsBetweenChecks, SecondsBetweenChecks, CheckPlayerDistanceThenOpen);
    }

    /// Also for a player who has already passed.
    public void CheckPlayerDistanceThenOpen()
    {
        if (isOpen || Singleton.Get<Player>() is not { } player)
            return;
        var way = Entity.Position - player.Entity.Position;
        if (way.Z > OpenDistance || MathF.Abs(way.Y) >= OpenHeight)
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

    /// One after another.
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
