using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// What the tutorial does with ores and slots: only what it points at is bright and can be moved.
/// </summary>
public static class TutorialBoard
{
    public const string Highlight = "TutorialHighlight";
    public const string Draggable = "Draggable";

    /// <summary>In no slot.</summary>
    public static bool IsFree(this OreBase ore) => ore.SnappedOreSlot == null;

    /// <summary>It can be dragged, and others merge with it.</summary>
    public static void Unlock(this OreBase ore) => SetLocked(ore, false);

    public static void Lock(this OreBase ore) => SetLocked(ore, true);

    static void SetLocked(OreBase ore, bool isLocked)
    {
        ore.Get<DraggableItemExample>()?.SetDraggableActive(!isLocked);
        ore.IgnoreMerge = isLocked;
    }

    /// <summary>The finger finds only what lies on its own layer.</summary>
    public static bool IsReachable(this OreBase ore) =>
        ore.Col?.Entity.Layer == Layers.Of(Draggable);

    public static void SetReachable(this OreBase ore, bool isReachable) =>
        ore.Col?.Entity.Layer = isReachable ? Layers.Of(Draggable) : Layers.Default;

    /// <summary>Stays bright while the rest of the scene is dark.</summary>
    public static void SetBright(this OreBase? ore, bool isBright)
    {
        if (!ore.IsAlive())
            return;
        SetBright(ore.Entity, isBright);
        ore.highlightRoot?.Shown = isBright;
    }

    public static void SetBright(this OreSlotBase? slot, bool isBright)
    {
        if (slot.IsAlive())
            SetBright(slot.Entity, isBright);
    }

    static void SetBright(Entity thing, bool isBright)
    {
        int layer = isBright ? Layers.Of(Highlight) : Layers.Default;
        foreach (var model in thing.AllBelow<Renderer>(hidden: true))
            model.Entity.Layer = layer;
        foreach (var text in thing.AllBelow<WorldText>(hidden: true))
            text.Entity.Layer = layer;
    }

    /// <summary>What is done stays in its slot.</summary>
    public static void Settle(this OreSlotBase slot)
    {
        if (slot.CurrentOre is not { } ore)
            return;
        ore.Col?.On = false;
        slot.finishedRoot?.Shown = true;
    }
}
