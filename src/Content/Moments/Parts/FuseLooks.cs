using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>The thick cord along a fuse. What the flame has passed is gone; ash lies below it.</summary>
public sealed class FuseCord : Component
{
    public Line Line = null!;

    /// <summary>From the plunger on.</summary>
    public List<Entity> Pieces = [];

    int burnt;

    protected override void OnFrame()
    {
        // The way goes on and on along the road.
        while (burnt < Pieces.Count && Pieces[burnt].LocalPosition.Z < Line.Points[0].Z)
            Pieces[burnt++].Shown = false;
    }
}

/// <summary>A flame is seen only while its sparks fly.</summary>
public sealed class BurnsWith : Component
{
    public Particles Flame = null!;
    public Entity Look = null!;

    protected override void OnFrame() => Look.Shown = Flame.IsPlaying;
}

/// <summary>A charge beats faster and faster while the flame comes nearer.</summary>
public sealed class SwellsWhileArmed : Component
{
    const float Larger = .07f;
    const float Faster = 12;

    public TNTBomb Bomb = null!;

    float armedFor;
    Vector3 size;

    protected override void OnFirstFrame() => size = Entity.LocalScale;

    protected override void OnFrame()
    {
        if (!Bomb.IsArmed)
            return;
        armedFor += Clock.Delta;
        float beat = MathF.Pow((1 + MathF.Sin(Faster * armedFor * armedFor)) / 2, 3);
        Entity.LocalScale = size * (1 + Larger * beat);
    }
}

/// <summary>The faster the player, the faster burns the fuse: the blast comes while the crowd is still ahead.</summary>
public sealed class BurnsWithPace : Component
{
    /// <summary>Metres that he runs while it burns, at most.</summary>
    const float Way = 9;

    protected override void OnCreated()
    {
        if (
            Singleton.Get<Player>()?.MeltedSword is { Speed: > 0 } sword
            && Get<TNTController>() is { } fuse
        )
            fuse.fuseDuration = MathF.Min(fuse.fuseDuration, Way / sword.Speed);
    }
}
