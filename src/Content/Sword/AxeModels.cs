/*
 * Registers templates for an axe's heads, collars and handles from level 0 to MetalAge.Highest,
 * and finds them again by type and level. Register has to run before Of can find a part, and both
 * take their keys from PathOf. Collars and handles are plain parts from PartModels.NewPart, while
 * Head adds a cutting edge, a trail and a held body that is listed as breakable.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Sword;

/// <summary>
/// The models of an axe's parts at every level: the head is its power, the collar below it keeps it
/// whole, and the shaft makes it fast.
/// </summary>
static class AxeModels
{
    static readonly Vector3 headSize = new(1.05f, .35f, 1.15f);

    public static void Register()
    {
        for (int level = 0; level <= MetalAge.Highest; level++)
        {
            int of = level;
            Catalog.Template(PathOf(SwordPartsType.Power, of), () => Head(of));
            Catalog.Template(
                PathOf(SwordPartsType.Durability, of),
                () => NewPart(SwordPartsType.Durability, "AxeCollars", of, out _)
            );
            Catalog.Template(
                PathOf(SwordPartsType.Speed, of),
                () => NewPart(SwordPartsType.Speed, "AxeHandles", of, out _)
            );
        }
    }

    static string PathOf(SwordPartsType type, int level) => $"Axes/{type}/{level}";

    public static SwordPartBase? Of(SwordPartsType type, int level) =>
        Catalog.Load<Entity>(PathOf(type, level))?.Get<SwordPartBase>();

    static Entity NewPart(SwordPartsType type, string meshes, int level, out SwordPartBase part) =>
        PartModels.NewPart(type, SwordModeTypes.Axe, meshes, level, out part);

    static Entity Head(int level)
    {
        var entity = NewPart(SwordPartsType.Power, "AxeHeads", level, out var part);
        // Middle 0 centres the cutting box on the part's origin, from -.575 to .575 along z; a
        // sword's box starts at the origin instead.
        PartModels.Sharpen(part, headSize, 0);
        PartModels.AddTrail(part, MetalAge.Of(level), headSize.Z, 0);
        part.heatRendererList = [part.skinnedRendererList[0]];
        part.breakablePartsList = [entity.Add<Body>(body => body.Held = true)];
        return entity;
    }
}
