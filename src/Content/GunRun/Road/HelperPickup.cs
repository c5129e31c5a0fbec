/*
 * Builds the template of a floating helper gun, which RoadObstacles.Register enters in the Catalog
 * under Path. The root carries the sensor, the detector and the collectable, while the gun turns
 * on a child of its own.
 */
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>A small gun that floats over the road and waits for somebody to take it along.</summary>
static class HelperPickup
{
    public const string Path = "GunRun/Helper pickup";

    public static Entity Build()
    {
        var root = Entity.New("Helper pickup");
        root.Layer = TargetLayers.Targets;
        root.AddSensor(new Vector3(1.4f, 2, 1.2f));
        var light = root.Shine(
            LightKind.Pool,
            new(0, .03f, 0),
            new(2.4f, 2.4f),
            0x8CFFF2,
            0x35E0FF,
            .8f
        );
        // The right side is read first, so Rim and Second both get the faded form of the old
        // Second.
        light.Second = light.Rim = light.Second.Fade(0);
        var gun = Entity.New("Gun", root);
        gun.LocalPosition = new Vector3(0, .9f, 0);
        gun.Show("Model", HelperGuns.ModelOf(1)).GroundShade = .6f;
        gun.Add<Game.Shell.Rotator>(it => it.rotateAngle = 60);
        root.Add<HelperCollectable>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.helperUpgradeData = GunUpgrades.Helper;
            // Keep this in step with the number given to ModelOf above, or the gun that floats may
            // differ from the one taken.
            it.upgradeIndex = 1;
            it.collectSfx = SfxData.Of("Sounds/SFX_GateArmed");
        });
        return root;
    }
}
