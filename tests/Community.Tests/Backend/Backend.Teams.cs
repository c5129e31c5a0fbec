/*
 * Answers the calls about teams, the cooperative event and the team war, all from memory.
 * AddTeamCalls and AddEventCalls register a handler per path; a handler gets the calling person
 * and the JSON request, and returns an object or throws a Refusal. Membership is kept twice, in
 * Crew.Members and in the person's Team and Role, and Enter and Exclude change both together.
 * Join, Leave, Kick, Decide and ChangeRole build on these and then post a notice with Say. War
 * scores belong to persons, and a team's score is summed from its present members.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Community.Tests;

/// <summary>Teams, their events and their wars. The chat hears of every change after it was made.</summary>
sealed partial class Backend
{
    /// <summary>
    /// The order of the numbers counts: roles are compared with &lt; and &gt;= and move by steps of
    /// one. Role 0 stands for somebody who is only asking or has no team.
    /// </summary>
    const int Leader = 3;
    const int CoLeader = 2;
    const int Member = 1;

    /// <summary>
    /// A person in Asked is not a member yet and takes up no room, since Capacity is compared with
    /// Members alone.
    /// </summary>
    public sealed class Crew
    {
        public string Id = "";
        public string Name = "";
        public string Description = "";
        public int Badge;
        public int Capacity = 50;
        public int RequiredLevel;
        public bool IsClosed;
        public List<Person> Members = [];
        public List<Person> Asked = [];
        public Dictionary<string, long> Stats = [];
        public List<JsonObject> Messages = [];
    }

    sealed record Reward(int Id, long Goal)
    {
        /// <summary>
        /// One flag for everybody: once one player has claimed the reward, it is gone for the
        /// others too.
        /// </summary>
        public bool IsClaimed;
    }

    sealed class CoopEvent
    {
        public int Id;
        public Dictionary<Person, int> Scores = [];
        public List<Reward> Rewards = [];
        /// <summary>
        /// Adds as long, because many int scores together may pass the int range and the goals do
        /// so as well.
        /// </summary>
        public long Total => Scores.Values.Sum(score => (long)score);
    }

    public List<Crew> Crews { get; } = [];
    readonly CoopEvent coopEvent = new();
    /// <summary>
    /// Kept by person, so the points follow a player who changes teams.
    /// </summary>
    readonly Dictionary<Person, long> warScores = [];

    Crew Found(JsonObject asked) =>
        Crews.Find(crew => crew.Id == (string?)asked["team_id"])
        ?? throw new Refusal(404, 3, "There is no such team");

    static Crew TeamOf(Person person) => person.Team ?? throw new Refusal(409, 14, "No team");

    /// <summary>
    /// Exclude sets the role to 0, so somebody who has left a team gets code 13 here and not
    /// TeamOf's 14.
    /// </summary>
    static Crew LedBy(Person person) =>
        person.Role >= CoLeader ? TeamOf(person) : throw new Refusal(403, 13, "Not allowed");

    /// <summary>
    /// The mate must stand strictly lower. A co-leader (2) can act on a member (1), but not on
    /// another co-leader, the leader or himself.
    /// </summary>
    Person MateOf(Person me, JsonObject asked)
    {
        var mate = Known(asked);
        return mate.Team == LedBy(me) && mate.Role < me.Role
            ? mate
            : throw new Refusal(403, 13, "Not allowed");
    }

    /// <summary>
    /// Members and askers share one list, in which role 0 marks the askers; size counts members
    /// only. The lists are lazy queries, so they show the team as it is when the answer is read.
    /// </summary>
    static object Describe(Crew crew) =>
        new
        {
            badge = crew.Badge,
            capacity = crew.Capacity,
            description = crew.Description,
            name = crew.Name,
            required_level = crew.RequiredLevel,
            server_id = 1,
            size = crew.Members.Count,
            team_id = crew.Id,
            team_members = crew
                .Members.Select(member => Entry(member, crew, member.Role))
                .Concat(crew.Asked.Select(asker => Entry(asker, crew, 0))),
            team_type = crew.IsClosed ? 1 : 0,
            online_count = 1,
            country = "",
            team_stat = new
            {
                previous_stats = Array.Empty<object>(),
                current_stats = crew.Stats.Select(stat => new
                {
                    id = stat.Key,
                    name = stat.Key,
                    description = "",
                    value = stat.Value,
                    goal = 100,
                    end_date = 0,
                }),
            },
        };

    /// <summary>
    /// Crew and role are passed in because an asker's own Team and Role do not speak of the team he
    /// is asking.
    /// </summary>
    static object Entry(Person person, Crew crew, int role) =>
        new
        {
            helps = 0,
            player_info = Info(person),
            role,
            score = 0,
            score_2 = 0,
            social_id = person.SocialId,
            team_id = crew.Id,
            status = 0,
            stats = StatsOf(person),
        };

    void AddTeamCalls()
    {
        // Only the level counts here; full and closed teams are suggested as well.
        calls["/team/suggest"] = (_, asked) =>
            Crews.Where(crew => crew.RequiredLevel <= (long)asked["level"]!).Select(Describe);
        calls["/team/search"] = (_, asked) =>
            Crews
                .Where(crew =>
                    crew.Name.Contains((string)asked["search"]!, StringComparison.OrdinalIgnoreCase)
                )
                .Select(Describe);
        calls["/team/detail"] = (_, asked) => Describe(Found(asked));
        calls["/team/create"] = (me, asked) =>
        {
            if (me.Team != null)
                throw new Refusal(409, 10, "Already in a team");
            var crew = new Crew { Id = $"t{Crews.Count + 1}" };
            Crews.Add(crew);
            Change(crew, asked);
            Enter(crew, me, Leader);
            return Describe(crew);
        };
        // The argument is evaluated first, so a plain member is refused before anything changes.
        calls["/team/update"] = (me, asked) => Describe(Change(LedBy(me), asked));
        calls["/team/join"] = (me, asked) =>
        {
            // The answer has the same form whether the person became a member or only an asker;
            // the role in his entry tells which, 1 or 0.
            var crew = Found(asked);
            Join(crew, me);
            return Describe(crew);
        };
        calls["/team/leave"] = (me, _) => Describe(Leave(me));
        calls["/team/promote_member"] = (me, asked) => ChangeRole(me, MateOf(me, asked), 1);
        calls["/team/demote_member"] = (me, asked) => ChangeRole(me, MateOf(me, asked), -1);
        calls["/team/kick_member"] = (me, asked) => Describe(Kick(me, MateOf(me, asked)));
        calls["/team/join_requests"] = (me, _) =>
            TeamOf(me).Asked.Select(asker => Entry(asker, me.Team!, 0));
        calls["/team/player_join_requests"] = (me, _) =>
            Crews.Where(crew => crew.Asked.Contains(me)).Select(crew => Entry(me, crew, 0));
        // Known and not MateOf, because an asker is not in the team yet. Decide checks the rights
        // of the caller.
        calls["/team/accept"] = (me, asked) => Describe(Decide(me, Known(asked), isWelcome: true));
        calls["/team/reject"] = (me, asked) => Describe(Decide(me, Known(asked), isWelcome: false));

        calls["/team/stat/increment"] = (me, asked) =>
        {
            var stats = TeamOf(me).Stats;
            // A stat nobody has touched counts as 0, so increments of 5 and 3 leave 8.
            stats[Stat(asked)] = stats.GetValueOrDefault(Stat(asked)) + (int)asked["incr_val"]!;
            return new { };
        };
        calls["/team/update_stat"] = (me, asked) => Change(TeamOf(me).Stats, asked);
        // Teams without the stat are filtered out first, because the indexer below throws on a
        // missing key.
        calls["/team/top_stat"] = (_, asked) =>
            Top(
                asked,
                Crews.Where(crew => crew.Stats.ContainsKey(Stat(asked))),
                crew => crew.Stats[Stat(asked)],
                crew => new { team = Describe(crew) }
            );
        AddEventCalls();
    }

    /// <summary>
    /// Replaces all the settings at once: a name or description left out becomes empty instead of
    /// staying as it was. The four numbers have to be present, since the cast of a missing one
    /// throws.
    /// </summary>
    static Crew Change(Crew crew, JsonObject asked)
    {
        crew.Name = (string?)asked["name"] ?? "";
        crew.Description = (string?)asked["description"] ?? "";
        crew.Badge = (int)asked["badge"]!;
        crew.Capacity = (int)asked["capacity"]!;
        crew.RequiredLevel = (int)asked["required_level"]!;
        crew.IsClosed = (int)asked["team_type"]! == 1;
        return crew;
    }

    /// <summary>
    /// Checks nothing itself; Join tests team, level and room before it comes here. Removing
    /// somebody who never asked does no harm.
    /// </summary>
    static void Enter(Crew crew, Person person, int role)
    {
        crew.Asked.Remove(person);
        crew.Members.Add(person);
        (person.Team, person.Role) = (crew, role);
    }

    /// <summary>
    /// The first failing test decides the code: a player of too low a level gets 11 even if the
    /// team is full. Room is tested before IsClosed, so a full closed team takes no requests
    /// either.
    /// </summary>
    void Join(Crew crew, Person person)
    {
        if (person.Team != null)
            throw new Refusal(409, 10, "Already in a team");
        if (person.Level < crew.RequiredLevel)
            throw new Refusal(403, 11, "Level too low");
        if (crew.Members.Count >= crew.Capacity)
            throw new Refusal(409, 12, "Team is full");
        if (crew.Asked.Contains(person))
            throw new Refusal(409, 15, "Already asked");
        if (crew.IsClosed)
        {
            crew.Asked.Add(person);
            Say(crew, null, "join_request", Named(person));
            return;
        }
        Enter(crew, person, Member);
        // Nobody let the person in, so the fields of the actor stay empty strings.
        Say(crew, null, "join_accept", Notice(null, person));
    }

    Crew Leave(Person person)
    {
        // Read before Exclude, which clears the person's Team.
        var crew = TeamOf(person);
        Exclude(person);
        // A team with members is not left without a leader. The highest role moves up, and among
        // equals the one who comes first in Members. When Ann leaves the seeded first team, Robin
        // (2) becomes 3.
        if (!crew.Members.Exists(member => member.Role == Leader) && crew.Members.Count > 0)
            crew.Members.MaxBy(member => member.Role)!.Role = Leader;
        // The team is gone from the list, but the object still serves for the notice and the
        // answer.
        if (crew.Members.Count == 0)
            Crews.Remove(crew);
        var notice = Named(person);
        notice["team_id"] = crew.Id;
        Say(crew, null, "member_left", notice);
        return crew;
    }

    void Exclude(Person person)
    {
        var crew = TeamOf(person);
        crew.Members.Remove(person);
        (person.Team, person.Role) = (null, 0);
        // The team is passed along because the person no longer points to it.
        Unsubscribe(person, crew);
    }

    /// <summary>
    /// The callers pass a target below the actor, as MateOf ensures. Demoting a member stays at 1
    /// through the clamp and still sends a notice, with equal old and new roles.
    /// </summary>
    object ChangeRole(Person actor, Person target, int step)
    {
        var crew = TeamOf(actor);
        int old = target.Role;
        target.Role = Math.Clamp(old + step, Member, Leader);
        // Only the leader can lift a co-leader to 3, so he hands over his place and the team keeps
        // a single leader.
        if (target.Role == Leader)
            actor.Role = CoLeader;
        var notice = Notice(actor, target);
        notice["team_id"] = crew.Id;
        notice["old_role"] = old;
        notice["new_role"] = target.Role;
        Say(crew, null, "member_role_updated", notice);
        return Describe(crew);
    }

    Crew Kick(Person actor, Person target)
    {
        var crew = TeamOf(target);
        Exclude(target);
        Say(crew, null, "kick", Notice(actor, target));
        // The target is out of the team by now and gets a notice of his own. It is built anew
        // because a JSON node can have only one parent.
        Whisper(target, "kick", Notice(actor, target));
        return crew;
    }

    Crew Decide(Person actor, Person asker, bool isWelcome)
    {
        var crew = LedBy(actor);
        // Tests and removes in one step, so a second answer to the same request is refused.
        if (!crew.Asked.Remove(asker))
            throw new Refusal(404, 3, "Nobody asked");
        if (isWelcome)
            Enter(crew, asker, Member);
        string notice = isWelcome ? "join_accept" : "join_reject";
        Say(crew, null, notice, Notice(actor, asker));
        if (isWelcome)
            Whisper(asker, notice, Notice(actor, asker));
        return crew;
    }

    /// <summary>
    /// Without a person the keys are still there, with empty values.
    /// </summary>
    static JsonObject Named(Person? person, string prefix = "") =>
        new()
        {
            [$"{prefix}social_id"] = person?.SocialId ?? "",
            [$"{prefix}player_name"] = person?.Name ?? "",
            [$"{prefix}profile_picture"] = person?.Picture ?? "",
        };

    static JsonObject Notice(Person? actor, Person target)
    {
        var notice = Named(actor);
        // Copies the values, because a node that already belongs to one object cannot be added to
        // another.
        foreach (var (name, value) in Named(target, "target_"))
            notice[name] = value?.DeepClone();
        return notice;
    }

    // ---- events and wars ----

    void AddEventCalls()
    {
        calls["/team_coop_event"] = (_, asked) => DescribeCoop(EventOf(asked));
        calls["/team_coop_event/increment"] = (me, asked) =>
        {
            var scores = EventOf(asked).Scores;
            scores[me] = scores.GetValueOrDefault(me) + (int)asked["score"]!;
            return new { };
        };
        calls["/team_coop_event/set_claimed"] = (_, asked) =>
        {
            var reward = EventOf(asked)
                .Rewards.Find(reward => reward.Id == (int)asked["reward_id"]!);
            // A goal that is exactly reached counts: 1000 with a total of 1000 can be claimed. An
            // unknown id, a claimed reward and a goal still ahead share one refusal.
            if (reward == null || reward.IsClaimed || reward.Goal > coopEvent.Total)
                throw new Refusal(409, 22, "Nothing to claim");
            reward.IsClaimed = true;
            return new { };
        };
        // Takes no event id, and answers with an empty object when nothing is left to claim.
        calls["/team_coop_event/check_rewards"] = (_, _) =>
            coopEvent.Rewards.Exists(reward => !reward.IsClaimed && reward.Goal <= coopEvent.Total)
                ? DescribeCoop(coopEvent)
                : new { };

        calls["/team_war/state"] = (me, asked) => War(me, asked);
        calls["/team_war/ranking"] = (me, asked) => WarRanking(me, asked);
        // War describes a single phase, so any other number is refused.
        calls["/team_war/phase_ranking"] = (me, asked) =>
            (int)asked["phase"]! == 1
                ? WarRanking(me, asked)
                : throw new Refusal(404, 3, "Not yet");
        calls["/team_war/add_score"] = (me, asked) =>
        {
            warScores[me] = warScores.GetValueOrDefault(me) + (long)asked["score"]!;
            return War(me, asked);
        };
    }

    CoopEvent EventOf(JsonObject asked) =>
        (int)asked["coop_event_id"]! == coopEvent.Id
            ? coopEvent
            : throw new Refusal(404, 3, "There is no such event");

    static object DescribeCoop(CoopEvent coop) =>
        new
        {
            id = coop.Id,
            name = "Ore rush",
            description = "",
            total_score = coop.Total,
            end_date = 0,
            members = coop.Scores.Select(row => new
            {
                social_id = row.Key.SocialId,
                score = row.Value,
                player_info = Info(row.Key),
            }),
            rewards = coop.Rewards.Select(reward => new
            {
                reward_id = reward.Id,
                goal = reward.Goal,
                claimed = reward.IsClaimed,
            }),
            schedule_id = 1,
        };

    object War(Person me, JsonObject asked)
    {
        if ((string?)asked["team_war_id"] != "war")
            throw new Refusal(404, 3, "There is no such war");
        var own = TeamOf(me);
        // The first other team in the list: the second team for the first, and the first for
        // everyone else. There must be at least two teams, or First throws.
        var enemy = Crews.First(crew => crew != own);
        // The dates come in three forms, with an offset, without a zone and with Z, so a reader
        // has to cope with each.
        return new
        {
            state = new
            {
                end_date = "2034-03-01T10:00:00+02:00",
                phase_1_start_date = "2024-03-01T10:00:00",
                my_team_id = own.Id,
                enemy_team_id = enemy.Id,
                phases = new[]
                {
                    new
                    {
                        phase = 1,
                        phase_ends_at = "2034-03-01T10:00:00Z",
                        mine = Side(own),
                        enemy = Side(enemy),
                    },
                },
                outcome = "unfinished",
            },
        };
    }

    /// <summary>
    /// Highest score first, by the team a player is in now. A null team would match the players who
    /// have none; both callers pass a real id.
    /// </summary>
    IEnumerable<KeyValuePair<Person, long>> WarScoresOf(string? team) =>
        warScores.Where(row => row.Key.Team?.Id == team).OrderByDescending(row => row.Value);

    /// <summary>
    /// With no scores FirstOrDefault gives a pair whose Key is null, so the sum is 0 and the best
    /// player an empty string.
    /// </summary>
    object Side(Crew crew) =>
        new
        {
            team_id = crew.Id,
            phase_score = WarScoresOf(crew.Id).Sum(row => row.Value),
            mvp_social_id = WarScoresOf(crew.Id).FirstOrDefault().Key?.SocialId ?? "",
        };

    object WarRanking(Person me, JsonObject asked)
    {
        // Null is not the same as nothing here: it would ask about no team at all.
        if (asked.ContainsKey("team_id") && asked["team_id"] == null)
            throw new Refusal(400, 2, "Which team?");
        // Without the key the caller's own team is meant, and he must have one. An unknown id
        // gives an empty board, not a refusal.
        string team = (string?)asked["team_id"] ?? TeamOf(me).Id;
        return new
        {
            ranking = new
            {
                board = WarScoresOf(team)
                    .Select(row => new { social_id = row.Key.SocialId, score = row.Value }),
            },
        };
    }
}
