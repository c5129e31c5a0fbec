using System.Runtime.InteropServices;

namespace Ashbrand.Engine;

/// <summary>
/// Left-handed: +x right, +y up, +z forward. Angles are degrees, turned about z, then x, then y.
/// What is stored is the place relative to the parent.
/// </summary>
public sealed partial class Entity
{
    const float AngleOfNothing = .001f;

    Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    bool isStale = true;

    /// <summary>Changes whenever the place in the world may have changed: its own or an ancestor's.</summary>
    internal int PlaceStamp { get; private set; }

    /// <summary>The first of its colliders that are shown; they hear when it moves.</summary>
    internal Proxy? FirstProxy { get; set; }

    // ---- relative to the parent ----

    public Vector3 LocalPosition
    {
        get => position;
        set
        {
            position = value;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            rotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            scale = value;
            Moved();
        }
    }

    public Vector3 LocalAngles
    {
        get => AnglesOf(rotation);
        set => LocalRotation = RotationOf(value);
    }

    // ---- in the world ----

    public Vector3 Position
    {
        get
        {
            // What stands where its parent stands needs no place of its own worked out.
            var entity = this;
            while (entity is { isStale: true, Parent: { } parent } && entity.position == default)
                entity = parent;
            return entity.Parent == null ? entity.position : entity.World.Translation;
        }
        set => LocalPosition = Parent == null ? value : Parent.PointInside(value);
    }

