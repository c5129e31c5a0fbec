/*
 * Plays the fall by moving the ball and the gun itself, frame by frame, without physics. Add puts
 * the component on the unit's root with two particle sources that wait. The first frame hooks
 * Begin to the falling event of UnitLocomotion; Begin starts sound and particles and takes the gun
 * off the arm, and from then on OnFrame moves both.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Down into a hole: the ball tumbles away, its hands lose the gun, and dust stays at the edge. The rules
/// stop the unit soon; what is seen goes on.
/// </summary>
public sealed class GunFall : Component
{
    /// <summary>Seconds that the fall is seen before the offer to go on comes.</summary>
    public const float Seconds = .85f;

    // Metres and seconds.
    const float Gravity = 24;
    const float Ahead = 5.5f;
    const float Tumbling = 260;
    static readonly Vector3 lost = new(.5f, 6.5f, 4);
    static readonly Vector3 lostSpin = new(150, 30, -50);

    public Entity? Ball;
    public Particles? Streaks;
    public Particles? Dust;

    UnitLocomotion? unit;
    Entity? gun;
    Vector3 gunSpeed;
    float time;
    bool isFalling;

    public static void Add(Entity root, Entity ball) =>
        root.Add<GunFall>(fall =>
        {
            fall.Ball = ball;
            fall.Streaks = AddStreaks(root);
            fall.Dust = AddDust(root);
        });

    static Particles AddStreaks(Entity root)
    {
        var source = Entity.New("Air", root);
        // The streaks are born 5 below the root and rise past the ball, which makes its fall look
        // faster.
        source.LocalPosition = new Vector3(0, -5, 2.5f);
        return source.Add<Particles>(air =>
        {
            air.PlaysAtStart = false;
            air.Seconds = .8f;
            air.Rate = 34;
            air.Shape = BirthShape.Box;
            air.Extent = new Vector3(1.6f, 1, 1.6f);
            air.Spread = 2;
            air.Speed = new(9, 14);
            air.Life = new(.3f, .55f);
            air.Size = new(.03f, .06f);
            air.Stretch = .12f;
            air.Colours = Gradient.Of(
                (0, Colour.White.Fade(0)),
                (.3f, Colour.White.Fade(.8f)),
                (1, Colour.White.Fade(0))
            );
        });
    }

    static Particles AddDust(Entity root) =>
        Entity
            .New("Dust", root)
            .Add<Particles>(dust =>
            {
                dust.PlaysAtStart = false;
                dust.Seconds = .1f;
                dust.Bursts = [new(0, 14)];
                dust.Sprite = Sprite.Smoke;
                dust.Speed = new(1, 3);
                dust.Drag = 2;
                dust.Size = new(.4f, .8f);
                dust.Life = new(.5f, .9f);
                dust.Gravity = -.6f;
                dust.StartColour = Colour.Of(0xF4F0FF, .75f);
                dust.Sizes = Curve.Of((0, .5f), (1, 1.5f));
            });

    protected override void OnFirstFrame()
    {
        // Kept for OnRemoved, which must unhook the same unit. Without a unit the fall never
        // begins.
        unit = Get<UnitLocomotion>();
        unit?.OnFalling += Begin;
    }

    protected override void OnRemoved() => unit?.OnFalling -= Begin;

    void Begin()
    {
        isFalling = true;
        PlayFx.PlaySfx("SFX_GapFall", HapticPreset.HeavyImpact, changePitch: false);
        if (Ball != null)
        {
            // Taken before the ball first moves, so the dust marks the edge. The streaks take over
            // only x and keep their depth below the root.
            Dust?.Entity.Position = Ball.Position;
            Streaks?.Entity.SetX(Ball.Position.X);
        }
        Dust?.Play();
        Streaks?.Play();
        gun = PlayerManager.Instance?.ThrowerWeaponBuilder?.Entity;
        // Off the arm and under the level, the gun no longer follows the unit and can fly its own
        // way.
        gun?.SetParent(Singleton.Get<Level>()?.Entity);
        gunSpeed = lost;
    }

    protected override void OnFrame()
    {
        if (!isFalling || Ball == null)
            return;
        float seconds = Clock.Delta;
        time += seconds;
        // The speed down grows with time while the speed ahead stays the same. After .85 seconds
        // the ball is about 8.7 down and 4.7 ahead.
        Ball.LocalPosition += new Vector3(0, -Gravity * time, Ahead) * seconds;
        Ball.Turn(Vector3.UnitX, Tumbling * seconds);
        // Without a gun, or once it has been removed, the ball falls on alone.
        if (!gun.IsAlive())
            return;
        // At 24 * .6 = 14.4 the gun falls more slowly than the ball: thrown up at 6.5, it turns
        // after about .45 seconds, nearly 1.5 higher.
        gunSpeed.Y -= Gravity * .6f * seconds;
        gun.Position += gunSpeed * seconds;
        gun.LocalAngles += lostSpin * seconds;
    }
}
