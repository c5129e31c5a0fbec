/*
 * Wraps InboxApi so that its callers meet one exception type: each failure is logged here and
 * thrown again as InboxOperationException, with the cause kept as the inner exception.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

sealed class InboxOperationException(string message, Exception? inner = null)
    : Exception(message, inner);

static class InboxService
{
    const string Tag = "InboxService";

    public static async Task<List<InboxItem>> GetInboxAsync()
    {
        try
        {
            var answer = await InboxApi.Instance.GetInboxAsync();
            // A null answer or null list becomes an empty list, and OfType drops null entries:
            // [null, item] gives a list of one.
            return [.. (answer?.Items ?? []).OfType<InboxItem>()];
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
