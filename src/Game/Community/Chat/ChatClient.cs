/*
 * Carries chat frames between an `IWebSocketClient` and the events of this class. Incoming bytes
 * are checked, parsed into an action and told in the order they came, even when a long one is
 * parsed in the background. Outgoing frames get an id and are sent at once if the line is open;
 * otherwise they wait in `pendingMessages`, which `HandleOpen` starts to empty. Acknowledgements
 * tie both directions together: a waiting send listens to `MessageAcknowledged` for its own id.
 * `Dispose` ends the line too, so the client can't be used afterwards.
 */
using System.Text;
using System.Text.Json;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Speaks the chat's protocol over a line that it owns: frames come in as events, go out with or without an
/// acknowledgement, and wait while the line is down.
/// </summary>
public sealed class ChatClient : IDisposable
{
    /// <summary>
    /// Keeps the payload as an object, not as text. It is serialized at each attempt, so a payload
    /// changed while it waits goes out changed.
    /// </summary>
    sealed record Frame(string Channel, string Type, object Payload);

    const string Tag = "ChatClient";
    const float LongestAcknowledgement = 10;
    const float SecondsBetweenWaitingFrames = .05f;
    const int MostTries = 3;
    /// <summary>
    /// Beyond this count a line is logged; frames are still accepted.
    /// </summary>
    const int ManyWaiting = 50;

    /// <summary>In bytes.</summary>
    const int LongMessage = 16 * 1024;

    readonly IWebSocketClient line;
    /// <summary>
    /// Filled by sends that met a line that wasn't open or that failed on the way; emptied from the
    /// front by `SendPending`.
    /// </summary>
    readonly Queue<Frame> pendingMessages = new();
    /// <summary>
    /// The end of the chain of frames being read in the background. While it isn't completed, new
    /// frames have to join it.
    /// </summary>
    Task reading = Task.CompletedTask;
    /// <summary>
    /// Lets only one `SendPending` run at a time, so that the frame it looked at is the one it
    /// removes.
    /// </summary>
    bool isSendingPending;
    bool isDisposed;

    public event EventHandler<ConnectionStatusEventArgs>? ConnectionStatusChanged;
    public event EventHandler<ErrorEventArgs>? ErrorOccurred;
    public event EventHandler<ChannelEventArgs<MessageContentPayload>>? MessageCreated;
    public event EventHandler<ChannelEventArgs<MessageContentPayload>>? MessageUpdated;
    public event EventHandler<ChannelEventArgs<DeletedMessagePayload>>? MessageDeleted;
    public event EventHandler<ChannelEventArgs<HistoryDeliveredPayload>>? HistoryReceived;
    public event EventHandler<ChannelEventArgs<AckPayloadWrapper>>? MessageAcknowledged;
    public event EventHandler<ChannelEventArgs<DeniedPayload>>? RequestDenied;

    public ChatClient(IWebSocketClient webSocketClient)
    {
        ArgumentNullException.ThrowIfNull(webSocketClient);
        line = webSocketClient;
        line.OnOpen += HandleOpen;
        line.OnClose += HandleClose;
        line.OnError += HandleError;
        line.OnMessage += HandleMessage;
    }

    public WebSocketState ConnectionState => line.State;

    // ---- the line ----

    /// <summary>A refused connection is no failure here: it comes as `ErrorOccurred`.</summary>
    public async Task ConnectAsync(string url, string authToken)
    {
        Demand(url, nameof(url));
        Demand(authToken, nameof(authToken));
        Log($"ConnectAsync called with URL: {ChatLog.WithoutToken(url)}");
        if (ConnectionState == WebSocketState.Open)
        {
            Log("Already connected.");
            return;
        }
        try
        {
            await line.ConnectAsync(
                url,
                new Dictionary<string, string> { ["Authorization"] = $"Bearer {authToken}" }
            );
        }
        catch (Exception failure)
        {
            // Told through both events and then thrown again, so a caller that awaits this has to
            // expect the exception as well.
            LogError($"Connection failed: {failure.Message}");
            RaiseError("Connection Failed", failure.Message);
            RaiseStatus(false, "Connection Exception");
            throw;
        }
    }

    public async Task DisconnectAsync()
    {
        if (ConnectionState is WebSocketState.Closed or WebSocketState.Closing)
            return;
        try
        {
            await line.CloseAsync();
        }
        catch (Exception failure)
        {
            // Unlike in `ConnectAsync`, the failure goes no further than the events.
            LogError($"Disconnection error - {failure.Message}");
            RaiseError("Disconnection Error", failure.Message);
            RaiseStatus(false, "Disconnection Exception");
        }
    }

