/*
 * Builds the blaster's parts as separate meshes that grow by blending. Each public method picks
 * the levels that enlarge its part and the BlasterModel method that shapes it. Make then builds
 * that part with all levels at 0 as the base, and once for each blend with the levels concerned at
 * their highest, so full weight means level 25.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The parts of the blaster in any metals, each with blend shapes up to the highest level.
/// </summary>
public static class BlasterMeshes
{
    /// <summary>
    /// Longer and Wider are positions in the blends list of Make, where "larger" is 0, so that list
    /// must keep its order.
    /// </summary>
    public const int Longer = 1;
    public const int Wider = 2;

    const int Most = BlasterLevels.Highest;

    public static Mesh Body(string name, SwordColours metals) =>
        Make($"{name} blaster", metals, new() { Power = Most }, model => model.Body());

    public static Mesh Drum(string name, SwordColours metals) =>
        Make($"{name} drum", metals, new() { Ammo = Most }, model => model.Drum());

    public static Mesh Rings(string name, SwordColours metals) =>
        Make($"{name} rings", metals, new() { Rate = Most }, model => model.CoolingRings());

    public static Mesh Muzzle(string name, SwordColours metals) =>
        Make($"{name} muzzle", metals, new() { Power = Most }, model => model.Muzzle());

    static Mesh Make(
        string name,
        SwordColours metals,
        BlasterLevels own,
        Func<BlasterModel, MeshBuilder> build
    )
    {
        MeshBuilder Of(BlasterLevels levels) => build(new BlasterModel(levels, metals));
        return Of(default)
            .ToMesh(
                name,
                blends:
                [
                    ("larger", Of(own)),
                    ("longer", Of(new() { Range = Most })),
                    ("wider", Of(new() { Width = Most })),
                ]
            );
    }
}
