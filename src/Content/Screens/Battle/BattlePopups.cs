using Ashbrand.Content.Battle;
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>What opens before and after a fight.</summary>
static class BattlePopups
{
    const string Folder = "Offers/Battle/";

    const float Lowered = 60;

    public static void Fill(BattleManager battle)
    {
        battle.battleDiamondPresentData = Load("Diamond");
        battle.battleWinOfferData = Load("Armour won");
        battle.battleReminderOfferData = Load("Armour again");
        battle.battlePresentRewardOfferData = Load("Armour taken");
        battle.battleGiftOfferData = Load("Gift");
        battle.battleSpinOfferData = Load("Spin");
        battle.battleReviveOfferData = Load("Revive");
        battle.leaderboardPopupData = Load("League");
    }

    static PopupDataOffer Load(string name) => Catalog.Load<PopupDataOffer>(Folder + name)!;

    public static void Register()
    {
        OpensGift.Register();
        Add(
            "Diamond",
            "YOU EARNED",
            popup =>
            {
                AddSwordView(popup);
                popup.OpensWith("SFX_DiamondWon");
            },
            offer => offer.closeOnClaim = true
        );
        Add(
            "Armour won",
            "NEW ARMOUR!",
            popup =>
            {
                AddArmourView(popup);
                popup.OpensWith("SFX_GiftOpen");
            },
            Rewarded("WEAR IT")
        );
        Add("Armour again", "STILL YOURS!", AddArmourView, Rewarded("WEAR IT"));
        Add(
            "Armour taken",
            "NICE!",
            popup =>
            {
                AddRoots(popup);
                popup.OpensWith("SFX_LookOn");
            },
            offer =>
            {
                offer.closeOnClaim = offer.overrideClaimButton = true;
                offer.claimButtonText = "CONTINUE";
            }
        );
        Add(
            "Gift",
            "A GIFT!",
            popup =>
            {
                OpensGift.Build(popup, Window(popup), () => AddStage(popup));
                popup.OpensWith("SFX_GiftOpen");
            },
            offer =>
            {
                Rewarded("OPEN")(offer);
                offer.closeOnClaim = false;
                offer.description = "The crowd has collected for you.";
            }
        );
        Add(
            "Revive",
            "KNOCKED DOWN!",
            popup => popup.OpensWith("SFX_Breathless"),
            offer =>
            {
                Rewarded("STAND UP")(offer);
                offer.offerSprite = Icons.Of("heart");
            }
        );
        Add(
            "Spin",
            "VICTORY!",
            AddSpin,
            offer =>
            {
                Rewarded("")(offer);
                offer.closeOnClaim = false;
            }
        );
        Add(
            "League",
            "LEAGUE",
            AddBoard,
            offer =>
            {
                offer.closeOnClaim = offer.overrideClaimButton = true;
                offer.claimButtonText = "CONTINUE";
            }
        );
    }

    static Action<PopupDataOffer> Rewarded(string button) =>
        offer =>
        {
            offer.hasRewardedButton = offer.closeOnClaim = true;
            offer.rewardedAdCategory = RewardedAdCategoryTypes.Upgrade;
            offer.rewardedAdSource = RewardedAdSourceTypes.SpecialLevel;
            offer.claimButtonText = button;
        };

    static void Add(
        string name,
        string title,
        Action<PopupOffer> view,
        Action<PopupDataOffer> describe
    ) =>
        Catalog.Add(
            Folder + name,
            () =>
            {
                var offer = new PopupDataOffer
                {
                    popupID = $"Battle_{name.Replace(' ', '_')}",
                    popupOpeningData = OfferTemplate.Opening,
                    title = title,
                };
                describe(offer);
                offer.popupTemplate = OfferTemplate.Load(
                    $"Battle/{name}",
                    popup =>
                    {
                        if (offer.hasRewardedButton)
                            popup.SetRewardedButton(offer.claimButtonText, null);
                        view(popup);
                    }
                );
                return offer;
            }
        );

