namespace Ashbrand.Game.Sword;

/// <summary>The model of one part of the gun. Its blend shapes make it grow, and melt.</summary>
public sealed partial class ThrowerWeaponPart : Component
{
    public ThrowerWeaponPartType partType;
    public List<Renderer> targetRendererList = [];

    // Of the muzzle.
    public Entity? muzzle;
    public Entity? particlePoint;

    /// <summary>Glows while the gun is hot.</summary>
    public Renderer? heatRenderer;

    /// <summary>May show another mesh.</summary>
    public Renderer? fakeSkinnedRenderer;

    /// <summary>Dresses it in the skin of the gun.</summary>
    public ThrowerWeaponMaterialBuilder? materialBuilder;

    // Locked and off, until the gun falls apart.
    public Body? rb;
    public Collider? col;

    public void SetMaterial(Material mat)
    {
        foreach (var renderer in targetRendererList)
            renderer.Wear(mat);
    }

    public float GetBlendValue(int index) =>
        targetRendererList.Count == 0 ? 0 : targetRendererList[0].GetWeight(index);

    public void ChangeBlend(int index, float value)
    {
        foreach (var renderer in targetRendererList)
            renderer.SetWeight(index, value);
    }

    public void ChangeMeshFilter(Mesh mesh) => fakeSkinnedRenderer?.Mesh = mesh;

    /// <summary>Cutscenes find it by its name.</summary>
    public void ChangeMeshName(string name) => Entity.Name = name;
}
