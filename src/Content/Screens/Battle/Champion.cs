using Ashbrand.Content.Battle;
using Ashbrand.Content.Interface;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>
/// The player's fighter, in all that he owns, behind the upper edge of a popup: he cheers under confetti,
/// or has lost his breath.
/// </summary>
public sealed class Champion : Component
{
    const float Width = 1080;
    const float Height = 520;

    /// <summary>Metres.</summary>
    const float SeenHeight = 2.7f;

    /// <summary>So much of him the panel hides.</summary>
    const float Hidden = 96;

    /// <summary>Below the middle of the screen, to make room for him.</summary>
    const float PanelDown = 130;

    public Entity? Panel;
    public VersusAdapter? Dresser;

    internal static void Build(PopupOffer popup, BattleArmorSlotManager figure, bool cheers)
    {
        var panel = popup.midGroundRoot!;
        var area = panel.Get<Area>()!;
        area.Offset = new Vector2(0, -PanelDown);
        float top = area.Size.Y / 2 - PanelDown;
        var stage = Kit.Part(
            popup.Entity,
            "Champion",
            Spot.Middle(0, top + Height / 2 - Hidden, Width, Height)
        );
        stage.SiblingIndex = panel.SiblingIndex;
        if (cheers)
            Kit.Light(stage, Festive.Confetti(26), Spot.All);
        var floor = Kit.Part(stage, "Floor", Spot.All);
        floor.Add<Preview>(it => it.Height = SeenHeight);
        floor.Add<VersusAdapter>(it =>
            (it.playerTemplate, it.armorSetCatalog) = (figure, ArmourTemplates.Sets)
        );
        stage.Add<Champion>(it => (it.Panel, it.Dresser) = (panel, floor.Get<VersusAdapter>()));
    }

    protected override void OnFirstFrame() => Dresser?.BuildPlayer(Dresser.Entity);

    /// <summary>He comes and goes with the panel.</summary>
    protected override void OnLateFrame()
    {
        if (Panel.IsAlive())
            Entity.LocalScale = Panel.LocalScale;
    }
}
