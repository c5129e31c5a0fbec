/*
 * Tests the small helpers of the shell: clock text, timer, remote number lists, range and angle
 * arithmetic, spring, object pool, condition parser and log colours. The tests are independent of
 * each other. Those that need frames, remote values or the catalog hold a FreshGame until they
 * end; the others call plain functions.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Shell;

public class HelpersTests
{
    /// <summary>
    /// Minutes run on to 119:59, and hours appear from 7200 seconds: 40000 is 11 * 3600 + 6 * 60 +
    /// 40.
    /// </summary>
    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(754, "12:34")]
    [InlineData(7199, "119:59")]
    [InlineData(7200, "02:00:00")]
    [InlineData(40000, "11:06:40")]
    public void SecondsReadLikeAClock(int seconds, string text) =>
        Assert.Equal(text, TimeHelper.ConvertSecondsToTimerString(seconds));

    [Fact]
    public void ATimerTicksPausesAndEnds()
    {
        using var game = new FreshGame();
        var timer = new VelmorTimer(Entity.New("Host").Add<PoolParent>(), 1);
        var (ticks, ended) = (0, -1f);
        timer.OnTickingAction += () => ticks++;
        timer.OnTickingEndAction += () => ended = Clock.Now;
        Play(.5f);
        timer.Pause(true);
        float held = timer.CurrentTime;
        Play(2);
        // A tick lasts about a tenth of a second, so at most one more may pass after the pause.
        Assert.InRange(timer.CurrentTime, held, held + .12f);
        timer.Pause(false);
        Play(1);
        // Half a second before the pause, two during it and the remaining half after it put the
        // end at 3 seconds or slightly later.
        Assert.InRange(ended, 3, 3.3f);
        Assert.InRange(ticks, 10, 12);
        // When it has ended, the timer shows its full length again.
        Assert.Equal(1, timer.CurrentTime);
    }

    /// <summary>
    /// The key is the place in the list, so an empty or unreadable entry leaves a gap and doesn't
    /// shift the rest. NaN and the overflowing 1e999 are dropped, and the sixth entry lies beyond
    /// the limit of five.
    /// </summary>
    [Theory]
    [InlineData("1,,7.5,x", "0=1 2=7.5")]
    [InlineData("  ", "")]
    [InlineData("NaN,1e999,3,4,5,6", "2=3 3=4 4=5")]
    public void ARemoteListGivesTheNumbersThatItHas(string text, string numbers)
    {
        using var game = new FreshGame();
        Remote.Set("list", text);
        // The text that was set wins over the default, even when it is blank: no nines appear.
        var found = GeneralHelper.SetRemoteVariables("list", 5, "9,9,9,9,9");
        Assert.Equal(numbers, string.Join(' ', found.Select(n => $"{n.Key}={n.Value}")));
    }

    [Fact]
    public void NumbersMoveBetweenRanges()
    {
        // Map goes on beyond its range: 20 is twice the way from 0 to 10, so 100 + 2 * 100 = 300.
        // ClampedMap stops at the ends.
        Assert.Equal(300, Mathc.Map(20, 0, 10, 100, 200));
        Assert.Equal(200, Mathc.ClampedMap(20, 0, 10, 100, 200));
        Assert.Equal(100, Mathc.ClampedMap(-3, 0, 10, 100, 200));
        var end = new Vector3(4, 0, 2);
        // The height is 4 * 2 * t * (1 - t), which is 2 at the middle. At t = 1.5 the place stays
        // at the end point, while the height falls on to 4 * 2 * 1.5 * -.5 = -6.
        Assert.Equal(new Vector3(2, 2, 1), Mathc.SmoothCurveY(Vector3.Zero, end, 2, .5f));
        Assert.Equal(new Vector3(4, -6, 2), Mathc.SmoothCurveY(Vector3.Zero, end, 2, 1.5f));
        Assert.Equal(.9f, MathCExtended.LerpRate(.1f, 1 / 60f), 5);
        // The order of the arguments matters: the angle is measured clockwise over a full turn, so
        // swapping them turns 270 into 90.
        Assert.Equal(270, MathCExtended.AngleBetween(Vector2.UnitX, Vector2.UnitY), 3);
        Assert.Equal(90, MathCExtended.AngleBetween(Vector2.UnitY, Vector2.UnitX), 3);
        // 2 and 4 are equally far from 3. The flag decides for 2; without it the answer is 4,
        // which stands first in the list.
        Assert.Equal(2, MathCExtended.RoundToClosest(3, [4, 2, 9], pickSmallestDistance: true));
        Assert.Equal(4, MathCExtended.RoundToClosest(3, [4, 2, 9]));
    }

    [Fact]
    public void ASpringPullsEachPartOfAVectorToItsOwnGoal()
    {
        using var game = new FreshGame();
        // Each axis has another task: x is already at its goal, y has to rise and z to fall, so a
        // mix-up of the axes would show.
        var (place, pace) = (new Vector3(1, 0, 0), Vector3.Zero);
        for (int frame = 0; frame < 300; frame++)
        {
            Loop.Frame(FrameSeconds);
            MathCExtended.Spring(ref place, new(1, 2, -3), ref pace, 1, 2, 1, Clock.Delta);
        }
        Assert.True(Vector3.Distance(new(1, 2, -3), place) < .01f, $"It rests at {place}.");
    }

    sealed class Bullet : Component, IPoolable<Bullet>
    {
        Action<Bullet>? back;

        /// <summary>
        /// The pool hands in the way back here, and ReturnToPool relies on this having been called
        /// first.
        /// </summary>
        public void Initialize(Action<Bullet> returnAction) => back = returnAction;

        public void ReturnToPool() => back!(this);
    }

    [Fact]
    public void APoolGivesOutWhatCameBackAndMakesWhatIsMissing()
    {
        using var game = new FreshGame();
        Catalog.Template(
            "Bullet",
            () =>
            {
                var entity = Entity.New("Bullet");
                entity.Add<Bullet>();
                return entity;
            }
        );
        // Starts with two, so the third pull has to make a new one; the pool then keeps all three
        // when they return.
        var pool = new ObjectPool<Bullet>(Catalog.Load<Entity>("Bullet")!, 2, isDestroyable: true);
        var pulled = Enumerable.Range(0, 3).Select(_ => pool.Pull()).ToList();
        Assert.Equal(0, pool.PooledCount);
        pulled.ForEach(bullet => bullet.ReturnToPool());
        Assert.Equal(3, pool.PooledCount);
        // Removes the bullets while they lie in the pool. The next pull must pass over the dead
        // ones and give a living bullet.
        pulled.ForEach(bullet => bullet.Entity.Remove());
        Play(.1f);
        Assert.True(pool.Pull().IsAlive());
    }

    /// <summary>
    /// An unknown name, an open or stray bracket, two names in a row, an empty text and a single =
    /// all give false instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("level >= 10 && totalRewardedCount > 2", true)]
    [InlineData("!newSession || level==12", true)]
    [InlineData("!newSession", false)]
    [InlineData("!(level < 3) && country == \"DE\"", true)]
    [InlineData("level > 10 && level < 5 || true", true)]
    [InlineData("unknown == 1", false)]
    [InlineData("(level > 1", false)]
    [InlineData("level level", false)]
    [InlineData(") && true", false)]
    [InlineData("", false)]
    [InlineData("level = 12", false)]
    public void ConditionsFromAfarAreDecidedAndNonsenseIsFalse(string text, bool expected)
    {
        var context = new Dictionary<string, object>
        {
            ["level"] = 12,
            ["totalRewardedCount"] = 3,
            ["newSession"] = true,
            ["country"] = "DE",
        };
        Assert.Equal(expected, new ExpressionParser().EvaluateExpression(context, text));
    }

    /// <summary>
    /// Each tag is cut out and colours the text up to the next tag or the end, with or without
    /// spaces between its numbers. A channel of 1 becomes FF and 0 becomes 00.
    /// </summary>
    [Fact]
    public void LogTagsColourWhatFollowsThem() =>
        Assert.Equal(
            "<color=#FF0000FF>A</color><color=#00FF00FF>B</color>",
            DebugHelpers.GetColoredMessage("RGBA(1, 0, 0, 1)ARGBA(0,1,0,1)B")
        );
}
