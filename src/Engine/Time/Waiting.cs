/*
 * Starts routines, parks each by what it waits for and moves it on once that wait is over. The
 * first step runs inside `Start`; after each step `Continue` files the routine in the line for
 * physics steps, frame ends or frames, or counts it as ended. `RunStep`, `RunFrame` and
 * `RunFrameEnd` each work through their own line. A routine in the middle of a step stands only in
 * `current`, so stopping has to search there too.
 */
namespace Ashbrand.Engine;

/// <summary>Runs the routines.</summary>
static class Waiting
{
    /// <summary>Those that wait for one phase, in the order in which they began to wait.</summary>
    sealed class Line
    {
        readonly List<Routine?> routines = [];

        public void Add(Routine routine) => routines.Add(routine);

        /// <summary>Whoever goes on stands at the end again and has to wait for the next time.</summary>
        public void Run()
        {
            // Fixed before the loop, so routines that join during the run wait for the next one.
            // `FrameEnd` is over at once: without this limit a routine that yields it again and
            // again would keep the loop going.
            int count = routines.Count;
            int endsBefore;
            do
            {
                // If A waits for B and stands before it, the first pass ends B and the second lets
                // A go on.
                endsBefore = ends;
                for (int i = 0; i < count && i < routines.Count; i++)
                {
                    var routine = routines[i];
                    if (routine is not { IsDone: false } || !routine.IsReady())
                        continue;
                    // Emptied rather than removed: the indices hold still, and a further pass
                    // can't move the same routine twice.
                    routines[i] = null;
                    Continue(routine);
                }
                // Who waits for one that just ended goes on in the same frame.
            } while (ends != endsBefore);
            routines.RemoveAll(routine => routine is not { IsDone: false });
        }

        /// <summary>
        /// Stopped routines keep their slots until a `Run` sweeps them out, so this may be called
        /// in the middle of one.
        /// </summary>
        public void StopAll(Component owner)
        {
            for (int i = 0; i < routines.Count; i++)
                if (routines[i] is { } routine && routine.BelongsTo(owner))
                    routine.Stop();
        }

        public void StopBelow(Entity entity)
        {
            for (int i = 0; i < routines.Count; i++)
                if (routines[i] is { } routine && routine.BelongsBelow(entity))
                    routine.Stop();
        }

        public void Clear() => routines.Clear();
    }

    static readonly Line frames = new();
    static readonly Line steps = new();
    static readonly Line frameEnds = new();

    /// <summary>Those in the middle of a step stand in no line.</summary>
    static readonly List<Routine> current = [];
    /// <summary>
    /// Rises when a routine has no further wait, whichever line it came from; `Run` compares it to
    /// see whether another pass is needed.
    /// </summary>
    static int ends;

    public static Routine Start(Component owner, IEnumerator<Wait?> steps)
    {
        // Not `IsRunning`: in `OnCreated` it is about to.
        bool canRun =
            owner is { On: true, IsSilenced: false }
            && owner.IsAlive()
            && owner.Entity is { IsLive: true, ShownInTree: true };
        // Set before the first step, since that step may call `StopAll`, which returns early
        // without the flag.
        owner.HasRoutines |= canRun;
        return Begin(new Routine(owner, steps), canRun, owner);
    }

    public static Routine Start(Entity owner, IEnumerator<Wait?> steps) =>
        Begin(new Routine(owner, steps), owner is { IsLive: true, ShownInTree: true }, owner);

    /// <summary>
    /// The caller gets a routine in either case, but it may already be over.
    /// </summary>
    static Routine Begin(Routine routine, bool canRun, object owner)
    {
        if (canRun)
            Continue(routine);
        else
        {
            Log.Warning($"{owner} does not run, so its routine doesn't either.");
            routine.Stop();
        }
        return routine;
    }

    static void Continue(Routine routine)
    {
        current.Add(routine);
        bool waits = routine.GoOn();
        current.Remove(routine);
        if (!waits)
            ends++;
        else if (routine.Wait == Wait.Step)
            steps.Add(routine);
        else if (routine.Wait == Wait.FrameEnd)
            frameEnds.Add(routine);
        else
            frames.Add(routine);
    }

    public static void StopAll(Component owner)
    {
        if (!owner.HasRoutines)
            return;
        owner.HasRoutines = false;
        frames.StopAll(owner);
        steps.StopAll(owner);
        frameEnds.StopAll(owner);
        foreach (var routine in current)
            if (routine.BelongsTo(owner))
                routine.Stop();
    }

    /// <summary>Ends what the entities of a tree run themselves.</summary>
    public static void StopBelow(Entity entity)
    {
        // `HasRoutines` stays set here, which costs a later `StopAll` only a search.
        frames.StopBelow(entity);
        steps.StopBelow(entity);
        frameEnds.StopBelow(entity);
        foreach (var routine in current)
            if (routine.BelongsBelow(entity))
                routine.Stop();
    }

    public static void RunStep() => steps.Run();

    public static void RunFrame() => frames.Run();

    public static void RunFrameEnd() => frameEnds.Run();

    [OnReset]
    static void Clear()
    {
        frames.Clear();
        steps.Clear();
        frameEnds.Clear();
        current.Clear();
        ends = 0;
    }
}
