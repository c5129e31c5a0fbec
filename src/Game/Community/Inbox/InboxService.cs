using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>Nobody outside of this folder calls it.</summary>
public sealed class InboxOperationException(string message, Exception? inner = null)
    : Exception(message, inner);

public static class InboxService
{
    const string Tag = "InboxService";

    public static async Task<List<InboxItem>> GetInboxAsync()
    {
        try
        {
            return [.. (await InboxApi.Instance.GetInboxAsync())?.Items ?? []];
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error getting inbox: {failure.Message}");
            throw new InboxOperationException("Failed to retrieve inbox", failure);
        }
    }

    public static async Task MarkAsReadAsync(int inboxItemId)
    {
        try
        {
            await InboxApi.Instance.MarkAsReadAsync(inboxItemId);
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error marking inbox item as read: {failure.Message}");
            throw new InboxOperationException("Failed to mark inbox item as read", failure);
        }
    }
}
