namespace Ashbrand.Content.GunRun;

static class GunLevel
{
    /// <summary>
    /// Until it is, no button and no offer leads to the gun; old saves still come here and find home.
    /// </summary>
    public static bool IsPlayable => false;
}
