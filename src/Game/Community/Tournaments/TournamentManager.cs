namespace Ashbrand.Game.Community;

/// <summary>The tournaments as a game sees them.</summary>
public static class TournamentManager
{
    static TournamentManagerService? service;

    static TournamentManagerService Service => service ??= new TournamentManagerService();

    /// <summary>The lists changed; not raised for the first ones.</summary>
    public static event Action? OnTournamentsUpdated
    {
        add => Service.OnTournamentsUpdated += value;
        remove => Service.OnTournamentsUpdated -= value;
    }

    /// <summary>From then on the lists follow the service by themselves.</summary>
    public static void Init(Action? onInitialized) => Service.Init(onInitialized);

    public static List<Tournament>? GetTournaments() => Service.GetTournaments();

    public static Tournament? GetTournamentById(int tournamentId) =>
        Service.GetTournamentById(tournamentId);

    public static TournamentResult? GetTournamentResultById(int tournamentId) =>
        Service.GetTournamentResultById(tournamentId);

    /// <summary>Unix seconds.</summary>
    public static long GetServerTime() => Service.GetServerTime();

    public static void IsOnline(Action<bool> onResult) => Service.IsOnline(onResult);

    [OnReset]
    static void Clear() => service = null;
}
