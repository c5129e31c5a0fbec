using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// <summary>All quests by number. Records keep the numbers, so they never change; 1 stands in for lost ones.</summary>
public sealed class QuestCatalog : DataAsset
{
    const int StandIn = 1;

    public SerializedDictionary<int, QuestContainer> catalog = [];

    /// <summary>A copy of its own for the day that counts with it.</summary>
    public QuestContainer GetContainer(int id) =>
        (catalog.GetValueOrDefault(id) ?? catalog[StandIn]).Copy();

    /// <summary>0 when it is not in here.</summary>
    public int GetId(QuestContainer container) =>
        catalog.FirstOrDefault(entry => entry.Value == container).Key;
}

/// <summary>The quests of one day without the one that asks for an advertisement.</summary>
public sealed class DailyQuestContainerData
{
    public BigRewardBase? bigReward;
    public List<QuestContainer> questList = [];
}

/// <summary>The first days, from 0 on.</summary>
public sealed class DailyQuestContainer : DataAsset
{
    public SerializedDictionary<int, DailyQuestContainerData> dictionary = [];

    public DailyQuestContainerData? GetTargetQuests(int id) => dictionary.GetValueOrDefault(id);
}

/// <summary>All later days take one quest of each list.</summary>
public sealed class RandomQuestGenerator : DataAsset
{
    public List<QuestContainer> questOneList = [];
    public List<QuestContainer> questTwoList = [];
    public List<QuestContainer> questThreeList = [];
    public List<QuestContainer> questFourList = [];
    public List<QuestContainer> questFiveList = [];
    public List<BigRewardBase> rewardList = [];

    public DailyQuestContainerData Draw() =>
        new()
        {
            bigReward = DrawReward(),
            questList =
            [
                questOneList.VlRandomItem(),
                questTwoList.VlRandomItem(),
                questThreeList.VlRandomItem(),
                questFourList.VlRandomItem(),
                questFiveList.VlRandomItem(),
            ],
        };

    /// <summary>Who has the last of something isn't sent back to its beginning.</summary>
    public BigRewardBase DrawReward() =>
        rewardList.FindAll(reward => !reward.IsLastOwned).VlRandomItem();
}
