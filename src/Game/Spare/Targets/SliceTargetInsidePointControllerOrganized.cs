using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>What appears when one of several targets falls.</summary>
public sealed class SliceTargetToPoints
{
    /// <summary>The landing places that it uses.</summary>
    public int phaseIndex;
    public SliceTargetBase? sliceTarget;
    public List<Entity> toPointList = [];

    /// <summary>Off while things jump.</summary>
    public List<Collider> colliderList = [];
}

/// <summary>Landing places, each for one thing.</summary>
public sealed class InsidePointPhase
{
    public List<Entity> pointList = [];
}

/// <summary>
/// Hidden things that jump to prepared places, each group when its target falls.
/// Nobody calls it.
/// </summary>
public sealed class SliceTargetInsidePointControllerOrganized : Component
{
    const float WayWithoutPlace = 3;

    public List<SliceTargetToPoints> sliceTargetToPointsList = [];
    public List<InsidePointPhase> phaseList = [];

    /// <summary>Of one jump.</summary>
    public float duration;
    public int numJump = 1;
    public float jumpPower = 1.1f;

    protected override void OnCreated()
    {
        foreach (var entry in sliceTargetToPointsList)
        {
            foreach (var thing in entry.toPointList)
                thing.Shown = false;
            entry.sliceTarget?.onKilledEvent.Add(() => Release(entry));
        }
    }

    void Release(SliceTargetToPoints entry)
    {
        foreach (var thing in entry.toPointList)
        {
            if (!thing.IsAlive())
                continue;
            thing.Shown = true;
            Switch(entry.colliderList, false);
            ItemJump.To(
                thing,
                PlaceFor(thing, entry.phaseIndex),
                jumpPower,
                numJump,
                duration,
                () => Switch(entry.colliderList, true)
            );
        }
    }

    Vector3 PlaceFor(Entity thing, int phase)
    {
        if (phase >= 0 && phase < phaseList.Count && phaseList[phase].pointList.Count > 0)
            return phaseList[phase].pointList.VlRandomItemRemove().Position;
        var position = thing.Position;
        return new Vector3(FarSide.Of(position.X), position.Y, position.Z + WayWithoutPlace);
    }

    static void Switch(List<Collider> colliders, bool isOn)
    {
        foreach (var collider in colliders)
            if (collider.IsAlive())
                collider.On = isOn;
    }
}
