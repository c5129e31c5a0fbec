/*
 * Puts the melt board together: colliders that hold the ores, the ore controllers, the weapon
 * above the bowl, dragging and the melt itself. All of it happens once, in the constructor, whose
 * order matters because later steps take what earlier ones made. The halls come first, since the
 * weapon, the melt and the departure read them; the merge controller comes before the dragging and
 * the departure, which need it. The methods place things by BoardPlan, so a changed measure there
 * moves walls, spawner and weapon together. Afterwards the components carry on by themselves, and
 * callers reach the board through Dragging.
 */
using Ashbrand.Content.Scenes;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>The melt board with all that works on it.</summary>
sealed class ForgeBoard
{
    const float WallHeight = 14;
    const float WallThickness = 2;

    /// <summary>
    /// Goes to the merge controller as its blackMaterial, though the colour is a dark violet.
    /// </summary>
    static readonly Material outline = new() { Bleach = 1, Colour = Colour.Of(0x35235E) };

    /// <summary>
    /// One hall for each weapon mode, filled before anything else in the constructor. Looking up a
    /// mode that has no hall would throw.
    /// </summary>
    readonly Dictionary<SwordModeTypes, ForgeHall> halls = [];

    public DragAndDropManager Dragging { get; }

    /// <summary>
    /// `eye` is where the board is looked at from; the interface goes when the melt begins.
    /// </summary>
    public ForgeBoard(Entity eye, Entity canvas)
    {
        foreach (var weapon in Enum.GetValues<SwordModeTypes>())
            halls[weapon] = new ForgeHall(weapon);
        var slots = Enum.GetValues<SwordPartsType>().Select(Slots.Of).ToList();
        var superSlot = Slots.Super();
        var ores = Entity.New("Ores");
        var floor = AddTable();
        AddBowlWalls();
        AddOres(ores);
        var merge = AddWeapon(eye, slots, superSlot);
        Dragging = AddDragging(eye, merge);
        AddMelt();
        Entity.New("Held ore").Add<HeldOre>();
        Entity.New("Level wave").Add<LevelWave>();
        Entity.New("Next weapon").Add<ReadiesParts>();
        Entity
            .New("Departure")
            .Add<BoardSinks>(it =>
            {
                it.Floor = floor;
                it.Ores = ores;
                it.Interface = canvas;
                // The boards of all halls sink, not just the one of the current weapon, so nothing
                // here has to know which mode is on.
                it.Sinking = [.. halls.Values.Select(hall => hall.Board)];
                it.Slots = [.. slots, superSlot];
                // AddWeapon has set both stands by now, which is why neither can be null here.
                it.Weapons = [merge.mergeSwordSpawnRoot!, merge.mergeGunSpawnRoot!];
            });
    }

    // ---- what ores touch ----

    /// <summary>A floor, and walls that no throw gets over.</summary>
    static Entity AddTable()
    {
        const float Out = WallThickness / 2;
        // From the table's middle to the middle of a wall whose inner face is at the rim: 2.65 + 1
        // = 3.65 across and 2.375 + 1 = 3.375 in depth. Walls are thick and reach out from the
        // play area, so a change of WallThickness leaves the inner faces where they are.
        float width = BoardPlan.TableWidth / 2 + Out;
        float depth = BoardPlan.TableDepth / 2 + Out;
        var table = Entity.New("Table walls");
        table.LocalPosition = BoardPlan.Table;
        // The middle is half a thickness down, so the upper face is level with BoardPlan.Table.
        Wall(table, new(0, -Out, 0), new(2 * width, WallThickness, 2 * depth));
        var side = new Vector3(WallThickness, WallHeight, 2 * depth);
        // Moved in by SideRoom, the inner face is at 2.51 from the middle. BoardPlan.Nearest keeps
        // ores of radius .5 within 2.01, which is just this wall less the radius, so both have to
        // use the same rooms.
        Wall(table, new(BoardPlan.SideRoom - width, 0, 0), side);
        Wall(table, new(width - BoardPlan.SideRoom, 0, 0), side);
        var end = new Vector3(2 * width, WallHeight, WallThickness);
        // The front wall alone takes FrontRoom: its inner face is at -1.735, while the one at the
        // back stays on the rim at 2.375.
        Wall(table, new(0, 0, BoardPlan.FrontRoom - depth), end);
        Wall(table, new(0, 0, depth), end);
        return table;
    }

