using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Runner;

/// <summary>
/// The hand that swings the run sword. Stretches of the road, ramps and finales each ask for a pose
/// of their own, which `HandPoses` takes; between them it swings in one of its styles.
/// </summary>
public sealed partial class PlayerHand : Component
{
    internal const string SwerveSliceLayer = "SwerveSlice";
    const string BareHandLayer = "Hand";
    const float ReEnableSeconds = .02f;
    const float NearlyStraight = 360;

    /// <summary>The sword is melted below it.</summary>
    public Entity? swordSpawnRoot;
    public Animator? handAnimator;

    /// <summary>Turned by the finger where the road rotates.</summary>
    public Entity? rotationRoot;
    public Entity? swingRoot;

    /// <summary>Bounces when the sword hits.</summary>
    public Entity? impactRoot;

    /// <summary>Degrees that the swing may be off straight ahead for a bounce.</summary>
    public float impactSwingThreshold = 3;
    public float impactForce = 1;
    public float impactDuration = .2f;
    public BoneMotion? mainBones;
    public HandCostumeController? handCostumeController;

    /// <summary>What the cameras of the stretches follow.</summary>
    public Entity? playerHolder;
    public Particles? verticalCutParticle;
    public Particles? horizontalHighScoreParticle;
    public Trail? bonusTrail;
    public Particles? highScoreTrailParticle;

    /// <summary>Told when the blade goes into a finale.</summary>
    public Listeners onStab = new();
    public Listeners onVerticalSliceEnter = new();
    public SwingTypes swingType;

    /// <summary>The hand follows the finger only: it knows no swinging styles.</summary>
    public bool useSwerveSlice;

    bool isChangingProtected;
    Sequence? impact;
    HandPoses poses = null!;

    public SwingTypes CurrentSwingType { get; set; }

    public BoneMotion? MainBones => mainBones;
    public HandCostumeController? HandCostumeController => handCostumeController;

    public Entity? RotationRoot
    {
        get => rotationRoot;
        set => rotationRoot = value;
    }

    protected override void OnCreated()
    {
        // A copied hand has them already.
        poses = Get<HandPoses>() ?? Entity.Add<HandPoses>();
        SetWeight(SwerveSliceLayer, 1);
        if (playerHolder != null)
            RunCameras.Aim(
                playerHolder,
                VelmorCameraState.Bonus,
                VelmorCameraState.VerticalRotation,
                VelmorCameraState.Sharpener
            );
    }

    protected override void OnFirstFrame() => ChangeSwingType(swingType, 0);

    protected override void OnSwitchedOff() => impact.Stop();

    /// <summary>For `changeProtection` seconds further wishes are dropped.</summary>
    public void ChangeSwingType(SwingTypes targetType, float changeProtection)
    {
        if (isChangingProtected || useSwerveSlice)
            return;
        if (changeProtection > 0)
        {
            isChangingProtected = true;
            After(changeProtection, () => isChangingProtected = false);
        }
        CurrentSwingType = targetType;
        SetWeight(BareHandLayer, 0);
        // The new style begins with its first pose.
        handAnimator?.On = false;
        After(ReEnableSeconds, () => handAnimator?.On = true);
        foreach (var type in Enum.GetValues<SwingTypes>())
            SetWeight(type.ToString(), type == CurrentSwingType ? 1 : 0);
        ReactiveMessageHelper.Publish(new OnSwingTypeChangedREvent(CurrentSwingType.ToString()));
    }

    /// <summary>A small double bounce, only while the sword points straight ahead.</summary>
    public void ImpactHand()
    {
        if (impact is { IsRunning: true } || !impactRoot.IsAlive())
            return;
        float yaw = swingRoot?.Angles.Y ?? 0;
        if (Math.Min(yaw, NearlyStraight - yaw) > impactSwingThreshold)
            return;
        float rest = impactRoot.LocalPosition.Y;
        float seconds = impactDuration / 4;
        impact = Sequence
            .New()
            .Then(Tween.MoveLocalY(impactRoot, rest + impactForce, seconds))
            .Then(Tween.MoveLocalY(impactRoot, rest, seconds))
            .Then(Tween.MoveLocalY(impactRoot, rest + impactForce, seconds))
            .Then(Tween.MoveLocalY(impactRoot, rest, seconds));
    }

    public void PlayHandIdle()
    {
        if (!useSwerveSlice)
            SetWeight(BareHandLayer, 1);
    }

    public void StartSwingLoop() => SetSwinging(true);

    void SetSwinging(bool isSwinging)
    {
        if (!useSwerveSlice)
            handAnimator?.Set("Swinging", isSwinging);
    }

    /// <summary>Hides the second hand, and the buttons that a level starts with.</summary>
    public void HideCloneHand()
    {
        Singleton.Get<Player>()?.HideCloneHand();
        Singleton.Get<StartUpgradeManagerBase>()?.Hide();
    }

    public void ShowCloneHand()
    {
        Singleton.Get<Player>()?.ShowCloneHand();
        Singleton.Get<StartUpgradeManagerBase>()?.Show();
    }

    // ---- poses that others ask for ----

    public void OpenVerticalRotation() => poses.OpenVerticalRotation();

    public void CloseVerticalRotation() => poses.CloseVerticalRotation();

    public void EnterHandAnimationForMusic() => poses.EnterHandAnimationForMusic();

    public void ExitHandAnimationFromMusic() => poses.ExitHandAnimationFromMusic();

    // ---- what its poses share with it ----

    internal void SetWeight(string layer, float weight)
    {
        if (handAnimator.IsAlive())
            handAnimator.SetWeight(handAnimator.LayerOf(layer), weight);
    }

    /// <summary>Does something later, if the hand is still there.</summary>
    internal void After(float seconds, Action step) =>
        Tween.Delay(
            seconds,
            () =>
            {
                if (this.IsAlive())
                    step();
            }
        );
}
