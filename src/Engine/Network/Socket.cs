using System.Net.WebSockets;

namespace Ashbrand.Engine;

public enum ChunkKind
{
    Text,
    Binary,
    Close,
}

/// <summary>A part of a message, or the peer's goodbye with the reason that it gave.</summary>
public readonly record struct Chunk(ChunkKind Kind, int Length, bool EndsMessage, int? CloseStatus);

/// <summary>One web-socket connection. It can be opened once.</summary>
public sealed class Socket : IDisposable
{
    const int BufferSize = 65536;
    const int ChunkSize = 8192;

    /// <summary>
    /// As much as `Http` takes: a hundred long texts may come at once, as the history of a chat.
    /// </summary>
    const int LongestMessage = 16 * 1024 * 1024;

    /// <summary>A peer that doesn't say goodbye is left without.</summary>
    static readonly TimeSpan longestGoodbye = TimeSpan.FromSeconds(5);

    /// <summary>
    /// A peer that answers no ping for so long is gone, although nobody closed the line. The game may be
    /// busy with a long advertisement meanwhile.
    /// </summary>
    static readonly TimeSpan longestSilence = TimeSpan.FromMinutes(2);

    readonly ClientWebSocket socket = new();
    readonly byte[] received = new byte[ChunkSize];

    /// <summary>
    /// Goes on when nobody waits for it any more: a receive that is called off would break the link.
    /// </summary>
    Task<Chunk>? receiving;
    Task sending = Task.CompletedTask;
    int messageLength;

    public Socket()
    {
        socket.Options.SetBuffer(BufferSize, BufferSize);
        socket.Options.KeepAliveTimeout = longestSilence;
    }

    /// <summary>"None", "Connecting", "Open", "CloseSent", "CloseReceived", "Closed" or "Aborted".</summary>
    public string State => socket.State.ToString();

    public void SetHeader(string name, string value) =>
        socket.Options.SetRequestHeader(name, value);

    public Task Connect(string address, CancellationToken token = default) =>
        Addresses.Check(address, "ws") is { } uri
            // Off the main thread: a name may take seconds to be found.
            ? Task.Run(() => socket.ConnectAsync(uri, token), token)
            : Task.FromException(new UriFormatException("There is no address that may be asked."));

    /// <summary>
    /// Copies at most 8,192 bytes into the buffer. The token ends only this wait: the chunk goes to the
    /// next one.
    /// </summary>
    public async Task<Chunk> Receive(Memory<byte> buffer, CancellationToken token = default)
    {
        if (buffer.Length < ChunkSize)
            throw new ArgumentException($"A chunk may have {ChunkSize} bytes.");
        receiving ??= ReceiveChunk();
        var chunk = await receiving.WaitAsync(token).ConfigureAwait(false);
        received.AsMemory(0, chunk.Length).CopyTo(buffer);
        receiving = null;
        return chunk;
    }

    async Task<Chunk> ReceiveChunk()
    {
        var part = await socket
            .ReceiveAsync(received.AsMemory(), CancellationToken.None)
            .ConfigureAwait(false);
        if (part.MessageType == WebSocketMessageType.Close)
            return new Chunk(ChunkKind.Close, 0, true, (int?)socket.CloseStatus);
        messageLength += part.Count;
        if (messageLength > LongestMessage)
        {
            // The rest of it may never end, so nobody waits for the peer's goodbye.
            await socket
                .CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, "", CancellationToken.None)
                .ConfigureAwait(false);
            return new Chunk(ChunkKind.Close, 0, true, (int)WebSocketCloseStatus.MessageTooBig);
        }
        if (part.EndOfMessage)
            messageLength = 0;
        var kind =
            part.MessageType == WebSocketMessageType.Text ? ChunkKind.Text : ChunkKind.Binary;
        return new Chunk(kind, part.Count, part.EndOfMessage, null);
    }

    /// <summary>Sends one whole text message, after those that are still on their way.</summary>
    public Task Send(ReadOnlyMemory<byte> text) => sending = SendAfter(sending, text);

    async Task SendAfter(Task earlier, ReadOnlyMemory<byte> text)
    {
        // Whoever sent the earlier one hears of its failure.
        await earlier.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        await socket
            .SendAsync(text, WebSocketMessageType.Text, true, CancellationToken.None)
            .ConfigureAwait(false);
    }

    /// <summary>Says goodbye and waits for the peer's.</summary>
    public async Task Close(int status = 1000, string reason = "")
    {
        await sending.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        using var limit = new CancellationTokenSource(longestGoodbye);
        try
        {
            await socket
                .CloseAsync((WebSocketCloseStatus)status, reason, limit.Token)
                .ConfigureAwait(false);
        }
        catch (OperationCanceledException)
        {
            // The link is broken now.
        }
    }

    /// <summary>Breaks the link when it is still open, or still waits for the peer's first word.</summary>
    public void Dispose()
    {
        // Without it the link of a silent peer would stay.
        socket.Abort();
        socket.Dispose();
    }
}
