namespace Ashbrand.Engine;

/// Opacity of a tree. What can't be seen still takes hits.
public sealed class Group : Component
{
    public float Opacity = 1;
}
