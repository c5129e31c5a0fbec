namespace Ashbrand.Game.Presentation;

public enum CoinType
{
    StarCoin = 0,
    BlueDiamond = 1,
    Dollar = 2,
    Custom = 3,
}

public sealed class CoinProfile
{
    public CoinType coinType;
    public ModelImage? coinSprite;
}

/// How the money looks that flies.
public sealed class CoinSpawnerData : DataAsset
{
    public CoinType currentCoinType;
    public List<CoinProfile> coinProfileList = [];

    /// The first profile when the chosen kind has none.
    public CoinProfile? GetCoinProfile() =>
        coinProfileList.Find(profile => profile.coinType == currentCoinType)
        ?? coinProfileList.FirstOrDefault();
}
