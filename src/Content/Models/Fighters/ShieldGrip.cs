using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Turns a shield that was modelled lying down so that it hangs on the outside of the left forearm.
/// </summary>
public static class ShieldGrip
{
    public static Sculptor OnArm(Sculptor lying)
    {
        var facingOut = new Sculptor().Add(lying, default, new(0, 0, -90));
        return new Sculptor().Add(facingOut, new(.15f, -.14f, -.03f), new(0, 24, 0));
    }
}
