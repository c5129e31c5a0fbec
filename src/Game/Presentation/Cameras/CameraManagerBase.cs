using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>One of the two ways to lead the camera of a scene.</summary>
public abstract class CameraManagerBase : ManagerBase;
