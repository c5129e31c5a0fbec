/*
 * Checks when contacts between colliders begin and end as entities are moved, resized, hidden,
 * turned or removed. A test places shapes with New, changes something, runs frames and compares
 * the texts in Told with what should have been heard. Loop and Contacts are static, so the reset
 * has to stay the first call. The expected contacts follow from the sizes: a cube reaches .5 from
 * its middle.
 */
using static Ashbrand.Engine.Tests.Physics.Feeler;

namespace Ashbrand.Engine.Tests.Physics;

public class TouchingTests
{
    [Fact]
    public void HidingGivesNoEndAndShowingANewBegin()
    {
        Loop.Reset();
        var a = New("A", Cube());
        var b = New("B", Cube(), new Vector3(.5f, 0, 0));
        Frames(3);
        Assert.Equal(["began B"], a.Told);
        Assert.Equal(["began A"], b.Told);
        // From the other one into the one that is told.
        Assert.Equal(-1, a.Last.Normal.X, 3);
        Assert.Equal(1, b.Last.Normal.X, 3);

        // Hiding is silent: the list still has its one entry three frames later. Showing b again
        // is a new contact, so "began" is there twice with no "ended" between.
        b.Entity.Shown = false;
        Frames(3);
        Assert.Single(a.Told);
        b.Entity.Shown = true;
        Frames(3);
        Assert.Equal(["began B", "began B"], a.Told);
        Assert.Equal(["began A", "began A"], b.Told);

        b.Entity.SetX(1.1f);
        Frames(3);
        Assert.Equal("ended B", a.Told[^1]);
    }

    [Fact]
    public void GrowingIntoSomethingBegins()
    {
        Loop.Reset();
        // The near face of the cube is at x = .5. A radius of .2 falls short of it, .6 reaches
        // past it, and half the scale leaves .3, which ends the contact.
        var ball = new Ball { Radius = .2f };
        var a = New("A", ball);
        New("B", Cube(), new Vector3(1, 0, 0));
        Frames(2);
        Assert.Empty(a.Told);

        ball.Radius = .6f;
        Frames(1);
        Assert.Equal(["began B"], a.Told);
        a.Entity.LocalScale = new Vector3(.5f);
        Frames(1);
        Assert.Equal(["began B", "ended B"], a.Told);
    }

    /// <summary>
    /// Touching begins at a smaller gap than the one that ends it. A gap of .005 begins, .015
    /// changes nothing and .03 ends, so the counts are 1, 1, 2 in the first case and 0 throughout
    /// in the second.
    /// </summary>
    [Theory]
    [InlineData(.005f, 1)]
    [InlineData(.015f, 0)]
    public void SolidsTouchWhenNearAndPartLater(float gap, int hits)
    {
        Loop.Reset();
        var a = New("A", Cube(), isSensor: false);
        var b = New("B", Cube(), new Vector3(0, 1 + gap, 0), isSensor: false);
        Frames(1);
        Assert.Equal(hits, a.Told.Count);

        // Within the second distance nothing changes either way.
        b.Entity.SetY(1.015f);
        Frames(1);
        Assert.Equal(hits, a.Told.Count);
        b.Entity.SetY(1.03f);
        Frames(1);
        Assert.Equal(2 * hits, a.Told.Count);
    }

    [Fact]
    public void WhoIsRemovedAtTheFirstContactHearsNoOther()
    {
        Loop.Reset();
        var a = New("A", Cube());
        New("B", Cube());
        New("C", Cube());
        float value = 0;
        // B and C both overlap A in the first frame, so the removal must hold back a contact that
        // is already due. The tween started after it still has to reach 1.
        a.Began = _ =>
        {
            a.Remove();
            Tween.Value(0, 1, .5f, x => value = x);
        };

        Frames(40);

        Assert.Equal(["began B"], a.Told);
        Assert.Equal(1, value);
    }

