/*
 * Puts the sector manager's last door material into slot 0 of each listed renderer that has a
 * slot, .2 seconds after the first frame. Without a manager or a material nothing changes, and
 * there is no second try.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Wears what the sides of the road wear. Nobody calls it.</summary>
public sealed class RoadMaterialCopier : Component
{
    const float SecondsToCopy = .2f;

    public List<Renderer> renderers = [];

    protected override void OnFirstFrame() => Later(SecondsToCopy, Copy);

    void Copy()
    {
        if (Singleton.Get<SectorManager>()?.LastDoorMaterial is not { } material)
            return;
        foreach (var renderer in renderers)
            if (renderer.Shared.Count > 0)
                renderer.Shared[0] = material;
    }
}
