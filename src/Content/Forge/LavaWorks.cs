using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>The lava boils from the moment when it takes the ores until it is poured.</summary>
public sealed class LavaWorks : Component
{
    public Particles Bubbles = null!;

    readonly BusListener bus = new();

    protected override void OnCreated() => bus.Hear<OnMeltButtonClickedREvent>(_ => Bubbles.Play());
}
