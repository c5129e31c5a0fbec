using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Brings the camera manager of a scene and takes it through the same steps.
public sealed class CameraConstructor : ManagerBase
{
    public CameraManagerBase? cameraManagerBlueprint;

    /// The scene has one already.
    public bool dontCreateCameraManager;

    CameraManagerBase? camManager;

    public override void Construct()
    {
        MakeSingleton<CameraConstructor>();
        if (dontCreateCameraManager)
            return;
        camManager = cameraManagerBlueprint?.Copy();
        camManager?.Construct();
    }

    public override void StartInitialization() => camManager?.StartInitialization();

    public override void EndInitialization() => camManager?.EndInitialization();
}
