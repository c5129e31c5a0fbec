/*
 * Makes, arms, moves and removes a second hand beside the player's own. `CloneHand` copies the
 * hand, has its sword rebuilt from the first one's parts and flies it in; ramps and bonus doors
 * then hide it and bring it back. Show and hide share `cloneFlight`, and each goes through
 * `CanMoveCloneHand`, which stops the running flight first. `DestroyCloneHand` flies the hand out
 * before removal, while a finale removes it at once.
 */
using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>The second hand: a mirrored copy of the first that fights with a copy of its sword.</summary>
public partial class Player
{
    const float LookDelay = .5f;
    const float ShowDelay = .5f;
    const float LeaveDelay = .5f;
    const float FlightSeconds = .25f;
    const float CloneSize = 1.5f;
    const float SmallCloneSize = 1.3f;
    const float PowerGain = 3;
    const float BonesSettleSeconds = .2f;
    const float OutOfView = 99;

    static readonly Vector3 aboveHand = new(0, 1, 0);

    Sequence? cloneFlight;
    /// <summary>
    /// Set once the last flight has begun, so that neither show nor hide can stop it before the
    /// removal. It stays set until `CloneHand` makes a new hand.
    /// </summary>
    bool isCloneLeaving;

    public PlayerHand? ClonePlayerHand { get; set; }
    public SwordBase? CloneSword { get; set; }

