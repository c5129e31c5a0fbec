namespace Ashbrand.Game.Flow;

/// <summary>
/// The press that is down right now: what began on a button or on a window stays theirs until the finger
/// leaves, wherever it slides.
/// </summary>
public struct RoadPress
{
    bool isTaken;

    /// <summary>Once a frame.</summary>
    public void Follow()
    {
        if (Pointer.WentDown)
            isTaken = ScreenTouch.IsOnButtonOrWindow(Pointer.Position);
        else if (!Pointer.IsDown && !Pointer.WentUp)
            isTaken = false;
    }

    /// <summary>Something else has the finger now.</summary>
    public void Take() => isTaken = Pointer.IsDown;

    public readonly bool IsFree => !isTaken;
}
