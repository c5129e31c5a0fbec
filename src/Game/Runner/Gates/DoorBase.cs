namespace Ashbrand.Game.Runner;

/// <summary>A gate that the player runs through, once.</summary>
public abstract class DoorBase : Component
{
    const float SecondsBeforeShrinking = .25f;
    const float ShrinkSeconds = .5f;

    public WorldText? nameTextField;

    /// <summary>The gate shrinks away once it was passed.</summary>
    public bool smoothDestroy;
    public Collider? triggerCollider;

    public WorldText? NameTextField => nameTextField;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (!contact.IsPlayer())
            return;
        OnDoorTriggered(contact);
        DisableDoor();
    }

    protected virtual void OnDoorTriggered(in Contact contact) { }

    /// <summary>
    /// Closes the gate: from now on nobody passes, not even within the same step.
    /// </summary>
    public virtual void DisableDoor()
    {
        if (smoothDestroy && triggerCollider != null)
        {
            triggerCollider.On = false;
            Tween
                .Scale(Entity, 0, ShrinkSeconds)
                .With(Ease.InOutBack)
                .After(SecondsBeforeShrinking);
        }
        Remove();
    }

    protected void SetTitle(string title) => nameTextField?.Text = title;
}
