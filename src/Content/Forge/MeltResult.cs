using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>Shows what the melt made, at the moment when the boxes begin to count.</summary>
public sealed class MeltResult : Component
{
    const float Delay = 5.9f;

    /// <summary>The one that the player owns. It takes hold of the blade once that has cooled down.</summary>
    const int SavedElement = -1;

    public Entity? Result;
    public Label? Heading;

    /// <summary>Titles of the boxes, in the order of the parts.</summary>
    public List<Label> Names = [];

    readonly BusListener bus = new();

    protected override void OnCreated() =>
        bus.Hear<OnMeltInfoPanelsPreparedREvent>(_ => Later(Delay, Show));

    void Show()
    {
        string name = SwordModeHelper.CurrentSwordMode switch
        {
            SwordModeTypes.Axe => "AXE",
            SwordModeTypes.Shooter => "GUN",
            _ => "SWORD",
        };
        bool isBetter = Engine.Scenes.All<MeltingAreaBase>().Exists(area => area.IsBetter);
        Heading?.Text = isBetter ? $"NEW {name}!" : $"YOUR {name}";
        bool isGun = SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Shooter);
        for (int part = 0; part < Names.Count; part++)
            Names[part].Text = isGun ? SwordStat.All[part].GunName : SwordStat.All[part].Name;
        Result?.Shown = true;
        foreach (var area in Engine.Scenes.All<MeltingAreaBlade>())
            if (area.MeltedSword is { } weapon && weapon.IsAlive())
                weapon.CheckElemental(SavedElement, increaseStats: false);
    }
}
