/*
 * Sets a dusk sky when the component is created and fades that same sky object to the melt's night
 * when the release button's event arrives. The fade overwrites the object that the world shows, so
 * nothing is swapped at the end.
 */
using Ashbrand.Content.Models;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>Light of the forge: it gets darker when the melt begins, and metal mirrors the fire.</summary>
public sealed class HallLight : Component
{
    const float Seconds = 1;

    readonly BusListener bus = new();

    protected override void OnCreated()
    {
        var day = Hall.Dusk();
        day.SunDirection = new Vector3(-.42f, 1, -.3f);
        Engine.World.Sky = day;
        bus.Hear<OnReleaseButtonClickedREvent>(_ => Darken(day, Hall.Melt()));
    }

    static void Darken(Sky sky, Sky night)
    {
        // The tween overwrites the sky, so its start values are kept here; blending from the live
        // ones would add up from frame to frame.
        var day = (sky.Shade, sky.Sunlight, sky.MirrorHorizon, sky.MirrorTop, sky.SunDirection);
        // The horizon changes at once; only the five values below blend.
        sky.Horizon = night.Horizon;
        Tween.Value(
            0,
            1,
            Seconds,
            share =>
            {
                sky.Shade = Vector3.Lerp(day.Shade, night.Shade, share);
                sky.Sunlight = Vector3.Lerp(day.Sunlight, night.Sunlight, share);
                sky.MirrorHorizon = Vector3.Lerp(day.MirrorHorizon, night.MirrorHorizon, share);
                sky.MirrorTop = Vector3.Lerp(day.MirrorTop, night.MirrorTop, share);
                sky.SunDirection = Vector3.Lerp(day.SunDirection, night.SunDirection, share);
            }
        );
    }
}
