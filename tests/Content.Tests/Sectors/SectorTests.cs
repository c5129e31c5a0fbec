using Ashbrand.Content.Sectors;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Runner;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Sectors;

public class SectorTests(ITestOutputHelper output)
{
    /// <summary>Road, targets of each class, pickups and gates, as the game was balanced with.</summary>
    [Theory]
    [InlineData("Lane", 130, "36 soft, 1 mend, Power")]
    [InlineData("Market", 150, "34 soft, 6 firm, 1 chest, 2 ore, 1 mend, Power")]
    [InlineData(
        "Garden",
        160,
        "32 soft, 10 firm, 1 chest, 2 post, 2 ore, 1 mend, Durability, Power"
    )]
    [InlineData(
        "Cellar",
        191,
        "32 soft, 12 firm, 1 hard, 1 chest, 6 post, 3 ore, 1 mend, Power, Durability"
    )]
    [InlineData(
        "Workshop",
        201,
        "32 soft, 13 firm, 3 hard, 1 chest, 9 post, 3 ore, Length, Durability, wheel"
    )]
    [InlineData(
        "Bakery",
        189,
        "28 soft, 12 firm, 5 hard, 1 chest, 8 post, 3 ore, Power, Durability, wheel"
    )]
    [InlineData(
        "Harbour",
        186,
        "28 soft, 15 firm, 5 hard, 1 chest, 10 post, 3 ore, Width, Durability, wheel, portal 12"
    )]
    [InlineData(
        "Orchard",
        206,
        "30 soft, 16 firm, 7 hard, 1 chest, 12 post, 3 ore, Power, Durability, wheel"
    )]
    [InlineData(
        "Carnival",
        211,
        "34 soft, 16 firm, 7 hard, 2 chest, 14 post, 3 ore, Length, Durability, wheel"
    )]
    [InlineData(
        "Quarry",
        185,
        "24 soft, 16 firm, 8 hard, 1 chest, 11 post, 3 ore, Power, Durability, wheel"
    )]
    [InlineData(
        "Festival",
        192,
        "34 soft, 12 firm, 4 hard, 2 chest, 10 post, 3 ore, Width, Durability, wheel"
    )]
    [InlineData(
        "Causeway",
        185,
        "22 soft, 14 firm, 5 hard, 1 chest, 9 post, 3 ore, Speed, Durability, wheel, portal 14"
    )]
    [InlineData(
        "Foundry",
        188,
        "20 soft, 14 firm, 12 hard, 1 chest, 7 post, 3 ore, Durability, Power, wheel"
    )]
    [InlineData(
        "Terrace",
        191,
        "26 soft, 20 firm, 7 hard, 1 chest, 11 post, 3 ore, Power, Durability, wheel"
    )]
    [InlineData("Boss", 130, "16 soft, 8 firm, 2 hard, 1 chest, 7 post, 3 ore, Durability, boss")]
    [InlineData("Bonus", 300, "70 soft, 20 firm, 6 hard, 4 chest, 6 ore")]
    [InlineData("Parade", 300, "74 soft, 22 firm, 8 hard, 5 chest, 6 ore")]
    [InlineData("Fountain", 310, "80 soft, 24 firm, 8 hard, 6 chest, 7 ore")]
    [InlineData("Arena", 140, "18 soft, 9 firm, 3 hard, 1 chest, 6 post, 3 ore, Power, boss")]
    [InlineData(
        "Throne",
        150,
        "20 soft, 10 firm, 4 hard, 1 chest, 9 post, 3 ore, Length, wheel, boss"
    )]
    [InlineData(
        "Bazaar",
        191,
        "30 soft, 16 firm, 6 hard, 2 chest, 11 post, 3 ore, Durability, Length, wheel"
    )]
    [InlineData(
        "Canal",
        185,
        "26 soft, 16 firm, 7 hard, 1 chest, 8 post, 3 ore, Power, Durability, wheel"
    )]
    [InlineData(
        "Bastion",
        192,
        "22 soft, 18 firm, 11 hard, 1 chest, 8 post, 3 ore, Durability, Power, wheel"
    )]
    [InlineData(
        "Plateau",
        194,
        "30 soft, 16 firm, 7 hard, 2 chest, 10 post, 3 ore, Power, Width, wheel"
    )]
    public void ASectorHoldsWhatTheBalanceAsks(string name, int road, string content)
    {
        Loop.Reset();
        GameContent.Register();
        var sector = Catalog.Load<Entity>(SectorPaths.PathOf(name))!.Get<SectorBase>()!;
        Assert.Equal(road, sector.roadLenght, .01f);

        var things = ThingsOf(sector).ToList();
        int Count(TargetClass kindClass) => things.Count(it => it.Kind?.Class == kindClass);
        int Named(string path) => things.Count(it => it.Path == path);
        var found = new List<string>();
        void Add(int count, string what)
        {
            if (count > 0)
                found.Add($"{count} {what}");
        }
        Add(Count(TargetClass.Soft), "soft");
        Add(Count(TargetClass.Firm), "firm");
        Add(Count(TargetClass.Hard), "hard");
        Add(Count(TargetClass.Chest), "chest");
        Add(Count(TargetClass.Post), "post");
        Add(Named("Pickups/ore") + Named("Pickups/special ore"), "ore");
        Add(Named("Pickups/mend"), "mend");
        foreach (var group in sector.chunkGroupList)
        {
            if (group is SkillChunkGroup gates)
                found.Add($"{gates.skillDoorsList[0].targetSwordType}");
            if (group is ChunkGroupSharpener)
                found.Add("wheel");
        }
        if (Named("Targets/boss") == 1)
            found.Add("boss");
        if (sector.Entity.Below<Content.Gates.PortalOfTheLevel>(hidden: true) is { } portal)
        {
            var level = portal.Doors[0].Get<EpicSlicerDoor>()!.epicSlicerLevel!;
            found.Add($"portal {level.chunkGroupList.Sum(group => LinesOf(group).Count())}");
        }
        Draw(things, sector);
        Assert.Equal(content, string.Join(", ", found));

        Assert.All(things, it => Assert.InRange(it.Z, 0, road));
        Assert.All(
            things.Where(it => it.Kind?.Class == TargetClass.Post),
            it => Assert.True(it.Z > road * .1f)
        );
        Assert.All(
            things.Where(it => it.Kind?.Class == TargetClass.Hard),
            it => Assert.True(it.Z > road / 7f)
        );
        Assert.DoesNotContain(Log.Lines, line => line.Kind == LogKind.Error);
    }

