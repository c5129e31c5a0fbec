/*
 * Compares BallAndBox.Sweep with a plain search over random flights of a ball past a box. The
 * search samples the way at 1001 places and takes the first where the ball touches; Sweep must
 * agree on whether and when. A null answer means unsure and is counted but not compared. The seed
 * is fixed, so each run has the same flights.
 */
namespace Ashbrand.Engine.Tests.Physics;

public class BallAndBoxTests
{
    const int Flights = 3000;
    const int Steps = 1000;
    const float Radius = .2f;

    static readonly Vector3 place = new(1, -2, 3);

    /// <summary>Against a slow walk along the way: where is it first no farther than its radius?</summary>
    [Fact]
    public void FindsTheSameMomentAsASlowWalk()
    {
        var chance = new Random(7);
        Vector3 Any(float size) => size * new Vector3(Side(chance), Side(chance), Side(chance));
        int hits = 0;
        int unsure = 0;
        for (int i = 0; i < Flights; i++)
        {
            // Half sizes run from .05 to 1.05, so no box is flat.
            var half = Vector3.Abs(Any(1)) + new Vector3(.05f);
            var turn = i % 2 == 0 ? Quaternion.Identity : Entity.RotationOf(Any(180));
            var from = place + Any(2.5f);
            // Every fifth flight runs along Z, which for an unturned box is parallel to its sides.
            var way = i % 5 == 0 ? Vector3.UnitZ * 2 : Any(4);
            float Distance(float share)
            {
                var point = from + way * share - place;
                // The conjugate undoes the turn. In the box's own axes, clamping gives its nearest
                // point, and the distance is 0 inside.
                var inside = Vector3.Transform(point, Quaternion.Conjugate(turn));
                return Vector3.Distance(inside, Vector3.Clamp(inside, -half, half));
            }

            var answer = BallAndBox.Sweep(Radius, from, way, half, place, turn, out var touch);

            if (answer == null)
            {
                unsure++;
                continue;
            }
            int first = Enumerable.Range(0, Steps + 1).FirstOrDefault(Meets, -1);
            bool Meets(int step) => Distance((float)step / Steps) <= Radius + 1e-4f;
            // A hair beside the box, or at the very end of the way, both may be right.
            if (answer == true != first >= 0)
            {
                float nearest = Enumerable
                    .Range(0, Steps + 1)
                    .Min(step => Distance((float)step / Steps));
                Assert.InRange(nearest, Radius - .01f, Radius + .01f);
                continue;
            }
            if (answer == false)
                continue;
            hits++;
            // The walk sees a touch up to one step late: one at .2504 is found at step 251.
            Assert.Equal((float)first / Steps, touch.Share, 1.5f / Steps);
            // The normal leads from the ball to the point where they touch.
            if (touch.Share > 0)
                Assert.Equal(
                    0,
                    Vector3.Distance(from + way * touch.Share + touch.Normal * Radius, touch.Point),
                    .001f
                );
        }
        // Keeps the test from passing with hardly any hits, or with more than 1000 flights left
        // unsure.
        Assert.InRange(hits, 100, Flights);
        Assert.InRange(unsure, 1, Flights / 3);
    }

    static float Side(Random chance) => chance.NextSingle() * 2 - 1;
}
