/*
 * Drives a melt by two bus events. The release event shows the melting area of the current mode
 * and puts the lava in place; the melt event lights the high fire, fills the bowl and lets the
 * area cast its weapon. When the filling ends, the area's cutscene plays and the camera glides to
 * it. The area depends on the current sword mode, and a mode without one skips what concerns the
 * area.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// Runs the melt: the bowl fills with lava, then the cutscene of the weapon's melting area casts it.
/// A cutscene ends the sequence with `FinishSequence`, and shows the skip button when it likes.
/// </summary>
public sealed class MeltController : Component
{
    const float FillSeconds = 3;

    public Entity? lavaRoot;

    /// <summary>Where the lava lies during the melt, inside its parent.</summary>
    public Vector3 lavaDownVector;
    public Button? skipButton;
    public Entity? skipRoot;
    public SerializedDictionary<SwordModeTypes, MeltingAreaBase> meltingAreaDict = [];

    readonly BusListener bus = new();

    public MeltingAreaBase? CurrentMeltingArea =>
        meltingAreaDict.GetValueOrDefault(SwordModeHelper.CurrentSwordMode);

    protected override void OnCreated()
    {
        // The names are one step apart: the release event calls `OnMeltButtonClicked`, the melt
        // event starts the filling.
        bus.Hear<OnReleaseButtonClickedREvent>(_ => OnMeltButtonClicked());
        bus.Hear<OnMeltButtonClickedREvent>(_ => OnBowlStartedFilling());
    }

    protected override void OnFirstFrame()
    {
        ResetTimeline();
        SetSkip();
    }

    public void ResetTimeline()
    {
        if (CurrentMeltingArea is not { } area)
            return;
        if (area.director is { } director)
        {
            director.Stop();
            director.Time = 0;
            // Poses the scene at time 0 first, so that it can't overwrite the bowl and the fire
            // set afterwards.
            director.Evaluate();
        }
        area.bowlLavaSkinnedRenderer?.SetWeight(0, 0);
        area.ShowFire(isHigh: false);
        area.OnTimelineFinished();
    }

    public void SetSkip()
    {
        int firstLevel = SwordRemote.SkipButtonShowLevel;
        // Stays hidden until a cutscene shows it; its root depends on the remote switch and the
        // levels played.
        skipButton?.Entity.Shown = false;
        skipRoot?.Shown =
            SwordRemote.EnableSkipMeltButton
            && SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel() >= firstLevel;
        skipButton?.Clicked.Add(() =>
        {
            skipButton.Entity.Shown = false;
            CurrentMeltingArea?.FinishSequence();
        });
    }

    /// <summary>The ores are on their way.</summary>
    public void OnMeltButtonClicked()
    {
        CurrentMeltingArea?.Entity.Shown = true;
        lavaRoot?.LocalPosition = lavaDownVector;
        if (SwordRemote.InterOnMeltButtonClicked)
            PublisherEvents.CheckOfferInterAd();
        CurrentMeltingArea?.OnMeltButtonClicked();
    }

    public void OnBowlStartedFilling()
    {
        PlayBowlLavaSequence();
        // Casts the weapon while the bowl fills, so that it is there when the cutscene starts
        // three seconds later.
        CurrentMeltingArea?.OnBowlStartedFilling();
    }

    public void PlayBowlLavaSequence()
    {
        if (CurrentMeltingArea is not { } area)
            return;
        area.ShowFire(isHigh: true);
        PlayFx.Melt(false);
        // Keeps to the area found at the start, even if the mode changes during the filling.
        Tween
            .Value(0, 100, FillSeconds, fill => area.bowlLavaSkinnedRenderer?.SetWeight(0, fill))
            .WhenDone(() => StartTimeline(area));
    }

    static void StartTimeline(MeltingAreaBase area)
    {
        area.highFireParticle?.Entity.Shown = false;
        area.PlayDirector();
        MeltCamera.GlideTo(VelmorCameraState.Special3);
    }
}