    public Quaternion Rotation
    {
        get
        {
            var total = rotation;
            for (var entity = Parent; entity != null; entity = entity.Parent)
                total = entity.rotation * total;
            return total;
        }
        set =>
            LocalRotation =
                Parent == null
                    ? value
                    : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Angles
    {
        get => AnglesOf(Rotation);
        set => Rotation = RotationOf(value);
    }

    /// <summary>Size in the world; it can only be read.</summary>
    public Vector3 Size
    {
        get
        {
            ref readonly var matrix = ref World;
            return new Vector3(
                new Vector3(matrix.M11, matrix.M12, matrix.M13).Length(),
                new Vector3(matrix.M21, matrix.M22, matrix.M23).Length(),
                new Vector3(matrix.M31, matrix.M32, matrix.M33).Length()
            );
        }
    }

    /// <summary>From the entity's own space into the world.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            if (isStale)
            {
                world = WorldMatrix;
                isStale = false;
            }
            return ref world;
        }
    }

    /// <summary>Most things are only moved against their parent, which is quickly told.</summary>
    Matrix4x4 WorldMatrix
    {
        get
        {
            if (Parent == null)
                return LocalMatrix;
            if (!rotation.IsIdentity || scale != Vector3.One)
                return LocalMatrix * Parent.World;
            var matrix = Parent.World;
            matrix.Translation = Vector3.Transform(position, matrix);
            return matrix;
        }
    }

    Matrix4x4 LocalMatrix
    {
        get
        {
            var matrix = Matrix4x4.CreateFromQuaternion(rotation);
            matrix.M11 *= scale.X;
            matrix.M12 *= scale.X;
            matrix.M13 *= scale.X;
            matrix.M21 *= scale.Y;
            matrix.M22 *= scale.Y;
            matrix.M23 *= scale.Y;
            matrix.M31 *= scale.Z;
            matrix.M32 *= scale.Z;
            matrix.M33 *= scale.Z;
            matrix.Translation = position;
            return matrix;
        }
    }

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    /// <summary>A point of the world as the entity sees it.</summary>
    public Vector3 PointInside(Vector3 point)
    {
        // Many things lie below one that only keeps them together.
        if (World.IsIdentity)
            return point;
        return Matrix4x4.Invert(World, out var inverse)
            ? Vector3.Transform(point, inverse)
            : Vector3.Zero;
    }

    /// <summary>A point of the entity's own space in the world.</summary>
    public Vector3 PointOutside(Vector3 point) => Vector3.Transform(point, World);

    public void SetPlace(Vector3 position, Quaternion rotation)
    {
        Position = position;
        Rotation = rotation;
    }

    /// <summary>Moves along a way of the world.</summary>
    public void Move(Vector3 way) => Position += way;

    /// <summary>Moves along a way of its own.</summary>
    public void MoveInside(Vector3 way) => Position += Vector3.Transform(way, Rotation);

    /// <summary>Turns about an axis of its own.</summary>
    public void Turn(Vector3 axis, float degrees) =>
        LocalRotation = Quaternion.Normalize(
            rotation * Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180)
        );

    /// <summary>Marks a jump, here and below: the way to this place touches nothing.</summary>
    public void ForgetWay() => Space.ForgetWay(this);

    public void LookAt(Vector3 point) => LookAt(point, Vector3.UnitY);

    public void LookAt(Vector3 point, Vector3 up)
    {
        var way = Mix.Direction(point - Position);
        if (way != Vector3.Zero)
            Rotation = RotationTowards(way, up);
    }

    // ---- one axis alone; the others stay ----

    public void SetX(float x) => Position = Position with { X = x };

    public void SetY(float y) => Position = Position with { Y = y };

    public void SetZ(float z) => Position = Position with { Z = z };

    public void SetLocalX(float x) => LocalPosition = position with { X = x };

    public void SetLocalY(float y) => LocalPosition = position with { Y = y };

    public void SetLocalZ(float z) => LocalPosition = position with { Z = z };

    // ---- angles ----

    public static Quaternion RotationOf(Vector3 angles)
    {
        var turns = angles * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(turns.Y, turns.X, turns.Z);
    }

    public static Quaternion RotationOf(float x, float y, float z) =>
        RotationOf(new Vector3(x, y, z));

    /// <summary>
    /// Degrees from 0 to 360. What is a hair beside 0 reads exactly 0: some turns end only there.
    /// </summary>
    public static Vector3 AnglesOf(Quaternion turn)
    {
        float sine = Math.Clamp(2 * (turn.W * turn.X - turn.Y * turn.Z), -1, 1);
        if (MathF.Abs(sine) > .99999f)
        {
            // Straight up or down: only one of the two other turns can be told.
            float yaw = 2 * MathF.Atan2(turn.Y, turn.W);
            return new Vector3(Degrees(MathF.Asin(sine)), Degrees(yaw), 0);
        }
        return new Vector3(
            Degrees(MathF.Asin(sine)),
            Degrees(
                MathF.Atan2(
                    2 * (turn.W * turn.Y + turn.X * turn.Z),
                    1 - 2 * (turn.X * turn.X + turn.Y * turn.Y)
                )
            ),
            Degrees(
                MathF.Atan2(
                    2 * (turn.W * turn.Z + turn.X * turn.Y),
                    1 - 2 * (turn.X * turn.X + turn.Z * turn.Z)
                )
            )
        );
    }

    static float Degrees(float radians)
    {
        float degrees = radians * 180 / MathF.PI;
        if (degrees < 0)
            degrees += 360;
        return degrees is < AngleOfNothing or > 360 - AngleOfNothing ? 0 : degrees;
    }

    public static Quaternion RotationTowards(Vector3 forward, Vector3 up)
    {
        forward = Mix.Direction(forward);
        if (forward == Vector3.Zero)
            return Quaternion.Identity;
        var right = Mix.Direction(Vector3.Cross(up, forward));
        if (right == Vector3.Zero)
            right = Mix.Direction(Vector3.Cross(Vector3.UnitZ, forward));
        if (right == Vector3.Zero)
            right = Vector3.UnitX;
        up = Vector3.Cross(forward, right);
        var axes = Matrix4x4.Identity;
        axes.M11 = right.X;
        axes.M12 = right.Y;
        axes.M13 = right.Z;
        axes.M21 = up.X;
        axes.M22 = up.Y;
        axes.M23 = up.Z;
        axes.M31 = forward.X;
        axes.M32 = forward.Y;
        axes.M33 = forward.Z;
        return Quaternion.CreateFromRotationMatrix(axes);
    }

    // ---- keeping the world place under a new parent ----

    readonly record struct PlaceInWorld(Vector3 Position, Quaternion Rotation, Vector3 Size);

    PlaceInWorld WorldPlace() => new(Position, Rotation, Size);

    void SetWorldPlace(PlaceInWorld place)
    {
        var signs = new Vector3(
            MathF.CopySign(1, scale.X),
            MathF.CopySign(1, scale.Y),
            MathF.CopySign(1, scale.Z)
        );
        var around = Parent?.Size ?? Vector3.One;
        scale =
            signs
            * new Vector3(
                Share(place.Size.X, around.X),
                Share(place.Size.Y, around.Y),
                Share(place.Size.Z, around.Z)
            );
        SetPlace(place.Position, place.Rotation);
    }

    static float Share(float size, float whole) => whole > 0 ? size / whole : 1;

    /// <summary>
    /// Everything below is stale with it: below a stale entity nothing is ever fresh, so the walk
    /// may stop at one that is stale already.
    /// </summary>
    void Moved()
    {
        if (isStale)
            return;
        isStale = true;
        PlaceStamp++;
        if (FirstProxy != null)
            Space.NoteMoved(this);
        foreach (var child in CollectionsMarshal.AsSpan(children))
            child.Moved();
    }
}
