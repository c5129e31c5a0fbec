using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A ball on its tee. A blow sends it down the road, away from the blade: onto the next tee, or into a hole
/// that it finds ahead. Behind the finish flag it hops into the nearest hole by itself.
/// </summary>
public sealed class GolfBallController : Component
{
    const float RiseSeconds = .75f;

    /// <summary>Share of the flight after which it is on the ground and only rolls.</summary>
    const float LandingShare = .75f;
    const float SettleSeconds = .5f;
    const float SinkSeconds = .65f;
    const float SunkHeight = -1;
    const float SecondsOfOldTee = 8;

    /// <summary>How far above the straight way it flies.</summary>
    const float ArcHeight = 1;

    /// <summary>Metres ahead, when there is no hole.</summary>
    public float zTarget = 10;

    /// <summary>Of the visible ball: at the end of a flight, and on a tee.</summary>
    public Vector2 localYPosBound;

    /// <summary>To either side a blow still counts as straight.</summary>
    public float centerThreshold = .1f;

    /// <summary>Across the road: for blows from the left of the ball, and from its right.</summary>
    public Vector2 xBound = new(1.65f, -1.65f);
    public float zDuration = 1;

    /// <summary>Seconds for the hops into a hole.</summary>
    public float flagDuration = .5f;
    public GolfHoleFinder holeFinder = null!;
    public GolfBallDetector golfBallDetector = null!;

    /// <summary>What is seen of the ball.</summary>
    public Entity ballParent = null!;
    public Entity ballHolderParent = null!;
    public GolfBallHolder ballHolderBp = null!;

    /// <summary>What a blade can strike; off until the ball rests again.</summary>
    public Collider mCollider = null!;

    /// <summary>Marks where it will come down.</summary>
    public Entity dropPointBp = null!;
    public Rotator? ballRotator;
    public List<Particles> sliceParticleList = [];
    public List<Particles> downParticleList = [];
    public SfxData? ballHitSound;
    public SfxData? ballDownSound;

    GolfBallHolder? tee;
    GolfBallHolder? oldTee;
    Entity? dropPoint;
    bool isInHole;
    bool isPastFinish;
    Tween? flight;
    Tween? settling;

    protected override void OnCreated()
    {
        ballHolderBp.Entity.Shown = false;
        dropPointBp.Shown = false;
        tee = MakeTee();
        golfBallDetector.OnTrigged.Add(BallTrigged);
        golfBallDetector.OnPassFinish.Add(BallPassFinish);
        // While the road grows out of one point, ball and holes touch.
        golfBallDetector.On = false;
        ballRotator?.On = false;
    }

    protected override void OnSwitchedOff()
    {
        flight.Stop();
        settling.Stop();
    }

    GolfBallHolder MakeTee()
    {
        var made = ballHolderBp.Copy(ballHolderParent);
        made.Entity.Shown = true;
        return made;
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.IsCutter(out var cutter) && cutter.isPlayer)
            Strike(cutter.Entity);
    }

    // ---- the flight ----

    void Strike(Entity slicer)
    {
        ballHitSound?.PlaySfx();
        sliceParticleList.ForEach(static effect => effect.Restart());
        mCollider.On = false;
        golfBallDetector.On = true;
        KnockTeeAway();
        bool isHoleAhead = holeFinder.TryGetZPos(out float z);
        if (!isHoleAhead)
            z = Entity.Position.Z + zTarget;
        float x = Entity.Position.X;
        if (isHoleAhead || !IsHitFromCenter(slicer))
        {
            x = (IsHitFromLeft(slicer) ? xBound.Y : xBound.X) * Dice.Float(.25f, .75f);
            if (holeFinder.TryGetXPos(x, out float holeX))
                x = holeX;
            Tween.MoveX(Entity, x, zDuration);
        }
        dropPoint = dropPointBp.Copy(
            Entity.Parent,
            new Vector3(x, dropPointBp.Position.Y, z),
            dropPointBp.Rotation
        );
        dropPoint.Shown = true;
        var ground = ballParent.LocalPosition with { Y = localYPosBound.X };
        Tween.JumpLocal(ballParent, ground, ArcHeight, 1, RiseSeconds).With(Ease.Linear);
        ballRotator?.On = true;
        Tween.Delay(LandingShare * zDuration, TouchDown);
        flight = Tween.MoveZ(Entity, z, zDuration).WhenDone(Arrive);
    }

    public bool IsHitFromCenter(Entity slicer) =>
        MathF.Abs(slicer.Position.X - Entity.Position.X) < centerThreshold;

    /// <summary>The ball lies to the left of the blade, and goes on to the left.</summary>
    public bool IsHitFromLeft(Entity slicer) => Entity.Position.X <= slicer.Position.X;

    void KnockTeeAway()
    {
        oldTee.RemoveEntity();
        oldTee = tee;
        tee = null;
        if (!oldTee.IsAlive())
            return;
        oldTee.Entity.SetParent(Entity.Parent);
        oldTee.ActivePhysics(ballParent);
        oldTee.Entity.RemoveAfter(SecondsOfOldTee);
    }

    void TouchDown()
    {
        if (!this.IsAlive())
            return;
        ballDownSound?.PlaySfx();
        if (!isInHole)
            downParticleList.ForEach(static effect => effect.Restart());
    }

    void Arrive()
    {
        dropPoint?.Remove();
        if (isInHole)
            return;
        if (isPastFinish && holeFinder.TryGetZPos(out float z))
        {
            var (x, y) = (Entity.Position.X, Entity.Position.Y);
            if (holeFinder.TryGetXPos(x, out float holeX))
                x = holeX;
            settling = Tween.Jump(Entity, new Vector3(x, y, z), .5f, 2, flagDuration);
        }
        else
        {
            tee = MakeTee();
            settling = Tween.MoveLocalY(ballParent, localYPosBound.Y, SettleSeconds);
        }
        settling.WhenDone(Rest);
    }

    void Rest()
    {
        mCollider.On = true;
        ballRotator?.On = false;
    }

    // ---- what the detector tells ----

    void BallTrigged()
    {
        isInHole = true;
        settling.Stop();
        ballRotator?.On = false;
        tee.RemoveEntity();
        Tween.MoveY(Entity, SunkHeight, SinkSeconds);
    }

    void BallPassFinish() => isPastFinish = true;
}

/// <summary>A tee. It is knocked away by the blow that strikes its ball.</summary>
public sealed class GolfBallHolder : Component
{
    public Body ballHolderRb = null!;

    /// <summary>Off until then.</summary>
    public Collider ballHolderCollider = null!;
    public float force = 5;
    public float range = 1;
    public float upMod = 1;

    public void ActivePhysics(Entity ball)
    {
        ballHolderCollider.On = true;
        ballHolderRb.Release();
        var from = ball.Position + new Vector3(Dice.Float(-.5f, .5f), 0, -.5f);
        ballHolderRb.Explode(from, force, range, upMod, Push.Speed);
    }
}
