using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>Lets a blade glow by what it cuts and where it is ground. Stands beside the `SwordBase`.</summary>
public sealed class SwordHeat : Component
{
    /// <summary>The filler of cold metal.</summary>
    const float Cold = .2f;
    const float Sharpened = .6f;
    const float HeatOfSharpener = 1;
    const float HottestHit = 10;

    /// <summary>Every level of the durability part keeps it so much cooler.</summary>
    const float CoolingByLevel = .2f;

    /// <summary>What a hit of 0 to 10 heats it up by.</summary>
    public Curve heatDamageCurve = Curve.Of((0, 0), (10, 1));

    // Lost in a second.
    public float heatReduceRate = .3f;
    public float heatSharpenerReduceRate = 100;

    /// <summary>The filler of the hottest metal.</summary>
    public float heatMaxValue = -1;

    SwordBase sword = null!;

    // From 0 to 1; the sharpener heats one side at a time.
    float heat;
    float firstSideHeat;
    float secondSideHeat;

    static bool IsAxe => SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);

    protected override void OnCreated() => sword = Get<SwordBase>()!;

    protected override void OnStep()
    {
        if (sword.WornBlade is not { } blade)
            return;
        heat = Cooled(heat, heatReduceRate);
        firstSideHeat = Cooled(firstSideHeat, heatSharpenerReduceRate);
        secondSideHeat = Cooled(secondSideHeat, heatSharpenerReduceRate);
        if (!sword.IsMeltingSword && !sword.IsDisplaySword)
            Glow(blade);
    }

    static float Cooled(float value, float rate) =>
        Math.Clamp(value - Clock.StepDelta * rate, 0, 1);

    public void HeatByHit(float damage) => heat += HeatOf(damage);

    public void HeatAtSharpener(SlicerStayToSharpener message)
    {
        if (sword.SwordPartsDict.Count == 0)
            return;
        if (message.Angle <= 0)
            firstSideHeat += HeatOf(HeatOfSharpener);
        else
            secondSideHeat += HeatOf(HeatOfSharpener);
    }

    float HeatOf(float damage)
    {
        float cooling = CoolingByLevel * sword.SwordPartsDict[SwordPartsType.Durability].partLevel;
        return heatDamageCurve.At(Math.Clamp(damage - cooling, 0, HottestHit));
    }

    void Glow(SwordPartBase part)
    {
        Fill(part.heatRendererList, Mix.Of(Cold, heatMaxValue, heat));
        Fill(part.sharpenerHeatRendererList, SharpenedFiller(firstSideHeat));
        if (IsAxe)
            Fill(part.sharpener2HeatRendererList, SharpenedFiller(secondSideHeat));
        else
            FillReverse(part.sharpener2HeatRendererList, SharpenedFiller(secondSideHeat));
    }

    static float SharpenedFiller(float heat) =>
        IsAxe ? Mix.Of(Cold, -1, heat) : Mix.Of(0, Sharpened, heat);

    static void Fill(List<Renderer> renderers, float goal)
    {
        foreach (var renderer in renderers)
        {
            var material = renderer.Own[0];
            material.Filler = Mix.Towards(material.Filler, goal, Clock.StepDelta);
        }
    }

    static void FillReverse(List<Renderer> renderers, float goal)
    {
        foreach (var renderer in renderers)
        {
            var material = renderer.Own[0];
            material.FillerReverse = Mix.Towards(material.FillerReverse, goal, Clock.StepDelta);
        }
    }
}
