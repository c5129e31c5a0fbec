using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Looks;

/// <summary>
/// Holds a trinket at the wrist. It hangs upright however the arm turns, leans away from it and swings
/// behind its movement.
/// </summary>
public sealed class Dangles : Component
{
    const float Size = .95f;
    const float LeanForward = 43;
    const float LeanOut = 43;

    /// <summary>Degrees for each metre a second.</summary>
    const float SwingBySpeed = 9;
    const float MostSwing = 40;
    const float SwingsASecond = 1.1f;
    const float Damping = .22f;
    static readonly Vector3 place = new(-.48f, -.1f, -.6f);

    float lastX;
    float swing;
    float speed;

    public static void Add(Entity arm)
    {
        var ring = Entity.New("Trinket", arm);
        ring.LocalPosition = place;
        ring.LocalScale = new Vector3(Size);
        ring.Add<Dangles>();
        ring.Add<AccessoryController>(controller => controller.targetParent = ring);
    }

    protected override void OnSwitchedOn() => lastX = Entity.Position.X;

    protected override void OnLateFrame()
    {
        if (Clock.Delta <= 0)
            return;
        float x = Entity.Position.X;
        float behind = (lastX - x) / Clock.Delta * SwingBySpeed;
        lastX = x;
        MathCExtended.Spring(
            ref swing,
            Math.Clamp(behind, -MostSwing, MostSwing),
            ref speed,
            Damping,
            SwingsASecond,
            1,
            Clock.Delta
        );
        Entity.Rotation = Entity.RotationOf(LeanForward, 0, -LeanOut + swing);
    }
}
