namespace Ashbrand.Game.Sword;

/// <summary>One level of what grows on a blade.</summary>
public sealed class ImplantDataBase : DataAsset
{
    public string displayName = "";

    /// <summary>Only shown.</summary>
    public float displayPowerValue;

    /// <summary>A share of what the blade is worth.</summary>
    public float increasePowerPercentValue;
    public Material? implantMaterial;

    /// <summary>The blend shape of the models at this level.</summary>
    public int implantBlendLevelIndex;
}

/// <summary>By level; the first one is none.</summary>
public sealed class ImplantDataCatalog : DataAsset
{
    public List<ImplantDataBase> implantDataList = [];
}
