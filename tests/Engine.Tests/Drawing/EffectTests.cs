/*
 * Checks particles, trails, floating numbers and texts in the world by playing short spans of time
 * and looking at what is left. Most expectations follow from sums of emission time and lifetime.
 * Loop.Reset comes before each measured run, as both the dice and the entities outlive a test
 * otherwise.
 */
namespace Ashbrand.Engine.Tests.Drawing;

public class EffectTests
{
    /// <summary>
    /// An effect emits for 0.1 s and its particles live for the given time, so it is over after
    /// about 0.1 s plus that life.
    /// </summary>
    static Particles Sparks(Entity? under = null, float life = .25f) =>
        Entity
            .New("Sparks", under)
            .Add<Particles>(sparks =>
            {
                sparks.Bursts = [new(0, 10)];
                sparks.Seconds = .1f;
                sparks.Life = life;
            });

    /// <summary>Otherwise a run would end differently on a machine that shows less.</summary>
    [Fact]
    public void EffectsNeverChangeWhatTheGameRolls()
    {
        Loop.Reset();
        int alone = Dice.Int(0, int.MaxValue);
        Loop.Reset();
        Sparks();
        Play(.2f);

        // If the sparks took their chance from Dice, this roll would no longer be the first one
        // after the reset.
        Assert.Equal(alone, Dice.Int(0, int.MaxValue));
    }

    [Fact]
    public void TheSameMomentLooksTheSameInEveryRun()
    {
        var first = Places();
        Assert.Equal(first, Places());

        static Vector3[] Places()
        {
            Loop.Reset();
            var sparks = Sparks();
            Play(.1f);
            return [.. sparks.Alive.ToArray().Select(particle => particle.Position)];
        }
    }

    [Fact]
    public void ATemplateThatRemovesItselfWaitsForItsChildren()
    {
        Loop.Reset();
        var parent = Sparks();
        parent.RemoveWhenDone = true;
        // The parent's own sparks end after 0.1 + 0.25 = 0.35 s, the child's after 0.1 + 0.8 = 0.9
        // s. At 0.5 s the parent has stopped playing but has to stay, or its child would go with
        // it; at 1 s both are done.
        Sparks(parent.Entity, life: .8f);

        Play(.5f);
        Assert.False(parent.IsPlaying);
        Assert.True(parent.IsAlive());
        Play(.5f);
        Assert.False(parent.IsAlive());
    }

    [Fact]
    public void StoppedOnesFadeOutAndClearedOnesAreGone()
    {
        Loop.Reset();
        var smoke = Entity
            .New("Smoke")
            .Add<Particles>(smoke =>
            {
                smoke.Loops = true;
                smoke.Rate = 60;
                smoke.Life = .5f;
            });
        Play(1);
        // 60 a second that live half a second make about 30 at a time. The range leaves room for
        // those just coming or going.
        Assert.InRange(smoke.Alive.Length, 28, 31);

        // Stopping ends the supply but not the living ones, so half a lifetime later about 15 are
        // left.
        smoke.Stop();
        Play(.25f);
        Assert.InRange(smoke.Alive.Length, 13, 16);
        smoke.Clear();
        Assert.False(smoke.IsPlaying);
    }

    [Fact]
    public void ATrailNeverReachesBackToTheOldPlace()
    {
        Loop.Reset();
        var trail = Entity.New("Tip").Add<Trail>();
        Play(.2f);
        trail.Entity.Shown = false;
        // Moved while hidden, the trail must forget its old poses, or it would draw a band 50
        // units long when shown again.
        trail.Entity.Position = new Vector3(50, 0, 0);
        trail.Entity.Shown = true;
        Play(.1f);

        Assert.All(trail.Poses, pose => Assert.Equal(50, pose.Root.X));
    }

    [Fact]
    public void AFloatingNumberRisesAndServesAgain()
    {
        Loop.Reset();
        var template = Entity.New("Number");
        template.Shown = false;
        var numbers = template.Add<FloatingNumber>();
        var number = numbers.Show(25, new Vector3(1, 2, 3));

        Assert.Equal("+25", number.Get<WorldText>()!.Text);
        Play(.45f);
        Assert.Equal(2.9f, number.Entity.Position.Y, 1);
        Play(.6f);
        Assert.False(number.Entity.Shown);

        // The number has run out after 1.05 s and is hidden, so it is taken again. It is then
        // busy, and the next call gets another one.
        Assert.Same(number, numbers.Show(7, Vector3.Zero));
        Assert.NotSame(number, numbers.Show(8, Vector3.Zero));
        Play(.45f);
        // A number used again starts afresh with its text, its place and full opacity: it has
        // risen by 0.9 from 0, as it rose from 2 before.
        Assert.Equal("+7", number.Get<WorldText>()!.Text);
        Assert.Equal(.9f, number.Entity.Position.Y, 1);
        Assert.Equal(1, number.Get<WorldText>()!.Colour.A);
    }

    [Theory]
    [InlineData("750$", "750")]
    [InlineData("+1250$", "+1,250")]
    [InlineData("1234567", "1,234,567")]
    public void SumsInTheMoneyOfTheGameShowTheirThousands(string text, string drawn)
    {
        Loop.Reset();
        var sum = Entity.New("Sum").Add<WorldText>(it => it.Text = text);
        Assert.Equal(text, sum.Drawn);

        // Until now the text is drawn as it stands. Setting Money drops the sign and groups the
        // digits, and a leading plus stays.
        sum.Money = MoneySign.None;

        Assert.Equal(drawn, sum.Drawn);
    }
}
