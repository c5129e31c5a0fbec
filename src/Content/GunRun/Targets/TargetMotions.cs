using Ashbrand.Content.Targets;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// How tough targets give way before they break: what is tall leans back, what is heavy shakes, and a safe
/// grows hot and loses its lock.
/// </summary>
static class TargetMotions
{
    /// <summary>The share of a safe's health, in percent, at which its lock springs off.</summary>
    const float LockHolds = 50;
    const float LockSize = .72f;
    const float Heat = .25f;

    /// <summary>Before the wheel of the safe.</summary>
    static readonly Vector3 placeOfLock = new(.12f, .7f, -.8f);

    public static void Add(GunTargetKind kind, Entity model)
    {
        if (kind == GunTargetKind.Barrel || kind == GunTargetKind.Statue)
            Lean(model, kind == GunTargetKind.Statue ? 20 : 14);
        if (kind == GunTargetKind.Statue || kind == GunTargetKind.Safe)
            model.Add<SliceTargetShaker>();
        if (kind != GunTargetKind.Safe)
            return;
        model.Add<SliceTargetShaderSetter>(it =>
        {
            it.objRenderer = model.Get<Renderer>();
            it.shaderKey = "_Glow";
            it.endValue = Heat;
        });
        AddLock(model);
    }

    static void Lean(Entity model, float degrees)
    {
        var straight = model.LocalAngles;
        model.Add<SliceTargetRotator>(it =>
        {
            it.startRotation = straight;
            it.endRotation = straight with { X = degrees };
        });
    }

    static void AddLock(Entity model)
    {
        var padlock = model.Show("Lock", GunRunModels.Of("Padlock"), placeOfLock).Entity;
        padlock.LocalScale = new Vector3(LockSize);
        padlock.Layer = TargetLayers.Parts;
        var push = Entity.New("Push", model);
        push.LocalPosition = placeOfLock + new Vector3(-.5f, -.4f, .3f);
        var edge = padlock.Add<Collider>(it => it.Shape = new Box { Size = new(.7f, .6f, .3f) });
        var body = padlock.Add<Body>(it => (it.Held, it.HasGravity) = (true, true));
        padlock.Add<SliceTargetPart>(it => it.targetHealthPercent = LockHolds);
        padlock.Add<SliceTargetLauncher>(it =>
        {
            it.centerOfExplosion = push;
            it.explosionForce = 9;
            it.explosionRadius = 4;
            it.upwardsModifier = .6f;
            it.rigidbodyList = [body];
            it.colliderList = [edge];
        });
    }
}
