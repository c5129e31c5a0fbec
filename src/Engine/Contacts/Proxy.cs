using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// <summary>A collider as the space knows it: measured in the world, around the middle of its form.</summary>
sealed class Proxy(Collider collider) : IDynamicTreeProxy, IUpdatableBoundingBox
{
    /// <summary>A longer way is a jump that touches nothing in between.</summary>
    const float LongestWay = 8;

    /// <summary>What a collider's own fields say, to notice when they change.</summary>
    readonly record struct Look(
        Vector3 Centre,
        Vector3 Size,
        Vector3[]? Points,
        bool IsSensor,
        bool Touches,
        int Layer
    )
    {
        /// <summary>Asked of every collider in every step, so the points are not looked into.</summary>
        public bool Equals(Look other) =>
            Centre == other.Centre
            && Size == other.Size
            && ReferenceEquals(Points, other.Points)
            && IsSensor == other.IsSensor
            && Touches == other.Touches
            && Layer == other.Layer;

        public override int GetHashCode() => HashCode.Combine(Centre, Size, Layer);
    }

    Look look;
    Renderer? renderer;
    HullForms? hull;

    public readonly Collider Collider = collider;
    public Entity Entity => Collider.Entity;
    public Body? Body { get; private set; }

    public Form Form { get; private set; }

    /// <summary>What loose bodies collide with.</summary>
    public Form RoughForm => Collider.Shape is Hull ? hull!.Rough : Form;
    public Vector3 Position { get; private set; }
    public Quaternion Rotation { get; private set; }
    public JBoundingBox WorldBoundingBox { get; private set; }

    public bool IsSensor => look.IsSensor;
    public int Layer => look.Layer;
    public bool Touches => look.Touches;

    /// <summary>Lower ids come first everywhere; colliders of one entity in order of creation.</summary>
    public long Order { get; private set; }

    /// <summary>Counts how often it was shown: who was hidden meanwhile begins anew.</summary>
    public int Life { get; private set; }
    public bool IsIn { get; private set; }

    /// <summary>Counts the changes of its place or form.</summary>
    public int Revision { get; private set; }

    /// <summary>Counts the changes of what its own fields say.</summary>
    public int LookRevision { get; private set; }

    /// <summary>Its place must be read again.</summary>
    public bool IsStale { get; set; }

    /// <summary>Its pairs must be tested again.</summary>
    public bool HasMoved { get; set; }
    public long MovedIn { get; set; }

    /// <summary>What the components around it listen to.</summary>
    public ContactCalls Hears { get; private set; }

    /// <summary>Two that fly have nothing to tell each other.</summary>
    public bool MayFly => Collider.Swept && Hears == ContactCalls.None;

    /// <summary>Where the space keeps it.</summary>
    public bool IsFlying { get; set; }

    /// <summary>In the list of all.</summary>
    public int Index { get; set; }
    public Proxy? NextOfEntity { get; set; }

    public void Enter()
    {
        IsIn = true;
        Life++;
        KnowsWay = false;
        Order = (long)Entity.Id << 32 | (uint)Collider.CreationNumber;
    }

    public void Leave()
    {
        IsIn = false;
        Body?.Proxies.Remove(this);
        Body = null;
        LooseWorld.ReleaseFixed(this);
    }

    // ---- measuring ----

    public bool LooksDifferent() => ReadLook() != look;

    public void Measure()
    {
        FindBody();
        var now = ReadLook();
        if (now != look)
            LookRevision++;
        look = now;
        Hears = ContactCallsOf.Entity(Entity);
        if (Body != null && Body.Entity != Entity)
            Hears |= ContactCallsOf.Entity(Body.Entity);

        var size = Entity.Size;
        var middle = look.Centre;
        if (look.Points is { } points)
        {
            hull ??= new HullForms();
            hull.Measure(points, size);
            middle += hull.Middle;
        }
        var form = Collider.Shape switch
        {
            Hull => hull!.Exact,
            Ball => Form.Ball(look.Size.X * MathF.Max(size.X, MathF.Max(size.Y, size.Z))),
            Capsule => MeasureCapsule(size),
            _ => Form.Box(look.Size * size),
        };
        Place(form, Entity.PointOutside(middle), Entity.Rotation);
    }