    // ---- the parts of the common template ----

    static Entity Window(PopupOffer popup) => popup.midGroundRoot!.BelowNamed("Window")!;

    static Entity Paper(PopupOffer popup) => Window(popup).Parent!;

    static void Stretch(PopupOffer popup, float height) =>
        popup.midGroundRoot!.Get<Area>()!.Size = new Vector2(880, height);

    /// <summary>There is only one here, and little room.</summary>
    static void LowerButtons(PopupOffer popup) => Lower(Paper(popup).BelowNamed("Buttons")!);

    static void Lower(Entity part) => part.Get<Area>()!.Offset -= new Vector2(0, Lowered);

    /// <summary>What the second button would need is given to the window.</summary>
    static void OpenWindow(PopupOffer popup)
    {
        var window = Window(popup).Get<Area>()!;
        window.Size += new Vector2(0, Lowered);
        window.Offset -= new Vector2(0, Lowered / 2);
        Lower(popup.descriptionTextField!.Entity);
        LowerButtons(popup);
    }

    /// <summary>Models stand here instead of the picture.</summary>
    static Entity AddStage(PopupOffer popup)
    {
        var window = Window(popup);
        window.BelowNamed("Picture")!.Shown = false;
        var stage = Kit.Part(window, "Stage", Spot.Inside(16));
        stage.Add<Preview>();
        return stage;
    }

    static void AddRoots(PopupOffer popup)
    {
        var stage = AddStage(popup);
        var view = new ArmourView(popup);
        for (int i = 0; i < ArmourView.Stands; i++)
        {
            var slot = (ArmourSlot)i;
            var root = Entity.New($"Root {i}", stage);
            root.LocalAngles = BestSideOf(slot);
            root.Add<ShowsItsSides>();
            if (slot is ArmourSlot.LeftHand or ArmourSlot.RightHand)
                root.Add<OpensGlove>(it => it.Hand = slot);
            view[i] = root;
        }
    }

    /// <summary>In degrees.</summary>
    static Vector3 BestSideOf(ArmourSlot slot) =>
        slot switch
        {
            ArmourSlot.Shield => new(0, 100, 0),
            ArmourSlot.Back or ArmourSlot.Cape => new(0, 190, 0),
            ArmourSlot.Helmet => new(0, 28, 0),
            ArmourSlot.LeftUpperArm or ArmourSlot.LeftLowerArm => new(0, 52, 0),
            ArmourSlot.RightUpperArm or ArmourSlot.RightLowerArm => new(0, -52, 0),
            _ => new(0, 12, 0),
        };

    /// <summary>Three ratings: what it is worth, and below it what the one before was.</summary>
    static void AddArmourView(PopupOffer popup)
    {
        AddRoots(popup);
        Stretch(popup, 1180);
        OpenWindow(popup);
        var view = new ArmourView(popup);
        view.Defense = AddRating(popup, Icons.SignOf(SwordPartsType.Durability), 0);
        view.Stamina = AddRating(popup, "breath", 1);
        view.Damage = AddRating(popup, Icons.SignOf(SwordPartsType.Power), 2);
    }

    static (Label Now, Label Before) AddRating(PopupOffer popup, string sign, int column)
    {
        var cell = Kit.Well(Paper(popup), sign, Spot.Top(702, 760, 124).Column(column, 3, 24));
        Kit.Icon(cell, sign, Spot.Left(54, 80, 80));
        return (
            Kit.Plain(cell, "<value>", 58, Spot.Inside(96, 34, 10, 0)),
            Kit.Quiet(cell, "before: <value>", 26, Spot.Inside(92, 4, 6, 84))
        );
    }

