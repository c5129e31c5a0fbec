namespace Ashbrand.Content.Interface;

/// <summary>The main button of an offer swells now and then.</summary>
public sealed class Inviting : Component
{
    float start;

    protected override void OnSwitchedOn() => start = Clock.RealNow;

    protected override void OnFrame()
    {
        float scale = Motion.InviteScale(Clock.RealNow - start);
        if (Entity.LocalScale.X != scale)
            Entity.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void OnSwitchedOff() => Entity.LocalScale = Vector3.One;
}
