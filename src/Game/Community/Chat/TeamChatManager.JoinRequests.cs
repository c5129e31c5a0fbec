using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>Players who wait for a decision, shown to those who decide.</summary>
public sealed partial class TeamChatManager
{
    /// <summary>Brings the shown requests in line with the service's list.</summary>
    async Task RefreshJoinRequestsAsync()
    {
        try
        {
            if (await GetJoinRequests() is not { } requests || isDisposed)
                return;
            JoinRequestMessage[] shown = [.. Shown];
            foreach (var message in shown)
                if (!requests.Exists(request => request.id == message.RequestingSocialId))
                {
                    messages.Remove(message.ID);
                    OnMessageDelete?.Invoke(message);
                }
            foreach (var request in requests)
                if (!Array.Exists(shown, message => message.RequestingSocialId == request.id))
                    Show(ToMessage(request, request.profilePicture));
        }
        catch (Exception failure)
        {
            LogError($"Error refreshing join requests: {failure.Message}");
        }
    }

    /// <summary>
    /// For a history load; it never fails. Without an answer those wait who are shown already.
    /// </summary>
    async Task<List<JoinRequestMessage>> GetJoinRequestsInParallel()
    {
        try
        {
            return [.. (await GetJoinRequests() ?? []).Select(request => ToMessage(request, null))];
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error fetching join requests: {failure.Message}");
            return [.. Shown];
        }
    }

    IEnumerable<JoinRequestMessage> Shown => messages.Ordered.OfType<JoinRequestMessage>();

    /// <summary>The one that is shown already for the same player.</summary>
    JoinRequestMessage? FindRequest(JoinRequestMessage request) =>
        Shown.FirstOrDefault(shown => shown.RequestingSocialId == request.RequestingSocialId);

    /// <summary>
    /// None when the player has nothing to decide. What can't be read is a failure here: an empty list would
    /// say that nobody waits any more.
    /// </summary>
    async Task<List<TeamMember>?> GetJoinRequests()
    {
        var team = await TeamManager.GetTeam(teamId);
        if (team.id == null)
            throw new FormatException("The team can't be read.");
        var self = team.GetTeamMembers().Find(member => member.id == socialId);
        return self is { DecidesOnRequests: true }
            ? await TeamService.GetJoinRequestsAsync()
            : null;
    }

    static JoinRequestMessage ToMessage(TeamMember request, string? picture)
    {
        long now = Clock.Utc.Ticks;
        return new JoinRequestMessage
        {
            ID = $"join_request_{request.id}_{now}",
            RequestingSocialId = request.id,
            RequestingPlayerName = request.name,
            RequestingProfilePicture = request.profilePicture,
            CreatedAt = now,
            UpdatedAt = now,
            Sender = new TeamMember
            {
                id = request.id,
                name = request.name,
                profilePicture = picture,
            },
        };
    }
}
