/*
 * Opens the player's WebSocket, sends "connect" for the player's own channel and tries again with
 * growing waits when the line breaks. ConnectAsync creates the client on the first call, lets one
 * attempt run at a time and passes the work to Connect, which waits in ConnectInternalAsync for
 * the client's next status change. HandleConnectionStatus hears the same changes, tells the
 * listeners and starts the Reconnect loop, which calls ConnectAsync again. The flags isConnecting
 * and IsAttemptingReconnection decide who deals with a break, so that two loops don't work on the
 * same one.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// The one connection to the chat service, shared by the player's own channel and the team's. Once it was open
/// it comes back by itself.
/// </summary>
public static class QuendalChat
{
    const string Tag = "QuendalChat";
    /// <summary>
    /// In seconds, while the two reconnection delays below are in milliseconds.
    /// </summary>
    const float LongestConnect = 15;
    const int MaxReconnectionAttempts = 5;
    const int ReconnectionBaseDelayMs = 2000;
    const int ReconnectionMaxDelayMs = 30000;

    static bool isConnecting;

    /// <summary>Broken again while the connect that opened it was still busy.</summary>
    static bool isLostWhileConnecting;
    static int reconnectionAttempts;
    static CancellationTokenSource? connectionCts;
    /// <summary>
    /// Belongs to the newest loop. An older loop sees by it that it was replaced.
    /// </summary>
    static CancellationTokenSource? reconnectionCts;

    /// <summary>None until the first connect.</summary>
    public static ChatClient? Client { get; private set; }
    public static bool IsInitialized => Client != null;
    public static bool IsAttemptingReconnection { get; private set; }

    /// <summary>
    /// Closed also stands for a client that doesn't exist yet, so callers need no null check.
    /// </summary>
    public static WebSocketState ConnectionState =>
        Client?.ConnectionState ?? WebSocketState.Closed;

    public static event Action<bool>? OnConnectionStatusChanged;

    /// <summary>True when the connection is open then; it never fails.</summary>
    public static async Task<bool> ConnectAsync()
    {
        Log("ConnectAsync called");
        var client = Client ?? Initialize();
        // The loop calls this method too. Without the check it would cancel its own token and set
        // its count back to zero with each try, and the limit of attempts would never be reached.
        if (!IsAttemptingReconnection)
        {
            reconnectionCts?.Cancel();
            reconnectionAttempts = 0;
        }
        if (isConnecting)
        {
            Log("ConnectAsync: Connection already in progress.");
            // False says only that this call opened nothing. The running attempt may still
            // succeed, and OnConnectionStatusChanged tells of it.
            return false;
        }
        if (ConnectionState == WebSocketState.Open)
        {
            Log("ConnectAsync: Already connected.");
            return true;
        }
        isConnecting = true;
        isLostWhileConnecting = false;
        connectionCts?.Cancel();
        connectionCts = new CancellationTokenSource();
        try
        {
            return await Connect(client, connectionCts.Token);
        }
        finally
        {
            // This must come before BeginReconnecting: the loop runs at once up to its first wait,
            // and IsServed would end it there while isConnecting is still true.
            isConnecting = false;
            // HandleConnectionStatus left this break to us because a connect was busy. The state
            // is checked as well, since the line may be open again by now.
            if (isLostWhileConnecting && ConnectionState == WebSocketState.Closed)
                BeginReconnecting();
        }
    }

    static ChatClient Initialize()
    {
        Log("Creating WebSocket client instance...");
        var line = new NativeWebSocketClient();
        // Errors are only logged, here and for the client below. Reconnecting hangs on the status
        // change alone.
        line.OnError += error => LogError($"Native WebSocket error: {error}");
        Client = new ChatClient(line);
        // They hear of everything before any other listener.
        Client.ConnectionStatusChanged += (_, change) =>
            HandleConnectionStatus(change.IsConnected, change.Reason);
        Client.ErrorOccurred += (_, error) =>
            LogError(
                $"ChatClient Error: {error.Title} - {error.Message}. Current State: {ConnectionState}"
            );
        Log("Initialized successfully");
        return Client;
    }

    static async Task<bool> Connect(ChatClient client, CancellationToken token)
    {
        string socialId,
            url,
            authToken;
        try
        {
            socialId = Social.Instance.GetPlayer().socialId ?? "";
            // Thrown only to reach the catch below, so that a missing player ends like any other
            // failure before the connection: logged, and false.
            if (socialId == "")
                throw new InvalidOperationException("Player social ID is empty for ConnectAsync.");
            authToken = JwtHelper.GenerateOwnToken(null);
            url =
                $"{Endpoints.Current.ChatEp}/ws/es?social_id={Uri.EscapeDataString(socialId)}"
                + $"&token={authToken}";
            Log($"Connecting to WebSocket: {ChatLog.WithoutToken(url)}");
        }
        catch (Exception failure)
        {
            LogError($"ConnectAsync: Pre-connection error: {failure.Message}");
            return false;
        }

        try
        {
            // A refused connection changes no status, so it lasts until the time is over.
            await ConnectInternalAsync(client, url, authToken)
                .Within(LongestConnect, "ConnectAsync: Connection attempt timed out.", token);
            Log("ConnectAsync: Connection successful.");
            // Joins the player's own channel, anew on each connection. The team's channel is
            // joined by TeamChatManager when it hears that the line is open.
            await client.SendMessageAsync($"player_{socialId}", "connect", new { }, token: token);
        }
        catch (TimeoutException failure)
        {
            LogError(failure.Message);
            // A service that took the call and says nothing would keep the line for ever.
            await client.DisconnectAsync();
        }
        catch (OperationCanceledException)
        {
            Log("ConnectAsync: Connection attempt cancelled by system/caller.");
        }
        catch (Exception failure)
        {
            LogError($"ConnectAsync: Error during connection attempt: {failure.Message}");
        }
        // The state decides, not the path taken: when the line opened but the "connect" message
        // failed, the result is still true, and when the line broke during that message it is
        // false.
        return ConnectionState == WebSocketState.Open;
    }

    /// <summary>Ends with the next change of the client's status.</summary>
    static async Task<bool> ConnectInternalAsync(ChatClient client, string url, string authToken)
    {
        var change = new TaskCompletionSource<ConnectionStatusEventArgs>();
        // Listening starts before the connect, as the status may change while ConnectAsync is
        // still running. Only the first change counts; TrySetResult ignores later ones.
        client.ConnectionStatusChanged += Hear;
        try
        {
            await client.ConnectAsync(url, authToken);
            var (isConnected, reason) = await change.Task;
            return isConnected
                ? true
                : throw new ConnectionException(
                    "ConnectInternalAsync: WebSocket connection failed. "
                        + $"Reason from ChatClient: {reason}"
                );
        }
        finally
        {
            // The client outlives the attempt, so a listener left behind would pile up with each
            // reconnection.
            client.ConnectionStatusChanged -= Hear;
        }

        void Hear(object? _, ConnectionStatusEventArgs news) => change.TrySetResult(news);
    }

    // ---- when it breaks ----

    static void HandleConnectionStatus(bool isConnected, string reason)
    {
        Log($"IsConnected={isConnected}, Reason='{reason}'. Current State: {ConnectionState}");
        // A listener that fails must not keep the connection from coming back.
        Loop.Guard(() => OnConnectionStatusChanged?.Invoke(isConnected), Tag);
        if (isConnected)
        {
            IsAttemptingReconnection = false;
            reconnectionAttempts = 0;
            // Ends a loop that still waits for its next try. A loop whose own ConnectAsync opened
            // the line returns by that result.
            reconnectionCts?.Cancel();
            Log("Connection established. Reconnection process reset.");
            return;
        }
        if (isConnecting || IsAttemptingReconnection)
        {
            // Two cases meet here. During a connect the break is noted, and the end of
            // ConnectAsync starts the loop; between two tries of a loop nothing is noted, because
            // that loop goes on anyway.
            isLostWhileConnecting = isConnecting;
            Log(
                $"Skipping reconnection. Connecting={isConnecting}, "
                    + $"AttemptingRec={IsAttemptingReconnection}"
            );
            return;
        }
        Log("Connection lost. Initiating reconnection process due to ChatClient status change.");
        BeginReconnecting();
    }

    static void BeginReconnecting()
    {
        reconnectionAttempts = 0;
        // Set before the loop starts, because ConnectAsync reads it to tell a retry from a fresh
        // connect.
        IsAttemptingReconnection = true;
        _ = Reconnect();
    }

    static async Task Reconnect()
    {
        // One loop at a time: the older one finds its token cancelled, either in its wait or at
        // the next check of the condition.
        reconnectionCts?.Cancel();
        reconnectionCts = new CancellationTokenSource();
        var token = reconnectionCts.Token;
        Log("Starting Reconnection Loop.");
        try
        {
            while (
                reconnectionAttempts < MaxReconnectionAttempts
                && !token.IsCancellationRequested
                && !IsServed
            )
            {
                reconnectionAttempts++;
                // The wait doubles and is then capped: 2000, 4000, 8000, 16000, and for the fifth
                // attempt 2000 << 4 = 32000, cut to 30000. That makes 60 seconds of waiting before
                // the loop gives up, besides the time the connects take.
                int wait = Math.Min(
                    ReconnectionBaseDelayMs << (reconnectionAttempts - 1),
                    ReconnectionMaxDelayMs
                );
                Log(
                    $"Reconnection attempt {reconnectionAttempts}/{MaxReconnectionAttempts}. "
                        + $"Waiting {wait}ms."
                );
                await Clock.Delay(wait / 1000f, token);
                // Somebody may have connected during the wait, so this is asked again before
                // another connect.
                if (IsServed || await ConnectAsync())
                    return;
                Log($"Reconnection Loop: ConnectAsync attempt {reconnectionAttempts} failed.");
            }
            if (reconnectionAttempts >= MaxReconnectionAttempts)
                LogError("Max reconnection attempts reached. Stopping reconnection process.");
        }
        catch (OperationCanceledException)
        {
            Log("Reconnection delay task was cancelled.");
        }
        finally
        {
            // A newer loop may run already.
            if (reconnectionCts?.Token == token)
                IsAttemptingReconnection = false;
        }
    }

    /// <summary>The connection is there, or somebody else works on it.</summary>
    static bool IsServed => ConnectionState == WebSocketState.Open || isConnecting;

    static void Log(string text) => QuendalLog.Log(Tag, text);

    static void LogError(string text) => QuendalLog.LogError(Tag, text);

    [OnReset]
    static void Clear()
    {
        // The next ConnectAsync builds a new client. Whoever listened to OnConnectionStatusChanged
        // must subscribe again.
        Client?.Dispose();
        Client = null;
        OnConnectionStatusChanged = null;
        isConnecting = isLostWhileConnecting = IsAttemptingReconnection = false;
        reconnectionAttempts = 0;
        connectionCts = reconnectionCts = null;
    }
}
