/*
 * Checks how fed touches and keys become pointer state, gestures and input actions as frames pass.
 * What is fed shows after Frames has run, so the number of frames between two feeds is part of the
 * test. Pointer, Keys and Loop are static and shared, hence the Loop.Reset at the start of a test.
 * Listeners write down what they are told, and the list is compared as a whole, order included.
 */
using static Ashbrand.Engine.Tests.Interface.Screen;

namespace Ashbrand.Engine.Tests.Interface;

public class PointerTests
{
    /// <summary>
    /// A frame shows at most one change of the press: the six feeds come out as down, up, down, up
    /// in frames 1 to 4, and the fifth is idle. The feeds at (20, 10) move a held finger and take
    /// no frame of their own.
    /// </summary>
    [Fact]
    public void QuickClicksAreSpreadOverFrames()
    {
        Loop.Reset();
        var told = new List<string>();
        for (int i = 0; i < 2; i++)
        {
            Pointer.Feed(0, new(10, 10), true);
            Pointer.Feed(0, new(20, 10), true);
            Pointer.Feed(0, new(30, 10), false);
        }

        for (int i = 0; i < 5; i++)
        {
            Frames(1);
            told.Add($"{Pointer.WentDown} {Pointer.IsDown} {Pointer.WentUp}");
        }

        const string Down = "True True False";
        const string Up = "False False True";
        Assert.Equal([Down, Up, Down, Up, "False False False"], told);
    }

    [Fact]
    public void FingersAreListedAndTold()
    {
        Loop.Reset();
        var told = new List<Finger>();
        Pointer.Tracking = true;
        Pointer.FingerBegan.Add(told.Add);
        Pointer.FingerGoesOn.Add(told.Add);
        Pointer.FingerEnded.Add(told.Add);

        Pointer.Feed(1, new(5, 5), true);
        Frames(2);
        Pointer.Feed(1, new(6, 5), true);
        Frames(1);
        Pointer.Feed(1, new(6, 5), false);
        Frames(1);
        // An ended finger stays listed through the frame that tells its end and leaves with the
        // next.
        Assert.Single(Pointer.Fingers);
        Frames(1);

        Assert.Empty(Pointer.Fingers);
        Assert.False(Pointer.IsDown);
        Assert.Equal(
            [FingerPhase.Began, FingerPhase.Still, FingerPhase.Moved, FingerPhase.Ended],
            told.Select(finger => finger.Phase)
        );
    }

    [Fact]
    public void APanTellsItsLastWayAtTheEnd()
    {
        Loop.Reset();
        var (gestures, told) = Panned();

        Drag(new(500, 500), new(500, 530), new(500, 560), new(500, 545));
        LetGo();

        // The first touch tells nothing. 500 to 530 begins the pan with 0, then come 560 - 530 =
        // 30 and 545 - 560 = -15. The release adds no movement, yet the end repeats -15 instead of
        // telling 0.
        Assert.Equal(["Began 0", "Executing 30", "Executing -15", "Ended -15"], told);
        Assert.True(gestures.IsRunning);
    }

    /// <summary>
    /// The drag starts on the button and stays on it. Refuse lets the pan have the finger: Began
    /// with the second point and Ended with the release make 2.
    /// </summary>
    [Theory]
    [InlineData(TouchAnswer.Undecided, 0)]
    [InlineData(TouchAnswer.Take, 0)]
    [InlineData(TouchAnswer.Refuse, 2)]
    public void ElementsMayKeepAFingerFromGestures(TouchAnswer answer, int expected)
    {
        Loop.Reset();
        ButtonAt(Canvas(), Vector2.Zero, new(300, 300));
        var (gestures, told) = Panned();
        gestures.Asked = _ => answer;

        Drag(Middle, Middle + new Vector2(0, 50));
        LetGo();

        Assert.Equal(expected, told.Count);
    }

    static (Gestures, List<string>) Panned()
    {
        var told = new List<string>();
        var gestures = Entity.New("Rig").Add<Gestures>();
        var pan = new PanGesture();
        var turn = new TurnGesture();
        pan.AllowWith(turn);
        gestures.Add(pan);
        gestures.Add(turn);
        // State and DeltaY become text at once, since later frames change them.
        pan.Changed.Add(gesture => told.Add($"{gesture.State} {gesture.DeltaY}"));
        return (gestures, told);
    }

    const string Description = """
        {
          "name": "Controls",
          "maps": [{
            "name": "Touch",
            "actions": [
              { "name": "Input", "type": "PassThrough" },
              { "name": "Press", "type": "Button", "interactions": "Press(behavior=2)" }
            ],
            "bindings": [
              { "path": "<Touchscreen>/primaryTouch", "action": "Input" },
              { "path": "<Touchscreen>/primaryTouch/press", "action": "Press" }
            ]
          }]
        }
        """;

    [Fact]
    public void ActionsTellWhenTheyBeganAndWhenTheyCame()
    {
        Loop.Reset();
        using var set = new ActionSet(Description);
        var press = set.Map("Touch").Action("Press");
        var told = new List<string>();
        // With 60 frames a second, time * 60 is the frame's number since the reset: .05 s gives 3.
        void Tell(string what, ActionEvent it) =>
            told.Add($"{what} {it.StartTime * 60:0} {it.Time * 60:0}");
        press.Started.Add(it => Tell("started", it));
        press.Cancelled.Add(it => Tell("cancelled", it));
        set.Map("Touch").Action("Input").Performed.Add(it => Tell("performed", it));

        Drag(Middle);
        set.Enable();
        LetGo();
        // The finger was down before the set was enabled. Whatever that told is dropped, so the
        // list begins with a fresh press in frame 3.
        told.Clear();
        Drag(Middle, Middle, Middle + Vector2.One);
        LetGo();

        // Frames 3 to 6; in the fourth nothing moved.
        Assert.Equal(
            ["performed 3 3", "started 3 3", "performed 5 5", "performed 6 6", "cancelled 3 6"],
            told
        );
        Assert.Throws<KeyNotFoundException>(() => set.Map("Swipe"));
    }

    [Fact]
    public void KeysNeedTheDeveloperSwitch()
    {
        Loop.Reset();
        Keys.Feed("K");
        Frames(1);
        Assert.False(Keys.WentDown("K"));

        Keys.DeveloperSwitch = true;
        Keys.Feed("K");
        Frames(1);
        // A key counts as gone down for one frame; the next one clears it.
        Assert.True(Keys.WentDown("K"));
        Frames(1);
        Assert.False(Keys.WentDown("K"));
    }
}
