/*
 * Drives steering, swipes and touch events with simulated fingers, and checks the shape of the
 * lane. Touch merely feeds a pointer position; the controllers see it in the next frame, so Press
 * and Drag both end with one. Steering builds the controller that the steering tests share, with a
 * hand below a runner whose local place and angle they read. The swipe test passes its touches
 * straight to the controller, while the InputManager tests collect what its events tell.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using static Ashbrand.Game.Tests.Presentation.Stage;

namespace Ashbrand.Game.Tests.Presentation;

public class SwerveTests
{
    /// <summary>0.005 metres for a unit of the screen, 2 metres to each side.</summary>
    static HorizontalSwerveInputController Steering(bool leans = false)
    {
        var hand = Entity.New("Hand", Entity.New("Runner"));
        return Entity
            .New("Steering")
            .Add<HorizontalSwerveInputController>(swerve =>
            {
                swerve.swerveSettings = new HorizontalSwerveSettings { minDistanceToMove = .005f };
                // A factor of 0 takes the curve out of the lane, so the height can be checked as a
                // plain .1.
                swerve.cartesianGetter = new CartesianGetter { multiplierFactor = 0 };
                swerve.targetTransform = hand;
                swerve.xBound = 2;
                swerve.rotateObject = leans;
            });
    }

    static void Press(float x)
    {
        // Lets a finger lifted just before be noticed first; without this frame the lift and the
        // new touch would fall together and no new touch would begin.
        Frames(1);
        Touch(x, 500);
        Frames(1);
    }

    static void Drag(float x)
    {
        Touch(x, 500);
        Frames(1);
    }

    [Fact]
    public void TheHandFollowsInTheSameFrameAndStopsAtItsBound()
    {
        Loop.Reset();
        var swerve = Steering();
        var hand = swerve.TargetTransform!;
        Press(500);

        // 100 units times .005 give .5 for CurrentPos, while the hand stands on whole steps: 12
        // times .04 is .48.
        Drag(600);
        Assert.Equal(.5f, swerve.CurrentPos.X, 4);
        // Steps of 0.04 on a flat lane, a tenth above it.
        Assert.Equal(.48f, hand.LocalPosition.X, 3);
        Assert.Equal(.1f, hand.LocalPosition.Y, 4);

        // Ways below 2 units add up.
        Drag(601.5f);
        Assert.Equal(.5f, swerve.CurrentPos.X, 4);
        // Counted from 600, the last place that moved anything: 3 units times .005 add .015. Had
        // 601.5 become the new start, both ways of 1.5 would be lost.
        Drag(603);
        Assert.Equal(.515f, swerve.CurrentPos.X, 4);

        // 477 units would add 2.385 and lead to 2.9, which is cut to 2. The excess is forgotten,
        // so 20 units back move the hand at once, by .1 to 1.9.
        Drag(1080);
        Assert.Equal(2, swerve.CurrentPos.X, 4);
        Drag(1060);
        Assert.Equal(1.9f, swerve.CurrentPos.X, 4);
    }

    /// <summary>Nobody could steer with it.</summary>
    [Theory]
    [InlineData("IS_min_distance_to_move", "0")]
    [InlineData("IS_min_distance_to_move", "-1")]
    [InlineData("IS_min_distance_to_move", "40")]
    [InlineData("IS_min_swerve_delta", "5000")]
    [InlineData("IS_min_swerve_delta", "NaN")]
    public void NoValueFromAfarTakesTheSteeringAway(string key, string value)
    {
        Loop.Reset();
        Remote.Set(key, value);
        var swerve = Steering();
        Press(500);
        Drag(600);
        // The same .5 as without a remote value: zero, negative, far too large and NaN settings
        // all leave the steering as it was.
        Assert.Equal(.5f, swerve.CurrentPos.X, 4);
    }

    [Fact]
    public void ItLeansIntoTheWayAndComesBackToExactlyStraight()
    {
        Loop.Reset();
        var swerve = Steering(leans: true);
        var hand = swerve.TargetTransform!;
        Press(300);
        for (int i = 1; i <= 5; i++)
            Drag(300 + 40 * i);
        Assert.InRange(hand.LocalAngles.Y, 8, 30);

        // Switched off in the middle, the hand still comes to rest.
        Touch(500, 500, down: false);
        Frames(2);
        // Makes sure that some lean is left when On goes off; otherwise the 0 at the end would
        // prove nothing.
        Assert.NotEqual(0, hand.LocalAngles.Y);
        swerve.On = false;
        Play(1);
        // Compared without a tolerance, so easing that merely comes close to 0 fails.
        Assert.Equal(0, hand.LocalAngles.Y);
    }

    [Fact]
    public void TheStoreTakesTheFingerAndEveryOtherStateGivesItBack()
    {
        Loop.Reset();
        var state = Manager<GameStateHandler>();
        var swerve = Steering();
        Press(500);
        state.ChangeGameState(GameState.Store);
        Drag(700);
        Assert.Equal(0, swerve.CurrentPos.X);

        Say(new PlayerStoppedREvent());
        state.ChangeGameState(GameState.InGame);
        Frames(2);
        // Measured from 700, where the finger was left in the store: 100 units give .5. Counting
        // the way made there as well would give 1.5.
        Drag(800);
        Assert.Equal(.5f, swerve.CurrentPos.X, 4);
    }

    [Fact]
    public void AFingerThatIsHeldLeavesNoGarbage()
    {
        Loop.Reset();
        var swerve = Steering(leans: true);
        Press(500);
        Drag(600);
        // Warms up before the measurement, so that what is allocated once on first use is not
        // counted.
        Frames(60);
        long garbage = Garbage.Of(() =>
        {
            swerve.DisableInput = false;
            Frames(60);
            swerve.DisableInput = true;
            Frames(60);
        });
        Assert.Equal(0, garbage);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, .30407f)]
    public void ALaneIsCurved(float x, float height)
    {
        var lane = new CartesianGetter();
        Assert.Equal(height, lane.GetXYPos(1, (int)x, 0).Y, 4);
        // Beyond its steepest place it goes on level.
        Assert.Equal(lane.GetXYPos(9, 1, 0).Y, lane.GetXYPos(7, 1, 0).Y);
    }

    /// <summary>
    /// None of the rows that expect Left moves left. It is what Swipe shows when a move did not
    /// count: diagonal (70, 70), too slow (.11 s, where .1 s passes) or too short (.1 units, where
    /// .2 passes).
    /// </summary>
    [Theory]
    [InlineData(0, 100, .1f, SwipeInputController.SwipeType.Up)]
    [InlineData(100, 20, .05f, SwipeInputController.SwipeType.Right)]
    [InlineData(0, -.2f, .1f, SwipeInputController.SwipeType.Down)]
    [InlineData(70, 70, .05f, SwipeInputController.SwipeType.Left)]
    [InlineData(0, 100, .11f, SwipeInputController.SwipeType.Left)]
    [InlineData(.1f, 0, .05f, SwipeInputController.SwipeType.Left)]
    public void OnlyQuickStraightFlicksCount(
        float x,
        float y,
        float seconds,
        SwipeInputController.SwipeType swipe
    )
    {
        Loop.Reset();
        var controller = Entity.New("Swipe").Add<SwipeInputController>();
        controller.StartTouch(new(Vector2.Zero, 0));
        controller.EndTouch(new(new Vector2(x, y), seconds));
        Assert.Equal(swipe, controller.Swipe);
    }

    [Fact]
    public void TouchesOfOneFingerAreToldUntilARoadmapOpens()
    {
        Loop.Reset();
        var input = Manager<InputManager>();
        var told = new List<string>();
        input.OnFirstTouch.Add(() => told.Add("first"));
        input.OnStartTouch.Add(touch => told.Add($"start {touch.Position.X}"));
        input.OnPerformingTouch.Add(touch => told.Add($"on {touch.Position.X}"));
        input.OnEndTouch.Add(touch => told.Add($"end {touch.Position.X}"));

        Press(10);
        Drag(20);
        Touch(20, 500, down: false);
        Frames(1);
        Assert.Equal(["first", "start 10", "on 20", "end 20"], told);

        told.Clear();
        Say(new LevelRoadmapREvent(true));
        Press(30);
        // Lifted while the roadmap is still open, so that neither the start nor the end is told
        // and 40 begins a new touch.
        Touch(30, 500, down: false);
        Frames(1);
        Say(new LevelRoadmapREvent(false));
        Press(40);
        // With a second finger down, the move to 50 is not told.
        Pointer.Feed(1, Vector2.One, true);
        Drag(50);
        Assert.Equal(["start 40"], told);
    }

    [Fact]
    public void NoTouchIsToldWhileTheSettingsAreOpen()
    {
        Loop.Reset();
        var input = Manager<InputManager>();
        var ui = Manager<UIManager>();
        var settings = Manager<SettingsManager>();
        // Joins the managers' events, and therefore comes after all three are built.
        new InputManagerEventBindings().BindEvents();
        int told = 0;
        input.OnStartTouch.Add(_ => told++);

        ui.FireOnSettingOpen();
        Press(10);
        Assert.Equal(0, told);

        Touch(10, 500, down: false);
        settings.FireOnExitButtonClicked();
        Press(10);
        Assert.Equal(1, told);
    }
}
