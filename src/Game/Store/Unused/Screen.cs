/*
 * Lets others read the cosmetic that a StoreItemButton holds.
 */
namespace Ashbrand.Game.Store;

public sealed partial class StoreItemButton
{
    public CosmeticData Item => item;
}
