namespace Ashbrand.Game.Flow;

public sealed partial class Fader
{
    public float FadeOutDuration => fadeOutDuration;

    /// <summary>Along the curve alone, so that it starts and ends less slowly.</summary>
    public Tween DoFade(float start, float end, bool isFadeIn) =>
        DoFadeWithTween(start, end, isFadeIn).With(Ease.Linear);

    /// <summary>Covers and uncovers in one go; the direction of the next fade stays.</summary>
    public void FadeInOut()
    {
        if (!isFading)
            Run(DoFadeInOut());
    }

    IEnumerator<Wait?> DoFadeInOut()
    {
        SwitchImages(true);
        DoFade(Cover, 1, true);
        yield return Wait.RealSeconds(fadeInDuration + waitDuration);
        DoFade(Cover, 0, false);
    }
}
