using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The coin of the road. It mirrors less than the coin of the display, so that it stays golden
/// under a blue sky.
/// </summary>
public static class CoinModel
{
    public static MeshBuilder Build()
    {
        uint satin = Surface.Pack(gloss: .7f, metal: .22f, glow: .06f);
        var coin = Props.Coin();
        for (int i = 0; i < coin.Triangles.Count; i++)
            coin.Triangles[i] = coin.Triangles[i] with { Finish = satin };
        return coin;
    }
}
