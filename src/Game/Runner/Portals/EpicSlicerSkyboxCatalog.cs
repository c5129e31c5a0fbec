/*
 * Maps the weapon of a portal level to the sky that EpicSlicerDoor sends along with the teleport.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Runner;

/// <summary>The sky over the level of each weapon.</summary>
public sealed class EpicSlicerSkyboxCatalog : DataAsset
{
    public Sky? lazerSwordMat;
    public Sky? axeMat;
    public Sky? maceMat;
    public Sky? chainsawMat;
    public Sky? musicMat;

    /// <summary>
    /// Music has no case of its own: it and a type not listed get musicMat. An unassigned sky comes
    /// back as null.
    /// </summary>
    public Sky? SkyOf(EpicSlicerType type) =>
        type switch
        {
            EpicSlicerType.Axe => axeMat,
            EpicSlicerType.LightSaber => lazerSwordMat,
            EpicSlicerType.Mace => maceMat,
            EpicSlicerType.Chainsaw => chainsawMat,
            _ => musicMat,
        };
}
