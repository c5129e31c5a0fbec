/*
 * Puts one prepared moment on an emptied road and lets an idle thumb carry the blade into it. Put
 * starts the run, clears the road and places the moment ahead of the hero; PlayOn or the thumb
 * then moves time on, while a bus listener counts cuts, stuns or coins. The test of the broken
 * sword needs no run and drives the thrower by events alone.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>Moments of the road at which things are thrown, for a blade that stays in the middle of it.</summary>
public class ThrownTests
{
    const int Level = 9;

    /// <summary>Rewards are so many times as high as at first: there was one bonus road before.</summary>
    const int Worth = Level - 1;

    const float Ahead = 32;
    const float Seconds = 13;

    /// <summary>
    /// Each test case has its own instance, so the thumb never carries anything over from another
    /// road.
    /// </summary>
    readonly RoadPlayer thumb = new(RoadPlayer.Idle, 1);

    static Player Hero => Singleton.Get<Player>()!;
    static float Money => Singleton.Get<ScoreManager>()!.GameScore.Value;

    static List<T> All<T>()
        where T : Component => [.. Engine.Scenes.Roots.SelectMany(it => it.AllBelow<T>())];

    /// <summary>On a road where nothing else stands.</summary>
    Entity Put(string moment)
    {
        Loop.Reset();
        GameContent.Register();
        SavedGame.BeginAt(Level);
        Engine.Scenes.Load(GameModeHelper.SwordSceneName);
        // The sword has to exist first and the run has to begin after it; the two waits have
        // separate limits so that a failure shows which one was missed.
        bool IsRunning() => GameStateHandler.Instance is { CurrentState: GameState.InGame };
        Assert.True(thumb.PlayUntil(() => Singleton.Get<Player>()?.MeltedSword != null, 5));
        Assert.True(thumb.PlayUntil(IsRunning, 9));
        // Without this, other targets would add their own cuts, stuns and money to what the tests
        // count.
        foreach (var group in Singleton.Get<SectorManager>()!.CurrentSector!.chunkGroupList)
            group.Entity.Remove();
        var place = Catalog.Load<Entity>($"Moments/{moment}")!.Copy();
        // The hero is already running, so the place is measured from where he is now.
        place.SetZ(Hero.Entity.Position.Z + Ahead);
        return place;
    }

    /// <summary>
    /// The condition is never met, so the whole time is played and the result says nothing.
    /// </summary>
    void PlayOn(float seconds) => thumb.PlayUntil(() => false, seconds);

    [Theory]
    [InlineData("thrower", false)]
    [InlineData("juggler", true)]
    public void TheBaronThrowsSoftThingsAndMakesWay(string moment, bool waits)
    {
        var baron = Put(moment).Below<ThrowerBossController>()!;
        var thrown = new HashSet<ThrowerBossBullet>();
        var bus = new BusListener();
        int cut = 0;
        int stuns = 0;
        bus.Hear<OnSliceTargetDeathREvent>(_ => cut++);
        bus.Hear<PlayerStunnedREvent>(_ => stuns++);
        float durability = Hero.MeltedSword!.CurrentDurability;
        for (float time = 0; time < Seconds; time += .25f)
        {
            PlayOn(.25f);
            // Looked at every quarter second, because a thrown thing may be gone by the end; the
            // set counts each only once.
            thrown.UnionWith(All<ThrowerBossBullet>());
            // Four units before the baron the throwing is over, and his place can be judged.
            if (Hero.Entity.Position.Z > baron.Entity.Position.Z - 4)
                break;
        }
        Assert.Equal(waits, baron.creator!.enableStaticPoint);
        Assert.InRange(thrown.Count, 3, 5);
        Assert.InRange(cut, 1, thrown.Count);
        Assert.Equal((durability, 0), (Hero.MeltedSword.CurrentDurability, stuns));
        // He may step to either side, so only the distance from the middle counts.
        Assert.True(MathF.Abs(baron.Entity.BelowNamed("Figure")!.Position.X) > 3);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void TheBaronWaitsWhileTheSwordIsBroken()
    {
        Loop.Reset();
        GameContent.Register();
        var range = Catalog
            .Load<Entity>("Moments/thrower")!
            .Copy()
            .Below<ThrowerBossPlayerInsideChecker>()!;
        Play(.1f);
        // There is no hero here to walk into range, so the flag is set and its change raised by
        // hand.
        range.IsPlayerEnter = true;
        range.OnChange.Raise();
        Play(1.2f);
        Assert.Equal(2, All<ThrowerBossBullet>().Count);
        ReactiveMessageHelper.Publish(new PlayerSwordBrokenREvent());
        Play(3);
        // Three seconds would be long enough for more throws, so an unchanged count means that he
        // waits.
        Assert.Equal(2, All<ThrowerBossBullet>().Count);
        ReactiveMessageHelper.Publish(new PlayerRevivedREvent());
        Play(1.2f);
        Assert.Equal(3, All<ThrowerBossBullet>().Count);
    }

    [Fact]
    public void CoinsOfThePinataAreWorthTheirWay()
    {
        Put("pinata");
        int taken = 0;
        var bus = new BusListener();
        bus.Hear<OnCollectableCollected>(_ => taken++);
        float before = Money;
        PlayOn(Seconds);
        Assert.InRange(taken, 1, 5);
        // The last ones lie at the side.
        Assert.Equal(6 - taken, All<CollectableBase>().Count);
        // Worth is 8 here, so three coins taken pay 8 * (4 + 3 * 3) = 104.
        Assert.Equal(before + Worth * (4 + 3 * taken), Money);
    }

    [Fact]
    public void ABlowScattersTheGum()
    {
        var machine = Put("gumballs").Below<SliceTargetDefault>()!;
        var balls = machine.Entity.AllBelow<Body>().Where(it => it.Entity.Name == "Ball").ToList();
        Assert.All(balls, ball => Assert.True(ball.Held));
        Assert.True(thumb.PlayUntil(() => !machine.IsAlive(), Seconds));
        // Balls are held while the machine stands; once it is broken exactly 24 must be loose and
        // still exist.
        Assert.Equal(24, balls.Count(ball => ball.IsAlive() && !ball.Held));
        PlayOn(5.5f);
        // Loose balls clear themselves away, so none may remain after five and a half seconds.
        Assert.DoesNotContain(balls, ball => ball.IsAlive());
    }
}
