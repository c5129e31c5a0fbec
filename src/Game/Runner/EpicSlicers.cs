using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Runner;

/// A weapon of the portal levels.
public class EpicSlicerBase : Component
{
    public float _damage = 1000;

    /// Taken off a target with each hit.
    public float Damage => _damage;
}

public class Chainsaw : Component
{
    public SfxData? openSfx;

    protected override void OnSwitchedOn() => openSfx?.PlaySfx();
}

/// Its blade grows out of the handle.
public class LazerSword : Component
{
    const float OpenLength = 1.3f;
    const float Seconds = 1;

    /// The blade, along z.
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

    public void Close() => Grow(0);

    void Grow(float length)
    {
        growing.Stop();
        if (lazerRoot != null)
            growing = Tween.ScaleZ(lazerRoot, length, Seconds).With(Ease.OutCirc);
    }
}
