namespace Ashbrand.Game.Shooter;

/// <summary>What a boss makes of the player.</summary>
public enum ShooterBossState
{
    /// <summary>Sleeps.</summary>
    Close = 0,
    PlayerAhead = 1,
    PlayerBehind = 2,
    Shooting = 3,
}

/// <summary>
/// Wakes as the player comes near, then shoots at him. Its components show what it does; `MagicButton`
/// brings them together when the template is made.
/// </summary>
public sealed partial class ShooterBossController : BaseInteractable
{
    /// <summary>What the number above it says.</summary>
    public int hitCount = 5;

    /// <summary>Only the sign counts: the side that it starts from.</summary>
    public int moveDirection = 1;

    /// <summary>Seconds from one side to the other.</summary>
    public float moveSpeed = 1;

    // Metres along the road at which it wakes, and shoots.
    public float openDistance = 20;
    public float shootDistance = 15;
    public GunSettings? gunSetting;
    public List<ShooterBossGun> bossGunList = [];

    public Listeners<ShooterBossState> OnStateChange = new();

    /// <summary>Content says what counts as a hit.</summary>
    public Listeners OnHit = new();

    ShooterBossState state = ShooterBossState.Close;

    public int MaxHitCount { get; private set; }
    public int MoveDirection => moveDirection;
    public float MoveSpeed => moveSpeed;

    protected override void OnCreated()
    {
        base.OnCreated();
        MaxHitCount = hitCount;
        if (gunSetting != null)
            foreach (var gun in bossGunList)
                gun.Initialize(gunSetting);
    }

    protected override void OnFrame()
    {
        if (PlayerManager.Instance is not { } player)
            return;
        float distance = Entity.Position.Z - player.Entity.Position.Z;
        if (distance < 0)
            ChangeBossState(ShooterBossState.PlayerBehind);
        else if (distance < openDistance)
            ChangeBossState(
                distance < shootDistance ? ShooterBossState.Shooting : ShooterBossState.PlayerAhead
            );
    }

    public void ChangeBossState(ShooterBossState target)
    {
        if (target == state)
            return;
        state = target;
        OnStateChange.Raise(target);
    }

    public void MagicButton()
    {
        foreach (var component in Entity.AllBelow<ShooterBossComponentBase>(hidden: true))
        {
            component.SetBossController(this);
            component.MagicButtonClicked(this);
        }
    }
}

public sealed partial class ShooterBossGun
{
    public Entity? muzzle;
    public WeaponHolder? weaponHolder;
    public WeaponController? weaponController;

    public void Initialize(GunSettings gunSettings)
    {
        if (weaponController != null)
            weaponHolder?.Initialize(weaponController, gunSettings);
        if (muzzle != null)
            weaponHolder?.SetMuzzle(muzzle);
    }
}
