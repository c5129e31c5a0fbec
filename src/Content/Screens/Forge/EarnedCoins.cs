using Ashbrand.Content.Interface;
using Ashbrand.Content.Scenes;
using Ashbrand.Game;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Screens;

/// <summary>
/// After the first runs no window says what they have paid. Here the sum stands once more, and its coins fly into
/// the purse. They are the player's already: only the purse's number comes after them.
/// </summary>
public sealed class EarnedCoins : Component
{
    const int Count = 10;

    /// <summary>The scene is uncovered by then, and the sum read.</summary>
    const float SecondsToRead = .7f;
    const float CountSeconds = .5f;

    public UIManager? Purse;
    public Label? Sum;
    public Burst? Coins;

    /// <summary>What the purse doesn't show yet.</summary>
    float missing;

    internal static void Build(SceneInterface scene)
    {
        var place = Kit.Part(scene.Canvas, "Earned", Spot.Middle(0, -80, 700, 150));
        var coins = place.Add<Burst>(burst => burst.Image = Icons.Money);
        coins.AreHeard();
        place.Add<EarnedCoins>(it =>
        {
            it.Purse = scene.Main;
            it.Sum = Kit.Bold(place, "", 130, Spot.All, ButtonColour.Orange.Letters);
            it.Coins = coins;
        });
    }

    protected override void OnFirstFrame()
    {
        float earned = SharedValues.LevelMoney.Value;
        if (earned <= 0 || Records.Core.ActiveLevelNumber >= RunEndRemote.ReviveShowStartLevel)
            return;
        missing = earned;
        Sum!.Text = $"+{Numbers.Text(earned)}";
        Coins!.Goal = Purse!.MoneyImage!.Get<Area>();
        Coins.Arrived.Add(FillPurse);
        Tween.Delay(SecondsToRead, () => Coins.Play(Get<Area>()!.Rect.Centre, Count));
    }

    void FillPurse()
    {
        Sum!.Entity.Shown = false;
        Tween.Value(missing, 0, CountSeconds, left => missing = left).WhenDone(ShowMoney);
    }

    /// <summary>Whoever buys meanwhile sees his purse shrink at once.</summary>
    protected override void OnLateFrame()
    {
        if (missing > 0)
            ShowMoney();
    }

    void ShowMoney() =>
        Purse!.SetGameScoreText(
            Numbers.Text(MathF.Floor(MathF.Max(SharedValues.Money.Value - missing, 0)))
        );
}
