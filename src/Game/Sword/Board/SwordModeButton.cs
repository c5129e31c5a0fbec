using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// Chooses a weapon.
public sealed class SwordModeButton : Component
{
    public SwordModeTypes targetSwordMode;

    /// The runner that the weapon belongs to.
    public GameModesType targetGameMode;
    public Button? swordModeButton;

    /// Marks the chosen one.
    public Entity? selectedRoot;

    public void SetSelected(bool status)
    {
        swordModeButton?.Usable = !status;
        selectedRoot?.Shown = status;
    }

    /// For content that chooses the weapon without the row of buttons.
    public void ChangeButtonMode()
    {
        GameModeHelper.ChangeTargetGameMode(targetGameMode);
        SwordModeHelper.ChangeSwordMode(targetSwordMode);
    }
}
