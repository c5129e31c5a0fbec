namespace Ashbrand.Engine;

/// <summary>
/// Tweens one after another and side by side, all on the clock of the sequence. Properties come from the
/// lengths, not from the frames, so lateness does not add up.
/// </summary>
public sealed class Sequence : Tween
{
    readonly record struct Member(Tween Tween, double Start, double End);

    static readonly Comparison<Member> earlierEnd = (a, b) => a.End.CompareTo(b.End);

    readonly List<Member> members = [];
    double playSeconds;
    double lastStart;
    int plays = 1;
    int played;

    Sequence()
        : base(0) { }

    public static Sequence New() => new();

    internal Ease? InheritedEase => Ease ?? Owner?.InheritedEase;

    /// <summary>After everything so far.</summary>
    public Sequence Then(Tween tween) => Put(tween, playSeconds);

    /// <summary>Together with the last one that was appended.</summary>
    public Sequence With(Tween tween) => Put(tween, lastStart);

    public Sequence Wait(float seconds)
    {
        lastStart = playSeconds;
        Lengthen(playSeconds + Math.Max(seconds, 0));
        return this;
    }

    public Sequence Do(Action action) => Then(new Delay(0, action));

    /// <summary>So many plays in all.</summary>
    public Sequence Repeat(int plays)
    {
        this.plays = Math.Max(plays, 1);
        Lengthen(playSeconds);
        return this;
    }

    Sequence Put(Tween tween, double at)
    {
        if (!IsRunning || tween is not { IsRunning: true, Owner: null } || tween == this)
        {
            tween.Drop();
            return this;
        }
        tween.Owner = this;
        double start = at + tween.StartWait;
        var member = new Member(tween, start, start + tween.Seconds);
        // In order of their ends; equal ones in the order in which they were put.
        int index = members.Count;
        while (index > 0 && earlierEnd(members[index - 1], member) > 0)
            index--;
        members.Insert(index, member);
        lastStart = at;
        Lengthen(Math.Max(playSeconds, member.End));
        return this;
    }

    void Lengthen(double seconds)
    {
        playSeconds = seconds;
        Seconds = (float)(seconds * plays);
    }

    internal override void Advance(double elapsed)
    {
        Start();
        while (IsRunning)
        {
            double time = elapsed - played * playSeconds;
            Play(time);
            if (!IsRunning)
                return;
            if (time < playSeconds - Clock.Margin)
                break;
            if (++played >= plays)
            {
                End(isDone: true);
                return;
            }
            foreach (var member in members)
                member.Tween.Rewind();
            // One without length plays once a frame.
            if (playSeconds <= Clock.Margin)
                break;
        }
    }

    void Play(double time)
    {
        // What ends in this frame ends in order of time; only then move the others.
        for (int i = 0; i < members.Count && IsRunning; i++)
            if (members[i].Tween.IsRunning && members[i].End <= time + Clock.Margin)
                members[i]
                    .Tween.Advance(Math.Max(time - members[i].Start, members[i].Tween.Seconds));
        for (int i = 0; i < members.Count && IsRunning; i++)
            if (members[i].Tween.IsRunning && members[i].Start <= time + Clock.Margin)
                members[i].Tween.Advance(Math.Max(time - members[i].Start, 0));
    }

    private protected override void Show(float share) { }

    /// <summary>Brings every member to its end, in order of time. Plays still to come are left out.</summary>
    internal override void FinishNow()
    {
        Start();
        for (int i = 0; i < members.Count && IsRunning; i++)
            members[i].Tween.Finish();
        if (IsRunning)
            End(isDone: true);
    }

    /// <summary>Members that had not begun are never heard of.</summary>
    internal override void StopNow()
    {
        foreach (var member in members)
            if (member.Tween.HasStarted)
                member.Tween.Stop();
            else
                member.Tween.Drop();
        End(isDone: false);
    }

    internal override void Rewind()
    {
        base.Rewind();
        played = 0;
        foreach (var member in members)
            member.Tween.Rewind();
    }
}
