using Ashbrand.Content.Sectors;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Sectors;

public class SectorTests(ITestOutputHelper output)
{
    public static TheoryData<string> Names => [.. SectorPlan.All.Select(plan => plan.Name)];

    [Fact]
    public void EveryLevelHasARoadAndBossesAndBonusesTheirPlaces()
    {
        for (int level = 1; level < 200; level++)
        {
            var wanted =
                level % 10 == 0 ? SectorTypes.Boss
                : level % 5 == 0 ? SectorTypes.Bonus
                : SectorTypes.Level;
            Assert.Equal((level, wanted), (level, SectorPaths.TypeAt(level)));
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void ASectorHoldsWhatItsPlanSays(string name)
    {
        Loop.Reset();
        GameContent.Register();
        var plan = SectorPlan.All.Single(plan => plan.Name == name);
        var sector = Catalog.Load<Entity>(SectorPaths.PathOf(name))!.Get<SectorBase>()!;
        Assert.True(sector.roadLenght >= plan.Road);

        var things = ThingsOf(sector).ToList();
        Draw(things, sector);
        int Count(TargetClass kindClass) => things.Count(it => it.Kind?.Class == kindClass);
        int Named(string path) => things.Count(it => it.Path == path);
        Assert.Equal(
            (plan.Soft, plan.Firm, plan.Hard, plan.Chests, plan.Posts),
            (
                Count(TargetClass.Soft),
                Count(TargetClass.Firm),
                Count(TargetClass.Hard),
                Count(TargetClass.Chest),
                Count(TargetClass.Post)
            )
        );
        Assert.Equal(
            (plan.Ores, plan.Mends),
            (Named("Pickups/ore") + Named("Pickups/special ore"), Named("Pickups/mend"))
        );
        var gates = sector.chunkGroupList.OfType<SkillChunkGroup>();
        Assert.Equal(
            plan.Gates.Select(gate => gate.Part),
            gates.Select(it => it.skillDoorsList[0].targetSwordType)
        );
        Assert.Equal(
            plan.Places.Contains("wheel"),
            sector.chunkGroupList.Exists(group => group is ChunkGroupSharpener)
        );
        Assert.Equal(plan.Type == SectorTypes.Boss ? 1 : 0, Named("Targets/boss"));

        Assert.All(things, it => Assert.InRange(it.Z, 0, sector.roadLenght));
        Assert.All(
            things.Where(it => it.Kind?.Class == TargetClass.Post),
            it => Assert.True(it.Z > sector.roadLenght * .1f)
        );
        Assert.All(
            things.Where(it => it.Kind?.Class == TargetClass.Hard),
            it => Assert.True(it.Z > sector.roadLenght / 7)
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
