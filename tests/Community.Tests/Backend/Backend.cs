using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Ashbrand.Community.Tests;

/// <summary>
/// The social services, played on this machine with real state: what one call changes, the next one sees.
/// Everything that comes in is checked as the real ones would.
/// </summary>
sealed partial class Backend : IDisposable
{
    const string Rest = "/proxy/api/v1";

    public sealed record Call(string Path, string Body, IHeaderDictionary Headers);

    /// <summary>An answer other than the usual one.</summary>
    public sealed record Fault
    {
        public int? Status { get; init; }

        /// <summary>In place of the real answer; the call then changes nothing.</summary>
        public string? Body { get; init; }

        /// <summary>In place of the real answer, too, but the call has done its work.</summary>
        public string? Words { get; init; }

        /// <summary>Nobody hears anything before this is over.</summary>
        public Task? Until { get; init; }

        /// <summary>How much of the answer goes out before the link is cut: 0 for nothing, .5 for half.</summary>
        public float? Cut { get; init; }
        public bool Twice { get; init; }
        public bool Lasts { get; init; }

        /// <summary>Until somebody heals it.</summary>
        public static Fault Down =>
            new()
            {
                Status = 500,
                Body = "",
                Lasts = true,
            };

        /// <summary>Hears the status when an answer has gone out whole.</summary>
        public Action<int>? Then { get; init; }
    }

    sealed class Refusal(int status, long code, string text) : Exception(text)
    {
        public int Status => status;
        public long Code => code;
    }

    /// <summary>The usual one would take the signals that end this process.</summary>
    sealed class OurLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken _) => Task.CompletedTask;

        public Task StopAsync(CancellationToken _) => Task.CompletedTask;
    }

    readonly WebApplication app;
    int busy;
    readonly Lock door = new();
    readonly Dictionary<string, Func<Person, JsonObject, object>> calls = [];
    readonly ConcurrentDictionary<string, Fault> faults = [];

    public Backend()
    {
        AddPlayerCalls();
        AddTournamentCalls();
        AddTeamCalls();
        Seed();

        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.Services.AddSingleton<IHostLifetime, OurLifetime>();
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        app = builder.Build();
        app.Run(Serve);
        // Beside the game, whose frames would have to carry it otherwise.
        Task.Run(() => app.StartAsync()).Wait();
        Address = ((IApplicationBuilder)app)
            .ServerFeatures.Get<IServerAddressesFeature>()!
            .Addresses.Single();
    }

    public string Address { get; }
    public string GameId => "the game";
    public string Secret { get; } = RandomNumberGenerator.GetHexString(40);

    /// <summary>Unix seconds, standing still until a test moves them.</summary>
    public long Now { get; private set; } = DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    public ConcurrentQueue<Call> Journal { get; } = [];

    /// <summary>False plays an outage: every link is cut.</summary>
    public bool IsUp { get; set; } = true;

    public IEnumerable<Call> CallsTo(string path) =>
        Journal.Where(call => call.Path == Rest + path);

    public void Next(string path, Fault fault) => faults[path] = fault;

    /// <summary>May give any call an answer of its own, by the path and what it asks.</summary>
    public Func<string, string, Fault?>? Mood { get; set; }

    /// <summary>Calls that haven't been answered yet, without those that wait for a test.</summary>
    public int Busy => busy;

    public void Heal(string path) => faults.TryRemove(path, out _);

    async Task Serve(HttpContext context)
    {
        if (!IsUp)
        {
            context.Abort();
            return;
        }
        var request = context.Request;
        string body = await new StreamReader(request.Body).ReadToEndAsync();
        string path = request.Path.Value!;
        Journal.Enqueue(new(path, body, new HeaderDictionary(request.Headers.ToDictionary())));
        if (path == ChatPath)
        {
            await ServeChat(context);
            return;
        }
        Interlocked.Increment(ref busy);
        try
        {
            await Answer(context, path, body);
        }
        finally
        {
            Interlocked.Decrement(ref busy);
        }
    }

    async Task Answer(HttpContext context, string path, string body)
    {
        string name = path.StartsWith(Rest) ? path[Rest.Length..] : path;
        var fault = faults.GetValueOrDefault(name) ?? Mood?.Invoke(name, body) ?? new Fault();
        if (!fault.Lasts)
            Heal(name);
        var (status, text) = fault.Body != null ? (200, fault.Body) : Find(context, name, body);
        if (fault.Until != null)
        {
            Interlocked.Decrement(ref busy);
            try
            {
                await fault.Until.WaitAsync(context.RequestAborted);
            }
            finally
            {
                Interlocked.Increment(ref busy);
            }
        }
        text = fault.Words ?? text;
        byte[] answer = Encoding.UTF8.GetBytes(fault.Twice ? text + text : text);
        context.Response.StatusCode = fault.Status ?? status;
        context.Response.ContentType = path == ReportPath ? "text/html" : "application/json";
        if (answer.Length > 0)
            context.Response.ContentLength = answer.Length;
        int sent = (int)(answer.Length * (fault.Cut ?? 1));
        if (fault.Cut != 0)
            await context.Response.Body.WriteAsync(answer.AsMemory(0, sent));
        if (fault.Cut == null)
        {
            fault.Then?.Invoke(context.Response.StatusCode);
            return;
        }
        await context.Response.Body.FlushAsync();
        context.Abort();
    }

    (int Status, string Text) Find(HttpContext context, string name, string body)
    {
        try
        {
            lock (door)
                return (200, Find(context.Request, name, body));
        }
        catch (Refusal refusal)
        {
            return (
                refusal.Status,
                Write(new { error_code = refusal.Code, msg = refusal.Message })
            );
        }
    }

    string Find(HttpRequest request, string name, string body)
    {
        if (name == "/")
            return "ok";
        if (name == ReportPath)
            return Report(request.Query);
        if (!IsSigned(request, body))
            throw new Refusal(401, 1, "Bad signature");
        var asked =
            JsonNode.Parse(body) as JsonObject ?? throw new Refusal(400, 2, "This is no record");
        var asker = WhoIs((string?)asked["user_id"]);
        // "/player/ID/detail" and "/leaderboard/ID/score" carry what they are about in the path.
        string[] parts = name.Split('/');
        if (parts is [_, var first, var about, var last] && calls.ContainsKey($"/{first}/*/{last}"))
        {
            asked["about"] = Uri.UnescapeDataString(about);
            name = $"/{first}/*/{last}";
        }
        return calls.TryGetValue(name, out var call)
            ? Write(call(asker, asked))
            : throw new Refusal(404, 3, "Not found");
    }

    bool IsSigned(HttpRequest request, string body)
    {
        byte[] expected = HMACSHA256.HashData(
            Encoding.UTF8.GetBytes(Secret),
            Encoding.UTF8.GetBytes(body)
        );
        string given = request.Headers.Authorization.ToString();
        return request.Method == "POST"
            && request.Headers["GameID"] == GameId
            && given.Length == 2 * expected.Length
            && CryptographicOperations.FixedTimeEquals(Convert.FromHexString(given), expected);
    }

    static string Write(object answer) =>
        answer is JsonNode node ? node.ToJsonString() : JsonSerializer.Serialize(answer);

    public void Dispose()
    {
        DropLinks();
        // Those that never get an answer would hold it up.
        Task.Run(async () =>
            {
                using var now = new CancellationTokenSource(0);
                await app.StopAsync(now.Token);
                await app.DisposeAsync();
            })
            .Wait();
    }
}
