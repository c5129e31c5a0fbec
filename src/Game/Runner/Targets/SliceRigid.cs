namespace Ashbrand.Game.Targets;

/// <summary>A part of a target's model: held in its place until the target falls apart.</summary>
public sealed partial class SliceRigid : Component
{
    public Body? rb;
    public Collider? col;

    /// <summary>Its blend shape 0 shows the damage.</summary>
    public Renderer? skinnedRenderer;

    /// <summary>It stays under the model and keeps its size.</summary>
    public bool haveScaleMeshRoot;

    /// <summary>Lets it go with a push away from a point.</summary>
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
