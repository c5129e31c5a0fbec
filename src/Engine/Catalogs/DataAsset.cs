namespace Ashbrand.Engine;

/// <summary>
/// A shared record of content: one object for each path and process. Its run-time values last until
/// the process ends.
/// </summary>
public abstract class DataAsset
{
    /// <summary>The last part of its path.</summary>
    public string Name { get; internal set; } = "";

    /// <summary>After loading and after every copy.</summary>
    protected internal virtual void OnLoaded() { }

    protected internal virtual void OnUnloaded() { }
}
