namespace Ashbrand.Game.Targets;

/// <summary>Effects that begin one by one, each with its share of the lost health.</summary>
public sealed class SliceTargetPlayBlendedParticle : SliceTargetHealthChecker
{
    /// <summary>In the order in which they begin.</summary>
    public List<Particles> particleList = [];

    int begun;

    protected override void OnSwordHit()
    {
        if (sliceTarget == null)
            return;
        // From the health itself: a share of it may fall a hair short of a whole one.
        float lost = sliceTarget.MaxHealth - sliceTarget.CurrentHealth;
        int due =
            sliceTarget.MaxHealth == 0
                ? particleList.Count
                : (int)(particleList.Count * lost / sliceTarget.MaxHealth);
        for (; begun < Math.Min(due, particleList.Count); begun++)
            particleList[begun].Play();
    }
}
