// Given, and called by nobody so far.
namespace Ashbrand.Game.Community;

/// <summary>For failures of the chat, which so far reach its listeners as events.</summary>
public sealed class ChatOperationException(string message, Exception? inner = null)
    : QuendalSocialException(message, inner);
