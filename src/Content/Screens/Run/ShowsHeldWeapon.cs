using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Screens;

/// <summary>The picture beside the durability is the weapon that the hand holds.</summary>
public sealed class ShowsHeldWeapon : Component
{
    readonly BusListener bus = new();

    /// <summary>Also once it has broken.</summary>
    public SwordLevels? Held { get; private set; }

    protected override void OnCreated() =>
        bus.Hear<SwordBuiltREvent>(message =>
        {
            var levels = LevelsOf(message.Sword);
            Held = levels;
            Get<Picture>()!.Image = Icons.Weapon(
                levels,
                SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe)
            );
        });

    static SwordLevels LevelsOf(SwordBase sword)
    {
        // A super part's own level is a mark, no measure.
        int Of(SwordPartsType type) =>
            Math.Min(sword.SwordPartsDict[type].partLevel, MetalAge.Highest);
        return new SwordLevels(
            Of(SwordPartsType.Durability),
            Of(SwordPartsType.Power),
            Of(SwordPartsType.Speed),
            Of(SwordPartsType.Width),
            Of(SwordPartsType.Length)
        );
    }
}
