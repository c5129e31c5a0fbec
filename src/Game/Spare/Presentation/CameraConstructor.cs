using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// Brings the camera manager of a scene and takes it through the same steps.
/// Nobody calls it.
/// </summary>
public sealed class CameraConstructor : ManagerBase
{
    public CameraManagerBase? cameraManagerBlueprint;

    /// <summary>The scene has one already.</summary>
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
