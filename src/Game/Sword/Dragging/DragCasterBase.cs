using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Picks up what lies below the finger, pulls it along while the finger is down, and lets it go, with a
/// throw when the finger was moving.
/// </summary>
public abstract partial class DragCasterBase : Component
{
    const float MaxDistance = 400;

    /// <summary>The point that the finger leads.</summary>
    public Entity? followTransform;

    /// <summary>Growth of the grip, and share of the turn, in a second.</summary>
    public float followSpeed = 10;
    public float rotationSpeed = 10;

    /// <summary>How much larger it is while it is held.</summary>
    public float scaleBuffRatio = 1.2f;
    public Vector3 holdingOffset;

    /// <summary>What can be picked up.</summary>
    public uint draggableCastLayers = Layers.All;

    /// <summary>Where things that are let go at once are looked for.</summary>
    public uint ignoreCastLayers;

    /// <summary>
    /// Seconds between two notes of where the finger is; a throw looks back to the last one.
    /// </summary>
    public float recordMousePosStep = .05f;

    // Pushes what lies around out of the way.
    public bool enableExplosionOnCastHit;
    public float explosionSize;
    public float explosionForce;

    readonly List<CastHit> around = [];

    /// <summary>0 to 1 while the grip grows.</summary>
    float dragTimer;

    public event Action? OnDragHitAction;
    public event Action? OnDraggingAction;
    public event Action? OnDragReleaseAction;

    /// <summary>Below the finger; one that may not be dragged stays where it is.</summary>
    public IDraggable? CurrentDraggable { get; private set; }
    public IDraggablePhysicObject? CurrentDraggablePhysicObject { get; private set; }
    public Vector3 CurrentDraggableInitalScale { get; private set; }
    public Vector2 LastRecordedMousePos { get; private set; }
    public Camera? Camera { get; set; }
    public bool IsDisabled { get; set; }

    public bool HasDraggable => CurrentDraggable != null;

    /// <summary>One that only became free while the finger was on it has to be picked up anew.</summary>
    bool isPickedUp;

    bool CanMove => isPickedUp && CurrentDraggable is { } item && item.GetDraggableActive();

    protected override void OnFirstFrame() =>
        Every(recordMousePosStep, recordMousePosStep, RecordMouse);

    void RecordMouse() => LastRecordedMousePos = Pointer.Position;

    /// <summary>Nobody sees the end of the press any more.</summary>
    protected override void OnSwitchedOff()
    {
        ForgetRemoved();
        TakeAway();
    }

    protected override void OnFrame()
    {
        if (IsDisabled)
            return;
        ForgetRemoved();
        if (isPickedUp && !CanMove)
            TakeAway();
        if (Pointer.WentDown && !HasDraggable && !ScreenTouch.IsOnInterface(Pointer.Position))
            Cast();
        if (HasDraggable)
            OnHoldingTick();
        if (!Pointer.WentUp)
            return;
        Throw();
        Release();
    }

    /// <summary>An ore that merged away in the hand.</summary>
    void ForgetRemoved()
    {
        if (CurrentDraggable != null && !CurrentDraggable.GetTransform().IsAlive())
            Forget();
    }

    protected abstract bool IsCastHit(out CastHit hit, float maxDistance, uint layers);

    protected (Vector3 From, Vector3 Direction) GetRay() =>
        (Camera ?? World.Camera)?.Ray(Pointer.Position) ?? default;

    // ---- picking up ----

    protected virtual void Cast()
    {
        if (
            FindBelowFinger(MaxDistance, out var hit)
            && hit.Collider.Body?.Above<IDraggable>() is { } draggable
        )
            OnCastHit(draggable);
    }

    protected virtual bool FindBelowFinger(float maxDistance, out CastHit hit) =>
        IsCastHit(out hit, maxDistance, draggableCastLayers);

    protected virtual void OnCastHit(IDraggable draggable)
    {
        if (!draggable.IsHittableByRays())
            return;
        CurrentDraggable = draggable;
        if (!draggable.GetDraggableActive())
            return;
        var item = draggable.GetTransform();
        if (draggable.GetInitalScale() == Vector3.Zero)
            draggable.SetInitalScale(item.LocalScale);
        CurrentDraggableInitalScale = draggable.GetInitalScale();
        isPickedUp = true;
        draggable.OnDragStart();
        CurrentDraggablePhysicObject = item.Get<IDraggablePhysicObject>();
        Explode();
        if (CurrentDraggablePhysicObject?.GetRigidbody() is { } body)
        {
            body.Velocity = Vector3.Zero;
            body.Held = true;
        }
        OnDragHitAction?.Invoke();
    }

