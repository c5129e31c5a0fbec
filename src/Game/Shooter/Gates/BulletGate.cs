using Ashbrand.Game.Presentation;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>A gate that bullets change before the player drives through: how all of them look and sound.</summary>
public abstract class BulletGate : BaseInteractable
{
    const float SecondsToHide = .2f;

    /// <summary>Gone after the player has passed.</summary>
    public Entity? doorRoot;

    public List<Particles> playerEnterParticleList = [];
    public List<Particles> bulletEnterParticleList = [];
    public SfxData? playerEnterSfx;
    public SfxData? bulletHitSfx;

    // What the gate and its poles wear while it is a gain, and while it is a loss.
    public Material? positiveMaterial;
    public Material? negativeMaterial;
    public List<Renderer> doorRendererList = [];
    public Material? positivePoleMaterial;
    public Material? negativePoleMaterial;
    public List<Renderer> poleRendererList = [];

    protected void Dress(bool isPositive)
    {
        Dress(doorRendererList, isPositive ? positiveMaterial : negativeMaterial);
        Dress(poleRendererList, isPositive ? positivePoleMaterial : negativePoleMaterial);
    }

    static void Dress(List<Renderer> renderers, Material? material)
    {
        if (material == null)
            return;
        foreach (var renderer in renderers)
            renderer.Wear(material);
    }

    protected void ShowHit() => Show(bulletEnterParticleList, bulletHitSfx);

    protected void ShowPassing() => Show(playerEnterParticleList, playerEnterSfx);

    static void Show(List<Particles> particles, SfxData? sfx)
    {
        foreach (var particle in particles)
            particle.Play();
        sfx?.PlaySfx();
    }

    protected void HideSoon() => Later(SecondsToHide, Hide);

    protected virtual void Hide()
    {
        doorRoot?.Shown = false;
        foreach (var renderer in doorRendererList)
            renderer.Entity.Shown = false;
        foreach (var renderer in poleRendererList)
            renderer.Entity.Shown = false;
    }
}
