namespace Ashbrand.Game.Targets;

/// <summary>An add-on with a number that follows the health of its target.</summary>
public abstract class SliceTargetBlend : SliceTargetHealthChecker
{
    /// <summary>By then the target knows its health.</summary>
    protected const float StartSeconds = .2f;

    /// <summary>The number grows while the health goes.</summary>
    public bool reverseFill;

    /// <summary>It comes to its goal little by little.</summary>
    public bool smooth;

    /// <summary>Of its way, in a second.</summary>
    public float smoothRate = 10;

    // The number without health and with all of it.
    public float minBlend;
    public float maxBlend = 100;

    // The shares of the health between which the number changes.
    public float healthPercentMin;
    public float healthPercentMax = 1;

    protected float BlendOfHealth
    {
        get
        {
            float range = healthPercentMax - healthPercentMin;
            float share =
                range == 0 || sliceTarget == null
                    ? 0
                    : Math.Clamp((sliceTarget.HealthShare - healthPercentMin) / range, 0, 1);
            return Mix.Of(minBlend, maxBlend, reverseFill ? 1 - share : share);
        }
    }

    /// <summary>One step of a soft way.</summary>
    protected float Soften(float now, float goal, float seconds)
    {
        float step = Math.Clamp(seconds * smoothRate, 0, 1);
        return Mix.Of(now, goal, step * step * (3 - 2 * step));
    }
}
