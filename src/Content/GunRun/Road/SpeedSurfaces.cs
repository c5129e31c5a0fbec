/*
 * Registers three surfaces that change how the unit moves: a speed pad, honey and a hump. Each is
 * a root with a flat model, a sensor, a component that acts on the player and a HeardWhenPassed
 * for the sound. Register must run before the paths are used; RoadObstacles.Register calls it.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// Plates that make the unit faster for a while, honey that holds it, and humps that make it hop.
/// </summary>
static class SpeedSurfaces
{
    public const string Pad = "GunRun/Speed pad";
    public const string Honey = "GunRun/Honey";
    public const string Hump = "GunRun/Hump";
    public const float HoneyLength = 7;

    // Metres a second, and seconds.
    const float Faster = 6;
    /// <summary>
    /// Seconds that one pad lasts.
    /// </summary>
    const float FasterFor = 1.4f;
    const float InHoney = 4;

    public static void Register()
    {
        Catalog.Template(Pad, BuildPad);
        Catalog.Template(Honey, BuildHoney);
        Catalog.Template(Hump, BuildHump);
    }

    static Entity BuildPad()
    {
        var root = Entity.New("Speed pad");
        root.Show("Model", GunRunModels.Of("Speed pad")).CastsShadow = false;
        root.AddSensor(new Vector3(2, 2, 1));
        root.Add<SpeedZoneInteractable>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.power = Faster;
            it.duration = FasterFor;
        });
        // HeardWhenPassed looks for a PlayerDetector once, when it is created, and stays silent
        // without one. The zone's set-up adds it, so keep this order, here and in the other two.
        root.Add<HeardWhenPassed>(it => it.Sound = SfxData.Of("Sounds/SFX_Throw"));
        return root;
    }

    static Entity BuildHump()
    {
        var root = Entity.New("Hump");
        root.Show("Model", GunRunModels.Of("Hump")).CastsShadow = false;
        root.AddSensor(new Vector3(2, 2, .5f));
        root.Add<BumpObstacle>(it => it.playerDetector = root.Add<PlayerDetector>());
        root.Add<HeardWhenPassed>(it => it.Sound = SfxData.Of("Sounds/SFX_SoftHit"));
        return root;
    }

    static Entity BuildHoney()
    {
        var root = Entity.New("Honey");
        root.Show("Model", GunRunModels.Of("Honey")).CastsShadow = false;
        // The sensor is 6.2 metres long, .8 less than HoneyLength, and changes with it.
        root.AddSensor(new Vector3(1.9f, 2, HoneyLength - .8f));
        root.Add<SpeedManipulateAreaInteractable>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            // A speed to move at, while the pad gives a power and a duration.
            it.manipulatedSpeed = InHoney;
        });
        root.Add<HeardWhenPassed>(it => it.Sound = SfxData.Of("Sounds/SFX_SoftHit"));
        return root;
    }
}
