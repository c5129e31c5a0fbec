/*
 * Opens state of the player, the hand, the heat and the followers to callers, and lets somebody
 * else feed touches to the swerve controller. A touch runs through `StartTouch`, `PerformingTouch`
 * while it moves, and `EndTouch`, which hand over to the controller's own steps. All three do
 * nothing while the loading screen is up.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

public sealed partial class BoneData
{
    public bool HaveTransform() => target.IsAlive();
}

public sealed partial class FollowList<T>
{
    /// <summary>The list without the changes that are still waiting.</summary>
    public List<T> PureCurrentList => current;

    public T? GetRandomItem() => CurrentList.Count == 0 ? default : current.VlRandomItem();
}

public sealed partial class HeatManager
{
    public void SetHeat(int count) => currentHeat = count;
}

public sealed partial class HorizontalSwerveInputController : IInputController
{
    public float XBound
    {
        get => xBound;
        set => xBound = value;
    }

    public bool TouchStarted { get; set; }

    // ---- touches that somebody else reads ----

    public void StartTouch(TouchEventArgs args)
    {
        if (LoadingStateHandler.InLoadingScreen || IsDeaf(args.Position))
            return;
        // Asked only when a touch starts; `PerformingTouch` doesn't ask it, so a drag that began
        // on the road may pass over the interface.
        if (IsForInterface(args.Position))
            return;
        Begin(args.Position);
        Perform();
    }

    public void PerformingTouch(TouchEventArgs args)
    {
        if (LoadingStateHandler.InLoadingScreen || IsDeaf(args.Position))
            return;
        Perform();
        Move(args.Position, Clock.Delta);
    }

    public void EndTouch(TouchEventArgs args)
    {
        // The position isn't asked here, so a finger lifted over a deaf spot still ends its touch.
        if (LoadingStateHandler.InLoadingScreen)
            return;
        // `LetGo` is left out before the controller is initialized, but `End` runs either way.
        if (isInitialized)
            LetGo();
        End();
    }
}

public sealed partial class InfiniteMainTarget
{
    public void CalculateForHorizontalHighScoreSegmentMovement() => finales.RideCorridor();
}

public sealed partial class Player
{
    public void RemoveSwordPart(SwordPartsType type) =>
        partLevels.RemoveAll(part => part.Type == type);
}

public sealed partial class PlayerHand
{
    public bool PatternCutActive => poses.PatternCutActive;
    public bool VerticalRotationActive => poses.VerticalRotationActive;
    public bool SharpenerActive => poses.SharpenerActive;
    public Entity? SwordSpawnRoot => swordSpawnRoot;
    public Animator? HandAnimator => handAnimator;

    public void PlayIdle()
    {
        // With `useSwerveSlice` the animator gets no trigger from here.
        if (!useSwerveSlice)
            handAnimator?.Trigger("Idle");
    }

    public void StopSwingLoop() => SetSwinging(false);

    public void OpenPatternCut() => poses.OpenPatternCut();

    public void OpenPatternCutForBonus() => poses.OpenPatternCutForBonus();

    public void ClosePattenCut() => poses.ClosePattenCut();

    public void OpenSharpener() => poses.OpenSharpener();

    public void CloseSharpener() => poses.CloseSharpener();
}

public partial record struct TransformData
{
    /// <summary>
    /// Takes local values, so they hold relative to the parent; under another parent the same data
    /// means another place.
    /// </summary>
    public static TransformData Of(Entity entity) =>
        new(entity.LocalPosition, entity.LocalAngles, entity.LocalScale);
}