    void HandleOpen()
    {
        RaiseStatus(true, "");
        // Not awaited: the waiting frames go out over time while the handler returns.
        _ = SendPending();
    }

    void HandleClose(string reason) => RaiseStatus(false, reason);

    void HandleError(string text)
    {
        RaiseError("WebSocket Error", text);
        // When the line is closing or closed, the lost connection is left to `HandleClose`, so
        // that listeners don't hear of it twice.
        if (ConnectionState is not (WebSocketState.Closed or WebSocketState.Closing))
            RaiseStatus(false, "WebSocket Error Occurred");
    }

    void RaiseStatus(bool isConnected, string reason)
    {
        // A listener that throws must not stop what follows, such as the sending of waiting frames
        // in `HandleOpen`. Listeners behind it in the same event are still skipped.
        try
        {
            ConnectionStatusChanged?.Invoke(this, new(isConnected, reason));
        }
        catch (Exception failure)
        {
            LogError($"Error in ConnectionStatusChanged handler: {failure.Message}");
        }
    }

    void RaiseError(string title, string message, bool isCancelled = false)
    {
        try
        {
            ErrorOccurred?.Invoke(this, new(title, message, isCancelled));
        }
        catch (Exception failure)
        {
            LogError($"Error in ErrorOccurred handler: {failure.Message}");
        }
    }

    // ---- what comes in ----

    void HandleMessage(byte[] bytes)
    {
        if (bytes.Length == 0)
        {
            LogError("Received empty message");
            return;
        }
        // A cheap look at the two ends before any parsing. Even a space or line break after the
        // last brace gets the frame refused.
        if (bytes is not [(byte)'{', .., (byte)'}'])
        {
            LogError($"Received non-JSON message{Quote(bytes, 50)}");
            return;
        }
        if (QuendalLog.IsLoggingEnabled)
            Log($"Received{Quote(bytes, 200)}");
        // A short frame is read at once only if nothing is under way; otherwise it would overtake.
        // If 20 KB are followed by 1 KB, the second waits for the first.
        if (reading.IsCompleted && bytes.Length < LongMessage)
            Read(bytes)();
        else
            reading = ReadAfter(reading, bytes);
    }

    /// <summary>A long message would hold up a frame, so it is read beside the game; the next ones wait.</summary>
    async Task ReadAfter(Task earlier, byte[] bytes)
    {
        // The actions that come from `Read` must not throw: a failed task would throw again here
        // for the next frame, and so on down the chain.
        await earlier;
        var tell = await Task.Run(() => Read(bytes));
        // The client may have been disposed while the frame was being read; its listeners hear
        // nothing more then.
        if (!isDisposed)
            tell();
    }

    /// <summary>What a frame makes us do. Reading it changes nothing yet.</summary>
    Action Read(byte[] bytes)
    {
        IncomingMessageWrapper? frame;
        try
        {
            frame = ChatJson.Read<IncomingMessageWrapper>(bytes);
        }
        catch (JsonException failure)
        {
            // Even a failure becomes an action, so that it is told in its turn and not from the
            // background.
            return () =>
            {
                LogError($"JSON Deserialization Error - {failure.Message}");
                RaiseError("Message Parse Error", failure.Message);
            };
        }
        if (string.IsNullOrEmpty(frame?.Type))
            return () => LogError("Received message with missing type");
        if (string.IsNullOrEmpty(frame.Channel))
            return () => LogError("Received message with missing channel");
        try
        {
            var tell = Read(frame.Type, frame.Channel, frame.Payload);
            return () => TryTelling(frame.Type, tell);
        }
        catch (Exception failure)
        {
            // A payload that doesn't fit its type is only logged, whereas a frame that can't be
            // parsed at all also raises `ErrorOccurred`.
            return () => LogFailure(frame.Type, failure);
        }
    }

    static void TryTelling(string type, Action tell)
    {
        try
        {
            tell();
        }
        catch (Exception failure)
        {
            LogFailure(type, failure);
        }
    }

    static void LogFailure(string type, Exception failure) =>
        LogError($"Error processing message of type {type}: {failure.Message}");

    /// <summary>
    /// Upper and lower case don't matter: "Message_Created" is read like "message_created". A type
    /// without an entry is logged and otherwise ignored.
    /// </summary>
    Action Read(string type, string channel, JsonElement? payload) =>
        type.ToLowerInvariant() switch
        {
            "message_created" => Read(() => MessageCreated, channel, payload),
            "message_updated" => Read(() => MessageUpdated, channel, payload),
            "message_deleted" => Read(() => MessageDeleted, channel, payload),
            "denied" => Read(() => RequestDenied, channel, payload),
            "acked" => ReadAcknowledgement(channel, payload),
            _ => () => Log($"Received unhandled message type: {type}"),
        };

