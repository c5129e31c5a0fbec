namespace Ashbrand.Game.Sword;

/// <summary>Sparks where a sword hits. Stands beside the `SwordBase`.</summary>
public sealed class SwordSparks : Component
{
    /// <summary>Take turns at the hit targets.</summary>
    public List<Particles> hitParticleList = [];

    int next;

    protected override void OnRemoved()
    {
        // They lie about in the scene since their first hit. A clone borrows those of its original.
        if (Get<SwordBase>() is { IsCloneSword: true })
            return;
        foreach (var particle in hitParticleList)
            if (particle.IsAlive() && particle.Entity.Parent == null)
                particle.Entity.Remove();
    }

    /// <summary>The next one of the list, a little in front of the place.</summary>
    public void PlayHitParticle(Vector3 pos, Entity? parent)
    {
        if (hitParticleList.Count == 0)
            return;
        next %= hitParticleList.Count;
        if (hitParticleList[next] is not { } particle || !particle.IsAlive())
            return;
        particle.Stop();
        particle.Entity.SetParent(parent);
        // Upright, however the blade was held that it hung on.
        particle.Entity.SetPlace(pos - .2f * Vector3.UnitZ, Quaternion.Identity);
        particle.Play();
        // The target may be gone before its sparks are.
        particle.Entity.SetParent(null);
        next++;
    }
}
