using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

public sealed partial class MergeUI
{
    /// <summary>Pays and raises the price; the ore comes from elsewhere.</summary>
    public void PurchaseOreWithoutOre() => Buy(ignoreOre: true);
}

public sealed partial class SwordModeButton
{
    /// <summary>For content that chooses the weapon without the row of buttons.</summary>
    public void ChangeButtonMode()
    {
        GameModeHelper.ChangeTargetGameMode(targetGameMode);
        SwordModeHelper.ChangeSwordMode(targetSwordMode);
    }
}
