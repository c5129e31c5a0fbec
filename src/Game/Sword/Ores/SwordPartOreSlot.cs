using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// The slot of one part of the weapon. The level of its ore is that of the part, and is saved at once.
/// At the release it throws a copy of the ore into the bowl, where it melts.
/// </summary>
public sealed class SwordPartOreSlot : OreSlotBase
{
    const string ReleaseTrigger = "Trigger";
    const float FlightSeconds = .5f;

    /// <summary>They leap one after another, in the order of the parts.</summary>
    const float SecondsApart = .08f;
    const float FlightHeight = 3;
    const float SizeInBowl = .5f;
    const float ShakeSeconds = .1f;
    const float ShakeDegrees = 15;
    const float ShrinkDelay = .1f;

    /// <summary>Also the slot's number in the save.</summary>
    public SwordPartsType swordPartType;

    /// <summary>Above the bowl.</summary>
    public Entity? fallSpawnRoot;

    /// <summary>Goes into the bowl for an empty slot.</summary>
    public OreBase? defaultOreTemplate;
    public Animator? animator;
    public WorldText? slotTextField;

    // What the text says for a blade and for a gun.
    public string swordModeName = "";
    public string gunModeName = "";

    readonly BusListener bus = new();
    OreBase? releasedOre;

    /// <summary>0 when it is empty.</summary>
    public int OreLevel => CurrentOre?.oreLevel ?? 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        bus.Hear<OnMergeAreaOpenedREvent>(_ => AskForSavedOre());
        bus.Hear<OnReleaseButtonClickedREvent>(_ => Release());
        bus.Hear<OnMeltButtonClickedREvent>(Melt);
    }

    void AskForSavedOre()
    {
        DisableHighlightSuper();
        int level = Records.Ore.GetOreSlotSave(swordPartType)?.OreLevel ?? 0;
        if (!isSuper)
            ReactiveMessageHelper.Publish(new OnOreLoadedFromSaveREvent(this, level));
        CurrentOre?.Show();
    }

    // ---- coming and going ----

    public override void OnOreEnter(OreBase ore)
    {
        base.OnOreEnter(ore);
        if (ore.isSuperOre && isSuper)
            EnableHighlightSuper();
        ReactiveMessageHelper.Publish(new OnOreEnterSlotREvent(this, ore));
        if (ore.isSuperOre)
            return;
        Records.Ore.AddEquippedOreSlot(swordPartType, ore.oreLevel);
        Records.Ore.Save();
    }

    public override void OnOreExit(OreBase ore)
    {
        if (ore.isSuperOre && isSuper)
            DisableHighlightSuper();
        ReactiveMessageHelper.Publish(new OnOreExitSlotREvent(this, ore));
        if (!ore.isSuperOre)
            Forget();
        base.OnOreExit(ore);
    }

    /// <summary>The ore lies on the board now, so the part is none of its level any more.</summary>
    public void Forget()
    {
        Records.Ore.RemoveEquippedOreSlot(swordPartType);
        Records.Ore.Save();
    }

    protected override void OnSnap()
    {
        base.OnSnap();
        if (CurrentOre != null)
            ReactiveMessageHelper.Publish(new OnOreSnappedREvent(CurrentOre, this));
    }

    void EnableHighlightSuper()
    {
        if (SessionStatic.IsSuperOreEquipped || !Records.Core.IsTutorialComplete)
            return;
        SessionStatic.IsSuperOreEquipped = true;
        ReactiveMessageHelper.Publish(new OnSuperOreEquippedREvent(CurrentOre, this));
    }

    void DisableHighlightSuper()
    {
        if (!SessionStatic.IsSuperOreEquipped)
            return;
        SessionStatic.IsSuperOreEquipped = false;
        ReactiveMessageHelper.Publish(new OnSuperOreUnequippedREvent(CurrentOre, this));
    }

    // ---- the way into the bowl ----

    /// <summary>The board is released: the ore falls into the bowl, and a super ore goes alone.</summary>
    void Release()
    {
        if (releasedOre != null || isSuper != SessionStatic.IsSuperOreEquipped)
            return;
        if ((CurrentOre ?? defaultOreTemplate)?.Copy(oreSnapRoot) is not { } ore)
            return;
        releasedOre = ore;
        CurrentOre?.Hide();
        ore.Entity.LocalPosition = Vector3.Zero;
        ore.Get<DraggableItemExample>()?.Remove();
        ore.Rb?.Held = true;
        ore.Col?.On = false;
        ore.Show();
        ore.OreTextField?.On = false;
        animator?.Trigger(ReleaseTrigger);
        Sequence
            .New()
            .With(
                Tween
                    .Jump(
                        ore.Entity,
                        (fallSpawnRoot ?? Entity).Position,
                        FlightHeight,
                        1,
                        FlightSeconds
                    )
                    .With(Ease.InQuad)
            )
            .With(Tween.Scale(ore.Entity, SizeInBowl, FlightSeconds))
            .WhenDone(() => FallIntoBowl(ore))
            .After((int)swordPartType * SecondsApart);
    }

    static void FallIntoBowl(OreBase ore)
    {
        PlayFx.Ice1(false);
        ore.Rb?.Held = false;
        if (ore.Col is not { } collider)
            return;
        collider.IsSensor = false;
        collider.On = true;
    }

    /// <summary>It trembles and goes soft, then runs out and is gone.</summary>
    void Melt(OnMeltButtonClickedREvent melt)
    {
        if (!releasedOre.IsAlive())
            return;
        var ore = releasedOre;
        var place = ore.Entity;
        int shakes = Numbers.Round(melt.LavaUp2StartDelay / ShakeSeconds);
        var shake = Tween.ShakeAngles(place, ShakeSeconds, new Vector3(ShakeDegrees), 1, 5);
        Sequence
            .New()
            .Wait(melt.LavaUpDuration)
            .Do(() => Settle(ore))
            .Then(Sequence.New().Then(shake).Repeat(shakes))
            .With(Softening(ore, 0, melt.LavaUp2StartDelay))
            .Then(Softening(ore, 1, melt.LavaUp2Duration))
            .With(
                Tween
                    .Scale(place, 0, melt.LavaUp2Duration)
                    .After(ShrinkDelay)
                    .WhenDone(place.Remove)
            );
    }

    /// <summary>What shrinks to nothing must not push anything.</summary>
    static void Settle(OreBase ore)
    {
        ore.Rb?.Held = true;
        ore.Col?.On = false;
    }

    static Tween Softening(OreBase ore, int shape, float seconds) =>
        Tween.Value(
            0,
            100,
            seconds,
            weight => ore.BlendSkinnedMeshRenderer?.SetWeight(shape, weight)
        );
}
