/*
 * Builds the starting state of the fake server and plays the people other than the player under
 * test. Seed creates people first, then teams, chat, boards, tournaments and rewards, since later
 * steps pick people by their position. Write, Asks, Kicks and their neighbours act for a person
 * through the same methods that the calls use. Replies, help and join requests wait in plans until
 * Advance moves Now past their due time. Act and Advance hold the same lock, so a deed and a move
 * of the clock cannot mix.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Community.Tests;

/// <summary>A small world to begin with, and the people in it who do something by themselves.</summary>
sealed partial class Backend
{
    /// <summary>
    /// Seed hands out roles by position, so a new order changes who leads, who asks and who has no
    /// team. Named finds people by these names and takes the first match.
    /// </summary>
    static readonly string[] names =
    [
        "Ann",
        "Bo",
        "Cem",
        "Dora",
        "Eli",
        "Finn",
        "Gül",
        "Hugo",
        "Ida",
        "Jun",
        "Kaya",
        "Lea",
        "Mert",
        "Nora",
        "Okan",
        "Pia",
        "Quinn",
        "Rosa",
        "Selim",
        "Tara",
        "Umut",
        "Vera",
        "Wim",
        "Xenia",
        "Yusuf",
        "Zoe",
        "Arda",
        "Bella",
        "Can",
        "Deniz",
    ];

    static readonly string[] teamNames =
    [
        "Emberfolk",
        "Iron Geese",
        "Quiet Hammers",
        "Sparks",
        "Slag Choir",
        "Anvil Nine",
        "Red Tongs",
        "Full House",
    ];

    /// <summary>
    /// Due is an absolute time on the scale of Now, not a delay.
    /// </summary>
    readonly List<(long Due, Action Act)> plans = [];

    /// <summary>The player of the install under test: co-leader of the first team.</summary>
    public Person Me { get; private set; } = null!;
    public Crew Home => Crews[0];

    public Person Named(string name) => People.First(person => person.Name == name);

    void Seed()
    {
        Me = AddPerson("u1", "Robin");
        Me.Level = 12;
        foreach (string name in names)
            AddPerson($"user {name}", name).Level = 20;
        for (int i = 0; i < teamNames.Length; i++)
            Crews.Add(
                new()
                {
                    Id = $"t{i + 1}",
                    Name = teamNames[i],
                    IsClosed = i % 2 == 0,
                }
            );
        // Me was added first and is skipped, so others[0] is Ann and the indexes below follow the
        // order of names.
        var others = People.Skip(1).ToArray();
        Enter(Home, others[0], Leader);
        Enter(Home, Me, CoLeader);
        foreach (var member in others[1..6])
            Enter(Home, member, Member);
        // Gül and Hugo wait for an answer. The first team has index 0 and is therefore closed, so
        // asking does not make them members.
        Home.Asked.AddRange(others[6..8]);
        // The other seven teams get one leader each, others[8] to others[14]. Everybody from
        // others[15] on stays without a team and can ask later.
        for (int i = 1; i < Crews.Count; i++)
            Enter(Crews[i], others[7 + i], Leader);
        // Its leader already fills the last team, so Join refuses newcomers with code 12.
        Crews[^1].Capacity = 1;
        SeedChat(others);
        PlanRequests();

        // The count is read before the person is added: on empty boards Ann gets 0, Bo 100 and the
        // twentieth person 1900, the same on both.
        foreach (var person in others[..20])
            boards[1][person] = boards[2][person] = 100 * boards[1].Count;
        // The three runs cover each state: 7 is open, 8 has yet to start and 9 is over. Only 7 has
        // a schedule other than the default 1.
        Runs.Add(
            new()
            {
                Id = 7,
                ScheduleId = 2,
                Start = Now - 600,
                End = Now + 600,
            }
        );
        Runs.Add(
            new()
            {
                Id = 8,
                Start = Now + 600,
                End = Now + 1200,
            }
        );
        Runs.Add(
            new()
            {
                Id = 9,
                Start = Now - 1200,
                End = Now - 600,
            }
        );
        foreach (var run in Runs)
            run.Scores = new() { [others[0]] = 50 };
        // Having a score means having joined, so Me takes part in 7 and 9 but not in 8, and 9 has
        // a result to claim.
        Runs[0].Scores[Me] = Runs[2].Scores[Me] = 10;
        coopEvent.Id = 1;
        // Ten points short of the first goal, so one small increment makes a reward claimable. The
        // last goal is too large for an int.
        coopEvent.Scores[others[0]] = 990;
        coopEvent.Rewards = [new(1, 1000), new(2, 5000), new(3, 10_000_000_000)];
        for (int i = 1; i <= 4; i++)
            honors.Add(new(i, $"Honor {i}"));
        for (int i = 1; i <= 3; i++)
            inbox.Add(new(i, Me, others[i]));
    }

    void SeedChat(Person[] others)
    {
        // These lines are only history: nobody joins or leaves through them, and others[9] still
        // leads a team of his own.
        Say(Home, null, "join_request", Named(others[6]));
        Say(Home, null, "join_accept", Notice(others[0], others[1]));
        Say(Home, null, "join_reject", Notice(others[0], others[9]));
        Say(Home, null, "kick", Notice(others[0], others[9]));
        Say(Home, null, "member_left", Named(others[9]));
        Say(Home, null, "member_role_updated", Notice(others[0], Me));
        AskForHelp(others[1], 2);
        Say(
            Home,
            others[0],
            "reward",
            new JsonObject
            {
                ["reward_id"] = "r1",
                ["max_receiver"] = 3,
                ["receivers"] = new JsonArray(),
            }
        );
        // Counts the messages above too, so the texts fill up whatever is left to 25. The loop
        // relies on Say adding to Home.Messages.
        while (Home.Messages.Count < 25)
            Say(Home, others[2], "text", $"line {Home.Messages.Count}");
    }

    // ---- the others ----

    /// <summary>Whatever somebody does happens as if a device of their own had asked.</summary>
    public void Act(Action<Backend> deed)
    {
        lock (door)
            deed(this);
    }

    /// <summary>
    /// The person must be in a team. The result is the id that the message got from Say.
    /// </summary>
    public string Write(Person person, string text) =>
        (string)Say(person.Team!, person, "text", text)["id"]!;

    public string AskForHelp(Person person, int times) =>
        (string)
            Say(
                person.Team!,
                person,
                "help_request",
                new JsonObject
                {
                    ["requested"] = times,
                    ["received"] = 0,
                    ["senders"] = new JsonArray(),
                }
            )["id"]!;

    /// <summary>
    /// Join applies its usual refusals; an open team takes the person in at once, a closed one only
    /// notes the request.
    /// </summary>
    public void Asks(Person person, Crew crew) => Join(crew, person);

    public void Accepts(Person leader, Person asker) => Decide(leader, asker, isWelcome: true);

    /// <summary>
    /// Goes straight to Kick, without the comparison of roles that /team/kick_member makes in
    /// MateOf.
    /// </summary>
    public void Kicks(Person leader, Person target) => Kick(leader, target);

    public void Leaves(Person person) => Leave(person);

    /// <summary>Happens when the server's clock gets there.</summary>
    void Plan(long seconds, Action act) => plans.Add((Now + seconds, act));

    /// <summary>
    /// The first member other than this person, or null when there is nobody else.
    /// </summary>
    static Person? MateOf(Crew crew, Person person) => crew.Members.Find(mate => mate != person);

    /// <summary>
    /// The delay runs from 2 to 5 seconds: a messageCount of 7 gives 2 + 3 = 5. The mate is chosen
    /// when the time comes, so somebody who has left by then does not answer.
    /// </summary>
    void PlanReply(Crew crew, Person person) =>
        Plan(
            2 + messageCount % 4,
            () =>
            {
                if (MateOf(crew, person) is { } mate)
                    Say(crew, mate, "text", $"Hi {person.Name}");
            }
        );

    void PlanHelp(Crew crew, Person person, JsonObject request) =>
        Plan(
            2 + messageCount % 4,
            () =>
            {
                // Room is checked at the due time, because others may have helped since the
                // request was planned.
                if (MateOf(crew, person) is { } mate && HasRoom(request, "help_request", mate))
                    Take(request, "help_request", mate);
            }
        );

    /// <summary>Every minute somebody without a team asks the first one.</summary>
    void PlanRequests() =>
        Plan(
            60,
            () =>
            {
                // Those already waiting are passed over, so each minute brings a different person
                // while the team is closed.
                if (People.Find(one => one.Team == null && !Home.Asked.Contains(one)) is { } asker)
                    Join(Home, asker);
                // Now equals this plan's due time here, so the requests stay exactly 60 seconds
                // apart even within one long Advance.
                PlanRequests();
            }
        );

    public void Advance(long seconds)
    {
        lock (door)
        {
            long end = Now + seconds;
            // Asks again after each deed, because a deed may plan another that is also due.
            // Advance(150) from the start runs the requests of seconds 60 and 120 and leaves the
            // one of 180.
            while (plans.Exists(plan => plan.Due <= end))
            {
                var next = plans.MinBy(plan => plan.Due);
                plans.Remove(next);
                // The clock stops at each due time, so what the deed does and plans is dated from
                // there and not from the end.
                Now = next.Due;
                next.Act();
            }
            Now = end;
        }
    }
}
