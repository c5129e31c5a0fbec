using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>Counts up what the melt made of one part: a row of bars that fill one after another.</summary>
public sealed class SwordInfoBox : Component
{
    const float Delay = 6;
    const float Seconds = 3;

    /// <summary>The bonus of a costume that counts as 100 %.</summary>
    const float FullBonus = 3;

    public SwordPartsType targetType;
    public Label? valueTextField;
    public List<Picture> fillImageList = [];

    /// <summary>The level at which each bar is full.</summary>
    public List<int> thresholdLevelList = [];

    /// <summary>What the part gained on that of the last weapon; shown only if it did.</summary>
    public Label? gainTextField;
    public Entity? gainRoot;

    /// <summary>What the last weapon had.</summary>
    public Label? oldTextField;

    Tween? filling;
    int fullBars;

    /// <summary>The level to count to.</summary>
    public int TargetValue { get; set; }

    /// <summary>That of the last weapon; null when there was none.</summary>
    public int? OldLevel { get; set; }

    /// <summary>In percent.</summary>
    public int Gain => OldLevel is { } old ? PercentOf(TargetValue) - PercentOf(old) : 0;

    protected override void OnSwitchedOff() => filling.Stop();

    public void Build()
    {
        filling.Stop();
        fullBars = 0;
        foreach (var image in fillImageList)
            image.Fill = 0;
        float bonus = GetBonus();
        ShowGain(bonus);
        filling = Tween.Value(0, TargetValue, Seconds, level => Show(level, bonus)).After(Delay);
    }

    void ShowGain(float bonus)
    {
        gainRoot?.Shown = Gain > 0;
        gainTextField?.Text = $"+{Gain}%";
        oldTextField?.Text =
            OldLevel is not { } old ? ""
            : Gain == 0 ? "as before"
            : $"was {PercentOf(old) + Percent(bonus)}%";
    }

    int PercentOf(int level)
    {
        float sum = 0;
        for (int bar = 0; bar < thresholdLevelList.Count; bar++)
            sum += FillOf(bar, level);
        return Percent(sum);
    }

    float GetBonus()
    {
        var cosmetics = Singleton.Get<CosmeticManager>();
        return BonusOf(cosmetics?.GetCurrentHandCostumeData())
            + BonusOf(cosmetics?.GetCurrentAccessoryData());
    }

    float BonusOf(CosmeticData? cosmetic)
    {
        var bonus = cosmetic?.bonusContainerList.Find(bonus => bonus.bonusType == targetType);
        return Math.Clamp((bonus?.bonusValue ?? 0) / FullBonus, 0, 1);
    }

    void Show(float level, float bonus)
    {
        float filled = 0;
        while (fullBars < thresholdLevelList.Count)
        {
            filled = FillOf(fullBars, level);
            if (fullBars < fillImageList.Count)
                fillImageList[fullBars].Fill = filled;
            if (filled < 1)
                break;
            filled = 0;
            fullBars++;
        }
        valueTextField?.Text = $"{Percent(filled) + fullBars * 100 + Percent(bonus)}%";
    }

    float FillOf(int bar, float level)
    {
        int lower = bar > 0 ? thresholdLevelList[bar - 1] : 0;
        int upper = thresholdLevelList[bar];
        return lower == upper ? 0 : Math.Clamp((level - lower) / (upper - lower), 0, 1);
    }

    static int Percent(float share) => Numbers.Round(share * 100);
}
