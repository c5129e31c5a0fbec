using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Screens;

static class BattlePopups
{
    public static void Register() { }

    public static void Fill(BattleManager battle) { }
}
