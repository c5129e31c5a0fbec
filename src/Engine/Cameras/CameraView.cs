namespace Ashbrand.Engine;

/// <summary>Where a camera stands and how wide it sees.</summary>
readonly record struct CameraView(Vector3 Position, Quaternion Rotation, float FieldOfView)
{
    public static CameraView Of(Camera camera) =>
        new(camera.Entity.Position, camera.Entity.Rotation, camera.FieldOfView);

    public void ShowIn(Camera camera)
    {
        camera.Entity.SetPlace(Position, Rotation);
        camera.FieldOfView = FieldOfView;
    }

    /// <summary>What lies between another view and this one.</summary>
    public CameraView From(CameraView other) =>
        new(
            Position - other.Position,
            Quaternion.Normalize(Rotation * Quaternion.Inverse(other.Rotation)),
            FieldOfView - other.FieldOfView
        );

    /// <summary>Away from this view by a share of a distance.</summary>
    public CameraView Away(CameraView distance, float share) =>
        new(
            Position + distance.Position * share,
            Quaternion.Normalize(
                Mix.Round(Quaternion.Identity, distance.Rotation, share) * Rotation
            ),
            FieldOfView + distance.FieldOfView * share
        );
}
