using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Targets;

/// <summary>While the giant's hammer is between the eye and the sword, one sees through it.</summary>
public sealed class ClearBeforeBlade : Component
{
    const float Clear = .35f;

    /// <summary>Of the share of its clearness, in a second.</summary>
    const float Pace = 9;

    /// <summary>The blade is so far ahead of the player.</summary>
    const float BladeAhead = 3.6f;

    /// <summary>The way from the entity to the middle of what hides the blade.</summary>
    public Vector3 Head;

    float shown = 1;

    protected override void OnLateFrame()
    {
        if (Singleton.Get<Player>() is not { } player || !player.IsAlive())
            return;
        var head = Entity.PointOutside(Head);
        bool isBefore = head.Z < player.Entity.Position.Z + BladeAhead;
        float goal = isBefore ? Clear : 1;
        if (shown == goal)
            return;
        shown = Mix.Towards(shown, goal, Pace * Clock.Delta);
        foreach (var material in Get<Renderer>()?.Own ?? [])
            material.Colour.A = shown;
    }
}
