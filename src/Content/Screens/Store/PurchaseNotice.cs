/*
 * Shows a short notice with up to two gifts after a purchase or after the rewards of the last day
 * are paid. `Build` makes the panel and its slots once and leaves it hidden; messages from the bus
 * then reach `Show`, which fills the slots and restarts the clock. From there `OnFrame` calls
 * `Move` until the closing time is over and `Move` hides the panel again. `start` and the panel's
 * visibility are the whole state of the animation.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Motion = Ashbrand.Content.Interface.Motion;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Shows what the player has just come by: bought with real money, wherever it was offered, or left from the
/// quests of the day before. It goes by itself, and no finger has to wait for it.
/// </summary>
public sealed class PurchaseNotice : Component
{
    /// <summary>Above all offers.</summary>
    const int Order = 40;
    const float Width = 800;
    const float Height = 520;
    const float Seconds = 1.9f;

    /// <summary>No product gives more.</summary>
    const int MostGifts = 2;

    readonly record struct Slot(Entity Root, Picture Picture, Label Amount, Label Name);

    readonly BusListener bus = new();
    /// <summary>
    /// Holds `MostGifts` slots from `Build` on; `Show` fills and hides them but makes no new ones.
    /// </summary>
    readonly List<Slot> slots = [];
    Entity panel = null!;
    Label title = null!;
    Group group = null!;
    float start;

    /// <summary>
    /// The component sits on `under` and not on the panel, because it must go on hearing messages
    /// while the panel is hidden.
    /// </summary>
    public static void Build(Entity under)
    {
        var screen = Kit.Screen("Bought", Order);
        var frame = Kit.PlainPanel(screen, "Bought", Spot.Middle(Width, Height));
        var title = Kit.RibbonOn(frame, "", ButtonColour.Orange);
        var panel = frame.Entity;
        panel.Get<Picture>()!.TakesHits = false;
        var window = Kit.Picture(
            frame.Paper!,
            "Window",
            Faces.Showcase(Palette.Gold),
            Spot.Inside(16)
        ).Entity;
        Kit.Light(window, Festive.Twinkles(10, Colour.White), Spot.Inside(40));
        under.Add<PurchaseNotice>(notice =>
        {
            notice.panel = panel;
            notice.title = title;
            notice.group = panel.Get<Group>()!;
            for (int i = 0; i < MostGifts; i++)
                notice.slots.Add(AddSlot(window));
        });
        panel.Shown = false;
    }

    static Slot AddSlot(Entity window)
    {
        var root = Kit.Part(window, "Gift", Spot.Middle(0, -20, Width / MostGifts, Height - 100));
        var picture = Kit.Picture(root, "Picture", null, Spot.Top(120, 200, 200));
        picture.Outline = 6;
        var amount = Kit.Bold(root, "", 64, Spot.BottomStrip(106, 76, 16), Palette.Groove);
        var name = Kit.Bold(root, "", 34, Spot.BottomStrip(50, 44, 16), Palette.Groove);
        return new Slot(root, picture, amount, name);
    }

    protected override void OnCreated()
    {
        bus.Hear<PopupShopProductPurchasedREvent>(message =>
            Show("YOURS!", message.IAPProductBase.iapOfferDataList)
        );
        bus.Hear<LastDayPaidREvent>(message =>
            Show("QUEST REWARDS", [.. message.Rewards.GroupBy(it => it.rewardType).Select(Sum)])
        );
    }

    /// <summary>
    /// Turns the rewards of one type into one gift, so money rewards of 100 and 50 become a single
    /// 150. Any type but money and forge levels is shown as ore, and there `rewardAmount` is
    /// summed, not `rewardValue`.
    /// </summary>
    static IAPOfferData Sum(IGrouping<QuestRewardType, QuestReward> rewards) =>
        rewards.Key switch
        {
            QuestRewardType.Money => Gift(Icons.Money, rewards.Sum(it => it.rewardValue), "COINS"),
            QuestRewardType.ForgeLevel => Gift(
                Icons.Of("forge"),
                rewards.Sum(it => it.rewardValue),
                "FORGE LEVELS"
            ),
            _ => Gift(Icons.Ore(1), rewards.Sum(it => it.rewardAmount), "ORES"),
        };

    static IAPOfferData Gift(ModelImage picture, float amount, string name) =>
        new()
        {
            productSprite = picture,
            productValueText = $"+{Numbers.Text(amount)}",
            productNameText = name,
        };

    protected override void OnSwitchedOff() => bus.Leave();

    /// <summary>
    /// An empty list changes nothing, not even a notice still on screen. Otherwise the new gifts
    /// replace the old at once; there is no queue, and gifts past the last slot are not shown.
    /// </summary>
    void Show(string words, List<IAPOfferData> gifts)
    {
        if (gifts.Count == 0)
            return;
        title.Text = words;
        int count = Math.Min(gifts.Count, MostGifts);
        for (int i = 0; i < slots.Count; i++)
        {
            slots[i].Root.Shown = i < count;
            if (i >= count)
                continue;
            // Centres the shown slots: one gift gets side 0, two get -0.5 and 0.5, which at 800 /
            // 2 puts them 200 left and right of the middle.
            float side = i - (count - 1) / 2f;
            slots[i].Root.Get<Area>()!.Offset = new Vector2(side * Width / MostGifts, -20);
            slots[i].Picture.Image = gifts[i].ProductSprite;
            slots[i].Amount.Text = gifts[i].ProductValueText;
            slots[i].Name.Text = gifts[i].ProductNameText;
        }
        start = Clock.RealNow;
        panel.Shown = true;
        // Sets scale and opacity at once, since the panel still carries those of the last closing.
        Move();
    }

    protected override void OnFrame()
    {
        if (panel.Shown)
            Move();
    }

    void Move()
    {
        float time = Clock.RealNow - start;
        // Negative until the notice has stood for `Seconds`; at 2 seconds it is 0.1, and the
        // closing scale takes over from the opening one.
        float closing = time - Seconds;
        var scale = closing > 0 ? new Vector2(Motion.CloseScale(closing)) : Motion.OpenScale(time);
        panel.LocalScale = new Vector3(scale, 1);
        group.Opacity =
            Motion.Share(time, Motion.AppearTime) - Motion.Share(closing, Motion.CloseTime);
        // This ends the animation: once hidden, `OnFrame` no longer calls `Move`, until the next
        // `Show`.
        panel.Shown = closing < Motion.CloseTime;
    }
}
