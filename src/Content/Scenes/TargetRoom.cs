/*
 * Builds a scene in which each target kind, four pickups and a boss stand in rows of four, and
 * lets a touch damage them. Build places the copies and puts a TargetRoom on the camera; from then
 * on OnFrame turns each press into a ray and passes the target it meets to Hit.
 */
using Ashbrand.Content.Targets;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Scenes;

/// <summary>
/// All targets side by side, to judge how they look and fall apart: the second touch fells.
/// </summary>
public sealed class TargetRoom : Component
{
    public const string Name = "Targets";

    const int Columns = 4;
    const float ColumnStep = 1.45f;
    const float RowStep = 2.1f;

    public static void Register() => Engine.Scenes.Register(Name, Build);

    static void Build()
    {
        StillRoad.BuildGround();
        Entity
            .New("Floor")
            .Add<Collider>(it =>
            {
                it.Shape = new Box { Size = new(7, 1, 80) };
                // The box is 1 high, so a centre at -.5 puts its top at height 0, where the
                // targets stand. Along the road it reaches from -20 to 60.
                it.Centre = new(0, -.5f, 20);
            });
        var camera = Entity.New("Camera");
        camera.Position = new Vector3(0, 8.2f, -8.5f);
        camera.LookAt(new Vector3(0, 0, 5.6f));
        Engine.World.Camera = camera.Add<Camera>(it => it.FieldOfView = 47.5f);
        int index = 0;
        foreach (var kind in TargetKinds.All)
            Put(kind.Path, index++);
        foreach (
            string pickup in new[] { Pickups.Coin, Pickups.Mend, Pickups.Ore, SuperOrePickup.Path }
        )
            Put(pickup, index++);
        var boss = Catalog.Load<Entity>("Targets/boss")!.Copy();
        // By now index is the number of things placed. With 10 of them, 10 / 4 gives row 2, so the
        // boss stands at 2 * 2.1 + 4 = 8.2, well behind the last row at 2.2.
        boss.Position = new Vector3(0, 0, index / Columns * RowStep + 4);
        camera.Add<TargetRoom>();
    }

    static void Put(string path, int index)
    {
        // Dividing by 2f keeps the half: columns 0 to 3 become -1.5 to 1.5, centred on the road.
        // Index 5 lands at x = -.5 * 1.45 = -.725 and z = 1 * 2.1 - 2 = .1.
        float column = index % Columns - (Columns - 1) / 2f;
        // A copy is placed, so the template in the catalog is not moved.
        var target = Catalog.Load<Entity>(path)!.Copy();
        target.Position = new Vector3(column * ColumnStep, 0, index / Columns * RowStep - 2);
    }

    protected override void OnFrame()
    {
        if (!Pointer.WentDown || Engine.World.Camera is not { } camera)
            return;
        var (from, direction) = camera.Ray(Pointer.Position);
        // A mask with the one bit of the target layer, so the ray passes through the floor and
        // whatever else is not a target.
        uint targets = 1u << TargetLayers.Targets;
        if (Contacts.Ray(from, direction, 60, targets, out var hit))
            Hit(hit.Entity.Get<SliceTargetDefault>());
    }

    static void Hit(SliceTargetDefault? target)
    {
        if (target == null)
            return;
        // Half of the full health goes per touch: 100 falls to 50, then to 0, and the target is
        // killed. The health is lowered first, so the slice check and the listeners of the event
        // already see the new value.
        target.CurrentHealth -= target.MaxHealth / 2;
        target.CheckFakeSlice();
        target.onSwordHitEvent.Raise();
        if (target.CurrentHealth <= 0)
            target.Kill();
    }
}
