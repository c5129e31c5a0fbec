using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>The fighters as figures that only stand there: each in his own stance.</summary>
static class FigureTemplates
{
    const float RollToViewer = -58;

    public static BattleArmorSlotManager Hero => Load(FighterBody.Hero);

    public static List<string> BossPaths => [.. FighterBody.Bosses.Select(PathOf)];

    static BattleArmorSlotManager Load(FighterBody body) =>
        Catalog.Load<Entity>(PathOf(body))!.Get<BattleArmorSlotManager>()!;

    static string PathOf(FighterBody body) => $"Figures/{body.Name}";

    public static void Register()
    {
        Catalog.Template(PathOf(FighterBody.Hero), () => Build(FighterBody.Hero));
        foreach (var boss in FighterBody.Bosses)
            Catalog.Template(PathOf(boss), () => Build(boss));
    }

    static Entity Build(FighterBody body)
    {
        var root = Entity.New(body.Name);
        root.LocalScale = new Vector3(body.Plan.Size);
        // Towards the other one.
        root.LocalAngles = new Vector3(0, -18 * body.Side, 0);
        var figure = new Figure(body, root, body.Stance);
        figure.Hold(root.Add<BattleSword>(), RollToViewer);
        root.Add<Breathes>(it => it.Joints = figure.Chest);
        return root;
    }
}
