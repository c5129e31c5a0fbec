using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>Where a part of the gun is mounted.</summary>
public sealed class ThrowerWeaponBuilderContainer
{
    public Entity? partRoot;

    /// <summary>Once built.</summary>
    public ThrowerWeaponPart? Part { get; set; }

    /// <summary>What it is shaped for; none while it changes.</summary>
    public int? CurrentLevel { get; set; }
}

/// <summary>The gun, assembled from the same ores as the sword. Low ores leave it plain.</summary>
public sealed class ThrowerWeaponBuilder : Component
{
    const int FullWeight = 100;

    public ThrowerWeaponPartData? throwerWeaponData;

    /// <summary>Its tracks reshape the gun of a run.</summary>
    public ThrowerWeaponUpgradeData? throwerWeaponUpgradeData;

    /// <summary>Seconds of every change of shape.</summary>
    public float blendChangeDuration = .5f;
    public bool buildAtAwake = true;
    public SerializedDictionary<ThrowerWeaponPartType, ThrowerWeaponBuilderContainer> partDict = [];

    readonly BusListener bus = new();
    readonly Dictionary<ThrowerWeaponPartType, Tween> blends = [];
    bool isBuilt;

    static int IgnoredLevels => SwordRemote.OreIgnoreLevel;

    /// <summary>A super ore makes the best gun whatever the other ores are.</summary>
    static int LevelOf(int oreLevel) =>
        SessionStatic.IsSuperOreEquipped
            ? SessionStatic.MaxSwordPartLevel - IgnoredLevels
            : Math.Max(oreLevel - IgnoredLevels, 0);

    protected override void OnCreated()
    {
        if (buildAtAwake)
            Build();
        bus.Hear<SwordModeChangedREvent>(_ => ShowSuperOre());
    }

    protected override void OnRemoved()
    {
        bus.Leave();
        if (isBuilt)
            foreach (var track in ShapingTracks)
                track.OnUpgrade -= FireOnUpgrade;
        foreach (var blend in blends.Values)
            blend.Stop();
    }

    void ShowSuperOre()
    {
        if (!SessionStatic.IsSuperOreEquipped)
            return;
        foreach (var type in partDict.Keys)
            Blend(0, type);
    }

    // ---- building ----

    /// <summary>Only the first call counts.</summary>
    public void Build()
    {
        if (isBuilt)
            return;
        isBuilt = true;
        foreach (var (type, container) in partDict)
            if (type is not (ThrowerWeaponPartType.Range or ThrowerWeaponPartType.Width))
                BuildPart(type, container);
        Widen();
        foreach (var track in ShapingTracks)
            track.OnUpgrade += FireOnUpgrade;
    }

    /// <summary>Range and width change no shape while the gun is used.</summary>
    IEnumerable<ThrowerWeaponUpgrade> ShapingTracks =>
        throwerWeaponUpgradeData is { } tracks
            ? new[] { tracks.powerUpgrade, tracks.rateUpgrade, tracks.ammoUpgrade }.Where(track =>
                partDict.ContainsKey(track.type)
            )
            : [];

    void BuildPart(ThrowerWeaponPartType type, ThrowerWeaponBuilderContainer container)
    {
        int level = LevelOf(OreOf(SwordPartTypeConverter.ConvertThrowerToSwordPartType(type)));
        container.Part = throwerWeaponData
            ?.GetPart(type, level)
            ?.partTemplate?.Copy(container.partRoot);
        container.CurrentLevel = level;
        container.Part?.materialBuilder?.Initialize();
    }

    static int OreOf(SwordPartsType slot) => Records.Ore.GetOreSlotSave(slot)?.OreLevel ?? 0;

    /// <summary>Here every ore counts from level 1 on.</summary>
    void Widen()
    {
        if (throwerWeaponData is { } data && GetPart(ThrowerWeaponPartType.Power) is { } barrel)
            Grow(barrel, data.widthIndex, WeightOf(OreOf(SwordPartsType.Width), data.widthMax));
    }

