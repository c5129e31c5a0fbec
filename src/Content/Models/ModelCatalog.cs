/*
 * Registers, under a path, a function that makes each shared model. Register walks the props, ore
 * levels and metal levels and hands the builders to AddLevel, AddShards and AddPortalWeapon, which
 * wrap them in lambdas, so registering a model does not build it. The paths are put together from
 * folder, level and name, so a changed folder name here also changes the path to ask for.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Models that many templates share, by path. Each is built at its first use and kept.</summary>
public static class ModelCatalog
{
    public static void Register()
    {
        foreach (var prop in PropLibrary.All)
        {
            Catalog.Add($"Models/Props/{prop.Name}", () => PropWorkshop.Whole(prop.Name));
            Catalog.Add($"Models/Halves/{prop.Name}", () => PropLibrary.Halves(prop.Name));
        }
        for (int level = 1; level <= OreModel.HighestLevel; level++)
            AddLevel("Ores", level, OreModel.ToMesh);
        // The super ore's number, 9999, lies far outside the loop above, so it needs its own
        // entry, Models/Ores/9999.
        AddLevel("Ores", OreModel.Super, OreModel.ToMesh);
        for (int level = 1; level <= MetalAge.Highest; level++)
        {
            AddLevel("Blades", level, of => SwordMeshes.Blade(of));
            AddLevel("Guards", level, of => SwordMeshes.Guard(of));
            AddLevel("Handles", level, of => SwordMeshes.Handle(of));
            AddLevel("LeftEdges", level, of => SwordMeshes.Edge(of, isLeft: true));
            AddLevel("RightEdges", level, of => SwordMeshes.Edge(of, isLeft: false));
            AddLevel("Implants", level, of => SwordMeshes.Implant(of));
            foreach (var element in SwordElement.All)
                AddLevel($"Elements/{element.Name}", level, of => SwordMeshes.Company(of, element));
            AddShards(level);
            AddLevel("AxeHeads", level, AxeMeshes.Head);
            AddLevel("AxeCollars", level, AxeMeshes.Collar);
            AddLevel("AxeHandles", level, AxeMeshes.Handle);
        }
        AddPortalWeapon("GreatAxe", PortalWeapons.GreatAxe);
        AddPortalWeapon("LightHilt", PortalWeapons.LightHilt);
        AddPortalWeapon("LightBeam", PortalWeapons.LightBeam);
        AddPortalWeapon("Mace", PortalWeapons.Mace);
        AddPortalWeapon("Chainsaw", PortalWeapons.Chainsaw);
        // The coin goes into MadeOnce instead of Catalog, as its builder yields the result of
        // Levels and not a single Mesh.
        MadeOnce.Add("Models/Coin", () => Shaping.Meshes.Levels("coin", CoinModel.Build));
    }

    /// <summary>
    /// The level is a parameter, so each call captures its own value even when the caller's loop
    /// moves on.
    /// </summary>
    static void AddLevel(string folder, int level, Func<int, Mesh> build) =>
        Catalog.Add(
            $"Models/{folder}/{level}",
            () => new Mesh($"{folder} {level}", () => build(level))
        );

    /// <summary>What a broken blade falls into, cut at the first break.</summary>
    static void AddShards(int level)
    {
        // All shards of a level share this one cut: the first shard whose mesh is built runs it,
        // and the others only pick their piece from the array.
        var shards = new Lazy<PropPiece[]>(() => SwordMeshes.Shards(level));
        for (int shard = 0; shard < SwordMeshes.ShardCount; shard++)
        {
            // A for loop has one variable for all its passes. Without this copy each lambda would
            // later read the final value, ShardCount, and miss the array.
            int of = shard;
            Catalog.Add(
                $"Models/Shards/{level}/{of}",
                () => new Mesh($"shard {of} of {level}", () => shards.Value[of].Mesh)
            );
        }
    }

    static void AddPortalWeapon(string name, Func<Shaping.MeshBuilder> build) =>
        Catalog.Add(
            $"Models/PortalWeapons/{name}",
            () => new Mesh(name, () => build().ToMesh(name))
        );
}
