/*
 * Fills a scene with colliders, bodies and tweens and returns the action that drives it. Build
 * resets the loop first, then places floor, props, pieces, tweens and a runner whose hand carries
 * the blade. The returned closure keeps the frame count and must be called before each frame, for
 * it moves runner and hand and pushes the pieces.
 */
namespace Ashbrand.Bench;

/// <summary>
/// A run at its busiest: 300 props with colliders, a swinging blade, 100 loose pieces, 50 tweens.
/// </summary>
static class BusyFrame
{
    const int Props = 300;
    const int Pieces = 100;
    const int Tweens = 50;
    const float RunSpeed = 8;
    const float RoadLength = 150;

    sealed class Target : Component
    {
        protected override void OnSensorBegan(in Contact contact) { }
    }

    /// <summary>What has to happen before each frame.</summary>
    public static Action Build(bool hasHulls = false)
    {
        Loop.Reset();
        Solid("Floor", new Vector3(0, -.5f, 0), new Box { Size = new(20, 1, 400) });
        for (int i = 0; i < Props; i++)
        {
            // Three lanes at x = -2, 0 and 2, with half a metre of road for each prop: the last
            // one, i = 299, stands at z = 149.5, just inside RoadLength.
            var place = new Vector3(i % 3 * 2 - 2, .5f, i * RoadLength / Props);
            var prop = Solid("Prop", place, new Box { Size = new(.8f) });
            prop.Get<Collider>()!.IsSensor = i % 2 == 0;
            prop.Add<Target>();
        }
        var pieces = new Body[Pieces];
        for (int i = 0; i < Pieces; i++)
        {
            // The integer division i / 10 makes ten rows of ten: piece 57 has column 7 and row 5,
            // so x = 1.4 and z = 4.5.
            var place = new Vector3(i % 10 * .7f - 3.5f, 1 + i % 7 * .3f, i / 10 * .9f);
            Shape shape = hasHulls ? Splinter() : new Box { Size = new(.3f) };
            pieces[i] = Solid("Piece", place, shape).Add<Body>();
        }
        for (int i = 0; i < Tweens; i++)
            Tween.MoveX(Entity.New("Mover"), 5, float.MaxValue);

        var runner = Entity.New("Runner");
        var hand = Entity.New("Hand", runner);
        var blade = Entity.New("Blade", hand);
        blade.LocalPosition = new Vector3(0, .5f, .7f);
        blade.Add<Collider>(collider =>
        {
            collider.Shape = new Box { Size = new(.05f, .3f, 1.2f) };
            collider.IsSensor = collider.Swept = true;
        });
        blade.Add<Target>();

        int frame = 0;
        return () =>
        {
            frame++;
            // Counted in steps, not in measured time, so that each run takes the same way. The
            // remainder puts the runner back at the start after RoadLength.
            runner.SetZ(frame * RunSpeed * Clock.StepDelta % RoadLength);
            hand.Angles = new Vector3(0, MathF.Sin(frame * .3f) * 70, 0);
            // So that they never go to sleep together.
            pieces[frame % Pieces].Add(new Vector3(0, 4, 0), Push.Speed);
        };
    }

    static Entity Solid(string name, Vector3 position, Shape shape)
    {
        var entity = Entity.New(name);
        entity.Position = position;
        entity.Add<Collider>(collider => collider.Shape = shape);
        return entity;
    }

    static Hull Splinter()
    {
        var points = new Vector3[40];
        for (int i = 0; i < points.Length; i++)
            points[i] = Mix.Direction(Dice.InBall()) * .2f;
        return new Hull { Points = points };
    }
}
