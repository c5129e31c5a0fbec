/*
 * Plays the server of a WebSocket chat for the tests. ServeChat admits a player, answers the
 * upgrade by hand and then runs two loops for the link: Listen takes frames in, and Send works off
 * the link's Outbox. Frames are handled under the door lock, and answers are just queued there, so
 * nobody waits for the network while holding it. Messages are kept in the crew and reach the links
 * that joined its channel through Publish. Tests set switches to refuse, stall or split the
 * traffic, and break links with the methods at the end.
 */
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace Ashbrand.Community.Tests;

/// <summary>The chat: one socket for each player, and what is said on the channels that it joined.</summary>
sealed partial class Backend
{
    const string ChatPath = "/chat_server/api/v1/ws/es";

    /// <summary>
    /// Belongs to one connection, not to the player: after a reconnect the Channels are empty, and
    /// the client has to send its connect frames again.
    /// </summary>
    sealed class Link(HttpContext context, Stream raw, WebSocket socket)
    {
        /// <summary>Work that goes out in order.</summary>
        public readonly Channel<Func<Task>> Outbox = Channel.CreateUnbounded<Func<Task>>();
        public readonly HashSet<string> Channels = [];
        /// <summary>
        /// The stream below the socket, for bytes that the socket itself wouldn't send, such as
        /// half a frame.
        /// </summary>
        public readonly Stream Raw = raw;
        public readonly WebSocket Socket = socket;

        /// <summary>
        /// Makes the pending receive in Listen fail, which brings ServeChat to its cleanup.
        /// </summary>
        public void Cut() => context.Abort();
    }

    readonly Dictionary<Person, Link> links = [];
    /// <summary>
    /// Shared by all crews, so ids rise in the order in which messages are composed.
    /// </summary>
    int messageCount;

    /// <summary>The frames that players sent.</summary>
    public List<JsonObject> Frames { get; } = [];
    /// <summary>
    /// Counts admitted upgrades and doesn't fall when a link ends, so a test can see a reconnect.
    /// </summary>
    public int Connections { get; private set; }

    /// <summary>So many upgrades are refused.</summary>
    public int Refuses { get; set; }

    /// <summary>Upgrades get no answer at all.</summary>
    public bool IsDeaf { get; set; }

    /// <summary>Links that still wait for one.</summary>
    public int Waiting { get; private set; }

    /// <summary>Frames are taken and never acknowledged.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Texts go out in pieces of this size; 0 sends them whole.</summary>
    public int PieceSize { get; set; }

    // ---- the link ----

    async Task ServeChat(HttpContext context)
    {
        // Ends by an exception once the client gives up, so nothing below runs for this request.
        if (IsDeaf)
            await KeepWaiting(context.RequestAborted);
        Person person;
        try
        {
            // Admit counts Refuses down, so two upgrades at the same time must not meet in it.
            lock (door)
                person = Admit(context.Request);
        }
        catch (Refusal refusal)
        {
            context.Response.StatusCode = refusal.Status;
            return;
        }
        // The WebSocket handshake asks for the client's key plus this fixed GUID, hashed with
        // SHA-1 and written in Base64. A client gives up if the value differs.
        string key =
            context.Request.Headers.SecWebSocketKey + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11";
        context.Response.Headers.SecWebSocketAccept = Convert.ToBase64String(
            SHA1.HashData(Encoding.ASCII.GetBytes(key))
        );
        // Headers have to be in place before UpgradeAsync, which sends them off with the status
        // 101.
        context.Response.Headers.Upgrade = "websocket";
        // By hand, so that a test can break off in the middle of a frame.
        var raw = await context.Features.Get<IHttpUpgradeFeature>()!.UpgradeAsync();
        using var socket = WebSocket.CreateFromStream(
            raw,
            new WebSocketCreationOptions { IsServer = true }
        );
        var link = new Link(context, raw, socket);
        lock (door)
        {
            // A player has one link at most. The newer one wins, and cutting the older lets its
            // own ServeChat run out.
            links.Remove(person, out var older);
            older?.Cut();
            links[person] = link;
            Connections++;
        }
        // Runs beside Listen, so that answers and pushes go out while the link waits for the next
        // frame.
        var sending = Send(link);
        try
        {
            await Listen(person, link);
        }
        catch (Exception broken)
            when (broken is WebSocketException or IOException or OperationCanceledException)
        {
            // Tests break links all the time.
        }
        // Lets Send finish what is queued and then end; work written later is turned away by
        // TryWrite. Waiting for Send keeps the socket from being disposed under it.
        link.Outbox.Writer.Complete();
        await sending;
        // A newer link may already stand in this place, and the end of the old one must not remove
        // it.
        lock (door)
            if (links.GetValueOrDefault(person) == link)
                links.Remove(person);
    }

