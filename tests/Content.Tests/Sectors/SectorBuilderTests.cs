/*
 * Draws a small sector as text, lets SectorBuilder turn it into chunk groups and checks where
 * targets and end come to stand. The templates are registered first, because the drawing refers to
 * them by catalog path. The player is added before BuildSector, and sixty frames pass before the
 * places are read.
 */
using Ashbrand.Content.Sectors;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Tests.Sectors;

public class SectorBuilderTests
{
    [Fact]
    public void ADrawingBecomesARoad()
    {
        Loop.Reset();
        Catalog.Template("Candle", () => Target("candle", 6));
        Catalog.Template("Barrel", () => Target("barrel", 42));
        Catalog.Template("End", () => Entity.New("end").Add<SectorLevelEndController>().Entity);
        Catalog.Template(
            "Gates",
            () => Entity.New("gates").Add<SkillChunkGroup>(it => it.chunkZSize = 4).Entity
        );
        Catalog.Template(
            "Sector",
            () =>
                new SectorBuilder(
                    "orchard",
                    SectorTypes.Bonus,
                    new(new Dictionary<char, string> { ['c'] = "Candle", ['B'] = "Barrel" })
                    {
                        Change = target => target with { Strength = 0 },
                    }
                )
                    .Targets(
                        """
                        c . .
                        . B .
                        . . c
                        """
                    )
                    .Place("Gates", 3)
                    .Targets(". . B")
                    .End("End")
        );
        Entity.New("player").Add<Player>();
        var sector = Catalog.Load<Entity>("Sector")!.Get<SectorBase>()!.Copy();
        sector.BuildSector();
        for (int i = 0; i < 60; i++)
            Loop.Frame(FrameSeconds);

        // The sector begins 10 ahead of the player.
        var places = sector
            .Entity.AllBelow<SliceTargetBase>()
            .Select(it => (it.myID, it.Entity.Position));
        // A row is 2 deep with its targets in the middle, and columns are .8 apart: the rows stand
        // at 1, 3 and 5 behind the start at 10. The gates placed at 3 add no length, so the next
        // row stands at 7, which gives 17, and the end follows four rows at 8.
        Assert.Equal(
            [
                ("candle", new Vector3(-.8f, 0, 11)),
                ("barrel", new Vector3(0, 0, 13)),
                ("candle", new Vector3(.8f, 0, 15)),
                ("barrel", new Vector3(.8f, 0, 17)),
            ],
            places
        );
        Assert.All(sector.Entity.AllBelow<SliceTargetBase>(), it => Assert.Equal(0, it.strength));
        Assert.Equal(10 + 8, sector.sectorLevelEndController!.Entity.Position.Z, .001f);
    }

    /// <summary>
    /// Leaves the strength alone; the zero checked above is what the legend's Change asks for.
    /// </summary>
    static Entity Target(string name, float health)
    {
        var target = Entity.New(name);
        target.Add<SliceTargetDefault>(it => (it.myID, it.health) = (name, health));
        return target;
    }
}
