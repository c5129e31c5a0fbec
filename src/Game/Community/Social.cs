namespace Ashbrand.Game.Community;

/// <summary>
/// The entrance of the social library. A host sets the callbacks and calls `Init`; everything else reads the
/// player from here.
/// </summary>
public sealed class Social
{
    static Lazy<Social> instance = new(() => new Social());

    readonly SocialInternal state = new();

    public static Social Instance => instance.Value;

    public Action? OnInitializeCallback;
    public Action<string>? OnInitializeFailedCallback;

    public SocialConfig SocialConfig => state.SocialConfig;

    /// <summary>
    /// Succeeds also without a network when a player is known from before; a later call then tries again.
    /// </summary>
    public void Init(SocialConfig socialConfig) =>
        state.Init(
            socialConfig,
            () =>
            {
                StartChat();
                OnInitializeCallback?.Invoke();
            },
            error => OnInitializeFailedCallback?.Invoke(error)
        );

    static void StartChat()
    {
        if (SocialSettings.TeamChatEnabled)
            _ = StartTeamChat();
        else if (SocialSettings.ChatEnabled)
            _ = QuendalChat.ConnectAsync();
    }

    static async Task StartTeamChat()
    {
        // The team's chat itself only opens a line that was never tried.
        await QuendalChat.ConnectAsync();
        await TeamChatManager.GetCurrentTeamChatAsync();
    }

    /// <summary>A copy of the own profile, which may be empty.</summary>
    public Player GetPlayer() => state.GetPlayer();

    /// <summary>The service decides what the profile is then.</summary>
    public void UpdatePlayer(
        Player newPlayer,
        Action? onSuccess,
        Action<string>? onFailed,
        Action<string>? onError
    ) => state.UpdatePlayer(newPlayer, onSuccess, onFailed, onError);

    /// <summary>Somebody else's profile.</summary>
    public void GetPlayer(
        string socialId,
        Action<Player?>? response,
        Action<string>? onFailed,
        Action<string>? onError,
        bool forceRefresh = false
    ) => state.GetPlayer(socialId, response, onFailed, onError, forceRefresh);

    [OnReset]
    static void Clear() => instance = new(() => new Social());
}