    /// <summary>What is no number would spoil the whole tree, so the collider stays where it was.</summary>
    void Place(in Form form, Vector3 position, Quaternion rotation)
    {
        float sum = Vector3.Dot(position + form.Half, Vector3.One) + form.Radius;
        if (!float.IsFinite(sum * rotation.Length()))
        {
            Log.Error($"{Collider} has no place: {position}, {form.Half}, {rotation}");
            return;
        }
        Form = form;
        Position = position;
        Rotation = rotation;
        UpdateWorldBoundingBox(0);
        Revision++;
    }

    void FindBody()
    {
        var body = Collider.Body;
        if (body == Body)
            return;
        Body?.Proxies.Remove(this);
        Body = body;
        body?.Proxies.Add(this);
    }

    Form MeasureCapsule(Vector3 size)
    {
        float radius = look.Size.X * MathF.Max(size.X, size.Z);
        return new(new(0, MathF.Max(look.Size.Y * size.Y / 2 - radius, 0), 0), radius);
    }

    Look ReadLook()
    {
        var centre = Collider.Centre;
        var size = default(Vector3);
        Vector3[]? points = null;
        switch (Collider.Shape)
        {
            case Box box when box.Size != Vector3.Zero:
                size = box.Size;
                break;
            case Box:
                renderer ??= Entity.Get<Renderer>();
                var mesh = renderer?.Mesh;
                size = mesh == null ? Vector3.One : mesh.Max - mesh.Min;
                centre += mesh == null ? default : (mesh.Max + mesh.Min) / 2;
                break;
            case Ball ball:
                size = new(MathF.Abs(ball.Radius), 0, 0);
                break;
            case Capsule capsule:
                size = new(MathF.Abs(capsule.Radius), MathF.Abs(capsule.Height), 0);
                break;
            case Hull hull:
                points = hull.Points;
                break;
        }
        bool touches = Body?.Touches ?? true;
        return new(centre, size, points, Collider.IsSensor, touches, Entity.Layer);
    }

    public void UpdateWorldBoundingBox(float dt)
    {
        var extent = Form.Extent(Rotation);
        WorldBoundingBox = new((Position - extent).Jitter(), (Position + extent).Jitter());
    }

    /// <summary>Whether it reaches into a box, at its place or anywhere on a way to it.</summary>
    public bool IsWithin(Vector3 min, Vector3 max, Vector3 way)
    {
        var low = WorldBoundingBox.Min.Plain();
        var high = WorldBoundingBox.Max.Plain();
        return Vector3.LessThanOrEqualAll(Vector3.Min(low, low - way), max)
            && Vector3.GreaterThanOrEqualAll(Vector3.Max(high, high - way), min);
    }

    // ---- the way since the last pass ----

    public bool KnowsWay { get; private set; }
    public Vector3 LastPosition { get; private set; }
    public Quaternion LastRotation { get; private set; }
    public Vector3 Way => KnowsWay ? Position - LastPosition : default;

    public bool IsSweeping { get; private set; }

    /// <summary>From here on its way counts.</summary>
    public void BeginWay()
    {
        LastPosition = Position;
        LastRotation = Rotation;
        KnowsWay = true;
    }

    public void ForgetWay() => KnowsWay = false;

    /// <summary>What jumped has no way.</summary>
    public void JudgeWay()
    {
        if (!KnowsWay || Way.LengthSquared() > LongestWay * LongestWay)
            BeginWay();
        IsSweeping = Collider.Swept && (Way != Vector3.Zero || Rotation != LastRotation);
    }

    // ---- in the world of loose bodies ----

    public LooseShape? Shape { get; set; }

    /// <summary>Holds loose bodies up while its own body is not one of them.</summary>
    public RigidBody? Fixed { get; set; }
    public int FixedRevision { get; set; }

    // ---- what the tree keeps here ----

    public int NodePtr { get; set; }
    public JVector Velocity => default;
    int IPartitionedSetIndex.SetIndex { get; set; } = -1;
}
