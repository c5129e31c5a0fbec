namespace Ashbrand.Game.Presentation;

/// <summary>Lets content events speak to an animator. Nobody calls it.</summary>
public sealed class AnimationTrigger : Component
{
    public Animator? animator;
    public string triggerKey = "Trigger";
    public string boolKey = "Bool";

    public void SetTrigger() => animator?.Trigger(triggerKey);

    public void SetBool(bool status) => animator?.Set(boolKey, status);
}

/// <summary>Plays the default motion of the animator beside it. Nobody calls it.</summary>
public sealed class AnimationPlayer : Component
{
    public Animator? anim;

    protected override void OnCreated() => anim = Get<Animator>();

    public void Play() => anim?.Play();
}

/// <summary>
/// Opens a state once, some time after it was made; it has to stay switched on until then.
/// Nobody calls it.
/// </summary>
public sealed class DelayedAnimatorOpener : Component
{
    const float FadeSeconds = .25f;

    public Animator? mAnimator;
    public float delay;
    public string stateName = "";

    Tween? delayTween;

    protected override void OnCreated() =>
        delayTween = Tween.Delay(delay, () => mAnimator?.PlayOver(stateName, FadeSeconds));

    protected override void OnSwitchedOff() => delayTween.Stop();
}

/// <summary>Opens a state of the animator beside it now and then. Nobody calls it.</summary>
public sealed class AnimationOpener : Component
{
    const float FadeShare = .1f;

    public string animName = "";
    public bool triggerOnEnable;

    /// <summary>Seconds until the first time; 0 for a random wait like all later ones.</summary>
    public float firstDuration;
    public float minDuration = 1;
    public float maxDuration = 5;

    /// <summary>Only once.</summary>
    public bool ignoreLoop;

    /// <summary>Switched on again, the first wait is another one.</summary>
    public bool secondOpening;
    public float secondDuration;
    public Listeners playAnimation = new();

    Tween? loopTween;
    bool isOpenedSecond;

    protected override void OnSwitchedOn()
    {
        if (triggerOnEnable)
            Loop(isOpenedSecond ? secondDuration : firstDuration);
    }

    protected override void OnSwitchedOff()
    {
        isOpenedSecond |= secondOpening;
        loopTween.Stop();
    }

    public void Loop(float first)
    {
        isOpenedSecond = false;
        float wait = first > 0 ? first : Dice.Float(minDuration, maxDuration);
        loopTween = Tween.Delay(wait, Open);
    }

    void Open()
    {
        Get<Animator>()?.Play(animName, FadeShare);
        playAnimation.Raise();
        if (!ignoreLoop)
            Loop(0);
    }
}