    static void AddBowlWalls()
    {
        const int Sides = 8;
        const float Radius = 1.75f;
        var bowl = Entity.New("Bowl walls");
        bowl.LocalPosition = BoardPlan.InHall(0, ForgeHall.BowlPlace.Y, 0);
        // The sizes below are in the hall's own measure, and this scale shrinks them as InHall
        // does with places.
        bowl.LocalScale = new Vector3(BoardPlan.HallScale);
        Wall(bowl, new(0, -.2f, 0), new(3.6f, 1, 3.6f));
        for (int side = 0; side < Sides; side++)
        {
            var wall = Entity.New("Side", bowl);
            wall.LocalAngles = new Vector3(0, side * 360f / Sides, 0);
            // Turning the parent carries the box round the bowl, 45 degrees a step. At radius 1.75
            // a side of an octagon is about 1.45 long, so walls of 1.6 overlap at the corners and
            // no ore slips between them.
            Wall(wall, new(0, 1.5f, Radius), new(1.6f, 4, .4f));
        }
    }

    /// <summary>
    /// Every wall gets an entity of its own below `under`, so it moves, turns and hides with it.
    /// </summary>
    static void Wall(Entity under, Vector3 middle, Vector3 size) =>
        Entity
            .New("Wall", under)
            .Add<Collider>(it =>
            {
                it.Shape = new Box { Size = size };
                it.Centre = middle;
            });

    // ---- ores ----

    static void AddOres(Entity root)
    {
        var spawner = Entity.New("Ore spawner");
        // Half of FrontRoom further back is the middle of the free depth: between -1.735 and 2.375
        // that is .32.
        spawner.LocalPosition = BoardPlan.Table + new Vector3(0, 1.4f, BoardPlan.FrontRoom / 2);
        var drop = spawner.Add<OreSpawner>(it =>
        {
            it.spawnRoot = root;
            it.spawnSize = BoardPlan.TableDepth / 2 - .9f;
        });
        var board = Entity.New("Ore controller");
        board.Add<OreController>(it =>
        {
            it.oreTemplateList = OreTemplates.All;
            it.superOreTemplate = OreTemplates.Super;
            it.oreSpawner = drop;
            it.oreMergeParticleTemplate = ForgeEffects.Merge;
            it.oreMergeParticleScale = 1;
            it.oreLevelsExample = [1, 1, 1, 1];
            it.oreLevelsLockedExample = [1, 1, 1];
        });
        board.Add<OreShop>(it =>
        {
            it.costList = OrePrices.Sword;
            it.costListAxe = OrePrices.Axe;
            it.startPrice = OrePrices.First;
        });
        board.Add<OreOffers>(StartOffers.Give);
        board.Add<OreMagnet>(magnet => magnet.magnetMiniOfferData = MiniOffers.Magnet);
    }

    // ---- the weapon above the bowl ----

    MergeController AddWeapon(Entity eye, List<SwordPartOreSlot> slots, SwordPartOreSlot superSlot)
    {
        var stand = Entity.New("Weapon");
        stand.LocalPosition = BoardPlan.Bowl + new Vector3(0, 2, 0);
        var hover = Entity.New("Hover", stand);
        var animator = stand.Add<Animator>(it => it.Plan = WeaponMotions.Plan);
        var sword = Lean(Entity.New("Sword stand", hover));
        var gun = Lean(Entity.New("Gun stand", hover), isGun: true);
        return Entity
            .New("Merge controller")
            .Add<MergeController>(it =>
            {
                it.cameraTransform = eye;
                it.blackMaterial = outline;
                it.gameModeAnimator = animator;
                it.levelUpParticle = SwordEffects.LevelUp;
                it.elementText = AddCaption(sword);
                it.mergeSwordSpawnRoot = sword;
                it.mergeGunSpawnRoot = gun;
                it.gunTemplate = GunTemplates.Gun;
                it.swordTemplateCatalog = SwordCatalogs.Templates;
                it.defaultSwordPartContainerData = SwordCatalogs.PlainParts;
                it.oreSlotList = slots;
                it.superOreSlot = superSlot;
                it.oreSlotUnlockDict = new()
                {
                    [SwordPartsType.Durability] = 0,
                    [SwordPartsType.Power] = 0,
                    [SwordPartsType.Speed] = 2,
                    [SwordPartsType.Length] = 8,
                    [SwordPartsType.Width] = 27,
                };
                // Needs the halls that the constructor has made; a new weapon mode gets its
                // animator here without another line.
                foreach (var (weapon, hall) in halls)
                    it.swordModeMergeEnvironmentAnimatorsDict[weapon] = hall.Animator;
            });
    }

