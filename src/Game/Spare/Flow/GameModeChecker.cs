namespace Ashbrand.Game.Flow;

/// <summary>Who wants to hear of which mode, as content writes it down. Nobody reads it.</summary>
public sealed class GameModeChecker : Component
{
    public bool checkAtStart;
    public Dictionary<GameModesType, Listeners> events = [];
}
