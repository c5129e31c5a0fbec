/*
 * Gives each team request that has members of its own a body to be written as JSON, on top of
 * SocialBaseData. Most take their values through the constructor into readonly fields, so a body
 * can't change once it is built; TeamInfoRequest is filled by an initializer instead. Co-op and
 * war requests inherit the id of their event or war from a shared base and add only what differs.
 * No type here checks its values.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ashbrand.Game.Community;

// The bodies of the team requests. Those without members of their own are plain `SocialBaseData`.

sealed class SuggestTeamsRequest(long level) : SocialBaseData
{
    public readonly long Level = level;
}

sealed class SearchTeamsRequest(string searchTerm) : SocialBaseData
{
    [JsonPropertyName("search")]
    public readonly string SearchTerm = searchTerm;
}

/// <summary>For reading a team and for joining it.</summary>
sealed class TeamRequest(string? teamId) : SocialBaseData
{
    public readonly string? TeamId = teamId;
}

/// <summary>For founding a team and for changing it.</summary>
sealed class TeamInfoRequest : SocialBaseData
{
    public int Badge;
    public int Capacity;
    public string? Name;
    public int RequiredLevel;
    /// <summary>
    /// A number where TeamResponse has the enum: 0 is OPEN and 1 is CLOSED, so reordering TeamType
    /// would change what is sent.
    /// </summary>
    public int TeamType;
    public string? Description;
}

/// <summary>For everything that is done to another player.</summary>
sealed class TargetRequest(string? targetSocialId) : SocialBaseData
{
    public readonly string? TargetSocialId = targetSocialId;
}

sealed class IncrementStatRequest(int incrementValue, string statId) : SocialBaseData
{
    [JsonPropertyName("incr_val")]
    public readonly int IncrementValue = incrementValue;

    [JsonPropertyName("stat_meta_id")]
    public readonly string StatId = statId;
}

public enum StatOp
{
    Incr,
    Set,
}

sealed class UpdateStatRequest(string statMetaId, StatOp op, long val) : SocialBaseData
{
    public readonly string StatMetaId = statMetaId;

    /// <summary>
    /// A converter named on the member wins over those in the serializer options, so the word is
    /// written however other enums travel.
    /// </summary>
    [JsonConverter(typeof(StatOpJsonConverter))]
    public readonly StatOp Op = op;
    public readonly long Val = val;
}

/// <summary>Travels as a word.</summary>
sealed class StatOpJsonConverter : JsonConverter<StatOp>
{
    /// <summary>
    /// Hands a JSON null to Read too, where it counts as Incr.
    /// </summary>
    public override bool HandleNull => true;

    /// <summary>
    /// A value outside the enum, such as (StatOp)7, throws instead of sending a word that means
    /// something else.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, StatOp value, JsonSerializerOptions _) =>
        writer.WriteStringValue(
            value switch
            {
                StatOp.Set => "set",
                StatOp.Incr => "incr",
                _ => throw new ArgumentOutOfRangeException(nameof(value), value, null),
            }
        );

    public override StatOp Read(ref Utf8JsonReader reader, Type _, JsonSerializerOptions __)
    {
        // The token type has to be checked first, because ValueTextEquals throws on anything but a
        // string or property name. Only the exact "set" gives Set; "SET", 5 or null gives Incr.
        bool isSet = reader.TokenType == JsonTokenType.String && reader.ValueTextEquals("set");
        // Moves to the end of an object or array, since a converter must consume its value
        // completely; on a single value it does nothing.
        reader.Skip();
        return isSet ? StatOp.Set : StatOp.Incr;
    }
}

sealed class TopStatRequest(string statMetaId, int limit) : SocialBaseData
{
    public readonly string StatMetaId = statMetaId;
    public readonly int Limit = limit;
}

class TeamCoopEventRequest(int coopEventId) : SocialBaseData
{
    public readonly int CoopEventId = coopEventId;
}

sealed class TeamCoopEventIncrementRequest(int coopEventId, long score)
    : TeamCoopEventRequest(coopEventId)
{
    public readonly long Score = score;
}

sealed class TeamCoopEventSetClaimedRequest(int coopEventId, int rewardId, int scheduleId)
    : TeamCoopEventRequest(coopEventId)
{
    public readonly int RewardId = rewardId;
    public readonly int ScheduleId = scheduleId;
}

class TeamWarRequest(string? teamWarId) : SocialBaseData
{
    public readonly string? TeamWarId = teamWarId;
}

/// <summary>Without a team it is about the own one.</summary>
class TeamWarRankingRequest(string? teamWarId, string? teamId) : TeamWarRequest(teamWarId)
{
    /// <summary>
    /// Without a team the member is left out altogether instead of being written as null.
    /// </summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public readonly string? TeamId = teamId;
}

sealed class TeamWarPhaseRankingRequest(string? teamWarId, int phase, string? teamId)
    : TeamWarRankingRequest(teamWarId, teamId)
{
    public readonly int Phase = phase;
}

sealed class TeamWarAddScoreRequest(string? teamWarId, long score, int phase)
    : TeamWarRequest(teamWarId)
{
    public readonly long Score = score;
    public readonly int Phase = phase;
}