    static float WeightOf(int level, int most, float weight = FullWeight) =>
        most <= 0 ? weight : Math.Min(level * weight / most, FullWeight);

    // ---- growing ----

    /// <summary>A track counts in levels of ores.</summary>
    public void FireOnUpgrade(
        int nextLevel,
        float levelPercent,
        bool isPermanent,
        ThrowerWeaponPartType partType
    ) => Blend(Math.Max(nextLevel - IgnoredLevels, 0), partType);

    /// <summary>Reshapes one part for a level of the gun, which starts above the ignored ores.</summary>
    public void Blend(int nextLevel, ThrowerWeaponPartType partType)
    {
        if (partType == ThrowerWeaponPartType.Width || !partDict.ContainsKey(partType))
            return;
        int level = SessionStatic.IsSuperOreEquipped ? LevelOf(0) : nextLevel;
        if (throwerWeaponData?.GetPart(partType, level) is not { } data)
            return;
        blends.GetValueOrDefault(partType).Stop();
        blends[partType] = Reshape(partType, partDict[partType], data, level);
        if (partType == ThrowerWeaponPartType.Power)
            Blend(level, ThrowerWeaponPartType.PowerMuzzle);
    }

    Sequence Reshape(
        ThrowerWeaponPartType type,
        ThrowerWeaponBuilderContainer container,
        ThrowerWeaponBlendData data,
        int level
    )
    {
        var reshaping = Sequence.New();
        bool isRange = type == ThrowerWeaponPartType.Range;
        // The range has no model: it lengthens the barrel.
        var part = isRange ? GetPart(ThrowerWeaponPartType.Power) : container.Part;
        if (part == null)
            return reshaping;
        if (!isRange && container.CurrentLevel != level)
        {
            container.CurrentLevel = null;
            for (int i = 0; i < data.keyList.Count; i++)
                reshaping.With(Grow(part, i, data.keyList[i]));
        }
        if (type is not (ThrowerWeaponPartType.Power or ThrowerWeaponPartType.PowerMuzzle))
            reshaping.With(
                Grow(
                    part,
                    data.lengthIndex,
                    WeightOf(level, data.lengthMax, data.lengthMaxBlendValue)
                )
            );
        return isRange ? reshaping : reshaping.WhenDone(() => container.CurrentLevel = level);
    }

    Tween Grow(ThrowerWeaponPart part, int shape, float weight) =>
        Tween.Value(
            part.GetBlendValue(shape),
            weight,
            blendChangeDuration,
            value => part.ChangeBlend(shape, value)
        );

    // ---- looks ----

    /// <summary>None before it is built, and for a type that the gun doesn't have.</summary>
    public ThrowerWeaponPart? GetPart(ThrowerWeaponPartType partType) =>
        partDict.GetValueOrDefault(partType)?.Part;

    public void EnableHeat() => ShowHeat(true);

    public void DisableHeat() => ShowHeat(false);

    void ShowHeat(bool isShown)
    {
        foreach (var container in partDict.Values)
            container.Part?.heatRenderer?.Entity.Shown = isShown;
    }

    public void ChangeAllPartMaterials(Material mat)
    {
        foreach (var container in partDict.Values)
            container.Part?.SetMaterial(mat);
    }

    /// <summary>Of a skin.</summary>
    public void ChangeAllPartMaterial(int level)
    {
        foreach (var container in partDict.Values)
            container.Part?.materialBuilder?.SetMaterial(level);
    }

    // None for a gun without such a part.

    public Entity? GetMuzzlePoint() => GetPart(ThrowerWeaponPartType.PowerMuzzle)?.muzzle;

    public Entity? GetParticlePoint() => GetPart(ThrowerWeaponPartType.PowerMuzzle)?.particlePoint;
}
