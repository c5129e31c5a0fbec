/*
 * Adds a renderer slot to `SliceRigid`, null until somebody assigns it.
 */
namespace Ashbrand.Game.Targets;

public sealed partial class SliceRigid
{
    public Renderer? meshRenderer;
}
