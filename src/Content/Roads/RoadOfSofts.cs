using Ashbrand.Content.Targets;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Roads;

/// <summary>
/// A stretch of soft targets that cost the sword nothing: behind portals and beyond the finale.
/// </summary>
static class RoadOfSofts
{
    public static ChunkGroupDefault Build(
        Entity under,
        int count,
        Figure figure,
        float spacing,
        int mostLevel
    )
    {
        const float RowLength = 1;
        var kinds = TargetKinds
            .All.Where(kind => kind.Class == TargetClass.Soft && kind.FromLevel <= mostLevel)
            .ToList();
        var places = Figures.Lay(figure, count, isMirrored: false);
        float rows = places[^1].Row;
        var road = new RoadDrawing((int)MathF.Ceiling(count * spacing) + 1);
        for (int i = 0; i < count; i++)
        {
            // Four of a kind make a phrase.
            var kind = kinds[i / 4 % kinds.Count];
            int row = (int)MathF.Round(places[i].Row / MathF.Max(rows, 1) * (road.Rows - 1));
            road.Put(row, places[i].Lane, Legend.LetterOf(kind));
        }
        var text = new LevelText(Legend.Templates) { Change = CostNothing };
        return TargetStretch.Build<ChunkGroupDefault>(under, text, road.ToString(), RowLength);
    }

    public static SliceTargetSpawnData CostNothing(SliceTargetSpawnData target) =>
        target with
        {
            Strength = 0,
            EnableMaxStr = true,
            MaxStrValue = 0,
        };
}
