namespace Ashbrand.Game.Sword;

/// <summary>One thing that grows on a blade.</summary>
public sealed class ImplantRoot : Component
{
    public Renderer? implantRenderer;
    public Trail? trailRenderer;

    // They let it appear, and are off until then.
    public Component? animationScaler;
    public Component? animationMover;

    public void ActivateImplantEffect()
    {
        animationScaler?.On = true;
        animationMover?.On = true;
    }

    /// <summary>An index below 0 leaves it plain.</summary>
    public void SetShape(int shapes, int index)
    {
        for (int i = 0; i < shapes; i++)
            implantRenderer?.SetWeight(i, i == index ? 100 : 0);
    }
}
