using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Draws the player into a point and lets him go on somewhere else.</summary>
static class PortalPassage
{
    const float Seconds = .5f;
    const float SmallestSize = .1f;

    /// <summary>
    /// `whenInside` gets the scale that the player had; whoever moves the player gives it back.
    /// `whenOut` comes when everything is in its place again.
    /// </summary>
    public static void Enter(
        Entity inside,
        Action<InfiniteMainTarget, Player, Vector3> whenInside,
        Action<InfiniteMainTarget, Player>? whenOut = null
    )
    {
        if (
            Singleton.Get<Player>() is not { IsBroken: false } player
            || Singleton.Get<InfiniteMainTarget>() is not { } mainTarget
            || mainTarget.PlayerSwerveController?.TargetTransform is not { } rig
        )
            return;
        player.StopPlayer();
        player.ProtectSwords(true);
        MoveBones(player, false);
        var (scale, place) = (rig.LocalScale, rig.LocalPosition);
        Tween.Move(rig, inside.Position, Seconds);
        Tween
            .Scale(rig, SmallestSize, Seconds)
            .WhenDone(() =>
            {
                RunCameras.SetBlend(0);
                whenInside(mainTarget, player, scale);
                rig.LocalPosition = place with { X = rig.LocalPosition.X };
                MoveBones(player, true);
                whenOut?.Invoke(mainTarget, player);
                player.ProtectSwords(false);
                player.StartPlayer();
            });
    }

    /// <summary>
    /// The bones rest while the player shrinks and jumps: they would fling about.
    /// </summary>
    static void MoveBones(Player player, bool isOn)
    {
        player.Hand?.mainBones?.On = isOn;
        player.ClonePlayerHand?.mainBones?.On = isOn;
    }
}
