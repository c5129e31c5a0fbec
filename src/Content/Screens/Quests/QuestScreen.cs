/*
 * Builds the manager of the daily quests and, where there is a button to open it, the window it
 * works with. AddPanel and AddBigReward create the parts and store them in the manager's fields;
 * quest cards and reward cards are handed over as blueprints from the catalogue. Two components
 * then follow the state frame by frame: QuestCardLook colours a card by its quest, and
 * ForgeLevelText holds a new forge level back for a moment.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Quests;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>The panel of the day's quests: the big reward above, a card for each quest below.</summary>
static class QuestScreen
{
    const string CardPath = "Quests/Card";
    const float CardWidth = 908;
    const float CardHeight = 168;
    /// <summary>
    /// With the card's height this makes a step of 182 from one card to the next.
    /// </summary>
    const float CardGap = 14;
    const float TopHeight = 404;
    const float Margin = 26;

    /// <summary>The quests lie behind offers and before the display of the run.</summary>
    const int Order = 20;

    /// <summary>In a scene that only counts there is no button.</summary>
    public static DailyQuestManager Build(Entity holder, Button? open) =>
        Entity
            .New("Quests", holder)
            .Add<DailyQuestManager>(quests =>
            {
                quests.questCatalog = QuestSets.Catalogue;
                quests.dailyQuestContainer = QuestSets.Days;
                quests.questGeneratorCatalog = QuestSets.Later;
                quests.rewardedQuestContainer = QuestSets.Watch;
                // Without a button AddPanel isn't called either, so the manager gets the quest
                // data but none of the panel's parts.
                quests.closeDailyButton = open == null;
                if (open != null)
                    AddPanel(quests, open);
            });

    /// <summary>
    /// Fills the manager's fields for the window. The parts of the big reward are added by
    /// AddBigReward, those of a single card by BuildCard.
    /// </summary>
    static void AddPanel(DailyQuestManager quests, Button open)
    {
        var panel = Kit.Window("Daily quests", "DAILY QUESTS", Spot.Middle(1008, 1768), Order);
        var paper = panel.Paper!;
        quests.questPanel = panel.Screen;
        quests.closeButton = panel.Close;
        panel.Close!.Clicks();
        var note = Kit.Note(panel, "New quests in");
        // Moves the note to the left to make room for the countdown, which is 180 wide around 102
        // and so begins 12 right of the middle.
        note.Get<Area>()!.Offset -= new Vector2(70, 0);
        quests.countdownText = Kit.Bold(
            panel.Entity,
            "",
            32,
            Spot.Top(Interface.Parts.HeaderHeight / 2 + 42, 180, 44, 102),
            ButtonColour.Frame.Letters
        );
        AddBigReward(quests, paper);
        // The cards begin 454 below the paper's top: margin 26, big reward 404 and a space of 24.
        // A change of TopHeight moves both the reward and the cards.
        quests.contentTransform = Kit.Part(
            paper,
            "Cards",
            Spot.Inside(Margin, Margin, Margin, Margin + TopHeight + 24)
        );
        quests.contentTransform.Add<Stack>(stack => stack.Gap = CardGap);
        quests.questCardBlueprint = Template(CardPath, BuildCard).Get<QuestCard>();
        quests.moneyRewardCardBlueprint = RewardCard("Money", () => Icons.Coin);
        quests.forgeLevelRewardCardBlueprint = RewardCard("Forge", () => Icons.Of("forge"));
        quests.oreRewardCardBlueprint = RewardCard("Ore", () => Icons.Ore(1));
        quests.openButton = open;
        // Keeps the parent of the "!" and not the label itself, so that the badge is switched
        // together with its sign.
        quests.notification = Kit.Badge(
            open.Entity,
            "!",
            Spot.TopRight(8, 8, 56, 56)
        ).Entity.Parent;
        quests.countdownButtonText = Kit.Bold(open.Entity, "", 30, Spot.Bottom(20, 160, 40));
        // Ores lie there at the next visit.
        quests.attractionTransform = AddForge(panel.Entity);
        // The whole panel is built ahead and waits hidden.
        panel.Screen!.Shown = false;
    }

    /// <summary>Its level stands in the header, so that the player sees it rise.</summary>
    static Area AddForge(Entity header)
    {
        var level = Kit.Pill(
            header,
            "Forge",
            Icons.Of("forge"),
            "",
            Spot.Top(Interface.Parts.HeaderHeight / 2, 172, 76, -392)
        );
        level.Entity.Add<ForgeLevelText>();
        // Kit.Pill gives back the label, so the way to the icon leads up to the pill and down to a
        // picture in it. Another picture put in the pill could be found instead.
        return level.Entity.Parent!.Below<Picture>()!.Get<Area>()!;
    }

    // ---- the big reward ----

    static void AddBigReward(DailyQuestManager quests, Entity paper)
    {
        const float Left = 452;
        const float Right = 40;
        var window = Kit.Picture(
            paper,
            "Big reward",
            Faces.Showcase(Palette.Sky),
            Spot.TopStrip(Margin + TopHeight / 2, TopHeight, Margin)
        ).Entity;
        // The ring carries the progress; the bar further down copies it through FillsLike, so only
        // the ring has to be set.
        quests.completedQuestFill = Kit.Ring(window, "Done", 32, Spot.Left(236, 320, 320));
        var stage = Kit.Part(window, "Stage", Spot.Left(236, 380, 380));
        stage.Add<Preview>();
        quests.camHolder = stage;
        // The manager gets the holders as a plain list, so keep their order: upright model, ores,
        // forge.
        quests.bigRewardModelTransformList =
        [
            OfferPanel.Upright(stage),
            Entity.New("Ores", stage),
            Entity.New("Forge", stage),
        ];
        Kit.Light(window, Festive.Twinkles(6, Colour.White), Spot.Left(236, 360, 320));
        Kit.Bold(window, "BIG REWARD", 32, Inside(64, 40), Palette.Groove, Align.Left);
        // This name and the next share one place, 80 to 184 and 92 to 164 below the top, so only
        // one of them should hold text at a time.
        quests.implantNameText = Kit.Bold(
            window,
            "",
            44,
            Inside(132, 104),
            Palette.Groove,
            Align.Left
        );
        quests.bigRewardNameText = Kit.Bold(
            window,
            "",
            52,
            Inside(128, 72),
            Palette.Groove,
            Align.Left
        );
        quests.completedQuestCountText = Kit.ProgressBar(
            window,
            "Count",
            "0/5",
            ButtonColour.Orange,
            Inside(214, 52),
            out var bar
        );
        bar.Entity.Add<FillsLike>(like => like.Other = quests.completedQuestFill);
        quests.bigRewardGetButton = Kit.Button(
                window,
                "CLAIM",
                ButtonColour.Green,
                Inside(316, 108)
            )
            .Sounds("SFX_GiftOpen");
        // Stands at the height of the CLAIM button, 316 down, and within its width, so the two are
        // meant to take turns.
        quests.bigRewardCollectPanel = Kit.Picture(
            window,
            "Claimed",
            Signs.Tick,
            Spot.TopRight(Right + 200, 316, 100, 100)
        ).Entity;

        // A line that stretches with the window, from Left to Right before its far edge; down
        // leads to the line's middle. In a window 900 wide it is 900 - 492 = 408 wide and shifted
        // by 206, which makes it run from 452 to 860.
        static Spot Inside(float down, float height) =>
            new(
                new Vector2(0, 1),
                Vector2.One,
                new Vector2((Left - Right) / 2, -down),
                new Vector2(-Left - Right, height)
            );
    }

    // ---- cards ----

    static Entity BuildCard()
    {
        // The words run from 316 to 646 on a card 908 wide, between the rewards, which end at 302,
        // and the buttons, which begin at 670.
        const float Left = 316;
        const float Width = 330;
        var card = Alone("Quest", CardWidth, CardHeight, Faces.ListCard);
        var ground = card.Get<Picture>();
        var rewards = Kit.Part(card, "Rewards", Spot.Left(160, 284, 132));
        rewards.Add<Stack>(stack =>
        {
            stack.Vertical = false;
            stack.Gap = 12;
        });
        var name = Kit.Plain(card, "", 38, Spot.Left(Left + Width / 2, Width, 52, 40), Align.Left);
        var progress = Kit.ProgressBar(
            card,
            "Progress",
            "",
            ButtonColour.Orange,
            Spot.Left(Left + Width / 2, Width, 52, -28),
            out var bar
        );
        // GET and GO lie on the same spot, so only one of them should be shown at a time.
        var spot = Spot.Right(132, 212, 108, 4);
        var get = Kit.Button(card, "GET", ButtonColour.Green, spot).Clicks();
        var watch = Kit.RewardedButton(card, "GO", spot).Clicks();
        var tick = Kit.Picture(card, "Collected", Signs.Tick, Spot.Right(132, 84, 84)).Entity;
        tick.Shown = false;
        card.Add<QuestCard>(it =>
        {
            it.questText = name;
            it.progressBarImage = bar;
            it.progressText = progress;
            it.getButton = get;
            it.rewardedButton = watch;
            it.rewardScrollContentTransform = rewards;
            it.collectPanel = tick;
            it.collectSfx = SfxData.Of("Sounds/SFX_QuestDone", HapticPreset.Success);
            it.moneyBurst = Flying("Coins", Icons.Coin);
            it.moneyBurst.AreHeard();
            it.forgeBurst = Flying("Forge levels", Icons.Of("forge"));
            it.oreBurst = Flying("Ores", Icons.Ore(1));
        });
        // Has to sit on the same entity as the QuestCard, because it looks for the card there.
        card.Add<QuestCardLook>(look =>
        {
            look.Ground = ground;
            look.Bar = bar;
        });
        return card;

        Burst Flying(string what, ModelImage image) =>
            Kit.Part(card, what, Spot.Left(92, 10, 10)).Add<Burst>(burst => burst.Image = image);
    }

    /// <summary>
    /// Each kind has its own path, such as "Quests/Money card". The picture comes as a function, so
    /// it is only asked for when the card is really built.
    /// </summary>
    static QuestRewardCard RewardCard(string name, Func<ModelImage> picture) =>
        Template(
                $"Quests/{name} card",
                () =>
                {
                    var card = Alone(name, 136, 132, Faces.Well);
                    var image = Kit.Picture(card, "Picture", picture(), Spot.Middle(0, 14, 96, 96));
                    // Only the money card passes this test, which needs Icons.Coin to give an
                    // equal image at each reading.
                    if (image.Image == Icons.Coin)
                        image.Entity.Add<WearsMoney>();
                    var amount = Kit.Bold(card, "", 34, Spot.Bottom(22, 128, 40));
                    var count = Kit.Bold(card, "", 30, Spot.TopRight(28, 20, 64, 40));
                    card.Add<QuestRewardCard>(it =>
                    {
                        it.rewardImage = image;
                        it.rewardAmount = amount;
                        it.rewardCount = count;
                    });
                    return card;
                }
            )
            .Get<QuestRewardCard>()!;

    /// <summary>
    /// A blueprint has no parent to take its measure from, so it carries its own size.
    /// </summary>
    static Entity Alone(string name, float width, float height, Painter ground)
    {
        var card = Entity.New(name);
        card.Add<Area>(area => area.Size = new Vector2(width, height));
        card.Add<Picture>(picture => picture.Image = ground);
        return card;
    }

    /// <summary>
    /// Registers a path only the first time: Build may run again for another scene and then gets
    /// the blueprint already there. A different build function for a known path is ignored.
    /// </summary>
    static Entity Template(string path, Func<Entity> build)
    {
        if (!Catalog.Has(path))
            Catalog.Template(path, build);
        return Catalog.Load<Entity>(path)!;
    }
}

/// <summary>A card glows while its reward waits, and steps back once it is collected.</summary>
public sealed class QuestCardLook : Component
{
    const float Faded = .6f;

    public Picture? Ground;
    public Picture? Bar;

    static readonly Painter full = Faces.LightBar(ButtonColour.Green);

    protected override void OnFrame()
    {
        // A card that has no quest yet keeps the look it was built with.
        if (Get<QuestCard>() is not { questInfo: { } info } card)
            return;
        // Collected is asked first, so a collected card never glows, even if it still counted as
        // waiting.
        Ground!.Image =
            info.questCollected ? Faces.FinishedCard
            : card.IsWaiting ? Faces.WaitingCard
            : Faces.ListCard;
        // Goes one way only: nothing here turns the bar orange again.
        if (info.questCondition)
            Bar!.Image = full;
        card.questText!.Colour = Palette.Ink.Fade(info.questCollected ? Faded : 1);
    }
}

/// <summary>The forge's level; a new one shows when what flies to it arrives.</summary>
public sealed class ForgeLevelText : Component
{
    /// <summary>
    /// How long a new level is held back, to match the flight.
    /// </summary>
    const float FlightSeconds = .7f;

    int shown;
    float since;

    /// <summary>
    /// Zero while there is no forge manager.
    /// </summary>
    static int Level => Singleton.Get<ForgeManager>()?.GetForgeLevel() ?? 0;

    /// <summary>
    /// Nothing is flying when the header appears, so the level shows without delay.
    /// </summary>
    protected override void OnSwitchedOn() => Show(Level);

    protected override void OnFrame()
    {
        // Counts only while the level differs from the one shown. With frames of .25 seconds the
        // third one reaches .75 and shows the new level. A second rise during the wait doesn't
        // start the count again: from 3 by way of 4 to 5, the text goes straight to 5.
        since = Level == shown ? 0 : since + Clock.RealDelta;
        if (since > FlightSeconds)
            Show(Level);
    }

    void Show(int level)
    {
        shown = level;
        Get<Label>()?.Text = Numbers.Text(level);
    }
}
