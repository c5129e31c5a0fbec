/*
 * Builds a hand as one mesh from a distance field: Distance joins palm, thumb, fingers and wrist,
 * and Colour tints each point by where it lies. Shape does this slow work, and its result is kept
 * in a static cache under the current detail. Build appends the cached shape to a fresh builder,
 * so the shared one must stay inside this class and unchanged.
 */
using System.Collections.Concurrent;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The right hand, closed around a grip that runs along Y through the origin.</summary>
public static class HandModel
{
    const int Skin = 0xFFC19A;
    const int SkinShade = 0xF59A78;

    static readonly float[] fingerHeights = [-.30f, -.10f, .10f, .30f];

    /// <summary>
    /// By detail: every costume begins with this shape, and working it out takes longer than all that
    /// comes after.
    /// </summary>
    static readonly ConcurrentDictionary<float, MeshBuilder> shapes = new();

    /// <summary>One of its own, which may be painted and grown.</summary>
    public static MeshBuilder Build() =>
        new MeshBuilder().Append(
            shapes.GetOrAdd(MeshBuilder.Detail, static _ => Shape()),
            Matrix4x4.Identity
        );

    static MeshBuilder Shape()
    {
        var hand = new MeshBuilder { Finish = Surface.Pack(.35f) };
        return hand.Field(Distance, Colour, new(-.55f, -.85f, -.45f), new(.55f, .6f, 1.1f), 44);
    }

    /// <summary>Darker towards the fingertips and the wrist.</summary>
    static uint Colour(Vector3 point)
    {
        // Points in front of z = -.1 start at .25, and the share grows by a quarter of the drop
        // below y = .25. At y = -.3, z = -.2 that gives .25 + .1375, about .39 of the darker skin.
        float tips = point.Z < -.1f ? .25f : 0;
        float share = Math.Clamp(tips + (.25f - point.Y) * .25f, 0, .6f);
        return Tint.MixPacked(Tint.Of(Skin), Tint.Of(SkinShade), share);
    }

    static float Distance(Vector3 point)
    {
        float palm = Field.HalfBox(point, new(.04f, 0, .24f), new(.25f, .40f, .15f), .13f);
        float wrist = Field.Limb(point, new(.0f, -.1f, .32f), new(0, -.38f, .78f), .21f, .19f);
        float hand = Field.Join(palm, Fingers(point), .06f);
        hand = Field.Join(hand, Thumb(point), .05f);
        return Field.Join(hand, wrist, .16f);
    }

    static float Thumb(Vector3 point)
    {
        var joint = new Vector3(-.3f, .27f, .1f);
        return Field.Join(
            Field.Limb(point, new(-.14f, .08f, .26f), joint, .14f, .12f),
            Field.Limb(point, joint, new(-.2f, .36f, -.14f), .12f, .1f),
            .04f
        );
    }

    static float Fingers(Vector3 point)
    {
        // The start value exceeds the distances within the sampled box, so it has no pull on the
        // first finger.
        float nearest = 9;
        foreach (float height in fingerHeights)
            nearest = Field.Join(nearest, Finger(point, height), .022f);
        return nearest;
    }

    static float Finger(Vector3 point, float height)
    {
        // The exact comparison holds because height is taken from this same array. The lowest
        // finger gets a radius of .108 * .88, about .095.
        bool isLittle = height == fingerHeights[0];
        float radius = .108f * (isLittle ? .88f : 1);
        var knuckle = new Vector3(.25f, height * .95f, .2f);
        var joint = new Vector3(.33f, height, -.05f);
        var bend = new Vector3(.14f, height, -.27f);
        var tip = new Vector3(-.13f, height, -.23f);
        float front = Field.Join(
            Field.Limb(point, joint, bend, radius, radius),
            Field.Limb(point, bend, tip, radius, radius * .95f),
            .03f
        );
        return Field.Join(Field.Limb(point, knuckle, joint, radius * 1.08f, radius), front, .03f);
    }
}
