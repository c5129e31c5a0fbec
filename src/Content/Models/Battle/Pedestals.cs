using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Round stands for figures; the top lies at height 0. White ones take the tint of the scene.
/// </summary>
public static class Pedestals
{
    public static Sculptor Plain(float radius, float height, int colour = ModelColours.White)
    {
        float rim = radius * .93f;
        var stand = new Sculptor().Use(Paint.Satin(colour));
        stand.Turned(
            default,
            [(0, -height), (radius, -height), (radius, -.02f), (rim, 0), (0, 0)],
            detail: 48
        );
        return stand;
    }
}
