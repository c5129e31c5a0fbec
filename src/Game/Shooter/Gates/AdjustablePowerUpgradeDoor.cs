using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// A gate that shows the power which the gun will have behind it. It has to be armed with bullets; unarmed
/// it does nothing.
/// </summary>
public sealed class AdjustablePowerUpgradeDoor : BulletGate
{
    const float SecondsToFill = .1f;

    /// <summary>A gun that needs no pause would have to hit so many times as often.</summary>
    const float GoalOfFastestGun = 10 / 2.5f;

    /// <summary>Raises the power, or lowers it.</summary>
    public bool increaseDoor = true;

    /// <summary>Bullets that arm it.</summary>
    public int hitCount;

    /// <summary>Levels on top of the one that arming earns.</summary>
    public int powerLevelDifference;

    /// <summary>The bar: as wide as the share of its goal.</summary>
    public Entity? healthFill;

    /// <summary>Shown while it is being armed, and after it.</summary>
    public Entity? sliderHolder;
    public Entity? fullTextHolder;
    public WorldText? levelTextField;
    public WorldText? healthTextField;

    public SfxData? doorEnableSfx;
    public Material? doorEnabledPositiveMaterial;
    public Material? doorEnabledNegativeMaterial;

    /// <summary>A badge in the colour of the ore that would give the same power.</summary>
    public Renderer? doorPowerHolder;

    /// <summary>By level, from the start again after the last one.</summary>
    public List<Material> oreMaterials = [];

    /// <summary>It can be passed from now on.</summary>
    public Listeners armed = new();

    bool waitsForBullets;
    bool waitsForPlayer;

    /// <summary>Bullets so far; a gate that lowers counts down and is armed by the first one.</summary>
    float currentHealth;
    float maxHealth;
    int playerPowerLevel;

    /// <summary>Earned by arming it.</summary>
    int changedPowerLevel;
    float shownFill;
    Tween? filling;

    int ShownLevel =>
        playerPowerLevel + (powerLevelDifference + changedPowerLevel) * (increaseDoor ? 1 : -1);

    protected override void OnCreated()
    {
        base.OnCreated();
        waitsForBullets = true;
        Dress(increaseDoor);
        DressBadge(increaseDoor ? doorEnabledPositiveMaterial : doorEnabledNegativeMaterial);
    }

    void DressBadge(Material? material)
    {
        if (material != null)
            doorPowerHolder?.Wear(material);
    }

    protected override void OnFirstFrame()
    {
        if (LevelManagerForShooter.IsRandomLevel)
            FitToGun();
        playerPowerLevel = ShooterRoadRules.PowerOreLevel;
        SetDoorText();
        maxHealth = hitCount;
        SetHealthText();
        if (increaseDoor)
            return;
        filling.Stop();
        ShowFill(1);
    }

    /// <summary>Who fires faster has more to do.</summary>
    void FitToGun()
    {
        if (PlayerManager.Instance?.CurrentGunSettings is { } gun)
            hitCount *= Math.Max((int)((1 - gun.FireRate) * GoalOfFastestGun), 0);
    }

    protected override void OnSwitchedOff() => filling.Stop();

    void SetDoorText()
    {
        levelTextField?.Text = Numbers.Text(ShownLevel, "0");
        if (oreMaterials.Count > 0)
            DressBadge(oreMaterials[Math.Max(ShownLevel, 1) % oreMaterials.Count]);
    }

    void SetHealthText()
    {
        healthTextField?.Text =
            Numbers.Text(currentHealth, "0") + " / " + Numbers.Text(maxHealth, "0");
        float share = maxHealth == 0 ? 1 : currentHealth / maxHealth;
        filling.Stop();
        filling = Tween.Value(shownFill, share, SecondsToFill, ShowFill);
    }

    void ShowFill(float share)
    {
        shownFill = share;
        healthFill?.LocalScale = healthFill.LocalScale with { X = Math.Clamp(share, 0, 1) };
    }

    protected override void BulletTriggerEnter(float damage)
    {
        if (!waitsForBullets)
            return;
        ShowHit();
        currentHealth += increaseDoor ? 1 : -1;
        bool isArmed = increaseDoor ? currentHealth >= maxHealth : currentHealth <= 0;
        if (isArmed)
            Arm();
        SetHealthText();
    }

    void Arm()
    {
        currentHealth = maxHealth;
        changedPowerLevel++;
        waitsForBullets = false;
        waitsForPlayer = true;
        doorEnableSfx?.PlaySfx();
        sliderHolder?.Shown = false;
        fullTextHolder?.Shown = true;
        SetDoorText();
        armed.Raise();
    }

    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        if (!waitsForPlayer)
            return;
        waitsForPlayer = false;
        ShowPassing();
        LeaveDetectors();
        for (int i = 0; i < changedPowerLevel + powerLevelDifference; i++)
            if (increaseDoor)
                player.UpgradePowerOneLevel();
            else
                player.DecreasePowerOneLevel();
        ReactiveMessageHelper.Publish(
            new OnPlayerEnteredDoorREvent(player.BonusPowerLevel + playerPowerLevel)
        );
        HideSoon();
    }

    protected override void Hide()
    {
        base.Hide();
        doorPowerHolder?.Entity.Shown = false;
    }
}
