/*
 * Builds three separate meshes for a grinding station: a wheel centred on its axle, a stand whose
 * feet rest at y = 0, and a lane as long as a road piece. The caller joins them, and the wheel has
 * to be placed at the same axle height that Stand was given. The wheel is round, so small blocks
 * on its face are what shows it turning.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The grinding wheel, its stand and the lane that leads along the wheels.</summary>
public static class SharpenerModel
{
    public const float WheelRadius = 1;
    const int Stone = 0xF0C9A0;
    const int StoneLight = 0xFFE6C4;
    const int StoneDark = 0xC98F6A;
    const int Wood = 0x7A5BE0;
    const int WoodDark = 0x5636B8;
    const int Gold = 0xFFC73A;

    /// <summary>The wheel turns about Z; its origin is the axle.</summary>
    public static MeshBuilder Wheel()
    {
        var wheel = new MeshBuilder();
        // Lathed shapes and cylinders grow along Y; this turns that axis to +Z. The placement
        // holds for the wheel body and both hub parts, so the hub sticks out on the +Z side.
        wheel.At(Matrix4x4.CreateRotationX(MathF.PI / 2));
        // The outline runs from the axis on one face, over the edge and back to the axis on the
        // other. The faces lie at .26 and the outer band at .3, so the middle is slightly sunk.
        ProfilePoint[] profile =
        [
            new(0, -.26f, Stone),
            new(.7f, -.26f, Stone),
            new(.74f, -.3f, StoneLight),
            new(WheelRadius - .06f, -.3f, StoneLight),
            new(WheelRadius, -.22f, StoneDark),
            new(WheelRadius, .22f, StoneLight),
            new(WheelRadius - .06f, .3f, StoneLight),
            new(.74f, .3f, Stone),
            new(.7f, .26f, Stone),
            new(0, .26f),
        ];
        wheel.Paint(Stone, gloss: .15f).Lathe(Profile.Round(profile, .03f), 48);
        wheel.Paint(Gold, gloss: .8f, metal: .7f).Cylinder(.3f, .26f, .2f, .46f, .05f, 28);
        wheel.Paint(0x5B3BE0, gloss: .6f).Cylinder(.15f, .1f, .4f, .58f, .04f, 20);
        AddChips(wheel);
        return wheel.At();
    }

    /// <summary>Flat marks that make the turning visible.</summary>
    static void AddChips(MeshBuilder wheel)
    {
        wheel.Paint(StoneDark, gloss: .1f);
        for (int i = 0; i < 6; i++)
        {
            var turn = Matrix4x4.CreateRotationZ(i * MathF.Tau / 6);
            // These blocks are given straight in the wheel's own plane, without the quarter turn.
            // They stand .017 out of the face at .26, yet stay below the outer band, and lie
            // between the hub and that band.
            wheel
                .At(Matrix4x4.CreateTranslation(.5f, 0, .262f) * turn)
                .Box(.18f, .07f, .03f, .012f);
        }
    }

    public static MeshBuilder Stand(float axleHeight)
    {
        var stand = new MeshBuilder();
        for (int depth = -1; depth <= 1; depth += 2)
        {
            // The legs' inner sides are at .35, which leaves .05 beside the wheel's half thickness
            // of .3. The pairs lean together towards the axle, and the feet below join front to
            // back.
            float z = depth * .46f;
            stand.Paint(Wood, gloss: .3f).At();
            stand.Capsule(new(-.74f, .1f, z), new(-.05f, axleHeight, z), .11f, .1f, 12);
            stand.Capsule(new(.74f, .1f, z), new(.05f, axleHeight, z), .11f, .1f, 12);
            stand.Paint(WoodDark, gloss: .3f).At(0, .46f, z).Box(1.1f, .16f, .14f, steps: 2);
        }
        stand.Paint(WoodDark, gloss: .3f);
        stand.At(-.74f, .1f).Box(.3f, .22f, 1.3f, edge: .08f, steps: 2);
        stand.At(.74f, .1f).Box(.3f, .22f, 1.3f, edge: .08f, steps: 2);
        return stand.At();
    }

    /// <summary>Ten metres of steel lane between two rows of lamps.</summary>
    public static MeshBuilder Lane(float halfWidth)
    {
        const float Length = RoadModel.Length;
        var lane = new MeshBuilder();
        lane.Paint(0x8F88C9, gloss: .45f).At(0, .01f, -Length / 2);
        lane.Box(halfWidth * 2, .05f, Length, edge: .01f);
        // Arrows sit at -1.25, -3.75, -6.25 and -8.75, so the spacing of 2.5 carries on into the
        // next lane. They are 1.5 wide whatever the lane, which therefore needs a halfWidth above
        // .75.
        for (int arrow = 0; arrow < 4; arrow++)
            AddArrow(lane, -Length * (arrow + .5f) / 4);
        for (int side = -1; side <= 1; side += 2)
            AddRail(lane, side * (halfWidth + .07f));
        return lane.At();
    }

    static void AddArrow(MeshBuilder lane, float z)
    {
        List<Vector2> arrow =
        [
            new(0, .5f),
            new(-.75f, -.1f),
            new(-.75f, -.5f),
            new(0, .1f),
            new(.75f, -.5f),
            new(.75f, -.1f),
        ];
        // Lays the outline flat so that its tip, drawn towards +Y, points along the lane to -Z.
        var flat = Matrix4x4.CreateRotationX(-MathF.PI / 2);
        lane.Paint(0xFFC03A, gloss: .5f, glow: .15f);
        lane.At(flat * Matrix4x4.CreateTranslation(0, .04f, z)).Extrude(arrow, .03f, .008f);
    }

    static void AddRail(MeshBuilder lane, float x)
    {
        const float Length = RoadModel.Length;
        lane.Paint(0x4A3F8F, gloss: .6f).At(x, .06f, -Length / 2).Box(.2f, .16f, Length);
        for (int lamp = 0; lamp < 8; lamp++)
        {
            lane.Paint(0xFFD05A, gloss: .4f, glow: .9f);
            // Lamps are 1.25 apart with half a gap at each end, and sit about half sunk in the
            // rail's top at .14.
            lane.At(x, .15f, -Length * (lamp + .5f) / 8).Sphere(.07f, 12, 8);
        }
    }
}
