/*
 * Slides the player through a half pipe with the finger held to one side, and watches the height
 * of his model. It must rise above .4 in the pipe, change only in small steps, and be back at
 * zero, without tilt, on the flat road behind.
 */
using Ashbrand.Content.GunRun;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.GunRun;

public class HalfPipeTests
{
    /// <summary>From the ramp over the pipe onto the flat road behind it, with the finger at the side.</summary>
    [Fact]
    public void ThePlayerSlidesUpItsSideAndNeverJerks()
    {
        const float Behind = 60;
        Loop.Reset();
        SavedGame.BeginGun(1);
        GameContent.Register();
        // The level must be set before the scene is loaded, which builds its road from it.
        GunLevels.Use(new(1, "UVP", Gate: 1, Unit: 1));
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        Play(1);
        foreach (float x in new[] { 540, 560, 900 })
        {
            Pointer.Feed(0, new Vector2(x, 500), true);
            Frames(2);
        }
        var player = PlayerManager.Instance!;
        var ball = player.model!;
        var (highest, height) = (0f, 0f);
        PlayUntil(
            () =>
            {
                // Compares with the height at the previous call, so a jump of more than about .03
                // fails at once.
                Assert.Equal(height, ball.LocalPosition.Y, .03f);
                height = ball.LocalPosition.Y;
                highest = MathF.Max(highest, height);
                return player.CurrentDistance > Behind;
            },
            seconds: 15
        );
        // PlayUntil may also end by its 15 seconds, so the distance is checked again.
        Assert.True(player.CurrentDistance > Behind && highest > .4f);
        Assert.Equal(0, height, .01f);
        Assert.Equal(0, ball.LocalAngles.Z, .1f);
    }
}
