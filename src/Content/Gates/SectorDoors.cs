/*
 * Builds the three ends of a sector from one door. BuildEnd puts the door and an empty place for a
 * finale under a root and gives both to the controller, along with two finale templates.
 * BuildFirstEnd takes that same end and adds a finish in front of the door. BuildDoor joins the
 * meshes, title, two curtains and materials under a SectorDoor. Register must come first, since
 * the door's meshes are loaded by path.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Run;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Gates;

/// <summary>
/// What stands at the end of a sector: "Ends/Door" leads on to the next one or gives way to a finale,
/// "Ends/Bonus door" to the road of the new sword; at "Ends/First door" the run is won.
/// </summary>
static class SectorDoors
{
    public const string End = "Ends/Door";
    public const string FirstEnd = "Ends/First door";
    public const string BonusEnd = "Ends/Bonus door";

    const string ColouredPath = "Models/Door/Coloured";
    const string TrimPath = "Models/Door/Trim";

    public static string[] Models => [ColouredPath, TrimPath];

    /// <summary>The first runs end just before the door.</summary>
    const float FinishDistance = 1.2f;

    public static void Register()
    {
        // The door is split into two meshes so that one can take the colour of the road while the
        // gold keeps its own. Each function makes its own DoorModel and takes one half of it.
        MadeOnce.Add(ColouredPath, () => new DoorModel().Coloured.ToMesh("door"));
        MadeOnce.Add(TrimPath, () => new DoorModel().Trim.ToMesh("door's gold"));
        Catalog.Template(End, () => BuildEnd(Finales.Tower.Path, Finales.Corridor.Path).Entity);
        Catalog.Template(FirstEnd, BuildFirstEnd);
        // Both finales are the same road here, so it makes no difference which of the two the
        // controller picks.
        Catalog.Template(
            BonusEnd,
            () => BuildEnd(Finales.NewSwordRoad.Path, Finales.NewSwordRoad.Path).Entity
        );
    }

    /// <summary>
    /// The first path becomes the upright finale and the second the horizontal one. Both have the
    /// same type, so swapped arguments go unnoticed.
    /// </summary>
    static SectorLevelEndController BuildEnd(string climbing, string runningOn)
    {
        var root = Entity.New("End");
        var door = BuildDoor(root);
        var finale = Entity.New("Finale", root);
        return root.Add<SectorLevelEndController>(it =>
        {
            it.defaultDoor = door;
            it.highScoreRoot = finale;
            it.highScoreTemplate = Catalog.Load<Entity>(climbing);
            it.highScoreHorizontalTemplate = Catalog.Load<Entity>(runningOn);
        });
    }

    static Entity BuildFirstEnd()
    {
        var end = BuildEnd(Finales.Tower.Path, Finales.Corridor.Path);
        var finish = Entity.New("Finish", end.defaultDoor!.Entity);
        // Seen from the door, so the finish moves with it. With its depth of .4 it begins 1.4
        // metres before the door, and the door's own trigger only .25 before, so a runner meets
        // the finish first.
        finish.LocalPosition = new Vector3(0, 0, -FinishDistance);
        finish.AddSensor(new Vector3(DoorModel.Opening, 3, .4f));
        finish.Add<HighScoreSwordLevelFinishDoor>();
        return end.Entity;
    }

    static SectorDoor BuildDoor(Entity under)
    {
        var door = Entity.New("Door", under);
        var coloured = door.Show("Coloured", Catalog.Load<Mesh>(ColouredPath)!);
        // The door wears the first level's material to begin with; the setter below holds the same
        // renderer and can give it another from the list.
        coloured.Shared = [RoadLooks.Levels[0]];
        door.Show("Trim", Catalog.Load<Mesh>(TrimPath)!);
        var title = door.Write(
            "",
            new Vector3(0, DoorModel.TitleHeight, DoorModel.TitleDepth),
            1,
            new Vector2(4.7f, 1.1f),
            0x2B2468
        );
        var level = AddCurtain(door, "Level", 0xFFE9A8, 0xFFF6DC);
        var bonus = AddCurtain(door, "Bonus", 0xFFC93A, 0xFFF0B0);
        // Both curtains fill the same opening, so one of them has to start hidden.
        bonus.Shown = false;
        var colours = door.Add<RigidMaterialSetter>(it =>
        {
            it.rendererList = [coloured];
            it.targetMaterialList = RoadLooks.Levels;
        });
        // Finds the two door meshes and the title by itself on the first frame, so it needs no
        // list of them.
        door.Add<FadesNearEye>();
        return door.Add<SectorDoor>(it =>
        {
            it.nameTextField = title;
            it.materialSetter = colours;
            it.roadMaterialList = RoadLooks.Levels;
            // The order counts: the level's curtain is at 0 and the bonus curtain at 1.
            it.doorRootsList = [level, bonus];
            it.bonusRoadMaterial = it.bonusDoorMaterial = RoadLooks.Bonus;
            it.bossRoadMaterial = it.bossDoorMaterial = RoadLooks.Boss;
            it.smoothDestroy = true;
            it.triggerCollider = door.AddSensor(new Vector3(DoorModel.Opening, 4, .5f));
        });
    }

    /// <summary>Light that one runs through.</summary>
    static Entity AddCurtain(Entity door, string name, int colour, int rays)
    {
        const float Height = 3.9f;
        var root = Entity.New(name, door);
        var size = new Vector2(DoorModel.Opening, Height);
        // Lifted by half its height, 1.95, so that its lower edge meets the road.
        var curtain = root.Shine(
            LightKind.Curtain,
            Vector3.UnitY * (Height / 2),
            size,
            colour,
            rays,
            .55f
        );
        curtain.Detail = 11;
        return root;
    }
}
