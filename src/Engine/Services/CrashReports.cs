/*
 * Holds breadcrumbs and keys in memory, where a non-fatal failure is just another breadcrumb and
 * the flag and user id are stored without changing what is recorded.
 */
namespace Ashbrand.Engine;

/// <summary>Keeps what happened before a crash.</summary>
public interface ICrashReports
{
    bool IsReady { get; }
    bool Collects { get; set; }
    string UserId { get; set; }
    void Breadcrumb(string text);
    void Key(string key, string value);
    void NonFatal(string text);
}

public sealed class LocalCrashReports : ICrashReports
{
    const int Kept = 200;
    readonly Queue<string> breadcrumbs = new();

    public IEnumerable<string> Breadcrumbs => breadcrumbs;
    public Dictionary<string, string> Keys { get; } = [];
    public bool IsReady => true;
    public bool Collects { get; set; }
    public string UserId { get; set; } = "";

    public void Breadcrumb(string text)
    {
        // At 200 the oldest goes first, so the 201st text pushes out the first.
        if (breadcrumbs.Count == Kept)
            breadcrumbs.Dequeue();
        breadcrumbs.Enqueue(text);
    }

    /// <summary>
    /// A key set again keeps only its last value.
    /// </summary>
    public void Key(string key, string value) => Keys[key] = value;

    public void NonFatal(string text) => Breadcrumb(text);
}
