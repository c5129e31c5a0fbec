using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Targets;

/// <summary>
/// The giant keeps his eyes on the player, and his guard up: the blade reaches him only where a stroke to
/// the right ends, wherever the player steers. So every second stroke counts, and a fight takes its time.
/// </summary>
public sealed class BossGuard : Component
{
    /// <summary>Metres from the player's middle to the side that the guard leaves open.</summary>
    const float OpenSide = 1.6f;
    const float DegreesPerMetre = 7;
    const float TurnSpeed = 60;

    public Collider Touched = null!;
    public Entity Looks = null!;

    protected override void OnStep()
    {
        if (Singleton.Get<Player>() is not { } player || !player.IsAlive())
            return;
        float side = player.Entity.Position.X - Entity.Position.X;
        Touched.Centre = Touched.Centre with { X = side + OpenSide };
        float turn = Mix.Turn(0, Looks.LocalAngles.Y);
        float wanted = -side * DegreesPerMetre;
        Looks.LocalAngles = new Vector3(
            0,
            Mix.Towards(turn, wanted, TurnSpeed * Clock.StepDelta),
            0
        );
    }
}
