namespace Ashbrand.Game.Store;

/// <summary>What is sold for money.</summary>
public sealed class SaleView(PopupOffer offer) : OfferView(offer)
{
    public Label? Price
    {
        get => Texts[0];
        set => Texts[0] = value;
    }
}

/// <summary>The club, for one of two terms. "&lt;price&gt;" in a text becomes the price.</summary>
public sealed class ClubView(PopupOffer offer) : OfferView(offer)
{
    public (Label? Price, Button? Buy) Week
    {
        get => (Texts[0], Buttons[0]);
        set => (Texts[0], Buttons[0]) = value;
    }

    public (Label? Price, Button? Buy) Month
    {
        get => (Texts[1], Buttons[1]);
        set => (Texts[1], Buttons[1]) = value;
    }
}

/// <summary>What runs out: a ring empties with the time that is left.</summary>
public sealed class TimedView(PopupOffer offer) : OfferView(offer)
{
    /// <summary>Shown while the offer can be taken.</summary>
    public Entity? Ready
    {
        get => Roots[0];
        set => Roots[0] = value;
    }

    /// <summary>Shown while its effect lasts.</summary>
    public Entity? Running
    {
        get => Roots[1];
        set => Roots[1] = value;
    }

    public Picture? Ring
    {
        get => Images[0];
        set => Images[0] = value;
    }
}

/// <summary>What shows a model. Things of some kinds have stands of their own.</summary>
public sealed class ModelView(PopupOffer offer) : OfferView(offer)
{
    const int Stands = 4;

    /// <summary>For ores, weapons, trinkets and gifts.</summary>
    public Entity? Thing => Roots[0];
    public Entity? Hand => Roots[1];
    public Entity? GunSkin => Roots[2];
    public Entity? Target => Roots[3];

    /// <summary>Some models know the number of theirs.</summary>
    public Entity? Stand(int number) => Roots[number];

    /// <summary>One place for all of them.</summary>
    public void StandOn(Entity stage)
    {
        for (int i = 0; i < Stands; i++)
            Roots[i] = stage;
    }
}