    async Task KeepWaiting(CancellationToken leaves)
    {
        Waiting++;
        try
        {
            await Task.Delay(Timeout.Infinite, leaves);
        }
        finally
        {
            // The wait ends by cancellation, which throws, so the count has to fall in a finally
            // block.
            Waiting--;
        }
    }

    /// <summary>
    /// Refusals that a test ordered come before good credentials: with Refuses at 2, two good
    /// upgrades get a 401 and the third is admitted.
    /// </summary>
    Person Admit(HttpRequest request)
    {
        string token = request.Query["token"].ToString();
        var (person, _) = Holder(token);
        bool isGood =
            request.Headers.Authorization == $"Bearer {token}"
            && request.Query["social_id"] == person.SocialId;
        if (Refuses > 0)
            Refuses--;
        else if (isGood)
            return person;
        throw new Refusal(401, 1, "Not admitted");
    }

    /// <summary>
    /// A WebSocket takes one send at a time, so each piece of work is awaited before the next. The
    /// first failure ends the loop and leaves the rest of the queue undone.
    /// </summary>
    static async Task Send(Link link)
    {
        try
        {
            await foreach (var work in link.Outbox.Reader.ReadAllAsync())
                await work();
        }
        catch (Exception broken)
            when (broken
                    is WebSocketException
                        or IOException
                        or ObjectDisposedException
                        or OperationCanceledException
                        or InvalidOperationException
            )
        {
            // Nobody hears it any more.
        }
    }

