/*
 * Changes a sword's looks and size while it is in play. UpgradeEpic grows the parts towards their
 * next data and may give them an epic material, ShowImplants scales implants up from nothing, and
 * IncreaseSwordScale widens or lengthens the roots.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

public sealed partial class SwordGrowth
{
    /// <summary>Lets all three models grow at once.</summary>
    public void UpgradeEpic(int nextPartLevel, float moddedBlend, bool isEpic)
    {
        foreach (var part in Sword.Parts)
        {
            // Without container data the goal is null, and Grow is still called with it.
            var goal = Sword.allSwordPartsContainerData?.GetPart(
                part.swordPartType,
                nextPartLevel,
                isEpic,
                false
            );
            Grow(part.swordPartType, goal, moddedBlend);
            var look =
                part.swordPartType == SwordPartsType.Power ? epicSwordMaterial : epicHandleMaterial;
            // A missing material leaves the part as it looks now.
            if (isEpic && look != null)
                part.ChangeElementalMaterials(look);
        }
    }
}

public sealed partial class SwordPartBase
{
    const float OpeningStep = .01f;

    Tween? implantOpening;

    /// <summary>
    /// Gives null, not an empty list, when there are no colliders, so callers test for null.
    /// </summary>
    public List<Collider>? GetPartCollider()
    {
        if (colList.Count > 0)
            return colList;
        DebugTool.LogColoredMessage("Collider not found", new Colour(1, 0, 0));
        return null;
    }

    /// <summary>They come out one after another.</summary>
    public void ShowImplants()
    {
        implantOpening.Stop();
        var opening = Sequence.New();
        for (int i = 0; i < implantRootList.Count; i++)
        {
            var implant = implantRootList[i].Entity;
            // Read before the scale is zeroed, or the tween would aim at zero.
            var size = implant.LocalScale;
            implant.Shown = true;
            implant.LocalScale = Vector3.Zero;
            opening.With(Tween.Scale(implant, size, i * OpeningStep));
        }
        implantOpening = opening;
    }
}

public sealed partial class SwordSize
{
    /// <summary>On top of the size that it has; its width and length stay what they are.</summary>
    public void IncreaseSwordScale(float width, float length)
    {
        // Added, not multiplied: .2 twice takes a width of 1 to 1.4.
        handleRoot?.LocalScale += width * Vector3.UnitX;
        WidthRoot?.LocalScale += width * Vector3.UnitX;
        LengthRoot?.LocalScale += length * Vector3.UnitZ;
    }
}
