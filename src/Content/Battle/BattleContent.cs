/*
 * Calls the Register method of each class that fights and leagues draw on, so that their catalogue
 * paths are known before a fight loads them; a new class of this kind needs its call here too.
 */
using Ashbrand.Content.Screens;

namespace Ashbrand.Content.Battle;

/// <summary>All that boss fights and leagues show.</summary>
static class BattleContent
{
    public static void Register()
    {
        Arena.Register();
        Crowd.Register();
        FighterBody.Register();
        FighterMotions.Register();
        FighterTemplates.Register();
        FigureTemplates.Register();
        ArmourTemplates.Register();
        BattleLists.Register();
        BossList.Register();
        LeagueLists.Register();
        BattleEffects.Register();
        ElementLooks.Register();
        FeelsHits.Register();
        SeesStars.Register();
        BattleScreen.Register();
        BattlePopups.Register();
        VersusScreen.Register();
    }
}
