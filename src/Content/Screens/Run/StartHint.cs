using Ashbrand.Content.Interface;

namespace Ashbrand.Content.Screens;

/// <summary>Shows that the run waits for a thumb that slides.</summary>
static class StartHint
{
    /// <summary>Leaves room for the boost beside it.</summary>
    const float TrackLength = 400;

    public static Entity Build(Entity under, float up = 300)
    {
        var hint = Kit.Part(under, "Hint", Spot.Bottom(up, 900, 240));
        Kit.Picture(hint, "Track", Signs.SlideTrack, Spot.Middle(0, 48, TrackLength, 64));
        Kit.Picture(hint, "Thumb", Signs.Finger, Spot.Middle(0, 48, 100, 100))
            .Entity.Add<Swaying>(sway => sway.Reach = TrackLength / 2 - 50);
        Kit.Bold(hint, "SLIDE TO START", 54, Spot.Middle(0, -56, 800, 72));
        return hint;
    }
}

/// <summary>Goes from side to side.</summary>
public sealed class Swaying : Component
{
    /// <summary>How far it goes to each side, in interface units.</summary>
    public float Reach;

    /// <summary>Seconds for the way there and back.</summary>
    public float Seconds = 2.4f;

    float start;

    protected override void OnSwitchedOn() => start = Clock.RealNow;

    protected override void OnFrame()
    {
        if (Get<Area>() is not { } area)
            return;
        float turn = (Clock.RealNow - start) / Seconds * MathF.Tau;
        area.Offset = area.Offset with { X = Reach * MathF.Sin(turn) };
    }
}
