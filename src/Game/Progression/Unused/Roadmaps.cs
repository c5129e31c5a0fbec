/*
 * Opens fields of roadmap points and items to other classes and lets a slider be set without an
 * argument.
 */
namespace Ashbrand.Game.Progression;

public sealed partial class LevelRoadMapPointContainer
{
    public float ZPos => zPos;
}

public sealed partial class LevelRoadmapSlider
{
    /// <summary>
    /// Calls the overload with a parameter, not itself.
    /// </summary>
    public void SetSlider() => SetSlider(fromToPoint.Y);
}

public sealed partial class RoadmapItem3D
{
    public int MilestoneLevel => milestoneLevel;
    public Entity? ItemRoot => itemRoot;
    public string Id => id;
    public WorldText? MilestoneText => milestoneText;

    public void SetID(string name) => id = name;

    public void SetMilestoneLevel(int level) => milestoneLevel = level;
}
