/*
 * Keeps the player's own profile in memory and in the data store, and passes questions about other
 * players to a cache. `CurrentPlayer` loads the stored profile when it is first needed. `Init` and
 * `UpdatePlayer` send requests through `ops` and hand the answers to `Take`, which replaces and
 * saves the profile. `Init` counts as done only after the service named a player, so a start from
 * the stored profile leaves it open for another call.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>The own profile, kept from run to run, and what was asked about others.</summary>
sealed class SocialInternal : SocialDataStore
{
    public const string PlayerDataStoreKey = "PlayerDataStoreKey";
    const string Tag = "Social";

    readonly SocialOps ops = new();
    readonly SocialIdPlayerCache others = new();
    Player? player;

    public SocialConfig SocialConfig { get; private set; } = new(QuendalEnvironment.Production);
    public bool IsInitialized { get; private set; }

    /// <summary>
    /// Without a stored profile an empty one is held, so readers get no null; `Init` tells by its
    /// `socialId` whether a player is known.
    /// </summary>
    Player CurrentPlayer => player ??= Load<Player>(PlayerDataStoreKey) ?? new Player();

    /// <summary>An answer without a player leaves the one that we have.</summary>
    bool Take(Player? answer)
    {
        if (string.IsNullOrEmpty(answer?.socialId))
            return false;
        player = answer;
        Save(PlayerDataStoreKey, answer);
        return true;
    }

    public void Init(SocialConfig config, Action onSuccess, Action<string> onError)
    {
        SocialConfig = config;
        if (IsInitialized)
        {
            Refuse("Multiple init requested");
            return;
        }
        // True also when `Instance` is null, not only when `UserId` is empty.
        if (QuendalCore.Instance is not { UserId: not "" })
        {
            // The service would take all who ask so early for one player.
            Refuse("The publisher's SDK doesn't know the player yet: wait until it is ready.");
            return;
        }
        Start(
            ops.GetPlayer(
                response =>
                {
                    if (!Take(response.data))
                    {
                        GoOnWithout("The service answered without a player.");
                        return;
                    }
                    // Set before the callback, so a listener that calls `Init` again is refused
                    // instead of sending a second request.
                    IsInitialized = true;
                    onSuccess();
                },
                MessageTo(GoOnWithout),
                GoOnWithout
            )
        );

        // Ends in one callback: `onSuccess` when the held profile has a `socialId`, otherwise
        // `onError` by way of `Refuse`. `IsInitialized` is false both ways.
        void GoOnWithout(string error)
        {
            QuendalLog.LogError(Tag, error);
            IsInitialized = false;
            if (string.IsNullOrEmpty(CurrentPlayer.socialId))
                Refuse(error);
            else
                onSuccess();
        }

        void Refuse(string error)
        {
            QuendalLog.LogError(Tag, error);
            onError(error);
        }
    }

    public Player GetPlayer() => CurrentPlayer.Clone();

    /// <summary>The held record itself.</summary>
    public Task<Player> GetPlayerAsync() => Task.FromResult(CurrentPlayer);

    public void UpdatePlayer(
        Player newPlayer,
        Action? onSuccess,
        Action<string>? onFailed,
        Action<string>? onError
    ) =>
        Start(
            ops.UpdatePlayer(
                newPlayer,
                response =>
                    HandleResponse(
                        response,
                        answer =>
                        {
                            // Taken first, so `onSuccess` already finds the new profile. What is
                            // kept is the answer, not `newPlayer`.
                            Take(answer);
                            onSuccess?.Invoke();
                        },
                        onError
                    ),
                MessageTo(onFailed),
                onError
            )
        );

    public void GetPlayer(
        string socialId,
        Action<Player?>? response,
        Action<string>? onFailed,
        Action<string>? onError,
        bool forceRefresh
    ) => others.GetPlayer(socialId, response, onFailed, onError, forceRefresh);
}
