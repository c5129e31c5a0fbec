using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>Nobody can steer off a ramp before its edge. Who comes up beside it slides onto it.</summary>
public sealed class KeepsOnRamp : Component
{
    const float SlideSpeed = 5;

    /// <summary>How far the hand may go, in metres from the middle of the road.</summary>
    public float Left;
    public float Right;

    readonly BusListener bus = new();
    HorizontalSwerveInputController? steering;

    protected override void OnCreated()
    {
        bus.Hear<RampEnterREvent>(_ => Hold());
        bus.Hear<RampJumpDownREvent>(_ => LetGo());
    }

    protected override void OnSwitchedOff()
    {
        LetGo();
        bus.Leave();
    }

    void Hold()
    {
        steering = Singleton.Get<InfiniteMainTarget>()?.PlayerSwerveController;
        SetBounds(true, Left, Right);
    }

    void LetGo()
    {
        SetBounds(false, 0, 0);
        steering = null;
    }

    void SetBounds(bool areSet, float from, float to)
    {
        if (steering is not { } hand)
            return;
        hand.changeLeftBound = hand.changeRightBound = areSet;
        (hand.leftBoundOverride, hand.rightBoundOverride) = (from, to);
    }

    protected override void OnFrame()
    {
        if (steering is not { TargetTransform: { } target } hand)
            return;
        float x = hand.CurrentPos.X;
        float way = Math.Clamp(x, Left, Right) - x;
        if (way == 0)
            return;
        float most = SlideSpeed * Clock.Delta;
        hand.CurrentPos += Vector3.UnitX * Math.Clamp(way, -most, most);
        target.SetLocalX(hand.CurrentPos.X);
    }
}
