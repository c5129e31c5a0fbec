/*
 * Sets the filled flag and hides a dot, ignoring indexes past the end.
 */
namespace Ashbrand.Game.Battle;

public sealed partial class ProgressBarBase
{
    public bool SetFillStatus(bool status) => isFilled = status;

    public void DeActivateDot(int index) => Show(activeDotsList, index, false);
}
