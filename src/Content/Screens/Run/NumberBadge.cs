/*
 * Splits a label's text at its first number and shows the pieces as three labels with a badge in
 * the middle. SetApart adds the pieces below the sentence's own entity, and OnFrame watches the
 * text and rebuilds them when it changes. Split cuts the text, then Place measures the pieces and
 * centres them as one row.
 */
using System.Text;
using Ashbrand.Content.Interface;

namespace Ashbrand.Content.Screens;

/// <summary>
/// Sets the number of a sentence apart: it stands on a red badge, with room on both sides. The sentence
/// itself is written by the rules, and drawn here.
/// </summary>
public sealed class NumberBadge : Component
{
    const float Gap = 16;

    public Label Sentence = null!;
    public Label Before = null!;
    public Label Number = null!;
    public Label After = null!;

    string known = "";

    public static void SetApart(Label sentence)
    {
        var row = sentence.Entity;
        float size = sentence.Size;
        var before = Kit.Bold(row, "", size, Spot.Middle(600, 60), align: Align.Right);
        var badge = Kit.Badge(row, "", Spot.Middle(size * 1.8f, size * 1.6f));
        var after = Kit.Bold(row, "", size, Spot.Middle(600, 60), align: Align.Left);
        row.Add<NumberBadge>(it =>
        {
            (it.Sentence, it.Before, it.Number, it.After) = (sentence, before, badge, after);
        });
    }

    protected override void OnFrame()
    {
        // Laying out again happens on a change of text alone; a change of size or colour is not
        // noticed.
        if (Sentence.Text == known)
            return;
        known = Sentence.Text;
        var (before, number, after) = Split(known);
        bool hasNumber = number != "";
        (Before.Text, Number.Text, After.Text) = (before, number, after);
        // The badge's plate is the number's parent, so the parent is switched. The sentence itself
        // is made transparent instead of hidden, since the pieces are its children and would
        // vanish with it.
        foreach (var part in new[] { Before.Entity, Number.Entity.Parent!, After.Entity })
            part.Shown = hasNumber;
        // Without a number the sentence speaks for itself.
        float opacity = hasNumber ? 0 : 1;
        (Sentence.Colour.A, Sentence.Edge.A) = (opacity, opacity);
        // Comes after the texts are set, because the widths it reads depend on them.
        Place();
    }

    /// <summary>All three together stand in the middle.</summary>
    void Place()
    {
        float badge = Number.Entity.Parent!.Get<Area>()!.Size.X;
        // With widths 100 and 50 and a badge of 90, left is -136 and middle is 25. The words then
        // end at -36 and go on at 86, and the row spans -136 to 136.
        float left = -(Before.Width + After.Width + badge + 2 * Gap) / 2;
        float middle = left + Before.Width + Gap + badge / 2;
        Number.Entity.Parent!.Get<Area>()!.Offset = new Vector2(middle, 0);
        Put(Before, middle - badge / 2 - Gap, side: -1);
        Put(After, middle + badge / 2 + Gap, side: 1);
    }

    /// <summary>
    /// The edge is where the words meet the gap, and the area's centre lies half its width further
    /// out. For a 600 wide area, edge -36 and side -1 give -336. This relies on Before being
    /// aligned right and After left.
    /// </summary>
    static void Put(Label words, float edge, int side)
    {
        var area = words.Get<Area>()!;
        area.Offset = new Vector2(edge + side * area.Size.X / 2, 0);
    }

    static (string Before, string Number, string After) Split(string text)
    {
        var parts = new[] { new StringBuilder(), new StringBuilder(), new StringBuilder() };
        int part = 0;
        foreach (char letter in text)
        {
            // Moves on when the kind of letter changes, and at most twice. "Level 3 of 10" gives
            // "Level ", "3" and " of 10"; the later digits stay in the last piece, and without the
            // limit they would run past the array.
            if (part < 2 && char.IsDigit(letter) != (part == 1))
                part++;
            parts[part].Append(letter);
        }
        return ($"{parts[0]}", $"{parts[1]}", $"{parts[2]}");
    }
}
