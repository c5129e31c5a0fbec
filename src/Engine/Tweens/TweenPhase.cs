namespace Ashbrand.Engine;

/// <summary>When in the frame a tween moves.</summary>
public enum TweenPhase
{
    /// <summary>After `OnFrame`.</summary>
    Frame,

    /// <summary>With every physics step.</summary>
    Step,

    /// <summary>After `OnLateFrame`.</summary>
    Late,
}
