/*
 * Registers figures without fighting parts: the hero in his stance, as winner and as loser, and
 * each boss in his own. Build poses the figure, puts a sword in its hand and lets it breathe. The
 * properties return the slot manager, through which armour can be reached.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>The fighters as figures that only stand there: each in his own stance.</summary>
static class FigureTemplates
{
    /// <summary>
    /// Used for bosses too, unlike in the arena, where they hold the blade unrolled.
    /// </summary>
    const float RollToViewer = -58;

    const string WinnerPath = "Figures/Winner";
    const string LoserPath = "Figures/Loser";

    public static BattleArmorSlotManager Hero => Load(PathOf(FighterBody.Hero));
    public static BattleArmorSlotManager Winner => Load(WinnerPath);
    public static BattleArmorSlotManager Loser => Load(LoserPath);

    public static List<string> BossPaths => [.. FighterBody.Bosses.Select(PathOf)];

    static BattleArmorSlotManager Load(string path) =>
        Catalog.Load<Entity>(path)!.Get<BattleArmorSlotManager>()!;

    static string PathOf(FighterBody body) => $"Figures/{body.Name}";

    public static void Register()
    {
        var hero = FighterBody.Hero;
        Catalog.Template(PathOf(hero), () => Build(hero, hero.Stance));
        Catalog.Template(WinnerPath, () => Build(hero, Poses.Win));
        Catalog.Template(LoserPath, () => Build(hero, Poses.Exhausted));
        foreach (var boss in FighterBody.Bosses)
            Catalog.Template(PathOf(boss), () => Build(boss, boss.Stance));
    }

    static Entity Build(FighterBody body, Pose pose)
    {
        var root = Entity.New(body.Name);
        root.LocalScale = new Vector3(body.Plan.Size);
        // Towards the other one.
        root.LocalAngles = new Vector3(0, -18 * body.Side, 0);
        var figure = new Figure(body, root, pose);
        figure.Hold(root.Add<BattleSword>(), RollToViewer);
        // After the figure is posed, because Breathes keeps the rotations it finds as its rests.
        root.Add<Breathes>(it => it.Joints = figure.Chest);
        return root;
    }
}
