namespace Ashbrand.Game.Sword;

/// <summary>Drops ores onto the board, somewhere above itself.</summary>
public sealed class OreSpawner : Component
{
    const float Height = 1;

    /// <summary>The ores live below it.</summary>
    public Entity? spawnRoot;

    /// <summary>Radius in metres.</summary>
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
