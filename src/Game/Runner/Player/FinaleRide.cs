/*
 * Takes the main target through a finale and records the result. The entry messages store the
 * finale and hand over the cameras and the steering; a tower then waits for the message that
 * changes the direction, while a corridor goes on by itself after its entrance. Both count the
 * segments that the heat is worth and share CutSegments, whose tween moves the entity and opens
 * the segments it passes. At the end the result is told first and saved afterwards, because saving
 * clears the counters that the message and OnQuit read.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// The main target's way through a finale: up a tower, or along a corridor with a sword at its end.
/// </summary>
public sealed class FinaleRide : Component
{
    const float SecondsPerSegment = .2f;

    /// <summary>More segments take no longer than so many.</summary>
    const int SegmentsAtFullTime = 35;

    /// <summary>Faster towards the finale.</summary>
    const float EntrySpeedUp = 1.2f;
    const float BlendSeconds = .5f;

    /// <summary>The hand makes room for the segments.</summary>
    const float HandAside = .3f;
    const float AsideSeconds = .3f;

    const float EntranceZ = 2.2f;
    const float EntranceSeconds = 1;
    const float PrizeWay = 5;
    const float PrizeSeconds = 2;

    /// <summary>The arrow of the tower rides above the player.</summary>
    const float ArrowHeight = 1.5f;

    const float SecondsToOldBest = 1;
    const float SecondsOfOldBest = 1.5f;
    const float SecondsOfNewBest = 1.3f;

    readonly BusListener bus = new();
    InfiniteMainTarget runner = null!;
    HighScoreChunkBase? finale;
    /// <summary>
    /// Settled before the way begins; with segmentsCut it goes back to zero in SaveBest.
    /// </summary>
    int segmentsToCut;
    int segmentsCut;
    /// <summary>
    /// Start of the previous batch in seconds at a steady pace; CutUpTo takes the difference to the
    /// next one.
    /// </summary>
    float lastBatchTime;
    static CoreSaveData Core => Records.Core;

    protected override void OnCreated()
    {
        runner = Get<InfiniteMainTarget>()!;
        bus.Hear<ChunkHighScoreEnterREvent>(EnterTower);
        bus.Hear<HighScoreMoveDirectionChangerEnterREvent>(_ => Climb());
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(EnterCorridor);
    }

    /// <summary>Who closes the window on the way through a corridor has come as far as his heat reaches.</summary>
    protected override void OnQuit()
    {
        if (finale is not HorizontalChunkHighScore corridor)
            return;
        // The count is known from the entry on, so the result can be kept before the ride is over.
        // After a save it is zero, and nothing is recorded twice.
        if (segmentsToCut == corridor.FirstScoreSegments.Count)
            KeepSword();
        else if (segmentsToCut > Core.ActiveHorizontalHighScoreSegment)
            KeepBest();
    }

    // ---- on entry ----

    void EnterTower(ChunkHighScoreEnterREvent message)
    {
        var tower = message.ChunkHighScore;
        Enter(
            tower,
            VelmorCameraState.HighScore_1,
            VelmorCameraState.HighScore_3,
            () =>
            {
                // Runs when the hand has finished moving aside, because the mark of the old best
                // takes the hand's X.
                if (tower.HighScoreTarget is { } oldBest && HandRoot is { } hand)
                    oldBest.Position = new Vector3(
                        hand.Position.X,
                        Core.HighScoreHeight,
                        Entity.Position.Z
                    );
            }
        );
    }

    void EnterCorridor(HorizontalChunkHighScoreEnterREvent message)
    {
        var corridor = message.ChunkHighScore;
        // A child of the corridor for the entrance, so that EntranceZ is measured from the
        // corridor. RideCorridor lets go again before it moves in world space.
        Entity.SetParent(corridor.Entity);
        runner.StopMove();
        if (corridor.swordBase != null)
            runner.GetEpicSwordTemplate.Copy(corridor.swordBase);
        // RideCorridor needs the finale that Enter stores below; the second that the entrance
        // lasts leaves time for that.
        Tween.MoveLocalZ(Entity, EntranceZ, EntranceSeconds).WhenDone(RideCorridor);
        Enter(
            corridor,
            VelmorCameraState.Horizontal_HighScore_1,
            VelmorCameraState.Horizontal_HighScore_3
        );
        // Whoever closes the window now gets that far too.
        segmentsToCut = WayThrough(corridor);
    }

    Entity? HandRoot => runner.PlayerSwerveController?.TargetTransform;

    void Enter(
        HighScoreChunkBase chunk,
        VelmorCameraState view,
        VelmorCameraState newBest,
        Action? whenAside = null
    )
    {
        runner.ShowBonusBoard(false);
        // OnFrame adds this to the speed, it does not multiply: a CurrentSpeed of 10 gives a bonus
        // of 12.
        runner.CurrentBonusSpeed = runner.CurrentSpeed * EntrySpeedUp;
        finale = chunk;
        if (chunk.TopScoreTarget is { } topScore)
            RunCameras.Aim(topScore, newBest);
        Show(view, BlendSeconds + .1f);
        runner.PlayerSwerveController?.DisableInput = true;
        // Without a hand nothing moves aside, and whenAside is not run either.
        if (HandRoot is { } hand)
            Tween.MoveLocalX(hand, HandAside, AsideSeconds).Done = whenAside;
    }

    /// <summary>Blends over; the changes after it are cuts again.</summary>
    static void Show(VelmorCameraState view, float secondsToCuts)
    {
        RunCameras.SetBlend(BlendSeconds);
        RunCameras.Show(view);
        Tween.Delay(secondsToCuts, () => RunCameras.SetBlend(0));
    }

    // ---- over the segments ----

    void Climb()
    {
        // The message for the change of direction means nothing unless a tower was entered before.
        if (finale is not ChunkHighScore tower)
            return;
        runner.ShowBonusBoard(false);
        runner.groundCollider?.On = false;
        var heat = Singleton.Get<HeatManager>();
        heat?.Init();
        segmentsToCut = tower.CutAll(heat?.CurrentPower ?? 0);
        // The runner is not stopped on entering a tower, so the mark is brought to the Z where the
        // climb really starts.
        tower.HighScoreTarget?.SetZ(Entity.Position.Z);
        CutSegments(
            Vector3.UnitY,
            Ease.InOutCubic,
            PushArrowUp,
            () =>
            {
                bool isNewBest = Core.HighScoreHeight <= Entity.Position.Y;
                // The best of a tower is kept as a height.
                Tell(oldBest: 0, isNewBest);
                if (isNewBest)
                    SetNewHighScoreAndChangeToTopScoreCamera();
                else
                    runner.ChangeToHighScoreCamera();
            }
        );
    }

    public void RideCorridor()
    {
        if (finale is not HorizontalChunkHighScore corridor)
            return;
        // Counted again after the entrance, so the ride goes by the power of this moment. Init
        // does not weigh a sword twice within one finale.
        segmentsToCut = WayThrough(corridor);
        // Decided before the ride because the easing depends on it: a winner is still gathering
        // speed at the last segment and goes on to the sword, others slow down to a stop.
        bool winsSword = segmentsToCut == corridor.FirstScoreSegments.Count;
        Entity.SetParent(null);
        CutSegments(
            Vector3.UnitZ,
            winsSword ? Ease.InCubic : Ease.InOutCubic,
            PushArrowOn,
            () =>
            {
                // Read before anything is saved, since KeepBest overwrites it.
                int best = Core.ActiveHorizontalHighScoreSegment;
                // A tie is no new best in the message but still takes the ending of one below.
                // With a best of 12, 13 segments are told as new, 12 are not, and 11 lead to the
                // camera of the old best. A super ore can reach the tie at most, unless it wins
                // the sword.
                Tell(best, isNewBest: segmentsToCut > best);
                if (winsSword)
                    ExecuteHighScorePrizeRoadSequence();
                else if (segmentsToCut >= best)
                    SetNewHorizontalHighScoreAndChangeToTopScoreCamera();
                else
                    runner.ChangeToHorizontalHighScoreCamera();
            }
        );
    }

    /// <summary>How many segments the sword's heat is worth.</summary>
    static int WayThrough(HorizontalChunkHighScore corridor)
    {
        var heat = Singleton.Get<HeatManager>();
        heat?.Init();
        // A super ore is worth the best so far and no more.
        return SessionStatic.IsSuperOreEquipped
            ? Math.Min(Core.ActiveHorizontalHighScoreSegment, corridor.FirstScoreSegments.Count)
            : corridor.CalculateCountForSegmentsToCut(heat?.CurrentPower ?? 0);
    }

    /// <summary>Without any the way has no length: it is over at once.</summary>
    void CutSegments(Vector3 direction, Ease ease, Action moved, Action done)
    {
        segmentsCut = 0;
        lastBatchTime = 0;
        runner.StopMove();
        Singleton.Get<AudioManager>()?.ResetPitch();
        // 10 segments take 2 seconds and 35 take 7; 50 take 7 as well and are passed faster.
        float seconds = SecondsPerSegment * Math.Min(segmentsToCut, SegmentsAtFullTime);
        var start = Entity.Position;
        var way = direction * HighScoreChunkBase.LengthOf(segmentsToCut);
        Tween
            .Value(
                0,
                1,
                seconds,
                share =>
                {
                    // Position first, since the arrow is pushed from it. The count is cut down to
                    // whole segments: 10 segments at a share of .37 give 3, and a share of 1 gives
                    // all 10.
                    Entity.Position = start + way * share;
                    moved();
                    CutUpTo((int)(segmentsToCut * share), seconds);
                }
            )
            .With(ease)
            .WhenDone(done);
    }

    void PushArrowUp()
    {
        float height = Entity.Position.Y + ArrowHeight;
        // The arrow rests until the player comes near enough and is never pulled down. With the
        // arrow at 10, a player at 8 reaches 9.5 and leaves it; at 9 he lifts it to 10.5.
        if (finale?.HighScoreArrow is { } arrow && arrow.Position.Y <= height)
            arrow.SetY(height);
    }

    void PushArrowOn()
    {
        float z = Entity.Position.Z;
        if (finale?.HighScoreArrow is not { } arrow || z < arrow.Position.Z)
            return;
        // Once the player reaches the arrow, the mark of the best travels along with it.
        arrow.SetZ(z);
        finale.HighScoreTarget?.SetZ(z);
    }

    /// <summary>
    /// All that were passed in this frame; each takes as long to open as the last batch lasted.
    /// </summary>
    void CutUpTo(int count, float seconds)
    {
        // Most frames may pass no new segment. With none to cut at all this also returns before
        // the division by segmentsToCut.
        if (segmentsCut >= count)
            return;
        // segmentsCut is still the count before this batch. With 10 segments in 2 seconds, counts
        // of 1, 3 and 4 give batch times of 0, .2 and .6, so the batches open in 0, .2 and .4
        // seconds.
        float batchTime = seconds * segmentsCut / segmentsToCut;
        float cutTime = batchTime - lastBatchTime;
        lastBatchTime = batchTime;
        var cue = segmentsCut < segmentsToCut - 1 ? runner.OnSegmentCut : runner.OnLastSegmentCut;
        for (int i = segmentsCut; i < count; i++)
        {
            // Climb and RideCorridor have checked the finale before the ride, and it is not set
            // back to null.
            finale!.OpenSegment(i, cutTime);
            cue.Raise();
        }
        segmentsCut = count;
    }

    // ---- the end ----

    void Tell(int oldBest, bool isNewBest) =>
        ReactiveMessageHelper.Publish(new FinaleStoppedREvent(segmentsCut, oldBest, isNewBest));

    /// <summary>Shows how far away the best still is.</summary>
    public void ShowOldBest(VelmorCameraState cameraState, bool isHorizontal) =>
        Tween.Delay(
            SecondsToOldBest,
            () =>
            {
                // The run ends 2.5 seconds after the call: 1 before the view changes and 1.5 to
                // look at it.
                Show(cameraState, BlendSeconds);
                Singleton.Get<AudioManager>()?.ResetPitch();
                Tween.Delay(SecondsOfOldBest, () => EndRun(isHorizontal));
            }
        );

    /// <summary>
    /// HeatManager clears its heat on this message, so the sword is weighed anew in the next
    /// finale.
    /// </summary>
    static void EndRun(bool isHorizontal) =>
        ReactiveMessageHelper.Publish(
            new OnHighScoreEndedREvent(isHorizontal, IsFinishedSwordDoor: false)
        );

    void SetNewHighScoreAndChangeToTopScoreCamera()
    {
        if (finale?.HighScoreArrow is { } arrow)
            Core.HighScoreHeight = arrow.Position.Y;
        SaveBest();
        Tween.Delay(SecondsOfNewBest, () => EndRun(isHorizontal: false));
    }

    void SetNewHorizontalHighScoreAndChangeToTopScoreCamera()
    {
        KeepBest();
        Tween.Delay(
            SecondsOfNewBest,
            () =>
            {
                EndRun(isHorizontal: true);
                ReactiveMessageHelper.Publish(new HorizontalOnHighScoreEndedREvent());
            }
        );
    }

    void KeepBest()
    {
        // Must come before SaveBest, which sets segmentsToCut to zero.
        Core.ActiveHorizontalHighScoreSegment = segmentsToCut;
        SaveBest();
    }

    void KeepSword()
    {
        // Raised before KeepBest, so that the save in there writes the index and the best
        // together. The count of claimed swords lies in another record and needs its own save.
        Core.ActiveHorizontalHighScoreSegmentHolderIndex++;
        KeepBest();
        Records.Upgrade.ClaimedEpicSwordCount++;
        Records.Upgrade.Save();
    }

    void SaveBest()
    {
        Records.Core.Save();
        // Tells OnQuit that this finale is settled: zero does not beat a stored best, and it
        // matches the segment count of an empty corridor alone.
        segmentsToCut = segmentsCut = 0;
    }

    /// <summary>
    /// Every segment is cut: the sword is the player's, who takes it on the way and runs on behind the finale.
    /// </summary>
    void ExecuteHighScorePrizeRoadSequence()
    {
        // The one that is on show, before the count rises.
        var sword = runner.GetEpicSwordTemplate;
        // Saved before the way to the sword, so that closing the window during those 2 seconds
        // does not lose it. The cleared counters keep OnQuit from counting it a second time.
        KeepSword();
        Tween
            .MoveLocalZ(Entity, Entity.LocalPosition.Z + PrizeWay, PrizeSeconds)
            .WhenDone(() =>
            {
                Show(VelmorCameraState.Preparing, BlendSeconds);
                // Gives back what the finale took, bonus speed, ground and steering, and then lets
                // the runner go. The run continues, so EndRun is not called here.
                runner.CurrentBonusSpeed = 0;
                runner.groundCollider?.On = true;
                runner.PlayerSwerveController?.DisableInput = false;
                runner.StartMove();
                ReactiveMessageHelper.Publish(new OnHorizontalHighScoreBonusRoad());
                ReactiveMessageHelper.Publish(new HighScoreSwordAcquiredREvent(sword));
                runner.OnHighScoreSwordAcquired.Raise();
            });
    }
}