    async Task Listen(Person person, Link link)
    {
        byte[] buffer = new byte[64 * 1024];
        while (true)
        {
            // Parts are laid one behind the other: 300 and 200 bytes make a length of 500. The
            // buffer is reused, so only that many bytes are parsed and leftovers of a longer
            // message stay out.
            int length = 0;
            ValueWebSocketReceiveResult part;
            do
            {
                part = await link.Socket.ReceiveAsync(buffer.AsMemory(length), default);
                length += part.Count;
            } while (!part.EndOfMessage);
            // Answers the client's close, so that its side of the closing handshake can finish.
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await link.Socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, default);
                return;
            }
            lock (door)
                Hear(person, link, JsonNode.Parse(buffer.AsSpan(0, length))!.AsObject());
        }
    }

    // ---- frames ----

    void Hear(Person person, Link link, JsonObject frame)
    {
        // Noted before any check, so tests also find frames that are denied or left without an
        // answer.
        Frames.Add(frame);
        string channel = (string)frame["channel"]!;
        var payload = frame["payload"]!.AsObject();
        // The team is looked up for each frame, so a player who changes teams loses the old
        // channel at once.
        bool isAllowed =
            channel == $"player_{person.SocialId}" || channel == $"team_{person.Team?.Id}";
        // Denials and connects come before IsSilent and work in spite of it. A connect gets no
        // answer; IsLinked shows whether it has arrived.
        if (!isAllowed)
            Deny(link, frame, "Not allowed");
        else if ((string?)frame["type"] == "connect")
            link.Channels.Add(channel);
        else if (!IsSilent)
            Hear(person, link, frame, payload);
    }

    void Hear(Person person, Link link, JsonObject frame, JsonObject payload)
    {
        var crew = TeamOf(person);
        switch ((string?)frame["type"])
        {
            case "history_requested":
                Acknowledge(link, frame, "history_delivered", History(crew, payload));
                break;
            case "new_message":
                // Acknowledged first, so the sender gets the answer before its own message comes
                // back on the channel.
                Acknowledge(link, frame);
                Say(crew, person, "text", (string?)payload["body"]);
                PlanReply(crew, person);
                break;
            case "request_help":
                Acknowledge(link, frame);
                // Take needs these members later. The payload is still part of the frame in
                // Frames, so they show up there too.
                payload["received"] = 0;
                payload["senders"] = new JsonArray();
                // A JSON node can have just one parent, and this one belongs to the frame, so the
                // message gets a copy.
                PlanHelp(crew, person, Say(crew, person, "help_request", payload.DeepClone()));
                break;
            case "grant_reward":
                Acknowledge(link, frame);
                payload["receivers"] = new JsonArray();
                Say(crew, person, "reward", payload.DeepClone());
                break;
            case "send_help":
                Take(person, link, frame, "help_request", "Already helped");
                break;
            case "claim_reward":
                Take(person, link, frame, "reward", "Already claimed");
                break;
            default:
                Deny(link, frame, "Unknown");
                break;
        }
    }

    static JsonObject History(Crew crew, JsonObject payload)
    {
        // Without an id the history starts at the newest message. Ids have a fixed width, so
        // comparing them as text gives their order.
        string from = (string?)payload["from_message_id"] ?? "";
        var older = crew
            .Messages.Where(message =>
                from == "" || string.CompareOrdinal((string?)message["id"], from) < 0
            )
            .ToList();
        // The newest of the older messages go out, oldest first. With messages 1 to 5, from 4 and
        // a limit of 2, these are 2 and 3, and has_more is true because 1 is left.
        int limit = (int)payload["limit"]!;
        return new()
        {
            ["messages"] = new JsonArray([
                .. older.TakeLast(limit).Select(message => message.DeepClone()),
            ]),
            ["has_more"] = older.Count > limit,
        };
    }

    /// <summary>Help and rewards: once for each player, and only as long as there is room.</summary>
    void Take(Person person, Link link, JsonObject frame, string kind, string refusal)
    {
        string? id = (string?)frame["payload"]!["target_message_id"];
        var message = TeamOf(person).Messages.Find(message => (string?)message["id"] == id);
        // The check and the taking happen under the one lock that Listen holds, so two players
        // can't both get the last place.
        if (message == null || !HasRoom(message, kind, person))
        {
            Deny(link, frame, refusal);
            return;
        }
        Acknowledge(link, frame);
        Take(message, kind, person);
    }

    /// <summary>
    /// Names the list of takers and the member that limits its length, which differ between the two
    /// kinds.
    /// </summary>
    static (string Takers, string Most) MembersOf(string kind) =>
        kind == "reward" ? ("receivers", "max_receiver") : ("senders", "requested");

    static bool HasRoom(JsonObject message, string kind, Person person)
    {
        var (takers, most) = MembersOf(kind);
        // A message of another kind has no member of this name and so counts as having no room.
        // With 3 requested, a third sender still fits and a fourth doesn't.
        return message["payload"]![kind] is JsonObject content
            && content[takers]!.AsArray() is { } taken
            && taken.Count < (int)content[most]!
            && !taken.Any(taker => (string?)taker == person.SocialId);
    }

    void Take(JsonObject message, string kind, Person person)
    {
        var content = message["payload"]![kind]!.AsObject();
        var taken = content[MembersOf(kind).Takers]!.AsArray();
        taken.Add(person.SocialId);
        // Help requests carry this count and rewards aren't given one. It is taken from the list,
        // so the two agree.
        if (content.ContainsKey("received"))
            content["received"] = taken.Count;
        Publish($"team_{TeamOf(person).Id}", "message_updated", message);
    }

    void Acknowledge(
        Link link,
        JsonObject frame,
        string kind = "message_accepted",
        JsonObject? payload = null
    ) =>
        Answer(
            link,
            frame,
            "acked",
            new() { ["payload_type"] = kind, ["payload"] = payload ?? new JsonObject() }
        );

    void Deny(Link link, JsonObject frame, string reason) =>
        Answer(link, frame, "denied", new() { ["reason"] = reason });

    void Answer(Link link, JsonObject frame, string type, JsonObject payload)
    {
        // Tells the client which of its frames is answered. The id is copied because it still
        // belongs to that frame.
        payload["source_event_id"] = frame["id"]!.DeepClone();
        Push(link, Envelope(type, (string)frame["channel"]!, payload));
    }

    /// <summary>
    /// The payload is copied so that a kept message stays without a parent and can be sent again,
    /// to further links or after an update.
    /// </summary>
    static string Envelope(string type, string channel, JsonObject payload) =>
        new JsonObject
        {
            ["id"] = $"{Guid.NewGuid()}",
            ["type"] = type,
            ["channel"] = channel,
            ["payload"] = payload.DeepClone(),
        }.ToJsonString();

    /// <summary>Keeps a message and tells everybody on the channel, the sender too.</summary>
    JsonObject Say(Crew crew, Person? sender, string kind, JsonNode? content)
    {
        var message = Compose(sender, kind, content);
        crew.Messages.Add(message);
        Publish($"team_{crew.Id}", "message_created", message);
        return message;
    }

    /// <summary>For one player alone; it is kept nowhere.</summary>
    void Whisper(Person person, string kind, JsonObject content) =>
        Publish($"player_{person.SocialId}", "message_created", Compose(null, kind, content));

    /// <summary>
    /// Content becomes part of the new message, so callers must pass a node without a parent.
    /// Without a sender the message comes from system-admin.
    /// </summary>
    JsonObject Compose(Person? sender, string kind, JsonNode? content) =>
        new()
        {
            // Texts are ordered by their letters, so numbers need their zeros.
            ["id"] = $"{++messageCount:d20}",
            ["sender"] = sender?.SocialId ?? "system-admin",
            ["sender_name"] = sender?.Name ?? "",
            ["sender_profile_picture"] = "",
            ["payload_type"] = kind,
            ["payload"] = new JsonObject { [kind == "text" ? "text_message" : kind] = content },
            ["created_at"] = Now * 1000,
            ["updated_at"] = Now * 1000,
            ["version"] = 1,
        };

    /// <summary>
    /// Walks through links, so callers must hold door. Each link gets an envelope with an id of its
    /// own.
    /// </summary>
    void Publish(string channel, string type, JsonObject payload)
    {
        foreach (var link in links.Values.Where(link => link.Channels.Contains(channel)))
            Push(link, Envelope(type, channel, payload));
    }

    void Unsubscribe(Person person, Crew crew) =>
        links.GetValueOrDefault(person)?.Channels.Remove($"team_{crew.Id}");

    void Push(Link link, string text)
    {
        // Pieces are counted in bytes: 10 bytes with a PieceSize of 4 go out as 4, 4 and 2, and a
        // character may be split between two. Just the last piece ends the message.
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        int size = PieceSize == 0 ? bytes.Length : PieceSize;
        for (int start = 0; start < bytes.Length; start += size)
        {
            var piece = bytes.AsMemory(start, Math.Min(size, bytes.Length - start));
            bool isLast = start + size >= bytes.Length;
            link.Outbox.Writer.TryWrite(() =>
                link.Socket.SendAsync(piece, WebSocketMessageType.Text, isLast, default).AsTask()
            );
        }
    }

    // ---- what tests do to links ----

    void ToAll(Func<Link, Task> work)
    {
        // Queued behind earlier texts, so the work takes effect after they have gone out.
        lock (door)
            foreach (var link in links.Values)
                link.Outbox.Writer.TryWrite(() => work(link));
    }

    public void PushText(string text)
    {
        lock (door)
            foreach (var link in links.Values)
                Push(link, text);
    }

    public void PushBytes(params byte[][] pieces) =>
        ToAll(async link =>
        {
            // All pieces are sent within one piece of work, so no other message can get between
            // them.
            for (int i = 0; i < pieces.Length; i++)
                await link.Socket.SendAsync(
                    pieces[i],
                    WebSocketMessageType.Binary,
                    i == pieces.Length - 1,
                    default
                );
        });

    /// <summary>
    /// Sends the close without waiting for the client's reply, which arrives in Listen.
    /// </summary>
    public void CloseLinks(int status) =>
        ToAll(link => link.Socket.CloseOutputAsync((WebSocketCloseStatus)status, null, default));

    public void DropLinks()
    {
        // Goes past the Outbox and cuts at once, so queued texts may be lost.
        lock (door)
            foreach (var link in links.Values)
                link.Cut();
    }

    /// <summary>A text frame that promises a thousand bytes and breaks off after a few.</summary>
    public void DropLinksWithinFrame() =>
        ToAll(async link =>
        {
            // 0x81 opens a final text frame, and 126 says that the length follows in two bytes:
            // 1000 is 3 * 256 + 232, so 3 and 232.
            await link.Raw.WriteAsync(new byte[] { 0x81, 126, 1000 >> 8, 1000 & 255, (byte)'{' });
            // Without the flush the cut could come before the bytes have left.
            await link.Raw.FlushAsync();
            link.Cut();
        });

    public bool IsLinked(Person person, string channel)
    {
        lock (door)
            return links.GetValueOrDefault(person)?.Channels.Contains(channel) == true;
    }
}
