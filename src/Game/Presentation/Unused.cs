/*
 * Adds operations to several partial classes of the presentation layer: finger callbacks, camera
 * placing and timed camera visits, sounds, coins and touch input. Each part works on the fields
 * and helpers of its own class. The camera visits are routines that switch a state, wait out the
 * blend, tell the listeners and switch again. Touches from the input controls go through Take,
 * which filters them before they reach the listeners.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

// What the classes of this room can do and nobody asks of them.

public abstract partial class FingerActions<T>
{
    /// <summary>
    /// A null or already listed receiver is ignored, so nobody is connected a second time while
    /// still in the list.
    /// </summary>
    public void AddCallbacks(T? receiver)
    {
        if (receiver == null || receivers.Contains(receiver))
            return;
        receivers.Add(receiver);
        Connect(receiver, true);
    }

    /// <summary>
    /// Remove answers false for a receiver that isn't listed, so only a connected one gets
    /// disconnected.
    /// </summary>
    public void RemoveCallbacks(T receiver)
    {
        if (receivers.Remove(receiver))
            Connect(receiver, false);
    }

    /// <summary>In place of all others.</summary>
    public void SetCallbacks(T? receiver)
    {
        // The list is the record of who is connected, so it must be walked before it is cleared.
        // Passing null then leaves no receiver at all.
        foreach (var other in receivers)
            Connect(other, false);
        receivers.Clear();
        AddCallbacks(receiver);
    }
}

public sealed partial class AspectRatioData
{
    public float Ratio => ratio;

    public Vector3 Position => position;
}

public sealed partial class AspectRatioValues
{
    /// <summary>
    /// The order matters when two ratios are equally near to the screen: Place then takes the
    /// earlier one.
    /// </summary>
    public List<AspectRatioData> GetAllAspectData() => [aspect1, aspect2, aspect3, aspect4];

    /// <summary>Puts a shot where the screen that is most like this one has it.</summary>
    public static void Place(
        Dictionary<VelmorCameraState, AspectRatioValues> places,
        VelmorCameraState state,
        Shot? shot,
        Camera? camera
    )
    {
        // A state without an entry is only logged, and the shot stays where it is.
        if (!places.TryGetValue(state, out var values))
        {
            Log.Info($"Cannot find {state} camera aspect ratio");
            return;
        }
        // The smallest difference of ratios wins: a camera aspect of .7 is .2 away from .5 but .05
        // away from .75, so the place for .75 is used. The list has four entries, so MinBy has
        // something to choose from.
        if (shot != null && camera != null)
            shot.Entity.Position = values
                .GetAllAspectData()
                .MinBy(data => MathF.Abs(camera.Aspect - data.Ratio))!
                .Position;
    }
}

public sealed partial class AudioManager
{
    /// <summary>A row that follows starts near there.</summary>
    public void PlaySfxAudioWithRandomPitch(string sfxClipName)
    {
        if (!BeginSfx())
            return;
        PlayPitched(Find(SfxClipNameAudioDict, sfxClipName), RandomPitch());
        // The pitch is drawn a second time here, so the clip heard now and the start of the row
        // can differ a little.
        namedRow.StartAt(sfxClipName, RandomPitch());
    }

    static float RandomPitch() => Dice.Float(LowestRandomPitch, HighestRandomPitch);

    public void StopSfx() => sfxAudioSource?.Stop();

    public void PlaySoundTrackAudio(string soundTrackClipName)
    {
        if (disableAudio)
            return;
        // Raised before the source is checked, so listeners hear of it even when there is no
        // source to play on.
        FireOnSoundTrackAudioClipStarted();
        var clip = Find(SoundTrackClipNameAudioDict, soundTrackClipName);
        if (soundTrackAudioSource is not { } source)
            return;
        source.Clip = clip;
        source.Play();
    }

    public void StopSoundTrackAudio() => soundTrackAudioSource?.Stop();

    public void PlayUIAudio(string uiClipName)
    {
        if (disableAudio)
            return;
        FireOnUIAudioClipStarted();
        // Without a source the clip isn't even looked up, because the null check skips the
        // argument too.
        uiAudioSource?.PlayOnce(Find(UIClipNameAudioDict, uiClipName));
    }

    /// <summary>Keeps it audible for a moment more.</summary>
    public void PlayContinuousSound()
    {
        // Can be called again and again while the sound is wanted: a source that is playing isn't
        // restarted, only unmuted, and each call sets the timer back to 0.
        if (disableAudio || continuousAudioSourceSample is not { } source)
            return;
        if (!source.IsPlaying)
            source.Play();
        source.Muted = false;
        isContinuous = true;
        continuousTimer = 0;
    }

    public void FireOnSoundTrackAudioClipStarted() => OnSoundTrackAudioClipStarted.Raise();

    public void FireOnUIAudioClipStarted() => OnUIAudioClipStarted.Raise();
}

public sealed partial class CartesianGetter
{
    public float DivisionFactor => divisionFactor;

    public float MultiplierFactor => multiplierFactor;

    public float OffsetY => offsetY;

    public float BetweenOffset => betweenOffset;

    /// <summary>
    /// Uses the offset of the asset in place of one from the caller. From (0, 0) to (1, 0) with an
    /// offset of .1 the result is (1, .1), which is straight up from a level step.
    /// </summary>
    public Vector2 GetBetweenOffsettedYPos(Vector3 current, Vector3 previous) =>
        GetAlternateBetweenOffsettedYPos(current, previous, betweenOffset);
}

public sealed partial class Coin
{
    /// <summary>Places are relative to the parent.</summary>
    public void Build(
        Vector3 pos,
        Vector3 target,
        int addAmount,
        bool spread,
        bool useGravity,
        Action<int>? onScoreAction,
        object? coinSprite = null
    )
    {
        this.addAmount = addAmount;
        targetPos = target;
        // Clearing the start and the timer wipes what an earlier flight left, so a used coin can
        // be built anew.
        startPos = null;
        timer = 0;
        OnCoinScored = onScoreAction;
        // Without a new image the coin keeps the one it has.
        if (coinSprite != null && Get<Picture>() is { } picture)
            picture.Image = coinSprite;
        Entity.LocalPosition = pos;
        float most = spread ? 2 : 1;
        // With gravity each part of the velocity lies between -2 and 2, or between -4 and 4 when
        // spread. Without gravity the coin gets no velocity and no delay, and `spread` changes
        // nothing.
        velocity = useGravity
            ? new Vector2(Dice.Float(-most, most), Dice.Float(-most, most)) * 2
            : default;
        delay = useGravity ? Dice.Float(.5f, 1.5f) : 0;
    }
}

public sealed partial class InputManager
{
    public static bool IsRaycastHittingUIObject(Vector2 position) =>
        ScreenTouch.IsOnInterface(position);

    /// <summary>Instead of the fingers.</summary>
    public void InitializeAndSubscribeInputActionEvents()
    {
        // The fingers are switched off first, so that one touch doesn't arrive by both ways.
        DisableFingerTouch();
        controls ??= new TouchControls();
        controls.Enable();
        var touch = controls.Touch;
        touch.TouchPress.Started.Add(press => Take(OnStartTouch, "Start Touch", press.StartTime));
        touch.TouchInput.Performed.Add(input =>
            Take(OnPerformingTouch, "Perform Touch", input.Time)
        );
        touch.TouchPress.Cancelled.Add(press => Take(OnEndTouch, "End Touch", press.Time));
    }

    /// <summary>
    /// Does nothing before the controls have been made.
    /// </summary>
    public void DisableInputAction() => controls?.Disable();

    /// <summary>
    /// Filters start, move and end alike: nothing passes while input is disabled or when the touch
    /// lies on the interface. The position is read from the controls at this moment, since the
    /// callers hand over only a time.
    /// </summary>
    void Take(Listeners<TouchEventArgs> list, string word, double time)
    {
        if (DisableInput || controls == null)
            return;
        var position = controls.Touch.TouchPosition.Value;
        if (ScreenTouch.IsOnInterface(position))
            return;
        Log.Info(word);
        Tell(list, position, (float)time);
    }
}

public sealed partial class ListClass<T>
{
    public List<T> List => list;
}

public sealed partial class RotateLooper
{
    /// <summary>
    /// Calling it twice brings back the first direction.
    /// </summary>
    public void ReverseAxis() => axis = -axis;
}

public sealed partial class StateDrivenCameraManager
{
    /// <summary>Jumps to what the rig follows, without becoming the current state.</summary>
    public void ChangeForcedCameraState(VelmorCameraState state)
    {
        // The state is shown in any case. The jump also needs a rig that follows a living target
        // and a shot for the state.
        Show(state);
        if (
            StateDriven is { Follow: { } target } rig
            && target.IsAlive()
            && GetCameraByState(state) is { } shot
        )
            DrivenCameraRigHelper.WarpCamera(rig, shot, target);
    }

    public void ChangeCameraStateWithAutoAspectRatio(VelmorCameraState state)
    {
        // The state must be set first, because the placing reads CurrentState.
        CurrentState = state;
        UpdateCameraFollowOffsetForAspectRatio();
    }

    public void UpdateCameraFollowOffsetForAspectRatio() =>
        AspectRatioValues.Place(aspectRatioValuesMap, CurrentState, GetCameraByState(), MainCamera);

    /// <summary>Follows something else for a while.</summary>
    public void ChangeCameraFollowForAWhile(
        VelmorCameraState state,
        Entity target,
        float betweenTime,
        float easeInOutTime,
        VelmorCameraState returnState
    )
    {
        // Ends routines still running, so that an older visit can't switch the camera in the
        // middle of this one.
        StopRoutines();
        // The target is given to the state that is current at the call; `state` is switched to
        // only inside Visit.
        ChangeCameraFollow(CurrentState, target);
        Run(
            Visit(
                state,
                betweenTime,
                easeInOutTime,
                returnState,
                () => Tell(OnCameraAtNewFollowTarget, OnCameraAtNewState),
                () => Tell(OnCameraAtOldFollowTarget, OnCameraAtOldState)
            )
        );
    }

    /// <summary>Looks at something else for a while.</summary>
    public void ChangeCameraAimForAWhile(
        VelmorCameraState state,
        Entity target,
        float betweenTime,
        float easeInOutTime,
        VelmorCameraState returnState
    )
    {
        StopRoutines();
        // As with following, the aim is changed on the present state before Visit leaves it.
        ChangeCameraLookAt(CurrentState, target);
        Run(
            Visit(
                state,
                betweenTime,
                easeInOutTime,
                returnState,
                () => Tell(OnCameraAtNewState, OnCameraAtNewAimTarget),
                () => Tell(OnCameraAtOldState, OnCameraAtOldAimTarget)
            )
        );
    }

    /// <summary>
    /// With a blend of 1 second and a stay of 3, `arrived` runs after 1 second, the way back starts
    /// after 4, and `returned` runs after 5.
    /// </summary>
    IEnumerator<Wait?> Visit(
        VelmorCameraState state,
        float betweenTime,
        float easeInOutTime,
        VelmorCameraState returnState,
        Action arrived,
        Action returned
    )
    {
        // Remembered so that the blend time can be put back at the end; it is 0 without a rig.
        float before = StateDriven?.BlendSeconds ?? 0;
        ChangeEaseInOutTime(easeInOutTime);
        ChangeCameraState(state);
        // Waits as long as the blend takes, so that listeners hear of the arrival when the view is
        // there.
        yield return Wait.Seconds(easeInOutTime);
        arrived();
        yield return Wait.Seconds(betweenTime);
        ChangeCameraState(returnState);
        yield return Wait.Seconds(easeInOutTime);
        returned();
        ChangeEaseInOutTime(before);
    }

    /// <summary>Aims the present view at the target, then shows two states one after the other.</summary>
    public void ChangeCameraStateInTime(
        VelmorCameraState firstState,
        VelmorCameraState secondState,
        float betweenTime,
        Entity target,
        float initialEaseInOutTime,
        float initialWaitTime
    ) =>
        Run(
            ShowInTime(
                firstState,
                secondState,
                betweenTime,
                target,
                initialEaseInOutTime,
                initialWaitTime
            )
        );

    /// <summary>
    /// With a wait of 1, a blend of 2 and a stay of 3 seconds, the first state is switched to after
    /// 1, told after 3, and the second state follows after 6. Its listeners hear after 8 seconds
    /// and the last wait. The blend time set here stays in force afterwards.
    /// </summary>
    IEnumerator<Wait?> ShowInTime(
        VelmorCameraState firstState,
        VelmorCameraState secondState,
        float betweenTime,
        Entity target,
        float easeInOutTime,
        float waitTime
    )
    {
        ChangeCameraFollow(CurrentState, target);
        ChangeCameraLookAt(CurrentState, target);
        ChangeEaseInOutTime(easeInOutTime);
        yield return Wait.Seconds(waitTime);
        ChangeCameraState(firstState);
        yield return Wait.Seconds(easeInOutTime);
        Tell(OnCameraAtNewState);
        yield return Wait.Seconds(betweenTime);
        ChangeCameraState(secondState);
        yield return Wait.Seconds(easeInOutTime);
        yield return Wait.Seconds(LastWaitSeconds);
        Tell(OnCameraAtOldState);
    }

    /// <summary>
    /// Calls the events in the order given and passes over those without listeners, which are null.
    /// The visits read the events only when they tell them, so a listener that joins during the
    /// blend is still heard.
    /// </summary>
    void Tell(params ReadOnlySpan<EventHandler?> events)
    {
        foreach (var listeners in events)
            listeners?.Invoke(this, EventArgs.Empty);
    }
}

public sealed partial class TouchControls
{
    public void Enable() => asset.Enable();

    public void Disable() => asset.Disable();
}

public static partial class DrivenCameraRigHelper
{
    public static void SetAllLookAtTarget(CameraRig rig, Entity? target) => rig.LookAt = target;

    public static void SetFollowForSingleCamera(Shot camera, Entity? target) =>
        camera.Follow = target;

    public static void SetLookAtForSingleCamera(Shot camera, Entity? target) =>
        camera.LookAt = target;

    /// <summary>
    /// The shot looks at the very thing it follows; null clears both.
    /// </summary>
    public static void SetFollowAndLookAtForSingleCamera(Shot camera, Entity? target) =>
        camera.Follow = camera.LookAt = target;

    /// <summary>At once, without a blend.</summary>
    public static void WarpCamera(CameraRig rig, Shot camera, Entity target)
    {
        // The zero stays on the rig after the jump, until something sets a blend time again.
        rig.BlendSeconds = 0;
        camera.Force(target.Position, target.Rotation);
    }
}

public static partial class PlayFx
{
    public static void PlayHapticOnlySfx(HapticPreset hapticType) => PlayHaptic(hapticType);

    public static void PlaySfxRandomPitch(string sfxName)
    {
        // A blank name is dropped here and never reaches the lookup.
        if (!string.IsNullOrWhiteSpace(sfxName))
            Audio?.PlaySfxAudioWithRandomPitch(sfxName);
    }

    public static void KillSfx() => Audio?.StopSfx();
}

public static partial class ResourceUtility
{
    public static T? GetMonoObjectInTheResource<T>(string targetPath)
        where T : class
    {
        // A missing entity and one without the wanted part both end as null. The path is logged
        // then, and the caller has to deal with null.
        var found = Catalog.Load<Entity>(targetPath)?.Get<T>();
        if (found == null)
            DebugTool.LogMessage(targetPath);
        return found;
    }
}
