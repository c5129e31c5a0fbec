/*
 * Moves ores on the melt board by feeding pointer positions frame by frame and then compares the
 * board with the saved record. Visit writes a chosen set of ores and loads the scene again, Drag
 * carries one ore over the screen, and Check holds board, slots and file against each other. World
 * places are turned into screen places by the camera of the loaded scene, so a test has to visit
 * the board before it aims. Pointer, scenes and HeldOre.Current are static, so a finger left down
 * would go on into the next step.
 */
using Ashbrand.Content.Forge;
using Ashbrand.Game;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Tests.Forge;

/// <summary>The melt board under a finger that knows no care.</summary>
public class BoardGesturesTests
{
    const int ForgeLevel = 8;
    const int Gestures = 60;

    static GameManager Game => Singleton.Get<GameManager>()!;
    static OreController Board => Singleton.Get<OreController>()!;
    static List<SwordPartOreSlot> Slots => Singleton.Get<MergeController>()!.oreSlotList;

    /// <summary>After the tutorial, with these ores.</summary>
    static void Visit(params int[] ores)
    {
        // The scene is loaded twice. The first time brings up the GameManager whose records are
        // filled in and saved here, the second builds the board from them.
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Loop.Frame(FrameSeconds);
        Game.CoreSaveData.IsTutorialComplete = true;
        Game.UpgradeSaveData.ForgeLevel = ForgeLevel;
        Game.OreSaveData.TotalEarnedOreSlotsByLevelList = [.. ores];
        Game.OreSaveData.EquippedOreSlots = [];
        Game.SaveCore();
        Game.SaveUpgrade();
        Game.SaveOre();
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Play(2);
    }

    /// <summary>
    /// Aims a little above the entity's own position.
    /// </summary>
    static Vector2 OnScreen(Entity thing) => OnScreen(thing.Position + new Vector3(0, .4f, 0));

    static Vector2 NumberOnScreen(OreBase ore) =>
        OnScreen(ore.Entity.BelowNamed("Badge")!.Position);

    static Vector2 OnScreen(Vector3 place)
    {
        var point = Engine.World.Camera!.ScreenPoint(place);
        return new Vector2(point.X, point.Y);
    }

    /// <summary>From the ore to a place of the screen or beside it, in so many frames.</summary>
    static void Drag(OreBase ore, Vector2 to, int frames)
    {
        // Feeds frames + 1 positions, both ends included: with 4 frames the finger stands at 0,
        // .25, .5, .75 and 1 of the way. At least one frame is needed, as 0 would divide zero by
        // zero.
        var from = OnScreen(ore.Entity);
        for (int frame = 0; frame <= frames; frame++)
        {
            Pointer.Feed(0, Vector2.Lerp(from, to, frame / (float)frames), true);
            Loop.Frame(FrameSeconds);
        }
        Pointer.Feed(0, to, false);
        // Leaves time for the ore to settle or to leap back before anything is checked.
        Play(1.5f);
    }

    static SwordPartOreSlot Slot(SwordPartsType type) =>
        Slots.First(slot => slot.swordPartType == type);

