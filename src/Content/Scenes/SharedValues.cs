/*
 * Puts the money values and the platform settings into the catalog and hands the money out by
 * path, so that whoever asks for the same path shares the number.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Scenes;

/// <summary>Numbers that managers and texts share.</summary>
static class SharedValues
{
    /// <summary>
    /// Each read goes through the catalog, so Register has to run before the first one.
    /// </summary>
    public static FloatVariable Money => Load<FloatVariable>("Values/Money");
    public static FloatVariable PermanentMoney => Load<FloatVariable>("Values/PermanentMoney");
    public static FloatVariable LevelMoney => Load<FloatVariable>("Values/LevelMoney");

    public static void Register()
    {
        Catalog.Add("Values/Money", () => new FloatVariable());
        Catalog.Add("Values/PermanentMoney", () => new FloatVariable());
        Catalog.Add("Values/LevelMoney", () => new FloatVariable());
        Catalog.Add("VelmorPlatformSettings", () => new VelmorPlatformSettings());
    }

    static T Load<T>(string path)
        where T : class => Catalog.Load<T>(path)!;
}
