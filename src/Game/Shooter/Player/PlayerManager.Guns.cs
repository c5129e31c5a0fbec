/*
 * Holds the guns of both hands, from the costume that brings them to the boosts that change them.
 * The costume hands over arms, guns and muzzles through the Initialize and SetMuzzles methods,
 * which do nothing while isOpenWeapon is off. After that the states of the run, hits and hops show
 * and hide the guns. The methods for the second hand mirror those for the first, and both hands
 * share the number of open pairs and the distance of the arms.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

public sealed partial class PlayerManager
{
    /// <summary>The arms move apart for each pair that opens.</summary>
    const float ArmWayOfAPair = -.12f;

    /// <summary>A costume that comes with the run itself has its guns ready by then.</summary>
    const float MomentOfTheCostume = .01f;

    /// <summary>
    /// Empty hands stand in until OnCreated builds the real ones from the entities that content has
    /// set, so no caller has to check for null.
    /// </summary>
    GunHand hand = new(null, null, null);
    GunHand secondHand = new(null, null, null);
    /// <summary>
    /// Sum of the steps of all opened pairs: 0 at first, -.24 after two. The hands take it over at
    /// their next Show.
    /// </summary>
    float armDistance;

    /// <summary>
    /// Changes only while the first hand is ready. GameStateChanged copies it before a pause hides
    /// the guns, so that guns already hidden by a jump don't come back too early when the pause
    /// ends.
    /// </summary>
    bool areWeaponsHidden;

    /// <summary>Before the last change of the game's state.</summary>
    bool wereWeaponsHidden;

    /// <summary>How many pairs are open.</summary>
    int weaponLevel = 1;

    public event Action? OnEnableDualHand;

    // Of each hand; the costume sets them.
    public ThrowerWeaponBuilder? ThrowerWeaponBuilder { get; set; }
    public ThrowerWeaponBuilder? ThrowerWeaponBuilderDualHand { get; set; }

    /// <summary>None until the costume has brought the guns.</summary>
    public GunSettings? CurrentGunSettings { get; private set; }
    public bool IsEnableDualHand { get; set; }

    static bool IsInGame => GameStateHandler.Instance?.CurrentState == GameState.InGame;

    // ---- what the costume brings ----

    public void InitializeArm(Entity? leftArm, Entity? rightArm)
    {
        if (!isOpenWeapon)
            return;
        hand.TakeArms(leftArm, rightArm);
        // The offset is added to the present place, so a second call would raise the arms again:
        // .041 becomes .082.
        Raise(armOffsetParent, armOffsetParentDefaultOffset);
    }

    public void InitializeArmDual(Entity? leftArm, Entity? rightArm)
    {
        if (!isOpenWeapon)
            return;
        secondHand.TakeArms(leftArm, rightArm);
        Raise(armOffsetParentDual, armOffsetParentDefaultOffsetDual);
    }

    static void Raise(Entity? arms, Vector3 offset) => arms?.LocalPosition += offset;

    /// <summary>The run's own levels count for the new guns too.</summary>
    public void InitializeWeapons(
        List<WeaponController> weaponControllerList,
        GunSettings gunSettings
    )
    {
        if (!isOpenWeapon)
            return;
        // Must be set before the three calls below, which return at once without a current gun.
        // They are called directly and not through the tracks, so the tracks gain no experience
        // from a new costume.
        CurrentGunSettings = gunSettings;
        gunSettings.ResetAuxiliary();
        RateChanged((int)RateLevel, RateLevel, true, default);
        PowerChanged((int)PowerLevel, PowerLevel, false, default);
        RangeChanged((int)RangeLevel, RangeLevel, true, default);
        TakeGuns(hand, weaponControllerList, gunSettings);
        // Comes after TakeGuns, because HideWeapons does nothing until the hand is ready. The guns
        // then wait hidden for the next ShowWeapons.
        HideWeapons();
    }

    public void InitializeWeaponsDual(
        List<WeaponController> weaponControllerList,
        GunSettings gunSettings
    )
    {
        if (!isOpenWeapon)
            return;
        TakeGuns(secondHand, weaponControllerList, gunSettings);
        // A second hand that comes before the run has begun must not fire yet.
        if (GameStateHandler.Instance?.CurrentState == GameState.Init)
            foreach (var holder in secondHand.Holders)
                holder.DisableFireBullet();
    }

    void TakeGuns(GunHand hand, List<WeaponController> guns, GunSettings settings)
    {
        // Without a blueprint the hand takes no guns. The parameter hides the field of the same
        // name, so this works for either hand.
        if (weaponHolderBlueprint != null)
            hand.TakeGuns(
                guns,
                settings,
                weaponHolderBlueprint,
                bulletDefaultXOffset,
                bulletEvenNumberOffset
            );
    }

    public void SetMuzzles()
    {
        if (isOpenWeapon && ThrowerWeaponBuilder?.GetMuzzlePoint() is { } muzzle)
            hand.AddMuzzle(muzzle, (int)PowerLevel);
    }

    public void SetMuzzlesDual(Entity? muzzlePoint)
    {
        // Takes the level that the power track has now, not the starting PowerLevel, so a hand
        // earned during the run begins with what the gates have changed.
        if (isOpenWeapon && muzzlePoint != null)
            secondHand.AddMuzzle(
                muzzlePoint,
                throwerWeaponUpgradeData?.powerUpgrade.GetLevel() ?? 0
            );
    }

    public void InitializeBallLocomotionCostumeTransforms(
        Entity? rotationTransform,
        Entity? gyroTransform
    ) => unitManager?.InitializeUnitLocomotionCostumeTransforms(rotationTransform, gyroTransform);

    // ---- showing and hiding ----

    public void ShowWeapons()
    {
        if (!hand.IsReady)
        {
            // Only one late try: OpenNewWeapon comes back here if a pair opens, and gives up if
            // the hand still isn't ready, so the two can't call each other forever.
            if (IsInGame)
                Later(MomentOfTheCostume, OpenNewWeapon);
            return;
        }
        areWeaponsHidden = false;
        hand.Show(armDistance, showDuration);
        ShowWeaponsDual();
        if (HelperGunController is { IsInitialized: true, weaponHolder: { } holder })
        {
            holder.EnableWeapon();
            holder.ShowWeapon();
        }
    }

    public void ShowWeaponsDual()
    {
        if (secondHand.IsReady)
            secondHand.Show(armDistance, showDuration);
        else if (IsEnableDualHand && IsInGame)
            Later(MomentOfTheCostume, OpenNewWeaponDual);
    }

    public void HideWeapons()
    {
        if (!hand.IsReady)
            return;
        areWeaponsHidden = true;
        hand.Hide(leftXPos, rightXPos, hideDuration);
        HideWeaponsDual();
        if (HelperGunController is { IsInitialized: true, weaponHolder: { } holder })
        {
            holder.DisableWeapon();
            holder.HideWeapon();
        }
    }

    public void HideWeaponsDual()
    {
        if (secondHand.IsReady)
            secondHand.Hide(leftXPos, rightXPos, hideDuration);
    }

    // ---- more guns ----

    public void OpenNewWeapon()
    {
        if (OpenPair(hand))
            ShowWeapons();
    }

    public void OpenNewWeaponDual()
    {
        if (OpenPair(secondHand))
            ShowWeaponsDual();
    }

    bool OpenPair(GunHand hand)
    {
        // The first pair is asked for with 1, the next with 2. The count and the arm distance move
        // only on success, so a refused pair leaves no gap.
        if (!hand.IsReady || !hand.OpenPair(weaponLevel))
            return false;
        weaponLevel++;
        armDistance += ArmWayOfAPair;
        return true;
    }

    // ---- boosts ----

    public void StartFireOffer()
    {
        if (fireGunMaterial == null)
            return;
        Burn(ThrowerWeaponBuilder, hand, fireGunMaterial);
        Burn(ThrowerWeaponBuilderDualHand, secondHand, fireGunMaterial);
    }

    static void Burn(ThrowerWeaponBuilder? gun, GunHand hand, Material fire)
    {
        gun?.ChangeAllPartMaterials(fire);
        foreach (var holder in hand.Holders)
            holder.StartFireMaterial(fire);
    }

    public void EnableDualHand()
    {
        // The costume comes first and the flag after it, so those who hear the event find
        // IsEnableDualHand already true.
        playerCostumeController?.CreateDualHand();
        IsEnableDualHand = true;
        OnEnableDualHand?.Invoke();
    }
}
