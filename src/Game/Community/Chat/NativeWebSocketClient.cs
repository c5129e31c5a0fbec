/*
 * Runs one web socket connection at a time and reports what happens on it through events.
 * ConnectAsync creates the socket, opens it and starts Receive, which gathers chunks into whole
 * messages until the line ends. An end from the other side goes through HandleCloseAsync and
 * raises OnClose; CloseAsync cancels the loop first, so its end isn't reported that way. After an
 * await, the code compares its local socket with webSocket to learn whether it has been replaced
 * meanwhile. The state changes only through Enter, under the lock.
 */
using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// The line over a web socket. Each connection has a socket of its own; what an old one still has to say never
/// touches a newer one.
/// </summary>
sealed class NativeWebSocketClient : IWebSocketClient
{
    const string Tag = "NativeWebSocketClient";
    /// <summary>
    /// Open and Closed are compared with the socket's own State, which is a text, and not with the
    /// WebSocketState kept here.
    /// </summary>
    const string Open = "Open";
    const string Closed = "Closed";
    const int ReceiveBufferSize = 8192;

    /// <summary>The rest waits for the next frame, so that a flood doesn't hold up the game.</summary>
    const int MostChunksInAFrame = 64;
    /// <summary>
    /// Full chunks of 8192 bytes reach this limit after 32 of them, before the count of 64 does;
    /// the count matters for floods of small chunks.
    /// </summary>
    const int MostBytesInAFrame = 256 * 1024;

    /// <summary>Some servers send pings as messages.</summary>
    const byte PingByte = 0x89;

    readonly Lock stateLock = new();
    WebSocketState state = WebSocketState.Closed;
    /// <summary>
    /// The current socket, or null after a close or Dispose. Its identity marks the current
    /// attempt: a method that holds another socket must leave the shared state alone.
    /// </summary>
    Socket? webSocket = new();
    /// <summary>
    /// Belongs to the latest opened connection; ConnectAsync puts a new one here each time a line
    /// opens.
    /// </summary>
    CancellationTokenSource receiveCts = new();
    long frame;
    int chunksInFrame;
    int bytesInFrame;

    public event Action? OnOpen;
    public event Action<string>? OnClose;
    public event Action<string>? OnError;
    public event Action<byte[]>? OnMessage;

    public WebSocketState State
    {
        get
        {
            lock (stateLock)
                return state;
        }
    }

    /// <summary>False when the state is one of these already.</summary>
    bool Enter(WebSocketState next, params ReadOnlySpan<WebSocketState> unless)
    {
        // Check and change share one lock, so of two callers racing for the same step just one
        // gets true. With an empty list the change is unconditional.
        lock (stateLock)
        {
            if (unless.Contains(state))
                return false;
            state = next;
            return true;
        }
    }

    // ---- opening ----

    public async Task ConnectAsync(string url, IReadOnlyDictionary<string, string> headers)
    {
        QuendalLog.Log(Tag, $"ConnectAsync called with URL: {ChatLog.WithoutToken(url)}");
        // A second call while connecting or open does nothing. Closing isn't listed, so a new
        // connection may begin before the old goodbye is done.
        if (!Enter(WebSocketState.Connecting, WebSocketState.Open, WebSocketState.Connecting))
            return;
        webSocket?.Dispose();
        var socket = webSocket = new Socket();
        try
        {
            foreach (var (name, value) in headers)
                socket.SetHeader(name, value);
            await socket.Connect(url);
        }
        catch (Exception failure)
        {
            string text = ChatLog.WithoutToken(failure.Message);
            QuendalLog.LogError(Tag, $"Connection failed: {text}");
            // Who listens would take it for the failure of a newer attempt.
            if (webSocket != socket)
                return;
            Enter(WebSocketState.Closed);
            OnError?.Invoke($"Connection Failed: {text}");
            return;
        }
        // The line opened, but a close, a Dispose or a newer attempt came during the wait. This
        // socket is no longer in webSocket, so it has to be disposed here.
        if (webSocket != socket)
        {
            socket.Dispose();
            return;
        }
        Enter(WebSocketState.Open);
        receiveCts = new CancellationTokenSource();
        // Kept in a local, because a later connection replaces receiveCts and this loop must obey
        // the token of its own.
        var token = receiveCts.Token;
        Loop.Guard(() => OnOpen?.Invoke(), Tag);
        // Not awaited: ConnectAsync ends once the line is open, while the loop runs on and handles
        // its own failures.
        _ = Receive(socket, token);
    }

    // ---- receiving ----

    async Task Receive(Socket socket, CancellationToken token)
    {
        string reason;
        try
        {
            reason = await ReceiveMessages(socket, token);
        }
        catch (OperationCanceledException)
        {
            QuendalLog.Log(Tag, "Receive operation cancelled");
            return;
        }
        catch (WebSocketException failure)
        {
            reason = $"WebSocket error: {failure.Message}";
        }
        catch (Exception failure)
        {
            reason = $"Error: {failure.Message}";
        }
        // Whoever closes the line knows that it ends.
        if (!token.IsCancellationRequested)
            await HandleCloseAsync(socket, reason);
    }

