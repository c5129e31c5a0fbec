/*
 * Turns a level into the outline of a sword blade: `Of` picks the age's pair of forms and `Mix`
 * blends them by the growth within that age. `BladeModel` then asks the result at each ring for
 * `Body` and `Middle`, where 0 is the guard and 1 the tip, and adds `Teeth` and `Sweep` itself.
 * The form is a plain value without state, so the calls can come in any order.
 */
namespace Ashbrand.Content.Models;

/// <summary>
/// The outline of a blade as a few numbers. Widths count in half blade widths, distances along the
/// blade in blade lengths.
/// </summary>
public readonly record struct BladeForm(
    float Belly,
    float Waist,
    float Flare,
    float TipStart,
    float TipRoundness,
    float Curve,
    float Snake,
    Vector4 Teeth,
    float Sweep
)
{
    /// <summary>How each age begins and how it ends.</summary>
    static readonly (BladeForm First, BladeForm Last)[] Ages =
    [
        (
            new(0, 0, 0, .70f, 1.2f, 0, 0, default, 0),
            new(.34f, .10f, .25f, .62f, 1.3f, 0, 0, default, 0)
        ),
        (
            new(.10f, .12f, .1f, .55f, 1.3f, .35f, 0, default, 0),
            new(.50f, .16f, .3f, .62f, 1.5f, .85f, 0, new(0, 0, .1f, .55f), .01f)
        ),
        (
            new(.26f, .16f, .1f, .62f, 1.3f, 0, 0, new(0, 0, .1f, 0), -.04f),
            new(.46f, .30f, .5f, .60f, 1.35f, 0, 0, new(.1f, 0, .55f, 0), -.06f)
        ),
        (
            new(.00f, .00f, .1f, .72f, 1.3f, 0, .25f, default, 0),
            new(.20f, .06f, .35f, .70f, 1.35f, 0, .56f, default, 0)
        ),
        (
            new(.10f, .20f, .2f, .60f, 1.2f, 0, 0, new(.3f, .2f, .1f, 0), -.06f),
            new(.26f, .34f, .5f, .60f, 1.2f, 0, 0, new(.6f, .65f, .65f, .45f), -.09f)
        ),
        (
            new(.20f, .34f, .3f, .66f, 1.4f, 0, 0, new(.5f, .1f, 0, 0), .04f),
            new(.42f, .46f, .6f, .62f, 1.35f, 0, 0, new(.75f, .7f, .25f, .3f), .09f)
        ),
    ];

    public static BladeForm Of(int level)
    {
        // The index must lie within the six rows, or the lookup throws.
        var (first, last) = Ages[MetalAge.IndexOf(level)];
        return Mix(first, last, MetalAge.GrowthOf(level));
    }

    static BladeForm Mix(BladeForm a, BladeForm b, float share)
    {
        // The arguments go by position and nearly all are floats, so two swapped lines would still
        // compile and bend the blade wrongly.
        return new(
            float.Lerp(a.Belly, b.Belly, share),
            float.Lerp(a.Waist, b.Waist, share),
            float.Lerp(a.Flare, b.Flare, share),
            float.Lerp(a.TipStart, b.TipStart, share),
            float.Lerp(a.TipRoundness, b.TipRoundness, share),
            float.Lerp(a.Curve, b.Curve, share),
            float.Lerp(a.Snake, b.Snake, share),
            Vector4.Lerp(a.Teeth, b.Teeth, share),
            float.Lerp(a.Sweep, b.Sweep, share)
        );
    }

    /// <summary>Half the width of the blade's body, without teeth.</summary>
    public float Body(float along)
    {
        // The bumps add to a base of 1. With a belly of .34, a waist of .10 and a flare of .25 the
        // foot is about 1.24 wide, nearly all of the extra from the flare.
        float width =
            1
            + Belly * Bump(along, .6f, .26f)
            - Waist * Bump(along, .26f, .18f)
            + Flare * Bump(along, 0, .07f);
        if (along <= TipStart)
            return width;
        // Runs from 0 at `TipStart` to 1 at the end, where the width reaches 0. A roundness above
        // 1 keeps the tip fuller than a straight taper: at 1.2, halfway leaves about .56.
        float tip = (along - TipStart) / (1 - TipStart);
        return width * (1 - MathF.Pow(tip, TipRoundness));
    }

    /// <summary>How far the middle of the blade leaves the straight line.</summary>
    public float Middle(float along) =>
        Curve * (2 * along * along - .6f * along)
        + Snake * MathF.Sin(along * 16) * MathF.Min(1, 3 * (1 - along)) * MathF.Min(1, 6 * along);

    static float Bump(float at, float centre, float reach)
    {
        // Gives 1 at the centre, about .37 one reach away and .02 at two, so neighbouring bumps
        // overlap a little.
        float distance = (at - centre) / reach;
        return MathF.Exp(-distance * distance);
    }
}
