namespace Ashbrand.Game.Targets;

/// <summary>
/// Things that jump out of targets land on alternating sides of the road.
/// </summary>
public static class FarSide
{
    const float HalfRoad = 2;
    const float LeastWay = .5f;

    /// <summary>A place across the road, on the side where there is more room.</summary>
    public static float Of(float x) =>
        MathF.Abs(x + HalfRoad) > MathF.Abs(x - HalfRoad)
            ? Dice.Float(-HalfRoad, x - LeastWay)
            : Dice.Float(x + LeastWay, HalfRoad);
}
