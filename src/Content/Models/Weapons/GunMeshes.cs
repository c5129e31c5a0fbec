using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The parts of a gun as meshes that grow and melt. A gun level starts above the ores that leave the gun
/// plain, those of the first metal. All lie around the point where the hand holds it; the muzzle lies around its
/// own foot.
/// </summary>
public static class GunMeshes
{
    public const int Highest = MetalAge.Highest - MetalAge.Levels;

    // Blend shapes; each part has its own numbers for melting.
    public const int Larger = 0;
    public const int Longer = 9;
    public const int Wider = 10;

    /// <summary>First it goes soft, then it runs out.</summary>
    public readonly record struct Melting(int Soft, int Puddle);

    public static readonly Melting OfAmmo = new(5, 7);
    public static readonly Melting OfRate = new(5, 6);
    public static readonly Melting OfPower = new(11, 12);
    public static readonly Melting OfMuzzle = new(12, 13);

    const float Growth = 1.3f;

    /// <summary>From here on the barrel is bare.</summary>
    const float BarrelFoot = .5f;

    /// <summary>Size of the longest and the widest barrel, compared with the plain one.</summary>
    const float LongestBarrel = 2.7f;
    const float WidestBarrel = 1.9f;

    /// <summary>Where the muzzle sits on a plain barrel, and how far the longest one carries it.</summary>
    public const float MuzzlePlace = 1.04f;
    public const float MuzzleWay = (MuzzlePlace - BarrelFoot) * (LongestBarrel - 1);

    static int OreOf(int level) => level + MetalAge.Levels;

    public static Mesh Drum(int level) =>
        Make($"drum {level}", GunModel.Drum(OreOf(level)), OfAmmo, []);

    public static Mesh Engine(int level) =>
        Make($"engine {level}", GunModel.Engine(OreOf(level)), OfRate, []);

    /// <summary>
    /// The gun with the handle and the plainest barrel, which range and width stretch.
    /// </summary>
    public static Mesh Body(int level)
    {
        int ore = OreOf(level);
        var gun = GunModel
            .Body(ore)
            .Append(GunModel.Handle(), Matrix4x4.Identity)
            .Append(GunModel.Barrel(ore, 1, 1), Matrix4x4.Identity);
        return Make(
            $"gun {level}",
            gun,
            OfPower,
            new()
            {
                [Longer] = gun.Moved(point =>
                    point with
                    {
                        X =
                            point.X <= BarrelFoot
                                ? point.X
                                : BarrelFoot + (point.X - BarrelFoot) * LongestBarrel,
                    }
                ),
                [Wider] = gun.Moved(point => point.X <= BarrelFoot ? point : Widened(point)),
            }
        );
    }

    public static Mesh Muzzle(int level)
    {
        var muzzle = GunModel.Muzzle(OreOf(level), 1);
        return Make($"muzzle {level}", muzzle, OfMuzzle, new() { [Wider] = muzzle.Moved(Widened) });
    }

    static Vector3 Widened(Vector3 point) => point * new Vector3(1, WidestBarrel, WidestBarrel);

    static Mesh Make(
        string name,
        MeshBuilder own,
        Melting melting,
        Dictionary<int, MeshBuilder> others
    )
    {
        others[Larger] = own.Moved(point => point * Growth);
        others[melting.Soft] = Melt.Soft(own);
        others[melting.Puddle] = Melt.Puddle(own);
        var blends = new (string, MeshBuilder)[others.Keys.Max() + 1];
        for (int shape = 0; shape < blends.Length; shape++)
            blends[shape] = ($"shape {shape}", others.GetValueOrDefault(shape, own));
        return own.ToMesh(name, blends: blends);
    }
}
