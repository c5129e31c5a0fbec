namespace Ashbrand.Engine;

/// <summary>
/// What can be touched. `TakesHits` starts on only where a finger is expected: a full-screen element
/// with it on would keep everything below from hearing a touch.
/// </summary>
public abstract class Element : Component
{
    public bool TakesHits;
}
