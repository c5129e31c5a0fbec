/*
 * Shows the coins, keeps them in Preferences and reloads the room when the button is clicked.
 * Build hands label and button to the component, and OnCreated relies on both; coins and props
 * then call Earn.
 */
using Ashbrand.Content.Interface;

namespace Ashbrand.Bench;

/// <summary>Shows what was earned, and a button that puts everything back.</summary>
public sealed class ExampleScreen : Component
{
    const string CoinsKey = "Example/Coins";

    public Label Words = null!;
    public Button Again = null!;

    int coins;

    public static void Build()
    {
        var screen = Kit.Screen("Screen");
        Kit.Icon(screen, "coin", Spot.TopRight(290, 110, 110, 110));
        screen.Add<ExampleScreen>(component =>
        {
            component.Words = Kit.Bold(
                screen,
                "",
                72,
                Spot.TopRight(130, 110, 200, 100),
                align: Align.Left
            );
            component.Again = Kit.Button(
                screen,
                "AGAIN",
                ButtonColour.Green,
                Spot.Bottom(150, 400, 148)
            );
        });
    }

    protected override void OnCreated()
    {
        coins = Preferences.GetInt(CoinsKey);
        Again.Clicked.Add(PutBack);
        // Adds nothing, but writes the stored count into the label, which Build leaves empty.
        Earn(0);
    }

    static void PutBack() => Scenes.Load(ExampleRoom.Name);

    public void Earn(int more)
    {
        coins += more;
        // Stored at each gain, so that the count survives the reload in PutBack.
        Preferences.Set(CoinsKey, coins);
        Words.Text = Numbers.Text(coins, "0");
    }
}
