/*
 * Overwrites one save file without a pause, so that a kill is likely to fall within a write; the
 * next start loads what was left and prints whether the record is still complete.
 */
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests;

/// Saves a long record again and again until somebody kills it.
static class SavingProcess
{
    public const int Entries = 2000;

    static void Main(string[] arguments)
    {
        Files.Folder = arguments[0];
        var file = new LocalDiskSaveManager(SavePathHelper.DailyQuestPath);
        bool isFirst = !Files.Exists(SavePathHelper.DailyQuestPath);
        // A file that gives no record counts as 0 entries and so is reported as broken, unless
        // this is the first start.
        int found = file.Load<DailyQuestSaveData>()?.questData.Count ?? 0;

        var record = new DailyQuestSaveData();
        for (int i = 0; i < Entries; i++)
            record.questData.Add(new QuestData { date = $"{i}" });
        file.Save(record);
        Console.WriteLine(isFirst || found == Entries ? "whole" : "broken");
        while (true)
            file.Save(record);
    }
}
