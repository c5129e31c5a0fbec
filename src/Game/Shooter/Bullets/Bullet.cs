using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// One shot: it leaves the muzzle, flies as far as its gun reaches, or into what stands in its way, and
/// waits in its pool for the next one.
/// </summary>
public sealed class Bullet : Component, IVelmorObject, IPoolable<Bullet>
{
    /// <summary>The share of the way into its lane that a bullet makes in each metre.</summary>
    const float LaneEasing = .3f;
    const float FireModeFactor = 2;

    // A strong shot is a large one.
    const float LeastDamage = 1;
    const float MostDamage = 50;
    const float LargestSize = 2;

    const float ShrunkSize = .1f;
    const float ShrinkingSeconds = .5f;

    public Trail? trailRenderer;
    public Particles? particle;

    /// <summary>Real seconds that it rests at the muzzle.</summary>
    public float moveDelay;

    // Whether the player's bullets fly into a lane.
    public bool haveXMove;
    public bool haveYMove;

    /// <summary>Stays where it ended, and shrinks.</summary>
    public bool isSticky;

    /// <summary>How high the lane is above the muzzle.</summary>
    public float yOffset;
    public float yOffsetSpeed = LaneEasing;

    Action<Bullet>? returnAction;
    List<Trail> trails = [];
    List<Renderer> renderers = [];
    Entity? muzzle;
    Vector3 beginPoint;
    double leavesAt;
    float range;
    float speed;
    float targetX;
    float targetY;
    bool isPlayers;
    bool waitsAtMuzzle;
    bool isFlying;
    bool isBurning;

    public int InstanceID { get; set; }
    public float Damage { get; private set; }

    public void Initialize(Action<Bullet> returnAction) => this.returnAction = returnAction;

    // ---- its look ----

    public void SetTrails(List<Trail> list) => trails = list;

    public void SetRenderers(List<Renderer> list) => renderers = list;

    /// <summary>From its next launch on it hits twice as hard.</summary>
    public void SetFireModeActivate(Material target)
    {
        isBurning = true;
        foreach (var renderer in renderers)
            renderer.Wear(target);
    }

    // ---- the flight ----

    /// <summary>It stands at the muzzle already.</summary>
    public void Construct(
        float damage,
        float range,
        float bulletSpeed,
        bool isPlayer,
        float targetXPos,
        Entity? muzzle
    )
    {
        this.range = range;
        speed = bulletSpeed;
        isPlayers = isPlayer;
        this.muzzle = muzzle;
        Damage = isBurning ? damage * FireModeFactor : damage;
        beginPoint = Entity.Position;
        targetX = targetXPos;
        targetY = beginPoint.Y + yOffset;
        InstanceID = Entity.Id;
        VelmorObjectHelper.AddObj(this);
        ShowTrails(true);
        float size = isPlayer
            ? (float)Mathc.ClampedMap(damage, LeastDamage, MostDamage, 1, LargestSize)
            : 1;
        Entity.LocalScale = new Vector3(size);
        Entity.ForgetWay();
        leavesAt = Clock.ExactAwakeNow + moveDelay;
        waitsAtMuzzle = true;
        isFlying = false;
    }

    void ShowTrails(bool isShown)
    {
        if (trailRenderer is { } own)
        {
            own.Clear();
            own.On = isShown;
        }
        foreach (var trail in trails)
        {
            trail.Clear();
            trail.Entity.Shown = trail.On = isShown;
        }
        particle?.Entity.Shown = isShown;
    }

    protected override void OnFrame()
    {
        if (waitsAtMuzzle)
            Wait();
        if (isFlying && PlayerManager.Instance is { } player)
            Fly(player);
    }

    void Wait()
    {
        if (muzzle.IsAlive())
            Entity.Position = muzzle.Position;
        if (!Clock.IsAwakeDue(leavesAt))
            return;
        waitsAtMuzzle = false;
        isFlying = true;
    }

    void Fly(PlayerManager player)
    {
        var place = Entity.Position;
        if (Vector3.Distance(beginPoint, place) >= range)
        {
            ReturnToPool();
            return;
        }
        float seconds = InGameTime.PlayerDeltaTime;
        float pace = isPlayers ? player.CurrentSpeed + speed : speed;
        place += Entity.Forward * (pace * seconds);
        if (isPlayers && haveXMove)
            place.X += (targetX - place.X) * ShareOfLane(LaneEasing, seconds);
        if (isPlayers && haveYMove)
            place.Y += (targetY - place.Y) * ShareOfLane(yOffsetSpeed, seconds);
        Entity.Position = place;
    }

    float ShareOfLane(float easing, float seconds) => Math.Clamp(seconds * speed * easing, 0, 1);

    /// <summary>Ends its flight; one that still rests at the muzzle stays.</summary>
    public void Trigger()
    {
        if (isFlying)
            ReturnToPool();
    }

    public void ReturnToPool()
    {
        ShowTrails(false);
        waitsAtMuzzle = isFlying = false;
        VelmorObjectHelper.RemoveObj(this);
        if (isSticky)
            Tween.Scale(Entity, ShrunkSize, ShrinkingSeconds).WhenDone(GiveBack);
        else
            GiveBack();
    }

    void GiveBack() => returnAction?.Invoke(this);

    protected override void OnSwitchedOff() => VelmorObjectHelper.RemoveObj(this);
}
