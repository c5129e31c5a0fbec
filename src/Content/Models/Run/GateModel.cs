/*
 * Builds the solid parts of a gate: two posts, a title bar across them and a gold dish on top. The
 * field between the posts is left to the caller, who sizes it by the public constants, as
 * RoadmapScenery does. All parts go into one builder, and each sets its own paint and placement.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Colours of a gate that raises or lowers its stat.</summary>
public sealed record GateColours(int Frame, int Dark, int FieldTop, int FieldBottom, int Outline)
{
    public static readonly GateColours Raise = new(
        0x2E8BFF,
        0x1B4FD0,
        0x4BE7FF,
        0x1E7BFF,
        0x123C9E
    );
    public static readonly GateColours Lower = new(
        0xFF4D6A,
        0xC92348,
        0xFF9A5A,
        0xFF2F5E,
        0x8E1638
    );
}

/// <summary>The frame of one gate. The sign of what it changes floats above it.</summary>
public static class GateModel
{
    public const float Width = 2.9f;
    public const float FieldWidth = 2.34f;
    public const float FieldHeight = 2.5f;
    /// <summary>
    /// With FieldHeight the field runs from .17 to 2.67. The title bar starts at 2.63, so the
    /// field's upper edge is hidden behind it.
    /// </summary>
    public const float FieldMiddle = 1.42f;
    public const float TitleHeight = 3.02f;
    public const float SignHeight = 4.24f;
    const int White = 0xFFFFFF;
    const int Gold = 0xFFC73A;

    public static MeshBuilder Frame(GateColours colours)
    {
        var frame = new MeshBuilder();
        AddPost(frame, -1, colours);
        AddPost(frame, +1, colours);
        frame
            .Paint(White, gloss: .55f)
            .At(0, TitleHeight)
            .Box(Width, .78f, .44f, edge: .2f, steps: 4);
        frame.Paint(colours.Dark, gloss: .55f).At(0, TitleHeight, .1f);
        // Leaves .1 of the white bar showing all round and stands .08 in front of it.
        frame.Box(Width - .2f, .58f, .4f, edge: .18f, steps: 4);
        AddStand(frame);
        return frame.At();
    }

    static void AddPost(MeshBuilder frame, int side, GateColours colours)
    {
        // Puts the posts at 1.28 on both sides, just within Width. Their inner faces are at 1.13
        // and the field reaches 1.17, so no slit opens between them.
        float x = side * (Width / 2 - .17f);
        frame.Paint(colours.Frame, gloss: .6f).At(x, 1.5f).Box(.3f, 3f, .34f, edge: .12f, steps: 3);
        frame.Paint(White, gloss: .55f).At(x, .14f).Box(.5f, .34f, .56f, edge: .12f, steps: 3);
        frame
            .Paint(White, gloss: .4f, glow: .8f)
            .At(x, 1.45f, .15f)
            .Box(.09f, 1.9f, .1f, edge: .04f);
    }

    static void AddStand(MeshBuilder frame)
    {
        ProfilePoint[] dish = [new(0, 0), new(.3f, 0), new(.2f, .1f), new(.44f, .24f), new(0, .2f)];
        // The foot is at 3.38, a little under the bar's top at 3.41, so the dish doesn't float.
        // Its rim is higher than its middle, which makes it hollow.
        frame.Paint(Gold, gloss: .8f, metal: .85f).At(0, TitleHeight + .36f);
        frame.Lathe(Profile.Round(dish, .03f), 26);
    }
}