    /// <summary>The name of the sword's element, in the corner that the hilt leaves free.</summary>
    static WorldText AddCaption(Entity sword)
    {
        var caption = Entity.New("Element", sword);
        // Set in the world, not in the stand's space, because the stand is already leaned and
        // scaled when the caption is added.
        caption.Position = BoardPlan.Bowl + new Vector3(-1.42f, 2, .32f);
        return caption.Add<WorldText>(it =>
        {
            it.Height = .27f;
            it.Box = new Vector2(1.2f, .7f);
            // Its end may lie on the golden rim.
            it.EdgeWidth = .16f;
            it.LowerColour = Colour.Of(0xFFD98A);
            it.FacesCamera = it.OnTop = true;
        });
    }

    /// <summary>
    /// The weapon lies across the picture: a blade shows its flat side, a gun its left one.
    /// </summary>
    static Entity Lean(Entity stand, bool isGun = false)
    {
        const float Turn = 1.12f;
        float size = isGun ? 1.5f : .72f;
        float middle = isGun ? .45f : 1.5f;
        var eye = BoardPlan.TowardsEye;
        // The world's up without its part towards the eye, which leaves the direction that looks
        // upright in the picture. Were the eye straight above, nothing would be left to normalize.
        var up = Vector3.Normalize(Vector3.UnitY - eye * eye.Y);
        var along = MathF.Cos(Turn) * up + MathF.Sin(Turn) * Vector3.UnitX;
        var across = MathF.Sin(Turn) * up - MathF.Cos(Turn) * Vector3.UnitX;
        // The weapon points along the slanted line, 1.12 radians or about 64 degrees from upright
        // to the right. The second direction settles how it is rolled: towards the eye for a
        // blade, across the picture for a gun.
        stand.LocalRotation = Entity.RotationTowards(along, isGun ? across : eye);
        // Pulls the stand back along the weapon, by 1.5 * .72 = 1.08 for a sword and .45 * 1.5 =
        // .675 for a gun, so that a point near its middle hangs over the bowl instead of the grip.
        stand.LocalPosition = -along * (middle * size);
        stand.LocalScale = new Vector3(size);
        return stand;
    }

    // ---- the finger ----

    static DragAndDropManager AddDragging(Entity eye, MergeController merge)
    {
        var cursor = Entity.New("Cursor");
        var caster = Entity
            .New("Drag caster")
            .Add<DragCasterSphere>(it =>
            {
                it.followTransform = cursor;
                it.draggableCastLayers = Layers.Mask(GameLayers.Draggable);
                it.sphereRadius = .25f;
                it.followSpeed = 14;
                // The number and the stone stay in sight above the fingertip.
                it.holdingOffset = new Vector3(0, -.3f, .15f);
            });
        return Entity
            .New("Dragging")
            .Add<DragAndDropManager>(it =>
            {
                it.followCursor = cursor;
                it.dragCaster = caster;
                it.mergeController = merge;
                it.activateOnStart = it.useTopDown = true;
                // The plane is given as a distance down from the camera, so the eye's height has
                // to be taken off: from an eye at 37.1 it is 35, which puts the plane at
                // CarryHeight.
                it.planeYDistanceFromCamera = eye.Position.Y - BoardPlan.CarryHeight;
            });
    }

    // ---- the melt ----

    void AddMelt()
    {
        // Despite its name this holds the melting areas, by weapon mode. Unlike the halls they are
        // listed by hand, so a new mode needs its own line.
        var controller = new SerializedDictionary<SwordModeTypes, MeltingAreaBase>
        {
            [SwordModeTypes.Sword] = MeltAreas.Sword(halls[SwordModeTypes.Sword]),
            [SwordModeTypes.Axe] = MeltAreas.Axe(halls[SwordModeTypes.Axe]),
            [SwordModeTypes.Shooter] = MeltAreas.Gun(halls[SwordModeTypes.Shooter]),
        };
        // The screen gets the same areas as the controller, and has to exist before its skip
        // button can be handed on.
        var screen = MeltScreen.Build([.. controller.Values]);
        Entity
            .New("Melt")
            .Add<MeltController>(it =>
            {
                it.meltingAreaDict = controller;
                it.skipButton = screen.Skip;
                it.skipRoot = screen.SkipRoot;
            });
    }
}
