/*
 * Numbers count: `Canvas` shifts by half of them, so order matters.
 */
namespace Ashbrand.Engine;

public enum Align
{
    Left,
    Centre,
    Right,
}
