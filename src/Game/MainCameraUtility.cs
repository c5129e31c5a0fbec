/*
 * Bus messages drive two effects here: speed particles, and a darkening of the main camera during
 * the tutorial. OnCreated ties messages to ShowSpeed for the particles, and to Dim,
 * BrightenForMerge and EndDimming for the darkness. Dim sets the darkness, a merge lifts it for a
 * moment, and EndDimming ends it by removing the overlay camera. Once that camera is gone Dim does
 * nothing, so a later message can't bring the darkness back.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Progression;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game;

/// <summary>
/// Rushes past the screen while the run is fast, and dims the world while the first tutorial shows
/// where to touch.
/// </summary>
public sealed class MainCameraUtility : Component
{
    const float BrightSeconds = .9f;
    const float DarkenSeconds = .3f;

    public Particles? speedParticle;

    /// <summary>How dark the world gets, 0 to 1.</summary>
    public float tutorialDarkVolume = .6f;

    /// <summary>Draws what the tutorial points at, above the darkness.</summary>
    public Camera? noPostProcessCamera;
    public Camera? mainCamera;

    readonly BusListener bus = new();
    Tween? darkening;

    protected override void OnCreated()
    {
        bus.Hear<RampExitREvent>(ramp =>
        {
            // A ramp without the flag leaves the particles as they are; it doesn't turn them off.
            if (ramp.EnableSpeedFx)
                ShowSpeed(true);
        });
        // Each spawned sector decides anew: a bonus sector turns the particles on, any other kind
        // or null turns them off.
        bus.Hear<OnSectorSpawnedREvent>(message => ShowSpeed(IsBonus(message.Sector)));
        bus.Hear<OnNewSwordHighScoreEnterREvent>(_ => ShowSpeed(true));
        bus.Hear<RampJumpDownREvent>(_ => ShowSpeed(false));
        bus.Hear<ChunkHighScoreEnterREvent>(_ => ShowSpeed(false));
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => ShowSpeed(false));
        bus.Hear<PlayerSwordBrokenREvent>(_ => ShowSpeed(false));
        bus.Hear<OnHighScoreEndedREvent>(_ => ShowSpeed(false));
        bus.Hear<OnLevelStartedREvent>(_ => ShowSpeed(false));
        bus.HearLate<OnFirstTouchREvent>(1, _ => BeginRun());
        bus.Hear<TutorialTask1StartedREvent>(_ => Dim());
        bus.Hear<OnTutorialTask5StartedREvent>(_ => EndDimming());
        bus.Hear<OnOresMergedREvent>(_ => BrightenForMerge());
    }

    protected override void OnFirstFrame()
    {
        if (Records.Core.IsTutorialComplete)
            EndDimming();
    }

    static bool IsBonus(SectorBase? sector) => sector?.sectorType == SectorTypes.Bonus;

    void BeginRun()
    {
        if (
            GameModeHelper.IsCurrentGameMode(GameModesType.Sword)
            && IsBonus(Singleton.Get<SectorManager>()?.CurrentSector)
        )
            ShowSpeed(true);
    }

    void ShowSpeed(bool isShown)
    {
        if (speedParticle is not { } speed)
            return;
        speed.Entity.Shown = isShown;
        if (isShown)
            speed.Play();
        else
            speed.Stop();
    }

    void Dim()
    {
        if (!noPostProcessCamera.IsAlive())
            return;
        noPostProcessCamera.Entity.Shown = true;
        mainCamera?.Dimmed = tutorialDarkVolume;
    }

    /// <summary>What the first merge makes is seen in full light.</summary>
    void BrightenForMerge()
    {
        // Nothing happens unless the world is dark now. A second merge during the bright pause
        // finds 0 here and leaves the waiting tween alone.
        if (mainCamera is not { Dimmed: > 0 } camera)
            return;
        darkening.Stop();
        camera.Dimmed = 0;
        // With the default volume the world stays at 0 for .9 seconds, then climbs to .6 within .3
        // seconds.
        darkening = Tween
            .Value(0, tutorialDarkVolume, DarkenSeconds, dark => camera.Dimmed = dark)
            .After(BrightSeconds);
    }

    /// <summary>Takes the dimming camera away for good.</summary>
    void EndDimming()
    {
        if (!noPostProcessCamera.IsAlive())
            return;
        // The tween writes Dimmed by itself, so it has to stop before the 0 below, or it would
        // darken the world again.
        darkening.Stop();
        mainCamera?.Overlays.Clear();
        mainCamera?.Dimmed = 0;
        noPostProcessCamera.Entity.Remove();
        noPostProcessCamera = null;
    }
}
