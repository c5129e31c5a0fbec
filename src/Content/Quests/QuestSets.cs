/*
 * Turns a text table of quests into catalogue entries and sorts them into days. Register adds
 * factories under Quests/ for the whole catalogue, the first seven days, the lists for later days,
 * the three big rewards and the offer of new spikes. These factories find each other by name
 * through Load, and quests by their number through Quest. Parsing is strict: a malformed row
 * throws when the catalogue is made.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Screens;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Quests;

/// <summary>
/// What the days ask for and pay. Short, middle and long ones, so that one is done every run or two, and all of them
/// in five runs.
/// </summary>
static class QuestSets
{
    const string Folder = "Quests/";

    /// <summary>Records keep the numbers: add new quests at the end.</summary>
    const string Quests = """
        1   BossFight    1      1  Fight a boss
        2   BossFight    2      1  Fight 2 bosses
        3   BuyOre       15     0  Buy 15 ores
        4   BuyOre       20     0  Buy 20 ores
        5   Merge        25     0  Merge 25 times
        6   Merge        30     0  Merge 30 times
        7   ForgeLevelUp 4      0  Gain 4 forge levels
        8   ForgeLevelUp 5      0  Gain 5 forge levels
        9   Log          5      0  Cut 5 logs
        10  Log          6      0  Cut 6 logs
        11  Cactus       4      0  Cut 4 cacti
        12  Cactus       5      0  Cut 5 cacti
        13  Luggage      7      0  Cut 7 boxes
        14  Matrushka1   4      0  Cut 4 dolls
        15  Matrushka1   5      0  Cut 5 dolls
        16  LevelComplete 4     1  Win 4 levels
        17  LevelComplete 5     1  Win 5 levels
        18  LevelComplete 6     1  Win 6 levels
        19  EarnedMoney  12000  1  Earn 12,000 coins
        20  EarnedMoney  20000  1  Earn 20,000 coins
        21  EarnedMoney  30000  1  Earn 30,000 coins
        22  SliceObject  150    1  Cut 150 things
        23  SliceObject  170    1  Cut 170 things
        24  SliceObject  180    1  Cut 180 things
        25  SliceObject  200    1  Cut 200 things
        26  QuestRewarded 1     0  Watch and win
        27  MoneyCase    3      0  Cut 3 treasures
        28  MoneyCase    4      0  Cut 4 treasures
        29  Luggage      3      0  Cut 3 boxes
        """;

    /// <summary>
    /// The number of the only row of type QuestRewarded, which Watch hands out. It has to follow
    /// that row if the table is ever renumbered.
    /// </summary>
    const int Rewarded = 26;

    /// <summary>The first week: five quests and the big reward of each day.</summary>
    static readonly (int[] Quests, string Reward)[] firstDays =
    [
        ([1, 3, 9, 16, 22], "6 ores"),
        ([1, 5, 11, 19, 17], "3 forge levels"),
        ([1, 7, 10, 16, 24], "Spikes"),
        ([1, 4, 13, 20, 17], "6 ores"),
        ([1, 6, 12, 16, 24], "3 forge levels"),
        ([1, 8, 14, 21, 17], "6 ores"),
        ([2, 4, 10, 16, 24], "Spikes"),
    ];

    public static QuestCatalog Catalogue => Load<QuestCatalog>("All");
    public static DailyQuestContainer Days => Load<DailyQuestContainer>("Days");
    public static RandomQuestGenerator Later => Load<RandomQuestGenerator>("Later");
    public static QuestContainer Watch => Quest(Rewarded);

    static T Load<T>(string name)
        where T : class => Catalog.Load<T>(Folder + name)!;

    /// <summary>
    /// Looks up by the number in the first column, not by the place of the row.
    /// </summary>
    static QuestContainer Quest(int id) => Catalogue.catalog[id];

    /// <summary>
    /// The name is the end of the catalogue path, so the texts in firstDays and in the reward list
    /// must match those in Register letter for letter.
    /// </summary>
    static BigRewardBase Reward(string name) => Load<BigRewardBase>(name);

    static List<QuestContainer> OneOf(params int[] ids) => [.. ids.Select(Quest)];

    /// <summary>
    /// Order matters little among these lines, but the factories must not run before the method has
    /// ended: "Days" loads rewards that are added further down, and "Spikes" loads the offer that
    /// is added last.
    /// </summary>
    public static void Register()
    {
        Catalog.Add(Folder + "All", MakeCatalogue);
        Catalog.Add(Folder + "Days", MakeDays);
        // Five lists of alternatives, each of quests of a like kind or weight, given by their
        // numbers in the table: the first holds both boss fights, the fourth winning 4 or 5
        // levels.
        Catalog.Add(
            Folder + "Later",
            () =>
                new RandomQuestGenerator
                {
                    questOneList = OneOf(1, 2),
                    questTwoList = OneOf(3, 5, 8),
                    // Of logs, cacti and dolls there can be none on five roads in a row.
                    questThreeList = OneOf(27, 28, 29),
                    questFourList = OneOf(16, 17),
                    questFiveList = OneOf(23, 25),
                    rewardList = [Reward("6 ores"), Reward("3 forge levels"), Reward("Spikes")],
                }
        );
        // The type argument is needed to register it as the base type that Reward asks for; from
        // the lambda alone it would be inferred as BigRewardOre.
        Catalog.Add<BigRewardBase>(
            Folder + "6 ores",
            () =>
                new BigRewardOre
                {
                    oreLevel = 1,
                    rewardAmount = 6,
                    rewardMDL = Showpiece("Ore heap", OreHeap),
                    parentIndex = 1,
                }
        );
        Catalog.Add<BigRewardBase>(
            Folder + "3 forge levels",
            () =>
                new BigRewardForgeLevel
                {
                    rewardLevel = 3,
                    rewardMDL = Showpiece("Forge", ThingModels.Forge),
                    parentIndex = 2,
                }
        );
        Catalog.Add<BigRewardBase>(
            Folder + "Spikes",
            () =>
                new BigRewardImplant
                {
                    swordTemplateCatalog = SwordCatalogs.Templates,
                    swordImplantCatalog = SwordLooks.Implants,
                    implantPresentData = SpikesOffer,
                }
        );
        Catalog.Add(Folder + "New spikes", MakeSpikesOffer);
    }

    static QuestCatalog MakeCatalogue()
    {
        var all = new QuestCatalog();
        // TrimEntries also takes off a carriage return if the source has Windows line ends. Empty
        // rows are kept, though, and would throw at cells[0], so the table can't have any.
        foreach (string row in Quests.Split('\n', StringSplitOptions.TrimEntries))
        {
            // Stops at five cells, so that the spaces inside the title stay. Row 22 gives 22,
            // SliceObject, 150, 1 and, once Make has trimmed it, "Cut 150 things".
            string[] cells = row.Split(' ', 5, StringSplitOptions.RemoveEmptyEntries);
            all.catalog.Add(int.Parse(cells[0]), Make(cells));
        }
        return all;
    }

    /// <summary>Each pays two ores of level 1: they rise to what can be bought. Long ones pay a forge level too.</summary>
    static QuestContainer Make(string[] cells)
    {
        // The second column must spell a member of QuestType exactly, capitals included; anything
        // else throws here.
        var type = Enum.Parse<QuestType>(cells[1]);
        var quest = new QuestContainer
        {
            questName = cells[4].Trim(),
            questType = type,
            questTargetValue = int.Parse(cells[2]),
            isMergeQuest = type == QuestType.Merge,
            // Higher ones are soon met by every merge.
            mergeTargetLevel = 2,
            questRewardList =
            [
                new()
                {
                    rewardType = QuestRewardType.Ore,
                    rewardValue = 1,
                    rewardAmount = 2,
                },
            ],
        };
        // Only a "1" in the fourth column adds the forge level. Quest 22 pays two ores and a
        // level, quest 3 just the ores.
        if (cells[3] == "1")
            quest.questRewardList.Add(
                new() { rewardType = QuestRewardType.ForgeLevel, rewardValue = 1 }
            );
        return quest;
    }

    static DailyQuestContainer MakeDays()
    {
        var days = new DailyQuestContainer();
        // Days count from 0. Day 0 gets quests 1, 3, 9, 16 and 22 with "6 ores", day 6 gets 2, 4,
        // 10, 16 and 24 with "Spikes".
        for (int i = 0; i < firstDays.Length; i++)
            days.dictionary.Add(
                i,
                new DailyQuestContainerData
                {
                    questList = OneOf(firstDays[i].Quests),
                    bigReward = Reward(firstDays[i].Reward),
                }
            );
        return days;
    }

    static PopupDataOffer SpikesOffer => Load<PopupDataOffer>("New spikes");

    static PopupDataOffer MakeSpikesOffer() =>
        new()
        {
            popupID = "New_spikes",
            popupTemplate = OfferPanel.Load(
                new OfferLook("Spikes", Palette.Sky)
                {
                    HasModel = true,
                    IsWeapon = true,
                    Gift = "TAKE IT",
                }
            ),
            popupOpeningData = OfferTemplate.Opening,
            title = "NEW SPIKES!",
            hasDirectButton = true,
            closeOnClaim = true,
        };

    /// <summary>
    /// Ores of levels 1, 2 and 3 side by side at -.62, 0 and .62. The middle one is also shifted by
    /// .34 and .3, and the last value grows from 0 over .6 to 1.2, so no two are placed alike.
    /// </summary>
    static Shaping.MeshBuilder OreHeap()
    {
        var heap = new Shaping.MeshBuilder();
        for (int i = 0; i < 3; i++)
            heap.Append(
                OreModel.Make(1 + i),
                Shaping.Placing.At(.62f * (i - 1), i == 1 ? .34f : 0, i == 1 ? .3f : 0, .6f * i)
            );
        return heap;
    }

    /// <summary>A model that stands alone in a panel.</summary>
    static Entity Showpiece(string name, Func<Shaping.MeshBuilder> shape)
    {
        string path = $"Models/Quests/{name}";
        // Registers the template at the first call and reuses it after that. The name alone
        // decides: a second shape under a name already taken would be ignored and the first model
        // returned.
        if (!Catalog.Has(path))
            Catalog.Template(
                path,
                () =>
                {
                    var model = Entity.New(name);
                    model.Add<Renderer>(renderer =>
                        renderer.Mesh = new Mesh(name, () => shape().ToMesh(name))
                    );
                    return model;
                }
            );
        return Catalog.Load<Entity>(path)!;
    }
}
