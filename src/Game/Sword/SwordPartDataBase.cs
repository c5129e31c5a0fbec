namespace Ashbrand.Game.Sword;

/// One level of one part.
public class SwordPartDataBase : DataAsset
{
    public int partLevel;
    public SwordPartsType targetPartType;
}
