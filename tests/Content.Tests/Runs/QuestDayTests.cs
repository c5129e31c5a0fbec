/*
 * Plays a whole day of quests through real runs and checks that they are met and paid. The one
 * test repeats run, melting and next run until four quests are met, goes to the arena for a fight,
 * and presses the rewarded button of the last card. Only then does it claim, because it compares
 * the number of ores before and after the claims.
 */
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Shell;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>The quests of the first day, each done where the game has it.</summary>
public class QuestDayTests
{
    const int MostRuns = 5;

    static DailyQuestManager Quests => Singleton.Get<DailyQuestManager>()!;
    static List<QuestInfo> Today => Playthrough.Game.DailyQuestSaveData.questData[^1].questInfoList;

    static void Fight()
    {
        Engine.Scenes.Load(GameModeHelper.BattleSceneName);
        for (int tries = 0; Singleton.Get<BattleManager>() is not { IsFightStarted: true }; tries++)
        {
            Assert.True(tries < 60, "The arena never opens.");
            // Offers stand before the fight.
            ForgePlayer.Answer(ForgePlayer.InTheWay);
            // Even tries press and odd ones lift, so the arena gets fresh touches; 60 tries of .2
            // seconds give it 12 seconds to open.
            Pointer.Feed(0, new Vector2(540, 900), tries % 2 == 0);
            Playing.Play(.2f);
        }
        // The loop may end with the finger down, and the next scene must not begin with that
        // press.
        Pointer.Feed(0, default, false);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
    }

    [Fact]
    public void ADayOfPlayDoesItsQuestsAndPaysThem()
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(14);
        play.Open();
        for (int runs = 0; Today.Count(quest => quest.questCondition) < 4; runs++)
        {
            Assert.True(runs < MostRuns, "A day is too short for its quests.");
            play.PlayRun();
            play.Melt();
            play.AwaitRun();
        }
        Fight();
        play.AwaitRun();
        Quests.OpenQuestPanel();
        Quests.questCardList[^1].rewardedButton!.Press();
        Playing.Play(1);
        Assert.Equal(
            [],
            Today.Where(quest => !quest.questCondition).Select(quest => quest.questId)
        );

        var ores = Playthrough.Game.OreSaveData.TotalEarnedOreSlotsByLevelList;
        // The same list is counted again after the claims, so this number has to be taken before
        // the first button.
        int before = ores.Count;
        foreach (var card in Quests.questCardList)
            card.getButton!.Press();
        Quests.bigRewardGetButton!.Press();
        Playing.Play(1);
        // Two for each quest, six for the day.
        Assert.Equal(before + 6 * 2 + 6, ores.Count);
        Assert.False(Quests.notification!.Shown);
    }
}
