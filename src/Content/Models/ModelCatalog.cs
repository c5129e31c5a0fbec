namespace Ashbrand.Content.Models;

/// Models that many templates share, by path. Each is built at its first use and kept.
public static class ModelCatalog
{
    public static void Register()
    {
        foreach (var prop in PropLibrary.All)
        {
            Catalog.Add($"Models/Props/{prop.Name}", () => PropLibrary.Whole(prop.Name));
            Catalog.Add($"Models/Halves/{prop.Name}", () => PropLibrary.Halves(prop.Name));
        }
        for (int level = 1; level <= OreModel.HighestLevel; level++)
            AddLevel("Ores", level, OreModel.ToMesh);
        AddLevel("Ores", OreModel.Super, OreModel.ToMesh);
        for (int level = 1; level <= MetalAge.Highest; level++)
        {
            AddLevel("Blades", level, of => SwordMeshes.Blade(of));
            AddLevel("Guards", level, of => SwordMeshes.Guard(of));
            AddLevel("Handles", level, of => SwordMeshes.Handle(of));
            AddLevel("AxeHeads", level, AxeMeshes.Head);
            AddLevel("AxeCollars", level, AxeMeshes.Collar);
            AddLevel("AxeHandles", level, AxeMeshes.Handle);
        }
        Catalog.Add("Models/Coin", () => Shaping.Meshes.Levels("coin", CoinModel.Build));
    }

    static void AddLevel(string folder, int level, Func<int, Mesh> build) =>
        Catalog.Add($"Models/{folder}/{level}", () => build(level));
}
