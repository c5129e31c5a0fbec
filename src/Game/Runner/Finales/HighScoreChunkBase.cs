using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// A finale: numbered segments that the sword cuts as far as its heat reaches, and an arrow at the
/// best so far. The main target does the running.
/// </summary>
public abstract partial class HighScoreChunkBase : ChunkGroupBase
{
    /// <summary>Of one segment, along the way; after every ten there is a gap as long as one.</summary>
    const float SegmentLength = 1.1f;
    const float FirstSegment = .2f;
    const float ArrowX = -3.62f;
    const int Decade = 10;
    const int PointsPerSegment = 10;

    /// <summary>The colours of the segments, in turn.</summary>
    public List<Colour> colorList = [];

    /// <summary>
    /// What every tenth segment is called; the first name is never shown, the last one stays.
    /// </summary>
    public List<string> scoreNames = [];
    public Entity? highScoreArrow;

    /// <summary>What the camera shows of a new best.</summary>
    public Entity? topScoreTarget;

    /// <summary>Hidden until the player is there.</summary>
    public Entity? segmentParent;

    bool isEntered;

    public Entity? HighScoreArrow => highScoreArrow;
    public Entity? TopScoreTarget => topScoreTarget;

    /// <summary>What the camera shows when the best stays what it was.</summary>
    public Entity? HighScoreTarget { get; private set; }

    public abstract List<HighScoreSegment> Segments { get; }
    protected abstract int HeatPerSegment { get; }

    protected static CoreSaveData Core => Records.Core;

    /// <summary>How long the way over so many segments is.</summary>
    public static float LengthOf(int segments) =>
        SegmentLength * segments + SegmentLength * (segments / Decade);

    protected override void OnSensorBegan(in Contact contact) => LetIn(contact);

    /// <summary>Who lost his sword in the door comes in with the next one.</summary>
    protected override void OnSensorHeld(in Contact contact) => LetIn(contact);

    void LetIn(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer() || Singleton.Get<Player>() is { IsBroken: true })
            return;
        isEntered = true;
        OnPlayerEntered();
    }

    protected abstract void OnPlayerEntered();

    /// <summary>The views of the old best and of the new one.</summary>
    protected void SetViews(VelmorCameraState oldBest, VelmorCameraState newBest)
    {
        HighScoreTarget = Entity.New("HighScoreTarget", Entity);
        RunCameras.Aim(HighScoreTarget, oldBest);
        if (topScoreTarget != null)
            RunCameras.Aim(topScoreTarget, newBest);
    }

    protected void ShowArrow(bool isShown) => highScoreArrow?.Shown = isShown;

    /// <summary>Puts the arrow of the best score beside the segments.</summary>
    protected void PutArrowAside(float localY, float localZ) =>
        highScoreArrow?.LocalPosition = new Vector3(ArrowX, localY, localZ);

    /// <summary>Segments that get cut: as many as the heat pays for and as there are.</summary>
    protected int CountFor(int heat) => Math.Clamp(heat / HeatPerSegment, 0, Segments.Count);

    public virtual void OpenSegment(int index, float time)
    {
        if (index < Segments.Count && Segments[index].IsAlive())
            Segments[index].EnableBlendValue(time);
        Singleton.Get<HeatManager>()?.RemoveHeat(HeatPerSegment);
    }

    // ---- the look of the segments ----

    protected void Colour(int index)
    {
        if (colorList.Count > 0)
            Segments[index].ChangeColor(colorList[index % colorList.Count]);
    }

    protected virtual void SetSegmentValues(int index)
    {
        var segment = Segments[index];
        segment.SetValues(NameOf(index));
        segment.Entity.LocalPosition = Vector3.UnitY * (LengthOf(index) + FirstSegment);
        if (IsTenth(index))
            SetSize(segment, 2.4f, 2.1f);
    }

    public static bool IsTenth(int index) => (index + 1) % Decade == 0;

    /// <summary>What a segment says: its points, or a word.</summary>
    public string NameOf(int index)
    {
        int number = index + 1;
        return IsTenth(index) && scoreNames.Count > 0
            ? scoreNames[Math.Min(number / Decade, scoreNames.Count - 1)]
            : $"{number * PointsPerSegment}";
    }

    /// <summary>Only the right half changes its width.</summary>
    protected static void SetSize(HighScoreSegment segment, float rightWidth, float height)
    {
        if (segment.rightRenderer?.Entity is { } right)
            right.LocalScale = new Vector3(rightWidth, height, right.LocalScale.Z);
        if (segment.leftRenderer?.Entity is { } left)
            left.LocalScale = left.LocalScale with { Y = height };
    }
}
