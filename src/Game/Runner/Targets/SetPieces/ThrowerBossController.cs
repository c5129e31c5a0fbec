using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Stands by the road and throws, on and on, while the player is in range: the first time at once, and
/// never when the player was already there.
/// </summary>
public sealed class ThrowerBossController : Component
{
    /// <summary>Seconds from one throw to the next.</summary>
    public float duration = 1;
    public ThrowerBossBulletCreator? creator;
    public ThrowerBossAnimationController? animController;
    public ThrowerBossPlayerInsideChecker playerInsideCheckerChecker = null!;

    float sinceThrow;
    bool isStarted;

    protected override void OnCreated() => playerInsideCheckerChecker.OnChange.Add(InsideChange);

    public void InsideChange()
    {
        playerInsideCheckerChecker.OnChange.Remove(InsideChange);
        if (playerInsideCheckerChecker.IsPlayerEnter)
            Shoot();
    }

    protected override void OnFrame()
    {
        if (!isStarted || !playerInsideCheckerChecker.IsPlayerEnter)
            return;
        // With every place taken the time stands still.
        if (creator is { enableStaticPoint: true } && !creator.HaveEmptyPoint())
            return;
        sinceThrow += Clock.Delta;
        if (sinceThrow >= duration)
            Shoot();
    }

    public void Shoot()
    {
        isStarted = true;
        if (creator == null || animController == null)
            return;
        sinceThrow = 0;
        creator.FireBullet();
        animController.PlayShootAnim();
    }
}

/// <summary>Shows the throws.</summary>
public sealed partial class ThrowerBossAnimationController : Component
{
    public Animator? mAnimator;
    public string shootAnimKey = "";

    public void PlayShootAnim() => PlayAnim(shootAnimKey);

    public void PlayAnim(string stateName) => mAnimator?.Play(stateName);
}

/// <summary>The range, a sensor on the same entity.</summary>
public sealed class ThrowerBossPlayerInsideChecker : Component
{
    /// <summary>Told when the player comes and when he leaves.</summary>
    public Listeners OnChange = new();

    public bool IsPlayerEnter { get; set; }

    protected override void OnSensorBegan(in Contact contact) => Note(contact, isInside: true);

    protected override void OnSensorEnded(in Contact contact) => Note(contact, isInside: false);

    void Note(in Contact contact, bool isInside)
    {
        if (!contact.IsPlayer())
            return;
        IsPlayerEnter = isInside;
        OnChange.Raise();
    }
}
