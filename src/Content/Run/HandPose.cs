namespace Ashbrand.Content.Run;

/// <summary>
/// How the hand holds the sword, in degrees. `Lean` turns the blade over the road: below 0 to the
/// right, above 0 to the left. `Pitch` lowers it towards the road, `Roll` turns its edge.
/// </summary>
readonly record struct HandPose(float Lean, float Pitch, float Roll = 0)
{
    public const string Elbow = "Elbow";
    public const string Wrist = "Wrist";

    /// <summary>Moves the whole arm, from where it rests.</summary>
    public Vector3 Place { get; init; }

    /// <summary>A motion through poses at their times.</summary>
    public static Motion Through(
        float length,
        bool loops,
        params ReadOnlySpan<(float Time, HandPose Pose)> keys
    )
    {
        var elbow = new (float, float, float, float)[keys.Length];
        var wrist = new (float, float, float, float)[keys.Length];
        var place = new (float, float, float, float)[keys.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            var (time, pose) = keys[i];
            elbow[i] = (time, 24 + .65f * pose.Pitch, 0, .3f * pose.Lean);
            wrist[i] = (time, 6 + pose.Pitch, pose.Roll, .85f * pose.Lean);
            place[i] = (time, pose.Place.X, pose.Place.Y, pose.Place.Z);
        }
        return new Motion { Length = length, Loops = loops }
            .Turn(Elbow, elbow)
            .Turn(Wrist, wrist)
            .Move(Elbow, place);
    }

    public Motion Held => Through(1, true, (0, this), (1, this));
}
