using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// Keeps the weapon that hangs below it around one point, however long it is. With `Room` it also makes it
/// as long as that.
/// </summary>
public sealed class Centred : Component
{
    const float Pommel = -.98f;

    /// <summary>The way from the grip to the tip, in the parent's space.</summary>
    public Vector3 Along;

    /// <summary>0 leaves it as long as it is.</summary>
    public float Room;

    /// <summary>Thickness of a weapon that lies flat in a mould.</summary>
    public float Thickness = 1;

    protected override void OnLateFrame()
    {
        if (Entity.Below<SwordBase>(hidden: true) is not { Length: > 0 } weapon)
            return;
        float tip = TipOf(weapon.Length);
        float size = Room > 0 ? Room / (tip - Pommel) : 1;
        Entity.LocalScale = new Vector3(size, size * Thickness, size);
        Entity.LocalPosition = Along * (-size * (tip + Pommel) / 2);
    }

    static float TipOf(float length) =>
        SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe)
            ? AxeModel.HeadHeight(0) * MathF.Pow(length, .6f) + .7f
            : BladeModel.Foot + BladeModel.Length * SwordModel.LengthOf(0) * length;
}
