namespace Ashbrand.Game.Runner;

/// How the main target drives the finales.
public partial class InfiniteMainTarget
{
    /// Called once, at creation.
    void HearFinales() { }
}
