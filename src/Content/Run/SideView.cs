namespace Ashbrand.Content.Run;

/// <summary>
/// The view goes a part of the way with the hand, so that the sword is whole at either side of the road.
/// </summary>
public sealed class SideView : Component
{
    const float Share = .48f;
    const float HalfLife = .07f;

    public Entity? Player;

    float x;

    protected override void OnFrame()
    {
        if (Player is not { } player || Get<CutFeel>() is not { } feel)
            return;
        float goal = player.LocalPosition.X * Share;
        x = Engine.Mix.Of(goal, x, MathF.Pow(.5f, Clock.Delta / HalfLife));
        feel.Aside = Vector3.UnitX * x;
    }
}
