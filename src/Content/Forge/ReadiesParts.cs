using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// Makes the models of the next weapon on another thread as soon as its ores lie in their slots: the melt
/// must not stop for them.
public sealed class ReadiesParts : Component
{
    public SwordPartsContainerData? Parts;

    readonly BusListener bus = new();

    protected override void OnCreated() =>
        bus.Hear<OnOreEnterSlotREvent>(message =>
            Ready(message.Slot.swordPartType, message.TargetOre.oreLevel)
        );

    void Ready(SwordPartsType type, int level)
    {
        var part = Parts?.GetPart(type, level, isEpic: false, ignoreSuper: false);
        if (part?.PartTemplate is not { skinnedRendererList: [{ Mesh: { } mesh }, ..] })
            return;
        Task.Run(() => mesh.TriangleCount);
    }
}
