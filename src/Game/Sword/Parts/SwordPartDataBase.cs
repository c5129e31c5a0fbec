namespace Ashbrand.Game.Sword;

/// One level of one part: what it is worth and how it looks.
public abstract class SwordPartDataBase : DataAsset
{
    /// 9999 stands for an equipped super ore.
    public int partLevel;
    public float partValue;

    /// 0 leaves the axe with the value of the sword.
    public float axePartValue;

    /// Found by name only: no growth leads to it.
    public bool isEpic;
    public SwordPartsType targetPartType;
    public SwordPartBase? partTemplate;

    /// Without one the axe looks like the sword.
    public SwordPartBase? axePartTemplate;
    public string displayName = "";

    /// Every part but the blade adds so much power with each of its levels.
    public float additionalPowerValue = .1f;

    static bool IsAxe => SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);

    public float PartValue => IsAxe && axePartValue > 0 ? axePartValue : partValue;

    public SwordPartBase? PartTemplate => (IsAxe ? axePartTemplate : null) ?? partTemplate;
}
