using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>What gates call the tracks of the gun.</summary>
public sealed class UpgradeDoorDescriptions : DataAsset
{
    public SerializedDictionary<UpgradeType, string> descriptionDict = [];

    public string GetDescription(UpgradeType type) => descriptionDict.GetValueOrDefault(type, "");
}
