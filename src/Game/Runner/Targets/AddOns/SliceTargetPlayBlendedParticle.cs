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
        int due = Math.Min(sliceTarget.StepsLost(particleList.Count), particleList.Count);
        for (; begun < due; begun++)
            particleList[begun].Play();
    }
}
