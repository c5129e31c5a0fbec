/*
 * Keeps one listener for the current player and turns two kinds of personal message into calls to
 * TeamService. InitializeAsync replaces the instance when the player changes, and its constructor
 * subscribes to the client's messages and to the connection status. The channel is joined at once
 * if the chat is open, otherwise when the status handler hears of a connection. Dispose must undo
 * both subscriptions, or the old instance would go on reacting.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Listens on the player's own channel, where the service tells of a kick or of an accepted request.
/// </summary>
sealed class PersonalNotificationManager
{
    const string Tag = "PersonalNotificationManager";

    static PersonalNotificationManager? instance;

    readonly string socialId;
    readonly string personalChannelId;
    /// <summary>
    /// Kept so that Dispose unsubscribes from the very client the constructor subscribed to.
    /// </summary>
    readonly ChatClient client;

    /// <summary>The channel was joined on the connection that is open now.</summary>
    bool isInitialized;
    /// <summary>
    /// True while the join is being sent, so that a status change in between doesn't send a second
    /// one.
    /// </summary>
    bool isConnecting;

    PersonalNotificationManager(string socialId)
    {
        client =
            QuendalChat.Client ?? throw new InvalidOperationException("There is no chat client.");
        this.socialId = socialId;
        personalChannelId = $"player_{socialId}";
        client.MessageCreated += HandlePersonalMessage;
        QuendalChat.OnConnectionStatusChanged += HandleConnectionStatusChanged;
        QuendalLog.Log(Tag, $"Created for user: {socialId}");
    }

    /// <summary>Follows the current player; a change of the player begins anew.</summary>
    public static async Task InitializeAsync()
    {
        string? socialId = Social.Instance.GetPlayer().socialId;
        if (string.IsNullOrEmpty(socialId))
        {
            QuendalLog.Log(Tag, "No social ID available");
            return;
        }
        if (instance?.socialId == socialId)
            return;
        // Has to come before the new instance is stored, since it disposes whatever instance holds
        // and sets it to null.
        Dispose();
        instance = new PersonalNotificationManager(socialId);
        await instance.ConnectToPersonalChannel();
    }

    /// <summary>
    /// Failures to send are logged and not thrown. isInitialized then stays false, so the next
    /// report of a connection tries again.
    /// </summary>
    async Task ConnectToPersonalChannel()
    {
        if (isConnecting)
            return;
        if (QuendalChat.ConnectionState != WebSocketState.Open)
        {
            QuendalLog.Log(Tag, "QuendalChat not connected, will retry on connection");
            isInitialized = false;
            return;
        }
        isConnecting = true;
        try
        {
            await client.SendMessageAsync(personalChannelId, "connect", new { });
            isInitialized = true;
            QuendalLog.Log(Tag, $"Connected to personal channel: {personalChannelId}");
        }
        catch (Exception failure)
        {
            isInitialized = false;
            QuendalLog.LogError(Tag, $"Failed to connect: {failure.Message}");
        }
        finally
        {
            isConnecting = false;
        }
    }

    /// <summary>
    /// A lost connection takes the joined channel with it, so the flag falls and the next
    /// connection joins anew. A report of a connection while the flag is set changes nothing.
    /// </summary>
    void HandleConnectionStatusChanged(bool isConnected)
    {
        if (!isConnected)
        {
            isInitialized = false;
            QuendalLog.Log(Tag, "QuendalChat disconnected");
            return;
        }
        if (isInitialized)
            return;
        QuendalLog.Log(Tag, "QuendalChat reconnected, reconnecting personal channel");
        _ = ConnectToPersonalChannel();
    }

    void HandlePersonalMessage(object? _, ChannelEventArgs<MessageContentPayload> message)
    {
        // The client's event carries messages with their channel ids; for player "42" only those
        // of "player_42" go on.
        if (message.ChannelId != personalChannelId)
            return;
        // Case doesn't matter: "KICK" and "kick" are the same. A missing or different type does
        // nothing.
        switch (message.Content.PayloadType?.ToLowerInvariant())
        {
            case "kick":
                QuendalLog.Log(Tag, "Received kick notification");
                // What belongs to the team goes before anybody hears why.
                TeamService.TriggerDispose();
                TeamService.TriggerPlayerKicked();
                break;
            case "join_accept":
                QuendalLog.Log(Tag, "Received join_accept notification");
                TeamService.TriggerTeamJoined();
                break;
        }
    }

    /// <summary>
    /// Without an instance it does nothing, so it can be called repeatedly. It only stops listening
    /// here and sends nothing to the service.
    /// </summary>
    public static void Dispose()
    {
        if (instance is not { } old)
            return;
        old.client.MessageCreated -= old.HandlePersonalMessage;
        QuendalChat.OnConnectionStatusChanged -= old.HandleConnectionStatusChanged;
        instance = null;
        QuendalLog.Log(Tag, "Disposed");
    }

    [OnReset]
    static void Clear() => instance = null;
}
