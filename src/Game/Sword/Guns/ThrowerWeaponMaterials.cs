using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>Which slot of a renderer wears what.</summary>
public sealed class ThrowerWeaponMaterialContainer
{
    public int materialIndex;
    public Material? material;
}

/// <summary>What every part of the gun wears in every skin.</summary>
public sealed class ThrowerWeaponMaterialData : DataAsset
{
    public SerializedDictionary<
        ThrowerWeaponPartType,
        SerializedDictionary<int, ListClass<ThrowerWeaponMaterialContainer>>
    > materialDict = [];

    /// <summary>A missing skin counts as the plain one, a missing part as the ammunition.</summary>
    public List<ThrowerWeaponMaterialContainer> GetMaterial(
        ThrowerWeaponPartType type,
        int currentMaterialLevel
    )
    {
        if (!materialDict.TryGetValue(type, out var skins))
            return materialDict
                    .GetValueOrDefault(ThrowerWeaponPartType.Ammo)
                    ?.GetValueOrDefault(0)
                    ?.list
                ?? [];
        return (skins.GetValueOrDefault(currentMaterialLevel) ?? skins.GetValueOrDefault(0))?.list
            ?? [];
    }
}

/// <summary>Dresses a part of the gun in the skin that the player has unlocked.</summary>
public sealed partial class ThrowerWeaponMaterialBuilder : Component
{
    public ThrowerWeaponPartType partType;

    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? materialDefaultData;
    public ThrowerWeaponMaterialData? materialData;
    public List<Renderer> rendererList = [];

    readonly LookFollower looks = new();

    public void Initialize() => looks.Begin(materialDefaultData, SetMaterial);

    protected override void OnRemoved() => looks.End();

    public void SetMaterial(int level)
    {
        foreach (var assignment in materialData?.GetMaterial(partType, level) ?? [])
        foreach (var renderer in rendererList)
            if (
                assignment.material is { } material
                && assignment.materialIndex < renderer.Own.Count
            )
                renderer.Own[assignment.materialIndex] = material;
    }
}
