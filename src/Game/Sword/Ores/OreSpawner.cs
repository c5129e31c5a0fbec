namespace Ashbrand.Game.Sword;

/// Drops ores onto the board, somewhere above itself.
public sealed class OreSpawner : Component
{
    const float Height = 1;

    /// The ores live below it.
    public Entity? spawnRoot;

    /// Radius in metres.
    public float spawnSize = 4;

    public OreBase SpawnOre(OreBase ore, int level)
    {
        var place = Dice.InBall() * spawnSize;
        return SpawnOre(ore, level, Entity.Position + place with { Y = Height });
    }

    public OreBase SpawnOre(OreBase ore, int level, Vector3 pos)
    {
        var spawned = ore.Copy(spawnRoot, pos);
        spawned.oreLevel = level;
        spawned.Build();
        return spawned;
    }
}
