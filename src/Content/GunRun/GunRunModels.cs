/*
 * Registers the meshes of the gun run under one folder and hands them out by name. `Register`
 * pairs each name with a function that builds the shape, `Add` passes the pair on under the full
 * path, and `Of` asks the catalog for that same path. So a name must be registered before somebody
 * asks for it, and spelled alike on both sides.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.GunRun;

/// <summary>The models of the gun run, by name.</summary>
static class GunRunModels
{
    const string Folder = "Models/GunRun/";

    /// <summary>The gun that its model shows: half way up all tracks.</summary>
    static readonly BlasterLevels levels = new(12, 12, 12, 12, 8);

    /// <summary>
    /// The exclamation mark checks nothing: if the catalog gave null for a name, the caller would
    /// get it.
    /// </summary>
    public static Mesh Of(string name) => Catalog.Load<Mesh>(Folder + name)!;

    public static void Register()
    {
        Add("Ball", RollingUnit.Ball);
        Add("Fork", RollingUnit.Fork);
        Add("Hand", RollingUnit.Hand);
        Add("Gun", () => new BlasterModel(levels, SwordColours.Blue).Whole());
        Add("Raising posts", () => UpgradeGate.Frame(raises: true));
        Add("Lowering posts", () => UpgradeGate.Frame(raises: false));
        Add("Arming posts", () => UpgradeGate.Frame(0xFFA62E));
        Add("Bar", PowerGates.Bar);
        Add("Badge", PowerGates.Badge);
        Add("Boss gun", GunBoss.Gun);
        Add("Boss bullet", GunBoss.Bullet);
        Add("Brick", RoadObstacles.Brick);
        Add("Ramp", Ramps.Model);
        Add("Speed pad", RoadThings.SpeedPad);
        Add("Hump", RoadThings.Hump);
        Add("Honey", () => RoadThings.Honey(SpeedSurfaces.HoneyLength));
        Add("Arrow sign", RoadThings.ArrowSign);
        Add("Column", () => FinaleModels.Column().Cast());
        Add("Best sign", () => FinaleModels.BestSign().Cast());
        Add("Finale road", FinaleModels.Road);
        Add("Start line", FinaleModels.StartLine);
        for (int i = 0; i < FinaleModels.Podiums; i++)
        {
            // All functions made in a `for` loop share its variable, and one that ran after the
            // loop would see `Podiums`, one past the last. The copy keeps each podium its own
            // number; chains and strands below do the same.
            int podium = i;
            Add($"Podium {podium}", () => FinaleModels.Podium(podium).Cast());
        }
        Add("Padlock", ChainLock.Padlock);
        for (int i = 0; i < ChainLock.Chains; i++)
        {
            int chain = i;
            Add($"Chain {chain}", () => ChainLock.Chain(chain, open: false));
            Add($"Open chain {chain}", () => ChainLock.Chain(chain, open: true));
        }
        Add("Ivy beam", IvyCurtain.Beam);
        for (int i = 0; i < IvyCurtain.Strands; i++)
        {
            int strand = i;
            Add($"Ivy {strand}", () => IvyCurtain.Strand(strand));
        }
    }

    /// <summary>
    /// `build` only runs inside the inner function, so the shape is made when `MadeOnce` calls for
    /// it.
    /// </summary>
    static void Add(string name, Func<MeshBuilder> build) =>
        MadeOnce.Add(Folder + name, () => Meshes.Near(name, build));
}
