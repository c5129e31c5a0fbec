using Ashbrand.Content.Scenes;

namespace Ashbrand.Content.Screens;

/// <summary>Keeps the label beside it at what the player can spend.</summary>
public sealed class ShowsMoney : Component
{
    protected override void OnSwitchedOn()
    {
        SharedValues.Money.OnValueChanged += Write;
        Write();
    }

    protected override void OnSwitchedOff() => SharedValues.Money.OnValueChanged -= Write;

    void Write() => Get<Label>()!.Text = Numbers.Text(SharedValues.Money.Value, "#,0");
}
