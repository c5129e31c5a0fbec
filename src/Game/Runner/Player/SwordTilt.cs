using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Turns the sword by where the finger is across the road.</summary>
static class SwordTilt
{
    /// <summary>`range` holds the value at the left bound and the one at the right bound.</summary>
    public static float Of(HorizontalSwerveInputController? input, Vector2 range) =>
        input == null
            ? 0
            : (float)
                Mathc.ClampedMap(
                    input.CurrentPos.X,
                    input.LeftBound,
                    input.RightBound,
                    range.X,
                    range.Y
                );

    /// <summary>Closes the given share of the way.</summary>
    public static void Approach(Entity? target, Vector3 angles, float share)
    {
        if (target.IsAlive())
            target.LocalRotation = Mix.Of(target.LocalRotation, Entity.RotationOf(angles), share);
    }
}
