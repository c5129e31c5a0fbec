/*
 * Builds a sleeve that runs from the wrist back and down along a slanted axis, with gold bands and
 * a glowing jewel. The builder is first set to that axis, so heights in the profiles are distances
 * from the wrist.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The sleeve of the player.</summary>
public static class ArmModel
{
    const int Cloth = 0x5B3BE0;
    const int Gold = 0xFFC73A;

    /// <summary>Leaves the screen in every pose.</summary>
    const float Full = 6.5f;

    public static MeshBuilder Build() => Build(Cloth, Full);

    /// <summary>One that stands on a podium has to end above it.</summary>
    public static MeshBuilder Build(int cloth, float length)
    {
        var along = Vector3.Normalize(new Vector3(0, -.28f, .46f));
        var wrist = new Vector3(0, -.3f, .66f);
        // Points down and completes a right-handed set of axes with X and along.
        var side = Vector3.Cross(Vector3.UnitX, along);
        var arm = new MeshBuilder();
        arm.At(Placing.Basis(Vector3.UnitX, along, side, wrist));
        AddBand(arm, from: -.02f, inner: .2f, outer: .31f);
        // The second band covers .78 to .9, so a sleeve too short to reach it goes without.
        if (length > 1)
            AddBand(arm, from: .78f, inner: .3f, outer: .4f);
        ProfilePoint[] sleeve =
        [
            new(.27f, .06f),
            new(.31f, .3f),
            new(.36f, .8f),
            new(.42f, 1.5f),
            new(.5f, 3.2f),
            new(.58f, Full),
        ];
        // Cuts at whole profile points, not at the exact length: 2 ends the sleeve at 1.5. Below
        // .3 fewer than two points remain, too few for a surface.
        var shown = sleeve.Where(point => point.Height <= length).ToArray();
        arm.Paint(cloth, gloss: .5f).Lathe(Profile.Smooth(shown, 4), 32);
        // Worked out in the mesh's own axes, because the At below replaces the slanted ones. Minus
        // side is up, and .3 is just under the sleeve's radius there, so the jewel sits half sunk.
        var jewel = wrist + along * .42f - side * .3f;
        arm.Paint(0x8CFFF2, gloss: .4f, glow: 1).At(jewel.X, jewel.Y, jewel.Z).Sphere(.09f, 14, 8);
        return arm.At();
    }

    static void AddBand(MeshBuilder arm, float from, float inner, float outer)
    {
        ProfilePoint[] band =
        [
            new(inner, from),
            new(outer, from),
            new(outer + .01f, from + .12f),
            new(inner, from + .12f),
        ];
        arm.Paint(Gold, gloss: .75f, metal: .85f).Lathe(Profile.Round(band, .03f), 32);
    }
}
