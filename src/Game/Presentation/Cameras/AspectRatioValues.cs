namespace Ashbrand.Game.Presentation;

/// <summary>Where a view stands on a screen of some shape.</summary>
public sealed partial class AspectRatioData
{
    /// <summary>Width divided by height.</summary>
    public float ratio;
    public Vector3 position;

    public AspectRatioData() { }

    public AspectRatioData(float ratio, Vector3 position)
    {
        this.ratio = ratio;
        this.position = position;
    }
}

/// <summary>The places of one view for the usual screens.</summary>
public sealed partial class AspectRatioValues
{
    public AspectRatioData aspect1 = new(.5f, Vector3.Zero);
    public AspectRatioData aspect2 = new(9 / 19f, Vector3.Zero);
    public AspectRatioData aspect3 = new(.5f, Vector3.Zero);
    public AspectRatioData aspect4 = new(.75f, Vector3.Zero);
}
