namespace Ashbrand.Game.Community;

class LeaderboardRequest(int leaderboardId) : SocialBaseData
{
    public readonly int leaderboardId = leaderboardId;
}

/// <summary>A score for the board: "set" replaces the one there, "incr" is added to it.</summary>
sealed class LeaderboardPlayerRequest(int leaderboardId, int score, string operation)
    : LeaderboardRequest(leaderboardId)
{
    public readonly int score = score;
    public readonly string operation = operation;
}

/// <summary>A board as the player sees it: everybody, and those of the own country.</summary>
public sealed class LeaderboardContainer
{
    public string? country;
    public LeaderboardRecords? global;
    public LeaderboardRecords? local;
}

public sealed class LeaderboardRecords
{
    /// <summary>When a scheduled board begins anew; 0 for one that lasts.</summary>
    public long next;
    public List<BoardPlayer>? records;

    public List<BoardPlayer> GetRecords() => records ?? [];
}
