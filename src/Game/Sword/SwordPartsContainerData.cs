namespace Ashbrand.Game.Sword;

/// Every level of every part.
public class SwordPartsContainerData : DataAsset
{
    public List<SwordPartDataBase> swordPartDataList = [];
}
