/*
 * Checks the golf ball on its whole way: struck from a tee, drawn to a hole or set on a new tee,
 * sent past the finish flag and paid out in coins. LayBall and Dig build a ball and a hole and
 * play two frames so that both are ready, and Strike sets a blade beside the ball. The tests then
 * read where the ball lies and which coins are out. LayBall makes the Orchard itself, so it has to
 * come before Dig.
 */
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class GolfTests
{
    /// <summary>A ball that flies 10 metres and finds holes up to 4 metres ahead.</summary>
    static GolfBallController LayBall()
    {
        _ = new Orchard();
        var place = Put("ball");
        place.Get<Body>()!.Remove();
        var finder = Entity.New("finder", place);
        finder.Add<Collider>(it =>
        {
            (it.Shape, it.IsSensor) = (new Box { Size = new Vector3(6, 1, 4) }, true);
            it.Centre.Z = 2;
        });
        var middle = Entity.New("middle", place);
        middle.Add<Collider>(it => (it.Shape, it.IsSensor) = (new Ball { Radius = .1f }, true));
        var tee = Entity.New("tee", place);
        var ball = place.Add<GolfBallController>(it =>
        {
            it.localYPosBound = new Vector2(.5f, 1);
            it.holeFinder = finder.Add<GolfHoleFinder>();
            it.golfBallDetector = middle.Add<GolfBallDetector>();
            (it.ballParent, it.ballHolderParent) = (Entity.New("seen", place), place);
            it.ballHolderBp = tee.Add<GolfBallHolder>(holder =>
            {
                holder.ballHolderRb = tee.Add<Body>(body => body.Held = true);
                holder.ballHolderCollider = tee.Add<Collider>(it => it.On = false);
            });
            it.dropPointBp = Entity.New("drop point");
            it.mCollider = place.Get<Collider>()!;
        });
        Play(2 * FrameSeconds);
        return ball;
    }

    /// <summary>
    /// Digs a narrow hole that pays as many coins as its multiplier for a ball. The coin blueprint
    /// stays hidden in the scene.
    /// </summary>
    static GolfHoleController Dig(float x, float z, int multiplier = 1)
    {
        var place = Put("hole");
        place.Get<Collider>()!.Shape = new Box { Size = new Vector3(.1f, 1, .1f) };
        place.Position = new Vector3(x, 0, z);
        var hole = place.Add<GolfHoleController>(it =>
        {
            it.moneySpawnPoint = place;
            it.moneyTargetPointList = [Entity.New("one", place), Entity.New("two", place)];
            it.multiplier = multiplier;
            var coin = Put("coin");
            coin.Shown = false;
            it.collectableBp = coin.Add<CollectableBase>(it =>
                it.myCollider = coin.Get<Collider>()
            );
        });
        Play(2 * FrameSeconds);
        return hole;
    }

    /// <summary>
    /// A positive value puts the blade on the side of greater X and drives the ball towards smaller
    /// X. No frame is played after the blade is removed, so a test sees the ball just after the
    /// blow.
    /// </summary>
    static void Strike(GolfBallController ball, float aside)
    {
        var blade = Put("blade");
        blade.Add<Slicer>(it => it.isPlayer = true);
        blade.Position = ball.Entity.Position + new Vector3(aside, 0, 0);
        Play(2 * FrameSeconds);
        blade.Remove();
    }

    /// <summary>
    /// The hidden blueprint from Dig must not count here, as tests expect an empty list when
    /// nothing was paid.
    /// </summary>
    static List<CollectableBase> Coins =>
        [.. Engine.Scenes.Roots.SelectMany(it => it.AllBelow<CollectableBase>())];

    /// <summary>A hole ahead draws also a ball that was struck in its middle.</summary>
    [Theory]
    [InlineData(0, null, 0, 0, 10)]
    [InlineData(.3f, null, -1.24f, -.41f, 10)]
    [InlineData(-.3f, null, .41f, 1.24f, 10)]
    [InlineData(0, 1.5f, 1.5f, 1.5f, 3)]
    public void ABlowSendsTheBallAwayFromTheBlade(
        float blade,
        float? hole,
        float leastX,
        float mostX,
        float z
    )
    {
        var ball = LayBall();
        // The hole at 3 metres lies within the finder's reach, so the ball ends there and does not
        // fly its 10 metres.
        if (hole is { } x)
            Dig(x, 3);
        Strike(ball, blade);
        Play(1.1f);
        Assert.InRange(ball.Entity.Position.X, leastX - .01f, mostX + .01f);
        Assert.Equal(z, ball.Entity.Position.Z, .01f);
    }

    [Fact]
    public void FromTeeToTeePastTheFlagAndIntoTheHole()
    {
        var ball = LayBall();
        var flag = Put("flag");
        flag.SetZ(15);
        flag.Add<GolfBallFinishFlag>();
        // From the second tee at 10 the hole is 12 metres away, out of the finder's reach, so only
        // the way past the flag at 15 leads into it.
        Dig(1, 22, multiplier: 3);
        int TeesUnderBall() => ball.Entity.AllBelow<GolfBallHolder>().Count();

        Strike(ball, 0);
        // The ball leaves its tee behind with the blow and gets a new one where it lands.
        Assert.Equal(0, TeesUnderBall());
        Play(1.1f);
        Assert.Equal(1, TeesUnderBall());
        // It is still rising onto its new tee.
        Strike(ball, 0);
        Play(.5f);
        // The blow during the rise is lost: the ball stays at 10 and its visible part ends at 1,
        // the upper bound of localYPosBound.
        Assert.Equal((10, 1), (ball.Entity.Position.Z, ball.ballParent.LocalPosition.Y));

        Strike(ball, 0);
        Play(1.2f);
        // It hops the rest of the way.
        Assert.InRange(ball.Entity.Position.Z, 20.1f, 21.9f);
        Play(2);
        Assert.Equal(1, ball.Entity.Position.X, .2f);
        // The ball has sunk one metre into the hole, which pays 3 coins for its multiplier.
        Assert.Equal(-1, ball.Entity.Position.Y, .01f);
        Assert.Equal(3, Coins.Count);
        Assert.False(ball.mCollider.On);
    }

    /// <summary>While a stretch opens, all of it lies in one point.</summary>
    [Fact]
    public void AHoleTakesNoBallThatNobodyStruck()
    {
        LayBall();
        Dig(0, 0);
        Play(1);
        Assert.Empty(Coins);
    }

    [Fact]
    public void TwoBallsInOneHolePayTwiceAndCoinsAreCollectedOnTheGround()
    {
        _ = new Orchard();
        var hole = Dig(0, 0, multiplier: 3);
        for (int i = 0; i < 2; i++)
        {
            // A bare detector without a controller is enough for the hole to take it as a ball.
            // Two of them at multiplier 3 pay 6 coins.
            Put("ball").Add<GolfBallDetector>();
            Play(.1f);
        }
        Play(.6f);
        // Coins in flight have their collider off, so they cannot be collected before they land.
        Assert.All(Coins, coin => Assert.False(coin.MyCollider!.On));
        Play(2);
        Assert.Equal(6, Coins.Count);
        Assert.All(Coins, coin => Assert.Equal((true, 25), (coin.MyCollider!.On, coin.value)));
    }

    [Fact]
    public void ABladeCutsTheFlagInTwo()
    {
        _ = new Orchard();
        var hole = Dig(0, 0);
        var (top, bottom) = (Put("top"), Put("bottom"));
        (hole.topRb, hole.bottomRb) = (top.Get<Body>(), bottom.Get<Body>());
        hole.explosionPoint = Entity.New("centre");
        Touch(hole, it => it.isPlayer = true);
        Assert.False(hole.topRb!.Held || hole.bottomRb!.Held);
        Assert.Empty(Coins);
    }
}
