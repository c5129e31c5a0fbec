/*
 * Switches the run scene between its main camera and two roadmap views, which share one pan
 * controller and one set of gestures. OnCreated locks the camera and wires the buttons and bus
 * events. Each way in copies its templates, has LeadCamera set target, limits and speed, and
 * places the camera only after that. Each way out removes the copies and calls GiveCameraBack. For
 * the levels, isShownAtLevelEnd carries from opening to closing whether the run's end opened them,
 * which decides what follows.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// Opens the two roadmaps of the run scene: the way through the levels, by its button or by itself after
/// some won runs, and the collection of weapons that are still to be forged.
/// </summary>
public sealed class RoadmapController3D : Component
{
    /// <summary>The player reads first that he has won.</summary>
    const float SecondsAfterRun = 1;

    public PinchAndPanController? pan3D;

    /// <summary>Runs only while a roadmap is open.</summary>
    public Gestures? finger;
    public Entity? loadingObject;

    // The collection.
    public Entity? root;
    public Button? roadmapButton;
    public Button? closeButton;
    public Entity? roadMapCamera;
    public Entity? collectionUI;
    public Button? axeButton;
    public Button? swordButton;
    public RoadMapItemController? axeItemCollectionTemplate;
    public RoadMapItemController? swordItemCollectionTemplate;

    /// <summary>Lower and upper end of the camera's way.</summary>
    public Vector2 maxMinZRoadMap;

    /// <summary>How fast a finger moves the camera: from -99, slow, to 99.</summary>
    public float divideValueMultiplierRatio;

    // The levels.
    public Button? levelRoadmapButton;
    public Button? closeLevelRoadmapButton;
    public Entity? levelRoadMapParent;
    public Entity? levelRoadMapCamera;
    public Vector2 maxMinZLevelRoadMap;

    /// <summary>Made when it is opened first: every run would begin later otherwise.</summary>
    public Func<LevelRoadMapController>? levelRoadmapTemplate;

    /// <summary>
    /// At 99 the pan controller keeps a hundredth of its default divisor: with a default of 2, 2 *
    /// .01 * 62.5 = 1.25 instead of 125, so the same drag moves the camera a hundred times as far.
    /// </summary>
    public float divideValueMultiplierRatioForLevelRoadmap = 99;

    readonly BusListener bus = new();
    RoadMapItemController? axeItems;
    RoadMapItemController? swordItems;
    LevelRoadMapController? levelView;
    /// <summary>
    /// Set by OpenAtLevelEnd, read and cleared by CloseLevels.
    /// </summary>
    bool isShownAtLevelEnd;

    static int LevelNumber => Records.Core.LevelNumber;

    static Entity? MainCamera => Singleton.Get<StateDrivenCameraManager>()?.MainCamera?.Entity;

    protected override void OnCreated()
    {
        Singleton.AddEngineObject<RoadmapController3D>(this);
        loadingObject?.Shown = false;
        collectionUI?.Shown = false;
        root?.Shown = false;
        Show(roadmapButton, false);
        Show(closeButton, false);
        LockCamera();
        roadmapButton?.Clicked.Add(OpenCollection);
        closeButton?.Clicked.Add(CloseCollection);
        axeButton?.Clicked.Add(() => ShowTrack(isAxe: true));
        swordButton?.Clicked.Add(() => ShowTrack(isAxe: false));
        bus.Hear<OnFirstTouchREvent>(_ =>
        {
            Show(roadmapButton, false);
            Show(levelRoadmapButton, false);
        });
        LevelRoadMapInitialize();
    }

    /// <summary>
    /// The check asks ForgeManager for its level. With none registered the comparison with null is
    /// false and the button stays hidden.
    /// </summary>
    protected override void OnFirstFrame() => Show(roadmapButton, CheckOpenRoadMapButton());

    static void Show(Button? button, bool isShown) => button?.Entity.Shown = isShown;

    // ---- the camera ----

    void LockCamera()
    {
        pan3D?.DisablePan = true;
        pan3D?.DisablePinch = true;
        finger?.On = false;
    }

    void LeadCamera(Entity? camera, Vector2 limits, float speed)
    {
        MainCamera?.Shown = false;
        finger?.On = true;
        if (pan3D is not { } pan)
            return;
        // This uses the target and limits of the previous opening, so callers must place the
        // camera themselves after LeadCamera.
        pan.ResetPosition();
        pan.DisablePan = false;
        pan.DisablePinch = false;
        pan.SetMovementTarget(camera);
        // X is the lower end and Y the upper, though the fields passed in are named the other way
        // round.
        pan.SetMaxMinZLimit(limits.X, limits.Y);
        pan.ChangeDivideValueMultiplierWithRatio(speed);
    }

    void GiveCameraBack()
    {
        MainCamera?.Shown = true;
        LockCamera();
    }

    // ---- the levels ----

    void LevelRoadMapInitialize()
    {
        Show(closeLevelRoadmapButton, false);
        levelRoadmapButton?.Clicked.Add(() =>
        {
            OpenLevels();
            Show(roadmapButton, false);
            ReactiveMessageHelper.Publish(new LevelRoadmapREvent(true));
        });
        closeLevelRoadmapButton?.Clicked.Add(CloseLevels);
        bus.Hear<OnHighScoreEndedREvent>(_ => Tween.Delay(SecondsAfterRun, OpenAtLevelEnd));
        Show(levelRoadmapButton, CheckOpenLevelRoadmap());
    }

    /// <summary>
    /// The button comes one level before the roadmap first opens by itself: with a start level of 5
    /// it shows from LevelNumber 4, while CheckShowLevelRoadMap waits for 5.
    /// </summary>
    static bool CheckOpenLevelRoadmap() =>
        ProgressionRemote.EnableLevelRoadmap
        && LevelNumber + 1 >= ProgressionRemote.LevelRoadmapStartLevel;

    /// <summary>The point that the player has reached; -1 before the first.</summary>
    static int GetPointLevel()
    {
        int levels = ProgressionRemote.LevelRoadmapShowPerLevel;
        // Whole division: with 5 levels per point, LevelNumber 3 gives 4 / 5 - 1 = -1, 4 gives 0
        // and 9 gives 1. The test for 0 also keeps the division from failing.
        return levels == 0 ? -1 : (LevelNumber + 1) / levels - 1;
    }

    /// <summary>
    /// Whether it opens by itself at the end of this run. Who closes it then publishes
    /// `LevelRoadmapOpenSpinOfferREvent`.
    /// </summary>
    public bool CheckShowLevelRoadMap()
    {
        // With a start level of 5 and a rhythm of 3 it opens at 5, 8 and 11; with a rhythm of 0
        // only at 5, and the remainder is never taken. Once the last point is reached it no longer
        // opens by itself. The template is called last, so it is made only when the other
        // conditions hold.
        int since = LevelNumber - ProgressionRemote.LevelRoadmapStartLevel;
        int rhythm = ProgressionRemote.LevelRoadmapShowPerLevel;
        return ProgressionRemote.EnableLevelRoadmap
            && since >= 0
            && (rhythm == 0 ? since == 0 : since % rhythm == 0)
            && levelRoadmapTemplate != null
            && GetPointLevel() < levelRoadmapTemplate().GetPointCount() - 1;
    }

    void OpenAtLevelEnd()
    {
        // Asked when the delay is over, so it goes by the records of that moment and not of the
        // event.
        if (!CheckShowLevelRoadMap())
            return;
        OpenLevels();
        isShownAtLevelEnd = true;
    }

    void OpenLevels()
    {
        // A living view means the levels are open already; a second copy would replace it in
        // levelView and CloseLevels could no longer remove it.
        if (levelView.IsAlive() || levelRoadmapTemplate == null)
            return;
        LevelRoadMapOperationHandleOnCompleted(levelRoadmapTemplate().Copy(levelRoadMapParent));
        Show(closeLevelRoadmapButton, true);
        Show(levelRoadmapButton, false);
    }

    void LevelRoadMapOperationHandleOnCompleted(LevelRoadMapController view)
    {
        levelView = view;
        levelRoadMapParent?.Shown = true;
        // May be -1, so GetZPos and PlayEffect must cope with a point before the first.
        int point = GetPointLevel();
        LeadCamera(
            levelRoadMapCamera,
            maxMinZLevelRoadMap,
            divideValueMultiplierRatioForLevelRoadmap
        );
        // Moves whatever target the pan controller holds, so LeadCamera has to hand over the level
        // camera first.
        pan3D?.SetLevelRoadmapOpenPosition(view.GetZPos(point));
        view.PlayEffect(point);
    }

    void CloseLevels()
    {
        GiveCameraBack();
        levelView?.Entity.Remove();
        levelView = null;
        Show(closeLevelRoadmapButton, false);
        levelRoadMapParent?.Shown = false;
        ReactiveMessageHelper.Publish(new LevelRoadmapREvent(false));
        // The flag is cleared before anything is published about the spin offer, so the next
        // opening by button starts without it.
        bool wasAtLevelEnd = isShownAtLevelEnd;
        isShownAtLevelEnd = false;
        if (wasAtLevelEnd)
        {
            AdsManager.Instance?.ResetInterAdTimer();
            ReactiveMessageHelper.Publish(new LevelRoadmapOpenSpinOfferREvent());
            // After a run neither roadmap button comes back here; the offer event takes their
            // place.
            return;
        }
        Show(levelRoadmapButton, true);
        Show(roadmapButton, CheckOpenRoadMapButton());
    }

    // ---- the collection ----

    static bool CheckOpenRoadMapButton() =>
        ProgressionRemote.EnableRoadmap
        && Singleton.Get<ForgeManager>()?.GetForgeLevel() >= ProgressionRemote.RoadmapStartLevel;

    /// <summary>
    /// Both tracks are copied at once, and without both templates nothing opens. At the end the
    /// button of the current sword mode is pressed, whose click handler, ShowTrack, leaves one
    /// track visible.
    /// </summary>
    void OpenCollection()
    {
        if (
            axeItemCollectionTemplate is not { } axes
            || swordItemCollectionTemplate is not { } swords
        )
            return;
        Show(levelRoadmapButton, false);
        Show(roadmapButton, false);
        axeItems = axes.Copy(root);
        swordItems = swords.Copy(root);
        bool isAxe = SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);
        Enter(isAxe ? axeItems : swordItems);
        swordItems.Initialize(isAxe: false);
        axeItems.Initialize(isAxe: true);
        (isAxe ? axeButton : swordButton)?.Press();
        ReactiveMessageHelper.Publish(new RoadmapOpenedREvent());
    }

    void Enter(RoadMapItemController track)
    {
        LeadCamera(roadMapCamera, maxMinZRoadMap, divideValueMultiplierRatio);
        // Needs the limits from LeadCamera and at least one item, since the count divides the
        // highest ore level: with 10 items, level 12 gives place 12 % 10 = 2.
        pan3D?.SetCollectionOpenPosition(track.RoadmapItemList.Count);
        Show(closeButton, true);
        collectionUI?.Shown = true;
        root?.Shown = true;
    }

    /// <summary>
    /// Only visibility changes, so both tracks keep their state and the camera stays where it is.
    /// </summary>
    void ShowTrack(bool isAxe)
    {
        axeItems?.Entity.Shown = isAxe;
        swordItems?.Entity.Shown = !isAxe;
    }

    void CloseCollection()
    {
        axeItems?.Entity.Remove();
        swordItems?.Entity.Remove();
        GiveCameraBack();
        root?.Shown = false;
        Show(closeButton, false);
        // Needs no check, as this button's click is the only way into the collection.
        Show(roadmapButton, true);
        collectionUI?.Shown = false;
        Show(levelRoadmapButton, CheckOpenLevelRoadmap());
        ReactiveMessageHelper.Publish(new RoadmapClosedREvent());
    }
}
