/*
 * Pairs the names, colour and drawn sign of an improvable property in one value. The static values
 * hand a drawing method over as Sign, and Emblem calls it on a fresh MeshBuilder to make a mesh of
 * its own. Width and Length share Arrows and differ only in its turn.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The five things that an ore can improve, with the sign and the colour that stand for them
/// everywhere.
/// </summary>
public readonly record struct SwordStat(
    string Name,
    string GunName,
    int Colour,
    Action<MeshBuilder> Sign
)
{
    public static readonly SwordStat Durability = new("DURABILITY", "AMMO", 0x3D8BFF, Shield);
    public static readonly SwordStat Power = new("POWER", "POWER", 0xFF3D5C, Burst);
    public static readonly SwordStat Speed = new("SPEED", "RATE", 0xFFA81F, Bolt);
    public static readonly SwordStat Width = new(
        "WIDTH",
        "WIDTH",
        0x1FC46A,
        mesh => Arrows(mesh, 0)
    );
    public static readonly SwordStat Length = new(
        "LENGTH",
        "RANGE",
        0xA04DFF,
        mesh => Arrows(mesh, MathF.PI / 2)
    );

    /// <summary>
    /// Must stay below the five fields. Static fields are set in the order of the text, and a
    /// struct is copied into the array, so an entry listed before its field is set would be an
    /// empty value with a null Sign.
    /// </summary>
    public static readonly SwordStat[] All = [Durability, Power, Speed, Width, Length];

    /// <summary>The sign as a thing of its own, for the interface.</summary>
    public MeshBuilder Emblem()
    {
        // A lambda inside a struct can't capture this, so the delegate is copied to a local first.
        var sign = Sign;
        return new MeshBuilder()
            .Rising(
                Colour,
                Tint.Lighter(Colour, .2f),
                part => sign(part.Paint(0xFFFFFF, .45f, glow: .5f))
            )
            .Creased(24);
    }

    static void Shield(MeshBuilder mesh) =>
        mesh.Plate(
            Outlines.Mirrored(
                1.1f,
                new(0, -.5f),
                new(.24f, -.34f),
                new(.4f, -.05f),
                new(.42f, .34f),
                new(.2f, .38f),
                new(0, .48f)
            ),
            .3f,
            table: .62f
        );

    static void Burst(MeshBuilder mesh) =>
        mesh.Plate(Outlines.Star(8, .6f, .34f), .34f, table: .5f);

    static void Bolt(MeshBuilder mesh) => mesh.Plate(Outlines.Bolt(.76f), .3f);

    /// <summary>
    /// The outline is a double arrow along X, from -.6 to .6. A turn of 0 leaves it lying for
    /// WIDTH, and a quarter turn stands it up for LENGTH.
    /// </summary>
    static void Arrows(MeshBuilder mesh, float turn)
    {
        Vector2[] outline =
        [
            new(.6f, 0),
            new(.22f, .36f),
            new(.22f, .14f),
            new(-.22f, .14f),
            new(-.22f, .36f),
            new(-.6f, 0),
            new(-.22f, -.36f),
            new(-.22f, -.14f),
            new(.22f, -.14f),
            new(.22f, -.36f),
        ];
        mesh.Placed(Matrix4x4.CreateRotationZ(turn), arrows => arrows.Extrude(outline, .26f, .05f));
    }
}
