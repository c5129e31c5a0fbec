using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The finale that climbs: a tower of segments.</summary>
public sealed class ChunkHighScore : HighScoreChunkBase
{
    /// <summary>The segments from the bottom up.</summary>
    public List<HighScoreSegment> scoreSegments = [];

    /// <summary>Hidden until the player is there.</summary>
    public Entity? wall;

    /// <summary>The heat that a segment takes.</summary>
    public int valuePerSegment = 7;

    public override List<HighScoreSegment> Segments => scoreSegments;
    protected override int HeatPerSegment => Math.Max(valuePerSegment, 1);

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < scoreSegments.Count; i++)
            Colour(i);
        ShowArrow(false);
        if (Core.HighScoreHeight > 0)
            SetViews(VelmorCameraState.HighScore_2, VelmorCameraState.HighScore_3);
        ShowTower(false);
    }

    protected override void OnFirstFrame()
    {
        if (highScoreArrow == null)
            return;
        highScoreArrow.SetY(Core.HighScoreHeight);
        PutArrowAside(highScoreArrow.LocalPosition.Y, 0);
    }

    void ShowTower(bool isShown)
    {
        segmentParent?.Shown = isShown;
        wall?.Shown = isShown;
    }

    protected override void OnPlayerEntered()
    {
        ReactiveMessageHelper.Publish(new ChunkHighScoreEnterREvent(this));
        if (Core.HighScoreHeight != 0)
            ShowArrow(true);
        ShowTower(true);
    }

    /// <summary>How many segments the heat cuts.</summary>
    public int CutAll(int currentVal) => CountFor(currentVal);
}
