/*
 * Offers a free gift on the road, and checks on the first frame whether it is still due.
 * CheckMeshes hides both objects, then shows the one on offer or removes the entity, with the
 * replacements shown first if the gift is not available. A touch by the player hands the gift
 * over, raises the sword's durability and saves the claim, which stops the offer on later visits.
 * If both flags are set, the dual hand goes first in the check and in the touch alike.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Runner;

/// <summary>Gives the second hand or the first helper away, once in a game, and mends the sword.</summary>
public sealed class DisplayPoint : Component
{
    const float ParticleHeight = 2;

    public Entity? dualHandObject;
    public Entity? helperObject;

    // What it gives.
    public bool isDualHand;
    public bool isHelperHand;

    /// <summary>Shown when there is nothing to give.</summary>
    public List<Entity> enableOnDestroyObjects = [];
    public Particles? collectParticle;
    public SfxData? playerEnterSfx;

    static StartUpgradeButtonControllerBase? DualHandButton =>
        Singleton
            .Get<StartUpgradeManagerBase>()
            ?.buttonControllers.GetValueOrDefault(StartUpgradeType.DualHand);

    protected override void OnFirstFrame() => CheckMeshes();

    public void CheckMeshes()
    {
        dualHandObject?.Shown = false;
        helperObject?.Shown = false;
        if (isDualHand)
            OfferDualHand();
        else if (isHelperHand)
            OfferHelper();
        else
            Entity.Remove();
    }

    void OfferDualHand()
    {
        // Who takes the boost at the start needs no second one.
        if (Records.Offer.FreeDualHandClaimed || DualHandButton is { IsActivated: true })
        {
            GiveWay();
            return;
        }
        // If the boost is claimed by its button while the offer stands, the entity goes without
        // showing the replacements.
        DualHandButton?.OnClaimedAction.Add(Entity.Remove);
        dualHandObject?.Shown = true;
    }

    void OfferHelper()
    {
        if (!RunnerRemote.SwordHelperIsOpen)
        {
            GiveWay();
            return;
        }
        // A helper gained in another way counts as the free one: the claim is saved, and the check
        // below then gives way.
        if (Records.Upgrade.SwordHelperLevel > 0)
        {
            Records.Offer.FreeHelperClaimed = true;
            Records.Offer.Save();
        }
        if (Records.Offer.FreeHelperClaimed)
            GiveWay();
        else
            helperObject?.Shown = true;
    }

    void GiveWay()
    {
        foreach (var entity in enableOnDestroyObjects)
            entity.Shown = true;
        Entity.Remove();
    }

    protected override void OnSensorBegan(in Contact contact)
    {
        if (!contact.IsPlayer())
            return;
        collectParticle?.Copy(null, Entity.Position + Vector3.UnitY * ParticleHeight);
        playerEnterSfx?.PlaySfx();
        if (isDualHand)
        {
            DualHandButton?.Claim();
            Records.Offer.FreeDualHandClaimed = true;
        }
        else if (isHelperHand)
        {
            Singleton.Get<SwordHelperManager>()?.TryFirstHelper();
            Records.Offer.FreeHelperClaimed = true;
        }
        // Asks for the current durability once more, cut to a whole number: at 12.7 the increase
        // passed on is 12.
        if (Singleton.Get<Player>()?.MeltedSword is { } sword)
            sword.IncreaseDurability((int)sword.Durability, ignoreReduction: false);
        Records.Offer.Save();
        Entity.Remove();
        // A second collider of the player in the same step gets nothing.
        Remove();
    }
}
