using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>How it shows what it is worth and what it goes through.</summary>
public sealed partial class SwordBase
{
    const float ChangeSeconds = .5f;

    /// <summary>The filler of cold metal.</summary>
    const float Cold = .2f;
    const float Sharpened = .6f;
    const float HeatOfSharpener = 1;
    const float HottestHit = 10;

    /// <summary>Every level of the durability part keeps it so much cooler.</summary>
    const float CoolingByLevel = .2f;

    /// <summary>Keeps a full growth from starting over at none.</summary>
    const float GrowthMargin = .01f;

    /// <summary>Jumps when a part gets better.</summary>
    public Entity? boingScaleRoot;

    /// <summary>What width and length stretch of the blade.</summary>
    public SerializedDictionary<SwordPartsType, Entity> swordScaleRoots = [];
    public Entity? handleRoot;
    public Particles? levelUpParticle;

    /// <summary>Take turns at the hit targets.</summary>
    public List<Particles> hitParticleList = [];

    /// <summary>What a hit of 0 to 10 heats it up by.</summary>
    public Curve heatDamageCurve = Curve.Of((0, 0), (10, 1));

    // Lost in a second.
    public float heatReduceRate = .3f;
    public float heatSharpenerReduceRate = 100;

    /// <summary>The filler of the hottest metal.</summary>
    public float heatMaxValue = -1;
    public Material? epicSwordMaterial;
    public Material? epicHandleMaterial;

    // Blend shapes of the blade.
    public int breakBlendIndex = 5;
    public int sharpenerBlendIndex = 14;

    readonly Dictionary<SwordPartsType, Tween> growths = [];
    readonly Dictionary<SwordPartsType, float> grown = [];
    int hitParticleIndex;
    Tween? punch;
    Tween? scaling;

    // From 0 to 1; the sharpener heats one side at a time.
    float heat;
    float firstSideHeat;
    float secondSideHeat;

    /// <summary>Left behind when the sword breaks.</summary>
    SwordPartBase? Blade => (blade ??= GetSwordPart(SwordPartsType.Power)).IsAlive() ? blade : null;

