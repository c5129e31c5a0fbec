using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Makes what the gun run begins with on other threads, while something else is shown: cutting a target
/// into its pieces takes longer than many frames.
/// </summary>
static class GunPreparation
{
    static readonly string[] player =
    [
        "Ball",
        "Fork",
        "Hand",
        "Lamp",
        "Raising posts",
        "Lowering posts",
    ];

    public static void Begin()
    {
        PropWorkshop.Prepare(
            GunTargetKind
                .All.SelectMany(kind => kind.Props)
                .Select(GunTargetLook.Of)
                .Select(look => (look.Prop, look.Cut))
        );
        MadeOnce.Prepare(player.Select(name => $"Models/GunRun/{name}"));
    }
}

/// <summary>Begins as soon as the player takes the gun at the forge: casting it takes a while.</summary>
public sealed class ReadiesGunRun : Component
{
    readonly BusListener bus = new();

    protected override void OnFirstFrame()
    {
        bus.Hear<SwordModeChangedREvent>(_ => Look());
        Look();
    }

    void Look()
    {
        if (!SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Shooter))
            return;
        bus.Leave();
        GunPreparation.Begin();
    }
}