    /// <summary>Until the line ends, with the reason.</summary>
    async Task<string> ReceiveMessages(Socket socket, CancellationToken token)
    {
        byte[] buffer = new byte[ReceiveBufferSize];
        var message = new ArrayBufferWriter<byte>();
        bool isFirst = true;
        bool isPing = false;
        while (socket.State == Open)
        {
            var chunk = await socket.Receive(buffer, token);
            if (chunk.Kind == ChunkKind.Close)
                return NameOf(chunk.CloseStatus) ?? "Connection closed by server";
            // Only the first chunk of a message can mark it as a ping; the same byte at the start
            // of a later chunk is ordinary data. A message of 20,000 bytes might come as 8192,
            // 8192 and 3616, and is told once, after the third.
            if (isFirst)
                isPing = chunk is { Kind: ChunkKind.Binary, Length: > 0 } && buffer[0] == PingByte;
            message.Write(buffer.AsSpan(0, chunk.Length));
            isFirst = chunk.EndsMessage;
            if (chunk.EndsMessage)
            {
                if (isPing)
                    QuendalLog.Log(Tag, "Received ping frame (unexpected)");
                else
                    Tell(message.WrittenSpan.ToArray());
                // The writer's memory is used again for the next message, which is why the
                // listeners get a copy.
                message.ResetWrittenCount();
            }
            await TakeTurns(chunk.Length, token);
        }
        return "Receive loop ended";
    }

    /// <summary>
    /// Counts chunks and bytes within one frame and waits for the next when either limit is
    /// reached. The counters start again at the first chunk of a new frame, so the 64th chunk of a
    /// frame is still handled before the wait.
    /// </summary>
    async ValueTask TakeTurns(int length, CancellationToken token)
    {
        if (frame != Loop.FrameCount)
        {
            frame = Loop.FrameCount;
            chunksInFrame = bytesInFrame = 0;
        }
        bytesInFrame += length;
        if (++chunksInFrame >= MostChunksInAFrame || bytesInFrame >= MostBytesInAFrame)
            await Clock.NextFrame(token);
    }

    /// <summary>
    /// Null stays null, so that the caller can put its own text. 1000 gives "NormalClosure"; a code
    /// without a name, such as 4001, gives its digits.
    /// </summary>
    static string? NameOf(int? closeStatus) =>
        closeStatus == null ? null : $"{(WebSocketCloseStatus)closeStatus}";

    /// <summary>
    /// A listener's failure stops here; further up, Receive would take it for the end of the line
    /// and close it.
    /// </summary>
    void Tell(byte[] message)
    {
        try
        {
            OnMessage?.Invoke(message);
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error in OnMessage handler: {failure.Message}");
        }
    }

    // ---- closing ----

    async Task HandleCloseAsync(Socket socket, string reason)
    {
        // Ignores a replaced socket and a line already closed, so listeners don't hear of the same
        // end twice.
        if (webSocket != socket || !Enter(WebSocketState.Closed, WebSocketState.Closed))
            return;
        QuendalLog.Log(Tag, $"Handling connection close: {reason}");
        try
        {
            OnClose?.Invoke(reason);
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error in OnClose handler: {failure.Message}");
        }
        // Works on the local socket only, as a listener of OnClose may have begun a new connection
        // by now.
        if (socket.State == Closed)
            return;
        try
        {
            await SayGoodbye(socket);
        }
        catch (Exception failure)
        {
            QuendalLog.Log(Tag, $"Non-critical error closing WebSocket: {failure.Message}");
        }
    }

    static Task SayGoodbye(Socket socket) =>
        socket.Close((int)WebSocketCloseStatus.NormalClosure, "Client closed connection");

    public async Task CloseAsync()
    {
        if (webSocket is not { } socket || socket.State == Closed)
        {
            Enter(WebSocketState.Closed);
            return;
        }
        // A second call returns at once, without waiting for the first to finish.
        if (!Enter(WebSocketState.Closing, WebSocketState.Closed, WebSocketState.Closing))
            return;
        QuendalLog.Log(Tag, "Closing WebSocket...");
        try
        {
            // Cancelled before the goodbye, so that the loop doesn't report the end as one that
            // came from the server.
            receiveCts.Cancel();
            if (socket.State == Open)
                await SayGoodbye(socket);
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Close error: {failure.Message}");
            OnError?.Invoke($"Close Error: {failure.Message}");
        }
        finally
        {
            // A new connection may have begun during the goodbye; then webSocket and the state are
            // its own and stay untouched. The old socket is disposed in either case.
            if (webSocket == socket)
            {
                webSocket = null;
                Enter(WebSocketState.Closed);
            }
            socket.Dispose();
            QuendalLog.Log(Tag, "CloseAsync finished");
        }
    }

    /// <summary>At once, without a goodbye and without a word to the listeners.</summary>
    public void Dispose()
    {
        QuendalLog.Log(Tag, "Dispose called");
        receiveCts.Cancel();
        webSocket?.Dispose();
        webSocket = null;
    }

    // ---- sending ----

    public async Task SendTextAsync(string data)
    {
        // Asks the socket itself, whose state can change before the loop has noticed. This refusal
        // only throws; a failed send also raises OnError before it is thrown on.
        if (webSocket is not { } socket || socket.State != Open)
            throw new InvalidOperationException(
                $"WebSocket is not open. State: {webSocket?.State ?? "null"}"
            );
        try
        {
            await socket.Send(Encoding.UTF8.GetBytes(data));
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Send error: {failure.Message}");
            OnError?.Invoke($"Send Error: {failure.Message}");
            throw;
        }
    }
}
