/*
 * Opens the roadmaps inside a running game and checks what they show, where they begin and what
 * they cost. Most tests start a fresh Playthrough, write a save with SavedGame and only then open
 * the game, so that it starts from that save; after that they press the real buttons and let time
 * pass. The last test builds its own cards and items, since it needs a view that it can fill by
 * hand.
 */
using System.Diagnostics;
using Ashbrand.Content.Tests.Runs;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Roadmaps;

public class RoadmapRoomTests(ITestOutputHelper output)
{
    /// <summary>
    /// Asked for at each use, because each test opens a game of its own.
    /// </summary>
    static RoadmapController3D Maps => Singleton.Get<RoadmapController3D>()!;

    /// <summary>Both roadmaps open from the run scene, rest, and give it back.</summary>
    [Fact]
    public void AnOpenRoadmapLeavesNoGarbage()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        play.Open();
        Playing.Play(1);
        Check(Maps.levelRoadmapButton!, Maps.closeLevelRoadmapButton!);
        Check(Maps.roadmapButton!, Maps.closeButton!);
    }

    void Check(Button open, Button close)
    {
        // The second round shows that closing gave the run scene back: the open button must be
        // visible again, and a second visit must be as free of garbage as the first.
        for (int i = 0; i < 2; i++)
        {
            Assert.True(open.Entity.ShownInTree);
            // The time of the opening frame is only written out and not asserted, as it depends on
            // the machine.
            long start = Stopwatch.GetTimestamp();
            open.Press();
            Loop.Frame(Playing.FrameSeconds);
            output.WriteLine($"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0.0} ms");
            // Opening may allocate. Only the second after these six has to be free of garbage.
            Playing.Play(6);
            Assert.Equal(0, Garbage.Of(() => Playing.PlayOn(1)));
            close.Press();
            Playing.Play(.5f);
        }
    }

    /// <summary>Between the run and what is offered for it.</summary>
    [Fact]
    public void TheLevelsOpenAfterAWonRun()
    {
        // In seconds; PlayUntil has to report the win within this time.
        const float LongestRun = 150;
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(12);
        play.Open();
        bool isWon = false;
        var bus = new BusListener();
        bus.Hear<OnHighScoreEndedREvent>(_ => isWon = true);
        Singleton.Get<Player>()!.MeltedSword!.SetDurability(2000, 1);
        Assert.True(new RoadPlayer().PlayUntil(() => isWon, LongestRun));
        // Lifts the finger, so that no touch from the run is still held when the roadmap comes.
        Pointer.Feed(0, default, false);
        Playing.Play(3);
        // The order matters: the roadmap comes first, and the offer may only appear once it has
        // been closed.
        Assert.Empty(Engine.Scenes.All<PopupOffer>());
        Assert.True(Maps.levelRoadMapParent!.ShownInTree);

        Assert.True(Maps.closeLevelRoadmapButton!.Entity.ShownInTree);
        Maps.closeLevelRoadmapButton.Press();
        Playing.Play(3);
        Assert.False(Maps.levelRoadMapParent.ShownInTree);
        // Single also fails if a second offer has opened beside this one.
        Assert.Equal("YOU EARNED", Engine.Scenes.All<PopupOffer>().Single().GetTitle());
    }

    /// <summary>
    /// Ores 7 and 20 lead to a weapon with a lower number, 26 to the one with its own.
    /// </summary>
    [Theory]
    [InlineData(7, "Sword 5")]
    [InlineData(20, "Sword 18")]
    [InlineData(26, "Sword 26")]
    public void TheCollectionBeginsAtTheBestWeaponThatIsOpen(int ore, string expected)
    {
        const float InSight = 5;
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        play.Open();
        // Replaces the whole list, so this ore is the only one earned and therefore the best.
        Playthrough.Game.OreSaveData.TotalEarnedOreSlotsByLevelList = [ore];
        Maps.roadmapButton!.Press();
        var items = Maps.root!.Below<RoadMapItemController>()!.roadmapItemList;
        // No time passes between the press and this look, so the camera has to stand there at once
        // and not glide to it. Single throws if the id is missing or there twice.
        float z = items.Single(item => item.id == expected).Entity.Position.Z;
        Assert.InRange(Maps.roadMapCamera!.Position.Z - z, -InSight, InSight);
    }

    /// <summary>Whichever is being played.</summary>
    [Fact]
    public void AxesLookLikeAxesAndSwordsLikeSwords()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        play.Open();
        Maps.roadmapButton!.Press();
        Playing.Play(2);
        var sword = Blade();
        Maps.axeButton!.Press();
        Playing.Play(2);
        var axe = Blade();
        Assert.NotEqual(sword, axe);
        // Looking at the axes must not change the weapon that is being played.
        Assert.Equal(SwordModeTypes.Sword, SwordModeHelper.CurrentSwordMode);

        // Now the axe is the weapon being played. After closing and opening again, the first item
        // must show the same axe mesh as before.
        SwordModeHelper.ChangeSwordMode(SwordModeTypes.Axe);
        Maps.closeButton!.Press();
        Maps.roadmapButton.Press();
        Playing.Play(2);
        Assert.Equal(axe, Blade());

        // Takes the first item of the list as a sample and returns the mesh of its one Power part,
        // so that the two kinds can be told apart by their meshes.
        static Mesh? Blade() =>
            Maps.root!.Below<RoadMapItemController>()!
                .roadmapItemList[0]
                .itemRoot!.AllBelow<SwordPartBase>()
                .Single(part => part.swordPartType == SwordPartsType.Power)
                .Below<Renderer>()!
                .Mesh;
    }

    /// <summary>The game has no entrance to them; a scene that wants them only has to show them.</summary>
    [Fact]
    public void CardsShowMilestonesAndLeadToTheirStars()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        play.Open();
        // One material shared by all items, so that a locked model can be known by finding this
        // very object on it.
        var dark = new Material();
        // The save stands at level 14, so 3 is behind the player and 99 far ahead: one open item
        // and one locked. The third card has no item and has to be hidden.
        RoadmapItemUI[] items = [Item("log", 3), Item("cactus", 99)];
        MileStoneRootBase[] cards = [Card(), Card(), Card()];
        Entity
            .New("Cards")
            .Add<RoadmapController>(view =>
            {
                view.renderUI = true;
                // A single target for two items.
                view.renderTextureList = [new CameraTarget(64, 64)];
                view.roadmapItemList = [.. items];
                view.milestoneRootList = [.. cards];
            });
        Playing.Play(.1f);

        Assert.Equal(["3", "99"], cards[..2].Select(card => card.milestoneTextField!.Text));
        Assert.Equal([true, true, false], cards.Select(card => card.Entity.Shown));
        Assert.Equal([true, false], cards[..2].Select(card => card.starButton!.Entity.Shown));
        Assert.Equal(
            [false, true],
            items.Select(item => item.itemRoot!.Get<Renderer>()!.Shared[0] == dark)
        );
        // A card that is out of sight switches off the camera of its item, and switches it on
        // again when it returns. The picture is compared after that, while the camera is at work.
        cards[0].OnInvisible();
        Assert.False(items[0].renderCamera!.Entity.Shown);
        cards[0].OnVisible();
        Assert.True(items[0].renderCamera!.Entity.Shown);
        Assert.Same(items[0].renderCamera!.Target, cards[0].itemRawImage!.Image);
        cards[0].starButton!.Press();
        Assert.Single(Engine.Scenes.All<PopupOffer>());

        // Sets up an item in code with the parts that the view and the asserts touch. Its model
        // starts with a material of its own, so dark can only come from the view.
        RoadmapItemUI Item(string id, int level) =>
            Entity
                .New(id)
                .Add<RoadmapItemUI>(item =>
                {
                    item.id = id;
                    item.milestoneLevel = level;
                    item.lockMaterial = dark;
                    item.renderCamera = Entity.New("Eye").Add<Camera>();
                    item.itemRoot = Entity.New("Model");
                    item.itemRoot.Add<Renderer>(look => look.Shared = [new Material()]);
                });

        static MileStoneRootBase Card() =>
            Entity
                .New("Card")
                .Add<MileStoneRootBase>(card =>
                {
                    card.milestoneTextField = Entity.New("Level").Add<Label>();
                    card.itemRawImage = Entity.New("Picture").Add<Picture>();
                    card.starButton = Entity.New("Star").Add<Button>();
                });
    }
}
