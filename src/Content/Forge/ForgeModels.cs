/*
 * Registers a recipe for each forge mesh under a path in the Catalog and places those meshes in
 * the scene by the same short names. Register has to run before Of or Place is used, because Of
 * throws when the catalog gives null for a path. Place hangs a new entity under a parent and
 * returns its renderer, through which callers rename it or change its material.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Forge;

/// <summary>The furniture of the forge by name, and how to place it.</summary>
static class ForgeModels
{
    const float Crease = 28;

    public static void Register()
    {
        Add("Planks", ForgeSet.Planks);
        Add("Wall", ForgeSet.Wall);
        Add("Pillar", ForgeSet.Pillar);
        Add("Hearth", ForgeSet.Hearth);
        Add("Bowl", ForgeSet.Bowl);
        Add("Table", () => ForgeSet.WalledTable(BoardPlan.TableWidth, BoardPlan.TableDepth));
        Add("Bench", () => ForgeSet.SlotBench(5.95f, 1.75f));
        Add("Lock", SignModels.Lock);
        Add("SuperSlot", () => ForgeSet.Slot(0xFFD24A));
        Add("SuperSign", SignModels.Star);
        Add("Mould", () => ForgeSet.Mould(3.7f, 6.2f));
        Add("Stream", CastModels.Stream);
        Add("Scrap", CastModels.Scrap);
        // A stat's index in SwordStat.All becomes part of its mesh names, Slot0 and Sign0 for the
        // first, so reordering that array changes which mesh a name gives.
        for (int slot = 0; slot < SwordStat.All.Length; slot++)
        {
            var stat = SwordStat.All[slot];
            Add($"Slot{slot}", () => ForgeSet.Slot(stat.Colour));
            Add($"Sign{slot}", stat.Emblem);
        }
        // Goes to the catalog directly, so unlike the meshes from Add it gets no Crease.
        Catalog.Add(PathOf("BowlLava"), () => new Mesh("bowl lava", ForgeSet.BowlLava));
    }

    static void Add(string name, Func<MeshBuilder> build) =>
        Catalog.Add(PathOf(name), () => new Mesh(name, () => build().ToMesh(name, Crease)));

    static string PathOf(string name) => $"Models/Forge/{name}";

    public static Mesh Of(string name) =>
        Catalog.Load<Mesh>(PathOf(name))
        ?? throw new KeyNotFoundException($"The forge has no {name}.");

    public static Renderer Place(
        Entity under,
        string mesh,
        Vector3 place = default,
        Vector3 angles = default,
        float scale = 1
    )
    {
        var entity = Entity.New(mesh, under);
        entity.LocalPosition = place;
        entity.LocalAngles = angles;
        entity.LocalScale = new Vector3(scale);
        return entity.Add<Renderer>(it => it.Mesh = Of(mesh));
    }
}
