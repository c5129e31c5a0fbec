/*
 * One finger's index, place and phase in a single frame.
 */
namespace Ashbrand.Engine;

public enum FingerPhase
{
    Began,
    Moved,
    Still,
    Ended,
}

public readonly record struct Finger(int Index, Vector2 Position, FingerPhase Phase);
