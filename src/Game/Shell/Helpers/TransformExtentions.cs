/*
 * Puts an entity back to neutral position, rotation and scale relative to its parent.
 */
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
