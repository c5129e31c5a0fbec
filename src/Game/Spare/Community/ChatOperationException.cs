namespace Ashbrand.Game.Community;

/// <summary>
/// For failures of the chat, which so far reach its listeners as events.
/// Nobody calls it.
/// </summary>
public sealed class ChatOperationException(string message, Exception? inner = null)
    : QuendalSocialException(message, inner);
