using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>For who shapes the parts by hand. Nobody outside of this folder calls it.</summary>
public sealed partial class ThrowerWeaponBlendData
{
    /// <summary>Takes over the weights that the template has now.</summary>
    public void GetKeyValues()
    {
        if (partTemplate is not { targetRendererList: [var renderer, ..] })
            return;
        keyList.Clear();
        for (int shape = 0; shape < renderer.BlendCount; shape++)
            keyList.Add(renderer.GetWeight(shape));
    }
}

/// <summary>What a catalogue has, and what it lacks. Nobody calls it.</summary>
public sealed partial class ThrowerWeaponPartData
{
    public SerializedDictionary<
        ThrowerWeaponPartType,
        ThrowerWeaponBlendData
    > defaultThrowerWeaponDict = [];

    /// <summary>A missing type counts as ammunition.</summary>
    public bool GetDefaultPart(ThrowerWeaponPartType type) =>
        (
            defaultThrowerWeaponDict.GetValueOrDefault(type)
            ?? defaultThrowerWeaponDict.GetValueOrDefault(ThrowerWeaponPartType.Ammo)
        )
            is { partTemplate: not null };

    public bool CheckTargetThrowerWeaponPart(ThrowerWeaponPartType type, int level) =>
        throwerWeaponDict.TryGetValue(type, out var levels) && levels.ContainsKey(level);

    public void SetKeyValues()
    {
        foreach (var levels in throwerWeaponDict.Values)
        foreach (var part in levels.Values)
            part.GetKeyValues();
        foreach (var part in defaultThrowerWeaponDict.Values)
            part.GetKeyValues();
    }
}
