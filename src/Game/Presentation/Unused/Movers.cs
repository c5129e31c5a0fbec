/*
 * Lets the rotation turn the other way by negating its axis.
 */
namespace Ashbrand.Game.Presentation;

public sealed partial class RotateLooper
{
    public void ReverseAxis() => axis = -axis;
}
