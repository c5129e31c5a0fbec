/*
 * Holds a board row as plain fields and fills it from a profile or from another row, leaving the
 * score to whoever knows it.
 */
namespace Ashbrand.Game.Community;

/// <summary>One row of a leaderboard or of a tournament's board.</summary>
public sealed class BoardPlayer
{
    public string? playerName;
    public string? country;
    public string? socialId;
    public string? profilePicture;
    public int status;
    public int badge;
    public int score;
    public int serverId;

    /// <summary>Everything but the score.</summary>
    public void FillBaseData(Player player)
    {
        playerName = player.playerName;
        // A null picture becomes an empty string here, while the name, country and social id may
        // stay null.
        profilePicture = player.profilePicture ?? "";
        status = player.status;
        socialId = player.socialId;
        country = player.country;
        badge = player.badge;
        serverId = player.serverId;
    }

    /// <summary>Everything but the score.</summary>
    public void FillBaseData(BoardPlayer player)
    {
        playerName = player.playerName;
        profilePicture = player.profilePicture ?? "";
        status = player.status;
        socialId = player.socialId;
        country = player.country;
        badge = player.badge;
        serverId = player.serverId;
    }

    public BoardPlayer Clone()
    {
        // The score is set here because FillBaseData leaves it out. A new field has to be added
        // there too, or clones lose it.
        var copy = new BoardPlayer { score = score };
        copy.FillBaseData(this);
        return copy;
    }
}
