/*
 * Remembers the level started last, in memory and as JSON text in the preferences, so that its
 * start time outlives the process. The first GetInstance loads the kept record; SetCurrentLevel
 * replaces and saves it, then passes the level number on to TamselEventUtils.
 */
namespace Ashbrand.Game.Shell;

/// <summary>The level that was last reported as started.</summary>
public sealed class MonitoringUtils
{
    public sealed class LevelRecord
    {
        public int level;
        public string original_level = "";

        /// <summary>When it started.</summary>
        public long level_time;
    }

    const string Key = "QuendalSDK_CurrentLevel";

    static MonitoringUtils? instance;

    public static MonitoringUtils GetInstance() => instance ??= new MonitoringUtils();

    MonitoringUtils() => CurrentLevel = Load();

    public LevelRecord CurrentLevel { get; private set; }

    static LevelRecord Load()
    {
        // A missing key and text that raises a FormatException both end in a blank record, whose
        // level is 0 and whose level_time is 0.
        try
        {
            if (Preferences.Has(Key))
                return FieldJson.Read<LevelRecord>(Preferences.GetText(Key));
        }
        catch (FormatException)
        {
            QuendalLog.LogError("MONITORING", "The last level can't be read.");
        }
        return new LevelRecord();
    }

    public void SetCurrentLevel(int currentLevel, string originalLevelId)
    {
        CurrentLevel = new LevelRecord
        {
            level = currentLevel,
            original_level = originalLevelId,
            level_time = Utils.Timestamp(),
        };
        Preferences.Set(Key, FieldJson.Write(CurrentLevel));
        TamselEventUtils.GetInstance().SendLevelEvents(currentLevel);
    }

    [OnReset]
    static void Clear() => instance = null;
}
