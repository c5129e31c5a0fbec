using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>A score that no answer has confirmed yet, with the Unix seconds at which it was made.</summary>
readonly record struct OfflineScore(
    [property: JsonPropertyName("Score")] int Score,
    [property: JsonPropertyName("Timestamp")] long Timestamp
);

/// <summary>
/// The last good answers about tournaments, for times without a network, and the scores that still have to be
/// delivered. They lie among the preferences, which are written with each score; boards are large and have a
/// file of their own.
/// </summary>
sealed partial class TournamentDataStore
{
    const string Tag = "TOURNAMENT";
    const string TournamentsKey = "TournamentResponseStoreKey";
    const string MyTournamentsKey = "MyTournamentsResponseKey";
    const string MyResultsKey = "MyTournamentResultsResponseKey";
    const string QueuePrefix = "OfflineScores_Tournament_";

    /// <summary>Before what the service had of the player when the last score joined the queue.</summary>
    const string TotalPrefix = "OwnScore_Tournament_";

    /// <summary>Names the queues, since preferences can't be listed.</summary>
    const string IndexKey = "OfflineScores_KeyIndex";

    public static TournamentDataStore Instance { get; } = new();

    /// <summary>By the clock of this machine.</summary>
    public static long UnixSeconds => new DateTimeOffset(Clock.Utc).ToUnixTimeSeconds();

    public static void Save<T>(string saveKey, T data) =>
        Preferences.Set(saveKey, WireJson.Write(data));

    public static bool Load<T>(string key, out T? loadedData) =>
        SocialDataStore.TryRead(Preferences.GetText(key), out loadedData);

    static T? Get<T>(string key) => Load(key, out T? data) ? data : default;

    // ---- the last answers ----

    public void SetTournaments(TournamentsResponse response) => Save(TournamentsKey, response);

    public TournamentsResponse? GetTournaments() => Get<TournamentsResponse>(TournamentsKey);

    public void SetMyTournamentsResponse(MyTournamentsResponse response) =>
        Save(MyTournamentsKey, response);

    public MyTournamentsResponse? GetMyTournamentsResponse() =>
        Get<MyTournamentsResponse>(MyTournamentsKey);

    /// <summary>So that a join is known also when no list has named it yet.</summary>
    public void NoteJoined(TournamentRun run)
    {
        var joined = GetMyTournamentsResponse()?.myTournamentIds ?? [];
        if (joined.Any(entry => entry.Run == run))
            return;
        joined.Add(new() { tournamentId = run.TournamentId, scheduleId = run.ScheduleId });
        SetMyTournamentsResponse(new() { myTournamentIds = joined });
    }

    public void SetMyTournamentResults(MyTournamentResultsResponse data) =>
        Save(MyResultsKey, data);

    public MyTournamentResultsResponse? GetMyTournamentResults() =>
        Get<MyTournamentResultsResponse>(MyResultsKey);

    /// <summary>So that nobody is offered the same reward again, should the next list not come.</summary>
    public void NoteClaimed(TournamentRun run) =>
        SetMyTournamentResults(
            new()
            {
                myTournamentResults =
                [
                    .. (GetMyTournamentResults()?.myTournamentResults ?? []).Where(result =>
                        result.Run != run
                    ),
                ],
            }
        );

    // ---- scores to deliver ----

    static string GetOfflineScoresKey(TournamentRun run) => GetKey(QueuePrefix, run);

    static string GetKey(string prefix, TournamentRun run) =>
        string.Create(CultureInfo.InvariantCulture, $"{prefix}{run.TournamentId}_{run.ScheduleId}");

    /// <summary>On the disk when it returns: the process may be killed at any time.</summary>
    public OfflineScore SaveOfflineScore(TournamentRun run, int score, int? total = null)
    {
        var entry = new OfflineScore(score, UnixSeconds);
        string key = GetOfflineScoresKey(run);
        SetTotal(run, total);
        Save(key, GetOfflineScores(run).Append(entry));
        var keys = GetAllKeysFromIndex();
        if (!keys.Contains(key))
            Save(IndexKey, keys.Append(key));
        Preferences.Flush();
        return entry;
    }

    /// <summary>Oldest first.</summary>
    public List<OfflineScore> GetOfflineScores(TournamentRun run) =>
        Get<List<OfflineScore>>(GetOfflineScoresKey(run)) ?? [];

    /// <summary>None when it wasn't known, or when nothing waits.</summary>
    public int? GetTotal(TournamentRun run) =>
        Preferences.Has(GetKey(TotalPrefix, run))
            ? Preferences.GetInt(GetKey(TotalPrefix, run))
            : null;

    static void SetTotal(TournamentRun run, int? total)
    {
        if (total is { } known)
            Preferences.Set(GetKey(TotalPrefix, run), known);
    }

    /// <summary>Takes out those that have arrived; newer ones stay.</summary>
    public void DeleteOfflineScores(
        TournamentRun run,
        IEnumerable<OfflineScore> arrived,
        int? total = null
    )
    {
        var left = GetOfflineScores(run);
        foreach (var score in arrived)
            left.Remove(score);
        if (left.Count == 0)
        {
            DeleteOfflineScores(run);
            return;
        }
        Save(GetOfflineScoresKey(run), left);
        SetTotal(run, total);
        Preferences.Flush();
    }

    public void DeleteOfflineScores(TournamentRun run)
    {
        Drop(GetOfflineScoresKey(run));
        Preferences.Flush();
    }

    public List<TournamentRun> GetAllOfflineScoreTournaments()
    {
        List<TournamentRun> runs = [];
        foreach (string key in GetAllKeysFromIndex())
            if (ParseTournamentKey(key) is { } run)
                runs.Add(run);
            else
                Drop(key);
        return runs;
    }

    public void CleanupAllOfflineScores()
    {
        foreach (string key in GetAllKeysFromIndex().Where(IsQueue))
            Drop(key);
        Preferences.Flush();
        QuendalLog.Log(Tag, "Cleaned up all offline tournament scores");
    }

    static bool IsQueue(string key) => key.StartsWith(QueuePrefix, StringComparison.Ordinal);

    /// <summary>
    /// Forgets a queue and its name. A name in the index that is no queue's belongs to somebody else, who keeps
    /// the value.
    /// </summary>
    static void Drop(string key)
    {
        if (IsQueue(key))
        {
            Preferences.Delete(key);
            Preferences.Delete(key.Replace(QueuePrefix, TotalPrefix));
        }
        var keys = GetAllKeysFromIndex();
        if (keys.Remove(key))
            Save(IndexKey, keys);
    }

    static List<string> GetAllKeysFromIndex()
    {
        try
        {
            string text = Preferences.GetText(IndexKey);
            var keys = text == "" ? null : WireJson.Read<List<string?>>(text);
            return [.. (keys ?? []).OfType<string>()];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    static TournamentRun? ParseTournamentKey(string key)
    {
        if (key.Replace(QueuePrefix, "").Split('_') is not [var tournament, var schedule])
            return null;
        if (
            Numbers.TryRead(tournament, out int id) && Numbers.TryRead(schedule, out int scheduleId)
        )
            return new TournamentRun(id, scheduleId);
        QuendalLog.LogError(Tag, $"Failed to parse tournament key: {key} + This is no number.");
        return null;
    }
}
