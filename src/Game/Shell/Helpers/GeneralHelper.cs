/*
 * Holds the separators for tuning texts, a scale shake that cleans up after itself, and a sky
 * change that ignores null.
 */
namespace Ashbrand.Game.Shell;

/// <summary>Tuning texts ("1,5,5") as numbers, and small looks that several rooms share.</summary>
public static partial class GeneralHelper
{
    public const char ItemSeparator = '/';
    public const char VariableSeparator = ',';

    public static Tween ShakeScale(Entity shakeRoot, float duration, float str, float randomness)
    {
        var shake = Tween.ShakeScale(shakeRoot, duration, new Vector3(str), 10, randomness);
        // Ending sets the scale to exactly one, whatever it was before the shake.
        shake.Ended += () => shakeRoot.LocalScale = Vector3.One;
        return shake;
    }

    public static void ChangeSkybox(Sky? sky)
    {
        if (sky != null)
            World.Sky = sky;
    }
}
