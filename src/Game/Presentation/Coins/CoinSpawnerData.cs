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

/// <summary>How the money looks that flies.</summary>
public sealed class CoinSpawnerData : DataAsset
{
    public CoinType currentCoinType;
    public List<CoinProfile> coinProfileList = [];

    /// <summary>The first profile when the chosen kind has none.</summary>
    public CoinProfile? GetCoinProfile() =>
        coinProfileList.Find(profile => profile.coinType == currentCoinType)
        ?? coinProfileList.FirstOrDefault();
}
