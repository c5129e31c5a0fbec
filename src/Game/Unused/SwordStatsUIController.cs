namespace Ashbrand.Game;

public sealed partial class SwordStatsUIController
{
    /// <summary>
    /// Called in every step, it lets a second bar follow the first one once the time is up.
    /// </summary>
    public static void FadeFiller(Picture fillImage, Picture fadeImage, ref float timer)
    {
        if (timer < 0)
            return;
        timer -= Clock.StepDelta;
        if (timer <= 0)
            Tween
                .Value(fadeImage.Fill, fillImage.Fill, .2f, fill => fadeImage.Fill = fill)
                .With(Ease.InExpo)
                .On(TweenPhase.Step);
    }
}
