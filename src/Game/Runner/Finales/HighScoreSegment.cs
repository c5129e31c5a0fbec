/*
 * Shows one numbered step made of two halves and plays its cut. EnableBlendValue opens the gap and
 * widens the right half, then Fall brings the width back, throws the body off and hides the entity
 * after ten seconds. Both phases share the field cutting, so switching the entity off stops
 * whichever is running.
 */
namespace Ashbrand.Game.Runner;

/// <summary>One step of a finale. It is cut once, falls and goes.</summary>
public sealed partial class HighScoreSegment : Component
{
    const float SecondsOfFall = 10;
    const float TextTilt = -38;

    public string scoreName = "";

    /// <summary>Their first blend shape opens the cut.</summary>
    public Renderer? leftRenderer;
    public Renderer? rightRenderer;

    /// <summary>Held until the segment falls.</summary>
    public Body? mRigidbody;
    public WorldText? nameField;
    public WorldText? scoreField;

    Tween? cutting;
    Tween? leaving;
    /// <summary>
    /// Never reset, so a second cut of the same segment is ignored.
    /// </summary>
    bool isOpened;

    public Renderer? LeftRenderer => leftRenderer;
    public Renderer? RightRenderer => rightRenderer;
    public WorldText? ScoreField => scoreField;

    protected override void OnSwitchedOff()
    {
        cutting.Stop();
        leaving.Stop();
    }

    public void ChangeColor(Colour colour)
    {
        ChangeColor(leftRenderer, colour);
        ChangeColor(rightRenderer, colour);
    }

    static void ChangeColor(Renderer? half, Colour colour)
    {
        if (half == null)
            return;
        // Colours all materials of the half, not just the first.
        foreach (var material in half.Own)
            material.Colour = colour;
    }

    public void SetValues(string scoreValue)
    {
        // The name is emptied on purpose of the call: only scoreField shows the given text.
        scoreName = "";
        nameField?.Text = "";
        scoreField?.Text = scoreValue;
    }

    /// <summary>Cuts the segment in so many seconds.</summary>
    public void EnableBlendValue(float delayVal)
    {
        if (isOpened)
            return;
        isOpened = true;
        // Taken before the tween starts, because SetWidth overwrites the scale. Without a right
        // half it counts as 1.
        float width = rightRenderer?.Entity.LocalScale.X ?? 1;
        cutting = Tween
            .Value(
                0,
                1,
                delayVal,
                share =>
                {
                    SetBlendValue(share);
                    SetCutEffectValue(SegmentCut.FillerAt(share));
                    // A width of 2.4 grows to 3.4 while share runs from 0 to 1.
                    SetWidth(width + share);
                }
            )
            .With(Ease.Linear)
            .WhenDone(() => Fall(width, delayVal));
    }

    void Fall(float width, float seconds)
    {
        // Goes back from 3.4 to 2.4 in the same time as the cut, so with half a second each the
        // width is restored after one second.
        cutting = Tween.Value(width + 1, width, seconds, SetWidth).With(Ease.Linear);
        if (mRigidbody != null)
            SegmentCut.ThrowOff(mRigidbody);
        // Hiding the entity rather than removing it keeps the segment in its finale's list.
        leaving = Tween.Delay(SecondsOfFall, () => Entity.Shown = false);
    }

    void SetWidth(float width)
    {
        // Y and Z are kept, so a height given to the half survives the cut.
        if (rightRenderer?.Entity is { } half)
            half.LocalScale = half.LocalScale with { X = width };
    }

    public void SetBlendValue(float val)
    {
        SegmentCut.ShowGap(leftRenderer, val);
        SegmentCut.ShowGap(rightRenderer, val);
    }

    public void SetCutEffectValue(float value)
    {
        SegmentCut.ShowColour(leftRenderer, value);
        SegmentCut.ShowColour(rightRenderer, value);
    }

    /// <summary>Turns the number so that who runs above can read it.</summary>
    public void RotateText() => Tilt(TextTilt);

    void Tilt(float degrees)
    {
        scoreField?.Tilt = degrees;
        nameField?.Tilt = degrees;
    }
}
