/*
 * Runs the physics library's world one step at a time. Step first sorts the bodies into loose and
 * held ones, brings the proxies up to date and gives the solid ones outside loose bodies a fixed
 * body. Then the loose bodies prepare, the world moves and the results are written back. A
 * collider's shape changes between a loose body and a fixed one and must leave the first before it
 * joins the second. Rigid bodies that are no longer needed go to spare and are taken from there
 * again.
 */
using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;

namespace Ashbrand.Engine;

/// <summary>
/// The world of the physics library. Loose bodies move in it; all other solids stand in it as fixed
/// shapes that follow their places without speed: they hold pieces up and never drag them.
/// </summary>
static class LooseWorld
{
    sealed class Filter : IBroadPhaseFilter
    {
        /// <summary>
        /// Pairs are let through here unless both are colliders that Touching keeps apart.
        /// </summary>
        bool IBroadPhaseFilter.Filter(IDynamicTreeProxy a, IDynamicTreeProxy b) =>
            a is not LooseShape one
            || b is not LooseShape other
            || Touching.MayMeet(one.Proxy, other.Proxy);
    }

    static Jitter2.World? world;
    static Jitter2.World World =>
        world ??= new Jitter2.World
        {
            SolveMode = SolveMode.Deterministic,
            BroadPhaseFilter = new Filter(),
        };
    static readonly List<Body> bodies = [];
    static readonly List<Body> loose = [];

    // A new body leaves garbage, so they are used again.
    static readonly Stack<RigidBody> spare = new();

    public static void Add(Body body) => bodies.Add(body);

    public static void Remove(Body body)
    {
        bodies.Remove(body);
        Hold(body);
    }

    public static void Step()
    {
        foreach (var body in bodies)
            if (!body.Held)
                Release(body);
            else
            {
                Hold(body);
                body.Rest();
            }
        // Also without a loose body: the first cut of a level must find all shapes standing.
        Space.ReadLooks();
        Space.Refresh();
        // Comes after the loop over the bodies, because FollowPlace looks at Loose to decide who
        // gets a fixed body.
        foreach (var proxy in Space.Proxies)
            FollowPlace(proxy);
        foreach (var body in loose)
            body.Loose!.Prepare();
        World.Gravity = Bodies.Gravity.Jitter();
        // The false keeps the step on one thread.
        World.Step(Clock.StepDelta, false);
        foreach (var body in loose)
            body.Loose!.WriteBack();
    }

    static void Release(Body body)
    {
        if (body.Loose != null)
            return;
        var rigid = NewRigid(MotionType.Dynamic);
        body.Loose = new LooseBody(body, rigid);
        loose.Add(body);
    }

    static void Hold(Body body)
    {
        if (body.Loose == null)
            return;
        Retire(body.Loose.Rigid);
        body.Loose = null;
        loose.Remove(body);
    }

    // ---- fixed shapes ----

    static void FollowPlace(Proxy proxy)
    {
        if (proxy.IsSensor || !proxy.Touches || proxy.Body?.Loose != null)
        {
            ReleaseFixed(proxy);
            return;
        }
        if (proxy.Fixed == null)
        {
            proxy.Shape ??= new LooseShape(proxy);
            // Set before it is added, as the shape may still hold its place in a loose body.
            proxy.Shape.Set(Vector3.Zero, Quaternion.Identity);
            proxy.Fixed = NewRigid(MotionType.Static);
            proxy.Fixed.AddShape(proxy.Shape, MassInertiaUpdateMode.Preserve);
        }
        else if (proxy.FixedRevision == proxy.Revision)
            return;
        proxy.FixedRevision = proxy.Revision;
        proxy.Shape!.Set(Vector3.Zero, Quaternion.Identity);
        proxy.Fixed.Orientation = proxy.Rotation.Jitter();
        proxy.Fixed.Position = proxy.Position.Jitter();
    }

    public static void ReleaseFixed(Proxy proxy)
    {
        if (proxy.Fixed == null)
            return;
        Retire(proxy.Fixed);
        proxy.Fixed = null;
    }

    // ---- bodies that are used again ----

    static RigidBody NewRigid(MotionType kind)
    {
        if (!spare.TryPop(out var rigid))
            rigid = World.CreateRigidBody();
        rigid.MotionType = kind;
        return rigid;
    }

    static void Retire(RigidBody rigid)
    {
        // A spare body must be empty and at rest, because NewRigid sets only its kind.
        rigid.ClearShapes(MassInertiaUpdateMode.Preserve);
        if (rigid.MotionType != MotionType.Static)
        {
            rigid.Velocity = default;
            rigid.AngularVelocity = default;
            rigid.MotionType = MotionType.Static;
        }
        spare.Push(rigid);
    }

    [OnReset]
    static void Clear()
    {
        // Spare bodies belong to the world that is thrown away, so they have to go with it.
        world?.Dispose();
        world = null;
        bodies.Clear();
        loose.Clear();
        spare.Clear();
    }
}
