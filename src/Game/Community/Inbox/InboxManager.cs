using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// What others left for the player. Every call asks the service anew and none fails.
/// Hosts of the library call it.
/// </summary>
public static class InboxManager
{
    const string Tag = "InboxManager";

    public static async Task<List<InboxItem>> GetInbox()
    {
        try
        {
            return await InboxService.GetInboxAsync();
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error getting inbox: {failure.Message}");
            return [];
        }
    }

    /// <summary>A list that was read before stays as it is.</summary>
    public static async Task<bool> MarkAsRead(int inboxItemId)
    {
        try
        {
            await InboxService.MarkAsReadAsync(inboxItemId);
            return true;
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error marking inbox item as read: {failure.Message}");
            return false;
        }
    }
}
