using Ashbrand.Content.Gates;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>What the unit collects by driving over it.</summary>
static class RoadPickups
{
    const float Height = .62f;

    /// <summary>A coin that is worth so much.</summary>
    public static string Coin(int value)
    {
        string path = $"GunRun/Coins/{value}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => BuildCoin(value));
        return path;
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
            it.positiveObject = coin.Entity;
            it.collectSfx = SfxData.Of("Sounds/SFX_Collect", changePitch: true);
            it.playerEnterParticle = Pickups.Glitter(0xFFD64A);
        });
        return root;
    }
}
