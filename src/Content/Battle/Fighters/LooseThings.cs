using Ashbrand.Content.Targets;

namespace Ashbrand.Content.Battle;

/// <summary>
/// Body parts and armour: held and untouchable on their owner, solid as long as they fly and lie about.
/// </summary>
public sealed class SolidWhileLoose : Component
{
    public Body? Body;
    public Collider? Collider;

    protected override void OnStep() => Collider?.On = Body is { Held: false };
}

static class LooseThings
{
    /// <summary>Makes it fall once its body is let go.</summary>
    public static Body GoesLoose(this Entity thing, Vector3 size)
    {
        thing.Layer = TargetLayers.Parts;
        var body = thing.Add<Body>(it => it.Held = true);
        // Given, and not taken from the mesh, which may still be in the making.
        var collider = thing.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = size };
            it.On = false;
        });
        thing.Add<SolidWhileLoose>(it => (it.Body, it.Collider) = (body, collider));
        return body;
    }
}
