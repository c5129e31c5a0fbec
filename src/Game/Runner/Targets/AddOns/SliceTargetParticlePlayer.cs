namespace Ashbrand.Game.Targets;

/// <summary>Effects of its own for the hits and the end of a target.</summary>
public sealed class SliceTargetParticlePlayer : SliceTargetHealthChecker
{
    public bool playOnDeath;
    public bool playOnHit;
    public bool playOnFirstHitOnly;
    public List<Particles> particleList = [];

    bool isHit;

    protected override void OnSwordHit()
    {
        if (!playOnHit || playOnFirstHitOnly && isHit)
            return;
        isHit = true;
        Play();
    }

    protected override void OnTargetKilled()
    {
        if (playOnDeath)
            Play();
    }

    void Play()
    {
        foreach (var effect in particleList)
            effect.Play();
    }
}