    sealed record Thing(string Path, TargetKind? Kind, float X, float Z);

    static IEnumerable<string> LinesOf(ChunkGroupBase group) =>
        group.sectorObjectCreator?.sliceTargetDataToParentDict.Values.SelectMany(it => it.ValueList)
        ?? [];

    static IEnumerable<Thing> ThingsOf(SectorBase sector)
    {
        foreach (var group in sector.chunkGroupList)
        foreach (string line in LinesOf(group))
        {
            Assert.True(SectorObjectData.TryGetValues(line, out _, out var place, out _));
            string path = line.Split('&')[0];
            float z = place.Position.Z + group.Entity.LocalPosition.Z;
            var kind = TargetKinds.All.FirstOrDefault(kind => kind.Path == path);
            yield return new Thing(path, kind, place.Position.X, z);
        }
    }

    /// <summary>The road from above, for whoever reads the result.</summary>
    void Draw(List<Thing> things, SectorBase sector)
    {
        for (int row = 0; row <= sector.roadLenght; row++)
        {
            var lanes = Enumerable.Repeat('.', 7).ToArray();
            foreach (var thing in things.Where(it => (int)it.Z == row))
                lanes[(int)MathF.Round(thing.X / .8f) + 3] = thing.Kind?.Class.ToString()[0] ?? '*';
            var special = sector.chunkGroupList.Find(group =>
                group is not ChunkGroupDefault && (int)group.Entity.LocalPosition.Z == row
            );
            output.WriteLine($"{row, 4} {string.Join(' ', lanes)} {special?.Entity.Name}");
        }
    }
}
