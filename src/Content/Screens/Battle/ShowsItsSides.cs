namespace Ashbrand.Content.Screens;

/// <summary>Turns a prize a little to the left and to the right, around its best side.</summary>
public sealed class ShowsItsSides : Component
{
    const float Degrees = 22;
    const float Seconds = 3.6f;

    float bestSide;
    float start;

    protected override void OnSwitchedOn()
    {
        bestSide = Entity.LocalAngles.Y;
        start = Clock.RealNow;
    }

    protected override void OnFrame()
    {
        float turn = MathF.Sin((Clock.RealNow - start) / Seconds * MathF.Tau);
        Entity.LocalAngles = Entity.LocalAngles with { Y = bestSide + Degrees * turn };
    }

    protected override void OnSwitchedOff() =>
        Entity.LocalAngles = Entity.LocalAngles with { Y = bestSide };
}
