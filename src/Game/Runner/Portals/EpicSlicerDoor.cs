/*
 * Offers a portal into a level that is copied when the door is created. Touching a threshold calls
 * ClosePortal, while going through the door runs OnDoorTriggered, which hands GoInside and
 * TakeUpMusic to PortalPassage. GoInside runs once the player has shrunk and sends him to the
 * level; TakeUpMusic follows before he runs again. EpicSlicerLevelEnd later takes back the weapon
 * and the bonus speed.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>A portal into a short level with a mighty weapon. Who runs past closes it.</summary>
public sealed partial class EpicSlicerDoor : DoorBase
{
    const float CloseSeconds = .3f;
    const float MusicBonusSpeed = 8;

    public EpicSlicerType epicSlicerType;
    public EpicSlicerChunk? epicSlicerLevel;
    public Entity? spawnRoot;

    /// <summary>Where the player vanishes.</summary>
    public Entity? getInsidePos;

    /// <summary>Hidden once the player is through.</summary>
    public Entity? portalDoor;

    /// <summary>Its first blend shape closes the portal.</summary>
    public Renderer? portalRenderer;
    public EpicSlicerDoorThreshold? doorThresholdRight;
    public EpicSlicerDoorThreshold? doorThresholdLeft;
    public Collider? doorCollider;
    public SfxData? enterSfx;
    public EpicSlicerSkyboxCatalog? skyboxCatalog;

    EpicSlicerChunk? level;

    protected override void OnCreated()
    {
        SetTitle(epicSlicerType.ToString());
        if (epicSlicerLevel != null)
        {
            // Copied now and not on entry, so that its groups can be built before the player
            // comes. The zeroed pose lays it exactly on its parent.
            level = epicSlicerLevel.Copy(spawnRoot ?? Entity);
            level.Entity.LocalPosition = Vector3.Zero;
            level.Entity.LocalRotation = Quaternion.Identity;
        }
        doorThresholdRight?.OnThresholdEntered.Add(ClosePortal);
        doorThresholdLeft?.OnThresholdEntered.Add(ClosePortal);
    }

    public void ClosePortal()
    {
        // The collider goes off before the tween starts, so the door takes no contact during the
        // .3 seconds in which the shape moves from 0 to 100.
        doorCollider?.On = false;
        if (portalRenderer is { } portal)
            Tween.Value(0, 100, CloseSeconds, weight => portal.SetWeight(0, weight));
        HideThresholds();
    }

    void HideThresholds()
    {
        doorThresholdRight?.Entity.Shown = false;
        doorThresholdLeft?.Entity.Shown = false;
    }

    protected override void OnDoorTriggered(in Contact contact)
    {
        enterSfx?.PlaySfx();
        HideThresholds();
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.PortalEnter, 1));
        PortalPassage.Enter(getInsidePos ?? Entity, GoInside, TakeUpMusic);
    }

    void GoInside(InfiniteMainTarget mainTarget, Player player, Vector3 scale)
    {
        // Goes out before the teleport: on it InfiniteWall stops removing stretches and RoadLooper
        // stops moving pieces. The teleport aims at the level's startPos, else at spawnRoot, else
        // at the door, and carries the old scale because the rig has shrunk to .1 by now.
        ReactiveMessageHelper.Publish(new OnEpicSlicerLevelEnterREvent());
        ReactiveMessageHelper.Publish(
            new TeleportPlayerREvent(
                (level?.startPos ?? spawnRoot ?? Entity).Position,
                (getInsidePos ?? Entity).Position,
                scale,
                skyboxCatalog?.SkyOf(epicSlicerType),
                epicSlicerType
            )
        );
        player.MeltedSword?.ChangeToEpicSlicerFromSword(epicSlicerType);
        player.CloneSword?.ChangeToEpicSlicerFromSword(epicSlicerType);
        portalDoor?.Shown = false;
    }

    /// <summary>The instrument wants both hands and a faster road.</summary>
    void TakeUpMusic(InfiniteMainTarget mainTarget, Player player)
    {
        if (epicSlicerType != EpicSlicerType.Music)
            return;
        // Stays until EpicSlicerLevelEnd sets it back to 0.
        mainTarget.CurrentBonusSpeed = MusicBonusSpeed;
        player.HideCloneHand();
        player.Hand?.EnterHandAnimationForMusic();
    }
}

/// <summary>Stands beside a portal.</summary>
public sealed class EpicSlicerDoorThreshold : Component
{
    public Listeners OnThresholdEntered = new();

    bool isEntered;

    protected override void OnSensorBegan(in Contact contact)
    {
        if (isEntered || !contact.IsPlayer())
            return;
        // Set before raising, so that a threshold raises only once, however often the player
        // touches it.
        isEntered = true;
        OnThresholdEntered.Raise();
    }
}
