/*
 * Stores three switches as whole numbers in Preferences, 1 for disabled and 0 for not. Nothing is
 * cached here, so each read asks the store again.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>What the player has switched off. A switch is written to the disk at once.</summary>
public sealed class PreferenceData
{
    public bool MusicDisabled
    {
        get => Get("VelmorPlayerMusic");
        set => Save("VelmorPlayerMusic", value);
    }

    public bool SoundDisabled
    {
        get => Get("VelmorPlayerSound");
        set => Save("VelmorPlayerSound", value);
    }

    public bool HapticDisabled
    {
        get => Get("VelmorPlayerHaptic");
        set => Save("VelmorPlayerHaptic", value);
    }

    static bool Get(string key)
    {
        // A key that is missing is first written as 0, so everything counts as enabled until the
        // player chooses otherwise. Only Save flushes.
        CheckAndCreateKey(key, 0);
        return Preferences.GetInt(key) != 0;
    }

    static void CheckAndCreateKey(string key, int defaultValue)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, defaultValue);
    }

    static void Save(string key, bool value)
    {
        Preferences.Set(key, value ? 1 : 0);
        Preferences.Flush();
    }
}
