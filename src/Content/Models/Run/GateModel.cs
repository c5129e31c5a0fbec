using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The stat of the sword that a gate changes.</summary>
public enum GateStat
{
    Power,
    Durability,
    Speed,
    Length,
    Width,
}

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

/// <summary>The frame of one gate and the emblems that float above it.</summary>
public static class GateModel
{
    public const float Width = 2.9f;
    public const float FieldWidth = 2.34f;
    public const float FieldHeight = 2.5f;
    public const float FieldMiddle = 1.42f;
    public const float TitleHeight = 3.02f;
    public const float EmblemHeight = 4.2f;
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
        frame.Box(Width - .2f, .58f, .4f, edge: .18f, steps: 4);
        AddStand(frame);
        return frame.At();
    }

    static void AddPost(MeshBuilder frame, int side, GateColours colours)
    {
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
        frame.Paint(Gold, gloss: .8f, metal: .85f).At(0, TitleHeight + .36f);
        frame.Lathe(Profile.Round(dish, .03f), 26);
    }

    public static MeshBuilder Emblem(GateStat stat)
    {
        var emblem = new MeshBuilder();
        switch (stat)
        {
            case GateStat.Power:
                emblem.Paint(0xFFD84A, gloss: .6f, glow: .3f);
                AddShape(emblem, Bolt(), .3f);
                break;
            case GateStat.Durability:
                emblem.Paint(0x5FE08A, gloss: .7f);
                AddShape(emblem, Shield(), .3f);
                break;
            case GateStat.Speed:
                emblem.Paint(0xFF9A3C, gloss: .7f);
                AddShape(emblem, Chevron(-.2f), .28f);
                AddShape(emblem, Chevron(.2f), .28f);
                break;
            case GateStat.Length:
                emblem.Append(Blade(), Matrix4x4.CreateTranslation(0, -2.62f, 0));
                break;
            case GateStat.Width:
                emblem.Paint(0xB07CFF, gloss: .7f);
                AddShape(emblem, DoubleArrow(), .3f);
                break;
        }
        return emblem.Creased(32);
    }

    static void AddShape(MeshBuilder emblem, List<Vector2> outline, float depth)
    {
        emblem.At().Extrude(Outlines.Round(outline, .05f), depth, edge: .08f, steps: 3);
    }

    static MeshBuilder Blade()
    {
        return SwordParts.BladeTip(SwordColours.Blue);
    }

    static List<Vector2> Bolt() =>
        [
            new(.07f, .6f),
            new(-.36f, -.08f),
            new(-.05f, -.08f),
            new(-.14f, -.6f),
            new(.36f, .13f),
            new(.05f, .13f),
            new(.27f, .6f),
        ];

    static List<Vector2> Shield() =>
        [
            new(-.42f, .48f),
            new(-.4f, -.1f),
            new(0, -.58f),
            new(.4f, -.1f),
            new(.42f, .48f),
            new(0, .58f),
        ];

    static List<Vector2> Chevron(float x) =>
        [
            new(x + .26f, 0),
            new(x - .1f, .46f),
            new(x - .36f, .46f),
            new(x - .02f, 0),
            new(x - .36f, -.46f),
            new(x - .1f, -.46f),
        ];

    static List<Vector2> DoubleArrow() =>
        [
            new(-.66f, 0),
            new(-.26f, -.36f),
            new(-.26f, -.14f),
            new(.26f, -.14f),
            new(.26f, -.36f),
            new(.66f, 0),
            new(.26f, .36f),
            new(.26f, .14f),
            new(-.26f, .14f),
            new(-.26f, .36f),
        ];
}
