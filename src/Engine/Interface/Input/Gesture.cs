namespace Ashbrand.Engine;

public enum GestureState
{
    Possible,
    Began,
    Executing,
    Ended,
}

/// <summary>One kind of movement that a `Gestures` component looks for.</summary>
public abstract class Gesture
{
    /// <summary>Fingers must move this far before it begins.</summary>
    public const float Threshold = 20;

    /// <summary>
    /// The last way counts until the fingers have rested this long: who lifts a finger after a flick
    /// holds it still for a moment.
    /// </summary>
    const float Memory = .05f;

    readonly List<Gesture> companions = [];
    Vector2 delta;
    float rest;

    public GestureState State { get; private set; }

    /// <summary>With fewer fingers on the screen it can't begin.</summary>
    public int LeastFingers { get; set; } = 1;

    /// <summary>
    /// Since the last update, in interface units; still readable when the gesture has ended.
    /// </summary>
    public float DeltaY => delta.Y;

    /// <summary>Hears every begin, every movement and the end.</summary>
    public Listeners<Gesture> Changed { get; } = new();

    /// <summary>By itself a gesture waits while another one goes on.</summary>
    public void AllowWith(Gesture other)
    {
        companions.Add(other);
        other.companions.Add(this);
    }

    internal bool IsGoingOn => State is GestureState.Began or GestureState.Executing;

    internal bool CanBeginBeside(Gesture other) => !other.IsGoingOn || companions.Contains(other);

    internal void Begin() => Tell(GestureState.Began);

    internal void Update(Vector2 way, bool moved)
    {
        if (moved)
        {
            rest = 0;
            delta = way;
            Tell(GestureState.Executing);
            return;
        }
        rest += Clock.RealDelta;
        if (rest > Memory)
            delta = default;
    }

    internal void End()
    {
        if (IsGoingOn)
            Tell(GestureState.Ended);
        State = GestureState.Possible;
        Restart();
    }

    void Tell(GestureState state)
    {
        State = state;
        Changed.Raise(this);
    }

    internal virtual void Restart() { }

    /// <summary>Takes one frame's movement in; true when it is enough to begin.</summary>
    internal abstract bool Watch(in FingerPair before, in FingerPair now);

    /// <summary>Changes what it measures; true when anything moved.</summary>
    internal abstract bool Follow(in FingerPair before, in FingerPair now);
}

/// <summary>The middle of all fingers and the line between the first two.</summary>
readonly record struct FingerPair(int Count, Vector2 Middle, Vector2 Line)
{
    public static FingerPair Of(List<Finger> fingers)
    {
        var sum = Vector2.Zero;
        foreach (var finger in fingers)
            sum += finger.Position;
        var line = fingers.Count > 1 ? fingers[1].Position - fingers[0].Position : default;
        return new(fingers.Count, sum / Math.Max(fingers.Count, 1), line);
    }
}
