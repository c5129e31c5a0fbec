/*
 * Lets callers read the container's part data through a read-only interface.
 */
namespace Ashbrand.Game.Sword;

public sealed partial class SwordPartsContainerData
{
    public IReadOnlyList<SwordPartDataBase> SwordPartDataList => swordPartDataList;
}
