/*
 * Takes components through creation, switching on and off, frame callbacks and removal, and keeps
 * the lists that these phases run over. Wake and BringToLife create a component once, then switch
 * it on if it may run; Sleep and Refresh touch only the switching. Remove merely queues, and
 * RunRemovals later ends what was queued and drops the gone from the lists. Callbacks may add,
 * hide or remove things and so re-enter this class, which is why flags are tested again after
 * them.
 */
namespace Ashbrand.Engine;

/// <summary>Creates, switches, calls and removes components.</summary>
static class Lifecycle
{
    /// <summary>Everything created and not yet gone, in order of creation.</summary>
    static readonly List<Component> created = [];
    static readonly CallList frames = new(nameof(Component.OnFrame));
    static readonly CallList steps = new(nameof(Component.OnStep));
    static readonly CallList lateFrames = new(nameof(Component.OnLateFrame));
    static readonly Queue<Component> firstFrames = new();
    static readonly List<Entity> leavingEntities = [];
    static readonly List<Component> leavingComponents = [];
    static readonly Stack<List<Component>> spareLists = new();
    static readonly Predicate<Component> isGone = component => component.IsGone;
    /// <summary>
    /// Descending by CreationNumber: 3, 9, 5 becomes 9, 5, 3, so a component is switched off before
    /// the older ones it may rely on.
    /// </summary>
    static readonly Comparison<Component> youngestFirst = (a, b) =>
        b.CreationNumber.CompareTo(a.CreationNumber);

    static int lastCreation;

    /// <summary>The lists hold components that are gone.</summary>
    static bool hasGone;

    /// <summary>Counts the phases, so that one can skip who began to run during it.</summary>
    internal static long Phase { get; private set; }

    public static IReadOnlyList<Component> Created => created;

    // ---- into life ----

    /// <summary>Creates and switches on a tree that just became visible: parents before children.</summary>
    public static void Wake(Entity entity)
    {
        // Goes by index because a callback may add components here. Entity.Add brings such a one
        // to life at once; when the loop reaches it too, IsCreated and IsRunning keep its
        // callbacks from coming twice.
        for (int i = 0; i < entity.ComponentList.Count; i++)
        {
            if (entity.NeverBegins)
                return;
            BringToLife(entity.ComponentList[i]);
            // Its own callback may have hidden it.
            if (!entity.ShownInTree)
                return;
        }
        // Needed besides the test in the loop: if the last component removes its entity in
        // OnCreated, the loop ends without looking at NeverBegins again.
        if (entity.NeverBegins)
            return;
        for (int i = 0; i < entity.ChildList.Count; i++)
            if (entity.ChildList[i].Shown)
                Wake(entity.ChildList[i]);
    }

    public static void BringToLife(Component component)
    {
        if (component.IsSilenced || component.IsGone)
            return;
        if (!component.Entity.IsLive || !component.Entity.ShownInTree)
            return;
        if (!component.IsCreated)
            Create(component);
        SwitchOn(component);
    }

    static void Create(Component component)
    {
        // An entity that was already leaving works until the end of the frame, so its new
        // components begin as usual. Only a removal that happens during this OnCreated stops them.
        bool wasLeaving = component.Entity.IsLeaving;
        component.CreationNumber = ++lastCreation;
        created.Add(component);
        frames.Add(component);
        steps.Add(component);
        lateFrames.Add(component);
        component.Hears = ContactCallsOf.Type(component.GetType());
        if (component.Hears != ContactCalls.None)
            Space.NoteChangedBelow(component.Entity);
        Call(component, static it => it.OnCreated(), "created");
        // The silence makes the SwitchOn that follows in BringToLife refuse, and NeverBegins halts
        // Wake. OnRemoved still comes, since Finish doesn't ask whether a component is silenced.
        if (component.Entity.IsLeaving && !wasLeaving)
            component.IsSilenced = component.Entity.NeverBegins = true;
    }

