using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

/// <summary>One reel: ores run past until the one of the rolled level stays.</summary>
public sealed class SlotMachineBox : Component
{
    const int MostLevel = 99;
    const float LastPause = .2f;

    /// <summary>How far around the result the ores lie that run past.</summary>
    public int minAdd = -5;
    public int maxAdd = 5;

    /// <summary>Seconds before each step, by its number.</summary>
    public Curve machineCurve = new();
    public Entity? spawnRoot;
    public SfxData? rouletteSfx;
    public SfxData? rouletteFinishedSfx;
    public SwordPartsType swordPartType;

    Sequence? spinning;
    OreBase? lastOre;

    /// <summary>Ores still run past.</summary>
    public bool IsSpinning => spinning is { IsRunning: true };

    protected override void OnSwitchedOff() => spinning.Stop();

    public void PlayOreSlotMachine(
        int targetValue,
        IReadOnlyDictionary<int, OreBase> oreDict,
        int duration
    )
    {
        int min = Math.Clamp(Dice.Int(1, targetValue + minAdd), 1, MostLevel);
        int max = Math.Clamp(Dice.Int(min, Math.Max(targetValue, min) + maxAdd), 0, MostLevel);
        spinning.Stop();
        SpawnOre(oreDict, 0, 0);
        rouletteSfx?.ResetPitch();
        spinning = Sequence.New().RealTime();
        for (int step = 0; step < duration; step++)
            spinning
                .Wait(machineCurve.At(step))
                .Do(() =>
                {
                    rouletteSfx?.PlaySfx(pitch: true, hapticOnly: false);
                    SpawnOre(oreDict, min, max);
                });
        spinning
            .Wait(LastPause)
            .Do(() =>
            {
                rouletteFinishedSfx?.PlaySfx();
                SpawnOre(oreDict, targetValue, targetValue);
            });
    }

    /// <summary>Level 0 is an empty reel.</summary>
    public void SpawnOre(IReadOnlyDictionary<int, OreBase> oreDict, int minValue, int maxValue)
    {
        if (lastOre.IsAlive())
        {
            // It goes at the end of the frame, and would be seen behind the next one.
            lastOre.Entity.Shown = false;
            lastOre.Entity.Remove();
        }
        lastOre = null;
        int level = Dice.Int(minValue, maxValue);
        if (level <= 0 || oreDict.Count == 0)
            return;
        var template = oreDict.GetValueOrDefault(level) ?? oreDict.Values.Last();
        lastOre = template.Copy(spawnRoot);
        lastOre.ChangeOreLevel(level);
        lastOre.SetText();
        lastOre.Rb?.Held = true;
        lastOre.Entity.MoveToShowroom();
    }
}
