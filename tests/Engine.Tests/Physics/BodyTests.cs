/*
 * Checks how bodies move under forces, gravity, contacts and places written from outside. New
 * builds a piece with Collider and Body, Floor a slab to stand on, and Frames steps the world by
 * sixtieths of a second. Expected values come from plain mechanics, with a tolerance for what
 * stepping and damping take away. Most tests look at one rule; Play instead runs a crowded scene
 * twice to see that it repeats exactly.
 */
using static Ashbrand.Engine.Tests.Steps;

namespace Ashbrand.Engine.Tests.Physics;

public class BodyTests
{
    static Body New(Shape shape, Vector3 position = default, Action<Body>? set = null)
    {
        var entity = Entity.New("Piece");
        entity.Position = position;
        entity.Add<Collider>().Shape = shape;
        // The collider is there before the body, and set runs while the body is being added,
        // before any frame sees it.
        return entity.Add<Body>(body => set?.Invoke(body));
    }

    static Entity Floor(Vector3 size)
    {
        var floor = Entity.New("Floor");
        // Half the height below zero puts the top at y = 0, so a cube of size 1 rests at .5.
        floor.Position = new Vector3(0, -size.Y / 2, 0);
        floor.Add<Collider>().Shape = new Box { Size = size };
        return floor;
    }

    [Fact]
    public void AThrowJustBeforeTheReleaseCounts()
    {
        Loop.Reset();
        var body = New(
            Feeler.Cube(),
            set: body =>
            {
                body.Held = true;
                body.HasGravity = false;
            }
        );
        Frames(1);

        // Push and release happen within one frame, with no step between them. The push has to
        // survive although the body was held when it was added.
        InFrame(() =>
        {
            body.Add(new Vector3(0, 0, 600));
            body.Held = false;
        });
        Frames(1);

        // 600 / mass 1 for a sixtieth of a second
        Assert.Equal(10, body.Velocity.Z, .1f);
        Frames(60);
        Assert.Equal(10, body.Entity.Position.Z, .3f);

        body.Held = true;
        Frames(1);
        Assert.Equal(Vector3.Zero, body.Velocity);
        // What waits while it is held is forgotten.
        body.Add(new Vector3(0, 0, 600));
        // Frames pass while the body is still held, so this push is used up without effect. That
        // is the difference from the throw above.
        Frames(2);
        body.Held = false;
        float place = body.Entity.Position.Z;
        Frames(2);
        Assert.Equal(place, body.Entity.Position.Z);
    }

    [Fact]
    public void AnExplosionFadesTowardsItsRadius()
    {
        Loop.Reset();
        var ball = new Ball { Radius = .5f };
        var near = New(ball, new Vector3(2.5f, 0, 0), body => body.HasGravity = false);
        var far = New(ball, new Vector3(0, 0, 5), body => body.HasGravity = false);
        Frames(1);

        // The speed fades in a straight line from 10 at the centre to 0 at radius 4, measured to
        // the nearest point of the ball: 10 * (1 - 2 / 4) = 5. At 4.5 the far ball is outside.
        near.Explode(Vector3.Zero, 10, 4, kind: Push.Speed);
        far.Explode(Vector3.Zero, 10, 4, kind: Push.Speed);
        Frames(1);

        // The nearest points are 2 and 4.5 away.
        Assert.Equal(5, near.Velocity.X, .05f);
        Assert.Equal(0, far.Velocity.Length());
    }

    [Fact]
    public void ARidingFloorHoldsPiecesUpAndNeverDragsThem()
    {
        Loop.Reset();
        var floor = Floor(new Vector3(10, 1, 400));
        var piece = New(Feeler.Cube(), new Vector3(0, .6f, 0));
        Frames(120);
        Assert.Equal(.5f, piece.Entity.Position.Y, .02f);

        for (int i = 0; i < 600; i++)
        {
            // 8 units a second for ten seconds is 80. The floor is 400 long, so the piece still
            // has it underneath at the end.
            floor.Move(new Vector3(0, 0, 8 / 60f));
            Frames(1);
        }
        Assert.Equal(.5f, piece.Entity.Position.Y, .02f);
        Assert.Equal(0, piece.Entity.Position.Z, .02f);

        // Also what has gone to sleep wakes up.
        Frames(600);
        // Nothing touches the piece itself; losing its support has to wake it.
        floor.Shown = false;
        Frames(30);
        // Half a second of falling
        Assert.Equal(.5f - 9.81f / 8, piece.Entity.Position.Y, .1f);
    }

    [Fact]
    public void APieceTurnsAboutItsOwnMiddleAndNotItsOrigin()
    {
        Loop.Reset();
        var body = New(Feeler.Cube(), set: body => body.HasGravity = false);
        // Moves the shape away from the entity's origin. The frame after it lets the body take up
        // the new middle before it spins.
        body.Get<Collider>()!.Centre = new Vector3(2, 0, 0);
        Frames(1);

        body.Spin = new Vector3(0, MathF.PI, 0);
        Frames(60);

        // Half a turn about (2, 0, 0); a little spin is lost on the way.
        Assert.Equal(4, body.Entity.Position.X, .05f);
        Assert.Equal(0, body.Entity.Position.Z, .2f);
    }

