namespace Ashbrand.Game.Shell;

/// <summary>Found by the entity of a contact as long as it is switched on.</summary>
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
