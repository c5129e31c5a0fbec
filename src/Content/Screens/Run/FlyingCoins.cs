/*
 * Fills a CoinSpawner with two coin bursts and two floating-number templates. Build asks Number
 * for the templates first, then makes the bursts as parts of the canvas while the spawner is being
 * set up. Plain and Axe fields point at the same objects, so a change to one shows in both. Number
 * registers a template in the Catalog once per name and loads it from there afterwards.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Screens;

/// <summary>Coins that fly to the counter, and the numbers that pop out of what was hit.</summary>
public static class FlyingCoins
{
    static readonly Colour gold = Palette.PaleGold;
    static readonly Colour lowGold = Palette.Gold;

    public static CoinSpawner Build(Entity canvas)
    {
        var reward = Number("Reward", .25f, lowGold);
        var more = Number("Double reward", .3f, ButtonColour.Orange.Bottom);
        return Entity
            .New("Coins", canvas)
            .Add<CoinSpawner>(coins =>
            {
                // Coins runs once here, and both fields hold the one burst it returns. That is why
                // a single AreHeard below covers the axe too; wiring both fields would play the
                // sound twice.
                coins.coinBurst = coins.coinBurstAxe = Coins("Paid");
                coins.coinBurst.AreHeard();
                coins.collectBurst = coins.collectBurstAxe = Coins("Collected");
                coins.damageNumber = coins.damageNumberAxe = reward;
                coins.damageNumberBonus = coins.damageNumberBonusAxe = more;
                coins.damageNumberVerticalCut = coins.damageNumberVerticalCutAxe = reward;
                coins.damageNumberVerticalCutBonus = coins.damageNumberVerticalCutBonusAxe = more;
            });

        Burst Coins(string name) =>
            Kit.Part(canvas, name, Spot.Middle(10, 10))
                .Add<Burst>(burst => burst.Image = Icons.Money);
    }

    /// <summary>From the first coin that lands. What a cut pays has a sound already.</summary>
    public static void AreHeard(this Burst coins) =>
        coins.Arrived.Wire(static () => PlayFx.Play("SFX_CoinsToCounter", changePitch: false));

    /// <summary>
    /// The name alone is the key: a second call with a known name returns the first template, and
    /// its height and colour arguments have no effect.
    /// </summary>
    static FloatingNumber Number(string name, float height, Colour low)
    {
        string path = $"Numbers/{name}";
        if (!Catalog.Has(path))
            Catalog.Template(
                path,
                () =>
                {
                    var number = Entity.New(name);
                    number.Add<WorldText>(text =>
                    {
                        text.Height = height;
                        text.Colour = gold;
                        text.LowerColour = low;
                        text.Edge = ButtonColour.Orange.Letters;
                        text.FacesCamera = text.OnTop = true;
                        text.Money = MoneySign.Coin;
                    });
                    // Short: the next cut has one too.
                    number.Add<FloatingNumber>(flying =>
                    {
                        flying.Suffix = "$";
                        flying.Seconds = .5f;
                        flying.Rise = .5f;
                    });
                    return number;
                }
            );
        // The load relies on the template carrying a FloatingNumber, so that component must stay
        // in the factory above.
        return Catalog.Load<FloatingNumber>(path)!;
    }
}
