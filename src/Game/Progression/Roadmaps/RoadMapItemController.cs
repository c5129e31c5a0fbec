using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>The milestones of one weapon, in their order. An ore of the milestone's level opens it.</summary>
public sealed class RoadMapItemController : Component
{
    /// <summary>At least one.</summary>
    public List<RoadmapItem3D> roadmapItemList = [];

    public IReadOnlyList<RoadmapItem3D> RoadmapItemList => roadmapItemList;

    public void Initialize(bool isAxe)
    {
        var saved = Records.Ore;
        var owned =
            !SessionStatic.EnableAxeProgress ? saved.ActiveTotalEarnedOreSlotsByLevelList
            : isAxe ? saved.TotalEarnedOreSlotsByLevelListAxe
            : saved.TotalEarnedOreSlotsByLevelList;
        int highest = owned.Count > 0 ? owned.Max() : 1;
        bool isOpen = !isAxe || Records.Upgrade.ForgeLevel >= SwordRemote.AxeUnlockForgeLevel;
        foreach (var item in roadmapItemList)
            if (isOpen && highest >= item.milestoneLevel)
                item.Unlock();
            else
                item.Lock();
    }
}

/// <summary>A weapon as its parts will look from one milestone on.</summary>
public sealed partial class RoadmapItem3D : Component
{
    public string id = "";

    /// <summary>Of the ore that opens it.</summary>
    public int milestoneLevel;

    /// <summary>All renderers below it show the weapon.</summary>
    public Entity? itemRoot;

    /// <summary>Makes a silhouette of a locked one.</summary>
    public Material? lockMaterial;
    public WorldText? milestoneText;
    public Listeners onLockedEvent = new();
    public Listeners onUnlockedEvent = new();
    public List<SwordPartBase> swordPartBaseList = [];

    protected override void OnFirstFrame() => SetMilestoneText();

    public void SetMilestoneText() => milestoneText?.Text = Numbers.Text(milestoneLevel);

    public void Lock()
    {
        if (lockMaterial is { } look && itemRoot is { } root)
            root.WearAll(look);
        onLockedEvent.Raise();
    }

    public void Unlock()
    {
        foreach (var part in swordPartBaseList)
        {
            part.CheckElemental(-1);
            part.CheckImplant(-1);
        }
        onUnlockedEvent.Raise();
    }
}
