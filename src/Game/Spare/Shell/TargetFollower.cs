namespace Ashbrand.Game.Shell;

/// <summary>Goes where another one goes, on the axes that are asked for. Nobody calls it.</summary>
public sealed class TargetFollower : Component
{
    public Entity? target;
    public UpdateType updateType;
    public bool takeTargetObjectRotation;

    /// <summary>Keeps the distance of the start.</summary>
    public bool maintainOffset;

    /// <summary>Waits for `Init`.</summary>
    public bool initManually;
    public bool followX;
    public bool followY;
    public bool followZ;

    Vector3 offset;
    bool isInitialized;

    public Entity? Target
    {
        get => target;
        set => target = value;
    }

    protected override void OnCreated()
    {
        if (!initManually)
            Init();
    }

    /// <summary>Only the first call counts; the target must be known by then.</summary>
    public void Init()
    {
        if (isInitialized || target == null)
            return;
        isInitialized = true;
        offset = target.Position - Entity.Position;
    }

    protected override void OnFrame() => FollowOn(UpdateType.Normal);

    protected override void OnStep() => FollowOn(UpdateType.Fixed);

    protected override void OnLateFrame() => FollowOn(UpdateType.Late);

    void FollowOn(UpdateType beat)
    {
        if (isInitialized && updateType == beat && target.IsAlive())
            Follow(target);
    }

    void Follow(Entity leader)
    {
        var own = Entity.Position;
        var goal = maintainOffset ? leader.Position - offset : leader.Position;
        Entity.Position = new Vector3(
            followX ? goal.X : own.X,
            followY ? goal.Y : own.Y,
            followZ ? goal.Z : own.Z
        );
        if (takeTargetObjectRotation)
            Entity.Rotation = leader.Rotation;
    }
}
