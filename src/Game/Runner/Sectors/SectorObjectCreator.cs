using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>Lines of the level text.</summary>
public sealed class SectorObjectContainer
{
    public List<string> ValueList = [];
}

/// <summary>
/// Creates what the level text puts on a stretch. Targets come one at a time, so that a stretch full
/// of them never stops a frame.
/// </summary>
public sealed partial class SectorObjectCreator : Component
{
    const float SecondsBetweenTargets = .01f;
    const float GrowSeconds = .25f;
    static readonly string errorTitle =
        $"<color=#{DebugHelpers.GetColor(new Colour(1, 0, 0))}> VELMOR ERROR: </color> ";

    public bool canGeneration = true;

    /// <summary>The lines by the entity that their things will stand under.</summary>
    public SerializedDictionary<Entity, SectorObjectContainer> sliceTargetDataToParentDict = [];

    public void Initialize(float delay)
    {
        if (canGeneration)
            Run(CreateSliceTargets(delay));
    }

    /// <summary>For a stretch that is in sight when the picture lights up: everything stands there already.</summary>
    public void CreateAtOnce()
    {
        if (!canGeneration)
            return;
        foreach (var (parent, container) in sliceTargetDataToParentDict)
        foreach (string line in container.ValueList)
            if (line != "")
                CreatesTarget(parent, line, grows: false);
    }

    public IEnumerator<Wait?> CreateSliceTargets(float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        foreach (var (parent, container) in sliceTargetDataToParentDict)
        foreach (string line in container.ValueList)
            if (line != "" && CreatesTarget(parent, line, grows: true))
                yield return Wait.Seconds(SecondsBetweenTargets);
    }

    /// <summary>
    /// What was made while the stretch was hidden grows out of the road; it would pop into the picture.
    /// </summary>
    public void GrowThings()
    {
        foreach (var parent in sliceTargetDataToParentDict.Keys)
        foreach (var thing in parent.Children)
            Grow(thing);
    }

    static void Grow(Entity thing)
    {
        var size = thing.LocalScale;
        thing.LocalScale = Vector3.Zero;
        Tween.Scale(thing, size, GrowSeconds).With(Ease.OutBack);
    }

    /// <summary>False for a prop, and for a line that makes no sense.</summary>
    static bool CreatesTarget(Entity parent, string line, bool grows)
    {
        if (
            !SectorObjectData.TryGetValues(line, out var template, out var place, out var spawnData)
        )
        {
            Log.Error($"{errorTitle}{line} :Bu codelu obje getirilemedi ");
            return false;
        }
        if (template is not Entity entityTemplate)
        {
            Log.Error($"{errorTitle}We have a cast problem in the create slice targt");
            return false;
        }
        var made = entityTemplate.Copy(parent);
        made.LocalPosition = place.Position;
        made.LocalAngles = place.Euler;
        if (grows && parent.ShownInTree)
            Grow(made);
        if (!spawnData.IsSliceTarget)
            return false;
        made.Get<SliceTargetBase>()?.SetSpawnData(spawnData);
        return true;
    }
}