    /// <summary>
    /// Takes a function that fetches the listeners, so the event is looked at when the frame is
    /// told, not when it is parsed. Whoever subscribes in between is still reached. A payload that
    /// reads as null is passed over silently.
    /// </summary>
    Action Read<T>(
        Func<EventHandler<ChannelEventArgs<T>>?> listeners,
        string channel,
        JsonElement? payload
    )
        where T : class =>
        ChatJson.Read<T>(payload) is { } content
            ? () => listeners()?.Invoke(this, new(channel, content))
            : () => { };

    /// <summary>A history comes as an acknowledgement too, but nobody waits for it as such.</summary>
    Action ReadAcknowledgement(string channel, JsonElement? payload)
    {
        if (ChatJson.Read<AckPayloadWrapper>(payload) is not { } acknowledgement)
            return () => { };
        // `MessageAcknowledged` isn't raised for these, so a request that is answered by a history
        // must not be sent with `waitForAck`: it would run into the timeout.
        if (acknowledgement.PayloadType?.ToLowerInvariant() == "history_delivered")
            return Read(() => HistoryReceived, channel, acknowledgement.Payload);
        return () => TellAcknowledgement(new(channel, acknowledgement));
    }

    void TellAcknowledgement(ChannelEventArgs<AckPayloadWrapper> acknowledgement)
    {
        try
        {
            MessageAcknowledged?.Invoke(this, acknowledgement);
        }
        catch (Exception failure)
        {
            LogError($"Error invoking MessageAcknowledged: {failure.Message}");
        }
    }

    // ---- what goes out ----

    /// <summary>
    /// The acknowledgement when it is waited for. None when the line isn't open: the frame is sent later then.
    /// </summary>
    public async Task<AckPayloadWrapper?> SendMessageAsync(
        string channelId,
        string messageType,
        object payload,
        bool waitForAck = false,
        CancellationToken token = default
    )
    {
        // The method is async, so a missing argument shows when the task is awaited, not at the
        // call.
        Demand(channelId, nameof(channelId));
        Demand(messageType, nameof(messageType));
        ArgumentNullException.ThrowIfNull(payload);
        var frame = new Frame(channelId, messageType, payload);
        if (ConnectionState != WebSocketState.Open)
        {
            // The wish for an acknowledgement is lost here, since waiting frames are sent without
            // one. Null comes back for any send without `waitForAck` too, so it doesn't tell
            // whether the frame has gone out.
            KeepForLater(frame);
            return null;
        }
        try
        {
            return await Send(frame, waitForAck, token);
        }
        catch (TimeoutException)
        {
            // The frame has already been handed to the line, so it isn't queued: it could arrive
            // twice.
            throw;
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException)
        {
            // Not queued either, since a payload that can't be written would most likely fail
            // again.
            LogError($"JSON Serialization Error - {failure.Message}");
            RaiseError("Serialization Error", failure.Message);
            throw;
        }
        catch (Exception failure)
        {
            bool isCancelled = failure is OperationCanceledException;
            LogError($"Failed to send message - {failure.Message}");
            RaiseError("Send Error", failure.Message, isCancelled);
            // A cancelled frame is given up; one that failed otherwise waits for the next opening.
            // The caller gets the exception in both cases and shouldn't send the latter again
            // himself, or it may go out twice.
            if (!isCancelled)
                pendingMessages.Enqueue(frame);
            throw;
        }
    }

    static void Demand(string text, string name)
    {
        if (string.IsNullOrEmpty(text))
            throw new ArgumentNullException(name);
    }

    void KeepForLater(Frame frame)
    {
        pendingMessages.Enqueue(frame);
        Log($"WebSocket not open, message queued: {frame.Type} to {frame.Channel}");
        if (pendingMessages.Count > ManyWaiting)
            Log($"Pending messages queue is large: {pendingMessages.Count} messages");
        // While the line is still connecting or closing, the frame waits without an error being
        // raised.
        if (ConnectionState == WebSocketState.Closed)
            RaiseError(
                "Send Error",
                "Not connected to the server. Message queued for delivery after reconnection."
            );
    }

