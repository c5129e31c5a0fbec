namespace Ashbrand.Engine;

/// <summary>What a touched element does with a finger.</summary>
public enum TouchAnswer
{
    /// <summary>Elements keep the fingers that hit them.</summary>
    Undecided,

    /// <summary>The element keeps it; no gesture begins there.</summary>
    Take,

    /// <summary>It belongs to the gestures.</summary>
    Refuse,
}

/// <summary>Finds gestures in the fingers on the screen while it runs.</summary>
public sealed class Gestures : Component
{
    /// <summary>Asked for every element below a new finger, the topmost first.</summary>
    public Func<Entity, TouchAnswer>? Asked;

    readonly List<Gesture> gestures = [];
    readonly List<Finger> followed = [];
    readonly HashSet<int> taken = [];
    readonly List<Entity> hits = [];
    FingerPair before;

    public void Add(Gesture gesture) => gestures.Add(gesture);

    protected internal override void OnFrame()
    {
        followed.Clear();
        for (int i = 0; i < Pointer.Fingers.Count; i++)
            Sort(Pointer.Fingers[i]);
        var now = FingerPair.Of(followed);
        // With another number of fingers the middle jumps; that is no movement.
        if (now.Count != before.Count)
            before = now;
        for (int i = 0; i < gestures.Count; i++)
            Advance(gestures[i], now);
        before = now;
    }

    void Sort(Finger finger)
    {
        if (finger.Phase == FingerPhase.Began && IsTaken(finger.Position))
            taken.Add(finger.Index);
        if (finger.Phase == FingerPhase.Ended)
            taken.Remove(finger.Index);
        else if (!taken.Contains(finger.Index))
            followed.Add(finger);
    }

    bool IsTaken(Vector2 position)
    {
        Interface.Hits(position, hits);
        foreach (var hit in hits)
        {
            var answer = Asked?.Invoke(hit) ?? TouchAnswer.Undecided;
            if (answer != TouchAnswer.Refuse)
                return true;
        }
        return false;
    }

    void Advance(Gesture gesture, in FingerPair now)
    {
        if (now.Count < gesture.LeastFingers)
            gesture.End();
        else if (gesture.IsGoingOn)
            gesture.Update(now.Middle - before.Middle, gesture.Follow(before, now));
        else if (gesture.Watch(before, now) && MayBegin(gesture))
            gesture.Begin();
    }

    bool MayBegin(Gesture gesture)
    {
        foreach (var other in gestures)
            if (other != gesture && !gesture.CanBeginBeside(other))
                return false;
        return true;
    }

    protected internal override void OnSwitchedOff()
    {
        foreach (var gesture in gestures)
            gesture.End();
        taken.Clear();
        before = default;
    }
}
