using Ashbrand.Content.Interface;
using Ashbrand.Content.Scenes;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Keeps a pill at what the player can spend. The axe has a purse of its own, with another coin.
/// </summary>
public sealed class ShowsMoney : Component
{
    protected override void OnSwitchedOn()
    {
        SharedValues.Money.OnValueChanged += Write;
        var coin = Entity.Parent!.BelowNamed("Picture")!.Get<Picture>()!;
        coin.Image = Icons.Money;
        Write();
    }

    protected override void OnSwitchedOff() => SharedValues.Money.OnValueChanged -= Write;

    void Write() => Get<Label>()!.Text = Numbers.Text(SharedValues.Money.Value, "#,0");
}
