using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Screens;

/// <summary>
/// An invented notice from the world of the game: who sells what, and how. `Above` is painted over the
/// picture.
/// </summary>
sealed record AdPoster(
    string Name,
    string Line,
    ButtonColour Colour,
    ModelImage Image,
    Painter? Above = null
)
{
    const int Detail = 3;

    public static readonly AdPoster[] All =
    [
        new(
            "LADY STEEP'S TEA",
            "Now with twice the steam!",
            ButtonColour.Pink,
            Draw("teapot", Props.Teapot, new(.86f, .6f, -.35f)),
            Steam
        ),
        new(
            "GOURDON'S PUMPKINS",
            "Rounder than last year!",
            ButtonColour.Green,
            Draw("pumpkin", Props.Pumpkin, new(.8f, .5f, .4f))
        ),
        new(
            "FROSTJAW'S POPSICLES",
            "Best before next summer!",
            ButtonColour.Blue,
            Draw("popsicle", Props.Popsicle, new(.95f, .8f, .4f))
        ),
        new(
            "KING CINDER'S LANTERNS",
            "Lit by the king himself!",
            ButtonColour.Purple,
            Draw("lantern", Props.Lantern, new(.95f, .75f, .3f))
        ),
    ];

    /// <summary>Half of the height that shows, where its middle is, and how far it is turned.</summary>
    readonly record struct View(float HalfHeight, float Middle, float Yaw);

    static ModelImage Draw(string name, Func<MeshBuilder> shape, View view) =>
        new(
            () => new Mesh(name, new MeshLevel(shape().Build(48), 0)),
            view.HalfHeight,
            new Vector3(0, view.Middle, 0),
            view.Yaw,
            pitch: .25f
        )
        {
            Detail = Detail,
        };

    /// <summary>Puffs that rise from the spout.</summary>
    static void Steam(Canvas canvas, Rect area, Picture picture)
    {
        const int Puffs = 6;
        for (int i = 0; i < Puffs; i++)
        {
            float age = (Clock.RealNow * .45f + i / (float)Puffs) % 1;
            float across = 284 + 52 * MathF.Sin(i * 2 + age * 3);
            var place = area.Centre + new Vector2(across, 124 + 260 * age);
            float size = (32 + 60 * age) * 1.7f;
            canvas.Glow(place, size, size, Engine.Colour.White.Fade(1 - age * age));
        }
    }
}
