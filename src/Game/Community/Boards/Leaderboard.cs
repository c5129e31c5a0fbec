/*
 * Keeps the player's own row for one leaderboard, sends score changes and hands out boards with
 * that row worked in. `Init` has to come first: it loads the own row, then creates the cache and
 * fetches a board through it. Later boards come from the same cache, and each delivery updates the
 * schedule and sorts the own row in again. Requests are built by `LeaderboardOps`, and their
 * answers pass through `HandleResponse`.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// One leaderboard of the service. Boards are asked for at most once in a while and always show the own score
/// as it is now.
/// Hosts of the library call it.
/// </summary>
public sealed class Leaderboard(int leaderboardId) : GenericResponseOps
{
    const string Tag = "Leaderboard";
    const string NoPlayer = "Board player not initialized!";
    const string NotInitialized = "Leaderboard not initialized!";
    const string EmptyAnswer = "The service answered without a record.";

    readonly LeaderboardOps ops = new();
    /// <summary>
    /// Null until the own row has arrived, so `GetLeaderboard` refuses before that.
    /// </summary>
    GenericCachingSystem<LeaderboardContainer>? cache;

    /// <summary>The own row; none until the service has told it.</summary>
    BoardPlayer? boardPlayer;
    /// <summary>
    /// True only once a first board has arrived, which is later than `boardPlayer` and `cache` are
    /// set. Scores can be sent before that, while `GetBoardPlayer` still gives null.
    /// </summary>
    bool isInitialized;
    /// <summary>
    /// Taken from the last board delivered. It is 0 before the first one too, so `SetScore` isn't
    /// refused for a schedule then.
    /// </summary>
    long nextUnixSeconds;

    /// <summary>
    /// Loads the own row and a first board. When that board fails neither callback comes; calling again is
    /// allowed then.
    /// </summary>
    public void Init(Action? onResponse, Action<string>? onError)
    {
        if (isInitialized)
        {
            LogError("Multiple init requested");
            return;
        }
        // The board is asked for only after the own row is there, because sorting a board needs
        // that row.
        InitPlayer(() => InitLeaderboardCache(onResponse), onError);
    }

    void InitPlayer(Action onResponse, Action<string>? onError) =>
        Start(
            ops.GetScore(
                leaderboardId,
                response =>
                    HandleResponse(
                        response,
                        row =>
                        {
                            // An answer may succeed and still hold no row; that counts as an
                            // error, so `boardPlayer` never becomes null again.
                            if (row == null)
                            {
                                onError?.Invoke(EmptyAnswer);
                                return;
                            }
                            boardPlayer = row.Clone();
                            onResponse();
                        },
                        onError
                    ),
                onError
            )
        );

    void InitLeaderboardCache(Action? onInitialized)
    {
        int interval = SocialSettings.BoardCachingInterval;
        // The cache calls `RequestLeaderboardContainer` when it needs a new board. If the first
        // load fails the cache stays, so `GetLeaderboard` can still ask through it.
        cache = new(RequestLeaderboardContainer, interval);
        cache.GetData(
            board =>
            {
                QuendalLog.Log(Tag, "Global Leaderboard cached");
                NoteNext(board);
                isInitialized = true;
                onInitialized?.Invoke();
            },
            error =>
            {
                LogError(error);
                QuendalLog.LogError("LeaderboardCache", error);
            }
        );
    }

    void RequestLeaderboardContainer(
        Action<LeaderboardContainer> onResponse,
        Action<string> onError
    ) =>
        Start(
            ops.GetLeaderboard(
                leaderboardId,
                response =>
                    HandleResponse(
                        response,
                        board =>
                        {
                            if (board == null)
                                onError(EmptyAnswer);
                            else
                                onResponse(board);
                        },
                        onError
                    ),
                onError
            )
        );

    /// <summary>
    /// A board without a global list counts as one that lasts.
    /// </summary>
    void NoteNext(LeaderboardContainer board) => nextUnixSeconds = board.global?.next ?? 0;

    public long GetNextUnixSeconds() => nextUnixSeconds;

    /// <summary>A copy of the own row.</summary>
    public BoardPlayer? GetBoardPlayer()
    {
        RenewPlayerData();
        return isInitialized ? boardPlayer?.Clone() : null;
    }

    void RenewPlayerData()
    {
        if (isInitialized)
            boardPlayer?.FillBaseData(Social.Instance.GetPlayer());
        else
            LogError(NotInitialized);
    }

    // ---- scores ----

    /// <summary>A scheduled board takes only additions.</summary>
    public void SetScore(int score, Action<BoardPlayer>? onResponse, Action<string>? onError)
    {
        if (boardPlayer == null)
            Refuse(NoPlayer, onError);
        else if (nextUnixSeconds != 0)
            Refuse("Can not set score to scheduled tournament!", onError);
        else
        {
            // The own row changes before the service answers, so boards shown meanwhile already
            // have the new score. The row in the answer isn't used.
            boardPlayer.score = score;
            Send("set", score, _ => onResponse?.Invoke(boardPlayer.Clone()), onError);
        }
    }

    public void AddScore(int scoreToAdd, Action<BoardPlayer>? onResponse, Action<string>? onError)
    {
        if (boardPlayer == null)
        {
            Refuse(NoPlayer, onError);
            return;
        }
        // Added locally at once, while the request carries only the difference. From 100, adding
        // 20 gives 120 here and sends 20.
        boardPlayer.score += scoreToAdd;
        Send(
            "incr",
            scoreToAdd,
            row =>
            {
                // The copy is taken before the service's total is adopted. If the local score is
                // 120 and the answer says 150, the caller is told 120 and the own row goes on with
                // 150.
                var told = boardPlayer.Clone();
                if (row != null)
                    boardPlayer.score = row.score;
                onResponse?.Invoke(told);
            },
            onError
        );
    }

    void Send(
        string operation,
        int score,
        Action<BoardPlayer?> onResponse,
        Action<string>? onError
    ) =>
        Start(
            ops.UpdateScore(
                leaderboardId,
                operation,
                score,
                response => HandleResponse(response, onResponse, onError),
                onError
            )
        );

    static void Refuse(string reason, Action<string>? onError)
    {
        onError?.Invoke(reason);
        LogError(reason);
    }

    // ---- the board ----

    /// <summary>Whoever asks within the interval gets the same record.</summary>
    public void GetLeaderboard(Action<LeaderboardContainer>? onResponse, Action<string>? onError)
    {
        if (cache == null)
        {
            Refuse("Leaderboard caching system is not initialized.", onError);
            return;
        }
        cache.GetData(
            board =>
            {
                NoteNext(board);
                SortLeaderboardContainer(board, onResponse);
            },
            onError
        );
    }

    void SortLeaderboardContainer(
        LeaderboardContainer container,
        Action<LeaderboardContainer>? onResponse
    )
    {
        if (boardPlayer == null)
        {
            LogError("Board player is not initialized before sorting the leaderboard.");
            return;
        }
        RenewPlayerData();
        // A missing list is skipped altogether. The sorted rows are written back into the
        // container, which the cache may hand out again; the own row is therefore worked in at
        // each call and not just once.
        foreach (var list in (ReadOnlySpan<LeaderboardRecords?>)[container.global, container.local])
            list?.records = SortLeaderboard(UpdatePlayer(boardPlayer, list.GetRecords()));
        onResponse?.Invoke(container);
    }

    /// <summary>
    /// Puts the own row in its old place on the list. A full list that it isn't on, or that it is too low for,
    /// keeps its rows.
    /// </summary>
    public static List<BoardPlayer> UpdatePlayer(BoardPlayer own, List<BoardPlayer> list)
    {
        // An empty list gets the own row as its only one, which also makes the look at the last
        // row below possible.
        if (list.Count == 0)
            list.Add(own);
        // The last row is taken for the lowest, so the list has to come in best first. In 90, 70,
        // 50 an own score of 40 changes nothing; an own row that stood at 50 and now has 80 gives
        // 90, 80, 70.
        if (own.score < list[^1].score)
            return list;
        int old = list.FindIndex(row => row.socialId == own.socialId);
        if (old >= 0)
            list[old] = own;
        return SortLeaderboard(list);
    }

    /// <summary>Best first; equal scores keep their order.</summary>
    public static List<BoardPlayer> SortLeaderboard(List<BoardPlayer> list) =>
        [.. list.OrderByDescending(row => row.score)];

    static void LogError(string text) => QuendalLog.LogError(Tag, text);
}
