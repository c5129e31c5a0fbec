/*
 * Holds one Shot for each camera state and switches views by showing one entity and hiding the
 * rest. Setting CurrentState does the switching through Show. ChangeCameraStateWithAutoAspectRatio
 * does the same and then lets AspectRatioValues place the shot for the main camera.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// The simple way: a view is shown by showing its entity, and all others are hidden.
/// Nobody calls it.
/// </summary>
public sealed class ManualCameraManager : CameraManagerBase
{
    public SerializedDictionary<VelmorCameraState, AspectRatioValues> aspectRatioValuesMap = [];
    public SerializedDictionary<VelmorCameraState, Shot> cameraDict = [];

    VelmorCameraState currentState;

    public Camera? MainCamera { get; private set; }

    public VelmorCameraState CurrentState
    {
        get => currentState;
        set
        {
            // The state is kept even if Show finds no shot for it.
            currentState = value;
            Show(value);
        }
    }

    public override void Construct()
    {
        MakeSingleton<ManualCameraManager>();
        MainCamera = World.Camera;
        MainCamera?.Entity.Add<ShotView>();
        CurrentState = VelmorCameraState.Preparing;
    }

    public void ChangeCameraStateWithAutoAspectRatio(VelmorCameraState state)
    {
        CurrentState = state;
        // Comes after the state is set, because the placing reads currentState to choose its shot
        // and values.
        UpdateCameraFollowOffsetForAspectRatio();
    }

    public void UpdateCameraFollowOffsetForAspectRatio() =>
        AspectRatioValues.Place(
            aspectRatioValuesMap,
            currentState,
            GetCameraByState(currentState),
            MainCamera
        );

    public Shot? GetCameraByState(VelmorCameraState state)
    {
        if (cameraDict.TryGetValue(state, out var shot))
            return shot;
        Log.Error($"{state} state not found.");
        return null;
    }

    void Show(VelmorCameraState state)
    {
        if (!cameraDict.TryGetValue(state, out var shown))
        {
            Log.Error($"{state} camera state not found.");
            // Leaves before anything is hidden, so the view shown until now stays.
            return;
        }
        shown.Entity.Shown = true;
        foreach (var (other, shot) in cameraDict)
            if (other != state)
                shot.Entity.Shown = false;
    }
}
