using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// <summary>
/// The way through the levels: what lies behind, the point that was just reached, and what comes next. The
/// way to that point fills, then the next one opens, then the lock after it falls.
/// </summary>
public sealed class LevelRoadMapController : Component
{
    const float FirstPop = .1f;
    const float PopSeconds = .18f;
    const int PopsToPoint = 4;
    const int PopsBeyond = 6;
    const float NextDelay = .5f;
    const float EndDelay = .2f;

    /// <summary>Filled whenever the view plays.</summary>
    public List<SliderCompletedRoad> resetSliderList = [];
    public List<LevelRoadMapPointContainer> levelRoadMapPoint = [];
    public SfxData? levelReachedSfxData;
    public SfxData? nextLevelReachedSfxData;
    public SfxData? levelReachedFillSfxData;

    Tween? futureDelay;
    Sequence? progressSounds;

    int Last => levelRoadMapPoint.Count - 1;

    public int GetPointCount() => levelRoadMapPoint.Count;

    /// <summary>Where the camera stands to show that point.</summary>
    public float GetZPos(int targetLevel) =>
        levelRoadMapPoint[Math.Clamp(targetLevel, 0, Last)].zPos;

    public void PlayEffect(int targetLevel)
    {
        foreach (var road in resetSliderList)
            road.SetSlider();
        futureDelay.Stop();
        int reached = Math.Clamp(targetLevel, 0, Last);
        Singleton.Get<AudioManager>()?.ResetPitch();
        for (int i = 0; i <= Last; i++)
            if (i < reached)
                levelRoadMapPoint[i].OldCase();
            else if (i > reached)
                levelRoadMapPoint[i].CloseCase();
        Wait(FirstPop, () => GiveProgressSfx(PopsToPoint));
        levelRoadMapPoint[reached].CurrentCase(() => OpenNext(reached), TellReached);
    }

    void TellReached()
    {
        levelReachedSfxData?.PlaySfx();
        PlayNextLevelReachedSfx();
    }

    void OpenNext(int reached)
    {
        if (reached + 1 <= Last)
            levelRoadMapPoint[reached + 1].NextCase();
        if (reached + 2 <= Last)
            futureDelay = Wait(NextDelay, () => levelRoadMapPoint[reached + 2].FutureCase());
    }

    /// <summary>One sound at once and so many more, each higher than the last.</summary>
    public Sequence GiveProgressSfx(int repeatCount)
    {
        progressSounds.Stop();
        levelReachedFillSfxData?.PlaySfx();
        progressSounds = Sequence.New().RealTime();
        for (int i = 0; i < repeatCount; i++)
            progressSounds.Wait(PopSeconds).Do(() => levelReachedFillSfxData?.PlaySfx());
        return progressSounds;
    }

    public void PlayNextLevelReachedSfx() =>
        Wait(
            NextDelay,
            () =>
                GiveProgressSfx(PopsBeyond)
                    .WhenDone(() => Wait(EndDelay, () => nextLevelReachedSfxData?.PlaySfx()))
        );

    /// <summary>The view may be closed by then.</summary>
    Tween Wait(float seconds, Action action) =>
        Tween
            .Delay(
                seconds,
                () =>
                {
                    if (IsRunning)
                        action();
                }
            )
            .RealTime();

    protected override void OnSwitchedOff()
    {
        futureDelay.Stop();
        progressSounds.Stop();
        foreach (var point in levelRoadMapPoint)
            point.DisposeTween();
    }
}
