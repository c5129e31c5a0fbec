namespace Ashbrand.Game.Community;

// Operations that the leaderboard service knows and nobody asks for.

/// <summary>Nobody calls it.</summary>
public enum LeaderboardType
{
    Global,
    Local,
}

/// <summary>Nobody calls it.</summary>
public sealed class LeaderboardConfigRequest : SocialBaseData;

/// <summary>Nobody calls it.</summary>
public sealed class LeaderboardConfigResponse
{
    public int globalLeaderboardId;
}

public class LeaderboardResponse
{
    public int score;
    public int status;
    public string? socialId;
    public string? playerName;
    public string? profilePicture;
    public string? teamId;
    public string? teamName;
}
