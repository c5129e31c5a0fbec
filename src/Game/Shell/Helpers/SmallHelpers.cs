/*
 * Gathers small independent pieces: a transform reset, byte counts as text, and components that
 * act when switched on or created.
 */
using System.Globalization;

namespace Ashbrand.Game.Shell;

public static class TransformExtentions
{
    public static void ResetLocal(this Entity entity)
    {
        entity.LocalPosition = Vector3.Zero;
        entity.LocalRotation = Quaternion.Identity;
        entity.LocalScale = Vector3.One;
    }
}

public enum SizeUnits
{
    /// <summary>
    /// The order matters: each position is the power of 1024 that ToSize divides by.
    /// </summary>
    Byte,
    KB,
    MB,
    GB,
    TB,
    PB,
    EB,
    ZB,
    YB,
}

public static class SizeUnitExtension
{
    /// <summary>
    /// 1536 in KB gives "1.50", with a point in every culture and no unit name.
    /// </summary>
    public static string ToSize(this long value, SizeUnits unit) =>
        (value / Math.Pow(1024, (int)unit)).ToString("0.00", CultureInfo.InvariantCulture);
}

/// <summary>Comes to the front of its siblings whenever it is switched on.</summary>
public sealed class EmptyObjectController : Component
{
    /// <summary>
    /// An entity without a parent is ordered among the scene roots instead.
    /// </summary>
    protected override void OnSwitchedOn() =>
        Entity.SiblingIndex = (Entity.Parent?.Children ?? Scenes.Roots).Count - 1;
}

/// <summary>Brings the player along.</summary>
public sealed class PlayerHolder : Component
{
    public Entity? playerParent;

    /// <summary>
    /// The copy hangs below this entity; without a template nothing happens.
    /// </summary>
    protected override void OnCreated() => playerParent?.Copy(Entity);
}
