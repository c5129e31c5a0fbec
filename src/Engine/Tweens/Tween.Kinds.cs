/*
 * Builds the ready-made tweens. Each factory pairs a target with an entry of `Properties` and
 * hands both to a `Change`, `Jump` or `Sway`; `Delay` takes only an action. The base constructor
 * adds the new tween to `Tweens` at once, so nobody has to start it: the next `Tweens.Run` of its
 * phase moves it. Words such as `With`, `On` or `After` are therefore chained right onto the
 * returned tween, before that run comes. While `StopAll` is at work the constructor is refused,
 * and the tween comes back with `IsRunning` false.
 */
namespace Ashbrand.Engine;

public abstract partial class Tween
{
    // ---- any value ----

    public static Tween Value(float from, float to, float seconds, Action<float> set) =>
        new Change<Action<float>, float>(set, Properties.AnyNumber, from, to, seconds);

    /// <summary>
    /// The setter stands where the other kinds have their target, and the start is given here
    /// instead of being read at the first update. The types of `from` and `to` choose between this
    /// overload and the one for numbers.
    /// </summary>
    public static Tween Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set) =>
        new Change<Action<Vector3>, Vector3>(set, Properties.AnyVector, from, to, seconds);

    // ---- places ----

    public static Tween Move(Entity entity, Vector3 to, float seconds) =>
        new Change<Entity, Vector3>(entity, Properties.Position, to, seconds);

    /// <summary>
    /// Writes `LocalPosition` where `Move` writes `Position`, so `to` must be given in the space of
    /// that property.
    /// </summary>
    public static Tween MoveLocal(Entity entity, Vector3 to, float seconds) =>
        new Change<Entity, Vector3>(entity, Properties.LocalPosition, to, seconds);

    // One axis alone never writes the others.

    public static Tween MoveX(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.X, to, seconds);

    /// <summary>
    /// As each axis is a property of its own, `MoveX` over 1 s and `MoveY` over 2 s can run on one
    /// entity together, each with its own ease.
    /// </summary>
    public static Tween MoveY(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.Y, to, seconds);

    public static Tween MoveZ(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.Z, to, seconds);

    /// <summary>
    /// The three local axes pair with `MoveLocal` as the three above pair with `Move`; `to` is a
    /// value of the local property.
    /// </summary>
    public static Tween MoveLocalX(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.LocalX, to, seconds);

    public static Tween MoveLocalY(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.LocalY, to, seconds);

    public static Tween MoveLocalZ(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.LocalZ, to, seconds);

    public static Tween Scale(Entity entity, Vector3 to, float seconds) =>
        new Change<Entity, Vector3>(entity, Properties.Scale, to, seconds);

    /// <summary>
    /// `new Vector3(to)` fills all three axes, so 2 ends at (2, 2, 2) whatever the proportions were
    /// before. Use the vector overload to end with unequal axes.
    /// </summary>
    public static Tween Scale(Entity entity, float to, float seconds) =>
        Scale(entity, new Vector3(to), seconds);

    public static Tween ScaleX(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.ScaleX, to, seconds);

    public static Tween ScaleY(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.ScaleY, to, seconds);

    public static Tween ScaleZ(Entity entity, float to, float seconds) =>
        new Change<Entity, float>(entity, Properties.ScaleZ, to, seconds);

    /// <summary>The shorter way.</summary>
    public static Tween Turn(Entity entity, Vector3 toAngles, float seconds) =>
        new Change<Entity, Quaternion>(
            entity,
            Properties.Rotation,
            Entity.RotationOf(toAngles),
            seconds
        );

    /// <summary>The shorter way.</summary>
    public static Tween TurnLocal(Entity entity, Vector3 toAngles, float seconds) =>
        new Change<Entity, Quaternion>(
            entity,
            Properties.LocalRotation,
            Entity.RotationOf(toAngles),
            seconds
        );

    // ---- the interface ----

    public static Tween Fade(Group group, float to, float seconds) =>
        new Change<Group, float>(group, Properties.GroupOpacity, to, seconds);

    /// <summary>
    /// The type of the first argument picks the overload: a picture changes `PictureOpacity`, a
    /// group `GroupOpacity`.
    /// </summary>
    public static Tween Fade(Picture picture, float to, float seconds) =>
        new Change<Picture, float>(picture, Properties.PictureOpacity, to, seconds);

    /// <summary>
    /// `to` is handed on as it is; nothing here holds it within a range.
    /// </summary>
    public static Tween Fill(Picture picture, float to, float seconds) =>
        new Change<Picture, float>(picture, Properties.PictureFill, to, seconds);

    // ---- jumps ----

    /// <summary>The straight way with equal arcs on top.</summary>
    public static Tween Jump(Entity entity, Vector3 end, float height, int hops, float seconds) =>
        new Jump(entity, Properties.Position, end, height, hops, seconds);

    /// <summary>
    /// The same jump as above on `LocalPosition`, so `end` belongs to that space; `height` and
    /// `hops` go on unchecked.
    /// </summary>
    public static Tween JumpLocal(
        Entity entity,
        Vector3 end,
        float height,
        int hops,
        float seconds
    ) => new Jump(entity, Properties.LocalPosition, end, height, hops, seconds);

    // ---- around a rest value, which they always return to ----

    public static Tween PunchScale(
        Entity entity,
        Vector3 vector,
        float seconds,
        int swings = 10,
        float elasticity = 1
    ) =>
        new Sway<Vector3>(entity, Properties.Scale, new Punch(vector, swings, elasticity), seconds);

    /// <summary>
    /// Shares the `Punch` recipe with `PunchScale`, but sways a `Quaternion`, so the vector is
    /// taken as angles. Left out, the last two arguments mean 10 swings and an elasticity of 1.
    /// </summary>
    public static Tween PunchAngles(
        Entity entity,
        Vector3 vector,
        float seconds,
        int swings = 10,
        float elasticity = 1
    ) =>
        new Sway<Quaternion>(
            entity,
            Properties.LocalRotation,
            new Punch(vector, swings, elasticity),
            seconds
        );

    /// <summary>
    /// In the shakes `seconds` comes before the vector, in the punches after it. The three shakes
    /// build the same `Shake` from the same defaults and differ only in the property they sway.
    /// </summary>
    public static Tween ShakePosition(
        Entity entity,
        float seconds,
        Vector3 strength,
        int swings = 10,
        float randomness = 90,
        bool fading = true
    ) =>
        new Sway<Vector3>(
            entity,
            Properties.LocalPosition,
            new Shake(strength, swings, randomness, fading),
            seconds
        );

    /// <summary>
    /// Sways the property that `TurnLocal` and `PunchAngles` write too. Tweens of one phase run in
    /// the order they were made, so when two of them share a property, the later one has the last
    /// word in a frame.
    /// </summary>
    public static Tween ShakeAngles(
        Entity entity,
        float seconds,
        Vector3 strength,
        int swings = 10,
        float randomness = 90,
        bool fading = true
    ) =>
        new Sway<Quaternion>(
            entity,
            Properties.LocalRotation,
            new Shake(strength, swings, randomness, fading),
            seconds
        );

    /// <summary>
    /// Shares `Scale` with `PunchScale` and both `Scale` factories, so the order of making counts
    /// here as well.
    /// </summary>
    public static Tween ShakeScale(
        Entity entity,
        float seconds,
        Vector3 strength,
        int swings = 10,
        float randomness = 90,
        bool fading = true
    ) =>
        new Sway<Vector3>(
            entity,
            Properties.Scale,
            new Shake(strength, swings, randomness, fading),
            seconds
        );

    // ---- all of them ----

    /// <summary>
    /// Delays run on real time unless told otherwise. Even one of 0 s never fires inside this call.
    /// </summary>
    public static Tween Delay(float seconds, Action action) => new Delay(seconds, action);

    /// <summary>Stops everything, delays too, without `Done`.</summary>
    public static void StopAll() => Tweens.StopAll();

    /// <summary>A hint, never a limit.</summary>
    public static void Reserve(int tweens, int sequences) => Tweens.Reserve(tweens + sequences);
}
