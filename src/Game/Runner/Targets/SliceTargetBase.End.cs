/*
 * Ends a target and pays out its worth. Kill publishes the quest and death events, rolls for an
 * ore, raises the reward by the kind's stars, pays it, then tells onKilledEvent and removes the
 * entity. Without a ScoreManager or a SliceTargetManager it skips ore, stars and pay, but the
 * target still ends.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

public abstract partial class SliceTargetBase
{
    const int OreLevel = 1;
    static readonly Vector3 bonusNumberOffset = new(-.1f, .1f, 0);
    static readonly Vector3 oreOffset = new(0, .75f, .2f);

    /// <summary>Ends the target once; later calls change nothing.</summary>
    public virtual void Kill()
    {
        if (IsKilled)
            return;
        // Set before any event goes out, so a listener that calls Kill again can't make it pay
        // twice.
        IsKilled = true;
        if (questType != 0)
            ReactiveMessageHelper.Publish(new QuestEvent(questType, 1));
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.SliceObject, 1));
        ReactiveMessageHelper.Publish(new OnSliceTargetDeathREvent(this));
        if (
            Singleton.Get<ScoreManager>() is { } scores
            && Singleton.Get<SliceTargetManager>() is { } kinds
        )
        {
            RollForOre(kinds);
            // Has to come before Pay, which reads the raised rewardValue.
            AddStarIncome(kinds);
            Pay(scores);
        }
        onKilledEvent.Raise();
        Entity.Remove();
    }

    void AddStarIncome(SliceTargetManager kinds)
    {
        // The share is taken from startReward, the reward before it grew with the level: with a
        // startReward of 10 and 50 percent, a reward grown to 40 becomes 45. An unknown kind gives
        // -1 and adds nothing.
        float percent = kinds.GetOldIncomeRatio(myID);
        if (percent > 0 && !ignoreStarMoney)
            rewardValue += Numbers.Round(percent / 100 * startReward);
    }

    void Pay(ScoreManager scores)
    {
        if (rewardValue <= 0)
            return;
        var numbers = CoinSpawner.Instance;
        if (showRewardText)
            (
                useVerticalRewardText ? numbers?.DamageNumberVerticalCut : numbers?.DamageNumber
            )?.Show(rewardValue, Entity.Position);
        Pay(scores, "Slice");
        // Double income pays the whole reward a second time, as a transaction of its own: 45
        // brings 90.
        if (!scores.IsDoubleIncomeActive || canAddMoney || !showRewardText)
            return;
        var bonus = useVerticalRewardText
            ? numbers?.DamageNumberVerticalCutBonus
            : numbers?.DamageNumberBonus;
        bonus?.Show(rewardValue, Entity.Position + bonusNumberOffset);
        Pay(scores, "Slice Bonus");
    }

    void Pay(ScoreManager scores, string source)
    {
        scores.IncreaseScore(rewardValue);
        PublisherEvents.VelmorTransactionEvent(
            "Money",
            rewardValue,
            Numbers.Round(scores.GameScore.Value),
            source
        );
    }

    /// <summary>Kinds with stars drop an ore now and then, a few in each start of the game.</summary>
    void RollForOre(SliceTargetManager kinds)
    {
        float percent = kinds.GetCurrentOreChanceRatio(myID);
        // An unknown kind has -1 and stops here before the dice; otherwise a roll equal to the
        // percent still wins.
        if (
            percent <= 0
            || SessionStatic.CollectedChanceOreCount >= TargetsRemote.MaxChanceOreCount
            || Dice.Int(0, 100) > percent
        )
            return;
        kinds.oreChanceParticle?.Copy(null, Entity.Position + oreOffset);
        SessionStatic.CollectedChanceOreCount++;
        Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.Add(OreLevel);
        Records.Ore.Save();
    }
}
