using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Moments;

/// <summary>
/// Targets get stronger from level to level, and so does what hits them. It stands above what it
/// strengthens, which is still asleep when it speaks.
/// </summary>
public sealed class GrowsWithLevel : Component
{
    /// <summary>Like the health of targets, which ends at some level.</summary>
    const float ShareOfLevel = .05f;
    const float Most = 6.5f;

    /// <summary>Hears how many times stronger it is than at first.</summary>
    public Listeners<float> OnGrown = new();

    protected override void OnCreated()
    {
        int level = Records.Core.ActiveLevelNumber;
        OnGrown.Raise(MathF.Min(1 + ShareOfLevel * level, Most));
    }
}
