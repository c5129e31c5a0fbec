using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Moves the camera of the melt. The cutscene animates this entity and the blends; the better the
/// weapon, the further back the camera stays.
/// </summary>
public sealed class DirectorCameraController : Component
{
    const float LevelOfMaxPos = 9;

    public bool usePos;
    public bool useRot;

    /// <summary>The way from the first field of view to that of the weapon, 0 to 1.</summary>
    public float blendValue;

    /// <summary>The share of the offset in depth, 0 to 1.</summary>
    public float blendZValue;

    /// <summary>Field of view by level.</summary>
    public Curve fovCurve = new();

    // The offset in depth at level 0, and from level 9 on.
    public float minPosZ = 2.45f;
    public float maxPosZ = -1.29f;
    public bool useMinMaxZ;

    float targetFov;
    float targetZ;
    Shot? shot;
    float initialFov;
    Vector3 initialPosition;
    Vector3 initialAngles;

    protected override void OnCreated()
    {
        var cameras = Singleton.Get<StateDrivenCameraManager>();
        shot = cameras?.GetCameraByState(VelmorCameraState.Special3);
        if (cameras == null || shot == null)
            return;
        initialFov = shot.FieldOfView;
        initialPosition = shot.Entity.Position;
        initialAngles = cameras.Entity.Angles;
    }

    protected override void OnLateFrame()
    {
        if (shot == null)
            return;
        if (usePos)
        {
            float depth = useMinMaxZ ? targetZ * Math.Clamp(blendZValue, 0, 1) : 0;
            shot.Entity.Position = initialPosition + Entity.LocalPosition + depth * Vector3.UnitZ;
        }
        if (useRot)
            shot.Entity.Angles = initialAngles + Entity.LocalAngles;
        shot.FieldOfView = Mix.Of(initialFov, targetFov, Math.Clamp(blendValue, 0, 1));
    }

    public void SetTargetFov(int level) => targetFov = fovCurve.At(level);

    public void SetZPos(int level) =>
        targetZ = Mix.Of(minPosZ, maxPosZ, Math.Clamp(level / LevelOfMaxPos, 0, 1));
}
