namespace Ashbrand.Game.Community;

/// <summary>
/// Messages in the order of a chat: by their ids, join requests below all others, and none twice. Long chats
/// stay quick: a new message is usually the last one.
/// </summary>
public sealed class ChatMessages
{
    readonly List<ChatMessage> ordered = [];
    readonly Dictionary<string, ChatMessage> byId = [];

    public IReadOnlyList<ChatMessage> Ordered => ordered;

    public ChatMessage? Find(string id) => byId.GetValueOrDefault(id);

    /// <summary>False when there is one with this id.</summary>
    public bool Add(ChatMessage message)
    {
        if (!byId.TryAdd(message.ID, message))
            return false;
        ordered.Insert(~IndexOf(message), message);
        return true;
    }

    /// <summary>Takes the place of the one with the same id, if there is one.</summary>
    public void Put(ChatMessage message)
    {
        Remove(message.ID);
        Add(message);
    }

    public ChatMessage? Remove(string id)
    {
        if (byId.Remove(id, out var message))
            ordered.RemoveAt(IndexOf(message));
        return message;
    }

    public void Clear()
    {
        ordered.Clear();
        byId.Clear();
    }

    int IndexOf(ChatMessage message)
    {
        if (ordered.Count == 0 || order.Compare(message, ordered[^1]) > 0)
            return ~ordered.Count;
        return ordered.BinarySearch(message, order);
    }

    static readonly Comparer<ChatMessage> order = Comparer<ChatMessage>.Create(
        (a, b) =>
        {
            int byKind = (a is JoinRequestMessage).CompareTo(b is JoinRequestMessage);
            return byKind != 0 ? byKind : string.CompareOrdinal(a.ID, b.ID);
        }
    );
}
