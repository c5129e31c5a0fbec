/*
 * Lays out the gun run's showroom models in three rows under one camera, registered as the scene
 * "Guns". Build reads the lists of GunShowroom.Data and AddRow places copies of their models,
 * centred on x 0. The further rows have the greater z.
 */
using Ashbrand.Content.GunRun;
using Ashbrand.Content.Models;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.Scenes;

/// <summary>Skins, helpers and bullets of the gun run, side by side.</summary>
static class GunSheet
{
    const float Apart = 1.25f;

    public static void Register() => Engine.Scenes.Register("Guns", Build);

    static void Build()
    {
        Engine.World.Sky = Theme.Daylight.ToSky();
        var camera = Entity.New("Camera");
        camera.Position = new Vector3(0, 7.6f, -5);
        camera.LookAt(new Vector3(0, 0, 1.3f));
        Engine.World.Camera = camera.Add<Camera>(it => it.FieldOfView = 46);
        var room = GunShowroom.Data;
        AddRow(-1, .4f, room.gunSkinList.Values);
        AddRow(1.6f, .6f, room.helperList);
        AddRow(4, .5f, room.gunBulletList.Concat(room.helperBulletList));
    }

    static void AddRow(float z, float size, IEnumerable<ShowRoomData> entries)
    {
        // Entries whose blueprint is null or no entity drop out here, so they leave no hole in the
        // row.
        var models = entries.Select(it => it.showroomObjBlueprint).OfType<Entity>().ToList();
        // Two models stand 1.25 apart; from three on the row tightens, as 3.6 / 3 gives 1.2. An
        // empty list divides by zero to infinity, Min picks 1.25, and the loop does nothing.
        float step = MathF.Min(Apart, 3.6f / models.Count);
        for (int i = 0; i < models.Count; i++)
        {
            var model = models[i].Copy();
            // Four models have a step of .9 and stand at -1.35, -.45, .45 and 1.35.
            model.Position = new Vector3((i - (models.Count - 1) / 2f) * step, 0, z);
            model.LocalScale = new Vector3(size);
            // In panels another camera looks at it.
            model.Get<ThrowerWeaponShowroomController>()?.Remove();
        }
    }
}
