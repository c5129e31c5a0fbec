using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// While an ore is carried, those that it would merge with shine.
public sealed class HeldOre : Component
{
    OreBase? shown;

    /// The one that the finger holds.
    public static OreBase? Current =>
        Singleton
            .Get<DragAndDropManager>()
            ?.DragCaster?.CurrentDraggable?.GetTransform()
            .Get<OreBase>();

    protected override void OnFrame()
    {
        var held = Current;
        if (held == shown)
            return;
        shown = held;
        foreach (var ore in Singleton.Get<OreController>()?.SpawnedOreList ?? [])
            ore.Get<OreLife>()
                ?.ShowWanted(
                    held != null
                        && ore != held
                        && !ore.IgnoreMerge
                        && !ore.isSuperOre
                        && ore.oreLevel == held.oreLevel
                );
    }
}
