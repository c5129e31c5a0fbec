using System.Diagnostics.CodeAnalysis;

namespace Ashbrand.Engine;

public static class Living
{
    /// <summary>
    /// The only test for "still exists"; null does not. What was removed stays alive until the end
    /// of the frame.
    /// </summary>
    public static bool IsAlive([NotNullWhen(true)] this Entity? entity) =>
        entity is { IsGone: false };

    public static bool IsAlive([NotNullWhen(true)] this Component? component) =>
        component is { IsGone: false, Entity.IsGone: false };
}