    static bool IsAxe => SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);

    protected override void OnStep()
    {
        if (blade == null)
            return;
        heat = Cooled(heat, heatReduceRate);
        firstSideHeat = Cooled(firstSideHeat, heatSharpenerReduceRate);
        secondSideHeat = Cooled(secondSideHeat, heatSharpenerReduceRate);
        if (!IsMeltingSword && !IsDisplaySword)
            Glow(blade);
    }

    protected override void OnRemoved()
    {
        // They lie about in the scene since their first hit. A clone borrows those of its original.
        if (IsCloneSword)
            return;
        foreach (var particle in hitParticleList)
            if (particle.IsAlive() && particle.Entity.Parent == null)
                particle.Entity.Remove();
    }

    // ---- size ----

    public void AdjustSwordScale(float width, float length, bool smooth)
    {
        scaling.Stop();
        if (!smooth)
        {
            Stretch(width, length, 1);
            return;
        }
        var start = (WidthRoot?.LocalScale, LengthRoot?.LocalScale, handleRoot?.LocalScale);
        scaling = Tween.Value(
            0,
            1,
            ChangeSeconds,
            share =>
            {
                WidthRoot?.LocalScale = start.Item1 ?? Vector3.One;
                LengthRoot?.LocalScale = start.Item2 ?? Vector3.One;
                handleRoot?.LocalScale = start.Item3 ?? Vector3.One;
                Stretch(width, length, share);
            }
        );
    }

    Entity? WidthRoot => swordScaleRoots.GetValueOrDefault(SwordPartsType.Width);
    Entity? LengthRoot => swordScaleRoots.GetValueOrDefault(SwordPartsType.Length);

    /// <summary>A share of the way from the size that it has.</summary>
    void Stretch(float width, float length, float share)
    {
        if (WidthRoot is { } blade)
            Stretch(blade, width, Math.Clamp(width / 3 + 1, 1, 1.5f), null, share);
        if (LengthRoot is { } whole)
            Stretch(whole, null, null, length, share);
        if (handleRoot is { } handle)
            Stretch(handle, width, Math.Max(width * .5f, 1), null, share);
    }

    static void Stretch(Entity root, float? x, float? y, float? z, float share)
    {
        var now = root.LocalScale;
        var goal = new Vector3(x ?? now.X, y ?? now.Y, z ?? now.Z);
        root.LocalScale = Mix.Of(now, goal, share);
    }

    public void AdjustSwordScaleWidth(int widthLevel, bool smooth)
    {
        Width = ValueOf(SwordPartsType.Width, widthLevel) ?? Width;
        AdjustSwordScale(Width, Length, smooth);
    }

    public void AdjustSwordScaleLength(int lengthLevel, bool smooth)
    {
        Length = ValueOf(SwordPartsType.Length, lengthLevel) ?? Length;
        AdjustSwordScale(Width, Length, smooth);
    }

    float? ValueOf(SwordPartsType type, int level) =>
        allSwordPartsContainerData is { } parts
            ? Entry(type, Math.Min(level, parts.GetMaxLevel(type)))?.PartValue
            : null;

    /// <summary>On top of the size that it has; its width and length stay what they are.</summary>
    public void IncreaseSwordScale(float width, float length)
    {
        handleRoot?.LocalScale += width * Vector3.UnitX;
        WidthRoot?.LocalScale += width * Vector3.UnitX;
        LengthRoot?.LocalScale += length * Vector3.UnitZ;
    }

    // ---- wear ----

    /// <summary>The more it lost, the more it bends and chips.</summary>
    public void CheckBreakBlend()
    {
        if (Blade is not { } part)
            return;
        float left = Durability == 0 ? 0 : Math.Clamp(CurrentDurability / Durability, 0, 1);
        float weight = Mix.Of(part.maxBreakBlendValue, part.minBreakBlendValue, left);
        foreach (var renderer in part.skinnedRendererList)
        {
            renderer.SetWeight(breakBlendIndex, weight);
            renderer.SetWeight(sharpenerBlendIndex, weight);
        }
    }

    // ---- heat ----

    static float Cooled(float value, float rate) =>
        Math.Clamp(value - Clock.StepDelta * rate, 0, 1);

    float HeatOf(float damage) =>
        heatDamageCurve.At(
            Math.Clamp(
                damage - CoolingByLevel * SwordPartsDict[SwordPartsType.Durability].partLevel,
                0,
                HottestHit
            )
        );

    void HeatByHit(float damage) => heat += HeatOf(damage);

    void HeatAtSharpener(SlicerStayToSharpener message)
    {
        if (SwordPartsDict.Count == 0)
            return;
        if (message.Angle <= 0)
            firstSideHeat += HeatOf(HeatOfSharpener);
        else
            secondSideHeat += HeatOf(HeatOfSharpener);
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

    // ---- hits ----

    /// <summary>The next one of the list, a little in front of the place.</summary>
    public void PlayHitParticle(Vector3 pos, Entity? parent)
    {
        if (hitParticleList.Count == 0)
            return;
        hitParticleIndex %= hitParticleList.Count;
        if (hitParticleList[hitParticleIndex] is not { } particle || !particle.IsAlive())
            return;
        particle.Stop();
        particle.Entity.SetParent(parent);
        particle.Entity.Position = pos - .2f * Vector3.UnitZ;
        particle.Play();
        // The target may be gone before its sparks are.
        particle.Entity.SetParent(null);
        hitParticleIndex++;
    }

    // ---- growth, on the melt board ----

    /// <summary>Takes the shape that the part has at that level.</summary>
    public void LevelUpBlendLevel(SwordPartsType targetType, int targetLevel)
    {
        if (levelUpParticle != null)
            levelUpParticle.Copy(null, Entity.Position);
        Punch();
        if (GetSwordPart(targetType) == null)
            return;
        float growth = grown.GetValueOrDefault(targetType) + 1;
        grown[targetType] = growth;
        Grow(targetType, Entry(targetType, targetLevel), (growth - GrowthMargin) % 1);
    }

    void Punch()
    {
        punch.Stop();
        if (boingScaleRoot is not { } root)
            return;
        punch = Tween.PunchScale(root, new Vector3(.2f), ChangeSeconds);
        punch.Ended = () => root.LocalScale = Vector3.One;
    }

    void Grow(SwordPartsType type, SwordPartDataBase? goal, float share)
    {
        if (goal?.PartTemplate is not { } template || GetSwordPart(type) is not { } part)
            return;
        growths.GetValueOrDefault(type).Stop();
        growths[type] = part.BlendBlendLevels(share, template.CachedBlendsList);
    }

    /// <summary>All three models at once.</summary>
    public void UpgradeEpic(int nextPartLevel, float moddedBlend, bool isEpic)
    {
        foreach (var part in spawnedParts)
        {
            var goal = allSwordPartsContainerData?.GetPart(
                part.swordPartType,
                nextPartLevel,
                isEpic,
                false
            );
            Grow(part.swordPartType, goal, moddedBlend);
            var look =
                part.swordPartType == SwordPartsType.Power ? epicSwordMaterial : epicHandleMaterial;
            if (isEpic && look != null)
                part.ChangeElementalMaterials(look);
        }
    }

    public void ChangeAllPartMaterials(Material mat)
    {
        foreach (var part in spawnedParts)
            part.SetMaterial(mat);
    }
}
