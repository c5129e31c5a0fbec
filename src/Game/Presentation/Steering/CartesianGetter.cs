using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>
/// The cross-section of a lane: a height for each place across it, sampled in steps from the left
/// bound to the right one.
/// </summary>
public sealed partial class CartesianGetter : DataAsset
{
    /// <summary>The curve rises to infinity at a quarter turn; it stays at this height beyond.</summary>
    const float SteepestTurn = 1.4f;

    public int resolution = 100;
    public float divisionFactor = 20;

    /// <summary>0 is a flat lane.</summary>
    public float multiplierFactor = 1.5f;
    public float offsetY;

    /// <summary>How far above the lane things stand.</summary>
    public float betweenOffset = .1f;

    public int Resolution => resolution;

    /// <summary>The point of the lane at a sample; `perDistanceX` lies between two of them.</summary>
    public Vector3 GetXYPos(float perDistanceX, int i, float negativeBound)
    {
        float x = i * perDistanceX + negativeBound;
        return new Vector3(x, HeightAt(x), 0);
    }

    float HeightAt(float x)
    {
        float reach = MathF.Sqrt(MathF.Abs(divisionFactor) * SteepestTurn);
        float near = Math.Clamp(x, -reach, reach);
        return Mathc.CartesianFormula(near, divisionFactor, multiplierFactor) + offsetY;
    }

    public Vector3 GetCartesianOffsettedYPosition(float perDistanceX, int i, float negativeBound) =>
        GetCartesianAlternateOffsettedYPosition(perDistanceX, i, negativeBound, betweenOffset);

    public Vector3 GetCartesianAlternateOffsettedYPosition(
        float perDistanceX,
        int i,
        float negativeBound,
        float betweenOffsetedValue
    ) =>
        new(
            GetAlternateBetweenOffsettedYPos(
                GetXYPos(perDistanceX, i, negativeBound),
                GetXYPos(perDistanceX, i - 1, negativeBound),
                betweenOffsetedValue
            ),
            0
        );

    /// <summary>Lifted square to the step that ends there.</summary>
    public static Vector2 GetAlternateBetweenOffsettedYPos(
        Vector3 current,
        Vector3 previous,
        float betweenOffsetedValue
    )
    {
        var way = Mix.Direction(current - previous);
        return new Vector2(
            current.X - way.Y * betweenOffsetedValue,
            current.Y + way.X * betweenOffsetedValue
        );
    }
}