    [Fact]
    public void CollidersOfOneBodyAndSeparatedLayersDoNotTouch()
    {
        Loop.Reset();
        var a = New("A", Cube());
        var child = New("Child", Cube());
        child.Entity.SetParent(a.Entity);
        a.Entity.Add<Body>(body => body.Held = true);
        var b = New("B", Cube());
        b.Entity.Layer = 5;
        Contacts.Separate(0, 5);
        Frames(2);
        Assert.Empty(a.Told);

        // The body's own entity hears for its whole tree.
        b.Entity.Layer = 6;
        // Only the child at 9 is within reach of 9.5, as A itself stays at 0.
        child.Entity.SetX(9);
        b.Entity.SetX(9.5f);
        Frames(1);
        Assert.Equal(["began B"], a.Told);
        Assert.Same(a.Get<Body>(), b.Last.Body);

        a.Get<Body>()!.Touches = false;
        Frames(1);
        a.Get<Body>()!.Touches = true;
        Frames(1);
        Assert.Equal(["began B", "began B"], a.Told);
    }

    [Theory]
    [InlineData(1.1f, "Near")]
    [InlineData(50, "")]
    public void AFastBallMeetsTheNearerFirst(float way, string met)
    {
        Loop.Reset();
        var slice = new Box { Size = new Vector3(1, 1, .05f) };
        var far = New("Far", slice, new Vector3(0, 0, .8f));
        var near = New("Near", slice, new Vector3(0, 0, .3f));
        var ball = New("Ball", new Ball { Radius = .1f }, isSwept: true);
        // Hiding the ball at its first contact ends its way there, so Far hears nothing. Far was
        // made first, so the order of creation can't give that result. A way of 50 in one frame
        // meets nobody.
        ball.Began = _ => ball.Entity.Shown = false;
        Frames(1);

        // 70 units a second
        ball.Entity.SetZ(way);
        Frames(2);

        Assert.Equal(met == "" ? [] : [$"began {met}"], ball.Told);
        Assert.Equal(met == "" ? 0 : 1, near.Told.Count);
        Assert.Empty(far.Told);
    }

    [Fact]
    public void AShotThatHearsNothingIsHeardAndFound()
    {
        Loop.Reset();
        var wall = New("Wall", new Box { Size = new Vector3(1, 1, .05f) }, new Vector3(0, 0, .5f));
        var shot = Entity.New("Shot");
        shot.Add<Collider>(it =>
        {
            it.Shape = new Ball { Radius = .1f };
            it.IsSensor = it.Swept = true;
        });
        Frames(1);
        // The shot is clear of the wall before and after this move. Only the way between crosses
        // it, which gives a begin and an end.
        shot.SetZ(1);
        Frames(2);
        Assert.Equal(["began Shot", "ended Shot"], wall.Told);

        Assert.True(Contacts.Ray(new(0, 5, 1), -Vector3.UnitY, 10, Layers.All, out var hit));
        Assert.Equal(shot, hit.Entity);

        // Now it rests, and the wall comes.
        wall.Entity.SetZ(1);
        Frames(1);
        Assert.Equal(3, wall.Told.Count);
    }

    [Fact]
    public void ABladeMeetsEveryStickOnItsTurn()
    {
        Loop.Reset();
        // 140 degrees in 0.12 s past 24 sticks; the blade reaches 1.2.
        for (int i = 0; i < 24; i++)
        {
            // The angles run from 10 to 130 degrees, about 5.2 apart. The turn takes some seven
            // frames of nearly 20 degrees, so several sticks lie between two positions of the
            // blade.
            float angle = (10 + i * 120f / 23) * MathF.PI / 180;
            New(
                $"Stick {i}",
                new Box { Size = new Vector3(.05f, 1, .05f) },
                new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * 1.1f
            );
        }
        var hand = Entity.New("Hand");
        var blade = New(
            "Blade",
            new Box { Size = new Vector3(.05f, .3f, 1) },
            new Vector3(0, 0, .7f),
            isSwept: true
        );
        blade.Entity.SetParent(hand);
        Frames(2);

        Tween.Turn(hand, new Vector3(0, 140, 0), .12f).With(Ease.Linear);
        Frames(12);

        Assert.Equal(24, blade.Told.Count(text => text.StartsWith("began")));
        // Distinct texts prove 24 different sticks, not one told twice in place of another.
        Assert.Equal(24, blade.Told.Distinct().Count(text => text.StartsWith("began")));
        Assert.Equal(24, blade.Told.Count(text => text.StartsWith("ended")));
    }
}
