namespace Ashbrand.Engine;

/// <summary>
/// What plays on one layer of an animator: a state, and while it fades in also what was there before.
/// </summary>
sealed class LayerPlay(AnimatorLayer layer, Dictionary<Motion, Take> takes)
{
    /// <summary>One run of a state.</summary>
    struct Run
    {
        public AnimatorState? State;
        public Take? Take;

        /// <summary>Seconds of the motion, counted through all loops.</summary>
        public double Time;

        /// <summary>Up to here its events were told; below 0 before the first.</summary>
        public double Told;

        /// <summary>The clock when it began: time counts from there.</summary>
        public double Since;

        public readonly float Length => Take?.Motion.Length ?? 0;
    }

    Run now;
    Run before;
    double fadeSince;
    float fadeSeconds;

    LayerPose pose = new();
    LayerPose held = new();
    bool fromHeld;

    public AnimatorLayer Layer => layer;
    public float Weight { get; set; } = layer.Weight;

    public AnimatorState? State => now.State;

    /// <summary>Always from the beginning, also when it plays already.</summary>
    public void Play(AnimatorState state, float seconds)
    {
        // Something was still fading in: what is seen now stands still and fades out as a whole.
        fromHeld = seconds > 0 && IsFading;
        if (fromHeld)
            (pose, held) = (held, pose);
        before = now;
        now = new Run
        {
            State = state,
            Take = state.Motion == null ? null : takes[state.Motion],
            Told = -1,
            Since = Clock.ExactNow,
        };
        fadeSeconds = seconds;
        fadeSince = Clock.ExactNow;
    }

    bool IsFading => fadeSeconds > 0 && !Clock.IsDue(fadeSince + fadeSeconds);

    public void Advance(float seconds, AnimatorValues values)
    {
        Advance(ref now, seconds, values);
        if (IsFading)
            Advance(ref before, seconds, values);
        foreach (var change in layer.Changes)
        {
            if (!Fits(change, values))
                continue;
            foreach (var condition in change.When)
                values.Use(condition.Id);
            if (StateNamed(change.To) is { } next)
                Play(next, change.Seconds);
            return;
        }
    }

    AnimatorState? StateNamed(string name)
    {
        foreach (var state in layer.States)
            if (state.Name == name)
                return state;
        return null;
    }

    static void Advance(ref Run run, float seconds, AnimatorValues values)
    {
        if (run.State is not { } state || run.Since == Clock.ExactNow)
            return;
        if (state.PoseFrom.Length > 0)
        {
            run.Time = Math.Clamp(values.Get(Animator.Id(state.PoseFrom)), 0, 1) * run.Length;
            return;
        }
        float speed = state.Speed;
        if (state.SpeedFrom.Length > 0)
            speed *= values.Get(Animator.Id(state.SpeedFrom), unset: 1);
        run.Time += Math.Max(0, seconds * speed);
    }

    bool Fits(AnimatorChange change, AnimatorValues values)
    {
        if (change.From.Length > 0 && change.From != now.State?.Name)
            return false;
        if (now.Time < change.After * now.Length - Clock.Margin)
            return false;
        bool hasTrigger = false;
        foreach (var condition in change.When)
        {
            if (!condition.Holds(values))
                return false;
            hasTrigger |= values.HasTrigger(condition.Id);
        }
        // From any state to itself only by a trigger, or it would begin anew in every frame.
        return change.From.Length > 0 || hasTrigger || change.To != now.State?.Name;
    }

    public void Mix(ChannelMixer mixer)
    {
        pose.Clear(mixer.Count);
        float share = IsFading ? (float)((Clock.ExactNow - fadeSince) / fadeSeconds) : 1;
        if (share < 1 && fromHeld)
            held.AddTo(pose, 1 - share, mixer);
        else if (share < 1)
            Add(before, 1 - share, mixer);
        Add(now, share, mixer);
        if (Weight > 0)
            pose.LayOn(mixer, Math.Min(1, Weight));
    }

    void Add(in Run run, float weight, ChannelMixer mixer)
    {
        if (run.Take is not { } take)
            return;
        float length = take.Motion.Length;
        bool wraps = take.Motion.Loops && run.State!.PoseFrom.Length == 0 && length > 0;
        double time = wraps ? run.Time % length : Math.Min(run.Time, length);
        take.AddTo(pose, (float)time, weight, mixer);
    }

    /// <summary>A layer that isn't seen tells nothing.</summary>
    public void TellEvents(Entity player)
    {
        var (last, next) = (before, now);
        // What was left this frame tells what it still passed, then nothing more.
        before.Told = double.MaxValue;
        now.Told = now.Time;
        if (Weight <= 0)
            return;
        Tell(last, player);
        Tell(next, player);
    }

    static void Tell(in Run run, Entity player)
    {
        if (run.Take != null)
            MotionEvent.Tell(run.Take.Motion, player, run.Told, run.Time);
    }
}
