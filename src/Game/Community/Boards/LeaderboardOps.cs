/*
 * Builds the three posts that `Leaderboard` starts: change a score, fetch a board, fetch the own
 * row. Each hands its error callback to `Post` twice, once through `MessageTo`, so that its caller
 * needs only one.
 */
using System.Globalization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// The requests of a leaderboard. A refusal reaches the error callback like a broken line.
/// </summary>
sealed class LeaderboardOps : SocialOps
{
    /// <summary>
    /// The board's id goes into the address as well as into the body: with id 12, "{id}" becomes
    /// "12". The invariant culture keeps the number's form independent of the device's language.
    /// </summary>
    public IEnumerator<Wait?> UpdateScore(
        int leaderboardId,
        string operation,
        int score,
        Action<GenericResponse<BoardPlayer>> onResponse,
        Action<string>? onError
    ) =>
        Post(
            Table.PlayerScoreEp.Replace(
                "{id}",
                leaderboardId.ToString(CultureInfo.InvariantCulture)
            ),
            new LeaderboardPlayerRequest(leaderboardId, score, operation),
            0,
            onResponse,
            MessageTo(onError),
            onError
        );

    public IEnumerator<Wait?> GetLeaderboard(
        int leaderboardId,
        Action<GenericResponse<LeaderboardContainer>> onResponse,
        Action<string>? onError
    ) =>
        Post(
            Table.BoardEp,
            new LeaderboardRequest(leaderboardId),
            0,
            onResponse,
            MessageTo(onError),
            onError
        );

    /// <summary>
    /// Sends the same kind of request as `GetLeaderboard`; only the endpoint and the type of the
    /// answer differ.
    /// </summary>
    public IEnumerator<Wait?> GetScore(
        int leaderboardId,
        Action<GenericResponse<BoardPlayer>> onResponse,
        Action<string>? onError
    ) =>
        Post(
            Table.UserEp,
            new LeaderboardRequest(leaderboardId),
            0,
            onResponse,
            MessageTo(onError),
            onError
        );
}
