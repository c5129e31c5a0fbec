using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// The chat of the player's team: keeps its messages in step with the service and tells a view what changes.
/// It comes back by itself after a broken connection and ends with the membership.
/// </summary>
public sealed partial class TeamChatManager
{
    const string Tag = "TeamChatManager";

    static TeamChatManager? instance;
    static bool isInitializing;

    readonly string teamId;
    readonly string channelId;
    readonly string socialId = Social.Instance.GetPlayer().socialId ?? "";
    readonly ChatClient client;
    readonly ChatMessages messages = new();

    /// <summary>What the player has helped and claimed; messages may come later or again.</summary>
    readonly HashSet<string> helpedMessageIds = [];
    readonly HashSet<string> claimedMessageIds = [];

    /// <summary>The channel was joined on the connection that is open now.</summary>
    bool isInitialized;
    bool isInitializingChannel;
    bool isLoadingHistory;

    /// <summary>Answers that were still on their way say nothing any more.</summary>
    bool isDisposed;

    public event Action<ChatMessage>? OnNewMessage;

    /// <summary>The same message with other content; it comes as a new object.</summary>
    public event Action<ChatMessage>? OnMessageUpdate;
    public event Action<ChatMessage>? OnMessageDelete;

    /// <summary>Whether messages can be sent now.</summary>
    public event Action<bool>? OnChatAvailableStatusChanged;

    /// <summary>A short title and what happened, for the player.</summary>
    public event Action<string, string>? OnChatError;

    TeamChatManager(string teamId)
    {
        client =
            QuendalChat.Client ?? throw new InvalidOperationException("There is no chat client.");
        this.teamId = teamId;
        channelId = $"team_{teamId}";
        QuendalLog.Log(Tag, $"Initializing team chat for team {teamId}");
        SubscribeToEvents();
    }

    /// <summary>None without a team. It connects first when nobody has.</summary>
    public static async Task<TeamChatManager?> GetCurrentTeamChatAsync()
    {
        while (isInitializing)
            await Clock.NextFrame();
        isInitializing = true;
        try
        {
            if (!QuendalChat.IsInitialized)
                await QuendalChat.ConnectAsync();
            await PersonalNotificationManager.InitializeAsync();
            string id = await TeamManager.GetMyTeamId();
            if (id == "")
            {
                QuendalLog.Log(Tag, "Player is not in a team");
                return null;
            }
            await Enter(id);
            // None when the membership has ended meanwhile.
            return instance;
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error in GetCurrentTeamChatAsync: {failure.Message}");
            return null;
        }
        finally
        {
            isInitializing = false;
        }
    }

    /// <summary>One chat for each team: two would tell of everything twice.</summary>
    static async Task Enter(string teamId)
    {
        if (instance?.teamId != teamId)
        {
            instance?.Dispose();
            instance = new TeamChatManager(teamId);
        }
        // While the line is down there is nothing to join, and the chat does it itself when it is back.
        else if (instance.isInitialized || QuendalChat.ConnectionState != WebSocketState.Open)
            return;
        await instance.InitializeChannelAsync();
    }

    void SubscribeToEvents()
    {
        client.ConnectionStatusChanged += HandleConnectionStatusChanged;
        client.ErrorOccurred += HandleChatClientError;
        client.RequestDenied += HandleRequestDenied;
        client.MessageCreated += HandleMessageCreated;
        client.MessageUpdated += HandleMessageUpdated;
        client.MessageDeleted += HandleMessageDeleted;
        QuendalChat.OnConnectionStatusChanged += HandleQuendalChatConnectionStatus;
        TeamService.OnDispose += Dispose;
    }

    void UnsubscribeFromEvents()
    {
        client.ConnectionStatusChanged -= HandleConnectionStatusChanged;
        client.ErrorOccurred -= HandleChatClientError;
        client.RequestDenied -= HandleRequestDenied;
        client.MessageCreated -= HandleMessageCreated;
        client.MessageUpdated -= HandleMessageUpdated;
        client.MessageDeleted -= HandleMessageDeleted;
        QuendalChat.OnConnectionStatusChanged -= HandleQuendalChatConnectionStatus;
        TeamService.OnDispose -= Dispose;
    }

