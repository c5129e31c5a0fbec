using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A sensor that grows from its own size to that of the blast, while its damage falls to nothing.
/// </summary>
sealed class GrowingBlast(Collider sphere, float fullDamage, float radius, float seconds)
{
    float lost;

    /// <summary>What it does to a target that it reaches at this moment.</summary>
    public float Damage => fullDamage - lost;

    public float StartRadius => (sphere.Shape as Ball)?.Radius ?? 0;

    public Tween Grow(float startRadius)
    {
        var ball = new Ball { Radius = startRadius };
        sphere.Shape = ball;
        return Tween.Value(
            startRadius,
            radius,
            seconds,
            reached =>
            {
                ball.Radius = reached;
                if (radius != startRadius)
                    lost = (float)Mathc.Map(reached, startRadius, radius, 0, fullDamage);
            }
        );
    }

    /// <summary>The flash of a blast, by its radius.</summary>
    public static void Fit(Particles? flash, float radius) =>
        flash?.Entity.LocalScale = new Vector3((float)Mathc.ClampedMap(radius, 1, 10, .5f, 2));
}