    static void SwitchOn(Component component)
    {
        bool canRun =
            component is { On: true, IsRunning: false, IsSilenced: false }
            && component.Entity.ShownInTree;
        if (!canRun)
            return;
        // Set before the callback, so that a component turning itself off in OnSwitchedOn gets
        // through SwitchOff, which ignores whatever isn't running.
        component.IsRunning = true;
        // Switched on during phase 7, it carries 7, the same number that CallList.Run was given
        // for that phase; this marks it as a newcomer.
        component.RunsSince = Phase;
        // Being switched off and on again before its first frame must not put it in the queue
        // twice.
        if (component is { HadFirstFrame: false, WaitsForFirstFrame: false })
        {
            component.WaitsForFirstFrame = true;
            firstFrames.Enqueue(component);
        }
        Call(component, static it => it.OnSwitchedOn(), "switched on");
    }

    /// <summary>The component's own switch was turned.</summary>
    public static void Refresh(Component component)
    {
        if (!component.IsCreated || component.IsGone || component.IsSilenced)
            return;
        if (component.On)
            SwitchOn(component);
        else
            SwitchOff(component);
    }

    // ---- out of life ----

    /// <summary>Switches off a tree that just went out of sight, the youngest first.</summary>
    public static void Sleep(Entity entity)
    {
        // The whole tree is collected before the first callback, so callbacks can't disturb the
        // walk. One that sleeps another tree borrows a list of its own.
        var running = BorrowList();
        CollectRunning(entity, running);
        running.Sort(youngestFirst);
        foreach (var component in running)
            SwitchOff(component);
        ReturnList(running);
        Waiting.StopBelow(entity);
    }

    /// <summary>Switches off the whole world before it is left.</summary>
    public static void SleepAll(bool survivorsToo)
    {
        // Backwards is youngest first, and what callbacks create is appended behind the index. The
        // test against Count covers a list that shrank during a callback.
        for (int i = created.Count - 1; i >= 0; i--)
            if (i < created.Count && (survivorsToo || !RootOf(created[i].Entity).Survives))
                SwitchOff(created[i]);
    }

    static Entity RootOf(Entity entity)
    {
        while (entity.Parent != null)
            entity = entity.Parent;
        return entity;
    }

    static void CollectRunning(Entity entity, List<Component> list)
    {
        foreach (var component in entity.ComponentList)
            if (component.IsRunning)
                list.Add(component);
        foreach (var child in entity.ChildList)
            CollectRunning(child, list);
    }

    static void SwitchOff(Component component)
    {
        if (!component.IsRunning)
            return;
        // Cleared first, so a callback that switches off again finds nothing to do.
        component.IsRunning = false;
        Call(component, static it => it.OnSwitchedOff(), "switched off");
        Waiting.StopAll(component);
    }

    public static void Remove(Entity entity)
    {
        if (entity.IsLeaving || entity.IsGone)
            return;
        entity.IsLeaving = true;
        leavingEntities.Add(entity);
    }

    public static void Remove(Component component)
    {
        if (component.IsSilenced || component.IsGone)
            return;
        // Silenced at once, unlike a removed entity: Get no longer finds it and it can't be
        // switched on. IsRunning stays set, so End still calls OnSwitchedOff.
        component.IsSilenced = true;
        leavingComponents.Add(component);
    }

    /// <summary>The end of the frame. What the callbacks remove goes in the same phase.</summary>
    public static void RunRemovals()
    {
        // Entities ending below may queue components after that list was cleared; another round
        // takes them. The inner loops read Count anew and so reach what is appended meanwhile.
        while (leavingComponents.Count + leavingEntities.Count > 0)
        {
            for (int i = 0; i < leavingComponents.Count; i++)
                End(leavingComponents[i]);
            leavingComponents.Clear();
            for (int i = 0; i < leavingEntities.Count; i++)
                End(leavingEntities[i]);
            leavingEntities.Clear();
        }
        if (hasGone)
            ForgetGone();
    }

