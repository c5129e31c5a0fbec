using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Tools;

/// Plays the run with one finger, as a careful player does: after the next target, through the better
/// gate, round what only hurts. Ask him before each frame.
sealed class Steersman
{
    /// Interface units that move the hand by a metre.
    const float UnitsPerMetre = 200;
    const float Middle = 540;

    /// Of the finger in a frame.
    const float Pace = 26;

    /// How far ahead he looks, and how near things are already lost to him.
    const float Sight = 9;
    const float Nearest = .6f;

    /// The blade is beside the hand, and half its stroke wide.
    const float BladeAside = .1f;
    const float Berth = 1.15f;
    const int FramesBetweenLooks = 6;

    readonly List<SliceTargetBase> targets = [];
    readonly List<SkillDoor> gates = [];
    readonly List<SharpenerObject> wheels = [];
    int frame;
    float finger = Middle;

    /// The finger rests until the run can begin.
    public float SecondsBeforeTouch { get; init; } = 1;

    public void Steer()
    {
        frame++;
        if (Singleton.Get<Player>() is not { } player || frame < SecondsBeforeTouch * 60)
            return;
        if (frame % FramesBetweenLooks == 0)
            LookAhead();
        float wanted = Middle + (WayAt(player.Entity.Position) - BladeAside) * UnitsPerMetre;
        finger += Math.Clamp(wanted - finger, -Pace, Pace);
        Pointer.Feed(0, new Vector2(Math.Clamp(finger, 40, 1040), 560), true);
    }

    public void LetGo() => Pointer.Feed(0, new Vector2(finger, 560), false);

    void LookAhead()
    {
        targets.Clear();
        gates.Clear();
        wheels.Clear();
        if (Singleton.Get<SectorManager>()?.CurrentSector is not { } sector || !sector.IsAlive())
            return;
        targets.AddRange(sector.Entity.AllBelow<SliceTargetBase>());
        gates.AddRange(sector.Entity.AllBelow<SkillDoor>());
        wheels.AddRange(sector.Entity.AllBelow<SharpenerObject>());
    }

    float WayAt(Vector3 place)
    {
        foreach (var gate in gates)
            if (gate.IsAlive() && gate.IsPositive && IsAhead(gate.Entity, place, Sight))
                return gate.Entity.Position.X;
        foreach (var wheel in wheels)
            if (wheel.IsAlive() && IsAhead(wheel.Entity, place, Sight / 2))
                return wheel.Entity.Position.X;
        float way = place.X;
        float nearest = Sight;
        foreach (var target in targets)
            if (IsWorthIt(target) && IsAhead(target.Entity, place, nearest))
            {
                nearest = target.Entity.Position.Z - place.Z;
                way = target.Entity.Position.X;
            }
        foreach (var target in targets)
            if (target.IsAlive() && target.isSolid && IsAhead(target.Entity, place, Sight / 3))
                way = RoundIt(way, target.Entity.Position.X);
        return way;
    }

    static bool IsWorthIt(SliceTargetBase target) =>
        target.IsAlive() && !target.IsKilled && !target.isSolid;

    static bool IsAhead(Entity thing, Vector3 place, float reach)
    {
        var way = thing.Position - place;
        return way.Z > Nearest && way.Z < reach && MathF.Abs(way.Y) < 4;
    }

    static float RoundIt(float way, float post)
    {
        if (MathF.Abs(way - post) >= Berth)
            return way;
        float side = way == post ? -MathF.Sign(post) : MathF.Sign(way - post);
        float aside = post + side * Berth;
        return MathF.Abs(aside) <= 2.2f ? aside : post - side * Berth;
    }
}
