/*
 * Shows and hides the numbers and clusters of the high score displays and fills their segments.
 * `HighScoreChunkBase` walks its segments by index and leaves each to the overload that takes one;
 * the horizontal chunk then adds its shrine.
 */
namespace Ashbrand.Game.Runner;

public sealed partial class HighScoreSegment
{
    public void ResetTextRotation() => Tilt(0);

    public void RemoveNumbers()
    {
        nameField?.Entity.Shown = false;
        scoreField?.Entity.Shown = false;
    }

    public void ShowNumbers() => scoreField?.Entity.Shown = true;
}

public sealed partial class HorizontalChunkHighScore
{
    /// <summary>Shows the numbers of all segments; the names can be seen already.</summary>
    public void ShowNumbers()
    {
        for (int i = 0; i < firstScoreSegments.Count; i++)
            if (!IsTenth(i))
                firstScoreSegments[i].ShowNumbers();
    }

    public override void SetSegmentValues()
    {
        // All segments have their values before the shrine is placed.
        base.SetSegmentValues();
        PlaceShrine();
    }
}

public sealed partial class NewSwordHighScore
{
    public void HideClusters() => (parentRoot ?? Entity).Shown = false;

    public void ShowClusters() => (parentRoot ?? Entity).Shown = true;
}

public abstract partial class HighScoreChunkBase
{
    public virtual void SetSegmentValues()
    {
        for (int i = 0; i < Segments.Count; i++)
            SetSegmentValues(i);
    }
}
