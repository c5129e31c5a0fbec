/*
 * Turns the drag callbacks of an ore into events for content, with sounds at pick-up and release.
 * A drag runs from start through dragging to either end or lost. Nothing is moved here; the
 * getters only hand out body, scale, rotation and throw speed.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Sword;

/// <summary>What every ore of the board carries.</summary>
public sealed class DraggableItemExample
    : Component,
        IDraggable,
        IDraggablePhysicObject,
        IThrowableDragItem
{
    public float throwSpeed = 1;

    // Content wires them to the ore's own checks.
    public Listeners onDragStartEvent = new();
    public Listeners onDraggingEvent = new();
    public Listeners onDragEndEvent = new();
    public Listeners onDragLostEvent = new();

    Vector3 initalScale;
    Body? body;

    /// <summary>Whether it may be picked up.</summary>
    public bool DraggableActiveStatus { get; private set; } = true;

    protected override void OnCreated() => initalScale = Entity.LocalScale;

    /// <summary>
    /// Looked up on the first call and kept; while none is found, each call searches again.
    /// </summary>
    public Body? GetRigidbody() => body ??= Get<Body>();

    public Entity GetTransform() => Entity;

    public void OnDragStart()
    {
        PlayFx.OreHold(false);
        onDragStartEvent.Raise();
    }

    public void OnDragEnd()
    {
        // Listeners run before the slot is read, so an ore snapped by one of them already clicks.
        onDragEndEvent.Raise();
        // A slot clicks, the table knocks.
        if (Get<OreBase>() is { SnappedOreSlot: not null })
            PlayFx.OreSnap(false);
        else
            PlayFx.OreDrop(false);
    }

    public void OnDragLost() => onDragLostEvent.Raise();

    public void OnDragging() => onDraggingEvent.Raise();

    /// <summary>
    /// The drag callbacks don't check this flag, so callers must ask before starting a drag.
    /// </summary>
    public void SetDraggableActive(bool status) => DraggableActiveStatus = status;

    public bool GetDraggableActive() => DraggableActiveStatus;

    public Vector3 GetInitalScale() => initalScale;

    public void SetInitalScale(Vector3 scale) => initalScale = scale;

    public Quaternion GetHoldRotation() => Quaternion.Identity;

    public bool IsHittableByRays() => true;

    public float GetThrowSpeed() => throwSpeed;
}
