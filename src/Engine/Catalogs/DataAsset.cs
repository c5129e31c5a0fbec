namespace Ashbrand.Engine;

/// A shared record of content: one object for each path and process. Its run-time values last until
/// the process ends.
public abstract class DataAsset
{
    /// The last part of its path.
    public string Name { get; internal set; } = "";

    /// After loading and after every copy.
    protected internal virtual void OnLoaded() { }

    protected internal virtual void OnUnloaded() { }
}