    async Task<AckPayloadWrapper?> Send(Frame frame, bool waitForAck, CancellationToken token)
    {
        // New for each attempt, so an acknowledgement belongs to one sending and not to the frame
        // as such.
        string id = $"{Guid.NewGuid()}";
        string text = ChatJson.Write(
            new
            {
                id,
                type = frame.Type,
                channel = frame.Channel,
                payload = frame.Payload,
            }
        );
        Log($"Sending {frame.Type} to {frame.Channel} with ID: {id}");
        if (!waitForAck)
        {
            await line.SendTextAsync(text);
            return null;
        }

        var answer = new TaskCompletionSource<AckPayloadWrapper>();
        // Listens before sending, because the answer may come before `SendTextAsync` returns.
        MessageAcknowledged += Compare;
        try
        {
            await line.SendTextAsync(text);
            // The token ends only this wait; the sending above doesn't look at it.
            var acknowledgement = await answer.Task.Within(
                LongestAcknowledgement,
                "Server acknowledgment timed out",
                token
            );
            Log($"Successfully received ack for message ID: {id}");
            return acknowledgement;
        }
        catch (TimeoutException)
        {
            LogError($"Acknowledgment timed out for message ID: {id}");
            throw;
        }
        finally
        {
            // Runs after success, timeout and cancellation alike, so that no finished send goes on
            // comparing acknowledgements.
            MessageAcknowledged -= Compare;
        }

        void Compare(object? _, ChannelEventArgs<AckPayloadWrapper> acknowledgement)
        {
            var (channel, content) = acknowledgement;
            // Other sends may be waiting at the same time, so both channel and id have to match.
            // `TrySetResult` lets a repeated acknowledgement pass without an exception.
            if (channel == frame.Channel && content.SourceEventId == id)
                answer.TrySetResult(content);
        }
    }

    /// <summary>Oldest first. What meets a closed line stays for the next opening.</summary>
    async Task SendPending()
    {
        // The line may open again while an earlier run is still in one of its pauses; that run
        // then carries on.
        if (isSendingPending)
            return;
        isSendingPending = true;
        try
        {
            // The frame is only looked at and stays in front until `TrySending` is done with it.
            // If the line breaks, it keeps its place before the later ones.
            while (
                ConnectionState == WebSocketState.Open
                && pendingMessages.TryPeek(out var frame)
                && await TrySending(frame)
            )
            {
                // Also removes a frame that was dropped after its last try. The queue may have
                // been cleared by `Dispose` meanwhile, hence the form that doesn't throw.
                pendingMessages.TryDequeue(out _);
                await Clock.Delay(SecondsBetweenWaitingFrames);
            }
        }
        finally
        {
            isSendingPending = false;
        }
    }

    /// <summary>False when the line broke: the frame has to wait again.</summary>
    async Task<bool> TrySending(Frame frame)
    {
        for (int attempt = 1; attempt <= MostTries; attempt++)
        {
            // Asked before each try, since the line may have closed during the pause after the
            // last one.
            if (isDisposed || ConnectionState != WebSocketState.Open)
                return false;
            Log($"Attempt {attempt}: Sending queued message: {frame.Type} to {frame.Channel}");
            try
            {
                await Send(frame, waitForAck: false, default);
                return true;
            }
            catch (Exception failure)
            {
                LogError($"Retry {attempt} failed: {failure.Message}");
                // The pause doubles: 2, 4 and then 8 seconds, the last one before the frame is
                // given up.
                await Clock.Delay(1 << attempt);
            }
        }
        LogError($"Message dropped after {MostTries} retries: {frame.Type}");
        RaiseError("Send Error", "Failed to send message after multiple retries.");
        // True means here that the frame is dealt with, not that it was sent; false would leave it
        // in front and block those behind it.
        return true;
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        // Set first, so that sends and readings still under way see it when they resume.
        isDisposed = true;
        // The handlers are taken off before the line is closed, so closing it here raises no
        // status or error event.
        line.OnOpen -= HandleOpen;
        line.OnClose -= HandleClose;
        line.OnError -= HandleError;
        line.OnMessage -= HandleMessage;
        if (ConnectionState is WebSocketState.Open or WebSocketState.Connecting)
            _ = line.CloseAsync();
        line.Dispose();
        pendingMessages.Clear();
    }

    // ---- the log ----

    static void Log(string text) => QuendalLog.Log(Tag, text);

    static void LogError(string text) => QuendalLog.LogError(Tag, text);

    /// <summary>What players write goes to the developers' log at most.</summary>
    static string Quote(byte[] bytes, int most)
    {
        if (!QuendalLog.IsLoggingEnabled)
            return "";
        // No letter has more than four bytes.
        string text = Encoding.UTF8.GetString(
            bytes.AsSpan(0, Math.Min(bytes.Length, 4 * most + 4))
        );
        // With 50 as the most, up to 204 bytes are decoded. That gives at least 51 characters
        // whenever bytes were left out, so a cut text is always recognised as too long and shown
        // as 47 characters and three dots.
        return text.Length > most ? $": {text[..(most - 3)]}..." : $": {text}";
    }
}
