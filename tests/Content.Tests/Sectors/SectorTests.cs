/*
 * Holds the sector plans against three things: the order in which levels use them, the quests and
 * target kinds that depend on that order, and the sectors really built from them. The first tests
 * need only SectorPaths and the plans. The others load templates from the catalog after a reset
 * and read the level text of their chunk groups through ThingsOf, which turns each line into a
 * Thing with its kind and its place along the whole sector.
 */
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
            // Ten is asked before five, since each multiple of ten is one of five too: 20 is a
            // boss, 25 a bonus, 26 a plain level.
            var wanted =
                level % 10 == 0 ? SectorTypes.Boss
                : level % 5 == 0 ? SectorTypes.Bonus
                : SectorTypes.Level;
            Assert.True(
                SectorPaths.TypeAt(level) == wanted,
                $"Level {level} is no {wanted} any more. Give a new road a level of a row that has two."
            );
        }
    }

    /// <summary>Players see at a glance where they are, and it is somewhere else than a moment ago.</summary>
    [Fact]
    public void ARoadComesAgainOnlyAfterTenOthersAndIsLikeNoOther()
    {
        // Each level opens a window of eleven, as 1 to 11 or 2 to 12. With eleven different names
        // in each, a road can return after eleven levels at the earliest.
        for (int level = 1; level < 100; level++)
        {
            var near = Enumerable.Range(level, 11).Select(it => SectorPaths.PlanOf(it).Name);
            Assert.Equal(11, near.Distinct().Count());
        }
        // Levels 16 to 55, with each plan taken once, so that a road that returns isn't compared
        // with itself.
        var turn = Enumerable.Range(16, 40).Select(SectorPaths.PlanOf).Distinct().ToList();
        Assert.True(turn.Count >= 24);
        var levels = turn.Where(plan => plan.Type == SectorTypes.Level).ToList();
        // Moments are compared among plain levels only, kinds and figures among bosses and bonuses
        // as well. Moments and kinds are sorted first, so two roads with the same ones in another
        // order still count as alike; figures keep their order.
        AssertDiffer(levels, plan => string.Join(' ', plan.Moments.Order()));
        AssertDiffer(turn, plan => string.Join(' ', plan.Kinds.Select(kind => kind.Name).Order()));
        AssertDiffer(turn, plan => string.Join(' ', plan.Figures));
    }

    /// <summary>
    /// Distinct drops a repeated part and so makes the first list shorter than the second; they are
    /// equal only if no part comes twice.
    /// </summary>
    static void AssertDiffer(List<SectorPlan> plans, Func<SectorPlan, string> part) =>
        Assert.Equal(plans.Select(part).Distinct(), plans.Select(part));

    /// <summary>A kind that stands on no road is forgotten; one that comes too soon spoils its news.</summary>
    [Fact]
    public void EveryKindIsMetFromItsLevelOn() =>
        Assert.All(
            TargetKinds.All,
            kind =>
                Assert.Equal(
                    kind.FromLevel,
                    Enumerable
                        .Range(1, 55)
                        .First(level =>
                            SectorPaths.PlanOf(level).KindsOf(kind.Class).Contains(kind)
                        )
                )
        );

    /// <summary>What the days ask for: else somebody looks for a log all evening.</summary>
    [Theory]
    [InlineData(QuestType.Log, 6)]
    [InlineData(QuestType.Cactus, 5)]
    [InlineData(QuestType.Luggage, 7)]
    [InlineData(QuestType.Matrushka1, 5)]
    public void NineRoadsHaveEnoughForAQuest(QuestType quest, int count)
    {
        Loop.Reset();
        GameContent.Register();
        // Each road is loaded and counted once; index 0 is level 16 and index 39 is level 55.
        int[] found =
        [
            .. Enumerable
                .Range(16, 40)
                .Select(level =>
                    Load(SectorPaths.PlanOf(level).Name).Count(it => it.Kind?.Quest == quest)
                ),
        ];
        // The forty levels are taken as a circle: a start at index 35 sums 35 to 39 and then 0 to
        // 3. A new row of plans that doesn't come round after forty levels would need another
        // range here.
        for (int level = 0; level < found.Length; level++)
            Assert.True(
                Enumerable.Range(level, 9).Sum(it => found[it % found.Length]) >= count,
                $"Too few from level {16 + level} on."
            );
    }

    static IEnumerable<Thing> Load(string name) =>
        ThingsOf(Catalog.Load<Entity>(SectorPaths.PathOf(name))!.Get<SectorBase>()!);

    [Theory]
    [MemberData(nameof(Names))]
    public void ASectorHoldsWhatItsPlanSays(string name)
    {
        Loop.Reset();
        GameContent.Register();
        var plan = SectorPlan.All.Single(plan => plan.Name == name);
        var template = Catalog.Load<Entity>(SectorPaths.PathOf(name));
        // Asked right after the load, so an error that was only logged while the template was
        // built fails the test too.
        Assert.DoesNotContain(Log.Lines, line => line.Kind == LogKind.Error);
        var sector = template!.Get<SectorBase>()!;
        Assert.True(sector.roadLenght >= plan.Road);

        var things = ThingsOf(sector).ToList();
        // Drawn before the counts are compared, so the road is in the output when one of them
        // fails.
        Draw(things, sector);
        // Things without a kind, such as pickups, have no class here and count for none of the
        // five.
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
        // The order matters as well as the number: gates are compared in the order of the chunk
        // groups, each by the part of its first door.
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
        // Nothing hard stands in the first seventh of the road, no post in its first tenth: on a
        // road of 140 that is up to 20 and 14.
        Assert.All(
            things.Where(it => it.Kind?.Class == TargetClass.Hard),
            it => Assert.True(it.Z > sector.roadLenght / 7)
        );
    }

    sealed record Thing(string Path, TargetKind? Kind, float X, float Z);

    /// <summary>
    /// A group without a creator, or without targets, yields no lines.
    /// </summary>
    static IEnumerable<string> LinesOf(ChunkGroupBase group) =>
        group.sectorObjectCreator?.sliceTargetDataToParentDict.Values.SelectMany(it => it.ValueList)
        ?? [];

    /// <summary>
    /// A line gives its place within its group, so the group's own offset is added: 6 in a group at
    /// 40 is 46 on the road. Kind stays null for paths that TargetKinds doesn't list. The lines are
    /// parsed only as the caller walks the result, and a line that can't be read fails the test
    /// there.
    /// </summary>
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
            // Lanes are .8 apart with the middle at index 3, so an X of -.8 lands at index 2. The
            // letter is the first of the class, a star stands for things without a kind, and of
            // two things in one spot the later is seen. Anything more than three lanes aside would
            // fall outside the array.
            foreach (var thing in things.Where(it => (int)it.Z == row))
                lanes[(int)MathF.Round(thing.X / .8f) + 3] = thing.Kind?.Class.ToString()[0] ?? '*';
            var special = sector.chunkGroupList.Find(group =>
                group is not ChunkGroupDefault && (int)group.Entity.LocalPosition.Z == row
            );
            output.WriteLine($"{row, 4} {string.Join(' ', lanes)} {special?.Entity.Name}");
        }
    }
}
