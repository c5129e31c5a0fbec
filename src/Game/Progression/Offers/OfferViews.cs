/*
 * Gives names to the numbered pictures, texts and roots of an offer popup, so that callers needn't
 * know the slots. Each view reads and writes the lists of its base class by fixed positions, which
 * have to match the layout of the popup it is used with.
 */
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

/// <summary>One of several things that are sold together.</summary>
public readonly record struct BundleCard(
    Entity? Card,
    Picture? Picture,
    Label? Name,
    Label? Amount
);

/// <summary>Several things for one price.</summary>
public sealed class BundleView(PopupOffer offer) : OfferView(offer)
{
    public const int MostCards = 3;
    const int FirstName = 2;
    /// <summary>
    /// Texts are grouped by kind: names take slots 2 to 4 and amounts 5 to 7, so card 1 uses 3 and
    /// 6. Changing MostCards moves the amounts.
    /// </summary>
    const int FirstAmount = FirstName + MostCards;

    public Label? Title
    {
        get => Texts[1];
        set => Texts[1] = value;
    }

    public BundleCard this[int card]
    {
        get => new(Roots[card], Images[card], Texts[FirstName + card], Texts[FirstAmount + card]);
        set =>
            (Roots[card], Images[card], Texts[FirstName + card], Texts[FirstAmount + card]) = value;
    }
}

/// <summary>What a number is now, and what it will be.</summary>
public readonly record struct UpgradeLine(Picture? Row, Label? Name, Label? Now, Label? Then);

/// <summary>A better thing, with up to three numbers that rise.</summary>
public sealed class UpgradeView(PopupOffer offer) : OfferView(offer)
{
    public const int MostLines = 3;

    public UpgradeLine this[int line]
    {
        get => new(Images[line], Texts[3 * line], Texts[3 * line + 1], Texts[3 * line + 2]);
        set => (Images[line], Texts[3 * line], Texts[3 * line + 1], Texts[3 * line + 2]) = value;
    }

    /// <summary>
    /// Call this before Show, which turns on its own row and leaves the others as they are.
    /// </summary>
    public void HideLines()
    {
        for (int i = 0; i < MostLines; i++)
            Images[i]?.Entity.Shown = false;
    }

    public void Show(int line, string name, string now, string then)
    {
        var (row, nameLabel, nowLabel, thenLabel) = this[line];
        row?.Entity.Shown = true;
        nameLabel?.Text = name;
        nowLabel?.Text = now;
        thenLabel?.Text = then;
    }
}

/// <summary>A star for a kind of target, and what it brings.</summary>
public sealed class StarView(PopupOffer offer) : OfferView(offer)
{
    public const int MostStars = 3;

    public void AddStar(Picture star, int number) => Images[number] = star;

    public void ShowStars(int count)
    {
        // A count of 2 shows stars 0 and 1 and hides 2; zero hides all three.
        for (int i = 0; i < MostStars; i++)
            Images[i]?.Entity.Shown = i < count;
    }

    public Label? Income
    {
        get => Texts[0];
        set => Texts[0] = value;
    }

    public Label? ForgeLevels
    {
        get => Texts[1];
        set => Texts[1] = value;
    }

    public Label? OreChance
    {
        get => Texts[2];
        set => Texts[2] = value;
    }
}
