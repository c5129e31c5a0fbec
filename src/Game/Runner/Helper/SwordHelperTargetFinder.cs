/*
 * Gathers the targets that enter the detector's trigger and drops them once they leave or are
 * removed. On request, GetObjectPosition takes those ahead in Z, lets Consider put them into five
 * places by distance, and returns the position of the one with the least sideways offset in X.
 * SwordHelperController asks at short intervals and hands a found position on to the turret.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// Chooses what the cannon aims at: of a few targets ahead, the one that is most nearly straight
/// ahead.
/// </summary>
public sealed class SwordHelperTargetFinder : BaseDetector<SwordHelperTarget>
{
    const int CandidateCount = 5;

    /// <summary>Distances count from here.</summary>
    public Entity? objOrigin;

    readonly FollowList<SwordHelperTarget> targets = new();
    readonly TransformToFloat[] candidates = new TransformToFloat[CandidateCount];

    protected override void OnSwitchedOn()
    {
        TriggerEnter ??= new();
        TriggerExit ??= new();
        TriggerEnter.Add(TargetEnter);
        TriggerExit.Add(TargetExit);
        // The event belongs to the type, not to an instance, so OnSwitchedOff has to take this off
        // again or the finder would still be called.
        VelmorObjectHelper.OnRemoveObject += VelmorObjectHelperRemoveObject;
    }

    protected override void OnSwitchedOff()
    {
        TriggerEnter?.Remove(TargetEnter);
        TriggerExit?.Remove(TargetExit);
        VelmorObjectHelper.OnRemoveObject -= VelmorObjectHelperRemoveObject;
    }

    public void TargetEnter(SwordHelperTarget target) => targets.AddObject(target);

    public void TargetExit(SwordHelperTarget target) => targets.RemoveObject(target);

    /// <summary>Something that is hidden or removed inside never leaves.</summary>
    public void VelmorObjectHelperRemoveObject(Type type, int id)
    {
        if (
            type == typeof(SwordHelperTarget)
            && VelmorObjectHelper.TryToGetObj<SwordHelperTarget>(id, out var target)
        )
            targets.RemoveObject(target);
    }

    public Vector3 GetObjectPosition(out bool haveTarget)
    {
        haveTarget = false;
        // The array is reused, so the last search is wiped first; infinity lets any finite
        // distance take a place.
        ClearNearestList();
        var origin = (objOrigin ?? Entity).Position;
        foreach (var target in targets.CurrentList)
            if (target.IsAlive() && target.Entity.Position.Z > origin.Z)
                Consider(target.Entity, Vector3.Distance(origin, target.Entity.Position));

        var answer = origin + Vector3.UnitZ;
        float best = float.PositiveInfinity;
        foreach (var candidate in candidates)
        {
            if (!candidate.Target.IsAlive())
                continue;
            var place = candidate.Target.Position;
            float aside = MathF.Abs(place.X - origin.X);
            // With one target 2 to the left and another 1.5 to the right, the second wins; on a
            // tie the earlier place stays.
            if (aside >= best)
                continue;
            haveTarget = true;
            best = aside;
            answer = place;
        }
        return answer;
    }

    /// <summary>Takes the first place held by something farther away, and drops that.</summary>
    void Consider(Entity target, float distance)
    {
        // With 4 and 9 in the first two places, a 6 passes the 4 and replaces the 9, which isn't
        // tried elsewhere.
        for (int i = 0; i < candidates.Length; i++)
        {
            if (candidates[i].Value <= distance)
                continue;
            candidates[i] = new TransformToFloat(target, distance);
            return;
        }
    }

    public void ClearNearestList() =>
        Array.Fill(candidates, new TransformToFloat(null, float.PositiveInfinity));

    readonly record struct TransformToFloat(Entity? Target, float Value);
}