    static void End(Component component)
    {
        if (component.IsGone)
            return;
        SwitchOff(component);
        component.Entity.ComponentList.Remove(component);
        Finish(component);
    }

    static void Finish(Component component)
    {
        // A component that was never created gets no OnRemoved; it is only marked as gone.
        if (component.IsCreated && !component.IsGone)
        {
            Call(component, static it => it.OnRemoved(), "removed");
            Belongings.End(component);
        }
        component.IsGone = true;
        hasGone = true;
    }

    internal static void End(Entity entity)
    {
        if (entity.IsGone)
            return;
        Sleep(entity);
        FinishTree(entity);
        // Last, because Leave works out the world matrix once more and takes the entity from its
        // siblings, while Parent stays set.
        entity.Leave();
    }

    static void FinishTree(Entity entity)
    {
        for (int i = 0; i < entity.ComponentList.Count; i++)
            Finish(entity.ComponentList[i]);
        for (int i = 0; i < entity.ChildList.Count; i++)
            FinishTree(entity.ChildList[i]);
        entity.IsGone = true;
    }

    static void ForgetGone()
    {
        hasGone = false;
        created.RemoveAll(isGone);
        frames.ForgetGone();
        steps.ForgetGone();
        lateFrames.ForgetGone();
    }

    // ---- phases ----

    /// <summary>Also of those that begin to run meanwhile.</summary>
    public static void RunFirstFrames()
    {
        while (firstFrames.TryDequeue(out var component))
        {
            component.WaitsForFirstFrame = false;
            // Switched off while it waited, it loses its turn but not its first frame:
            // HadFirstFrame is still false, so the next SwitchOn queues it again.
            if (!component.IsRunning || component.IsSilenced || component.HadFirstFrame)
                continue;
            component.HadFirstFrame = true;
            Call(component, static it => it.OnFirstFrame(), "first frame");
        }
    }

    /// <summary>Whoever begins to run while a phase goes on waits for the next one.</summary>
    public static void RunFrame() => frames.Run(++Phase, component => component.OnFrame());

    public static void RunStep() => steps.Run(++Phase, component => component.OnStep());

    public static void RunLateFrame() =>
        lateFrames.Run(++Phase, component => component.OnLateFrame());

    public static void TellFocus(bool hasFocus) =>
        TellAll(
            component =>
            {
                if (component.IsRunning)
                    component.OnFocus(hasFocus);
            },
            "focus"
        );

    /// <summary>Hidden ones too: they may have something to keep.</summary>
    public static void TellQuit() => TellAll(component => component.OnQuit(), "quit");

    static void TellAll(Action<Component> tell, string what)
    {
        // Walks a copy, since a callback may create components and so change the list.
        foreach (var component in created.ToArray())
            if (!component.IsSilenced)
                Call(component, tell, what);
    }

    /// <summary>A component that fails is logged, and the others go on.</summary>
    public static void Call(Component component, Action<Component> call, string what)
    {
        // A failure doesn't undo the step around it: a component whose OnCreated throws still goes
        // on to SwitchOn.
        try
        {
            call(component);
        }
        catch (Exception failure)
        {
            Log.Error(failure, $"{component}, {what}");
        }
    }

    // ---- lists that are used again ----

    static List<Component> BorrowList() => spareLists.TryPop(out var list) ? list : [];

    static void ReturnList(List<Component> list)
    {
        // Emptied here, so BorrowList can hand it out as it is and no component is held by a spare
        // list.
        list.Clear();
        spareLists.Push(list);
    }

    [OnReset]
    static void Clear()
    {
        created.Clear();
        frames.Clear();
        steps.Clear();
        lateFrames.Clear();
        firstFrames.Clear();
        leavingEntities.Clear();
        leavingComponents.Clear();
        lastCreation = 0;
        Phase = 0;
        hasGone = false;
    }
}
