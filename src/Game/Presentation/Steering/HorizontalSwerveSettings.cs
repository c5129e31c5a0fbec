using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

public static class InputSystemRemoteKeys
{
    public static string MinDistanceToMove => "IS_min_distance_to_move";
    public static string MinSwerveDelta => "IS_min_swerve_delta";
}

/// How the finger's way becomes the hand's way; shared by all steering.
public sealed class HorizontalSwerveSettings : DataAsset
{
    /// Metres for each unit of the screen, which is 1080 wide.
    public float minDistanceToMove = .005f;

    /// The finger must go this far before anything moves.
    public float minSwerveDelta = 2;

    public float MinDistanceToMove =>
        PublisherExtension.GetRemoteFloat(
            InputSystemRemoteKeys.MinDistanceToMove,
            minDistanceToMove
        );

    public float MinSwerveDelta =>
        PublisherExtension.GetRemoteFloat(InputSystemRemoteKeys.MinSwerveDelta, minSwerveDelta);
}
