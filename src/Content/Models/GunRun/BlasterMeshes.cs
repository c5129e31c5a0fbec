using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The parts of the blaster in the metals of an age, each with blend shapes up to the highest level.
/// </summary>
public static class BlasterMeshes
{
    // Blend shapes of every part: of its own track, of the range and of the width.
    public const int Larger = 0;
    public const int Longer = 1;
    public const int Wider = 2;

    const int Most = BlasterLevels.Highest;

    public static Mesh Body(int age) =>
        Make("blaster", age, new() { Power = Most }, model => model.Body());

    public static Mesh Drum(int age) =>
        Make("drum", age, new() { Ammo = Most }, model => model.Drum());

    public static Mesh Rings(int age) =>
        Make("rings", age, new() { Rate = Most }, model => model.CoolingRings());

    public static Mesh Muzzle(int age) =>
        Make("muzzle", age, new() { Power = Most }, model => model.Muzzle());

    static Mesh Make(string name, int age, BlasterLevels own, Func<BlasterModel, MeshBuilder> build)
    {
        var metals = BlasterModel.MetalsOf(MetalAge.Of(age * MetalAge.Levels + 1));
        MeshBuilder Of(BlasterLevels levels) => build(new BlasterModel(levels, metals));
        return Of(default)
            .ToMesh(
                $"{name} {age}",
                blends:
                [
                    ("larger", Of(own)),
                    ("longer", Of(new() { Range = Most })),
                    ("wider", Of(new() { Width = Most })),
                ]
            );
    }
}
