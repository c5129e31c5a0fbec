/*
 * Makes finale models and templates loadable by path, by running the Register of five classes.
 */
namespace Ashbrand.Content.Finales;

/// <summary>What runs end with.</summary>
static class FinaleTemplates
{
    public static void Register()
    {
        Segments.Register();
        PrizeRoad.Register();
        Corridor.Register();
        Tower.Register();
        NewSwordRoad.Register();
    }
}
