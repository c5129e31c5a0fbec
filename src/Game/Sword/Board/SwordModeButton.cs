using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>Chooses a weapon.</summary>
public sealed partial class SwordModeButton : Component
{
    public SwordModeTypes targetSwordMode;

    /// <summary>The runner that the weapon belongs to.</summary>
    public GameModesType targetGameMode;
    public Button? swordModeButton;

    /// <summary>Marks the chosen one.</summary>
    public Entity? selectedRoot;

    public void SetSelected(bool status)
    {
        swordModeButton?.Usable = !status;
        selectedRoot?.Shown = status;
    }
}
