/*
 * Adds a factory to Catalog for each product of ProductTable, under Products/ and its key, and one
 * for a catalogue that holds them all and lists the bundles once more as offers. Register has to
 * run first, for All, Of and HelperAction only look these paths up. Make turns a record into the
 * store's own type and runs the functions in its gifts to get pictures and actions.
 */
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Products;

/// <summary>Turns the table of products into what the game sells.</summary>
static class ProductCatalog
{
    const string Folder = "Products/";
    const string CatalogPath = Folder + "All";

    public static IAPProductCatalog All => Catalog.Load<IAPProductCatalog>(CatalogPath)!;

    public static IAPProductBase Of(Product product) =>
        Catalog.Load<IAPProductBase>(Folder + product.Key)!;

    /// <summary>Says whether the helper was bought.</summary>
    public static IAPProductActionBase HelperAction => Of(ProductTable.Helper).iapActionsList[0];

    public static void Register()
    {
        foreach (var product in ProductTable.All)
            Catalog.Add(Folder + product.Key, () => Make(product));
        Catalog.Add(
            CatalogPath,
            () =>
                new IAPProductCatalog
                {
                    iapProductBaseList = [.. ProductTable.All.Select(Of)],
                    iapProductBaseForOfferList = [.. ProductTable.Bundles.Select(Of)],
                }
        );
    }

    /// <summary>
    /// Needs at least one gift: the first lends its picture to the offer, and index 0 throws on an
    /// empty list. The actions keep the order of the gifts, on which HelperAction counts when it
    /// takes the first.
    /// </summary>
    static IAPProductBase Make(Product product) =>
        new()
        {
            iapID = product.Key,
            storeKey = product.Key,
            productName = product.Name,
            description = product.Words,
            days = product.Days,
            offerTitle = product.Name,
            offerSprite = product.Gifts[0].Picture(),
            price = product.Price,
            iapProductPurchaseType = product.Type,
            iapActionsList = [.. product.Gifts.Select(gift => gift.Action())],
            iapOfferDataList =
            [
                .. product.Gifts.Select(gift => new IAPOfferData
                {
                    productNameText = gift.Name,
                    productValueText = gift.Amount,
                    productSprite = gift.Picture(),
                }),
            ],
            enableHelperPurchaseCheck = ProductTable.HasHelper(product),
        };
}
