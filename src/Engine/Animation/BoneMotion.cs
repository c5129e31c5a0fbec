namespace Ashbrand.Engine;

/// Lets bones lag behind what moves them, as if each carried a weight on a spring. It comes after the
/// animators; a steady pace leaves no lag, only changes of pace do.
public sealed class BoneMotion : Component
{
    /// Parents before children; empty: its own entity.
    public List<Entity> Bones = [];

    /// Where the weight sits, in the space of each bone.
    public Vector3 Weight = new(0, .5f, 0);

    /// Swings in a second.
    public float Pace = 3;

    /// 1 comes to rest without swinging past.
    public float Damping = .55f;

    /// At most this far, in degrees.
    public float MostLag = 35;

    /// 1 is normal, 999 follows at once.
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
