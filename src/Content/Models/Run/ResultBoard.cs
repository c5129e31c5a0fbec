/*
 * Builds a sign that stands on the ground at y = 0: a red panel with gold rails along its top and
 * bottom, between two posts topped with balls. The public heights and depth tell callers where to
 * put the title and the note, so they must move together with Height and HalfHeight. The panel
 * spans about 3.33 to 5.17, and text goes on its -Z side.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>A red board between two posts, for what there is to cheer about.</summary>
public static class ResultBoard
{
    public const float TitleHeight = 4.5f;
    public const float NoteHeight = 3.76f;

    /// <summary>In front of the board.</summary>
    public const float TextDepth = -.2f;
    const float Height = 4.25f;
    const float HalfHeight = .92f;
    const float Width = 5.9f;
    const int Red = 0xE83A6C;
    const int Gold = 0xFFC73A;

    public static MeshBuilder Build()
    {
        var board = new MeshBuilder().Paint(Red, gloss: .5f, glow: .15f).At(0, Height);
        board.Box(Width, HalfHeight * 2, .16f, edge: .06f, steps: 2);
        board.Paint(Gold, gloss: .8f, metal: .8f);
        board.At(0, Height + HalfHeight, .02f).Box(Width, .12f, .26f, edge: .05f, steps: 2);
        board.At(0, Height - HalfHeight, .02f).Box(Width, .12f, .26f, edge: .05f, steps: 2);
        foreach (int side in new[] { -1, 1 })
        {
            float x = side * Width / 2;
            board
                .Paint(Red, gloss: .5f, glow: .1f)
                .At(x, 2.6f)
                .Cylinder(.13f, .13f, -2.6f, 2.6f, .04f, 16);
            // The ball's underside lies at 5.15, slightly below the post's end at 5.2, so no gap
            // shows.
            board
                .Paint(Gold, gloss: .8f, metal: .8f)
                .At(x, Height + HalfHeight + .24f)
                .Sphere(.26f, 20, 14);
        }
        return board.At();
    }
}
