using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

// These managers take part in the wiring of a scene like the others, but so far nobody reacts to what
// their lists tell.

public sealed class ScoreManagerEventBindings : BaseEventBindings
{
    public override void BindEvents() { }
}

public sealed class AudioManagerEventBindings : BaseEventBindings
{
    public override void BindEvents() { }
}

public sealed class HapticManagerEventBindings : BaseEventBindings
{
    public override void BindEvents() { }
}
