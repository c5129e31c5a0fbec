using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// The finale that runs on: a corridor of segments with a sword behind the last one. Whoever cuts
/// them all wins it, and finds the corridor longer the next time.
/// </summary>
public sealed partial class HorizontalChunkHighScore : HighScoreChunkBase
{
    public const int ValuePerSegment = 7;
    public const int ExtraSegmentCount = 30;

    const int FewestSegments = 3;
    const int MostExtraBlocks = 50;

    /// <summary>
    /// What heat gives extra blocks at once to who comes here for the first time: those beyond the
    /// first hundred segments.
    /// </summary>
    const int HeatForExtraBlocks = 706;
    const int SegmentsWithoutBlocks = 100;

    /// <summary>Metres between the last segment and the sword.</summary>
    public const float ShrineDistance = 5.5f;

    /// <summary>
    /// The extra segments are made on the way here: all at once they would stop the picture.
    /// </summary>
    const int SegmentsMadeInAFrame = 8;

    /// <summary>Nobody sees segments that are further ahead.</summary>
    const int SegmentsInSight = 120;

    static readonly SwordPartsType[] recordedParts =
    [
        SwordPartsType.Power,
        SwordPartsType.Durability,
        SwordPartsType.Speed,
        SwordPartsType.Length,
        SwordPartsType.Width,
    ];

    /// <summary>The segments from the entrance on; the extra ones follow.</summary>
    public List<HighScoreSegment> firstScoreSegments = [];
    public Entity? firstSegmentHolder;
    public HighScoreSegment? segmentTemplate;

    /// <summary>Carries what stands behind the last segment.</summary>
    public Entity? swordShrine;

    /// <summary>Opens the door by its trigger "Open".</summary>
    public Animator? doorAnimator;

    /// <summary>The road behind the corridor, for who has won the sword.</summary>
    public Entity? swordLevel;

    /// <summary>Under it the sword is shown until it is won.</summary>
    public Entity? swordBase;
    public SfxData? doorOpenSfx;

    readonly BusListener bus = new();
    int boostSegments;
    int designedSegments;
    int preparedSegments;

    public override List<HighScoreSegment> Segments => firstScoreSegments;
    public List<HighScoreSegment> FirstScoreSegments => firstScoreSegments;
    protected override int HeatPerSegment => ValuePerSegment;

    public static string HighScoreBoostLevels => RunnerRemote.HighscoreBoostLevels;

    protected override void OnCreated()
    {
        base.OnCreated();
        designedSegments = firstScoreSegments.Count;
        if (IsBoostLevel(Core.ActiveLevelNumber + 1))
            boostSegments = Dice.Int(2, 5);
        ShowArrow(Core.ActiveHorizontalHighScoreSegment != 0);
        SetViews(
            VelmorCameraState.Horizontal_HighScore_2,
            VelmorCameraState.Horizontal_HighScore_3
        );
        bus.Hear<HighScoreSwordAcquiredREvent>(_ => OpenPrizeRoad());
    }

    /// <summary>The list "0" names no level.</summary>
    static bool IsBoostLevel(int level)
    {
        string levels = HighScoreBoostLevels;
        return levels != "0"
            && Array.Exists(
                levels.Split(GeneralHelper.ItemSeparator),
                text => Numbers.TryRead(text, out int boosted) && Math.Abs((long)boosted) == level
            );
    }

    protected override void OnFirstFrame() => Run(PrepareSegments());

    void OpenPrizeRoad()
    {
        swordLevel?.Shown = true;
        swordBase?.Shown = false;
    }

    protected override void OnPlayerEntered()
    {
        BuildFirstSegments();
        doorAnimator?.Trigger("Open");
        doorOpenSfx?.PlaySfx();
        ReactiveMessageHelper.Publish(new HorizontalChunkHighScoreEnterREvent(this));
        ShowArrow(Core.ActiveHorizontalHighScoreSegment != 0);
        RecordSword();
    }

    /// <summary>The levels of the sword that came here.</summary>
    static void RecordSword()
    {
        var levels = Core.HighScoreOldSwordLevels;
        if (levels.Count < recordedParts.Length)
        {
            levels.Clear();
            levels.AddRange(new int[recordedParts.Length]);
        }
        var parts = Singleton.Get<Player>()?.MeltedSword?.SwordPartsDict;
        for (int i = 0; parts != null && i < recordedParts.Length; i++)
            if (parts.TryGetValue(recordedParts[i], out var part))
                levels[i] = part.partLevel;
        Records.Core.Save();
    }