    void HearCloneHand()
    {
        bus.Hear<RampEnterREvent>(_ => HideCloneHand());
        bus.Hear<RampExitREvent>(_ => ShowCloneHand());
        bus.Hear<OnSectorDoorTriggeredREvent>(door =>
        {
            if (door.SectorType == SectorTypes.Bonus)
                HideCloneHand();
            else
                ShowCloneHand();
        });
        bus.Hear<ChunkHighScoreEnterREvent>(_ => RemoveCloneHand());
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => RemoveCloneHand());
    }

    /// <summary>
    /// Does nothing without a living hand and sword, or while an earlier copy still lives, even one
    /// that is flying out.
    /// </summary>
    public void CloneHand()
    {
        if (ClonePlayerHand.IsAlive() || !playerHand.IsAlive() || !MeltedSword.IsAlive())
            return;
        cloneHandRoot?.LocalPosition = aboveHand;
        var hand = playerHand.Copy(cloneHandRoot);
        ClonePlayerHand = hand;
        // Must be cleared before `ShowCloneHand`, which would refuse to move the hand otherwise.
        isCloneLeaving = false;
        hand.RotationRoot = cloneHandRoot;
        hand.HandCostumeController?.Entity.BelowNamed("Hand_MDL")?.Remove();
        // The delay holds on to this very hand, which may be gone by then; `DressCloneHand` checks
        // for that.
        Tween.Delay(LookDelay, () => DressCloneHand(hand));
        ArmCloneHand(hand, MeltedSword);
        ShowCloneHand();
    }

    void DressCloneHand(PlayerHand hand)
    {
        if (!hand.IsAlive())
            return;
        var renderers = hand.Entity.AllBelow<Renderer>();
        if (renderers.Find(IsNamed("_Renderer")) is { } skin && cloneHandMaterial != null)
            skin.Shared = [cloneHandMaterial];
        renderers.Find(IsNamed("_Armor"))?.Entity.Shown = false;

        static Predicate<Renderer> IsNamed(string text) =>
            renderer => renderer.Entity.Name.Contains(text);
    }

    void ArmCloneHand(PlayerHand hand, SwordBase original)
    {
        if (hand.Entity.Below<SwordBase>(hidden: true) is not { } sword)
            return;
        CloneSword = sword;
        // Hidden as well, because a removed part would still cut in this frame.
        foreach (var copied in sword.Entity.AllBelow<SwordPartBase>(hidden: true))
        {
            copied.Entity.Shown = false;
            copied.Entity.Remove();
        }
        sword.IsCloneSword = true;
        // Gets a list of its own, so changes to it do not reach the list of the first sword.
        sword.BuildSword(
            [.. original.TempSwordPartList],
            ignoreBuiltEvent: false,
            useDefault: false,
            ignoreSuper: false
        );
        sword.ReferenceSword = original;
        original.IncreaseMaxDurability(Numbers.Round(original.Durability));
        // Read after the raise above, so the copy starts from the first sword's new durability.
        sword.SetDurability(original.Durability, original.CurrentDurability);
        // Has to follow `BuildSword`, since the parts that came with the copy were removed above.
        if (sword.GetSwordPart(SwordPartsType.Power) is { } blade)
        {
            foreach (var slicer in blade.Entity.AllBelow<Slicer>(hidden: true))
                slicer.IsClone = true;
            if (original.GetSwordPart(SwordPartsType.Power) is { IsOnFire: true })
                blade.EnableOnFire();
        }
        original.IncreaseSwordPartValue(SwordPartsType.Power, PowerGain);
        // Comes after the gain, so both swords fight with the raised power.
        sword.SetPower(original.Power);
    }

    public void ShowCloneHand()
    {
        if (!CanMoveCloneHand(out var hand, out var root))
            return;
        // The bones stay off during the flight and for .2 seconds after it. A flight stopped
        // earlier leaves them off until a later show runs to its end.
        hand.MainBones?.On = false;
        root.LocalScale = Vector3.One;
        // First, because it may come back from out of view, and the hand hangs on it.
        root.LocalPosition = aboveHand;
        // Starts unmirrored at 1.3 and ends at -1.5 in x, which is what mirrors the hand. The x
        // scale passes zero after 1.3 / 2.8 of the flight, about .12 seconds in.
        hand.Entity.LocalScale = new Vector3(SmallCloneSize);
        hand.Entity.Position = playerHand?.Entity.Position ?? hand.Entity.Position;
        cloneFlight = Sequence
            .New()
            .With(Tween.MoveLocal(root, cloneHandSpawnOffset, FlightSeconds).With(Ease.Linear))
            .With(
                Tween
                    .Scale(
                        hand.Entity,
                        new Vector3(-CloneSize, CloneSize, CloneSize),
                        FlightSeconds
                    )
                    .With(Ease.Linear)
            )
            .Do(() => hand.MainBones?.Speed = HandPoses.StiffBones)
            .Wait(BonesSettleSeconds)
            .Do(() =>
            {
                hand.MainBones?.On = true;
                hand.MainBones?.Speed = 1;
            })
            .After(ShowDelay);
    }

    /// <summary>
    /// The hand lives on: once the flight is done, its root is parked far aside at x and y 99, with
    /// its z kept, until `ShowCloneHand` fetches it back.
    /// </summary>
    public void HideCloneHand()
    {
        if (!CanMoveCloneHand(out var hand, out var root))
            return;
        hand.MainBones?.On = false;
        cloneFlight = Sequence
            .New()
            .With(Tween.MoveLocal(root, Vector3.Zero, FlightSeconds).With(Ease.Linear))
            .With(Tween.Scale(hand.Entity, new Vector3(CloneSize), FlightSeconds).With(Ease.Linear))
            .WhenDone(() => root.Position = new Vector3(OutOfView, OutOfView, root.Position.Z));
    }

    /// <summary>The running flight ends here. A hand on its way out comes back for nobody.</summary>
    bool CanMoveCloneHand(
        [NotNullWhen(true)] out PlayerHand? hand,
        [NotNullWhen(true)] out Entity? root
    )
    {
        hand = ClonePlayerHand;
        root = cloneHandRoot;
        // Refuses before the stop below, so a hand on its way out keeps its flight and its
        // removal.
        if (isCloneLeaving || !hand.IsAlive() || !root.IsAlive())
            return false;
        cloneFlight.Stop();
        return true;
    }

    /// <summary>Lets the second hand fly away, then removes it.</summary>
    public void DestroyCloneHand()
    {
        if (isCloneLeaving || !ClonePlayerHand.IsAlive())
            return;
        HideCloneHand();
        // Only after `HideCloneHand`, which would do nothing with the flag already set.
        isCloneLeaving = true;
        cloneFlight?.After(LeaveDelay).Done = RemoveCloneHand;
    }

    /// <summary>
    /// Ends the flight before the hand it moves is removed. Without a living hand it just clears
    /// both references.
    /// </summary>
    void RemoveCloneHand()
    {
        cloneFlight.Stop();
        if (ClonePlayerHand.IsAlive())
            ClonePlayerHand.Entity.Remove();
        ClonePlayerHand = null;
        CloneSword = null;
    }

    /// <summary>
    /// The blade breaks only where it can be seen; the hand leaves in either case.
    /// </summary>
    void BreakCloneSword()
    {
        if (CloneSword.IsAlive() && CloneSword.Entity.ShownInTree)
            CloneSword.GetSwordPart(SwordPartsType.Power)?.Break();
        DestroyCloneHand();
    }
}
