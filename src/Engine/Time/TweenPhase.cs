namespace Ashbrand.Engine;

/// When in the frame a tween moves.
public enum TweenPhase
{
    /// After `OnFrame`.
    Frame,

    /// With every physics step.
    Step,

    /// After `OnLateFrame`.
    Late,
}
