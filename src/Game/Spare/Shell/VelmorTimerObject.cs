/*
 * Wraps a `VelmorTimer` and turns its callbacks into content events and a clock text. `StartTimer`
 * creates the timer and subscribes to it; each callback ends in `Tell`, which refreshes the text,
 * calls the caller's action if there is one and raises the listeners. The other controls pass on
 * to the kept timer and do nothing without one.
 */
namespace Ashbrand.Game.Shell;

/// <summary>A countdown with its clock text. Nobody calls it.</summary>
public sealed class VelmorTimerObject : Component
{
    public Listeners onStartEvent = new();
    public Listeners onTickingEvent = new();
    public Listeners onEndEvent = new();
    public Listeners onTimeIncreasedEvent = new();
    public Listeners onTimeDecreasedEvent = new();

    /// <summary>Hidden until the count begins.</summary>
    public Entity? counterRoot;
    public Label? counterText;

    /// <summary>Show the time that has gone instead of what is left.</summary>
    public bool countForward;

    VelmorTimer? timer;

    /// <summary>Nothing happens while a timer is kept, even one that has ended: kill it first.</summary>
    public void StartTimer(
        int seconds,
        float tickRate = 0,
        Action? onStartAction = null,
        Action? onTickingAction = null,
        Action? onEndAction = null,
        bool pausedStart = false
    )
    {
        if (timer != null)
            return;
        timer = new VelmorTimer(this, seconds) { IsPaused = pausedStart };
        // Zero or less leaves the timer at its own rate.
        if (tickRate > 0)
            timer.TickRate = tickRate;
        timer.OnTickingStartedAction += () =>
        {
            counterRoot?.Shown = true;
            Tell(onStartAction, onStartEvent);
        };
        timer.OnTickingAction += () => Tell(onTickingAction, onTickingEvent);
        timer.OnTickingEndAction += () => Tell(onEndAction, onEndEvent);
        timer.OnTimeIncreasedAction += () => Tell(null, onTimeIncreasedEvent);
        timer.OnTimeDecreasedAction += () => Tell(null, onTimeDecreasedEvent);
    }

    /// <summary>
    /// The text comes first, so actions and listeners already find the new time on the label. An
    /// action that kills the timer does not hold back the listeners that follow it.
    /// </summary>
    void Tell(Action? action, Listeners listeners)
    {
        SetCounterText();
        action?.Invoke();
        listeners.Raise();
    }

    /// <summary>Its end never comes.</summary>
    public void KillTimer()
    {
        // Paused before the reference goes: the handlers stay attached, and afterwards nothing
        // here can reach that timer.
        timer?.Pause(true);
        timer = null;
    }

    public void PauseTimer(bool status) => timer?.Pause(status);

    public void StopTimer() => timer?.StopTimer();

    public void IncreaseTime(int seconds) => timer?.IncreaseCurrentTime(seconds);

    public void DecreaseTime(int seconds) => timer?.DecreaseCurrentTime(seconds);

    public void SetCounterText()
    {
        // After a kill the label keeps its last text.
        if (counterText == null || timer == null)
            return;
        // Both are rounded before subtracting, so gone and left add up to the whole target. With a
        // target of 90 and 30.4 gone it shows 01:00, or 00:30 when counting forward.
        int gone = Numbers.Round(timer.CurrentTime);
        int target = Numbers.Round(timer.TargetTime);
        counterText.Text = TimeHelper.ConvertSecondsToTimerString(
            countForward ? gone : target - gone
        );
    }
}
