using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Runner;

/// <summary>A weapon of the portal levels.</summary>
public class EpicSlicerBase : Component
{
    public float _damage = 1000;

    /// <summary>What a hit takes off a target's health.</summary>
    public float Damage => _damage;
}

public sealed class Chainsaw : Component
{
    public SfxData? openSfx;

    protected override void OnSwitchedOn() => openSfx?.PlaySfx();
}

/// <summary>Its blade grows out of the handle.</summary>
public sealed partial class LazerSword : Component
{
    const float OpenLength = 1.3f;
    const float Seconds = 1;

    /// <summary>The blade, along z.</summary>
    public Entity? lazerRoot;
    public SfxData? openSfx;

    Tween? growing;

    protected override void OnSwitchedOn() => Open();

    protected override void OnSwitchedOff() => growing.Stop();

    public void Open()
    {
        openSfx?.PlaySfx();
        Grow(OpenLength);
    }

    void Grow(float length)
    {
        growing.Stop();
        if (lazerRoot != null)
            growing = Tween.ScaleZ(lazerRoot, length, Seconds).With(Ease.OutCirc);
    }
}
