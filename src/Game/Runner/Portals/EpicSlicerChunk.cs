/*
 * Builds the road of a portal level and brings the player back from it. EpicSlicerChunk builds its
 * groups on its first frame. EpicSlicerLevelEnd, at the player's first touch, hands GoBack and
 * LayDownMusic to PortalPassage, which runs them in that order once the player has shrunk.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The level behind a portal. It brings its own road.</summary>
public sealed partial class EpicSlicerChunk : Component
{
    public Entity? startPos;
    public List<ChunkGroupBase> chunkGroupList = [];

    protected override void OnFirstFrame()
    {
        foreach (var group in chunkGroupList)
            group.Build();
    }
}

/// <summary>The way back to the road.</summary>
public sealed class EpicSlicerLevelEnd : Component
{
    public Entity? getInsidePos;
    public SfxData? enterSfx;

    bool isEntered;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer())
            return;
        isEntered = true;
        enterSfx?.PlaySfx();
        PortalPassage.Enter(getInsidePos ?? Entity, GoBack, LayDownMusic);
    }

    /// <summary>
    /// The player is still tiny here, so the event carries his scale from before the shrinking.
    /// </summary>
    static void GoBack(InfiniteMainTarget mainTarget, Player player, Vector3 scale)
    {
        ReactiveMessageHelper.Publish(new OnEpicSlicerLevelEndREvent(scale));
        player.MeltedSword?.ChangeToSwordFromEpicSlicer();
        player.CloneSword?.ChangeToSwordFromEpicSlicer();
    }

    static void LayDownMusic(InfiniteMainTarget mainTarget, Player player)
    {
        // This end holds no weapon type of its own; the main target tells whether there is music
        // to undo.
        if (mainTarget.CurrentEpicSlicer != EpicSlicerType.Music)
            return;
        mainTarget.CurrentBonusSpeed = 0;
        player.ShowCloneHand();
        player.Hand?.ExitHandAnimationFromMusic();
    }
}
