using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>What it is worth, and what a run does to that.</summary>
public sealed partial class SwordBase
{
    /// <summary>Cuts everything in a bonus sector.</summary>
    const float BonusPower = 999999;

    const float SmallestChange = .25f;
    const float StrongHalfLoss = 2;
    const float WeakHalfLoss = .25f;

    /// <summary>How many times stronger it gets against a boss, for a player at his last try.</summary>
    public float bossHelperMultiplierMax = 2.5f;

    // For the first levels, by the number of the level from 1 on; the last entry serves all others.

    /// <summary>The durability level that a level is made for. Who is behind loses less.</summary>
    public SerializedDictionary<int, int> earlyGameDurabilityLevelDict = [];

    /// <summary>The power level that a sword has at least.</summary>
    public SerializedDictionary<int, int> earlyGamePowerLevelDict = [];

    // Every hit publishes, so each message is made once.
    SwordDurabilityReducedREvent? reduced;
    SwordDurabilityIncreasedREvent? increased;

    bool isDurabilityFinished;

    /// <summary>What losses are divided by in the first levels.</summary>
    float durabilityReductionRate = 1;

    /// <summary>On a plain road.</summary>
    float normalPower;

    public float Durability { get; private set; }
    public float CurrentDurability { get; private set; }
    public float Power { get; private set; }
    public float Speed { get; private set; }
    public float Width { get; private set; }
    public float Length { get; private set; }
    public int DurabilityLevel { get; private set; }
    public int PowerLevel { get; private set; }
    public int LengthLevel { get; private set; }

    /// <summary>How many times stronger it is in a boss's sector, for runs that were lost there.</summary>
    public float BossHelp { get; private set; } = 1;

    /// <summary>Hits cost nothing.</summary>
    public bool IsInvulnerable { get; set; }

    bool HasBonusPower => Power == BonusPower;

    /// <summary>Counted from 1.</summary>
    static int LevelOfPlayer => Records.Core.ActiveTotalSectorLevel + 1;

    // ---- what the parts give ----

    void SetStats()
    {
        var durability = SwordPartsDict[SwordPartsType.Durability];
        var power = SwordPartsDict[SwordPartsType.Power];
        var length = SwordPartsDict[SwordPartsType.Length];
        Durability = durability.PartValue;
        DurabilityLevel = durability.partLevel;
        Power = power.PartValue;
        PowerLevel = power.partLevel;
        Length = length.PartValue;
        LengthLevel = length.partLevel;
        Speed = SwordPartsDict[SwordPartsType.Speed].PartValue;
        Width = SwordPartsDict[SwordPartsType.Width].PartValue;
        if (SessionStatic.IsAxeProgressActive && !SessionStatic.IsSuperOreEquipped)
            StrengthenAxe();
        CurrentDurability = Durability;
        ProtectEarlyGame();
        foreach (var (type, part) in SwordPartsDict)
            if (type != SwordPartsType.Power)
                Power += part.additionalPowerValue * part.partLevel;
    }

    /// <summary>Its track starts late, against strong targets.</summary>
    void StrengthenAxe()
    {
        int power = SwordRemote.AxeAdditionalSwordPowerLevel;
        int health = SwordRemote.AxeAdditionalSwordHealthLevel;
        Power += Entry(SwordPartsType.Power, power)?.PartValue ?? 0;
        Durability += Entry(SwordPartsType.Durability, health)?.PartValue ?? 0;
    }

