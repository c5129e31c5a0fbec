using Ashbrand.Content.Sword;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// Makes the models of the next weapon on another thread as soon as its ores lie in their slots: the melt
/// must not stop for them.
/// </summary>
public sealed class ReadiesParts : Component
{
    readonly BusListener bus = new();

    protected override void OnCreated() =>
        bus.Hear<OnOreEnterSlotREvent>(message =>
            SwordCatalogs.Prepare(message.Slot.swordPartType, message.TargetOre.oreLevel)
        );
}
