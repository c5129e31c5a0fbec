using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Targets;

/// <summary>
/// A countdown that the first hit starts. Content says what happens at its end.
/// Nobody calls it.
/// </summary>
public sealed class SliceTargetAlarm : SliceTargetHealthChecker
{
    /// <summary>Seconds.</summary>
    public float alarmDuration;

    /// <summary>Every hit ends it at once; nothing is counted.</summary>
    public bool finishOnFirstHit;
    public bool ignoreAlarmFinishSfx;
    public Picture? fillImage;
    public WorldText? fillText;

    /// <summary>How full the dial is at the start and at the end.</summary>
    public Vector2 beginTarget = new(0, 1);
    public SfxData? alarmHitSfx;
    public SfxData? tikTokSfx;
    public SfxData? alarmFinishedSfx;
    public Listeners onTimerFinishedEvent = new();
    public Listeners onTimerStartedEvent = new();
    public Listeners onHitWhileTimerActiveEvent = new();

    bool isBegun;
    bool isOver;
    AlarmDial? countdown;

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        countdown?.Stop();
    }

    protected override void OnSwordHit()
    {
        if (!sliceTarget.IsAlive() || isOver)
            return;
        if (finishOnFirstHit)
        {
            onTimerFinishedEvent.Raise();
            return;
        }
        Begin();
        onHitWhileTimerActiveEvent.Raise();
        alarmHitSfx?.PlaySfx();
    }

    void Begin()
    {
        if (isBegun)
            return;
        isBegun = true;
        tikTokSfx?.PlaySfx();
        onTimerStartedEvent.Raise();
        countdown = new AlarmDial(alarmDuration, fillText, fillImage, beginTarget);
        countdown.Start(Finish);
    }

    void Finish()
    {
        if (!ignoreAlarmFinishSfx)
            alarmFinishedSfx?.PlaySfx();
        isOver = true;
        onTimerFinishedEvent.Raise();
    }
}
