namespace Ashbrand.Game.Sword;

/// The templates that a weapon is assembled on.
public sealed class SwordTemplateCatalog : DataAsset
{
    public SwordBase? swordTemplate;
    public SwordBase? axeTemplate;

    public SwordBase? GetSwordModeTemplate =>
        SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe) ? axeTemplate : swordTemplate;
}
