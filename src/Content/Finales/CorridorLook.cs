using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Finales;

/// <summary>
/// Lets the numbers of a corridor be read from afar: what is further away stands higher and sinks as
/// the sword comes near.
/// </summary>
public sealed class CorridorLook : Component
{
    const float RisePerMetre = .085f;

    /// <summary>Metres from the runner to where he cuts.</summary>
    const float Reach = 5.6f;

    /// <summary>Metres ahead beyond which nothing is seen.</summary>
    const int Ahead = 125;

    /// <summary>A longer corridor gets a floor of its own.</summary>
    const int MostOnRoad = 110;
    internal const float SinkSeconds = .35f;

    /// <summary>Metres ahead of the sword up to which steps sink at its end; up to twice as far they sink less.</summary>
    const float SunkWay = 30;
    internal const float SunkDepth = 2.6f;
    const float FadeSeconds = .3f;

    static readonly Vector3 namedSize = new(2.28f, 1.6f, 1.35f);

    public HorizontalChunkHighScore Corridor = null!;
    public Entity Row = null!;
    public Entity Shrine = null!;
    public Entity Arrow = null!;
    public Entity Floor = null!;

    readonly BusListener bus = new();

    /// <summary>When each segment came apart, in their order.</summary>
    readonly List<float> cutTimes = [];
    int firstFalling;
    int dressed;
    int firstWhole;
    float lastFront = float.NaN;

    /// <summary>How far the steps have sunk at the end of the run: 1 is all of their way.</summary>
    float sunk;
    bool isShrineGone;

    protected override void OnCreated()
    {
        bus.Hear<HighScoreSwordAcquiredREvent>(_ => SinkShrine());
        // They would stand behind the name and the health of the boss.
        bus.Hear<OnBossBattleStartedREvent>(_ => FadeNumbers(1, 0));
        bus.Hear<OnBossDeathREvent>(_ => FadeNumbers(0, 1));
        bus.Hear<FinaleStoppedREvent>(_ => MakeRoom());
    }

    protected override void OnSwitchedOff() => bus.Leave();

    /// <summary>The steps ahead sink into the road: nothing stands behind the result.</summary>
    void MakeRoom()
    {
        StayAtResult();
        FadeNumbers(1, 0);
        Tween
            .Value(0, 1, SinkSeconds, share => (sunk, lastFront) = (share, float.NaN))
            .With(Ease.InOutQuad);
    }

    /// <summary>It names the old best, too; the place of that one is bare by now.</summary>
    static void StayAtResult()
    {
        if (Singleton.Get<StateDrivenCameraManager>() is not { } cameras)
            return;
        var view = cameras.GetCameraByState(VelmorCameraState.Horizontal_HighScore_1);
        cameras.ChangeCameraFollow(VelmorCameraState.Horizontal_HighScore_2, view?.Follow);
        cameras.ChangeCameraLookAt(VelmorCameraState.Horizontal_HighScore_2, view?.LookAt);
    }

    float HeightAt(float place, float front)
    {
        float beyond = Math.Clamp((place - front - SunkWay) / SunkWay, 0, 1);
        return Mix.Of(RiseAt(place, front), -SunkDepth, sunk * (1 - beyond));
    }

    void FadeNumbers(float from, float to) =>
        Tween.Value(
            from,
            to,
            FadeSeconds,
            opacity =>
            {
                for (int i = firstWhole; i < Math.Min(firstWhole + Ahead, dressed); i++)
                {
                    var score = Corridor.FirstScoreSegments[i].ScoreField!;
                    score.Colour = score.Colour with { A = opacity };
                    score.Edge = score.Edge with { A = opacity };
                }
            }
        );

    /// <summary>The shrine sinks, and the runner goes on over it.</summary>
    void SinkShrine()
    {
        isShrineGone = true;
        Tween
            .MoveLocalY(Shrine, -4, SinkSeconds)
            .With(Ease.InBack)
            .WhenDone(() => Shrine.Shown = false);
    }

