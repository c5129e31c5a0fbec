namespace Ashbrand.Game.Shell;

/// Found by the entity of a contact as long as it is switched on.
public abstract class VelmorObject<T> : Component, IVelmorObject
    where T : VelmorObject<T>
{
    public int InstanceID { get; set; }

    protected override void OnSwitchedOn()
    {
        InstanceID = Entity.Id;
        VelmorObjectHelper.AddObj((T)this);
    }

    protected override void OnSwitchedOff() => VelmorObjectHelper.RemoveObj((T)this);
}
