/*
 * Gathers the looks that content offers, one container for each kind, and turns their settings
 * into the default remote texts. The typed lists reach the base class and `CosmeticKind` through
 * `Items`, so both treat the kinds alike. `CosmeticKind` changes copies only, so these texts tell
 * content's values and not the player's.
 */
namespace Ashbrand.Game.Store;

/// <summary>All looks of one kind. The default is one of them.</summary>
public abstract class CosmeticContainer : DataAsset
{
    public abstract IReadOnlyList<CosmeticData> Items { get; }
    /// <summary>
    /// Takes over when the saved name fits no look; if null, that name becomes blank.
    /// </summary>
    public abstract CosmeticData? Default { get; }

    /// <summary>What the remote text says while the publisher has set none.</summary>
    public string SetAndGetLocalRemoteKey() =>
        string.Concat(
            Items.Select(item =>
                CosmeticEncoder.GetRemoteVariationKey(item.cosmeticName, item.flags, item.cost)
            )
        );
}

public sealed class CostumeContainer : CosmeticContainer
{
    public List<CostumeData> costumeDataList = [];
    public CostumeData? defaultCostumeData;

    /// <summary>
    /// The live list itself, seen through a covariant interface, so later additions show.
    /// </summary>
    public override IReadOnlyList<CosmeticData> Items => costumeDataList;
    public override CosmeticData? Default => defaultCostumeData;
}

public sealed class HandCostumeContainer : CosmeticContainer
{
    public List<HandCostumeData> handCostumeDataList = [];
    public HandCostumeData? defaultHandCostumeData;

    public override IReadOnlyList<CosmeticData> Items => handCostumeDataList;
    public override CosmeticData? Default => defaultHandCostumeData;
}

public sealed class AccessoryContainer : CosmeticContainer
{
    public List<AccessoryData> accessoryDataList = [];
    public AccessoryData? defaultAccessoryData;

    public override IReadOnlyList<CosmeticData> Items => accessoryDataList;
    public override CosmeticData? Default => defaultAccessoryData;
}

/// <summary>Everything that can be worn.</summary>
public sealed class CosmeticResources : DataAsset
{
    public CostumeContainer costumeContainer = new();
    public AccessoryContainer accessoryContainerContainer = new();
    public HandCostumeContainer handCostumeContainer = new();

    /// <summary>What the remote text of level rewards says while the publisher has set none.</summary>
    public string SetAndGetLocalEndGameRemoteKey()
    {
        // The three kinds share one text, whose reader keeps the first entry of a name; a trinket
        // named like a costume would lose its reward.
        IEnumerable<CosmeticData> all =
        [
            .. costumeContainer.Items,
            .. accessoryContainerContainer.Items,
            .. handCostumeContainer.Items,
        ];
        // Each entry brings its own closing separator: look "a" with level 3 enabled gives
        // "a,1,3/".
        return string.Concat(
            all.Select(item =>
                CosmeticEncoder.GetVariationEndGameRewardKey(
                    item.cosmeticName,
                    item.endGameReward,
                    item.endGameRewardOrder
                )
            )
        );
    }
}
