namespace Ashbrand.Game.Targets;

/// Things that jump out of targets land on alternating sides of the road.
static class FarSide
{
    const float HalfRoad = 2;
    const float LeastWay = .5f;

    /// A place across the road, on the side where there is more room.
    public static float Of(float x) =>
        MathF.Abs(x + HalfRoad) > MathF.Abs(x - HalfRoad)
            ? Dice.Float(-HalfRoad, x - LeastWay)
            : Dice.Float(x + LeastWay, HalfRoad);
}