    [Fact]
    public void AWrittenPlaceKeepsTheSpeed()
    {
        Loop.Reset();
        var parent = Entity.New("Parent");
        var body = New(Feeler.Cube(), set: body => body.HasGravity = false);
        body.Entity.SetParent(parent);
        body.Velocity = new Vector3(0, 0, 6);
        Frames(10);
        Assert.Equal(1, body.Entity.Position.Z, .01f);

        // The place changes once through the parent and once in a single axis of its own. Both
        // must reach the body, and its 6 units a second must go on: z = 1 after ten frames, 2
        // after twenty.
        parent.Position = new Vector3(20, 0, 0);
        body.Entity.SetY(3);
        Frames(10);

        Assert.Equal(20, body.Entity.Position.X, .01f);
        Assert.Equal(3, body.Entity.Position.Y, .01f);
        Assert.Equal(2, body.Entity.Position.Z, .02f);
    }

    [Fact]
    public void LockedAxesStayAndUntouchableBodiesFallThrough()
    {
        Loop.Reset();
        Floor(new Vector3(10, 1, 10));
        var ghost = New(Feeler.Cube(), new Vector3(0, 1, 0), body => body.Touches = false);
        var locked = New(
            Feeler.Cube(),
            new Vector3(3, 1, 0),
            body => body.LockedMoves = new Vector3(0, 1, 0)
        );
        locked.Add(new Vector3(1, 0, 0), Push.Speed);
        Frames(60);

        // Falling freely for one second, the ghost passes the floor, where a touching cube would
        // stop at .5. The locked piece keeps its height against gravity but still moves in X from
        // 3 to 4.
        Assert.Equal(1 - 9.81f / 2, ghost.Entity.Position.Y, .2f);
        Assert.Equal(1, locked.Entity.Position.Y, .001f);
        Assert.Equal(4, locked.Entity.Position.X, .05f);
    }

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(1e9f)]
    public void APlaceThatIsNoneHarmsNobodyElse(float nowhere)
    {
        Loop.Reset();
        Floor(new Vector3(10, 1, 10));
        var other = New(Feeler.Cube(), new Vector3(0, .5f, 0));
        var lost = New(Feeler.Cube(), new Vector3(3, .5f, 0));
        Frames(2);

        lost.Entity.SetX(nowhere);
        Frames(2);
        // Writes all three axes, so nothing of the bad value remains. The fall from 2 to .5 takes
        // about .55 s, well within the 60 frames.
        lost.Entity.Position = new Vector3(3, 2, 0);
        Frames(60);

        Assert.Equal(.5f, other.Entity.Position.Y, .02f);
        Assert.Equal(.5f, lost.Entity.Position.Y, .02f);
    }

    [Fact]
    public void TheSameStepsGiveTheSameResult()
    {
        // HashCode is seeded anew in each process, so two runs are compared with each other and
        // not with a stored number.
        Assert.Equal(Play(), Play());
    }

    /// <summary>600 frames with 300 loose bodies, chance and tweens.</summary>
    static int Play()
    {
        // The hash includes the ids, so the reset has to restart these as well as Dice, or the
        // second run would differ.
        Loop.Reset();
        Floor(new Vector3(40, 1, 40));
        var pieces = new List<Entity>();
        for (int i = 0; i < 300; i++)
        {
            // The shape draws from Dice before the place does. Changing the order or number of
            // draws changes the whole scene.
            Shape shape = (i % 3) switch
            {
                0 => new Box { Size = new Vector3(Dice.Float(.2f, .6f)) },
                1 => new Ball { Radius = Dice.Float(.1f, .3f) },
                _ => new Hull { Points = [new(), new(.5f, 0, 0), new(0, .5f, 0), new(0, 0, .5f)] },
            };
            var place = new Vector3(Dice.Float(-6, 6), Dice.Float(1, 8), Dice.Float(-6, 6));
            pieces.Add(New(shape, place).Entity);
        }
        var hash = new HashCode();
        for (int frame = 0; frame < 600; frame++)
        {
            // Drawn in every frame, used or not. In frames divisible by 100 the same piece gets a
            // tween and is then removed, so a running tween loses its target.
            var piece = pieces[Dice.Int(0, pieces.Count)];
            if (frame % 20 == 0)
                Tween.Jump(piece, Dice.InBall() * 5 + Vector3.UnitY * 3, 2, 1, .3f);
            if (frame % 50 == 0)
                piece.Remove();
            // Removed pieces leave the list before the next draw can pick them.
            pieces.RemoveAll(entity => !entity.IsAlive());
            Loop.Frame(FrameSeconds);
        }
        foreach (var piece in pieces)
            hash.Add((piece.Id, piece.Position, piece.Rotation));
        Assert.Empty(Log.Errors);
        return hash.ToHashCode();
    }
}
