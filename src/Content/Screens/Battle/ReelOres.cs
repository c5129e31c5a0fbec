using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>Ores as pictures: dozens of them run past in the versus popup.</summary>
static class ReelOres
{
    public static List<OreBase> All =>
        [
            .. Enumerable
                .Range(1, OreModel.HighestLevel)
                .Select(level => Catalog.Load<Entity>(PathOf(level))!.Get<OreBase>()!),
        ];

    static string PathOf(int level) => $"Reels/Ores/{level}";

    public static void Register()
    {
        for (int i = 1; i <= OreModel.HighestLevel; i++)
        {
            int level = i;
            Catalog.Template(PathOf(level), () => Build(level));
        }
    }

    static Entity Build(int level)
    {
        const float Size = 156;
        var ore = Entity.New($"Ore {level}");
        ore.Add<Area>(area => area.Size = new Vector2(Size));
        Kit.Picture(ore, "Picture", Icons.Ore(level), Spot.Middle(0, 6, Size, Size));
        var number = Kit.OreLevel(ore, level, Spot.BottomRight(34, 26, 62, 50));
        ore.Add<OreBase>(it => it.oreLevel = level);
        ore.Add<ShowsOreLevel>(it => it.Number = number);
        return ore;
    }
}

/// <summary>Levels above the last picture have only the number of their own.</summary>
public sealed class ShowsOreLevel : Component
{
    public Label? Number;

    protected override void OnFirstFrame() => Number?.Text = $"{Get<OreBase>()?.oreLevel}";
}
