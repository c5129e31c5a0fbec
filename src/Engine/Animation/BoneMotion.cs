namespace Ashbrand.Engine;

/// <summary>
/// Lets bones lag behind what moves them, as if each carried a weight on a spring. It comes after the
/// animators; a steady pace leaves no lag, only changes of pace do.
/// </summary>
public sealed class BoneMotion : Component
{
    /// <summary>Parents before children; empty: its own entity.</summary>
    public List<Entity> Bones = [];

    /// <summary>Where the weight sits, in the space of each bone.</summary>
    public Vector3 Weight = new(0, .5f, 0);

    /// <summary>Swings in a second.</summary>
    public float Pace = 3;

    /// <summary>1 comes to rest without swinging past.</summary>
    public float Damping = .55f;

    /// <summary>At most this far, in degrees.</summary>
    public float MostLag = 35;

    /// <summary>1 is normal, 999 follows at once.</summary>
    public float Speed = 1;

    readonly List<LaggingBone> lagging = [];

    protected internal override void OnSwitchedOn()
    {
        lagging.Clear();
        if (Bones.Count == 0)
            lagging.Add(new LaggingBone(Entity));
        foreach (var bone in Bones)
            lagging.Add(new LaggingBone(bone));
        Motions.Bones.Add(this);
    }

    protected internal override void OnSwitchedOff()
    {
        Motions.Bones.Remove(this);
        foreach (var bone in lagging)
            bone.Release();
    }

    internal void Run()
    {
        if (Clock.Delta <= 0)
            return;
        foreach (var bone in lagging)
            bone.Follow(this, Clock.Delta);
    }
}
