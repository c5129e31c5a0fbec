/*
 * Pairs a getter, a setter and a blend for each value that can be tweened, so that `Change`,
 * `Jump` and `Sway` need to know nothing about entities' or pictures' members. The `Of` helpers
 * choose the blend by type and add an `Offset` for vectors and rotations. Each property is one
 * shared instance, and `Sway` relies on that: it compares properties by reference to find another
 * sway of the same value.
 */
namespace Ashbrand.Engine;

/// <summary>What tweens can change.</summary>
static class Properties
{
    /// <summary>
    /// Not clamped, for eases that overshoot: from 0 to 10, a share of 1.1 gives 11.
    /// </summary>
    static float Between(float from, float to, float share) => from + (to - from) * share;

    static Vector3 Plus(Vector3 rest, Vector3 offset) => rest + offset;

    /// <summary>
    /// The order matters: with `rest` on the left, the angles turn about its own axes, not those of
    /// the space around it.
    /// </summary>
    static Quaternion Plus(Quaternion rest, Vector3 angles) => rest * Entity.RotationOf(angles);

    static Property<Entity, Vector3> Of(Func<Entity, Vector3> get, Action<Entity, Vector3> set) =>
        new(get, set, Vector3.Lerp) { Offset = Plus };

    /// <summary>
    /// `Slerp` takes the shorter way round, so a change from 0 to 270 degrees turns 90 degrees
    /// backwards.
    /// </summary>
    static Property<Entity, Quaternion> Of(
        Func<Entity, Quaternion> get,
        Action<Entity, Quaternion> set
    ) => new(get, set, Quaternion.Slerp) { Offset = Plus };

    /// <summary>
    /// Sets no `Offset`, which `Sway` needs, so single numbers can be changed but not shaken.
    /// </summary>
    static Property<T, float> Of<T>(Func<T, float> get, Action<T, float> set) =>
        new(get, set, Between);

    /// <summary>
    /// Writes all three axes at once, so a tween of this and one of `X` on the same entity
    /// overwrite each other.
    /// </summary>
    public static readonly Property<Entity, Vector3> Position = Of(
        entity => entity.Position,
        (entity, value) => entity.Position = value
    );
    public static readonly Property<Entity, Vector3> LocalPosition = Of(
        entity => entity.LocalPosition,
        (entity, value) => entity.LocalPosition = value
    );
    public static readonly Property<Entity, Vector3> Scale = Of(
        entity => entity.LocalScale,
        (entity, value) => entity.LocalScale = value
    );
    public static readonly Property<Entity, Quaternion> Rotation = Of(
        entity => entity.Rotation,
        (entity, value) => entity.Rotation = value
    );
    public static readonly Property<Entity, Quaternion> LocalRotation = Of(
        entity => entity.LocalRotation,
        (entity, value) => entity.LocalRotation = value
    );

    public static readonly Property<Entity, float> X = Of<Entity>(
        entity => entity.Position.X,
        (entity, value) => entity.SetX(value)
    );
    public static readonly Property<Entity, float> Y = Of<Entity>(
        entity => entity.Position.Y,
        (entity, value) => entity.SetY(value)
    );
    public static readonly Property<Entity, float> Z = Of<Entity>(
        entity => entity.Position.Z,
        (entity, value) => entity.SetZ(value)
    );
    public static readonly Property<Entity, float> LocalX = Of<Entity>(
        entity => entity.LocalPosition.X,
        (entity, value) => entity.SetLocalX(value)
    );
    public static readonly Property<Entity, float> LocalY = Of<Entity>(
        entity => entity.LocalPosition.Y,
        (entity, value) => entity.SetLocalY(value)
    );
    public static readonly Property<Entity, float> LocalZ = Of<Entity>(
        entity => entity.LocalPosition.Z,
        (entity, value) => entity.SetLocalZ(value)
    );
    /// <summary>
    /// The other axes are read afresh at each write, so tweens of `ScaleX`, `ScaleY` and `ScaleZ`
    /// can run side by side on one entity.
    /// </summary>
    public static readonly Property<Entity, float> ScaleX = Of<Entity>(
        entity => entity.LocalScale.X,
        (entity, value) => entity.LocalScale = entity.LocalScale with { X = value }
    );
    public static readonly Property<Entity, float> ScaleY = Of<Entity>(
        entity => entity.LocalScale.Y,
        (entity, value) => entity.LocalScale = entity.LocalScale with { Y = value }
    );
    public static readonly Property<Entity, float> ScaleZ = Of<Entity>(
        entity => entity.LocalScale.Z,
        (entity, value) => entity.LocalScale = entity.LocalScale with { Z = value }
    );

    public static readonly Property<Group, float> GroupOpacity = Of<Group>(
        group => group.Opacity,
        (group, value) => group.Opacity = value
    );
    /// <summary>
    /// Replaces only the alpha; red, green and blue keep what the picture has at that moment.
    /// </summary>
    public static readonly Property<Picture, float> PictureOpacity = Of<Picture>(
        picture => picture.Colour.A,
        (picture, value) => picture.Colour = picture.Colour with { A = value }
    );
    public static readonly Property<Picture, float> PictureFill = Of<Picture>(
        picture => picture.Fill,
        (picture, value) => picture.Fill = value
    );

    // A value that only its listener knows can't be read back: these tweens are told where to begin.

    public static readonly Property<Action<float>, float> AnyNumber = new(
        _ => default,
        (set, value) => set(value),
        Between
    );
    /// <summary>
    /// The same for vectors, where the getter could only answer the zero vector.
    /// </summary>
    public static readonly Property<Action<Vector3>, Vector3> AnyVector = new(
        _ => default,
        (set, value) => set(value),
        Vector3.Lerp
    );
}
