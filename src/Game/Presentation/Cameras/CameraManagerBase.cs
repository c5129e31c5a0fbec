using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// One of the two ways to lead the camera of a scene.
public abstract class CameraManagerBase : ManagerBase;
