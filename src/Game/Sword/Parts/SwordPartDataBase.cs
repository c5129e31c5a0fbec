using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>One level of one part: what it is worth and how it looks.</summary>
public abstract class SwordPartDataBase : DataAsset
{
    /// <summary>9999 stands for an equipped super ore.</summary>
    public int partLevel;
    public float partValue;

    /// <summary>0 leaves the axe with the value of the sword.</summary>
    public float axePartValue;

    /// <summary>Found by name only: no growth leads to it.</summary>
    public bool isEpic;
    public SwordPartsType targetPartType;
    public SwordPartBase? partTemplate;

    /// <summary>Without one the axe looks like the sword.</summary>
    public SwordPartBase? axePartTemplate;
    public string displayName = "";

    /// <summary>Every part but the blade adds so much power with each of its levels.</summary>
    public float additionalPowerValue = .1f;

    static bool IsAxe => SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);

    public float PartValue => IsAxe && axePartValue > 0 ? axePartValue : partValue;

    public SwordPartBase? PartTemplate => (IsAxe ? axePartTemplate : null) ?? partTemplate;
}
