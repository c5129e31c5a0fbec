/*
 * Builds the small world in which the sword and ore tests run: a game with records in memory, a
 * floor, a row of slots and a board with its ores, shop and offers. The constructor runs in a
 * fixed order: reset, record, layers, slots, board, then a short stretch of play in which the ores
 * appear. The static helpers also work without a board, so a sword test can call NewGame and then
 * Sword. Drop places an ore by calling its checks directly, whereas AddFinger and Carry go the
 * whole way through pointer, camera and drag manager.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

/// <summary>Swords without models, and a board with all slots on a plain floor.</summary>
sealed class Smithy
{
    /// <summary>
    /// Entities take these layers as plain numbers, but ores search by bit mask, so they get 1u
    /// &lt;&lt; 1 = 2 and 1u &lt;&lt; 2 = 4.
    /// </summary>
    const int Ores = 1;
    const int Slots = 2;
    const int HighestOre = 12;
    const float SlotDistance = 3;

    public GameManager Game { get; }
    public OreController Board { get; }
    /// <summary>
    /// Shop and offers are components of the board's own entity and are looked up there on each
    /// access; AddBoard must have added them.
    /// </summary>
    public OreShop Shop => Board.Get<OreShop>()!;
    public OreOffers Offers => Board.Get<OreOffers>()!;
    public Dictionary<SwordPartsType, SwordPartOreSlot> Places { get; } = [];
    public SwordPartOreSlot SuperPlace { get; }

    public OreSaveData Saved => Game.OreSaveData;

    /// <summary>Brings the ores of the record onto the board.</summary>
    public Smithy(params int[] ores)
    {
        // NewGame resets the loop, so it has to come before any entity of this world is made.
        Game = NewGame();
        // The record must be filled before the board starts, because the board takes its ores from
        // it.
        Saved.TotalEarnedOreSlotsByLevelList = [.. ores];
        Entity
            .New("scores")
            .Add<ScoreManager>(scores => scores.gameScore = Game.gameScore)
            .Construct();
        Layers.Name(Ores, "Draggable");
        Layers.Name(Slots, "Slot");
        var floor = Entity.New("floor");
        floor.Position = new Vector3(0, -1, 0);
        floor.Add<Collider>(it => it.Shape = new Box { Size = new Vector3(60, 1, 60) });
        foreach (var type in Enum.GetValues<SwordPartsType>())
            Places[type] = Slot(type, isSuper: false, (int)type);
        // This slot shares its part type with a normal one, so it stays out of Places, where it
        // would replace that entry. Its position is the next free one in the row.
        SuperPlace = Slot(SwordPartsType.Durability, isSuper: true, Places.Count);
        Board = AddBoard();
        Play(.1f);
    }

    /// <summary>With records in memory only, after the tutorial.</summary>
    public static GameManager NewGame()
    {
        // The reset comes first so that nothing of an earlier test reaches this one; the new
        // manager is then registered for code that finds it as a singleton.
        Loop.Reset();
        var game = Entity.New("game").Add<GameManager>();
        Singleton.AddEngineObject<GameManager>(game);
        game.CoreSaveData.IsTutorialComplete = true;
        return game;
    }

    public static void Say<T>(T message)
        where T : ReactiveGameEvent => ReactiveMessageHelper.Publish(message);

    // ---- the sword ----

    /// <summary>The values of a part by its level, in the order of the types.</summary>
    public static SwordPartsContainerData Parts(params Func<int, float>[] values)
    {
        // The position of a function is the number of its part type, and the highest level is
        // included. Parts(l => l) therefore fills type 0 alone, with values from 0 to
        // MaxSwordPartLevel.
        var parts = new SwordPartsContainerData();
        for (int type = 0; type < values.Length; type++)
        for (int level = 0; level <= SessionStatic.MaxSwordPartLevel; level++)
            parts.swordPartDataList.Add(
                new SwordPartDataDefault
                {
                    targetPartType = (SwordPartsType)type,
                    partLevel = level,
                    partValue = values[type](level),
                }
            );
        return parts;
    }

    /// <summary>Durability 100 a level, power 10, and plain speed and size.</summary>
    public static SwordBase Sword(Action<SwordBase>? set, params int[] levels)
    {
        var parts = Parts(l => 100 * l, l => 10 * l, _ => 4, _ => 1, _ => 1);
        var sword = Entity
            .New("sword")
            .Add<SwordBase>(it =>
            {
                // Both catalogues are the same object, so a change to one part shows in both.
                it.allSwordPartsContainerData = it.defaultSwordPartsContainerData = parts;
                it.earlyGameDurabilityLevelDict = new() { [1] = 1, [5] = 4 };
                it.earlyGamePowerLevelDict = new() { [1] = 1, [5] = 1 };
                // The caller's changes come after the defaults, so they can replace them, and
                // before BuildSword, so the build already sees them.
                set?.Invoke(it);
            });
        // Levels go by position: 3, 4 means durability 3 and power 4, which is worth 300 and 40
        // before other parts add to it.
        sword.BuildSword(
            [.. levels.Select((level, type) => ((SwordPartsType)type, level))],
            false,
            false,
            false
        );
        return sword;
    }

    public static void EnterSector(SectorTypes type)
    {
        var sector = Entity.New("sector").Add<SectorBase>(sector => sector.sectorType = type);
        // The sector is announced as spawned before it is entered, so listeners know it by the
        // time the second message comes.
        Say(new OnSectorSpawnedREvent(sector));
        Say(new SectorEnteredREvent(type));
    }

    // ---- the board ----

    static SwordPartOreSlot Slot(SwordPartsType type, bool isSuper, int place)
    {
        var entity = Entity.New($"slot {place}");
        entity.Layer = Slots;
        // Slots stand 3 apart along X, so place 2 lies at X = 6.
        entity.Position = new Vector3(place * SlotDistance, 0, 10);
        entity.Add<Collider>(it =>
            (it.Shape, it.IsSensor) = (new Box { Size = Vector3.One }, true)
        );
        return entity.Add<SwordPartOreSlot>(it =>
        {
            it.swordPartType = type;
            it.isSuper = isSuper;
            // The slot's own entity is the snap point, so a snapped ore goes to the slot's
            // position.
            it.oreSnapRoot = entity;
        });
    }

    static OreController AddBoard()
    {
        var spawner = Entity.New("spawner").Add<OreSpawner>();
        // Ore builds every level alike, so the mark of a super ore is set afterwards on the loaded
        // template.
        var super = Ore(SessionStatic.SuperOreLevel);
        super.isSuperOre = true;
        var board = Entity.New("board");
        var ores = board.Add<OreController>(it =>
        {
            it.oreSpawner = spawner;
            it.superOreTemplate = super;
            // The list starts at level 1, so the template of a level has the index level - 1.
            it.oreTemplateList = [.. Enumerable.Range(1, HighestOre).Select(Ore)];
            it.oreLevelsExample = [1, 1];
        });
        board.Add<OreShop>(it =>
            it.costList = new NewCostList
            {
                minMaxMultipliers = [new(0, 400, 3)],
                allCosts = [10, 13, 16],
            }
        );
        board.Add<OreOffers>();
        board.Add<OreMagnet>();
        return ores;
    }

    /// <summary>
    /// Registers a way to build the ore under its path and returns the loaded template, just as the
    /// game would get one from its catalogue.
    /// </summary>
    static OreBase Ore(int level)
    {
        string path = $"Ores/{level}";
        Catalog.Template(
            path,
            () =>
            {
                var entity = Entity.New(path);
                entity.Layer = Ores;
                var collider = entity.Add<Collider>(it => it.Shape = new Ball { Radius = .3f });
                var body = entity.Add<Body>();
                var drag = entity.Add<DraggableItemExample>();
                entity.Add<OreBase>(it =>
                {
                    // When a drag ends, the ore first looks for another ore, then for a slot, and
                    // then snaps to its place. A lost drag skips the first two and just snaps.
                    drag.onDragEndEvent.Wire(it.CheckNearbyOre);
                    drag.onDragEndEvent.Wire(it.CheckSlot);
                    drag.onDragEndEvent.Wire(it.CheckSnap);
                    drag.onDragLostEvent.Wire(it.CheckSnap);
                    it.oreLevel = level;
                    (it.oreLayer, it.slotLayer) = (1u << Ores, 1u << Slots);
                    // Body and collider are entered for the sword mode alone.
                    it.swordModeRbDict = new() { [SwordModeTypes.Sword] = body };
                    it.swordModeColDict = new() { [SwordModeTypes.Sword] = collider };
                });
                return entity;
            }
        );
        return Catalog.Load<Entity>(path)!.Get<OreBase>()!;
    }

    /// <summary>
    /// Throws if no ore of this level is on the board; with several, the first one counts.
    /// </summary>
    public OreBase OreOf(int level) => Board.SpawnedOreList.First(ore => ore.oreLevel == level);

    /// <summary>Lets it go above a slot.</summary>
    public static void Drop(OreBase ore, OreSlotBase slot)
    {
        // Follows the end of a drag without the search for a nearby ore: one unit above the slot,
        // released, then the look straight down and the snap.
        ore.Entity.Position = slot.Entity.Position + Vector3.UnitY;
        ore.Rb!.Held = false;
        ore.CheckSlot(ore.Entity.Position, -Vector3.UnitY);
        ore.CheckSnap();
    }

    /// <summary>A finger that works from above.</summary>
    public static void AddFinger()
    {
        var eye = Entity.New("eye");
        eye.Position = new Vector3(5, 30, 5);
        // The view goes straight down along Y, so Y can't serve as the up direction and Z takes
        // its place.
        eye.LookAt(new Vector3(5, 0, 5), Vector3.UnitZ);
        World.Camera = eye.Add<Camera>();
        var cursor = Entity.New("cursor");
        var caster = Entity
            .New("caster")
            .Add<DragCasterSphere>(it =>
                (it.followTransform, it.draggableCastLayers) = (cursor, 1u << Ores)
            );
        // Caster and manager share one cursor, so the cast happens where the finger is. The drag
        // plane lies 28 below an eye at height 30, at Y = 2.
        var dragging = Entity
            .New("dragging")
            .Add<DragAndDropManager>(it =>
            {
                (it.followCursor, it.dragCaster) = (cursor, caster);
                (it.useTopDown, it.planeYDistanceFromCamera) = (true, 28);
            });
        dragging.Construct();
        dragging.EnableDragAndDrop();
    }

    /// <summary>Carries whatever lies there, in a third of a second.</summary>
    public static void Carry(Vector3 from, Vector3 to)
    {
        // The finger is halfway at step 7 and arrives at step 14. It rests there, still pressed,
        // until step 20 lifts it. AddFinger must have set the camera before.
        for (int i = 0; i <= 20; i++)
        {
            Pointer.Feed(0, ScreenPoint(Mix.Of(from, to, Math.Min(i / 14f, 1))), i < 20);
            Loop.Frame(FrameSeconds);
        }
        // Gives the released ore time to fall and snap before a test looks at it.
        Play(1);
    }

    static Vector2 ScreenPoint(Vector3 place)
    {
        var point = World.Camera!.ScreenPoint(place);
        return new(point.X, point.Y);
    }

    /// <summary>The level of each slot as the file has it; slots that were never used are 0.</summary>
    public int[] SavedLevels() =>
        [.. Places.Keys.Select(type => Saved.GetOreSlotSave(type)?.OreLevel ?? 0)];

    /// <summary>
    /// Sorted, so a test can compare levels without knowing the order in which the ores were
    /// earned.
    /// </summary>
    public int[] OwnedLevels() => [.. Saved.TotalEarnedOreSlotsByLevelList.Order()];

    public int[] LevelsOnBoard() =>
        [.. Board.SpawnedOreList.Where(ore => !ore.isSuperOre).Select(ore => ore.oreLevel).Order()];
}
