using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Looks;

/// <summary>A sleeve, with a glove for who has no other hand.</summary>
public sealed class OutfitObject : CostumeObject
{
    public HandCostumeObject? Glove;
}

/// <summary>Dresses the hand. A bare one wears the glove of the outfit.</summary>
public sealed class GloveController : HandCostumeController
{
    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        CosmeticManager?.Costumes.OnChangeCurrent.Add(_ =>
            Change(CosmeticManager.HandCostumes.Current!)
        );
    }

    protected override CosmeticObject? BlueprintOf(CosmeticData item) =>
        HandOf(CosmeticManager!, item);

    static CosmeticObject? HandOf(CosmeticManager looks, CosmeticData hand) =>
        looks.HandCostumes.IsDefault(hand)
        && looks.Costumes.Current?.cosmeticBlueprint is OutfitObject { Glove: { } glove }
            ? glove
            : hand.cosmeticBlueprint;
}

/// <summary>On the podium a trinket hangs from the hand that the player wears.</summary>
public sealed class HeldByPlayer : Component
{
    protected override void OnFirstFrame()
    {
        if (Singleton.Get<CosmeticManager>() is not { } looks)
            return;
        var outfit = looks.Costumes.Current;
        var hand = looks.HandCostumes.Current;
        bool isGloved = outfit?.cosmeticBlueprint is OutfitObject { Glove: not null };
        bool isBare = hand == null || looks.HandCostumes.IsDefault(hand);
        (isBare && isGloved ? outfit : hand)?.shopBlueprint?.Copy(Entity);
    }
}
