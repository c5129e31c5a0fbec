namespace Ashbrand.Game.Targets;

/// A part of a target's model: held in its place until the target falls apart.
public sealed class SliceRigid : Component
{
    public Body? rb;
    public Collider? col;

    /// Its blend shape 0 shows the damage.
    public Renderer? skinnedRenderer;
    public Renderer? meshRenderer;

    /// It stays under the model and keeps its size.
    public bool haveScaleMeshRoot;

    /// Lets it go with a push away from a point.
    public void ApplyForce(Vector3 forcePos, float forceValue, float range, float upMod)
    {
        if (!rb.IsAlive())
            return;
        rb.HasGravity = true;
        rb.Held = false;
        col?.IsSensor = false;
        rb.Explode(forcePos, forceValue, range, upMod, Push.Speed);
    }
}
