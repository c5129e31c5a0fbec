using Ashbrand.Content.Targets;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Roads;

/// <summary>
/// A stretch of soft targets that cost the sword nothing: behind portals and beyond the finale.
/// </summary>
static class RoadOfSofts
{
    /// <summary>What makes the targets of such a road worth more and more.</summary>
    public enum Riches
    {
        None,

        /// <summary>The prizes won so far.</summary>
        Prizes,

        /// <summary>The level, for who goes through portals.</summary>
        Portals,
    }

    public static ChunkGroupDefault Build(
        Entity under,
        int count,
        Figure figure,
        float spacing,
        int mostLevel,
        Riches riches = Riches.None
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
        var templates = kinds.ToDictionary(Legend.LetterOf, kind => PathOf(kind, riches));
        var text = new LevelText(templates) { Change = CostNothing };
        return TargetStretch.Build<ChunkGroupDefault>(under, text, road.ToString(), RowLength);
    }

    static string PathOf(TargetKind kind, Riches riches)
    {
        string path = $"{kind.Path}/{riches}";
        if (riches == Riches.None)
            return kind.Path;
        if (!Catalog.Has(path))
            Catalog.Template(path, () => Build(kind, riches));
        return path;
    }

    static Entity Build(TargetKind kind, Riches riches)
    {
        var target = TargetBuilder.Build(kind);
        var worth = target.Get<SliceTargetBase>()!;
        worth.isHighScoreObject = riches == Riches.Prizes;
        worth.isEpicSliceObject = riches == Riches.Portals;
        return target;
    }

    public static SliceTargetSpawnData CostNothing(SliceTargetSpawnData target) =>
        target with
        {
            Strength = 0,
            EnableMaxStr = true,
            MaxStrValue = 0,
        };
}
