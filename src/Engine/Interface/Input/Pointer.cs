namespace Ashbrand.Engine;

/// <summary>The first finger or the mouse, in interface units, the same in every phase of a frame.</summary>
public static class Pointer
{
    const int FirstFinger = 0;

    static readonly List<Touch> touches = [];
    static readonly List<Finger> fingers = [];

    public static Vector2 Position { get; private set; }
    public static bool WentDown { get; private set; }
    public static bool IsDown { get; private set; }
    public static bool WentUp { get; private set; }

    /// <summary>All that touch the screen; one that ended is listed once more.</summary>
    public static IReadOnlyList<Finger> Fingers => fingers;

    /// <summary>Whether the lists below hear anything.</summary>
    public static bool Tracking { get; set; }
    public static Listeners<Finger> FingerBegan { get; } = new();
    public static Listeners<Finger> FingerGoesOn { get; } = new();
    public static Listeners<Finger> FingerEnded { get; } = new();

    /// <summary>Hosts and tests say where a finger is.</summary>
    public static void Feed(int finger, Vector2 position, bool down)
    {
        if (float.IsFinite(position.X) && float.IsFinite(position.Y))
            TouchOf(finger).Feed(position, down);
    }

    internal static void BeginFrame()
    {
        ReadTouches();
        if (Tracking)
            TellFingers();
        Keys.BeginFrame();
        ActionSet.RunAll();
        Clicks.Run();
    }

    /// <summary>Only a card and its buttons hear of it; the game itself stands still.</summary>
    internal static void BeginStillFrame()
    {
        ReadTouches();
        Keys.BeginFrame();
        Clicks.Run();
    }

    /// <summary>As if all fingers left the screen.</summary>
    internal static void LiftAll()
    {
        foreach (var touch in touches)
            touch.Lift();
    }

    static void ReadTouches()
    {
        fingers.Clear();
        WentDown = WentUp = false;
        foreach (var touch in touches)
        {
            var phase = touch.Advance();
            if (touch.Index == FirstFinger)
            {
                Position = touch.Position;
                WentDown = phase == FingerPhase.Began;
                WentUp = phase == FingerPhase.Ended;
                IsDown = phase is not (null or FingerPhase.Ended);
            }
            if (phase is { } now)
                fingers.Add(new Finger(touch.Index, touch.Position, now));
        }
    }

    static void TellFingers()
    {
        for (int i = 0; i < fingers.Count; i++)
        {
            var list = fingers[i].Phase switch
            {
                FingerPhase.Began => FingerBegan,
                FingerPhase.Ended => FingerEnded,
                _ => FingerGoesOn,
            };
            list.Raise(fingers[i]);
        }
    }

    static Touch TouchOf(int index)
    {
        foreach (var touch in touches)
            if (touch.Index == index)
                return touch;
        var added = new Touch(index);
        touches.Add(added);
        return added;
    }

    /// <summary>
    /// A press and a release between two frames are spread over two, or quick clicks get lost.
    /// </summary>
    sealed class Touch(int index)
    {
        readonly Queue<(Vector2 Position, bool Down)> waiting = new();
        (Vector2 Position, bool Down) last;
        bool isDown;

        public int Index { get; } = index;
        public Vector2 Position { get; private set; }

        public void Feed(Vector2 position, bool down)
        {
            if (last == (position, down))
                return;
            last = (position, down);
            waiting.Enqueue(last);
        }

        public void Lift() => Feed(last.Position, false);

        /// <summary>None while the finger is in the air.</summary>
        public FingerPhase? Advance()
        {
            var before = Position;
            while (waiting.TryPeek(out var next))
            {
                if (next.Down != isDown)
                    return Turn();
                Position = next.Position;
                waiting.Dequeue();
            }
            if (!isDown)
                return null;
            return Position == before ? FingerPhase.Still : FingerPhase.Moved;
        }

        FingerPhase Turn()
        {
            (Position, isDown) = waiting.Dequeue();
            return isDown ? FingerPhase.Began : FingerPhase.Ended;
        }
    }

    [OnReset]
    static void Clear()
    {
        touches.Clear();
        fingers.Clear();
        Position = default;
        WentDown = IsDown = WentUp = Tracking = false;
        FingerBegan.Clear();
        FingerGoesOn.Clear();
        FingerEnded.Clear();
    }
}
