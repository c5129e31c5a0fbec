namespace Ashbrand.Engine;

/// <summary>What a tween counts.</summary>
enum TweenTime
{
    Game,

    /// <summary>Real time without the pauses of the player.</summary>
    Awake,
    Real,
}
