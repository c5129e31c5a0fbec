using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// Looks after the ores together: while one is carried, those that it would merge with shine, and when
/// there are many, all get smaller.
/// </summary>
public sealed class HeldOre : Component
{
    /// <summary>So many have all the room they need.</summary>
    const float Roomy = 16;
    const float Smallest = .74f;

    OreBase? shown;
    int count;

    /// <summary>The one that the finger holds.</summary>
    public static OreBase? Current =>
        Singleton
            .Get<DragAndDropManager>()
            ?.DragCaster?.CurrentDraggable?.GetTransform()
            .Get<OreBase>();

    protected override void OnFrame()
    {
        if (Singleton.Get<OreController>()?.SpawnedOreList is not { } ores)
            return;
        if (ores.Count != count)
            ShareRoom(ores);
        var held = Current;
        if (held == shown)
            return;
        shown = held;
        foreach (var ore in ores)
            ore.Get<OreLife>()
                ?.ShowWanted(
                    held != null
                        && ore != held
                        && !ore.IgnoreMerge
                        && !ore.isSuperOre
                        && ore.oreLevel == held.oreLevel
                );
    }

    void ShareRoom(List<OreBase> ores)
    {
        count = ores.Count;
        float size = Math.Clamp(MathF.Sqrt(Roomy / Math.Max(count, 1)), Smallest, 1);
        var shape = new Ball { Radius = OreTemplates.Radius * size };
        foreach (var ore in ores)
            ore.Get<OreLife>()?.MakeRoom(size, shape);
    }
}
