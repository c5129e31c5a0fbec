using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>Ores as pictures: dozens of them run past in the versus popup.</summary>
static class ReelOres
{
    // The streak fills the window of a reel.
    const int Copies = 6;
    const float CopyGap = 18;
    const float CopySize = 118;

    /// <summary>A boss may be one above the best player.</summary>
    const int HighestLevel = SessionStatic.MaxSwordPartLevel + 1;

    public static List<OreBase> All =>
        [
            .. Enumerable
                .Range(1, HighestLevel)
                .Select(level => Catalog.Load<Entity>(PathOf(level))!.Get<OreBase>()!),
        ];

    static string PathOf(int level) => $"Reels/Ores/{level}";

    public static void Register()
    {
        for (int i = 1; i <= HighestLevel; i++)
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
        var picture = Icons.Ore(OreModel.Shown(level));
        var sharp = Kit.Picture(ore, "Picture", picture, Spot.Middle(0, 6, Size, Size)).Entity;
        var streak = Kit.Part(ore, "Streak", Spot.All);
        streak.Shown = false;
        for (int i = 0; i < Copies; i++)
        {
            float up = (i - (Copies - 1) / 2f) * CopyGap;
            Kit.Picture(streak, "Copy", picture, Spot.Middle(0, up, CopySize, CopySize)).Colour =
                Colour.White.Fade(.42f);
        }
        var number = Kit.OreLevel(ore, level, Spot.BottomRight(34, 26, 62, 50));
        ore.Add<OreBase>(it => it.oreLevel = level);
        ore.Add<RunsPast>(it => (it.Number, it.Sharp, it.Streak) = (number, sharp, streak));
        return ore;
    }
}

/// <summary>
/// While its reel turns an ore is only a streak. Levels above the last picture have only the number of
/// their own.
/// </summary>
public sealed class RunsPast : Component
{
    public Label? Number;
    public Entity? Sharp;
    public Entity? Streak;

    protected override void OnFirstFrame()
    {
        bool isTurning = Above<SlotMachineBox>() is { IsSpinning: true };
        Streak?.Shown = isTurning;
        Sharp?.Shown = !isTurning;
        Number?.Entity.Parent?.Shown = !isTurning;
        Number?.Text = $"{Get<OreBase>()?.oreLevel}";
    }
}
