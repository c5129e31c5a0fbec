namespace Ashbrand.Game.Targets;

/// <summary>
/// What sprays out of a target with its hits: in the colour of what is cut, and stronger or weaker with
/// its health.
/// </summary>
public sealed class SliceTargetParticleModule : SliceTargetBlend
{
    public List<Particles> particleList = [];

    /// <summary>They take the colour of this material, and keep how clear they are.</summary>
    public Renderer? colorCopyRenderer;
    public int copyIndex;

    public bool destroyOnKill;
    public bool stopOnKill;
    public bool spawnOnDeath;

    /// <summary>Not only on the first hit, but on each one, or on every few.</summary>
    public bool playOnEveryHit;
    public int spawnPerHitCount = 1;
    public bool spawnOnFirstHit;

    /// <summary>After the first one no hit plays.</summary>
    public bool justSpawnOnDeath;

    /// <summary>Hits stop what plays.</summary>
    public bool canStopFirstHit;

    /// <summary>Their speed follows the health.</summary>
    public bool adjustSpeed;

    /// <summary>Nobody knows it before the target has its health.</summary>
    float? speed;
    bool isPlayed;
    int hits;

    protected override void OnFirstFrame()
    {
        Later(StartSeconds, SetSpeed);
        Later(2 * StartSeconds, TakeColour);
    }

    void TakeColour()
    {
        if (!colorCopyRenderer.IsAlive() || copyIndex >= colorCopyRenderer.Shared.Count)
            return;
        var colour = colorCopyRenderer.Shared[copyIndex].Colour;
        foreach (var effect in particleList)
            effect.StartColour = colour with { A = effect.StartColour.A };
    }

    void SetSpeed()
    {
        if (!adjustSpeed)
            return;
        float share = BlendOfHealth;
        speed = share;
        if (smooth)
            return;
        foreach (var effect in particleList)
            effect.SpeedShare = share;
    }

    protected override void OnStep()
    {
        if (!smooth || speed is not { } goal)
            return;
        foreach (var effect in particleList)
            if (effect.IsAlive())
                effect.SpeedShare = Soften(effect.SpeedShare, goal, Clock.StepDelta);
    }

    protected override void OnSwordHit()
    {
        if (canStopFirstHit)
            Stop();
        else if (IsDue())
            Play();
        SetSpeed();
    }

    bool IsDue()
    {
        bool isFirst = !isPlayed;
        if (!playOnEveryHit || spawnOnFirstHit && isFirst)
        {
            isPlayed = true;
            return isFirst;
        }
        if (justSpawnOnDeath || ++hits < spawnPerHitCount)
            return false;
        hits = 0;
        return true;
    }

    protected override void OnTargetKilled()
    {
        if (destroyOnKill)
            foreach (var effect in particleList)
                effect.RemoveEntity();
        else if (stopOnKill)
            Stop();
        if (spawnOnDeath)
            Play();
    }

    void Play()
    {
        foreach (var effect in particleList)
            effect.Play();
    }

    void Stop()
    {
        foreach (var effect in particleList)
            if (effect.IsAlive())
                effect.Stop();
    }
}
