/*
 * Lets a Gunner shoot at sensor boxes on the z axis and checks what the bullets hit, how hard, and
 * that shooting allocates nothing. AddTarget subscribes a list to each box's detector, so the
 * damage of each hit can be read after Gunner.Run. The state must be InGame before the time runs.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Game.Tests.Shooter;

public class BulletTests
{
    static (BulletDetector Target, List<float> Hits) AddTarget(float z)
    {
        var entity = Entity.New("target");
        entity.Position = new Vector3(0, 0, z);
        entity.Add<Collider>(it =>
            (it.Shape, it.IsSensor) = (new Box { Size = new Vector3(2, 2, .3f) }, true)
        );
        var hits = new List<float>();
        var detector = entity.Add<BulletDetector>();
        detector.TriggerEnter.Add(hits.Add);
        return (detector, hits);
    }

    /// <summary>They fly half a metre in a step, and targets are thinner than that.</summary>
    [Fact]
    public void ABulletHitsWhatIsInItsWayAndNothingBehindIt()
    {
        var gunner = new Gunner(1, 0, 3);
        var (_, near) = AddTarget(6);
        // Half a metre behind the first, so a bullet that slips through the near target would show
        // up here.
        var (_, far) = AddTarget(6.5f);
        gunner.State.ChangeGameState(GameState.InGame);
        gunner.Unit.OverrideSpeed(0, true);
        Gunner.Run(1);
        Assert.InRange(near.Count, 7, 10);
        Assert.All(near, damage => Assert.Equal(5, damage));
        Assert.Empty(far);
    }

    /// <summary>
    /// The target is close, so within the second bullets come back and fly again: the first hit is
    /// a first flight with 2, the last a later one with 4.
    /// </summary>
    [Fact]
    public void FromItsSecondFlightOnABurningBulletHitsTwiceAsHard()
    {
        var gunner = new Gunner();
        var (_, hits) = AddTarget(2);
        gunner.Player.fireGunMaterial = new Material();
        gunner.Player.StartFireOffer();
        gunner.State.ChangeGameState(GameState.InGame);
        gunner.Unit.OverrideSpeed(0, true);
        Gunner.Run(1);
        Assert.Equal((2, 4), (hits[0], hits[^1]));
    }

    [Fact]
    public void ShootingLeavesNoGarbage()
    {
        var gunner = new Gunner(guns: 2);
        AddTarget(5000);
        gunner.State.ChangeGameState(GameState.InGame);
        // Warms up first, so that whatever is allocated once at the start isn't counted.
        Gunner.Run(4);
        long garbage = Garbage.Of(() =>
        {
            for (int frame = 0; frame < 300; frame++)
                Loop.Frame(1 / 60f);
        });
        // Without bullets in the air, zero garbage would prove nothing.
        Assert.True(Gunner.Flying > 3);
        Assert.Equal(0, garbage);
    }
}
