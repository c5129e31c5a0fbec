/*
 * Builds the frame, the name plate and the swirling surface of a portal as three separate meshes
 * that share Radius and the same origin. Build lays a stone ring and a thin glowing ring, sets
 * twelve stones round them and adds two steps below. Swirl computes its own triangles and adds a
 * second, wound-up copy as a blend shape, so the opening can be animated.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The round frame of a portal; the opening faces +Z and its centre is the origin.</summary>
public static class PortalModel
{
    public const float Radius = 2.35f;
    const int StoneCount = 12;

    public static MeshBuilder Build(int stone, int stoneLight, int glow)
    {
        var portal = new MeshBuilder();
        // Rings are made lying flat around Y; a quarter turn about X makes them face Z.
        var upright = Matrix4x4.CreateRotationX(MathF.PI / 2);
        portal.Paint(stone, gloss: .5f).At(upright).Torus(Radius + .24f, .27f, 64, 16);
        portal
            .Paint(glow, gloss: .4f, glow: 1)
            .At(upright * Matrix4x4.CreateTranslation(0, 0, .12f));
        // This tube sits at the inner edge of the stone ring and is partly sunk into it, moved
        // forward so that it shows from the front.
        portal.Torus(Radius + .02f, .07f, 64, 10);
        for (int i = 0; i < StoneCount; i++)
            AddStone(portal, i, stoneLight, glow);
        AddStep(portal, stone, stoneLight);
        return portal.At();
    }

    static void AddStone(MeshBuilder portal, int index, int colour, int glow)
    {
        // Angles count from the top, and the half step puts the first stone at 15 degrees, leaving
        // the top itself between two stones. Large ones are 1, 4, 7 and 10, at 45, 135, 225 and
        // 315 degrees.
        float angle = MathF.Tau * (index + .5f) / StoneCount;
        bool large = index % 3 == 1;
        var place =
            Matrix4x4.CreateTranslation(0, Radius + .3f, 0) * Matrix4x4.CreateRotationZ(angle);
        portal.Paint(colour, gloss: .55f).At(place);
        portal.Box(large ? .78f : .6f, large ? .72f : .56f, .72f, edge: .14f, steps: 3);
        if (!large)
            return;
        ProfilePoint[] gem = [new(0, -.22f), new(.16f, 0), new(0, .22f)];
        portal.Paint(glow, gloss: .7f, glow: 1);
        // The gem is moved to the stone's front face, half of its .72 depth, before the stone's
        // own placement carries both round the ring.
        portal.At(Matrix4x4.CreateTranslation(0, 0, .36f) * place).Lathe(gem, 4);
    }

    static void AddStep(MeshBuilder portal, int stone, int stoneLight)
    {
        // Puts the ground at -2.97. The steps reach .33 and .57 above it, so the upper one ends at
        // -2.40, just below the opening's edge at -2.35.
        float ground = -Radius - .62f;
        portal
            .Paint(stone, gloss: .4f)
            .At(0, ground + .16f)
            .Box(4.4f, .34f, 1.7f, edge: .12f, steps: 3);
        portal.Paint(stoneLight, gloss: .4f).At(0, ground + .42f).Box(3.2f, .3f, 1.2f, .1f, 3);
    }

    /// <summary>
    /// The plate that names the level behind the portal; it hangs in front of the ring's top.
    /// </summary>
    public static MeshBuilder Plate(float width)
    {
        var plate = new MeshBuilder();
        plate.Paint(0xFFC73A, gloss: .8f, metal: .7f).At(0, Radius + .2f, .42f);
        // The extra .26 in width and in height leaves a gold border of .13 on each side of the
        // inner panel.
        plate.Box(width + .26f, 1.16f, .26f, edge: .13f, steps: 3);
        plate
            .Paint(0x4A2BC0, gloss: .55f)
            .At(0, Radius + .2f, .5f)
            .Box(width, .9f, .24f, edge: .1f, steps: 3);
        return plate.At();
    }

    /// <summary>The swirl that fills the ring; blend shape 0 closes it to a point.</summary>
    public static Mesh Swirl(int bright, int deep)
    {
        const int Rings = 14;
        const int Sides = 48;
        var swirl = new MeshBuilder { Finish = Surface.Pack(.3f, glow: .85f) };
        // The surface is a shallow funnel: z is 0 at the rim and -.5 in the middle. The cast is
        // needed, as whole-number division would give 0 for each ring but the last.
        Vector3 Corner(int ring, int side)
        {
            float radius = Radius * ring / Rings;
            var (sine, cosine) = MathF.SinCos(MathF.Tau * side / Sides);
            return new(
                radius * cosine,
                radius * sine,
                -.5f * MathF.Pow(1 - ring / (float)Rings, 2)
            );
        }

        // Three arms of light that wind inwards.
        uint ColourAt(int ring, int side)
        {
            // Three whole waves per turn make the colours meet where the last side joins the
            // first, and .75 per ring bends them into spirals. The mixing share peaks at .85 in
            // the middle and at 1 on the rim.
            float turn = MathF.Tau * side / Sides * 3 + ring * .75f;
            float light = .5f + .5f * MathF.Sin(turn);
            return Tint.Of(Tint.Mix(deep, bright, light * light * .85f + .15f * ring / Rings));
        }

        for (int ring = 0; ring < Rings; ring++)
        for (int side = 0; side < Sides; side++)
        {
            var (inner, outer) = (Corner(ring, side), Corner(ring + 1, side));
            var (innerNext, outerNext) = (Corner(ring, side + 1), Corner(ring + 1, side + 1));
            uint a = ColourAt(ring, side);
            uint b = ColourAt(ring + 1, side);
            uint c = ColourAt(ring + 1, side + 1);
            uint d = ColourAt(ring, side + 1);
            swirl.AddTriangle(inner, outer, outerNext, a, b, c);
            swirl.AddTriangle(inner, outerNext, innerNext, a, c, d);
        }
        return swirl.ToMesh("portal", blends: [("closed", swirl.Moved(Closed))]);
    }

    /// <summary>It winds up while it shrinks.</summary>
    static Vector3 Closed(Vector3 point)
    {
        // The rim keeps its angle while points further in turn more: halfway out it is about 1.24
        // radians. Shrinking to a hundredth leaves a spot of radius .0235.
        var turn = Matrix4x4.CreateRotationZ(2.5f * (1 - point.Length() / Radius));
        return Vector3.Transform(point * .01f, turn);
    }
}