    protected override void OnLateFrame()
    {
        var segments = Corridor.FirstScoreSegments;
        while (dressed < segments.Count && segments[dressed].ScoreField!.Text != "")
            Dress(segments[dressed], dressed++);
        float front = FrontOfSword();
        MoveHalves(segments);
        if (front == lastFront && dressed == segments.Count)
            return;
        lastFront = front;
        int end = Math.Min(firstWhole + Ahead, dressed);
        for (int i = firstWhole; i < end; i++)
            segments[i].Entity.SetLocalZ(-HeightAt(segments[i].Entity.LocalPosition.Y, front));
        if (!isShrineGone)
            Shrine.SetLocalY(RiseAt(Corridor.swordShrine!.LocalPosition.Y, front));
        // It gets its place beside the segments when the runner enters.
        Arrow.Shown = Corridor.highScoreArrow!.LocalPosition.X < 0;
        PlaceArrow(segments);
    }

    /// <summary>On the free half of the step that it means; once that is cut, on the road beside it.</summary>
    void PlaceArrow(List<HighScoreSegment> segments)
    {
        int best = Records.Core.ActiveHorizontalHighScoreSegment - 1;
        int index = Math.Clamp(Math.Max(best, firstWhole - 1), 0, segments.Count - 1);
        var step = segments[index].Entity.Position;
        bool isCut = index < firstWhole;
        Arrow.LocalScale = new Vector3(isCut ? .62f : .74f);
        Arrow.LocalAngles = new Vector3(isCut ? 30 : 40, 0, 0);
        Arrow.Position = isCut
            ? new Vector3(Row.Position.X - .95f, .5f, step.Z)
            : step + new Vector3(-.75f, .86f, -.34f);
    }

    void MoveHalves(List<HighScoreSegment> segments)
    {
        for (; firstWhole < segments.Count && !segments[firstWhole].mRigidbody!.Held; firstWhole++)
        {
            // Left to itself it would tumble before the sword in one piece.
            segments[firstWhole].mRigidbody!.Held = true;
            cutTimes.Add(Clock.Now);
        }
        for (int i = firstFalling; i < firstWhole; i++)
        {
            float age = Clock.Now - cutTimes[i];
            if (age < FallingHalves.Seconds)
                FallingHalves.Place(segments[i], age, HighScoreChunkBase.IsTenth(i));
            else
            {
                segments[i].Entity.Shown = false;
                firstFalling = i + 1;
            }
        }
    }

    /// <summary>The sword's place in the row; before its beginning all stand still.</summary>
    float FrontOfSword()
    {
        float runner = Singleton.Get<Player>()?.Entity.Position.Z ?? float.MinValue;
        return MathF.Max(runner + Reach - Row.Position.Z, 0);
    }

    static float RiseAt(float place, float front) => MathF.Max(place - front, 0) * RisePerMetre;

    /// <summary>
    /// The number lies on the slanted face; a name goes over both halves of its larger segment.
    /// </summary>
    void Dress(HighScoreSegment segment, int index)
    {
        bool isNamed = HighScoreChunkBase.IsTenth(index);
        var face = ScoreSegmentModel.FaceMiddle;
        float lean = ScoreSegmentModel.FaceLean;
        var score = segment.ScoreField!;
        if (isNamed)
        {
            segment.LeftRenderer!.Entity.LocalScale = namedSize;
            segment.RightRenderer!.Entity.LocalScale = namedSize;
            face *= namedSize;
            lean = MathF.Atan(MathF.Tan(lean) * namedSize.Z / namedSize.Y);
        }
        score.Entity.LocalPosition = new Vector3(isNamed ? 0 : 1.5f, face.Y + .08f, -face.Z - .05f);
        score.Align = Align.Centre;
        score.Height = isNamed ? .85f : .37f;
        score.Box = new Vector2(isNamed ? 5.4f : 2, 1.2f);
        score.Tilt = lean * 180 / MathF.PI;
        score.Edge = Segments.EdgeOf(index);
        if (index + 1 == Corridor.FirstScoreSegments.Count)
            EndAt(segment.Entity.LocalPosition.Y, isLong: index >= MostOnRoad);
    }

    /// <summary>The prize is seen from afar, long before the runner enters.</summary>
    void EndAt(float length, bool isLong)
    {
        Corridor.swordShrine!.SetLocalY(length + HorizontalChunkHighScore.ShrineDistance);
        Floor.Shown = isLong;
        Floor.LocalScale = new Vector3(1, 1, (length + 20) / RoadModel.Length);
    }
}
