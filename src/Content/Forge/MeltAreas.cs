/*
 * Builds a hidden area for each way of casting: sword and axe share one generic path, the gun has
 * its own. Both first call NewArea for the weapon's place, the mould, the stream and the cutscene,
 * then add their own melting component, and last call Complete, which gives that component its
 * camera, effects and the hall's lava and fires. The timeline finds what it moves by name, so
 * entity names must match those given to MeltTimeline. The lava, hollow and heat materials are
 * shared by the areas.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// Where weapons are cast: a mould into which the lava runs, and the place where the new weapon is
/// shown. `MeltTimeline` moves all of it.
/// </summary>
static class MeltAreas
{
    /// <summary>Length of the hollow in the mould.</summary>
    const float WeaponRoom = 5.1f;

    static readonly Material lava = new()
    {
        Bleach = 1,
        Colour = Colour.Of(0xFF9A2A),
        Glow = .4f,
    };

    /// <summary>
    /// Sword and axe both use these, so the parts of their lava have to carry exactly these names
    /// for the timeline to move them.
    /// </summary>
    static readonly MeltTimeline.LavaPart[] bladeParts =
    [
        new("PowerPart_Example_MDL", PartShapes.FirstMelt, PartShapes.SecondMelt),
        new("DurabilityPart_Example_MDL", PartShapes.FirstMelt, PartShapes.SecondMelt),
        new("SpeedPart_Example_MDL", PartShapes.FirstMelt, PartShapes.SecondMelt),
    ];

    /// <summary>The hollow of the mould.</summary>
    static readonly Material hollow = new() { Bleach = 1, Colour = Colour.Of(0x3A2A6C) };

    /// <summary>The glow draws back from the guard to the tip.</summary>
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

    /// <summary>
    /// T decides only which blade component is added; shapes, materials and timeline parts are the
    /// same for each blade.
    /// </summary>
    static T Build<T>(ForgeHall hall, string name)
        where T : MeltingAreaBlade, new()
    {
        var area = NewArea(hall, name, out var weapon, out var mould, bladeParts);
        return Complete(
            hall,
            area.Add<T>(it =>
            {
                it.swordTemplateCatalog = SwordCatalogs.Templates;
                it.defaultSwordPartContainerData = SwordCatalogs.PlainParts;
                it.lavaMaterial = lava;
                it.fakeMaterial = hollow;
                it.heatMaterial = hot;
                it.swordSpawnRoot = Upright(weapon);
                // Hollow and lava get the same pose and differ only in height, .1 against .28
                // along the mould's negative Z, so the lava doesn't coincide with the hollow.
                it.swordFakeRoot = InMould(mould, "Hollow", .1f);
                it.swordLavaRoot = InMould(mould, "Lava", .28f);
            })
        );
    }

    public static MeltingAreaBase Gun(ForgeHall hall)
    {
        // One table of names serves both the timeline and the component below, so the two can't
        // drift apart. It covers the whole enum, but only the four types listed below get a
        // timeline part; a new type needs its own Melting entry to be moved.
        var names = Enum.GetValues<ThrowerWeaponPartType>()
            .ToDictionary(type => type, type => $"Lava {type}");
        var area = NewArea(
            hall,
            "Gun melt",
            out var weapon,
            out var mould,
            [
                Melting(ThrowerWeaponPartType.Ammo, GunMeshes.OfAmmo),
                Melting(ThrowerWeaponPartType.Rate, GunMeshes.OfRate),
                Melting(ThrowerWeaponPartType.Power, GunMeshes.OfPower),
                Melting(ThrowerWeaponPartType.PowerMuzzle, GunMeshes.OfMuzzle),
            ]
        );
        return Complete(
            hall,
            area.Add<MeltingAreaGun>(it =>
            {
                it.weaponBuilderTemplate = GunTemplates.Gun;
                it.lavaMaterial = lava;
                it.fakeMaterial = hollow;
                it.realRoot = GunPlace(weapon, "Grip", Vector3.UnitX, Vector3.UnitY, 1.25f);
                // Lies in the mould at the same heights as a blade, but larger than the real gun,
                // 1.8 against 1.25.
                it.fakeRoot = GunInMould(mould, "Hollow", .1f);
                it.lavaRoot = GunInMould(mould, "Lava", .28f);
                foreach (var (type, name) in names)
                    it.lavaPartNames[type] = name;
            })
        );

        MeltTimeline.LavaPart Melting(ThrowerWeaponPartType type, GunMeshes.Melting shapes) =>
            new(names[type], shapes.Soft, shapes.Puddle);
    }

    /// <summary>
    /// Gives back the area with its cutscene already on it, which Complete relies on, and hands out
    /// the weapon's place and the mould for the caller to fill.
    /// </summary>
    static Entity NewArea(
        ForgeHall hall,
        string name,
        out Entity weapon,
        out Entity mould,
        ReadOnlySpan<MeltTimeline.LavaPart> lavaParts
    )
    {
        var area = Entity.New(name, hall.Hall);
        area.Shown = false;
        // First, because cutscenes take the first part of a name.
        weapon = Entity.New(MeltTimeline.Weapon, area);
        mould = ForgeModels.Place(area, "Mould").Entity;
        mould.Name = MeltTimeline.Mould;
        // Angles are in degrees: .66 radians tilts the mould by about 37.8.
        mould.LocalAngles = new Vector3(.66f * 180 / MathF.PI, 0, 0);
        var stream = ForgeModels.Place(area, "Stream");
        stream.Entity.Name = MeltTimeline.Stream;
        stream.CastsShadow = false;
        // Bowl and hearth belong to the hall and not to this area, so they are passed by the names
        // that ForgeHall made unique for each weapon.
        var timeline = MeltTimeline.Make(hall.BowlName, hall.HearthName, lavaParts);
        area.Add<Cutscene>(it => it.Motion = timeline);
        return area;
    }

    /// <summary>
    /// Needs an area from NewArea, because the cutscene is fetched from the same entity. Camera and
    /// glow get entities named by MeltTimeline, so that the timeline can reach them.
    /// </summary>
    static T Complete<T>(ForgeHall hall, T area)
        where T : MeltingAreaBase
    {
        area.director = area.Get<Cutscene>();
        area.feast = AddFeast(area.Entity);
        AddEffects(area.Entity);
        area.directorCameraController = Entity
            .New(MeltTimeline.Camera, area.Entity)
            .Add<DirectorCameraController>(it =>
            {
                it.usePos = it.useRot = it.useMinMaxZ = true;
                // Pairs of key and field of view: it narrows from 36 to 31 by key 5, holds until
                // 10 and widens to 39 by 36.
                it.fovCurve = Curve.Of((0, 36), (5, 31), (10, 31), (20, 33), (31, 37), (36, 39));
            });
        area.directorMaterialController = Entity
            .New(MeltTimeline.Glow, area.Entity)
            .Add<DirectorMaterialController>();
        // These belong to the hall, so areas built for the same hall would share them.
        area.bowlLavaSkinnedRenderer = hall.Lava;
        area.lowFireParticle = hall.LowFire;
        area.highFireParticle = hall.HighFire;
        return area;
    }

    static Entity GunInMould(Entity mould, string name, float height)
    {
        var place = Entity.New(name, mould);
        place.LocalPosition = new Vector3(0, 0, -height);
        var gun = GunPlace(place, "Grip", -Vector3.UnitY, Vector3.UnitX, 1.8f);
        // Replaces the uniform 1.8 on X only, which flattens the gun to .4 across while length and
        // height stay.
        gun.LocalScale = gun.LocalScale with { X = .4f };
        return gun;
    }

    /// <summary>Its side faces the viewer, its middle is the place.</summary>
    static Entity GunPlace(Entity place, string name, Vector3 ahead, Vector3 up, float size)
    {
        const float Middle = .5f;
        var gun = Entity.New(name, place);
        gun.LocalRotation = Entity.RotationTowards(ahead, up);
        gun.LocalScale = new Vector3(size);
        // Moves the gun back by half its length, taking it as one unit long before scaling: with
        // size 1.25 it shifts by .625 against its own direction.
        gun.LocalPosition = ahead * (-Middle * size);
        return gun;
    }

    /// <summary>Stands on its pommel and shows its front.</summary>
    static Entity Upright(Entity place)
    {
        var grip = Entity.New("Grip", place);
        grip.LocalRotation = Entity.RotationTowards(Vector3.UnitY, -Vector3.UnitZ);
        // Along is the direction the blade points here, up; InMould passes the opposite one. It
        // has to agree with the rotation above.
        grip.Add<Centred>(it => it.Along = Vector3.UnitY);
        return grip;
    }

    /// <summary>Points down and lies flat in the stone.</summary>
    static Entity InMould(Entity mould, string name, float height)
    {
        var place = Entity.New(name, mould);
        place.LocalPosition = new Vector3(0, 0, -height);
        var grip = Entity.New("Grip", place);
        grip.LocalRotation = Entity.RotationTowards(-Vector3.UnitY, -Vector3.UnitZ);
        grip.Add<Centred>(it =>
        {
            // Room and Thickness are set only for the mould, where the weapon has to fit the
            // hollow; the upright one leaves them at their defaults.
            it.Along = -Vector3.UnitY;
            it.Room = WeaponRoom;
            it.Thickness = .25f;
        });
        return grip;
    }

    /// <summary>
    /// Rays, paper and twinkles hang under one entity, so the melting component can handle them
    /// together through its feast field.
    /// </summary>
    static Entity AddFeast(Entity area)
    {
        var feast = Entity.New("Feast", area);
        ForgeEffects.Rays(feast).LocalPosition = new Vector3(0, 4.6f, 1.6f);
        ForgeEffects.Paper(feast);
        ForgeEffects.Twinkles(feast);
        return feast;
    }

    static void AddEffects(Entity area)
    {
        ForgeEffects.Steam(area);
        ForgeEffects.Joint(area);
        // Near the eye, so that the floor doesn't cut them.
        ForgeEffects.Flash(area, MeltTimeline.FirstFlash, new Vector3(0, 4, -9.5f), 7);
        // Both flashes are named by MeltTimeline; this one sits higher, a little further from the
        // eye's side and is smaller than the first.
        ForgeEffects.Flash(area, MeltTimeline.LastFlash, new Vector3(0, 5.6f, -8), 5);
    }
}
