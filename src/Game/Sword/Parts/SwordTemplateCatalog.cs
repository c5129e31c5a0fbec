using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>The templates that a weapon is assembled on.</summary>
public sealed class SwordTemplateCatalog : DataAsset
{
    public SwordBase? swordTemplate;
    public SwordBase? axeTemplate;

    public SwordBase? GetSwordModeTemplate =>
        SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe) ? axeTemplate : swordTemplate;
}
