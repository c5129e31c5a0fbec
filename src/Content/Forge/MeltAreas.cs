using Ashbrand.Content.Sword;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// Where weapons are cast: a mould into which the lava runs, and the place where the new weapon is
/// shown. `MeltTimeline` moves all of it.
static class MeltAreas
{
    /// Length of the hollow in the mould.
    const float WeaponRoom = 5.1f;

    static readonly Material lava = new()
    {
        Bleach = 1,
        Colour = Colour.Of(0xFF9A2A),
        Glow = .4f,
    };

    /// The hollow of the mould.
    static readonly Material hollow = new() { Bleach = 1, Colour = Colour.Of(0x3A2A6C) };

    /// The glow draws back from the guard to the tip.
    static readonly Material hot = new()
    {
        Filler = 1,
        Filling = new Filling
        {
            Empty = 0,
            Full = 1,
            Axis = -Vector3.UnitY,
            Colour = Colour.Of(0xFF8A24).Fade(.9f),
            Glow = .45f,
            Softness = .45f,
        },
    };

    public static MeltingAreaBase Sword(ForgeHall hall) =>
        Build<MeltingAreaSword>(hall, "Sword melt");

    public static MeltingAreaBase Axe(ForgeHall hall) => Build<MeltingAreaAxe>(hall, "Axe melt");

    static T Build<T>(ForgeHall hall, string name)
        where T : MeltingAreaBlade, new()
    {
        var area = Entity.New(name, hall.Hall);
        area.Shown = false;
        // First, because cutscenes take the first part of a name.
        var shown = Upright(Entity.New(MeltTimeline.Weapon, area));
        var mould = ForgeModels.Place(area, "Mould").Entity;
        mould.Name = MeltTimeline.Mould;
        mould.LocalAngles = new Vector3(.66f * 180 / MathF.PI, 0, 0);
        var stream = ForgeModels.Place(area, "Stream");
        stream.Entity.Name = MeltTimeline.Stream;
        stream.CastsShadow = false;
        AddEffects(area);
        var director = area.Add<Cutscene>(it =>
            it.Motion = MeltTimeline.Make(hall.BowlName, hall.HearthName)
        );
        var camera = Entity
            .New(MeltTimeline.Camera, area)
            .Add<DirectorCameraController>(it =>
            {
                it.usePos = it.useRot = true;
                it.fovCurve = Curve.Of((0, 28), (10, 32), (20, 36), (31, 40), (36, 42));
            });
        var glow = Entity.New(MeltTimeline.Glow, area).Add<DirectorMaterialController>();
        return area.Add<T>(it =>
        {
            it.director = director;
            it.directorCameraController = camera;
            it.directorMaterialController = glow;
            it.bowlLavaSkinnedRenderer = hall.Lava;
            it.lowFireParticle = hall.LowFire;
            it.highFireParticle = hall.HighFire;
            it.swordTemplateCatalog = SwordCatalogs.Templates;
            it.defaultSwordPartContainerData = SwordCatalogs.PlainParts;
            it.lavaMaterial = lava;
            it.fakeMaterial = hollow;
            it.heatMaterial = hot;
            it.swordSpawnRoot = shown;
            it.swordFakeRoot = InMould(mould, "Hollow", .1f);
            it.swordLavaRoot = InMould(mould, "Lava", .28f);
        });
    }

    /// Stands on its pommel and shows its front.
    static Entity Upright(Entity place)
    {
        var grip = Entity.New("Grip", place);
        grip.LocalRotation = Entity.RotationTowards(Vector3.UnitY, -Vector3.UnitZ);
        grip.Add<Centred>(it => it.Along = Vector3.UnitY);
        return grip;
    }

    /// Points down and lies flat in the stone.
    static Entity InMould(Entity mould, string name, float height)
    {
        var place = Entity.New(name, mould);
        place.LocalPosition = new Vector3(0, 0, -height);
        var grip = Entity.New("Grip", place);
        grip.LocalRotation = Entity.RotationTowards(-Vector3.UnitY, -Vector3.UnitZ);
        grip.Add<Centred>(it =>
            (it.Along, it.Room, it.Thickness) = (-Vector3.UnitY, WeaponRoom, .25f)
        );
        return grip;
    }

    static void AddEffects(Entity area)
    {
        ForgeEffects.Rays(area).LocalPosition = new Vector3(0, 4.6f, 1.6f);
        ForgeEffects.Paper(area);
        ForgeEffects.Twinkles(area);
        ForgeEffects.Steam(area);
        ForgeEffects.Joint(area);
        ForgeEffects.Flash(area, MeltTimeline.FirstFlash, new Vector3(0, 3.4f, -2), 16);
        ForgeEffects.Flash(area, MeltTimeline.LastFlash, new Vector3(0, 3.6f, -1.4f), 11);
    }
}