    /// <summary>
    /// Board, record and file tell the same, and no ore lies where the finger can't reach it.
    /// </summary>
    static void Check(string after)
    {
        var saved = new LocalDiskSaveManager(SavePathHelper.OrePath).Load<OreSaveData>()!;
        // Sorted on both sides, as only the levels have to agree and not their order. Ores in
        // slots are in both lists too.
        Assert.Equal(
            Board.SpawnedOreList.Select(ore => ore.oreLevel).Order(),
            saved.TotalEarnedOreSlotsByLevelList.Order()
        );
        // An empty slot has level 0 and may have no entry in the record at all, so a missing entry
        // counts as 0.
        foreach (var slot in Slots)
            Assert.Equal(slot.OreLevel, saved.GetOreSlotSave(slot.swordPartType)?.OreLevel ?? 0);
        foreach (var ore in Board.SpawnedOreList)
            Assert.True(
                ore.SnappedOreSlot != null || BoardPlan.Holds(ore.Entity.Position),
                $"{ore} lies at {ore.Entity.Position} after {after}."
            );
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void OresEndInASoundPlaceWhateverTheFingerDoes()
    {
        Visit(1, 1, 2, 3, 3, 4, 5, 6, 7, 8);
        // The fixed seed gives the same gestures at each run, so the number in a failure message
        // leads back to the same one.
        var dice = new Random(7);
        for (int i = 0; i < Gestures; i++)
        {
            // Asked for anew each time, because ores that meet can merge and the list gets
            // shorter.
            var ores = Board.SpawnedOreList;
            var ore = ores[dice.Next(ores.Count)];
            // Many of these places lie beside the screen, such as those with a negative
            // coordinate. A finger may end there as well.
            var to = new Vector2(dice.Next(-400, 1480), dice.Next(-500, 2400));
            Drag(ore, to, frames: dice.Next(2, 20));
            Check($"gesture {i} to {to}");
        }
    }

    [Fact]
    public void AnOreGoesIntoAnOpenSlotAndLeapsBackFromALockedOne()
    {
        Visit(2, 5);
        // Relies on the board spawning the ores in the order of the record: first the 2, then the
        // 5.
        var (small, large) = (Board.SpawnedOreList[0], Board.SpawnedOreList[1]);

        Drag(large, OnScreen(Slot(SwordPartsType.Power).Entity), frames: 12);
        Assert.Equal(5, Slot(SwordPartsType.Power).OreLevel);

        // Makes sure that the slot really is locked at this forge level, or the drag below would
        // prove nothing.
        Assert.True(Slot(SwordPartsType.Width).IsLocked);
        Drag(small, OnScreen(Slot(SwordPartsType.Width).Entity), frames: 12);
        Assert.Null(small.SnappedOreSlot);
        Check("a locked slot");

        // Dropped on an ore of another level it may not push that one out.
        Drag(small, OnScreen(Slot(SwordPartsType.Power).Entity), frames: 12);
        Assert.Equal(large, Slot(SwordPartsType.Power).CurrentOre);
        Check("a full slot");
    }

    /// <summary>On a full table, too, where numbers reach over the neighbours.</summary>
    [Fact]
    public void AFingerTakesTheOreWhoseNumberItTouches()
    {
        // Levels 1 to 20, three times each.
        Visit([.. Enumerable.Range(0, 60).Select(ore => 1 + ore % 20)]);
        Play(3);
        var dragging = Singleton.Get<DragAndDropManager>()!;
        int taken = 0;
        foreach (var ore in Board.SpawnedOreList)
        {
            Pointer.Feed(0, NumberOnScreen(ore), true);
            Loop.Frame(FrameSeconds);
            if (HeldOre.Current == ore)
                taken++;
            // Ends the hold before the finger is lifted, so that nothing is dropped or merged. A
            // merge would change the list that is being walked through.
            dragging.DisableDragAndDrop();
            Pointer.Feed(0, default, false);
            Loop.Frame(FrameSeconds);
            dragging.EnableDragAndDrop();
        }
        Assert.Equal(60, taken);
    }

    /// <summary>Merging goes by number, and this is all that the board can hold.</summary>
    [Fact]
    public void NoNumberOfAFullBoardLiesUnderAnother()
    {
        // Of 72 that a number's plate measures.
        const float Readable = 45;
        // Levels 1 to 29, so most numbers have two digits and take up more room.
        Visit([.. Enumerable.Range(0, 60).Select(ore => 1 + ore % 29)]);
        Game.OreSaveData.ClaimedSuperOreCount = 5;
        Game.SaveOre();
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Play(4);
        var numbers = Board.SpawnedOreList.ConvertAll(NumberOnScreen);
        Assert.Equal(60, numbers.Count);
        // Compares each pair once, which makes 1770 distances for 60 numbers.
        for (int i = 0; i < numbers.Count; i++)
        for (int j = 0; j < i; j++)
            Assert.InRange(Vector2.Distance(numbers[i], numbers[j]), Readable, float.MaxValue);
    }

    /// <summary>LEVEL UP puts one new ore in the place of each old one.</summary>
    [Fact]
    public void RaisedOresOfAFullBoardTakeNoMoreRoomThanTheOthers()
    {
        Visit([.. Enumerable.Range(0, 60).Select(ore => 1 + ore % 20)]);
        // Levels 1 to 8 fall below this minimum, which is 24 of the 60 ores. The others keep
        // theirs and serve as the measure.
        Game.OreSaveData.MinimumOreLevel = 9;
        Board.CheckOreLevelUps();
        Play(1);
        // One distinct shape among all ores means that the raised ones collide just like those
        // that were left alone.
        Assert.Single(Board.SpawnedOreList.Select(ore => ore.Col!.Shape).Distinct());
    }

    [Fact]
    public void AnOreThatIsHeldWhenTheWindowClosesStaysInItsSlot()
    {
        Visit(2, 5);
        var power = Slot(SwordPartsType.Power);
        Drag(Board.SpawnedOreList[1], OnScreen(power.Entity), frames: 12);
        Pointer.Feed(0, OnScreen(power.Entity), true);
        Play(.1f);
        // Pulls the ore out of its slot and keeps the finger down, so the game closes in the
        // middle of a drag.
        Pointer.Feed(0, new Vector2(540, 700), true);
        Play(.2f);
        Assert.NotNull(HeldOre.Current);
        Loop.Quit();
        var saved = new LocalDiskSaveManager(SavePathHelper.OrePath).Load<OreSaveData>()!;
        // The file must still name the slot. If the pull alone were saved, the ore would be out of
        // the sword at the next start.
        Assert.Equal(5, saved.GetOreSlotSave(SwordPartsType.Power)?.OreLevel);
    }

    [Fact]
    public void AHeapOfSuperOresLeavesTheOthersTheirPlaces()
    {
        Visit(7, 6);
        // The 7 is already in the sword when the scene loads, while far more super ores than usual
        // ask for room.
        Game.OreSaveData.EquippedOreSlots = [new((int)SwordPartsType.Power, 7)];
        Game.OreSaveData.ClaimedSuperOreCount = 99;
        Game.SaveOre();
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        Play(2);
        Assert.Equal(7, Slot(SwordPartsType.Power).OreLevel);
    }

    static bool HasButton(Entity place) =>
        place.AllBelow<Button>().Any(it => it.Entity.ShownInTree);

    /// <summary>With all that can stand there at once, nothing takes the touch of another thing.</summary>
    [Fact]
    public void NoButtonOfTheFullestForgeCoversAnything()
    {
        Visit([.. Enumerable.Range(0, 24).Select(ore => 1 + ore % 8)]);
        var merge = Singleton.Get<MergeController>()!;
        var buttons = Singleton.Get<MergeUI>()!;
        Game.OreSaveData.ClaimedSuperOreCount = 1;
        merge.CheckSuperOreSlot();
        // Shown by hand, as these parts would not all appear together by themselves in so short a
        // visit.
        buttons.oreLevelUpRoot!.Shown = true;
        Engine.Scenes.First<SwordModeManager>()!.uiRoot!.Shown = true;
        Engine.Scenes.First<GameModeManager>()!.shopButton!.Entity.Shown = true;
        var rush = Engine.Scenes.First<OreRush>()!.rushRoot!;
        // These two buttons come with time, so the board is played until both are there.
        PlayUntil(() => HasButton(rush) && HasButton(buttons.magnetRoot!), 9);
        Catalog
            .Load<PopupDataCooldownOffer>("Offers/Last chance")!
            .OpenPopup(Engine.Scenes.First<OfferManager>()!.CooldownOfferSpawnRoot);

        var shown = Engine
            .Scenes.All<Button>()
            .Where(it => it.Entity.ShownInTree)
            .Select(it => (it.Entity, it.Get<Area>()!.Rect))
            .ToList();
        // Guards the test itself: if a button stopped appearing, the checks below would pass
        // without having looked at it.
        Assert.Equal(12, shown.Count);
        foreach (var (one, place) in shown)
        {
            // Edges may touch, as a common area without width or height doesn't count as covering.
            foreach (var (other, its) in shown)
                Assert.False(
                    one != other && place.Common(its) is { Width: > 0, Height: > 0 },
                    $"{one} covers {other}."
                );
            foreach (var slot in Slots.Append(merge.superOreSlot!))
                Assert.False(place.Holds(OnScreen(slot.Entity)), $"{one} covers {slot}.");
            foreach (var ore in Board.SpawnedOreList)
                Assert.False(place.Holds(OnScreen(ore.Entity)), $"{one} covers {ore}.");
        }
    }

    /// <summary>The tutorial puts the first ore into its slot while the finger holds it.</summary>
    [Fact]
    public void AHastyFingerDoesntStopTheFirstForge()
    {
        // Visit isn't used here, because it marks the tutorial as complete.
        Loop.Reset();
        GameContent.Register();
        Engine.Scenes.Load(GameModeHelper.MeltSceneName);
        var durability = Slot(SwordPartsType.Durability);
        PlayUntil(() => Singleton.Get<DragAndDropManager>()!.IsDragCursorActive, 20);
        // The finger goes down and up in turn at every frame until an ore is caught, for 60 frames
        // at most.
        for (int i = 0; i < 60 && HeldOre.Current == null; i++)
        {
            Pointer.Feed(0, OnScreen(Board.SpawnedOreList[0].Entity), i % 2 == 0);
            Loop.Frame(FrameSeconds);
        }
        var held = HeldOre.Current!;
        Play(1);
        // Let go far from the slot. The tutorial has already placed the ore, so the release must
        // not carry it off.
        Pointer.Feed(0, new Vector2(540, 700), false);
        Play(3);
        Assert.Equal(durability, held.SnappedOreSlot);
        Assert.Equal(durability.oreSnapRoot!.Position, held.Entity.Position);
        // An ore that is held may be drawn at another size; in its slot it has to be back at its
        // own.
        Assert.Equal(Vector3.One, held.Entity.LocalScale);
    }
}
