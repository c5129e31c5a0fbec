/*
 * Builds the melt's screen once: a hidden result with a heading and a row of stat boxes, and a
 * skip button beside it. The list of boxes is handed to each melting area, while MeltResult gets
 * the heading and the box titles and reveals the result later. Box puts the parts of one stat
 * together, and the painters draw its frame and level bars. The record returns only the skip
 * button and its root to the caller.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Models;
using Ashbrand.Content.Screens;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// What the melt says: a heading for the new weapon, a box for each of its parts that counts up what the
/// ore gave, and the way past it all.
/// </summary>
sealed record MeltScreen(Button Skip, Entity SkipRoot)
{
    const float BoxWidth = 192;
    const float BoxHeight = 300;
    /// <summary>
    /// Box width plus the gap: 206 - 192 leaves 14 between neighbours.
    /// </summary>
    const float Step = 206;

    /// <summary>A full segment stands for ten levels and a hundred percent.</summary>
    const int LevelsOfSegment = 10;
    /// <summary>
    /// The bars' offsets in Box are centred for four, through the 1.5 there, so a new count needs a
    /// new middle.
    /// </summary>
    const int Segments = 4;

    /// <summary>The same boxes serve every melting area.</summary>
    public static MeltScreen Build(List<MeltingAreaBase> areas)
    {
        var screen = Kit.Screen("Melt screen", 5);
        var result = Kit.Part(screen, "Result", Spot.All);
        // Stays hidden until MeltResult shows it.
        result.Shown = false;
        result.Add<PanelMotion>();
        var heading = Kit.Bold(result, "", 104, Spot.Top(132, 760, 130));
        var boxes = new List<SwordInfoBox>();
        var names = new List<Label>();
        // Box adds one title to names on each call, so titles stay in the order of SwordStat.All,
        // by which MeltResult later fills them in.
        for (int index = 0; index < SwordStat.All.Length; index++)
            boxes.Add(Box(result, index, names));
        // The areas receive the same list object, so a change to it would reach them all.
        foreach (var area in areas)
            area.infoBoxes = boxes;
        screen.Add<MeltResult>(it =>
        {
            it.Result = result;
            it.Heading = heading;
            it.Names = names;
        });
        var skipRoot = Kit.Part(screen, "Skip", Spot.All);
        var skip = Kit.IconButton(
            skipRoot,
            MeltTimeline.Skip,
            skipSign,
            ButtonColour.White,
            Spot.TopRight(92, 132, 120, 104)
        );
        return new MeltScreen(skip.Clicks(), skipRoot);
    }

    static readonly Painter skipSign = (canvas, area, _) =>
    {
        // Two equal triangles, 15 to the left and right of the centre, form the sign.
        foreach (int side in new[] { -1, 1 })
            canvas.Triangle(
                area.Centre + new Vector2(side * 15, 4),
                new Vector2(34, 42),
                6,
                0,
                Palette.Violet
            );
    };

    static Painter Face(Colour colour) =>
        (canvas, area, _) =>
        {
            const float Corner = 40;
            canvas.Shadow(area.Lower(10), Corner, 26, Palette.Shade.Fade(.55f));
            canvas.Box(area, Corner, colour);
            // Shrinking by 6 leaves a coloured rim, and the corner shrinks by as much to keep the
            // rim even around the bends.
            canvas.Box(area.Shrink(6), Corner - 6, Palette.Paper, Palette.Well);
        };

    /// <summary>Empty ones show too: so much is still to be won.</summary>
    static Painter Segment(Colour colour) =>
        (canvas, area, picture) =>
        {
            float corner = area.Height / 2;
            canvas.Box(area, corner, Palette.WellEdge);
            // Below a twentieth only the empty well is drawn.
            if (picture.Filled < .05f)
                return;
            // Never narrower than it is high, so the round ends keep their shape: in a bar of 36
            // by 18, a share of .25 would give 9 and is drawn as 18.
            float width = MathF.Max(area.Width * picture.Filled, area.Height);
            canvas.Box(area.LeftPart(width), corner, colour.Lighter(.25f), colour);
        };

    static SwordInfoBox Box(Entity screen, int index, List<Label> names)
    {
        var stat = SwordStat.All[index];
        var colour = Colour.Of(stat.Colour);
        // Index 2 stands in the middle and index 0 at -412, so the row is centred for five stats.
        var spot = Spot.Bottom(214, BoxWidth, BoxHeight, (index - 2) * Step);
        var box = Kit.Picture(screen, stat.Name, Face(colour), spot).Entity;
        Kit.Picture(box, "Sign", Icons.Stat((SwordPartsType)index), Spot.Top(6, 124, 124));
        var value = Kit.Plain(box, "0%", 60, Spot.Middle(0, 44, BoxWidth - 20, 64));
        var name = Kit.Plain(box, stat.Name, 25, Spot.Middle(0, 2, BoxWidth - 24, 32));
        name.Colour = colour;
        names.Add(name);
        var bars = new List<Picture>();
        // Four bars, 41 apart, at -61.5, -20.5, 20.5 and 61.5.
        for (int segment = 0; segment < Segments; segment++)
            bars.Add(
                Kit.Picture(
                    box,
                    $"Bar {segment}",
                    Segment(colour),
                    Spot.Bottom(118, 36, 18, (segment - 1.5f) * 41)
                )
            );
        var old = Kit.Quiet(box, "", 28, Spot.Bottom(80, BoxWidth - 20, 36));
        var gain = Kit.Picture(
            box,
            "Gain",
            Faces.Plate(ButtonColour.Green),
            Spot.Bottom(24, 168, 64)
        );
        var rise = Kit.Bold(
            gain.Entity,
            "",
            44,
            Spot.Inside(8, 0, 8, 0),
            ButtonColour.Green.Letters
        );
        return box.Add<SwordInfoBox>(it =>
        {
            it.gainRoot = gain.Entity;
            it.gainTextField = rise;
            it.oldTextField = old;
            // The index is cast to the part type, here and for the sign, so SwordStat.All must
            // keep the order of that enum.
            it.targetType = (SwordPartsType)index;
            it.valueTextField = value;
            it.fillImageList = bars;
            // Gives 10, 20, 30 and 40, one threshold for each bar in the same order.
            it.thresholdLevelList =
            [
                .. Enumerable.Range(1, Segments).Select(count => count * LevelsOfSegment),
            ];
        });
    }
}
