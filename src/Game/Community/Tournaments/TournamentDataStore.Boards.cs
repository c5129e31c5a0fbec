/*
 * Keeps the last board of each of up to ten tournament runs in one file, as a list ordered by when
 * a run was last stored. The list is read on first use and then held in memory. Each store changes
 * it and writes the whole file anew, while a lookup only searches it.
 */
using System.Globalization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>The boards that were seen last.</summary>
sealed partial class TournamentDataStore
{
    /// <summary>
    /// Text is the board as JSON of its own, so each lookup parses a fresh object and changes to
    /// that object don't reach the list.
    /// </summary>
    sealed record KeptBoard(string Run, string Text);

    const string BoardsFile = "TournamentBoards.json";
    const int MostBoards = 10;

    /// <summary>Older versions kept every board there, for good.</summary>
    const string OldBoardPrefix = "TournamentBoardResponseKey-";

    /// <summary>The latest one at the end.</summary>
    static List<KeptBoard>? boards;

    static List<KeptBoard> Boards => boards ??= LoadBoards();

    static List<KeptBoard> LoadBoards()
    {
        Preferences.DeleteAll(OldBoardPrefix);
        string text = Files.Exists(BoardsFile) ? Files.Read(BoardsFile) ?? "" : "";
        return SocialDataStore.TryRead(text, out List<KeptBoard>? kept) ? kept ?? [] : [];
    }

    public void SetTournamentBoardResponse(TournamentRun run, TournamentBoardResponse response)
    {
        string key = KeyOf(run);
        Boards.RemoveAll(board => board.Run == key);
        Boards.Add(new(key, WireJson.Write(response)));
        // One call adds at most one entry, so dropping one is enough: an eleventh run pushes out
        // the one stored longest ago.
        if (Boards.Count > MostBoards)
            Boards.RemoveAt(0);
        Files.Write(BoardsFile, WireJson.Write(Boards));
    }

    public TournamentBoardResponse? GetTournamentBoardResponse(TournamentRun run)
    {
        string key = KeyOf(run);
        string text = Boards.Find(board => board.Run == key)?.Text ?? "";
        return SocialDataStore.TryRead(text, out TournamentBoardResponse? board) ? board : null;
    }

    static string KeyOf(TournamentRun run) =>
        string.Create(CultureInfo.InvariantCulture, $"{run.TournamentId}-{run.ScheduleId}");

    [OnReset]
    static void Clear() => boards = null;
}
