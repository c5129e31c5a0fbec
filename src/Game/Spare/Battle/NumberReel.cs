/*
 * Spins a label through random levels and lets it rest on the target. PlaySlotMachine draws a
 * range around the target, then builds a sequence in real time whose steps each call CheckText for
 * a new number and colour.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>A reel that shows numbers instead of ores. Nobody calls it.</summary>
public sealed class NumberReel : Component
{
    const int MostLevel = 99;
    const float LastPause = .2f;
    const float HighestColour = 24;
    const float ShakeSeconds = .2f;

    public int minAdd = -5;
    public int maxAdd = 5;

    /// <summary>Seconds before each step, by its number.</summary>
    public Curve machineCurve = new();
    public Label? levelTextField;
    public Picture? backgroundImage;
    public Gradient backgroundColorGradient = new();

    Sequence? spinning;

    protected override void OnSwitchedOff() => spinning.Stop();

    public void PlaySlotMachine(SwordPartsType targetType, int targetValue, int duration)
    {
        // For a target of 10 and the default offsets, min is drawn from 0 towards 5 and max from
        // min towards 15. The clamps keep both within 0 to 99.
        int min = Math.Clamp(Dice.Int(0, targetValue + minAdd), 0, MostLevel);
        int max = Math.Clamp(Dice.Int(min, Math.Max(targetValue, min) + maxAdd), 0, MostLevel);
        // Otherwise an earlier spin would go on writing to the same label.
        spinning.Stop();
        CheckText(0, 0, targetType);
        spinning = Sequence.New().RealTime();
        for (int step = 0; step < duration; step++)
            spinning.Wait(machineCurve.At(step)).Do(() => CheckText(min, max, targetType));
        spinning
            .Wait(LastPause)
            .Do(() => CheckText(targetValue, targetValue, targetType))
            .Then(Tween.ShakeScale(Entity, ShakeSeconds, new Vector3(.2f), 1, 0));
    }

    public void CheckText(int minValue, int maxValue, SwordPartsType targetType)
    {
        int level = Dice.Int(minValue, maxValue);
        levelTextField?.Text = $"{targetType} : {level}";
        // Level 12 takes the middle of the gradient; from 24 on the colour stays at its end.
        backgroundImage?.Colour = backgroundColorGradient.At(
            Math.Clamp(level / HighestColour, 0, 1)
        );
    }
}
