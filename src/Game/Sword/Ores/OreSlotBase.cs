using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>A place that holds an ore.</summary>
public class OreSlotBase : Component, IVelmorObject
{
    const float SnapSeconds = .2f;

    public Entity? oreSnapRoot;

    // Shown while it is locked.
    public Entity? lockRoot;
    public WorldText? lockTextField;
    public Entity? finishedRoot;

    /// <summary>Takes only super ores, and nobody else does.</summary>
    public bool isSuper;

    Tween? snapping;

    public int InstanceID { get; set; }
    public OreBase? CurrentOre { get; private set; }
    public bool IsLocked { get; private set; }

    protected override void OnCreated()
    {
        finishedRoot?.Shown = false;
        InstanceID = Entity.Id;
    }

    protected override void OnSwitchedOn() => VelmorObjectHelper.AddObj(this);

    protected override void OnSwitchedOff() => VelmorObjectHelper.RemoveObj(this);

    public void Lock(string lockText)
    {
        IsLocked = true;
        CurrentOre?.Col?.On = false;
        lockRoot?.Shown = true;
        lockTextField?.Text = lockText;
    }

    public void Unlock()
    {
        IsLocked = false;
        CurrentOre?.Col?.On = true;
        lockRoot?.Shown = false;
    }

    /// <summary>Offers an ore to the slot, and says whether it was taken.</summary>
    public bool SetOre(OreBase ore)
    {
        if (CurrentOre?.SnappedOreSlot == this)
            return false;
        if (CurrentOre != null || IsLocked)
        {
            ReactiveMessageHelper.Publish(new OnOreRejectedREvent(ore, this));
            return false;
        }
        CurrentOre = ore;
        return true;
    }

    /// <summary>Moves the ore into its place, or puts it there at once.</summary>
    public void SnapOre(bool instant)
    {
        if (CurrentOre is not { } ore)
            return;
        snapping.Stop();
        ore.Entity.SetParent(oreSnapRoot);
        if (!instant)
        {
            snapping = Sequence
                .New()
                .With(Tween.MoveLocal(ore.Entity, Vector3.Zero, SnapSeconds))
                .With(Tween.TurnLocal(ore.Entity, Vector3.Zero, SnapSeconds))
                .WhenDone(OnSnap);
            return;
        }
        ore.Entity.LocalPosition = Vector3.Zero;
        ore.Entity.LocalRotation = Quaternion.Identity;
        ore.Rb?.Held = true;
    }

    /// <summary>The ore has arrived.</summary>
    protected virtual void OnSnap() => CurrentOre?.Rb?.Held = true;

    /// <summary>It comes from the board or out of another slot.</summary>
    public virtual void OnOreEnter(OreBase ore) => ore.SnappedOreSlot?.OnOreExit(ore);

    public virtual void OnOreExit(OreBase ore)
    {
        snapping.Stop();
        CurrentOre = null;
    }
}
