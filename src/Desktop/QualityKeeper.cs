using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop;

/// <summary>
/// Steps the quality of the picture down while frames take too long, and up again when there is
/// room. A step up that doesn't hold is tried again later and later.
/// </summary>
sealed class QualityKeeper(bool hasCard = true)
{
    /// <summary>Of a screen that shows 50 pictures a second none comes late.</summary>
    const double TooLong = .021;

    /// <summary>One late frame is no reason, and neither are those after a scene was loaded.</summary>
    const int LateFramesAllowed = 12;

    /// <summary>Of a step up that is on trial: if it was too much, all frames are late from the first on.</summary>
    const int LateFramesOnTrial = 2;
    const double TrialSeconds = 5;
    const double FirstPatience = 5;
    const double LongestPatience = 320;
    const int Disappointment = 4;

    /// <summary>The best one takes a graphics card. Without one even trying it would be felt.</summary>
    readonly int best = hasCard ? 0 : 1;

    /// <summary>Whoever has a card sees the best after the first seconds.</summary>
    int step = 1;
    int lateFrames;
    double calm;
    double sinceStepUp = double.MaxValue;
    double patience = FirstPatience;

    /// <summary>All that it may come to.</summary>
    public ReadOnlySpan<Quality> Choices => Quality.Steps.AsSpan(best);

    public Quality Now => Quality.Steps[step];

    public Quality After(double frameSeconds)
    {
        calm += frameSeconds;
        sinceStepUp += frameSeconds;
        if (frameSeconds > TooLong)
            lateFrames++;
        else if (lateFrames > 0)
            lateFrames--;
        if (lateFrames > (IsOnTrial ? LateFramesOnTrial : LateFramesAllowed))
            StepDown();
        else if (calm > patience && step > best && lateFrames == 0)
            StepUp();
        return Now;
    }

    bool IsOnTrial => sinceStepUp < TrialSeconds;

    void StepDown()
    {
        if (IsOnTrial)
            patience = Math.Min(patience * Disappointment, LongestPatience);
        sinceStepUp = double.MaxValue;
        lateFrames = 0;
        calm = 0;
        step = Math.Min(step + 1, Quality.Steps.Length - 1);
    }

    void StepUp()
    {
        step--;
        calm = 0;
        sinceStepUp = 0;
    }
}
