using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Lines of a level, in the order in which their things appear.</summary>
public sealed class ShooterLevelSliceTargetSaveContainer
{
    public List<string> ValueList = [];
}

/// <summary>
/// Puts the things of a level onto its road from their lines: one target a frame, since many at once would
/// hold the picture up. A line that can't be read is left out.
/// </summary>
public sealed class ShooterLevelOptimizer : Component
{
    const float SecondsBetweenTargets = .01f;

    /// <summary>The parent of each group of lines.</summary>
    public SerializedDictionary<
        Entity,
        ShooterLevelSliceTargetSaveContainer
    > sliceTargetDataToParentDict = [];

    protected override void OnSwitchedOn() => Run(CreateSliceTargets(0));

    IEnumerator<Wait?> CreateSliceTargets(float delay)
    {
        yield return Wait.Seconds(delay);
        foreach (var (parent, lines) in sliceTargetDataToParentDict)
        foreach (string line in lines.ValueList)
            if (line != "" && Create(line, parent))
                yield return Wait.Seconds(SecondsBetweenTargets);
    }

    /// <summary>True for a target.</summary>
    static bool Create(string line, Entity parent)
    {
        if (!ShooterSliceTargetLevelData.TryGetValues(line, out var data))
        {
            Log.Warning($"The level has a line that can't be read: {line}");
            return false;
        }
        if (ResourceUtility.GetObjectInTheResource(data.ResourcePath) is not Entity template)
        {
            Log.Warning($"The level asks for \"{data.ResourcePath}\", which there isn't.");
            return false;
        }
        var copy = template.Copy(parent);
        copy.LocalPosition = data.Transform.Position;
        copy.LocalAngles = data.Transform.Euler;
        copy.LocalScale = data.Transform.Scale;
        if (!data.Spawn.IsSliceTarget)
            return false;
        copy.Get<SliceTargetBase>()?.SetValues(data.Spawn);
        return true;
    }
}
