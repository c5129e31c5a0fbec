using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Lets the finger carry things while the melt board is open: a cursor follows it across a plane above
/// the board, and the caster pulls the held item there.
/// </summary>
public sealed class DragAndDropManager : ManagerBase
{
    /// <summary>Goes where the finger points, and what is dragged follows it.</summary>
    public Entity? followCursor;
    public DragCasterBase? dragCaster;

    /// <summary>The board. The plane lies so far below its camera.</summary>
    public MergeController? mergeController;
    public float planeYDistanceFromCamera = 1;

    /// <summary>Shows the board when the scene begins.</summary>
    public bool activateOnStart;

    /// <summary>How far from the eye the cursor is without a plane.</summary>
    public float mouseTempZ = 1;
    public bool useTopDown;

    // A height of its own for the cursor.
    public bool useConstantDraggableY;
    public float constantDraggableYPosition = 1;

    readonly BusListener bus = new();
    float planeHeight;

    public DragCasterBase? DragCaster => dragCaster;
    public bool IsDisabled { get; private set; }
    public bool IsDragCursorActive { get; private set; }
    public Camera? MainCamera { get; private set; }

    public override void Construct()
    {
        MakeSingleton<DragAndDropManager>();
        DisableDragAndDrop();
        bus.Hear<OnMergeAreaOpenedREvent>(_ => EnableDragAndDrop());
        bus.Hear<PlayerSwordMeltedREvent>(_ => DisableDragAndDrop());
        GameModeHelper.ChangeGameMode(GameModesType.Melt);
    }

    public override void StartInitialization() =>
        MainCamera = Singleton.Get<StateDrivenCameraManager>()?.MainCamera ?? MainCamera;

    public override void EndInitialization()
    {
        if (activateOnStart)
            Singleton
                .Get<StateDrivenCameraManager>()
                ?.ChangeCameraState(VelmorCameraState.Special1);
    }

    public void EnableDragAndDrop()
    {
        SwitchCaster(true);
        MainCamera = World.Camera;
        dragCaster?.Camera = MainCamera;
        planeHeight =
            (mergeController?.cameraTransform ?? MainCamera?.Entity)?.Position.Y
                - planeYDistanceFromCamera
            ?? 0;
        SetCursorStatus(true);
    }

    public void DisableDragAndDrop() => SwitchCaster(false);

    void SwitchCaster(bool isOn)
    {
        IsDisabled = !isOn;
        dragCaster?.Entity.Shown = isOn;
    }

    public void SetCursorStatus(bool status) => IsDragCursorActive = status;

    protected override void OnFrame()
    {
        if (IsDisabled || !IsDragCursorActive || followCursor == null || MainCamera == null)
            return;
        var point = MainCamera.WorldPoint(Pointer.Position, mouseTempZ);
        if (useTopDown && TryMeetPlane(MainCamera.Ray(Pointer.Position), out var met))
            point = met;
        if (useConstantDraggableY)
            point.Y = constantDraggableYPosition;
        followCursor.Position = point;
    }

    bool TryMeetPlane((Vector3 From, Vector3 Direction) ray, out Vector3 point)
    {
        float distance = (planeHeight - ray.From.Y) / ray.Direction.Y;
        point = ray.From + ray.Direction * distance;
        return float.IsFinite(distance) && distance > 0;
    }

    public void Throw(
        IThrowableDragItem throwableDragItem,
        Vector3 dir,
        float forceValue,
        Push targetMode
    ) =>
        throwableDragItem
            .GetRigidbody()
            ?.Add(dir * throwableDragItem.GetThrowSpeed() * forceValue, targetMode);
}
