using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Dashes ahead at every blow and shoots a fan of bolts. After its last volley it falls apart, and also
/// when the bolt that lies on it runs into a target.
/// </summary>
public sealed class CrossbowCartController : Component
{
    const string Shoot = "Ballista_Tower_Anim";

    public float dashDistance;
    public float dashDuration;

    /// <summary>Always over before the dash is.</summary>
    public float reloadTime;

    /// <summary>Blows that it takes, each for one volley.</summary>
    public int hitCount;
    public ProjectileContainer projectileContainer = new();

    /// <summary>From its falling apart on.</summary>
    public float destroyAfterSeconds;
    public SfxData? hitSfx;
    public SfxData? arrowLaunchSfx;

    /// <summary>Its shooting motion calls the `CrossbowCartAnimatorAdapter`.</summary>
    public Animator? animator;
    public List<Body> dismantleRbList = [];
    public List<Collider> dismantleBoxColliderList = [];

    /// <summary>Its wheels.</summary>
    public List<Rotator> rotatorList = [];

    readonly Queue<CrossbowCartProjectile> stock = new();
    bool isLaunching;
    bool isImmune;
    int blows;
    Tween? dash;
    Tween? reload;

    protected override void OnCreated()
    {
        foreach (var piece in dismantleRbList)
            (piece.Touches, piece.HasGravity, piece.Held) = (false, false, true);
        foreach (var side in dismantleBoxColliderList)
            (side.On, side.IsSensor) = (false, true);
        for (int i = 0; i < hitCount * projectileContainer.projectileCount; i++)
            stock.Enqueue(projectileContainer.Make(Dismantle));
        ShowNext();
        if (dashDuration < reloadTime)
            reloadTime = dashDuration * .9f;
    }

    protected override void OnSwitchedOff()
    {
        dash.Stop();
        reload.Stop();
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isImmune || !contact.IsCutter(out var cutter) || !cutter.isPlayer)
            return;
        isImmune = true;
        hitSfx?.PlaySfx();
        blows++;
        animator?.Play(Shoot);
    }

    public void OnLaunch()
    {
        if (isLaunching)
            return;
        Dash();
        isLaunching = true;
        LaunchProjectile();
        Reload();
        if (blows >= hitCount)
            Dismantle();
    }

    void Dash()
    {
        dash.Stop();
        dash = Tween.MoveZ(Entity, Entity.Position.Z + dashDistance, dashDuration);
        dash.Started = () => rotatorList.ForEach(wheel => wheel.StartRotate(false));
        dash.Done = () =>
        {
            StopWheels();
            isImmune = false;
        };
    }

    void StopWheels() => rotatorList.ForEach(wheel => wheel.StopRotate(false));

    /// <summary>One volley, from the left to the right.</summary>
    public void LaunchProjectile()
    {
        int count = projectileContainer.projectileCount;
        float most = projectileContainer.maxAngle;
        for (int i = 0; i < count; i++)
        {
            if (!stock.TryPeek(out var bolt) || !bolt.IsAlive())
                return;
            stock.Dequeue();
            bolt.Entity.Shown = true;
            bolt.Launch(count == 1 ? 0 : most * i / (count - 1) - most / 2);
        }
        arrowLaunchSfx?.PlaySfx();
    }

    public void Reload()
    {
        reload.Finish();
        reload = Tween.Delay(
            reloadTime,
            () =>
            {
                isLaunching = false;
                ShowNext();
            }
        );
    }

    void ShowNext()
    {
        if (stock.TryPeek(out var bolt) && bolt.IsAlive())
            bolt.Entity.Shown = true;
    }

    public void Dismantle()
    {
        foreach (var piece in dismantleRbList)
            piece.Release();
        foreach (var side in dismantleBoxColliderList)
            (side.On, side.IsSensor) = (true, false);
        while (stock.TryDequeue(out var bolt))
            if (bolt.IsAlive())
                bolt.Dismantle();
        StopWheels();
        Entity.Layer = 0;
        Entity.RemoveAfter(destroyAfterSeconds);
    }

    /// <summary>The bolts and how they fly.</summary>
    public sealed class ProjectileContainer
    {
        public float forwardSpeed;
        public float rotationSpeed;
        public float damage;

        /// <summary>In a volley.</summary>
        public int projectileCount;

        /// <summary>Degrees from the first one of a volley to its last.</summary>
        public float maxAngle;

        /// <summary>From the shot on.</summary>
        public float destroyAfterSeconds;

        /// <summary>Where the next one lies.</summary>
        public Entity? projectileParent;
        public SfxData? hitSfx;
        public List<CrossbowCartProjectile> projectileBlueprintList = [];

        internal CrossbowCartProjectile Make(Action onDormantHit)
        {
            var copy = projectileBlueprintList.VlRandomItem().Entity.Copy(projectileParent);
            copy.Shown = false;
            (copy.LocalPosition, copy.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            var bolt = copy.Get<CrossbowCartProjectile>()!;
            bolt.OnDormantProjectileHitSliceTarget += onDormantHit;
            Init(bolt);
            return bolt;
        }

        public void Init(CrossbowCartProjectile projectile) =>
            projectile.Init(forwardSpeed, rotationSpeed, damage, destroyAfterSeconds, hitSfx);
    }
}

/// <summary>Hears from the shooting motion when the string is loose.</summary>
public sealed class CrossbowCartAnimatorAdapter : Component
{
    public CrossbowCartController? crossbowCart;

    public void Launch() => crossbowCart?.OnLaunch();
}
