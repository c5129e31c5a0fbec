using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// A golden gate with a second gun in it, chained until the wall before it falls. Who has a second gun meets
/// no such gate.
/// </summary>
static class SecondGunGate
{
    public const string Path = "GunRun/Second gun";

    const int Edge = 0x8A4A00;

    /// <summary>Metres; the wall stands where the level puts the template.</summary>
    const float BehindWall = 4;

    public static Entity Build()
    {
        var root = Entity.New("Walled gate");
        var wall = RoadObstacles.AddWall(root);
        var gate = BuildGate(root);
        gate.LocalPosition = Vector3.UnitZ * BehindWall;
        gate.Add<OpensWithWall>(it =>
        {
            it.Wall = wall;
            it.Lock = GateObstacles.Build(gate, GateLock.Chains);
            it.Touched = gate.Get<Collider>();
        });
        return root;
    }

    static Entity BuildGate(Entity under)
    {
        var root = Entity.New("Second gun", under);
        root.AddSensor(new Vector3(2.36f, 3, .5f));
        root.Show("Posts", GunRunModels.Of("Arming posts"));
        root.Shine(
            LightKind.Field,
            UpgradeGate.PaneMiddle,
            new Vector2(UpgradeGate.Width - .26f, 2.3f),
            0xFFE27A,
            0xFF9A2E,
            .7f
        );
        var gun = root.Show("Gun", GunRunModels.Of("Gun"), new Vector3(0, 1.35f, -.35f)).Entity;
        gun.LocalScale = new Vector3(.6f);
        gun.LocalAngles = new Vector3(0, 90, 0);
        gun.Add<Game.Shell.Rotator>(it => it.rotateAngle = 70);
        var text = root.Write("+1", new Vector3(0, 2.25f, -.1f), .62f, new Vector2(2, .7f), Edge);
        text.LowerColour = Colour.Of(0xFFE9A0);
        root.Add<DualHandDoor>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.playerEnterSfx = SfxData.Of("Sounds/SFX_GateArmed");
            it.playerEnterParticle = Pickups.Glitter(0xFFC73A);
        });
        return root;
    }
}

/// <summary>Nobody gets past the wall and still through the gate.</summary>
public sealed class OpensWithWall : Component
{
    public WallObstacle? Wall;
    public BaseUpgradeDoorObstacleContainer? Lock;
    public Collider? Touched;

    protected override void OnCreated() => Touched?.On = false;

    protected override void OnFrame()
    {
        if (Wall is { health: > 0 })
            return;
        Lock?.DestroyObstacle();
        Touched?.On = true;
        On = false;
    }
}
