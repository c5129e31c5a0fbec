using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>What a run wins on the track of the width lets each bullet hit more of the road.</summary>
public sealed class WidensWithGates : Component
{
    const float WiderPerLevel = .3f;
    const float Widest = 3;

    public Entity? Look;

    float size = 1;
    int begun;

    protected override void OnCreated() => begun = ShooterRoadRules.OreLevel(SwordPartsType.Width);

    /// <summary>With each launch.</summary>
    protected override void OnSwitchedOn()
    {
        var track = GunValues.Tracks.widthUpgrade;
        float won = track.GetLevel() + track.GetPercent() - begun;
        float now = Math.Clamp(1 + WiderPerLevel * won, 1, Widest);
        if (now == size)
            return;
        size = now;
        Look?.LocalScale = new Vector3(size, MathF.Sqrt(size), MathF.Sqrt(size));
        Get<Collider>()!.Shape = GunBullets.ShapeOf(size);
    }
}
