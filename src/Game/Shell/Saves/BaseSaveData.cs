namespace Ashbrand.Game.Shell;

/// <summary>A record that lasts. Its public fields are what the file holds, in their order.</summary>
public abstract class BaseSaveData
{
    LocalDiskSaveManager? file;

    /// <summary>From its file, or a new one.</summary>
    public static T Load<T>(string path)
        where T : BaseSaveData, new()
    {
        var file = new LocalDiskSaveManager(path);
        var record = file.Load<T>() ?? new T();
        record.file = file;
        return record;
    }

    /// <summary>Into the file that it came from, if any.</summary>
    public void Save() => file?.Save(this);
}

public static class SavePathHelper
{
    public const string CorePath = "/CoreSaveFile.velmor";
    public const string UpgradePath = "/UpgradeSaveFile.velmor";
    public const string StorePath = "/StoreSaveFile.velmor";
    public const string ZonePath = "/ZoneSaveFile.velmor";
    public const string RemotePath = "/RemoteSaveFile.velmor";
    public const string OrePath = "/OreSaveFile.velmor";
    public const string BattlePath = "/BattleSaveFile.velmor";
    public const string OfferPath = "/OfferSaveFile.velmor";
    public const string DailyQuestPath = "/DailyQuestFile.velmor";
}