    /// <summary>The diamond, and the weapon that it adorns.</summary>
    static void AddSwordView(PopupOffer popup)
    {
        Stretch(popup, 1180);
        OpenWindow(popup);
        var stand = Entity.New("Stand", AddStage(popup));
        // Lying in the hand of the run, it has to be seen from the side.
        stand.LocalAngles = new Vector3(0, 90, 90);
        var view = new DiamondView(popup);
        (view.Sword, view.Axe) = (stand, stand);
        var won = Kit.Picture(Window(popup), "Diamond", null, Spot.TopRight(108, 92, 140, 140));
        won.Outline = 7;
        won.Entity.Add<ShowsWonDiamond>();
        view.Forge = AddGain(popup, "forge", 0);
        view.Edge = AddGain(popup, "sword", 1);
    }

    static (Label Name, Label Amount) AddGain(PopupOffer popup, string sign, int column)
    {
        var cell = Kit.Well(Paper(popup), sign, Spot.Top(702, 760, 124).Column(column, 2, 24));
        Kit.Icon(cell, sign, Spot.Left(60, 96, 96));
        return (
            Kit.Plain(cell, "", 44, Spot.Inside(112, 0, 100, 0), Align.Left),
            Kit.Plain(cell, "", 56, Spot.Inside(200, 0, 24, 0), Align.Right)
        );
    }

    static void AddBoard(PopupOffer popup)
    {
        const int Rows = 5;
        float height = LeagueBoard.HeightOf(Rows);
        Stretch(popup, height + 640);
        Window(popup).Shown = false;
        var paper = Paper(popup);
        LeagueBoard.Build(paper, Spot.TopStrip(height / 2 + 28, height, 24));
        var earned = Kit.Plain(paper, "", 54, Spot.Top(height + 78, 700, 70));
        earned.Money = MoneySign.Coin;
        earned.Entity.Add<SaysEarned>(it => it.Words = "You earned $");
        // Why the player has dropped.
        popup.descriptionTextField!.Entity.Get<Area>()!.Offset = new Vector2(0, -height - 186);
        LowerButtons(popup);
        Champion.Build(popup, FigureTemplates.Loser, cheers: false);
        popup.titleTextField!.Entity.Add<NamesLeague>();
    }

    static void AddSpin(PopupOffer popup)
    {
        // With one more the winner above it would lose his head and his sword on the usual screen.
        const int Rows = 4;
        float height = LeagueBoard.HeightOf(Rows);
        Stretch(popup, height + 876);
        Window(popup).Shown = false;
        popup.OpensWith("SFX_Confetti");
        var paper = Paper(popup);
        var upper = Spot.TopStrip(height / 2 + 28, height, 24);
        var plain = Kit.Picture(paper, "Plain", Faces.Showcase(Palette.Gold), upper).Entity;
        Kit.Icon(plain, "trophy", Spot.Middle(420, 420));
        var board = Kit.Part(paper, "Board", upper);
        LeagueBoard.Build(board, Spot.All);
        var view = new VictoryView(popup);
        (view.Plain, view.Board) = (plain, board);
        var meter = Kit.SpinMeter(paper, Spot.Top(height + 196, 760, 160));
        var needle = Kit.Part(paper, "Needle", Spot.Middle(0, 0));
        meter.NeedleRoot = needle;
        paper.BelowNamed("Buttons")!.Shown = false;
        var gain = SpinScreen.AddWatch(popup, paper, Spot.Bottom(262, 700, 150));
        SpinScreen.AddKeep(popup, paper, Spot.Bottom(84, 520, 108));
        Champion.Build(popup, FigureTemplates.Winner, cheers: true);
        popup.Entity.Add<SpinController>(spin =>
        {
            spin.offer = popup;
            spin.rotateRoot = needle;
            spin.spinButton = popup.rewardedButton?.myButton;
            spin.skipButton = popup.closeButton;
            spin.claimTextField = gain;
        });
    }
}

/// <summary>Large, as it is small on the sword.</summary>
public sealed class ShowsWonDiamond : Component
{
    protected override void OnFirstFrame()
    {
        int index = Records.Battle.BattleDiamondIndex;
        Get<Picture>()?.Image = LeagueLists.Diamonds.At(index)?.sprite;
    }
}
