/*
 * Gives StartUpgradeButtonControllerBase a background picture that may be null.
 */
namespace Ashbrand.Game.Store;

public partial class StartUpgradeButtonControllerBase
{
    public Picture? backgroundImage;
}
