namespace Ashbrand.Engine;

/// <summary>Opacity of a tree. What can't be seen still takes hits.</summary>
public sealed class Group : Component
{
    public float Opacity = 1;
}
