namespace Ashbrand.Game.Presentation;

/// Can be picked up and carried by the finger.
public interface IDraggable
{
    Entity GetTransform();

    void OnDragStart();
    void OnDragEnd();

    /// In every frame while it is held.
    void OnDragging();

    void SetDraggableActive(bool status);
    bool GetDraggableActive();

    /// Its size at rest; zero while nobody set it.
    Vector3 GetInitalScale();
    void SetInitalScale(Vector3 scale);

    /// It turns there while it is held.
    Quaternion GetHoldRotation();

    bool IsHittableByRays();
}

public interface IDraggablePhysicObject
{
    Body? GetRigidbody();
}

public interface IThrowableDragItem
{
    Body? GetRigidbody();
    float GetThrowSpeed();
}

/// Whatever is carried over it is let go at once.
public interface ICastIgnore;

public sealed class CastIgnorer : Component, ICastIgnore;
