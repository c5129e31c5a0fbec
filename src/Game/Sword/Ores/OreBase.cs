using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Sword;

/// <summary>
/// An ore on the board. Dropped on one of its level it merges; dropped on a slot it goes in, or is
/// thrown back. Content wires the end of a drag to `CheckNearbyOre`, `CheckSlot` and `CheckSnap`, in
/// this order.
/// </summary>
public sealed class OreBase : Component
{
    /// <summary>Of the ray through the pointer.</summary>
    const float Reach = 400;
    const float ThrowForce = 10;

    static readonly Vector3 slotSweep = new(.4f);

    public int oreLevel;

    /// <summary>Half the size of what looks for an ore to merge with.</summary>
    public Vector3 checkHalfExtends = new(.2f);
    public bool isSuperOre;
    public Entity? highlightRoot;

    /// <summary>All that is seen of it.</summary>
    public Entity? meshRoot;

    // Masks of the layers.
    public uint oreLayer;
    public uint slotLayer;

    // The axe and the gun may have ores of their own; the sword's entry serves who has none.
    public SerializedDictionary<SwordModeTypes, WorldText> swordModeOreTextFieldDict = [];
    public SerializedDictionary<SwordModeTypes, Body> swordModeRbDict = [];
    public SerializedDictionary<SwordModeTypes, Collider> swordModeColDict = [];

    /// <summary>Blend shapes 0 and 1 melt it.</summary>
    public SerializedDictionary<SwordModeTypes, Renderer> swordModeBlendSkinnedMeshRendererDict =
    [];
    public SerializedDictionary<SwordModeTypes, Entity> oreMeshRootDict = [];

    readonly List<CastHit> hits = [];

    /// <summary>Found somebody to merge with at the end of this drag; no slot has to throw it back.</summary>
    bool isMerging;

    public OreSlotBase? SnappedOreSlot { get; set; }

    /// <summary>Others don't merge with it.</summary>
    public bool IgnoreMerge { get; set; }

    public WorldText? OreTextField => OfMode(swordModeOreTextFieldDict);
    public Body? Rb => OfMode(swordModeRbDict);
    public Collider? Col => OfMode(swordModeColDict);
    public Renderer? BlendSkinnedMeshRenderer => OfMode(swordModeBlendSkinnedMeshRendererDict);

    static T? OfMode<T>(Dictionary<SwordModeTypes, T> looks)
        where T : class
    {
        if (
            SessionStatic.IsAxeProgressActive
            && looks.TryGetValue(SwordModeHelper.CurrentSwordMode, out var own)
        )
            return own;
        return looks.GetValueOrDefault(SwordModeTypes.Sword);
    }

    /// <summary>Shows its level. One that appears above a free slot drops into it.</summary>
    public void Build()
    {
        CheckSwordMode();
        SetText();
        CheckSlot(Entity.Position, -Entity.Up);
    }

    public void CheckSwordMode()
    {
        if (!SessionStatic.IsAxeProgressActive)
            return;
        var own = OfMode(oreMeshRootDict);
        foreach (var model in oreMeshRootDict.Values)
            model.Shown = model == own;
    }

    public void SetText() => OreTextField?.Text = isSuperOre ? "SUPER" : $"{oreLevel}";

    public void ChangeOreLevel(int newLevel) => oreLevel = newLevel;

    public void Hide() => meshRoot?.Shown = false;

    public void Show() => meshRoot?.Shown = true;

    // ---- the end of a drag ----

    /// <summary>Merges with an ore of its level below the pointer.</summary>
    public void CheckNearbyOre()
    {
        isMerging = false;
        if (PointerRay is not var (from, direction))
            return;
        Sweep(checkHalfExtends * 2, from, direction, oreLayer);
        foreach (var hit in hits)
        {
            var other = hit.Collider.Body?.Get<OreBase>();
            if (other == null || other == this || other.oreLevel != oreLevel)
                continue;
            isMerging = other.MergeOre(this);
            return;
        }
    }

    /// <summary>Goes into the slot below the pointer.</summary>
    public void CheckSlot()
    {
        if (!isMerging && PointerRay is var (from, direction))
            CheckSlot(from, direction);
    }

    /// <summary>Ends where it belongs: what was held by the finger has come loose.</summary>
    public void CheckSnap()
    {
        if (SnappedOreSlot is not { } slot)
            return;
        Rb?.Held = true;
        slot.SnapOre(false);
    }

    static (Vector3 From, Vector3 Direction)? PointerRay => World.Camera?.Ray(Pointer.Position);

    void Sweep(Vector3 size, Vector3 from, Vector3 direction, uint layers) =>
        Contacts.BoxCastAll(from, size, Quaternion.Identity, direction, Reach, layers, hits);

    // ---- merging ----

    /// <summary>
    /// Whether it agrees; the board merges them a frame later. Two of the highest level stay what they are:
    /// above it parts of the sword begin anew, and he would have paid for a worse one.
    /// </summary>
    public bool MergeOre(OreBase otherOre)
    {
        if (IgnoreMerge || isSuperOre || oreLevel >= SessionStatic.MaxSwordPartLevel)
            return false;
        ReactiveMessageHelper.Publish(new OnOresMergedREvent(this, otherOre));
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.Merge, otherOre.oreLevel + 1));
        return true;
    }

    // ---- slots ----

    public void CheckSlot(Vector3 origin, Vector3 direction)
    {
        if (FindSlot(origin, direction) is not { } slot)
        {
            if (SnappedOreSlot != null)
                ComeLoose();
            return;
        }
        bool fits = !slot.IsLocked && slot.isSuper == isSuperOre;
        if (fits && slot.CurrentOre == null)
            PlaceToSlot(slot);
        else if (fits && SnappedOreSlot == slot)
            slot.SnapOre(true);
        else
        {
            ReactiveMessageHelper.Publish(new OnOreRejectedREvent(this, slot));
            Throw();
        }
    }

    OreSlotBase? FindSlot(Vector3 origin, Vector3 direction)
    {
        Sweep(slotSweep, origin, direction, slotLayer);
        foreach (var hit in hits)
            if (VelmorObjectHelper.TryToGetObj<OreSlotBase>(hit.Entity.Id, out var slot))
                return slot;
        return null;
    }

    /// <summary>A slot that refuses it leaves it where it is.</summary>
    public void PlaceToSlot(OreSlotBase oreSlot)
    {
        if (!oreSlot.SetOre(this))
            return;
        oreSlot.SnapOre(false);
        oreSlot.OnOreEnter(this);
        Rb?.Held = true;
        SnappedOreSlot = oreSlot;
    }

    /// <summary>Throws the ore back onto the board.</summary>
    public void Throw()
    {
        ComeLoose();
        Rb?.Add(ThrowForce * Vector3.UnitZ, Push.Impulse);
        PlayFx.OreThrow(false);
    }

    void ComeLoose()
    {
        Rb?.Held = false;
        LeaveSlot();
    }

    /// <summary>The slot and the save forget it.</summary>
    public void LeaveSlot()
    {
        SnappedOreSlot?.OnOreExit(this);
        SnappedOreSlot = null;
    }
}
