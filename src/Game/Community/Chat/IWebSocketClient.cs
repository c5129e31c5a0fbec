namespace Ashbrand.Game.Community;

public enum WebSocketState
{
    Connecting,
    Open,
    Closing,
    Closed,
}

/// <summary>A line for texts. It knows nothing of what they say.</summary>
public interface IWebSocketClient : IDisposable
{
    event Action? OnOpen;

    /// <summary>With the reason.</summary>
    event Action<string>? OnClose;
    event Action<string>? OnError;

    /// <summary>One whole message.</summary>
    event Action<byte[]>? OnMessage;

    WebSocketState State { get; }

    /// <summary>Ends well also when nobody answers: `OnError` says so.</summary>
    Task ConnectAsync(string url, IReadOnlyDictionary<string, string> headers);
    Task CloseAsync();

    /// <summary>Fails when the line isn't open.</summary>
    Task SendTextAsync(string data);
}
