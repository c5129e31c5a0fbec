/*
 * Lets a caller end a drag by going straight to `Release`.
 */
namespace Ashbrand.Game.Sword;

public abstract partial class DragCasterBase
{
    public void DropCurrentDraggable() => Release();
}
