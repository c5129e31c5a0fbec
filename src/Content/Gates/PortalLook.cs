/*
 * Builds the look of a portal under a given entity: ring, plate, whirl, light panels, title and
 * motes. Register adds the ring and plate meshes and must have run before Build loads them, while
 * whirls are added on demand by WhirlOf. Build hands back the title, whirl and window, because the
 * door to a portal level goes on to change them; the way back out of a level ignores them.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Gates;

/// <summary>A ring of stones with a whirl in it and a name above.</summary>
static class PortalLook
{
    public const float Size = .8f;
    /// <summary>
    /// Height of the ring's centre above the road, already scaled by Size. The places where a
    /// player is drawn inside use it too, so they follow when the ring changes.
    /// </summary>
    public const float Middle = (PortalModel.Radius + .62f) * Size;
    const string RingPath = "Models/Portal/Ring";
    const string PlatePath = "Models/Portal/Plate";

    public static SfxData Sound => SfxData.Of("Sounds/SFX_Portal", HapticPreset.SoftImpact);

    public static void Register()
    {
        MadeOnce.Add(
            RingPath,
            () => PortalModel.Build(0x5B3BC0, 0x8E6BFF, 0xF0B8FF).ToMesh("portal ring")
        );
        MadeOnce.Add(PlatePath, () => PortalModel.Plate(width: 4.4f).ToMesh("portal plate"));
    }

    /// <summary>The whirl closes by its first blend shape.</summary>
    public static (WorldText Title, Renderer Whirl, LightPanel Window) Build(
        Entity under,
        string name,
        int bright,
        int deep
    )
    {
        var look = Entity.New("Look", under);
        look.LocalPosition = Vector3.UnitY * Middle;
        look.LocalScale = new Vector3(Size);
        look.Show("Ring", Catalog.Load<Mesh>(RingPath)!);
        look.Show("Plate", Catalog.Load<Mesh>(PlatePath)!);
        var whirl = look.Show("Whirl", WhirlOf(bright, deep), Vector3.UnitZ * .12f);
        whirl.CastsShadow = false;
        var window = look.Shine(
            LightKind.Portal,
            Vector3.Zero,
            new Vector2(PortalModel.Radius * 2 + .1f),
            bright,
            deep
        );
        window.Rim = Colour.Of(0xFFD9FF);
        window.Speed = 1.6f;
        var title = look.Write(
            name,
            new Vector3(0, PortalModel.Radius + .2f, -.66f),
            .64f,
            new Vector2(4.1f, .8f),
            0x3A1C8E
        );
        // Positions here are in the scaled space of the look, so Middle is divided by Size to get
        // back down to the road; the .04 keeps the pool just above it. The two colours are swapped
        // against the window's.
        look.Shine(
            LightKind.Pool,
            new Vector3(0, -Middle / Size + .04f, -2.6f),
            new Vector2(5.4f, 5),
            deep,
            bright,
            .5f
        ).Detail = 0;
        AddMotes(look, bright);
        return (title, whirl, window);
    }

    static Mesh WhirlOf(int bright, int deep)
    {
        // The path carries the bright colour alone, as in "Models/Portal/Whirl BFF4FF", so one
        // bright colour goes with one deep colour. Portals of the same colour share the mesh, and
        // the check keeps it from being added twice.
        string path = $"Models/Portal/Whirl {bright:X6}";
        if (!Catalog.Has(path))
            MadeOnce.Add(path, () => PortalModel.Swirl(bright, deep));
        return Catalog.Load<Mesh>(path)!;
    }

    /// <summary>Motes that drift out of the other world.</summary>
    static void AddMotes(Entity look, int colour)
    {
        var motes = Entity.New("Motes", look);
        motes.LocalAngles = new Vector3(-90, 0, 0);
        motes.Add<Particles>(it =>
        {
            it.Loops = true;
            it.Rate = 16;
            // 16 a second for at most 1.4 seconds makes about 22 motes, well below this limit.
            it.Most = 40;
            it.Shape = BirthShape.Disc;
            it.Extent = new Vector3(PortalModel.Radius * .8f);
            it.Speed = new(.6f, 2);
            it.Life = new(.8f, 1.4f);
            it.Size = new(.08f, .24f);
            it.Spread = 30;
            it.Sprite = Sprite.Star;
            it.Drag = .4f;
            it.Palette = [Colour.White, Colour.Of(colour)];
        });
    }
}
