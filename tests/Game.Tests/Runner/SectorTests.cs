/*
 * Tests what a player meets along the road: stretches that open ahead, paired gates, a sharpener
 * area, the end of a sector and the road pieces that move forward. Each test resets the loop,
 * places entities along z, moves the player with SetZ and then plays frames, because contacts and
 * timed steps happen only while frames run. Road.Say sends messages to the code under test, and a
 * BusListener or a counting door records what comes back.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Tests.Runner;

public class SectorTests
{
    /// <summary>One that others can touch.</summary>
    static Entity Solid(string name, float z, Vector3 size)
    {
        var entity = Entity.New(name);
        entity.LocalPosition = new Vector3(0, 0, z);
        entity.Add<Collider>(it => (it.Shape, it.IsSensor) = (new Box { Size = size }, true));
        return entity;
    }

    /// <summary>
    /// The box is one unit long, so the player touches another unit box when their centres are less
    /// than 1 apart.
    /// </summary>
    static Player PlayerAt(float z) => Solid("player", z, Vector3.One).Add<Player>();

    [Fact]
    public void StretchesAreBuiltInTurnAndOpenNearThePlayer()
    {
        Loop.Reset();
        var player = Entity.New("player").Add<Player>();
        // The third group lies just out of reach: 31 units from a player at 0, but 30 once the
        // player stands at 1.
        var groups = new[] { 0, 30, 31 }.Select(Group).ToList();
        var sector = Entity.New("sector").Add<SectorBase>(it => it.chunkGroupList.AddRange(groups));
        foreach (var group in groups)
            group.Entity.SetParent(sector.Entity);
        sector.BuildSector();
        // Building opens nothing at once. The first stretch shows within .21 seconds and the
        // second by .61, which proves that they come in turn.
        Assert.Equal("", Open);
        PlayOn(.21f);
        Assert.Equal("0 ", Open);
        PlayOn(.4f);
        Assert.Equal("0 30 ", Open);
        player.Entity.SetZ(1);
        PlayOn(.2f);
        Assert.Equal("0 30 31 ", Open);

        static ChunkGroupBase Group(int z)
        {
            var entity = Entity.New($"{z}");
            entity.LocalPosition = new Vector3(0, 0, z);
            // The child's name ends in a space, so the joined names in Open read as a list such as
            // "0 30 ".
            Entity.New($"{z} ", entity);
            return entity.Add<ChunkGroupDefault>();
        }
    }

    /// <summary>
    /// Looks at the children, since a group opens by showing what lies below it.
    /// </summary>
    static string Open =>
        string.Concat(
            Scenes
                .All<ChunkGroupBase>()
                .SelectMany(group => group.Entity.Children)
                .Where(child => child.Shown)
                .Select(child => child.Name)
        );

    sealed class CountedDoor : SkillDoor
    {
        /// <summary>
        /// Static, so that both gates of a pair add to one number.
        /// </summary>
        public static int Passed { get; set; }

        protected override void OnDoorTriggered(in Contact contact)
        {
            Passed++;
            base.OnDoorTriggered(contact);
        }

        /// <summary>
        /// Zeroes the shared count on a reset, so the second case of the theory doesn't start with
        /// the passage of the first.
        /// </summary>
        [OnReset]
        static void Clear() => Passed = 0;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APairOfGatesGivesOneOfThem(bool smoothly)
    {
        Loop.Reset();
        var player = PlayerAt(0);
        // Both gates lie in the way, and the player touches them with two colliders.
        player.Entity.Add<Collider>(it => it.IsSensor = true);
        var left = Gate();
        var right = Gate();
        (left.connectedDoor, right.connectedDoor) = (right, left);
        PlayOn(.1f);
        Assert.Equal(0, CountedDoor.Passed);
        // Two gates and two colliders make up to four contacts here, and only one may count. The
        // later step back to 0 and forward again must not add another.
        player.Entity.SetZ(5);
        PlayOn(2);
        player.Entity.SetZ(0);
        PlayOn(.1f);
        player.Entity.SetZ(5);
        PlayOn(.1f);
        Assert.Equal(1, CountedDoor.Passed);
        // With smoothDestroy the right gate has shrunk to nothing by now; without it the scale is
        // untouched.
        Assert.Equal(smoothly ? 0 : 1, right.Entity.LocalScale.X, .001f);

        CountedDoor Gate()
        {
            var entity = Solid("gate", 5, Vector3.One);
            return entity.Add<CountedDoor>(it =>
            {
                // Both gates stand at z 5, and each uses the collider that Solid gave it as its
                // trigger.
                it.smoothDestroy = smoothly;
                it.triggerCollider = entity.Get<Collider>();
            });
        }
    }

    [Fact]
    public void AStretchOfItsOwnKindIsToldToTheBladeOnce()
    {
        Loop.Reset();
        int players = 0;
        int blades = 0;
        int exits = 0;
        var bus = new BusListener();
        bus.Hear<OnSharpenerPlayerTriggerEnterREvent>(_ => players++);
        bus.Hear<OnSharpenerTriggerEnterREvent>(_ => blades++);
        bus.Hear<OnSharpenerTriggerExitREvent>(_ => exits++);

        var player = PlayerAt(-20);
        var blade = Solid("blade", -20, Vector3.One).Add<Slicer>(it => it.isPlayer = true);
        // A helper's bullet lies at 5, inside the stretch, from the start. It must set off none of
        // the three messages and must still be alive at the end.
        var bullet = Solid("bullet", 5, Vector3.One).Add<Slicer>(it => it.isHelper = true);
        var area = Solid("area", 0, Vector3.One);
        area.Add<ChunkGroupSharpener>(it =>
        {
            // The area's own box ends at z .5, so a touch at 5 depends on this length, and 20 is
            // well outside it.
            it.chunkZSize = 10;
            it.boxCollider = area.Get<Collider>();
        });
        PlayOn(.1f);
        Assert.Equal((0, 0, 0), (players, blades, exits));
        // Passes through twice. The player is announced both times, but the blade's enter and exit
        // come only the first time.
        for (int i = 0; i < 2; i++)
        {
            player.Entity.SetZ(5);
            blade.Entity.SetZ(5);
            PlayOn(.1f);
            player.Entity.SetZ(20);
            blade.Entity.SetZ(20);
            PlayOn(.1f);
        }
        Assert.Equal((2, 1, 1), (players, blades, exits));
        Assert.True(bullet.IsAlive());
    }

    /// <summary>
    /// By run, "1,2,5" asks for level 5 and 2 passed doors: nine doors at level 4 aren't enough,
    /// nor is one door at level 5. By sector, "1,5,10" fits level 15 = 10 + 5, but not 12, and not
    /// 5, which is below 10. With a step of 0 level 10 still fits and 11 doesn't, and a negative
    /// step must not break the sum either.
    /// </summary>
    [Theory]
    [InlineData("", "", 1, 0, true)]
    [InlineData("1,2,5", "0", 4, 9, false)]
    [InlineData("1,2,5", "0", 5, 1, false)]
    [InlineData("1,2,5", "0", 5, 2, true)]
    [InlineData("0", "1,5,10", 15, 0, true)]
    [InlineData("0", "1,5,10", 12, 0, false)]
    [InlineData("0", "1,5,10", 5, 0, false)]
    [InlineData("0", "1,0,10", 10, 0, true)]
    [InlineData("0", "1,0,10", 11, 0, false)]
    [InlineData("0", "1,-5,10", 11, 0, false)]
    public void ASectorEndsAtADoorOrInAFinale(
        string byRun,
        string bySector,
        int level,
        int doors,
        bool inFinale
    )
    {
        Loop.Reset();
        var core = Road.AddGame().CoreSaveData;
        (core.IsTutorialComplete, core.TotalSectorLevel) = (true, level - 1);
        var sectors = Entity.New("sectors").Add<SectorManager>();
        sectors.Construct();
        // The first case sets no remote values, so it shows what the defaults do.
        if (byRun != "")
        {
            Remote.Set("v10_enable_sword_level_based", "false");
            Remote.Set("v10_sword_run_based_highscore_settings", byRun);
            Remote.Set("v10_sword_sector_level_based_highscore_settings", bySector);
        }
        Catalog.Template("Finale", () => Entity.New("finale"));
        // IgnoreLevelUp keeps the level at the value set above, while the passed doors still count
        // for the run.
        var passed = Entity.New("passed").Add<SectorDoor>(it => it.IgnoreLevelUp = true);
        for (int i = 0; i < doors; i++)
            Road.Say(new OnSectorDoorTriggeredREvent(passed, SectorTypes.Level, null));

        var title = Entity.New("title").Add<WorldText>();
        var door = Entity.New("door").Add<SectorDoor>(it => it.nameTextField = title);
        Entity
            .New("end")
            .Add<SectorLevelEndController>(it =>
            {
                it.defaultDoor = door;
                it.highScoreHorizontalTemplate = Catalog.Load<Entity>("Finale");
            })
            .Build(SectorTypes.Level);
        // The choice shows in the scene after one frame: either the finale has been spawned or the
        // door is still there.
        Loop.Frame(FrameSeconds);
        Assert.Equal(inFinale, Scenes.Named("finale (Clone)") != null);
        Assert.Equal(!inFinale, door.IsAlive());
        // The title is LEVEL 2 in each door case, from level 4 to level 12, so it doesn't come
        // from TotalSectorLevel.
        Assert.Equal(inFinale ? "" : "LEVEL 2", title.Text);
    }

    [Fact]
    public void TheRoadGoesOnAfterAResetThatStopsItsColours()
    {
        Loop.Reset();
        var player = Entity.New("player").Add<Player>();
        var pieces = new[] { 0, 10, 20 }
            .Select(z =>
            {
                var entity = Entity.New("road");
                entity.LocalPosition = new Vector3(0, 0, z);
                return entity.Add<RoadBase>(it => it.roadTransform = entity);
            })
            .ToList();
        Entity.New("looper").Add<RoadLooper>(it => it.roadList.AddRange(pieces));
        PlayOn(.1f);
        var door = Entity.New("door").Add<SectorDoor>();
        // The two messages follow each other without a frame between them, so the second arrives
        // before the change to the new material can have run its course.
        Road.Say(new OnSectorDoorTriggeredREvent(door, SectorTypes.Level, new Material()));
        Road.Say(new OnReleaseButtonClickedREvent(null));

        player.Entity.SetZ(30);
        PlayOn(3);
        // The rearmost piece moves one length beyond the foremost: 0 becomes 20 + 10 = 30, and
        // after the next step 10 becomes 30 + 10 = 40. The others stay in place.
        Assert.Equal([30f, 10, 20], pieces.Select(piece => piece.Entity.Position.Z));
        player.Entity.SetZ(40);
        PlayOn(3);
        Assert.Equal([30f, 40, 20], pieces.Select(piece => piece.Entity.Position.Z));
    }
}