    // ---- the segments ----

    int SegmentCount => designedSegments + ExtraSegments;

    static int ExtraSegments =>
        Math.Clamp(Core.ActiveHorizontalHighScoreSegmentHolderIndex, 0, MostExtraBlocks)
        * ExtraSegmentCount;

    IEnumerator<Wait?> PrepareSegments()
    {
        while (preparedSegments < SegmentCount)
        {
            PrepareSegments(Math.Min(preparedSegments + SegmentsMadeInAFrame, SegmentCount));
            yield return null;
        }
    }

    /// <summary>Makes what is missing up to a count, and lays it out.</summary>
    void PrepareSegments(int count)
    {
        for (; preparedSegments < count; preparedSegments++)
        {
            if (preparedSegments == firstScoreSegments.Count)
                firstScoreSegments.Add(segmentTemplate!.Copy(firstSegmentHolder ?? Entity));
            SetSegmentValues(preparedSegments);
            Colour(preparedSegments);
            firstScoreSegments[preparedSegments].Entity.Shown = preparedSegments < SegmentsInSight;
        }
    }

    /// <summary>The player is here: what is still missing comes now.</summary>
    public void BuildFirstSegments()
    {
        StopRoutines();
        segmentParent?.Shown = true;
        var heat = Singleton.Get<HeatManager>();
        heat?.Init();
        GrantBlocks(heat?.CurrentPower ?? 0);
        PrepareSegments(SegmentCount);
        PlaceShrine();
        PlaceArrow();
    }

    /// <summary>
    /// Once in a game, for a sword that is far beyond the first corridor. Later only the prize adds
    /// a block.
    /// </summary>
    static void GrantBlocks(int heat)
    {
        int blocks = (heat / ValuePerSegment - SegmentsWithoutBlocks) / ExtraSegmentCount;
        ref int saved = ref Core.ActiveHorizontalHighScoreSegmentHolderIndex;
        if (heat <= HeatForExtraBlocks || blocks < 1 || saved != 0)
            return;
        if (SessionStatic.IsSuperOreEquipped)
            return;
        saved = blocks + 1;
        Records.Core.Save();
    }

    void PlaceShrine()
    {
        if (swordShrine != null && firstScoreSegments.Count > 0)
            swordShrine.SetLocalY(firstScoreSegments[^1].Entity.LocalPosition.Y + ShrineDistance);
    }

    /// <summary>At the best so far, or at the end of a corridor that is shorter.</summary>
    void PlaceArrow()
    {
        if (highScoreArrow == null || firstScoreSegments.Count == 0)
            return;
        int best = Math.Clamp(
            Core.ActiveHorizontalHighScoreSegment,
            0,
            firstScoreSegments.Count - 1
        );
        highScoreArrow.SetZ(firstScoreSegments[best].Entity.Position.Z);
        PutArrowAside(1, highScoreArrow.LocalPosition.Z);
        HighScoreTarget?.SetZ(highScoreArrow.Position.Z);
    }

    protected override void SetSegmentValues(int index)
    {
        base.SetSegmentValues(index);
        var segment = firstScoreSegments[index];
        segment.Entity.LocalRotation = Quaternion.Identity;
        if (!IsTenth(index))
            SetSize(segment, 2, 1);
        if (segment.scoreField is { } score)
        {
            score.Align = Align.Right;
            score.Entity.LocalPosition = IsTenth(index)
                ? new Vector3(1.541f, 1, -.3f)
                : new Vector3(1.2362f, .524f, -.3f);
            score.Box = IsTenth(index)
                ? new Vector2(2.7226f, 1.7234f)
                : new Vector2(2.113f, .5952f);
        }
        segment.RotateText();
    }

    /// <summary>How many segments the heat cuts; a few at least.</summary>
    public int CalculateCountForSegmentsToCut(int currentVal) =>
        Math.Max(
            Math.Min(CountFor(currentVal) + boostSegments, firstScoreSegments.Count),
            FewestSegments
        );

    /// <summary>The corridor comes into sight as the sword advances.</summary>
    public override void OpenSegment(int index, float time)
    {
        base.OpenSegment(index, time);
        int ahead = index + SegmentsInSight;
        if (ahead < firstScoreSegments.Count)
            firstScoreSegments[ahead].Entity.Shown = true;
    }
}
