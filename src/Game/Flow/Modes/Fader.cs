namespace Ashbrand.Game.Flow;

/// <summary>
/// The cover that hides scene changes: one fade covers the old scene, the next one uncovers the new
/// one. The direction therefore outlives the scene.
/// </summary>
public sealed partial class Fader : Component
{
    /// <summary>The cover; switched off while nothing is covered, so that touches get through.</summary>
    public List<Picture> faderImageList = [];

    /// <summary>Shown while the screen is being uncovered, and while it is being covered.</summary>
    public List<Entity> fadeInObjectList = [];
    public List<Entity> fadeOutObjectList = [];

    /// <summary>Swaps the two.</summary>
    public bool isReverse;
    public Group? canvasGroup;

    public float fadeInDuration = .5f;
    public float waitDuration;
    public float fadeOutDuration = .5f;

    static bool isBlocked;

    bool isFading;
    Tween? tween;

    /// <summary>True while the screen is covered or being covered. The game starts covered.</summary>
    public static bool IsFadeIn { get; private set; } = true;

    public float FadeInDuration => fadeInDuration;
    public float WaitDuration => waitDuration;

    float Cover
    {
        get => canvasGroup?.Opacity ?? 0;
        set => canvasGroup?.Opacity = value;
    }

    /// <summary>The other way than last time. While one fade runs, another is ignored.</summary>
    public void Fade()
    {
        if (isBlocked)
        {
            isBlocked = false;
            Cover = 0;
            SwitchImages(false);
            return;
        }
        if (isFading)
            return;
        SetActivateFadeImages();
        IsFadeIn = !IsFadeIn;
        SwitchImages(true);
        tween.Finish();
        DoFadeWithTween(Cover, IsFadeIn ? 1 : 0, IsFadeIn);
    }

    /// <summary>
    /// The first fade of a scene. It always uncovers: the fade that should have covered the old scene
    /// may have been ignored.
    /// </summary>
    public void OpenScene()
    {
        // Somebody in the new scene has begun to uncover it.
        if (isFading && !IsFadeIn)
            return;
        isFading = false;
        if (!isBlocked)
            IsFadeIn = true;
        Fade();
    }

    /// <summary>The next fade only uncovers, at once.</summary>
    public void BlockFade() => isBlocked = true;

    public Tween DoFadeWithTween(float start, float end, bool isFadeIn)
    {
        isFading = true;
        float duration = isFadeIn ? fadeInDuration : fadeOutDuration;
        var curve = Curve.EaseInOut(0, start, duration, end);
        return tween = Tween
            .Value(0, duration, duration, time => Cover = curve.At(time))
            // A window may pause the game before the scene can be seen.
            .RealTime()
            .WhenDone(() => EndFade(isFadeIn));
    }

    void EndFade(bool isFadeIn)
    {
        if (!isFadeIn)
            SwitchImages(false);
        isFading = false;
    }

    public void SetActivateFadeImages()
    {
        foreach (var shown in fadeInObjectList)
            shown.Shown = isReverse != IsFadeIn;
        foreach (var shown in fadeOutObjectList)
            shown.Shown = isReverse == IsFadeIn;
    }

    void SwitchImages(bool isOn)
    {
        foreach (var image in faderImageList)
            image.On = isOn;
    }

    [OnReset]
    static void Clear()
    {
        IsFadeIn = true;
        isBlocked = false;
    }
}
