using Ashbrand.Game.Progression;

namespace Ashbrand.Game.Shell;

/// One entry for each day that was played.
public sealed class DailyQuestSaveData : BaseSaveData
{
    public List<QuestData> questData = [];

    /// The day of the first run, as text.
    public string firstOpenTime = "";

    /// The panel has opened by itself once.
    public bool land;
}
