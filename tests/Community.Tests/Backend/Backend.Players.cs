/*
 * Keeps the players of the tests in memory and answers the calls about them. AddPlayerCalls fills
 * the calls table by path; a handler gets the asking player and the JSON that was sent, and
 * returns an object as its answer or throws a Refusal. Handlers change persons, boards, honors and
 * the inbox directly, so a later call sees what an earlier one did. The static methods at the end
 * turn that state into the shapes of the answers.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Community.Tests;

/// <summary>Profiles, leaderboards, honors and the inbox.</summary>
sealed partial class Backend
{
    /// <summary>
    /// Compared by reference, so its fields may change while it serves as a key in boards or links.
    /// </summary>
    public sealed class Person
    {
        public string UserId = "";
        public string SocialId = "";
        public string Name = "";
        public string Picture = "";
        public string Content = "";
        public string Country = "TR";
        public int Status;
        public int Badge;
        public long Level = 1;
        public Dictionary<string, long> Stats = [];
        public Crew? Team;

        /// <summary>As the services number them: 1 member, 2 co-leader, 3 leader.</summary>
        public int Role;
    }

    sealed record Left(int Id, Person Owner, Person Sender);

    sealed record Distinction(int Id, string Name)
    {
        /// <summary>
        /// Null until the honor is granted; Since is set together with it.
        /// </summary>
        public Person? Owner;
        public long Since;
    }

    public List<Person> People { get; } = [];

    /// <summary>Board 1 lasts, board 2 begins anew.</summary>
    readonly Dictionary<int, Dictionary<Person, int>> boards = new() { [1] = [], [2] = [] };
    readonly List<Distinction> honors = [];
    readonly List<Left> inbox = [];

    /// <summary>
    /// An unknown id makes a new player without a name, so a test needn't add its players first.
    /// Just a missing or empty id is refused.
    /// </summary>
    Person WhoIs(string? userId)
    {
        if (string.IsNullOrEmpty(userId))
            throw new Refusal(400, 2, "Nobody asks");
        return People.Find(person => person.UserId == userId) ?? AddPerson(userId, "");
    }

    /// <summary>
    /// Social ids follow the count: with two players present the next is p3. They stay unique as
    /// long as nobody is taken out of People.
    /// </summary>
    Person AddPerson(string userId, string name)
    {
        var person = new Person
        {
            UserId = userId,
            SocialId = $"p{People.Count + 1}",
            Name = name,
        };
        People.Add(person);
        return person;
    }

    /// <summary>
    /// Unlike WhoIs this makes nobody up: an unknown social id ends in a 404. The member says where
    /// in the request the id stands.
    /// </summary>
    Person Known(JsonObject asked, string member = "target_social_id") =>
        People.Find(person => person.SocialId == (string?)asked[member])
        ?? throw new Refusal(404, 3, "There is no such player");

    void AddPlayerCalls()
    {
        calls["/player"] = (me, _) => Profile(me);
        calls["/player/*/detail"] = (_, asked) => Profile(Known(asked, "about"));
        // Missing texts become empty, but status, badge and level have to be there.
        calls["/player/save"] = (me, asked) =>
        {
            me.Name = (string?)asked["player_name"] ?? "";
            me.Picture = (string?)asked["profile_picture"] ?? "";
            me.Content = (string?)asked["content"] ?? "";
            me.Status = (int)asked["status"]!;
            me.Badge = (int)asked["badge"]!;
            me.Level = (long)asked["level"]!;
            return Profile(me);
        };
        calls["/player/update_stat"] = (me, asked) => Change(me.Stats, asked);
        // Players without the stat are left out first, because reading it from their Stats would
        // throw.
        calls["/player/top_stat"] = (_, asked) =>
            Top(
                asked,
                People.Where(person => person.Stats.ContainsKey(Stat(asked))),
                person => person.Stats[Stat(asked)],
                person => new { player = Profile(person) }
            );

        // A player without a score gets a row with 0, not a refusal.
        calls["/leaderboard/get_user"] = (me, asked) =>
            Row(me, BoardOf(asked).GetValueOrDefault(me));
        calls["/leaderboard/get_board_ext"] = (me, asked) =>
        {
            // Sorted once; picking out the player's country below keeps the order.
            var all = BoardOf(asked).OrderByDescending(row => row.Value).ToList();
            // Board 2 is the one that begins anew, so it gets a time ahead of Now and others get
            // 0.
            long next = (int)asked["leaderboard_id"]! == 2 ? Now + 3600 : 0;
            return new
            {
                country = me.Country,
                global = new { next, records = Rows(all) },
                local = new
                {
                    next,
                    records = Rows(all.Where(row => row.Key.Country == me.Country)),
                },
            };
        };
        calls["/leaderboard/*/score"] = (me, asked) =>
        {
            // The board is named twice, in about as text and in leaderboard_id, and both must
            // agree.
            if ((string?)asked["about"] != $"{asked["leaderboard_id"]}")
                throw new Refusal(400, 2, "Two boards at once");
            var board = BoardOf(asked);
            int score = (int)asked["score"]!;
            bool isSet = (string?)asked["operation"] == "set";
            // Stores the score and answers with the new one. A score of 5 on top of 20 gives 25,
            // or 5 if the operation is set; other operations add.
            return Row(me, board[me] = isSet ? score : board.GetValueOrDefault(me) + score);
        };

        calls["/honorwall"] = (_, _) =>
            honors.Select(honor => new
            {
                id = honor.Id,
                name = honor.Name,
                description = "",
                social_id = honor.Owner?.SocialId ?? "",
                player_name = honor.Owner?.Name ?? "",
                unlocked_at = honor.Since,
            });
        calls["/honorwall/grant"] = (me, asked) =>
        {
            var honor =
                honors.Find(honor => honor.Id == (int)asked["id"]!)
                ?? throw new Refusal(404, 3, "There is no such honor");
            // An honor goes to the first who asks, and a second grant is refused, even to its
            // owner.
            if (honor.Owner != null)
                throw new Refusal(409, 20, "Already granted");
            (honor.Owner, honor.Since) = (me, Now);
            return new { };
        };

        calls["/inbox/get"] = (me, _) =>
            new
            {
                items = inbox
                    .Where(item => item.Owner == me)
                    .Select(item => new
                    {
                        id = item.Id,
                        owner_social_id = item.Owner.SocialId,
                        sender_social_id = item.Sender.SocialId,
                        sender_player_info = Info(item.Sender),
                        metadata = "{}",
                        created_at = "2024-01-01T00:00:00Z",
                    }),
            };
        // Reading removes the item, so marking it again ends in a 404, as does marking an item of
        // another player.
        calls["/inbox/mark_as_read"] = (me, asked) =>
            inbox.RemoveAll(item => item.Owner == me && item.Id == (int)asked["id"]!) == 1
                ? new { }
                : throw new Refusal(404, 3, "not found");
    }

    /// <summary>
    /// Hands out the board itself, not a copy, so the score call can write to it.
    /// </summary>
    Dictionary<Person, int> BoardOf(JsonObject asked) =>
        boards.GetValueOrDefault((int)asked["leaderboard_id"]!)
        ?? throw new Refusal(404, 3, "There is no such board");

    static IEnumerable<object> Rows(IEnumerable<KeyValuePair<Person, int>> rows) =>
        rows.Select(row => Row(row.Key, row.Value));

    static object Row(Person person, int score) =>
        new
        {
            player_name = person.Name,
            country = person.Country,
            social_id = person.SocialId,
            profile_picture = person.Picture,
            status = person.Status,
            badge = person.Badge,
            score,
            server_id = 1,
        };

    /// <summary>
    /// The team is null for a player without one.
    /// </summary>
    static object Profile(Person person) =>
        new
        {
            player_name = person.Name,
            country = person.Country,
            social_id = person.SocialId,
            profile_picture = person.Picture,
            content = person.Content,
            status = person.Status,
            badge = person.Badge,
            level = person.Level,
            server_id = 1,
            team = person.Team == null ? null : Describe(person.Team),
            stats = StatsOf(person),
        };

    static object Info(Person person) =>
        new
        {
            player_name = person.Name,
            profile_picture = person.Picture,
            status = person.Status,
            badge = person.Badge,
            country = person.Country,
            level = person.Level,
            is_online = true,
            last_seen = 0,
        };

    static IEnumerable<object> StatsOf(Person person) =>
        person.Stats.Select(stat => new
        {
            name = stat.Key,
            stat_meta_id = stat.Key,
            schedule_id = 1,
            value = stat.Value,
        });

    static string Stat(JsonObject asked) => (string)asked["stat_meta_id"]!;

    static object Change(Dictionary<string, long> stats, JsonObject asked)
    {
        long value = (long)asked["val"]!;
        // An unknown op throws before anything is written, so the stats stay as they were.
        bool isSet = (string?)asked["op"] switch
        {
            "set" => true,
            "incr" => false,
            _ => throw new Refusal(400, 2, "Neither set nor incr"),
        };
        // A stat that is missing counts as 0, so an incr of 5 makes it 5.
        stats[Stat(asked)] = isSet ? value : stats.GetValueOrDefault(Stat(asked)) + value;
        return new { };
    }

    /// <summary>Best first, each with who it is about.</summary>
    static object Top<T>(
        JsonObject asked,
        IEnumerable<T> all,
        Func<T, long> valueOf,
        Func<T, object> about
    ) =>
        new JsonArray([
            .. all.OrderByDescending(valueOf)
                .Take((int)asked["limit"]!)
                .Select(one =>
                {
                    // The object from about can't take new members, so it goes through JSON text
                    // into a node that can. Players with equal values keep the order they came in.
                    var entry = JsonNode.Parse(Write(about(one)))!;
                    entry["name"] = Stat(asked);
                    entry["stat_meta_id"] = Stat(asked);
                    entry["schedule_id"] = 1;
                    entry["dimension"] = "";
                    entry["value"] = valueOf(one);
                    return entry;
                }),
        ]);
}
