using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>One entry for each day that was played.</summary>
public sealed class DailyQuestSaveData : BaseSaveData
{
    public List<QuestData> questData = [];

    /// <summary>The day of the first run, as text.</summary>
    public string firstOpenTime = "";

    /// <summary>The panel has opened by itself once.</summary>
    public bool land;
}