    protected virtual void Explode()
    {
        if (!enableExplosionOnCastHit || CurrentDraggable is not { } item)
            return;
        var centre = item.GetTransform().Position;
        Contacts.Within(centre, explosionSize, draggableCastLayers, around);
        foreach (var hit in around)
            if (
                hit.Entity.Get<IDraggablePhysicObject>() is { } other
                && other != CurrentDraggablePhysicObject
            )
                other.GetRigidbody()?.Explode(centre, explosionForce, explosionSize);
    }

    // ---- carrying ----

    protected virtual void OnHoldingTick()
    {
        if (IsOverDropZone())
        {
            Release();
            return;
        }
        if (!CanMove)
            return;
        dragTimer = Math.Clamp(dragTimer + Clock.Delta * followSpeed, 0, 1);
        CurrentDraggable!.OnDragging();
        // Its own checks may have let it go.
        if (CurrentDraggable is not { } draggable)
            return;
        var item = draggable.GetTransform();
        if (followTransform != null)
            item.Position = Mix.Of(
                item.Position,
                followTransform.Position + holdingOffset,
                dragTimer
            );
        item.Rotation = Mix.Of(
            item.Rotation,
            draggable.GetHoldRotation(),
            Clock.Delta * rotationSpeed
        );
        item.LocalScale = CurrentDraggableInitalScale * Mix.Of(1, scaleBuffRatio, dragTimer);
        OnDraggingAction?.Invoke();
    }

    bool IsOverDropZone() =>
        ignoreCastLayers != 0
        && IsCastHit(out var hit, MaxDistance, ignoreCastLayers)
        && hit.Collider.Body?.Get<ICastIgnore>() != null;

    // ---- letting go ----

    /// <summary>Along the board, as the finger went since its last note, and a little down.</summary>
    void Throw()
    {
        if (!CanMove || CurrentDraggable!.GetTransform().Get<IThrowableDragItem>() is not { } item)
            return;
        var way = Pointer.Position - LastRecordedMousePos;
        var direction = -Vector3.Normalize(new Vector3(-way.X, 1, -way.Y));
        Singleton.Get<DragAndDropManager>()?.Throw(item, direction, way.Length(), Push.Force);
    }

    protected virtual void Release()
    {
        if (!CanMove)
        {
            TakeAway();
            return;
        }
        Loosen();
        CurrentDraggable!.OnDragEnd();
        EndDrag();
    }

    /// <summary>It was locked in the hand, or the board closed: it was never dropped anywhere.</summary>
    void TakeAway()
    {
        if (isPickedUp)
        {
            Loosen();
            CurrentDraggable!.OnDragLost();
        }
        EndDrag();
    }

    /// <summary>Before the item's own checks: an ore that they put into a slot must stay held there.</summary>
    void Loosen()
    {
        CurrentDraggablePhysicObject?.GetRigidbody()?.Held = false;
        CurrentDraggable!.GetTransform().LocalScale = CurrentDraggableInitalScale;
    }

    void EndDrag()
    {
        if (HasDraggable)
            OnDragReleaseAction?.Invoke();
        Forget();
    }

    void Forget()
    {
        dragTimer = 0;
        isPickedUp = false;
        CurrentDraggable = null;
        CurrentDraggablePhysicObject = null;
    }
}

/// <summary>
/// Picks up what is seen below the finger. A finger is no needle, though: where nothing is seen, it takes
/// what lies beside it.
/// </summary>
public sealed class DragCasterSphere : DragCasterBase
{
    public float sphereRadius = .2f;

    /// <summary>So far a model may reach beyond its collider.</summary>
    public float modelReach = .5f;

    readonly List<CastHit> near = [];

    protected override bool IsCastHit(out CastHit hit, float maxDistance, uint layers)
    {
        var (from, direction) = GetRay();
        return Contacts.BallCast(from, sphereRadius, direction, maxDistance, layers, out hit);
    }

    protected override bool FindBelowFinger(float maxDistance, out CastHit hit) =>
        FindSeen(maxDistance, out hit) || base.FindBelowFinger(maxDistance, out hit);

    /// <summary>On a full board colliders lie one above the other, and numbers reach over their neighbours.</summary>
    bool FindSeen(float maxDistance, out CastHit seen)
    {
        seen = default;
        var (from, direction) = GetRay();
        float nearest = maxDistance;
        Contacts.BallCastAll(from, modelReach, direction, maxDistance, draggableCastLayers, near);
        foreach (var hit in near)
        foreach (var model in hit.Entity.AllBelow<Renderer>())
            if (Sight.DistanceTo(model, from, direction) is { } distance && distance < nearest)
                (seen, nearest) = (hit, distance);
        return nearest < maxDistance;
    }
}
