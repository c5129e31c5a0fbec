using Ashbrand.Game.Store;

namespace Ashbrand.Game.Battle;

/// <summary>The invitation to a fight: where the fighters stand, and the machine between them.</summary>
public sealed class VersusView(PopupOffer offer) : OfferView(offer)
{
    public Entity? Player
    {
        get => Roots[0];
        set => Roots[0] = value;
    }

    public Entity? Boss
    {
        get => Roots[1];
        set => Roots[1] = value;
    }

    public Entity? Reels
    {
        get => Roots[2];
        set => Roots[2] = value;
    }

    /// <summary>Holds the description: what would help before it is too late.</summary>
    public Entity? Advice
    {
        get => Roots[3];
        set => Roots[3] = value;
    }
}
