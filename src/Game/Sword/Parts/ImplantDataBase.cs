namespace Ashbrand.Game.Sword;

/// One level of what grows on a blade.
public sealed class ImplantDataBase : DataAsset
{
    public string displayName = "";

    /// Only shown.
    public float displayPowerValue;

    /// A share of what the blade is worth.
    public float increasePowerPercentValue;
    public Material? implantMaterial;

    /// The blend shape of the models at this level.
    public int implantBlendLevelIndex;
}

/// By level; the first one is none.
public sealed class ImplantDataCatalog : DataAsset
{
    public List<ImplantDataBase> implantDataList = [];
}
