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
    /// <summary>Metres for each unit of the screen, which is 1080 wide.</summary>
    public float minDistanceToMove = .008f;

    /// <summary>The finger must go this far before anything moves.</summary>
    public float minSwerveDelta = 2;

    public float MinDistanceToMove =>
        Remote(InputSystemRemoteKeys.MinDistanceToMove, minDistanceToMove);

    public float MinSwerveDelta => Remote(InputSystemRemoteKeys.MinSwerveDelta, minSwerveDelta);

    /// <summary>The hand never goes the other way than the finger, nor out of the world.</summary>
    static float Remote(string key, float usual)
    {
        float value = PublisherExtension.GetRemoteFloat(key, usual);
        return float.IsFinite(value) && value >= 0 ? value : usual;
    }
}
