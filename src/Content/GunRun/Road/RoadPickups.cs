/*
 * Makes coins and bags on demand, one Catalog template for each value. Coin and Bag return a path,
 * and the first call for a value registers its template, so callers need no earlier set-up. Both
 * kinds are a DefaultCollectable on a root with a sensor; only the bag also has a BulletDetector
 * and a number.
 */
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>What the unit collects by driving over it.</summary>
static class RoadPickups
{
    /// <summary>
    /// Metres from the road up to the origin of the coin's model.
    /// </summary>
    const float Height = .62f;

    /// <summary>A coin that is worth so much.</summary>
    public static string Coin(int value)
    {
        // The value is part of the path because it is built into the template: Coin(5) and
        // Coin(10) are two entries, and a second Coin(5) finds the first.
        string path = $"GunRun/Coins/{value}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => BuildCoin(value));
        return path;
    }

    /// <summary>Bullets add to what is in it.</summary>
    public static string Bag(int value)
    {
        string path = $"GunRun/Bags/{value}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => BuildBag(value));
        return path;
    }

    static Entity BuildBag(int value)
    {
        var root = Entity.New("Bag");
        root.Layer = TargetLayers.Targets;
        root.AddSensor(new Vector3(1.2f, 2.4f, .9f));
        var full = root.Show("Full", Models.PropWorkshop.Whole("gold jar"));
        full.GroundShade = .7f;
        // The number sits at the top of the mesh, so it follows a jar of another height.
        var number = GunTargets.AddNumber(root, full.Mesh!.Max.Y);
        number.LowerColour = Colour.Of(0xFFD64A);
        root.Add<DefaultCollectable>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            // Together with interactBullet this opens the bag to bullets; a coin has neither.
            it.bulletDetector = root.Add<BulletDetector>();
            it.count = value;
            it.interactBullet = true;
            it.prefix = "+";
            it.positiveObject = full.Entity;
            it.countTextList = [number];
            it.collectSfx = SfxData.Of("Sounds/SFX_Collect2");
            it.playerEnterParticle = Pickups.Glitter(0xFFD64A);
        });
        return root;
    }

    static Entity BuildCoin(int value)
    {
        var root = Entity.New("Coin");
        root.Layer = TargetLayers.Targets;
        root.AddSensor(new Vector3(.8f, 1.4f, .75f));
        var coin = root.Show("Model", Catalog.Load<Mesh>("Models/Coin")!, Vector3.UnitY * Height);
        coin.GroundShade = .34f;
        coin.Entity.Add<Rotator>(it => it.rotateAngle = 150);
        root.Add<DefaultCollectable>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.count = value;
            // The model alone is handed over, not the root with its sensor and detector.
            it.positiveObject = coin.Entity;
            it.collectSfx = SfxData.Of("Sounds/SFX_Collect", changePitch: true);
            it.playerEnterParticle = Pickups.Glitter(0xFFD64A);
        });
        return root;
    }
}
