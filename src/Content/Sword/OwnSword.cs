using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>The weapon that the player forged last, to look at.</summary>
static class OwnSword
{
    public static SwordBase? Show(Entity under)
    {
        if (SwordCatalogs.Templates.GetSwordModeTemplate?.Copy(under) is not { } sword)
            return null;
        sword.IsDisplaySword = true;
        sword.DisposeREvents();
        sword.BuildSword(ignoreBuiltEvent: true, useDefault: false, ignoreSuper: true);
        return sword;
    }
}
