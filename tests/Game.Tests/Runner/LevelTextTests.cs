/*
 * Checks the text lines that describe what stands in a level: reading them, writing them and
 * turning them into entities. Creator resets the loop, registers the templates that the lines name
 * and hands its lines to a SectorObjectCreator; Made returns the entities created from them. A
 * candle is a target to be sliced, a tree is mere scenery, and the two are created at a different
 * pace.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Runner;

public class LevelTextTests
{
    /// <summary>
    /// The parts are split by "&amp;": template name, then position, angles and scale, then the
    /// values joined by "*". Among the values the first says whether it is a slice target, followed
    /// by health 6, strength 2 and reward 3; 0.25 is the additional multiplier, 2.5 the percent
    /// value and the last one the ID.
    /// </summary>
    const string Candle =
        "Candle&(1.00000,0.50000,-2.00000)*(0.00000,90.00000,0.00000)*(1.00000,1.00000,1.00000)"
        + "&1*6*2*3*1*39*1*13*1*333*0.25*0*0*0*1*1*0*0*2.5*candle";

    static SectorObjectCreator Creator(params string[] lines)
    {
        Loop.Reset();
        Catalog.Template(
            "Candle",
            () =>
            {
                var candle = Entity.New("candle");
                candle.LocalScale = new Vector3(2);
                candle.Add<SliceTargetDefault>();
                return candle;
            }
        );
        Catalog.Template("Tree", () => Entity.New("tree"));
        // A catalog entry that is no entity, for the line that names it by mistake.
        Catalog.Add("Sound", () => new SoundClip("hit", [], 44100, 1));
        var group = Entity.New("group");
        var creator = group.Add<SectorObjectCreator>();
        // The key is the parent under which the lines' entities are put. It is the group's first
        // child, and Made relies on that.
        creator.sliceTargetDataToParentDict[Entity.New("things", group)] = new()
        {
            ValueList = [.. lines],
        };
        return creator;
    }

    static IReadOnlyList<Entity> Made(SectorObjectCreator creator) =>
        creator.Entity.Children[0].Children;

    [Fact]
    public void SaysWhereATargetStandsAndWhatItIs()
    {
        Creator();
        Assert.True(SectorObjectData.TryGetValues(Candle, out _, out var place, out var candle));
        Assert.Equal(new Vector3(1, .5f, -2), place.Position);
        Assert.Equal((6, 2, 3), (candle.Health, candle.Strength, candle.Reward));
        Assert.Equal((.25f, 2.5f), (candle.AdditionalMultiplier, candle.PercentValue));
        Assert.Equal("candle", candle.MyID);
        // Writing the values that were read gives the same text back, so a line survives a round
        // trip unchanged.
        Assert.Equal(Candle, new SectorObjectData("Candle", place, candle).EncodedValue);
    }

    [Fact]
    public void IsWrittenFromWhatStandsThere()
    {
        Creator();
        var placed = Entity.New("placed");
        placed.LocalPosition = new Vector3(0, 0, 5);
        placed.Add<SliceTargetDefault>(it => (it.health, it.strength, it.myID) = (12.4f, 4, "jug"));
        string line = new SectorObjectData("Candle", placed).EncodedValue;
        Assert.True(SectorObjectData.TryGetValues(line, out _, out var place, out var jug));
        Assert.Equal(new Vector3(0, 0, 5), place.Position);
        Assert.True(jug.IsSliceTarget);
        // Health goes into the line as a whole number, so 12.4 comes back as 12.
        Assert.Equal((12, 4, "jug"), (jug.Health, jug.Strength, jug.MyID));
    }

    [Fact]
    public void BecomesThingsOneTargetAtATime()
    {
        // The replacement is case-sensitive and leaves the ID "candle" alone; the changed flag
        // makes the tree no slice target.
        string tree = Candle.Replace("Candle", "Tree").Replace("&1*", "&0*");
        var creator = Creator(tree, tree, Candle, Candle);
        creator.Initialize(0);
        // Both trees and the first candle come at once; the second candle has to wait for the next
        // frame.
        Assert.Equal(3, Made(creator).Count);
        Loop.Frame(FrameSeconds);
        Assert.Equal(4, Made(creator).Count);

        var candle = Made(creator)[2];
        Assert.Equal(new Vector3(1, .5f, -2), candle.LocalPosition);
        Assert.Equal(90, candle.LocalAngles.Y, .01f);
        Assert.NotEqual(new Vector3(2), candle.LocalScale);
        Play(.3f);
        // The full size is the template's 2, although the line's own scale is 1.
        Assert.Equal(new Vector3(2), candle.LocalScale);
        // A quarter more than written, rounded.
        Assert.Equal(8, candle.Get<SliceTargetBase>()!.health);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GrowsOutOfTheRoadToItsFullSize(bool canBeSeenBefore)
    {
        var creator = Creator(Candle, Candle);
        Entity.New("player").Add<Player>(it => it.On = false);
        creator
            .Entity.Add<ChunkGroupDefault>(it =>
            {
                it.sectorObjectCreator = creator;
                // Full size must be reached with and without the opening animation.
                it.ignoreOpeningAnim = canBeSeenBefore;
            })
            .Build();
        Play(.5f);
        Assert.All(Made(creator), candle => Assert.Equal(new Vector3(2), candle.LocalScale));
    }

    /// <summary>Whatever a line says, the next one is read.</summary>
    [Theory]
    [InlineData("Candle")]
    [InlineData("Candle&(1,2,3)&1*6")]
    [InlineData("Sound&(0,0,0)*(0,0,0)*(1,1,1)&")]
    [InlineData("Nowhere&")]
    [InlineData("../Candle&")]
    [InlineData("/Candle&")]
    public void ALineWithoutSenseIsSkipped(string start)
    {
        // A start ending in "&" gets all that follows the first "&" of the good line, so it fails
        // for its beginning; the others are used as they are, too short to read.
        string line = start.EndsWith('&') ? start + Candle[(Candle.IndexOf('&') + 1)..] : start;
        // The second line fails too, since health must be a whole number. That makes two errors
        // and one candle.
        var creator = Creator(line, Candle.Replace("*6*", "*6.5*"), Candle);
        creator.Initialize(0);
        // No frame has passed, so the bad lines have not used up the turn of the one good target.
        Assert.Single(Made(creator));
        Assert.Equal(2, Log.Errors.Count());
    }
}
