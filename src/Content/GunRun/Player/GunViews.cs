using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.GunRun;

/// <summary>The views of the gun run. All follow the player and keep their direction.</summary>
static class GunViews
{
    /// <summary>From the player, and so many degrees wide.</summary>
    readonly record struct View(Vector3 Eye, Vector3 Aim, float Field = 46);

    static readonly View road = new(new(0, 8.3f, -8.6f), new(0, 2, 6.95f));

    /// <summary>The finale is fast, so one sees further ahead.</summary>
    static readonly View finale = new(new(0, 7.6f, -9), new(0, 1.9f, 7.4f), 50);
    static readonly View jump = new(new(0, 9.6f, -10.4f), new(0, 2.4f, 7.5f), 48);
    static readonly View podium = new(new(0, 5, -14.5f), new(0, .6f, 1), 42);

    static View Of(VelmorCameraState state) =>
        state switch
        {
            VelmorCameraState.Bonus => finale,
            VelmorCameraState.Special1 => jump,
            VelmorCameraState.Special2 => podium,
            _ => road,
        };

    public static StateDrivenCameraManager Build() =>
        StateViews.Build(
            (state, shot) =>
            {
                (shot.Offset, var aim, shot.FieldOfView) = Of(state);
                shot.Entity.LocalPosition = shot.Offset;
                shot.Entity.LookAt(aim);
            }
        );
}
