using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Tools;

/// <summary>
/// Spends at the forge as most players do: merges what fits, fills the slots, buys as long as there is
/// money, and melts. Everything is done with the finger or with a button.
/// </summary>
public sealed class ForgePlayer
{
    const float FrameSeconds = 1 / 60f;
    const int CarryFrames = 8;

    /// <summary>Until ores lie still again.</summary>
    const int RestFrames = 26;

    /// <summary>A pair that doesn't come together is left alone.</summary>
    const int Patience = 3;

    /// <summary>At one visit, however rich he is.</summary>
    const int MostBought = 40;

    readonly Dictionary<(OreBase, Component), int> tries = [];
    bool isReleased;
    int bought;

    static MergeUI? Buttons => Singleton.Get<MergeUI>();

    /// <summary>One thing at a time, or a moment of waiting.</summary>
    public void Act()
    {
        if (Answer(InTheWay))
            return;
        if (Buttons is not { root.ShownInTree: true } buttons || isReleased)
        {
            Wait(1);
            return;
        }
        if (Press(buttons.oreLevelUpButton) || Merge() || Improve() || Fill())
            return;
        if (Buy(buttons) || TakeOut())
            return;
        if (!Press(buttons.releaseButton))
            Wait(1);
        else
            isReleased = buttons.releaseButton is { Entity.ShownInTree: false };
    }

    static void Wait(int frames)
    {
        for (int i = 0; i < frames; i++)
            Loop.Frame(FrameSeconds);
    }

    static bool Press(Button? button)
    {
        if (button is not { Usable: true, Entity.ShownInTree: true })
            return false;
        button.Press();
        Wait(RestFrames);
        return true;
    }

    /// <summary>Some panels open by themselves. False when there is none.</summary>
    public static bool ClosePanel() =>
        Press(Singleton.Get<DailyQuestManager>()?.closeButton)
        || Press(Singleton.Get<RoadmapController3D>()?.closeLevelRoadmapButton);

    /// <summary>Small offers beside the board ask for no answer.</summary>
    public static IEnumerable<PopupOffer> AllInTheWay =>
        Engine
            .Scenes.All<PopupOffer>()
            .Where(popup =>
                (popup.closeButton != null || popup.directClaimButton != null)
                // A closed one may wait unseen for its last chance.
                && popup.Entity.LocalScale != Vector3.Zero
            );

    public static PopupOffer? InTheWay => AllInTheWay.FirstOrDefault();

    /// <summary>
    /// Takes what is free and refuses the rest. Who doesn't like advertisements only watches one where there is
    /// no other way out.
    /// </summary>
    public static bool Answer(PopupOffer? popup, bool watches = false) =>
        popup.IsAlive()
        && (
            // It can be pressed a moment later than the way out.
            watches && popup is { IsRewardedActive: true, IsAdWatchedOnce: false }
                ? Press(popup.rewardedButton?.MyButton)
                : IsFree(popup.directClaimButton) && Press(popup.directClaimButton?.MyButton)
                    || Press(popup.closeButton)
                    || popup.closeButton == null && Press(popup.rewardedButton?.MyButton)
        );

    /// <summary>Before a run: whether an offer lay over it. It is answered.</summary>
    public static bool MakeWay(bool watches = false)
    {
        if (InTheWay is not { } offer)
            return false;
        if (!Answer(offer, watches))
            Wait(1);
        return true;
    }

    /// <summary>The boost that the level's start offers for an advertisement.</summary>
    public static bool TakeBoost() =>
        Singleton.Get<StartUpgradeManagerBase>() is { } boosts
        && boosts.buttonControllers.Values.Any(boost =>
            !boost.IsActivated && Press(boost.upgradeButton)
        );

    /// <summary>Prices of the store begin with the sign, money of the game ends with it.</summary>
    static bool IsFree(PopupButton? button) => button?.ButtonText?.Text.StartsWith('$') != true;

    static List<OreBase> Free =>
        [
            .. (Singleton.Get<OreController>()?.SpawnedOreList ?? []).Where(ore =>
                ore.IsAlive() && ore.IsFree() && CanMove(ore)
            ),
        ];

    static bool CanMove(OreBase ore) =>
        !ore.IgnoreMerge && ore.IsReachable() && ore.Col is { On: true };

    static IEnumerable<SwordPartOreSlot> Slots =>
        (Singleton.Get<MergeController>()?.oreSlotList ?? []).Where(slot => !slot.IsLocked);

    /// <summary>Two of the highest level don't merge.</summary>
    static bool AreAlike(OreBase ore, OreBase other) =>
        ore.oreLevel == other.oreLevel && ore.oreLevel < SessionStatic.MaxSwordPartLevel;

    bool Merge()
    {
        var free = Free;
        foreach (var ore in free)
        foreach (var other in free)
            if (ore != other && AreAlike(ore, other) && Carry(ore, other, other.Entity))
                return true;
        return false;
    }

    /// <summary>With what lies in a slot already.</summary>
    bool Improve()
    {
        foreach (var slot in Slots)
        foreach (var ore in Free)
            if (
                slot.CurrentOre is { } own
                && AreAlike(own, ore)
                && CanMove(own)
                && Carry(ore, own, own.Entity)
            )
                return true;
        return false;
    }

    /// <summary>The best one into the blade.</summary>
    bool Fill()
    {
        var empty = Slots
            .Where(slot => slot.CurrentOre == null)
            .OrderBy(slot => slot.swordPartType != SwordPartsType.Power);
        foreach (var slot in empty)
            if (Free.MaxBy(ore => ore.oreLevel) is { } best && Carry(best, slot, slot.Entity))
                return true;
        return false;
    }

    /// <summary>A poor ore makes room for a better one, in the blade first.</summary>
    bool TakeOut()
    {
        if (Free.MaxBy(ore => ore.oreLevel) is not { } best)
            return false;
        foreach (var slot in Slots.OrderBy(slot => slot.swordPartType != SwordPartsType.Power))
            if (
                slot.CurrentOre is { } own
                && own.oreLevel < best.oreLevel
                && CanMove(own)
                && Carry(own, best, best.Entity)
            )
                return true;
        return false;
    }

    bool Buy(MergeUI buttons)
    {
        bool buys =
            bought < MostBought
            && Singleton.Get<OreController>() is { } ores
            && ores.CanBuy(ores.CurrentButtonPrice)
            && Press(buttons.buyOreButton);
        if (buys)
            bought++;
        return buys;
    }

    bool Carry(OreBase ore, Component goal, Entity to)
    {
        int tried = tries.GetValueOrDefault((ore, goal));
        if (tried >= Patience)
            return false;
        tries[(ore, goal)] = tried + 1;
        var start = PlaceOf(ore.Entity);
        for (int frame = 0; frame <= CarryFrames; frame++)
        {
            var way = PlaceOf(to) - start;
            Pointer.Feed(0, start + way * (frame / (float)CarryFrames), true);
            Wait(1);
        }
        Wait(2);
        Pointer.Feed(0, PlaceOf(to), false);
        Wait(RestFrames);
        return true;
    }

    static Vector2 PlaceOf(Entity thing)
    {
        var place = Engine.World.Camera!.ScreenPoint(thing.Position);
        return new Vector2(place.X, place.Y);
    }
}
