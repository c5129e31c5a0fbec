namespace Ashbrand.Content.Interface;

/// <summary>Is as full as another picture.</summary>
public sealed class FillsLike : Component
{
    public Picture? Other;

    protected override void OnLateFrame()
    {
        if (Other != null && Get<Picture>() is { } own)
            own.Fill = Other.Fill;
    }
}
