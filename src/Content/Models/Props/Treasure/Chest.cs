/*
 * Builds a closed treasure chest and gives the rule that opens it. Chest puts body, bands, lid and
 * lock into one mesh; OpenChest maps a single point of that shape, leaving the body alone and
 * turning the lid around its back edge. The two are tied by LidHeight and the heights of the
 * parts, so a part that crossed the border would be stretched on opening.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>Everything above it belongs to the lid.</summary>
    const float LidHeight = .648f;

    public static MeshBuilder Chest()
    {
        const int Wood = 0xC4603A;
        var chest = new MeshBuilder();
        chest.Paint(Wood, .35f).At(0, .3f).Box(1.1f, .56f, .74f, .03f);
        foreach (float height in new[] { .17f, .42f })
            chest.At(0, height).Box(1.12f, .2f, .76f, .03f, 2);
        // The lid is half a barrel that lies along X.
        List<Vector2> bow = [new(-.38f, 0), new(.38f, 0)];
        // Steps 1 to 11 leave out the ends of the half circle, where the corners at -.38 and .38
        // stand instead. Step 6 gives the crown at (0, .36).
        for (int i = 1; i < 12; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI * i / 12);
            bow.Add(new(.39f * cosine, .04f + .32f * sine));
        }
        // Enlarged and lowered by .01, the hoop has its crown at about .382, so it stands .022
        // above the wood.
        List<Vector2> hoop = [.. bow.Select(point => point * 1.09f - new Vector2(0, .01f))];
        // Extrude works along Z; a quarter turn around Y lays that length along X.
        var lying = Matrix4x4.CreateRotationY(MathF.PI / 2);
        chest.Paint(Wood, .35f).At(lying * Matrix4x4.CreateTranslation(0, LidHeight, 0));
        chest.Extrude(bow, 1.1f, .03f, 2);
        chest.Paint(Gold, .8f, .85f);
        foreach (float x in new[] { -.46f, 0, .46f })
        {
            chest
                .At(lying * Matrix4x4.CreateTranslation(x, LidHeight, 0))
                .Extrude(hoop, .13f, .03f, 2);
            chest.At(x, .3f).Box(.13f, .6f, .82f, .03f, 2);
        }
        chest.At(0, .59f).Box(1.17f, .09f, .82f, .03f, 2);
        chest.At(0, .04f).Box(1.17f, .1f, .82f, .03f, 2);
        // Seen while the lid is open.
        chest.Paint(0xFFD23C, .3f, glow: .8f).At(0, .6f).Box(1, .0725f, .66f);
        chest.Paint(0xFFE27A, .8f, .7f).At(0, .465f, .43f).Box(.3f, .34f, .12f, .05f, 3);
        chest.Paint(Dark, .4f).At(0, .495f, .49f).Extrude(Outlines.Polygon(14, .05f), .02f, .004f);
        chest.At(0, .415f, .49f).Box(.04f, .13f, .02f, .006f);
        return chest.At();
    }

    /// <summary>The same with its lid open, so that gold glints below it.</summary>
    public static Vector3 OpenChest(Vector3 point)
    {
        const float Angle = .3f;
        const float Overlap = .0115f;
        // The turn by -.3 about X raises the front: a point at z = .38 is .78 from the hinge and
        // goes up by about .23.
        var hinge = new Vector3(0, LidHeight, -.4f);
        // The border is at .6365. It passes between the top of the glowing box at .63625, which
        // stays, and the feet of the hoops at .638, which go with the lid; keep it there when
        // either height changes.
        return point.Y < LidHeight - Overlap
            ? point
            : hinge + Vector3.Transform(point - hinge, Matrix4x4.CreateRotationX(-Angle));
    }
}
