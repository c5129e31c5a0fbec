using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

public static class InputSystemRemoteKeys
{
    public static string MinDistanceToMove => "IS_min_distance_to_move";
    public static string MinSwerveDelta => "IS_min_swerve_delta";
}

/// <summary>How the finger's way becomes the hand's way; shared by all steering.</summary>
public sealed class HorizontalSwerveSettings : DataAsset
{
    // Beyond these values from afar nobody could steer any more.
    const float LeastDistance = .001f;
    const float MostDistance = .5f;
    const float MostDelta = 100;

    /// <summary>Metres for each unit of the screen, which is 1080 wide.</summary>
    public float minDistanceToMove = .008f;

    /// <summary>The finger must go this far before anything moves.</summary>
    public float minSwerveDelta = 2;

    public float MinDistanceToMove =>
        Remote(
            InputSystemRemoteKeys.MinDistanceToMove,
            minDistanceToMove,
            LeastDistance,
            MostDistance
        );

    public float MinSwerveDelta =>
        Remote(InputSystemRemoteKeys.MinSwerveDelta, minSwerveDelta, 0, MostDelta);

    static float Remote(string key, float usual, float least, float most)
    {
        float value = PublisherExtension.GetRemoteFloat(key, usual);
        return value >= least && value <= most ? value : usual;
    }
}
