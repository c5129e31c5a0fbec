using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// Shows what the melt made, at the moment when the boxes begin to count.
public sealed class MeltResult : Component
{
    const float Delay = 5.9f;

    public Entity? Result;
    public Label? Heading;

    readonly BusListener bus = new();

    protected override void OnCreated() =>
        bus.Hear<OnMeltInfoPanelsPreparedREvent>(_ => Later(Delay, Show));

    void Show()
    {
        Heading?.Text = SwordModeHelper.CurrentSwordMode switch
        {
            SwordModeTypes.Axe => "NEW AXE!",
            SwordModeTypes.Shooter => "NEW GUN!",
            _ => "NEW SWORD!",
        };
        Result?.Shown = true;
    }
}
