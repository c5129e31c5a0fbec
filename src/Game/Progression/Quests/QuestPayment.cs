using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// Pays what quests are worth and saves it. Whoever marks the quest as paid saves that in the same frame:
/// then both are kept or neither. Without the manager of a thing there is nothing to pay.
/// </summary>
public static class QuestPayment
{
    /// <summary>A quest that was reached, and all of it that could be paid.</summary>
    public static List<QuestReward> Collect(QuestInfo info, QuestContainer quest)
    {
        info.questCollected = true;
        var paid = quest.questRewardList.FindAll(Pay);
        Records.DailyQuest.Save();
        PublisherEvents.VelmorEvent(
            "daily_quest_collected",
            VelmorParams.New().Set("quest_name", quest.questName)
        );
        return paid;
    }

    public static void Collect(QuestData day, BigRewardBase reward)
    {
        day.bigRewardComplete = true;
        reward.GiveReward();
        Records.DailyQuest.Save();
        PublisherEvents.VelmorEvent("daily_quest_big_prize_claimed");
    }

    /// <summary>False when nothing was paid.</summary>
    static bool Pay(QuestReward reward)
    {
        int value = (int)reward.rewardValue;
        return reward.rewardType switch
        {
            QuestRewardType.Money => Money(reward.rewardValue),
            QuestRewardType.ForgeLevel => ForgeLevels(value),
            _ => Ores(value, reward.rewardAmount),
        };
    }

    public static bool Money(float amount)
    {
        if (Singleton.Get<ScoreManager>() is not { } scores)
            return false;
        scores.IncreaseScore(amount);
        Records.Core.Save();
        return true;
    }

    public static bool ForgeLevels(int count)
    {
        if (Singleton.Get<ForgeManager>() is not { } forge)
            return false;
        forge.LevelUpForge(count);
        Records.Upgrade.Save();
        return true;
    }

    /// <summary>They lie on the board at the next visit.</summary>
    public static bool Ores(int level, int count)
    {
        Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.AddRange(Enumerable.Repeat(level, count));
        Records.Ore.Save();
        return true;
    }
}
