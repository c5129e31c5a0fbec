/*
 * Loads older messages by sending a request and waiting for the client's HistoryReceived event, as
 * the answer doesn't come back from the send itself. GetHistoryAsync fetches the open join
 * requests at the same time, puts them behind the history, and Merge adds the whole to the message
 * store that the live messages use too. The channel must have been joined before, and
 * isLoadingHistory keeps it to one load.
 */
using System.Net.WebSockets;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>What was written before.</summary>
public sealed partial class TeamChatManager
{
    const float LongestHistoryWait = 10;

    /// <summary>
    /// The messages before the given one, or the last ones; those that are known already come again. Ends
    /// cancelled when the service doesn't answer. One load runs at a time: others get an empty list.
    /// </summary>
    public async Task<List<ChatMessage>> GetHistoryAsync(
        int limit = 100,
        string fromMessageId = "",
        CancellationToken cancellation = default
    )
    {
        if (!IsUsable)
        {
            OnChatError?.Invoke("Connection Error", "Not connected to chat");
            return [];
        }
        // This empty list comes without an OnChatError, so a caller can't take an empty list as
        // proof that there is nothing older.
        if (isLoadingHistory)
            return [];
        isLoadingHistory = true;
        var arrived = new TaskCompletionSource<List<ChatMessage>>();
        // Both listeners are in place before the request goes out, otherwise a quick answer would
        // be missed.
        client.HistoryReceived += Take;
        client.ConnectionStatusChanged += GiveUpWhatIsTooLong;
        try
        {
            var sent = AskForHistory(fromMessageId, limit);
            // Started before the send is awaited, so both run side by side. When the send or the
            // wait fails nobody awaits this task, which is fine because it catches its own
            // failures.
            var requests = GetJoinRequestsInParallel();
            await sent;
            var history = await arrived.Task.Within(
                LongestHistoryWait,
                "The chat service is silent.",
                cancellation
            );
            // ToMessage makes a new ID from the clock each time, so one player could stand in the
            // store as join_request_42_1000 and join_request_42_2000. Taking the request that is
            // already shown prevents that.
            history.AddRange((await requests).Select(request => FindRequest(request) ?? request));
            Merge(history);
            return history;
        }
        catch (Exception failure) when (failure is TimeoutException or OperationCanceledException)
        {
            QuendalLog.Log(Tag, "History request timed out");
            QuendalLog.Log(Tag, $"History request canceled: {failure.Message}");
            // A silent service and a cancelling caller look the same from outside, so callers need
            // only one catch.
            throw new OperationCanceledException(failure.Message, failure, cancellation);
        }
        catch (Exception failure)
        {
            OnChatError?.Invoke(
                "History Error",
                $"Failed to get message history: {failure.Message}"
            );
            return [];
        }
        finally
        {
            client.HistoryReceived -= Take;
            client.ConnectionStatusChanged -= GiveUpWhatIsTooLong;
            isLoadingHistory = false;
        }

        void Take(object? _, ChannelEventArgs<HistoryDeliveredPayload> history)
        {
            // The client also serves the player's own channel, whose history must not end this
            // wait.
            if (history.ChannelId == channelId)
                arrived.TrySetResult(ToMessages(history.Content));
        }

        // Any other break of the line is waited out: the answer is only late then.
        void GiveUpWhatIsTooLong(object? _, ConnectionStatusEventArgs change)
        {
            // This exception ends in the general catch above: the player sees a "History Error"
            // and the caller gets an empty list.
            if (change.Reason == nameof(WebSocketCloseStatus.MessageTooBig))
                arrived.TrySetException(
                    new ConnectionException("They are too long to come at once. Ask for fewer.")
                );
        }
    }

    /// <summary>
    /// The property names are part of the request. `limit` takes its name from the parameter, so
    /// renaming the parameter changes what is sent.
    /// </summary>
    Task AskForHistory(string fromMessageId, int limit) =>
        client.SendMessageAsync(
            channelId,
            "history_requested",
            new
            {
                from_message_id = fromMessageId,
                limit,
                request_id = $"{Guid.NewGuid()}",
            }
        );

    /// <summary>Without requests to join: the service's list says who still waits.</summary>
    List<ChatMessage> ToMessages(HistoryDeliveredPayload history) =>
        [
            .. history
                .Messages.Select(ConvertPayloadToChatMessage)
                .OfType<ChatMessage>()
                .Where(message => message is not JoinRequestMessage),
        ];

    /// <summary>
    /// Raises no OnNewMessage, as the caller gets the list itself. New messages are marked once
    /// more because the player may have helped or claimed after they were converted, while the join
    /// requests were still awaited.
    /// </summary>
    void Merge(List<ChatMessage> history)
    {
        foreach (var message in history)
            if (messages.Add(message))
                MarkAsDone(message);
    }
}
