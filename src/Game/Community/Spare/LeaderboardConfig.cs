// Given, and called by nobody so far.
namespace Ashbrand.Game.Community;

// Operations that the leaderboard service knows and nobody asks for.

public enum LeaderboardType
{
    Global,
    Local,
}

public sealed class LeaderboardConfigRequest : SocialBaseData;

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
