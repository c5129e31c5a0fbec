namespace Ashbrand.Game.Community;

/// <summary>A player's profile, the own one or another's.</summary>
public sealed class Player
{
    public string? playerName;
    public string? country;

    /// <summary>Empty until the service has given one.</summary>
    public string? socialId;
    public string? profilePicture;
    public string? content;
    public int status;
    public int badge;
    public long level;
    public int serverId;
    public TeamResponse? team;
    public MemberStat[]? stats;

    public long GetStatValue(string? statMetaId) => MemberStat.Find(stats, statMetaId)?.Value ?? 0;

    /// <summary>Changes the stat at the service; this record stays as it is.</summary>
    public Task UpdateStatAsync(string statMetaId, StatOp op, long val) =>
        TeamService.UpdatePlayerStatAsync(statMetaId, op, val);

    /// <summary>The team and the stats are shared, not copied.</summary>
    public void FillBaseData(Player player)
    {
        playerName = player.playerName;
        profilePicture = player.profilePicture ?? "";
        status = player.status;
        socialId = player.socialId;
        country = player.country;
        content = player.content;
        serverId = player.serverId;
        badge = player.badge;
        level = player.level;
        team = player.team;
        stats = player.stats;
    }

    public Player Clone()
    {
        var copy = new Player();
        copy.FillBaseData(this);
        return copy;
    }
}
