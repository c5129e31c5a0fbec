namespace Ashbrand.Game.Sword;

/// <summary>Can be picked up and carried by the finger.</summary>
public interface IDraggable
{
    Entity GetTransform();

    void OnDragStart();
    void OnDragEnd();

    /// <summary>In place of the end: taken out of the hand, it goes back to where it belongs.</summary>
    void OnDragLost();

    /// <summary>In every frame while it is held.</summary>
    void OnDragging();

    void SetDraggableActive(bool status);
    bool GetDraggableActive();

    /// <summary>Its size at rest; zero while nobody set it.</summary>
    Vector3 GetInitalScale();
    void SetInitalScale(Vector3 scale);

    /// <summary>It turns there while it is held.</summary>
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

/// <summary>Whatever is carried over it is let go at once.</summary>
public interface ICastIgnore;
