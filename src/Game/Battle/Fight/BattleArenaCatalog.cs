namespace Ashbrand.Game.Battle;

/// <summary>Where the leagues fight, in turn.</summary>
public sealed class BattleArenaCatalog : DataAsset
{
    public List<Entity> arenas = [];

    public Entity GetArenaTemplate(int leagueIndex) => arenas[leagueIndex % arenas.Count];
}
