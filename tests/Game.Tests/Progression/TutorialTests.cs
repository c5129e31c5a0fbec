/*
 * Plays the tutorial from start to end on a small forge board and checks which steps start, what
 * the player may press and what is saved. Board sets up the ores, the buttons and the locked
 * places, lets a second pass and then calls Begin, which builds a TutorialManager over six tasks.
 * Each task notes its start in a shared list, so the order of the steps can be compared at the
 * end. The tests then act as the player would, through merges, drops and button presses, with Play
 * moving time on in between.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Tests.Sword;

namespace Ashbrand.Game.Tests.Progression;

public class TutorialTests
{
    /// <summary>
    /// Digits of the steps in the order they started. xUnit makes a new instance of the class for
    /// each test, so it begins empty.
    /// </summary>
    readonly List<string> shown = [];

    /// <summary>A board on which the tutorial is still to come.</summary>
    Smithy Board(params int[] ores)
    {
        var smithy = new Smithy(ores);
        Layers.Name(5, "TutorialHighlight");
        // Must be false before Begin runs, as the tutorial is to start from an unfinished save.
        smithy.Game.CoreSaveData.IsTutorialComplete = false;
        GameModeHelper.ChangeGameMode(GameModesType.Melt);
        Entity
            .New("display")
            .Add<MergeController>(it => it.oreSlotList = [.. smithy.Places.Values]);
        var buttons = Entity.New("buttons");
        buttons.Add<MergeUI>(it =>
        {
            it.buyOreButton = Entity.New("buy", buttons).Add<Button>();
            it.releaseButton = Entity.New("release", buttons).Add<Button>();
        });
        // Only Power and Durability stay open, so the ores have just two places to go.
        foreach (
            var type in new[] { SwordPartsType.Speed, SwordPartsType.Width, SwordPartsType.Length }
        )
            smithy.Places[type].Lock("");
        Play(1);
        Begin();
        return smithy;
    }

    void Begin()
    {
        var tutorial = Entity
            .New("tutorial")
            .Add<TutorialManager>(it =>
                it.taskList = [
                    Task<TutorialTask0>(),
                    Task<TutorialTask1>(),
                    Task<TutorialTask2>(),
                    Task<TutorialTask3>(),
                    Task<TutorialTask4>(),
                    Task<TutorialTask5>(),
                ]
            );
        // The task list is filled while the component is added, so it is complete before these two
        // calls start the manager.
        tutorial.Construct();
        tutorial.EndInitialization();
    }

    TutorialTask Task<T>()
        where T : TutorialStep, new()
    {
        // One conditions object is given to both the step and its task: what the step marks there
        // is what the task checks.
        var conditions = new TutorialTaskConditions();
        var entity = Entity.New(typeof(T).Name);
        var step = entity.Add<T>(it => it.relevantCondition = conditions);
        return entity.Add<TutorialTask>(it =>
        {
            it.conditionsToCheck = conditions;
            it.onStart.Wire(step.Initialize);
            // The last character of the type name is the step's number, so TutorialTask3 is noted
            // as "3".
            it.onStart.Wire(() => shown.Add(typeof(T).Name[^1..]));
        });
    }

    static void MoveOnto(OreBase ore, OreBase other)
    {
        // The merge is tried only if the ore can be reached; a step that blocks the ore therefore
        // fails here as well.
        Assert.True(ore.IsReachable() && other.MergeOre(ore));
        Play(.1f);
    }

    [Fact]
    public void ClosingTheGameOnTheWayLosesNothing()
    {
        var smithy = Board(1, 1, 1);
        smithy.Game.LoadAllData();
        smithy.Game.gameScore.Value = 250;

        // Nothing is saved by hand before this, so the 250 read back from disk must have been
        // written on quitting, with the tutorial still unfinished.
        Loop.Quit();

        var kept = new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>();
        Assert.Equal(250, kept!.Score);
    }

    [Fact]
    public void ItLeadsFromThreeOresToTheMelt()
    {
        var smithy = Board(1, 1, 1);
        var buttons = Singleton.Get<MergeUI>()!;
        Play(1.5f);
        // Of the three ores one has gone into a place by itself; the other two are free for the
        // first merge.
        Assert.Equal([1, 0, 0, 0, 0], smithy.SavedLevels());
        var free = smithy.Board.SpawnedOreList.Where(ore => ore.IsFree()).ToList();
        Assert.Equal([true, true], free.Select(ore => ore.IsReachable()));
        Assert.False(buttons.buyOreButton!.Usable);
        MoveOnto(free[0], free[1]);

        Play(1);
        Smithy.Drop(smithy.OreOf(2), smithy.Places[SwordPartsType.Power]);
        Play(1);
        Assert.True(buttons.buyOreButton.Usable);
        // The score matches the price exactly, so the purchase the tutorial asks for can be paid.
        Assert.Equal(smithy.Board.CurrentButtonPrice, smithy.Game.gameScore.Value);
        buttons.buyOreButton.Press();

        Play(1);
        var bought = smithy.Board.SpawnedOreList.First(ore => ore.IsFree());
        MoveOnto(bought, smithy.Places[SwordPartsType.Durability].CurrentOre!);
        Play(1);
        // The merged level 2 ore fills one place, and the bought ore raises the one in Durability
        // from 1 to 2.
        Assert.Equal([2, 2, 0, 0, 0], smithy.SavedLevels());
        Assert.True(buttons.releaseButton!.Usable);
        Assert.False(smithy.Game.CoreSaveData.IsTutorialComplete);
        buttons.releaseButton.Press();
        Play(.1f);
        Assert.True(smithy.Game.CoreSaveData.IsTutorialComplete);
        Assert.Equal(["0", "1", "2", "3", "4", "5"], shown);
    }

    /// <summary>Who left after the first merge must find the way on.</summary>
    [Fact]
    public void ItGoesOnWithWhateverOresThereAre()
    {
        var smithy = Board(1, 2);
        Play(3);
        Assert.True(smithy.OreOf(2).IsReachable());
        Smithy.Drop(smithy.OreOf(2), smithy.Places[SwordPartsType.Power]);
        Play(1);
        Assert.True(Singleton.Get<MergeUI>()!.buyOreButton!.Usable);
    }

    [Fact]
    public void TheEndOfTheMeltEndsItForGood()
    {
        var smithy = Board(1, 1, 1);
        int told = 0;
        new BusListener().Hear<OnTutorialCompletedREvent>(_ => told++);
        Play(.1f);
        // The first step has already noted itself; clearing the list lets the last assertion catch
        // any step that starts after the end.
        shown.Clear();
        Smithy.Say(new MeltSequenceFinishedREvent());
        Assert.Equal((true, 1), (smithy.Game.CoreSaveData.IsTutorialComplete, told));
        Play(2);
        Assert.Empty(shown);
    }
}
