using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Battle;

/// <summary>
/// A posture at a time. `Ease` is the way to it, `Ahead` how far the whole body has stepped towards the
/// foe, `Facing` how far it is turned away from him to the viewer, in degrees.
/// </summary>
readonly record struct Key(
    float At,
    Pose Pose,
    Ease Ease = Ease.InOutQuad,
    float Ahead = 0,
    float Facing = Key.Open
)
{
    /// <summary>Half turned: one fighter is seen from the front and fights to the side.</summary>
    public const float Open = 32;
}

/// <summary>
/// Turns a row of postures into a motion. Postures blend by their bends, which no row of angles could
/// follow, so the way between them is written down in small steps.
/// </summary>
sealed class PoseTrack(FighterBody body, Key[] keys)
{
    const float Step = 1 / 30f;

    /// <summary>The entity that carries the body towards the foe.</summary>
    public const string Way = "Way";

    /// <summary>The entity that turns the body.</summary>
    public const string Turn = "Turn";

    public Motion ToMotion(float length, bool loops)
    {
        var motion = new Motion { Length = length, Loops = loops };
        var times = Times(length);
        foreach (var joint in Enum.GetValues<Joint>())
            motion.Turn($"{joint}", Angles(joint, times));
        motion.Move($"{Joint.Hips}", Places(times, PlaceOfHips));
        motion.Move(Way, Places(times, time => new Vector3(0, 0, At(time).Ahead)));
        motion.Turn(
            Turn,
            Places(times, time => new Vector3(0, FacingOf(body, At(time).Facing), 0))
        );
        return motion;
    }

    /// <summary>The angle between the way to the foe and the figure, which looks back when unturned.</summary>
    public static float FacingOf(FighterBody body, float facing) => 180 + body.Side * facing;

    static float[] Times(float length)
    {
        int steps = Math.Max(1, (int)MathF.Ceiling(length / Step));
        return [.. Enumerable.Range(0, steps + 1).Select(step => length * step / steps)];
    }

    static (float, float, float, float)[] Places(float[] times, Func<float, Vector3> find) =>
        [
            .. times.Select(time =>
            {
                var place = find(time);
                return (time, place.X, place.Y, place.Z);
            }),
        ];

    Vector3 PlaceOfHips(float time) => Skeleton.HipsPlace(body.Plan, At(time).Pose).InGame();

    Key At(float time)
    {
        int next = Array.FindIndex(keys, key => key.At > time);
        if (next < 0)
            return keys[^1];
        if (next == 0)
            return keys[0];
        var (from, to) = (keys[next - 1], keys[next]);
        float share = to.Ease.At((time - from.At) / (to.At - from.At));
        return new Key(
            time,
            Pose.Between(from.Pose, to.Pose, share),
            to.Ease,
            Mix.Of(from.Ahead, to.Ahead, share),
            Mix.Of(from.Facing, to.Facing, share)
        );
    }

    /// <summary>
    /// Each turn has two rows of angles, and each angle comes again after a full circle. The one next to
    /// the last is taken, so that nothing whirls between two steps.
    /// </summary>
    (float, float, float, float)[] Angles(Joint joint, float[] times)
    {
        var all = new (float, float, float, float)[times.Length];
        var last = Vector3.Zero;
        for (int i = 0; i < times.Length; i++)
        {
            var angles = Entity.AnglesOf(At(times[i]).Pose.RotationOf(joint));
            var one = Near(angles, last);
            var other = Near(new Vector3(180 - angles.X, angles.Y + 180, angles.Z + 180), last);
            last =
                Vector3.DistanceSquared(one, last) <= Vector3.DistanceSquared(other, last)
                    ? one
                    : other;
            all[i] = (times[i], last.X, last.Y, last.Z);
        }
        return all;
    }

    static Vector3 Near(Vector3 angles, Vector3 last) =>
        new(Near(angles.X, last.X), Near(angles.Y, last.Y), Near(angles.Z, last.Z));

    static float Near(float angle, float last) => angle + 360 * MathF.Round((last - angle) / 360);
}
