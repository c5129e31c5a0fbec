/*
 * Sets the scale of the blade, the whole sword and the handle from a width and a length, at once
 * or over half a second. `AdjustSwordScale` picks the way and both end in `Stretch`, which mixes
 * from the scale that a root has now. A root that is not set is left out.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>Stretches a sword as wide and long as its parts make it. Stands beside the `SwordBase`.</summary>
public sealed partial class SwordSize : Component
{
    const float ChangeSeconds = .5f;

    /// <summary>What width and length stretch of the blade.</summary>
    public SerializedDictionary<SwordPartsType, Entity> swordScaleRoots = [];
    public Entity? handleRoot;

    Tween? scaling;

    Entity? WidthRoot => swordScaleRoots.GetValueOrDefault(SwordPartsType.Width);
    Entity? LengthRoot => swordScaleRoots.GetValueOrDefault(SwordPartsType.Length);

    public void AdjustSwordScale(float width, float length, bool smooth)
    {
        // A change still under way would go on writing its own scales over the new ones.
        scaling.Stop();
        if (!smooth)
        {
            Stretch(width, length, 1);
            return;
        }
        var widthBefore = WidthRoot?.LocalScale ?? Vector3.One;
        var lengthBefore = LengthRoot?.LocalScale ?? Vector3.One;
        var handleBefore = handleRoot?.LocalScale ?? Vector3.One;
        scaling = Tween.Value(
            0,
            1,
            ChangeSeconds,
            share =>
            {
                // Back to the start on each step, as `Stretch` mixes from the present scale and
                // the shares would otherwise pile up.
                WidthRoot?.LocalScale = widthBefore;
                LengthRoot?.LocalScale = lengthBefore;
                handleRoot?.LocalScale = handleBefore;
                Stretch(width, length, share);
            }
        );
    }

    /// <summary>A share of the way from the size that it has.</summary>
    void Stretch(float width, float length, float share)
    {
        // Height follows at a third: width .6 gives 1.2, and from 1.5 on it stays 1.5.
        if (WidthRoot is { } blade)
            Stretch(blade, width, Math.Clamp(width / 3 + 1, 1, 1.5f), null, share);
        if (LengthRoot is { } whole)
            Stretch(whole, null, null, length, share);
        // The handle gets higher only above width 2; width 3 gives 1.5.
        if (handleRoot is { } handle)
            Stretch(handle, width, Math.Max(width * .5f, 1), null, share);
    }

    /// <summary>
    /// An axis given as null keeps its scale.
    /// </summary>
    static void Stretch(Entity root, float? x, float? y, float? z, float share)
    {
        var now = root.LocalScale;
        var goal = new Vector3(x ?? now.X, y ?? now.Y, z ?? now.Z);
        root.LocalScale = Mix.Of(now, goal, share);
    }
}
