/*
 * Builds a pile of four books with an apple on top, as one mesh. Books keeps the running height of
 * the pile and hands AddBook a placement for the middle of each book; AddBook draws pages, covers
 * and spine around that point.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Books()
    {
        int[] colours = [Red, Teal, Yellow, Purple];
        var books = new MeshBuilder();
        float top = 0;
        for (int i = 0; i < colours.Length; i++)
        {
            // The thickness goes .2, .23, .2, .23, so the pile ends at .86. Below, i * 37 % 7
            // gives 0, 2, 4, 6, hence turns of -.21, -.07, .07 and .21 radians.
            float thickness = .2f + .03f * (i % 2);
            var turn = Matrix4x4.CreateRotationY((i * 37 % 7 - 3) * .07f);
            var place = turn * Matrix4x4.CreateTranslation(0, top + thickness / 2, 0);
            AddBook(books, place, thickness, colours[i]);
            top += thickness;
        }
        var small = Matrix4x4.CreateScale(.5f);
        return books.Append(Apple(Green), small * Matrix4x4.CreateTranslation(.05f, top, 0));
    }

    static void AddBook(MeshBuilder books, Matrix4x4 place, float thickness, int colour)
    {
        // The part's own offset is applied before the book's placement, so the part turns with its
        // book.
        MeshBuilder At(float x, float y, float z) =>
            books.At(Matrix4x4.CreateTranslation(x, y, z) * place);
        books.Paint(0xFFF6E3, .1f);
        At(0, 0, 0).Box(.82f, thickness - .05f, .6f, .01f);
        books.Paint(colour, .4f);
        At(0, thickness / 2 - .02f, 0).Box(.9f, .04f, .68f, .015f);
        At(0, -thickness / 2 + .02f, 0).Box(.9f, .04f, .68f, .015f);
        At(0, 0, .325f).Box(.9f, thickness, .045f, .02f, 2);
        books.Paint(Gold, .7f, 1);
        At(-.25f, 0, .335f).Box(.07f, thickness * .96f, .05f, .01f);
    }
}
