using Ashbrand.Content.Looks;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Run;

/// <summary>The views of the run, one for each camera state.</summary>
static class RunViews
{
    const float Field = 47.5f;

    /// <summary>
    /// The places of the eye and of what it looks at, relative to what the view follows.
    /// </summary>
    readonly record struct View(Vector3 Eye, Vector3 Aim, float Field = RunViews.Field);

    static readonly View road = new(new(0, 5.9f, -5), new(0, .72f, 9.2f));
    static readonly View boss = new(new(0, 5.4f, -6.9f), new(0, 3.55f, 8.7f));
    static readonly View corridor = new(new(0, 7.3f, -6.2f), new(0, 2.75f, 7.9f));

    /// <summary>The view of an arrow or a prize, with the number beside it.</summary>
    static readonly View score = new(new(1.2f, 5.6f, -8.5f), new(1.2f, 1.2f, 1.5f));
    static readonly View tower = new(new(0, 1.2f, -17), new(0, 8, 0));
    static readonly View towerScore = new(new(0, -3, -15), new(0, 2, 0));

    static View Of(VelmorCameraState state) =>
        state switch
        {
            VelmorCameraState.Game or VelmorCameraState.Battle => boss,
            VelmorCameraState.Bonus => new(new(0, 6.3f, -5.4f), new(0, 1.2f, 6.4f)),
            VelmorCameraState.VerticalRotation => new(new(0, 5.4f, -6.8f), new(0, 1.9f, 7)),
            VelmorCameraState.Sharpener => new(new(.62f, 6.7f, -7.4f), new(.5f, 1.9f, 6.1f)),
            VelmorCameraState.Finish => new(default, default, StoreRoom.Field),
            VelmorCameraState.HighScore_1 => tower,
            VelmorCameraState.HighScore_2 or VelmorCameraState.HighScore_3 => towerScore,
            VelmorCameraState.Horizontal_HighScore_1 or VelmorCameraState.Horizontal_HighScore_2 =>
                corridor,
            VelmorCameraState.Horizontal_HighScore_3 => score,
            _ => road,
        };

    public static StateDrivenCameraManager Build() =>
        StateViews.Build(
            (state, shot) =>
            {
                (shot.Offset, shot.LookOffset, shot.FieldOfView) = Of(state);
                shot.Entity.LocalPosition = shot.Offset;
                // Stands where the store puts it.
                shot.Free = state == VelmorCameraState.Finish;
            }
        );
}
