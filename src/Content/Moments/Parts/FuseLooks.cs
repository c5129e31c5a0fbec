using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>The thick cord along a fuse. What the flame has passed is gone; ash lies below it.</summary>
public sealed class FuseCord : Component
{
    public Line line = null!;

    /// <summary>From the plunger on.</summary>
    public List<Entity> pieces = [];

    int burnt;

    protected override void OnFrame()
    {
        // The way goes on and on along the road.
        while (burnt < pieces.Count && pieces[burnt].LocalPosition.Z < line.Points[0].Z)
            pieces[burnt++].Shown = false;
    }
}

/// <summary>A flame is seen only while its sparks fly.</summary>
public sealed class BurnsWith : Component
{
    public Particles flame = null!;
    public Entity look = null!;

    protected override void OnFrame() => look.Shown = flame.IsPlaying;
}

/// <summary>A charge beats faster and faster while the flame comes nearer.</summary>
public sealed class SwellsWhileArmed : Component
{
    const float Larger = .07f;
    const float Faster = 12;

    public TNTBomb bomb = null!;

    float armedFor;
    Vector3 size;

    protected override void OnFirstFrame() => size = Entity.LocalScale;

    protected override void OnFrame()
    {
        if (!bomb.IsArmed)
            return;
        armedFor += Clock.Delta;
        float beat = MathF.Pow((1 + MathF.Sin(Faster * armedFor * armedFor)) / 2, 3);
        Entity.LocalScale = size * (1 + Larger * beat);
    }
}
