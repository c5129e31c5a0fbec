namespace Ashbrand.Content.Finales;

/// What runs end with.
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
