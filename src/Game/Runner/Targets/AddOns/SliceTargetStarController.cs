/*
 * Asks the manager in the first frame for the star level of the target's kind, and then listens
 * for changes of it. The level serves as an index into `starPatternList`, and a hit hides all
 * pictures.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>Shows on a target how many stars its kind has, until it is hit.</summary>
public sealed class SliceTargetStarController : SliceTargetHealthChecker
{
    const int None = -1;

    /// <summary>Pictures of one star, two stars and three stars.</summary>
    public List<Entity> starPatternList = [];

    SliceTargetManager? kinds;

    protected override void OnFirstFrame()
    {
        kinds = Singleton.Get<SliceTargetManager>();
        if (sliceTarget == null || kinds == null)
        {
            ChangeStar(None);
            return;
        }
        ChangeStar(kinds.GetMyStarLevel(sliceTarget.myID));
        kinds.OnChangeStarLevel.Add(ChangeStar);
    }

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        kinds?.OnChangeStarLevel.Remove(ChangeStar);
    }

    public void ChangeStar(int target)
    {
        // On a target that can carry money the pictures are left as they are.
        if (sliceTarget is { canAddMoney: true })
            return;
        // With three pictures, level 0 shows the first and level 5 the last; `None` matches no
        // index and hides them all.
        int shown = Math.Min(target, starPatternList.Count - 1);
        for (int i = 0; i < starPatternList.Count; i++)
            starPatternList[i].Shown = i == shown;
    }

    public void ChangeStar(string id, int starLevel)
    {
        // Changes of other kinds are passed over.
        if (sliceTarget != null && id == sliceTarget.myID)
            ChangeStar(starLevel);
    }

    protected override void OnSwordHit()
    {
        foreach (var pattern in starPatternList)
            pattern.Shown = false;
    }
}
