/*
 * Shows a count of coins and a button that loads the room again. `Build` makes the entities and
 * adds the component last, with its label and button filled in. `OnCreated` then reads the stored
 * count, and `Earn` raises, stores and shows it.
 */
namespace Ashbrand.Content.Example;

/// Shows what was earned, and a button that puts everything back.
public sealed class ExampleScreen : Component
{
    const string CoinsKey = "Example/Coins";

    public Label Words = null!;
    public Button Again = null!;

    int coins;

    public static void Build()
    {
        var screen = Entity.New("Screen");
        screen.Add<Area>();
        var label = Entity.New("Coins", screen);
        label.Add<Area>(area =>
        {
            area.AnchorMin = area.AnchorMax = new Vector2(.5f, 1);
            area.Offset = new Vector2(0, -140);
            area.Size = new Vector2(700, 120);
        });
        var words = label.Add<Label>(label => label.Size = 80);
        var again = Entity.New("Again", screen);
        again.Add<Area>(area =>
        {
            area.AnchorMin = area.AnchorMax = new Vector2(.5f, 0);
            area.Offset = new Vector2(0, 150);
            area.Size = new Vector2(380, 140);
        });
        again.Add<Picture>(picture => picture.Colour = Colour.Of(0x6A45E6));
        var button = again.Add<Button>();
        var title = Entity.New("Title", again);
        title.Add<Area>(area => area.Size = new Vector2(380, 140));
        title.Add<Label>(label =>
        {
            label.Text = "AGAIN";
            label.Size = 64;
        });
        // `OnCreated` uses both fields, so they are set here, in the lambda given to `Add`.
        screen.Add<ExampleScreen>(component =>
        {
            component.Words = words;
            component.Again = button;
        });
    }

    protected override void OnCreated()
    {
        coins = Preferences.GetInt(CoinsKey);
        Again.Clicked.Add(PutBack);
        // Adds nothing, but writes the stored count to the label.
        Earn(0);
    }

    /// <summary>
    /// The coins outlast this: they lie in the preferences, and the new screen reads them from
    /// there.
    /// </summary>
    static void PutBack() => Engine.Scenes.Load(ExampleRoom.Name);

    public void Earn(int more)
    {
        coins += more;
        Preferences.Set(CoinsKey, coins);
        Words.Text = Numbers.Text(coins, "0");
    }
}