    /// <summary>The player is no longer in the team.</summary>
    void Dispose()
    {
        isDisposed = true;
        if (instance == this)
            instance = null;
        UnsubscribeFromEvents();
        messages.Clear();
        helpedMessageIds.Clear();
        claimedMessageIds.Clear();
        isInitialized = false;
    }

    // ---- the channel ----

    bool IsUsable => isInitialized && QuendalChat.ConnectionState == WebSocketState.Open;

    async Task InitializeChannelAsync()
    {
        if (isInitializingChannel)
        {
            Log($"Channel initialization for {channelId} already in progress.");
            return;
        }
        if (IsUsable)
        {
            Log($"Channel {channelId} already initialized and QuendalChat is open.");
            OnChatAvailableStatusChanged?.Invoke(true);
            return;
        }
        isInitializingChannel = true;
        try
        {
            await JoinChannel();
        }
        catch (Exception failure)
        {
            SetUnavailable();
            OnChatError?.Invoke(
                "Initialization Error",
                $"Failed to connect to chat channel {channelId}. Reason: {failure.Message}"
            );
            LogError($"Failed to send 'connect' for channel {channelId}: {failure.Message}");
        }
        finally
        {
            isInitializingChannel = false;
        }
    }

    async Task JoinChannel()
    {
        if (QuendalChat.ConnectionState != WebSocketState.Open)
        {
            SetUnavailable();
            OnChatError?.Invoke(
                "Connection Error",
                "Chat service not connected for channel initialization."
            );
            Log(
                $"Cannot initialize channel {channelId}, QuendalChat is not open. "
                    + $"State: {QuendalChat.ConnectionState}"
            );
            return;
        }
        Log($"Attempting to send 'connect' for channel: {channelId}.");
        await client.SendMessageAsync(channelId, "connect", new { });
        // When the connection broke meanwhile, the next one joins anew.
        if (isDisposed || QuendalChat.ConnectionState != WebSocketState.Open)
            return;
        isInitialized = true;
        OnChatAvailableStatusChanged?.Invoke(true);
        Log($"Channel 'connect' sent successfully for {channelId}. Marked as initialized.");
    }

    void SetUnavailable()
    {
        isInitialized = false;
        OnChatAvailableStatusChanged?.Invoke(false);
    }

    // ---- the connection ----

    void HandleQuendalChatConnectionStatus(bool isConnected)
    {
        string change = isConnected ? "connected" : "disconnected";
        string state = (isConnected, isInitialized) switch
        {
            (true, true) => "was already initialized.",
            (true, false) => "is not initialized. Attempting to initialize channel.",
            (false, true) => "marked as not initialized.",
            (false, false) => "was already not initialized.",
        };
        Log($"QuendalChat {change}. TeamChatManager (channel: {channelId}) {state}");
        if (!isConnected)
            SetUnavailable();
        else if (isInitialized)
            OnChatAvailableStatusChanged?.Invoke(true);
        else
            _ = InitializeChannelAsync();
    }

    void HandleConnectionStatusChanged(object? _, ConnectionStatusEventArgs change)
    {
        isInitialized &= change.IsConnected;
        OnChatAvailableStatusChanged?.Invoke(isInitialized);
    }

    void HandleChatClientError(object? _, ErrorEventArgs error)
    {
        if (!error.IsCancelled)
            OnChatError?.Invoke(error.Title, error.Message);
    }

    void HandleRequestDenied(object? _, ChannelEventArgs<DeniedPayload> denial)
    {
        if (denial.ChannelId == channelId)
            OnChatError?.Invoke("Request Denied", denial.Content.Reason ?? "");
    }

    void Log(string text) => QuendalLog.Log(channelId, text);

    void LogError(string text) => QuendalLog.LogError(channelId, text);

    [OnReset]
    static void Clear()
    {
        instance = null;
        isInitializing = false;
    }
}
