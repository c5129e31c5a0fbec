using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A target that a boss throws: it rolls towards the player, from one side of the road to the other, or hops
/// onto a place and waits there. A blow stops it.
/// </summary>
public sealed class ThrowerBossBullet : Component
{
    const float SecondsInHand = .1f;

    /// <summary>Of its middle above the road.</summary>
    const float RollingHeight = .5f;
    const float PopHeight = 1;
    const float PopSeconds = .35f;

    // So far to the side it swings.
    const float LeastSwing = .75f;
    const float MostSwing = 1.26f;

    /// <summary>Behind the run it ends by itself.</summary>
    const float Passed = 5;
    const float SecondsPassed = 3;

    public SliceTargetBase sliceTargetBase = null!;

    /// <summary>How it rolls.</summary>
    public Rotator? mRotator;

    /// <summary>Seconds from one side to the other, or to its place.</summary>
    public float moveDuration = 3;

    /// <summary>Seconds by which it lags behind on its way to a side.</summary>
    public float smoothTime = .01f;
    public float speed = 5;

    // On the way to its place.
    public float jumpPower = 1;
    public int numOfJump = 3;

    public Listeners<ThrowerBossBullet> OnKill = new();

    InfiniteMainTarget? run;
    bool waitsOnPlace;
    bool isStarted;
    bool canMove = true;
    bool isDead;
    float swingSpeed;
    Tween? start;
    Tween? swing;
    Tween? jump;
    Tween? removal;

    protected override void OnSwitchedOff()
    {
        removal.Finish();
        StopMoves();
    }

    void StopMoves()
    {
        start.Stop();
        swing.Stop();
        jump.Stop();
    }

    /// <summary>It rolls.</summary>
    public void Initialize() => StartAfter(Roll);

    /// <summary>It waits on that place.</summary>
    public void InitializeStaticPoint(Entity target)
    {
        waitsOnPlace = true;
        StartAfter(() => JumpTo(target));
    }

    void StartAfter(Action move)
    {
        sliceTargetBase.onKilledEvent.Add(Death);
        sliceTargetBase.onSwordHitEvent.Add(Hit);
        start = Tween.Delay(
            SecondsInHand,
            () =>
            {
                Entity.MoveToLevel();
                isStarted = true;
                move();
            }
        );
    }

    void Roll()
    {
        run = Singleton.Get<InfiniteMainTarget>();
        mRotator?.StartRotate(false);
        float side = Dice.Int(0, 2) == 0 ? 1 : -1;
        MoveX(side * Dice.Float(LeastSwing, MostSwing));
    }

    void JumpTo(Entity place)
    {
        Entity.Rotation = Quaternion.Identity;
        jump = Tween.Jump(Entity, place.Position, jumpPower, numOfJump, moveDuration);
    }

    /// <summary>To that side, and then on and on from side to side.</summary>
    public void MoveX(float targetX) =>
        swing = Tween
            .Value(0, 1, moveDuration, _ => SwingTowards(targetX))
            .WhenDone(() => MoveX(-targetX));

    /// <summary>Like a damped spring that never swings past its end.</summary>
    void SwingTowards(float x)
    {
        float pull = 2 / MathF.Max(smoothTime, .0001f);
        float kept = MathF.Exp(-pull * Clock.Delta);
        float way = Entity.Position.X - x;
        float change = (swingSpeed + pull * way) * Clock.Delta;
        swingSpeed = (swingSpeed - pull * change) * kept;
        Entity.SetX(x + (way + change) * kept);
    }

    protected override void OnFrame()
    {
        if (!isStarted || waitsOnPlace || isDead)
            return;
        if (run.IsAlive() && run.Entity.Position.Z - Entity.Position.Z > Passed)
        {
            canMove = false;
            Death();
            removal = Tween.Delay(SecondsPassed, () => Entity.RemoveAfter(SecondsPassed));
        }
        else if (canMove)
            RollOn();
    }

    void RollOn()
    {
        float sinking = (RollingHeight - Entity.Position.Y) * Math.Clamp(Clock.Delta, 0, 1);
        Entity.Move(new Vector3(0, sinking, -speed * Clock.Delta));
    }

    public void Hit()
    {
        isStarted = true;
        canMove = false;
        StopMoves();
        if (waitsOnPlace)
            jump = Tween.MoveY(Entity, PopHeight, PopSeconds);
        else
            mRotator?.StopRotate(false);
    }

    public void Death()
    {
        sliceTargetBase.onKilledEvent.Remove(Death);
        isDead = true;
        StopMoves();
        OnKill.Raise(this);
    }
}