    void ProtectEarlyGame()
    {
        int end = SwordRemote.ConserveEarlyHealthFinishLevel;
        bool isProtected =
            Records.Core.IsTutorialComplete
            && SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Sword)
            && LevelOfPlayer < end;
        if (!isProtected)
            return;
        int behind = earlyGameDurabilityLevelDict.TryGetValue(LevelOfPlayer, out int expected)
            ? expected - DurabilityLevel + 1
            : earlyGameDurabilityLevelDict.Last().Value - DurabilityLevel;
        durabilityReductionRate = Math.Max(behind, 1);
        if (!earlyGamePowerLevelDict.TryGetValue(LevelOfPlayer, out int least))
            least = earlyGamePowerLevelDict.Last().Value;
        if (least >= PowerLevel && Entry(SwordPartsType.Power, least) is { } part)
            Power = part.PartValue;
    }

    // ---- durability ----

    void TakeHit(SwordHitREvent hit)
    {
        bool isMine = hit.Sword == this;
        if (isMine)
            Get<SwordHeat>()?.HeatByHit(hit.Damage);
        if (IsInvulnerable)
            return;
        PlayHitParticle(hit.Target.Position, hit.Target.Parent);
        if (isMine)
            DecreaseDurability(hit.Strength * (Power < hit.Endurance ? 2 : 1));
    }

    public void DecreaseDurability(float decreaseValue)
    {
        if (IsInvulnerable || isDurabilityFinished)
            return;
        float loss = decreaseValue / durabilityReductionRate;
        if (HasStrongHalf)
            loss *= CurrentDurability >= Durability / 2 ? StrongHalfLoss : WeakHalfLoss;
        if (durabilityReductionRate > 1)
            loss = Math.Max(loss, SmallestChange);
        CurrentDurability -= loss;
        CheckBreakBlend();
        if (IsCloneSword)
        {
            if (ReferenceSword.IsAlive())
                ReferenceSword.DecreaseDurability(loss);
            return;
        }
        if (CurrentDurability <= 0)
        {
            isDurabilityFinished = true;
            CurrentDurability = 0;
            ReactiveMessageHelper.Publish(new SwordDurabilityFinishedREvent(this));
        }
        ReactiveMessageHelper.Publish(reduced ??= new(this));
    }

    /// <summary>
    /// The upper half of the bar goes fast, the lower one slowly: many runs end in a close finish.
    /// </summary>
    static bool HasStrongHalf =>
        SwordRemote.EnableIncreasedSwordHit
        && LevelOfPlayer >= SwordRemote.IncreaseSwordHitStartLevel;

    public void IncreaseDurability(int durabilityValue, bool ignoreReduction)
    {
        float gain = durabilityValue / (ignoreReduction ? 1 : durabilityReductionRate);
        CurrentDurability = Math.Min(
            CurrentDurability + Math.Max(gain, SmallestChange),
            Durability
        );
        CheckBreakBlend();
        if (!IsCloneSword)
            ReactiveMessageHelper.Publish(increased ??= new(this));
    }

    public void IncreaseMaxDurability(int value)
    {
        Durability += value;
        IncreaseDurability(value, true);
    }

    public void SetDurability(float maxDurability, float currentDurability)
    {
        Durability = maxDurability;
        CurrentDurability = currentDurability;
        CheckBreakBlend();
    }

    // ---- boosts ----

    public void SetPower(float target) => Power = target;

    /// <summary>By a share of what the part itself is worth. `RefreshSword` makes it show and last.</summary>
    public void IncreaseSwordPartValue(SwordPartsType targetType, float increasePercent)
    {
        // Who is beyond a limit already stays there: no gain lowers anything, and no loss raises it.
        float Boosted(float value, float least, float most)
        {
            float change = SwordPartsDict[targetType].PartValue * increasePercent;
            float boosted = Math.Clamp(value + change, least, most);
            return change < 0 ? Math.Min(boosted, value) : Math.Max(boosted, value);
        }

        switch (targetType)
        {
            case SwordPartsType.Durability:
                Durability = Boosted(Durability, 50, 5000);
                CurrentDurability = Boosted(CurrentDurability, 50, 5000);
                break;
            case SwordPartsType.Power when HasBonusPower:
                normalPower = Boosted(normalPower, 1, 500);
                break;
            case SwordPartsType.Power:
                Power = Boosted(Power / BossHelp, 1, 500) * BossHelp;
                break;
            case SwordPartsType.Speed:
                Speed = Boosted(Speed, 3, 10);
                break;
            case SwordPartsType.Width:
                Width = Boosted(Width, 1, 5);
                break;
            case SwordPartsType.Length:
                Length = Boosted(Length, 1, 5);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(targetType), targetType, null);
        }
    }

    public void RefreshSword(bool smooth, bool ignoreElemental)
    {
        if (!HasBonusPower)
            normalPower = Power / BossHelp;
        AdjustSwordScale(smooth);
        CheckBreakBlend();
        if (IsCloneSword)
            return;
        if (!ignoreElemental)
        {
            CheckElemental(SavedLevel, false);
            CheckImplant(SavedLevel, false);
        }
        ReactiveMessageHelper.Publish(new OnSwordRefreshedREvent(this));
    }

    // ---- sectors ----

    void EnterSector(SectorTypes type)
    {
        BossHelp = type == SectorTypes.Boss ? HelpAfterLostRuns() : 1;
        Power = type switch
        {
            SectorTypes.Level or SectorTypes.Boss => normalPower * BossHelp,
            SectorTypes.Bonus => BonusPower,
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
        };
    }

    float HelpAfterLostRuns()
    {
        int most = Singleton.Get<SectorManagerBase>()?.BossBattleTryCountMax ?? 0;
        float lost = most == 0 ? 0 : Records.Core.LastBossRetryCount / (float)most;
        return 1 + bossHelperMultiplierMax * Math.Clamp(lost, 0, 1);
    }

    /// <summary>Even there he has to be fought.</summary>
    void MeetBoss()
    {
        if (SectorManagerBase.IsInBonusSector)
            Power = normalPower;
    }

    /// <summary>A revived player has a new sword, which was not there when the sector began.</summary>
    void ReturnToSector()
    {
        if (SectorManagerBase.IsInBonusSector)
            Power = BonusPower;
        if (!SectorManagerBase.IsInBossSector)
            return;
        Power /= BossHelp;
        BossHelp = HelpAfterLostRuns();
        Power *= BossHelp;
    }
}
