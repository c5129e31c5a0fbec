namespace Ashbrand.Game.Store;

/// <summary>How popups of a kind open. They do so in real time: many stand over a halted game.</summary>
public abstract class PopupOpeningDataBase : DataAsset
{
    // Seconds.
    public float openingDuration = .5f;
    public float backgroundAlphaDuration = .3f;

    /// <summary>Nobody closes an offer by accident before he has seen it.</summary>
    public float closeButtonDelayDuration = 2;
    public Ease openingEase = Ease.Linear;
    public Ease backgroundAlphaEase = Ease.Linear;

    public abstract Tween OpeningRoutine(Entity targetRoot);

    /// <summary>From nothing to the opacity that it has.</summary>
    public virtual Tween FillBackgroundAlphaRoutine(Picture backgroundImage)
    {
        float full = backgroundImage.Colour.A;
        backgroundImage.Colour = backgroundImage.Colour with { A = 0 };
        return Tween
            .Fade(backgroundImage, full, backgroundAlphaDuration)
            .With(backgroundAlphaEase)
            .RealTime();
    }

    public virtual Tween? CloseButtonFade(Entity? closeButton)
    {
        if (closeButton == null)
            return null;
        closeButton.Shown = false;
        return Tween.Delay(closeButtonDelayDuration, () => closeButton.Shown = true).RealTime();
    }
}

/// <summary>The panel grows out of its middle.</summary>
public sealed class PopupOpeningDataScale : PopupOpeningDataBase
{
    // Size by share of the time.
    public Curve scaleCurveX = Curve.Of((0, 0), (1, 1));
    public Curve scaleCurveY = Curve.Of((0, 0), (1, 1));
    public Curve scaleCurveZ = Curve.Of((0, 0), (1, 1));

    public override Tween OpeningRoutine(Entity targetRoot)
    {
        targetRoot.LocalScale = Vector3.Zero;
        return Tween
            .Value(0, 1, openingDuration, share => targetRoot.LocalScale = SizeAt(share))
            .With(openingEase)
            .RealTime();
    }

    Vector3 SizeAt(float share) =>
        new(scaleCurveX.At(share), scaleCurveY.At(share), scaleCurveZ.At(share));
}
