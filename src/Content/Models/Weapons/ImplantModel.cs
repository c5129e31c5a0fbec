using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Thorns set into the blade. Every level adds length, every second one a pair; their outline goes
/// from thorn to wing.
/// </summary>
public static class ImplantModel
{
    public const int HighestLevel = 8;
    const int MostPairs = 5;

    /// <summary>A thorn without any size has no sides: it would stay grey once it has grown.</summary>
    const float Unseen = .01f;

    /// <summary>
    /// Pairs that a level has not yet are there too, too small to be seen, so that levels can be blended.
    /// </summary>
    public static void Add(MeshBuilder mesh, int implantLevel, SwordLevels levels, MetalAge look)
    {
        float width = SwordModel.WidthOf(levels.Width);
        float length = SwordModel.LengthOf(levels.Length);
        int pairs = 1 + implantLevel / 2;
        float share = (implantLevel - 1f) / (HighestLevel - 1);
        foreach (int side in new[] { -1, 1 })
            for (int pair = 0; pair < MostPairs; pair++)
            {
                float along = .10f + .15f * pair;
                var root = BladeModel.EdgeAt(levels.Power, width, length, along, side);
                float lean = side * (1.25f - .12f * pair - .6f * share);
                float size = (.42f + .055f * implantLevel) * (1 - .09f * pair);
                var place =
                    Matrix4x4.CreateScale(pair < pairs ? 1 : Unseen)
                    * Matrix4x4.CreateRotationZ(-lean)
                    * Matrix4x4.CreateScale(SwordModel.AsideOf(levels.Power), 1, 1)
                    * Matrix4x4.CreateTranslation(
                        root * new Vector3(.86f, 1, 1) + new Vector3(0, 0, .07f)
                    );
                mesh.Placed(place, thorn => AddThorn(thorn, size, share, side, look));
            }
    }

    static void AddThorn(MeshBuilder mesh, float size, float share, int side, MetalAge look)
    {
        mesh.Metal(look.Trim).Placed(0, .02f, 0, socket => socket.Sphere(.1f, 12, 8));
        mesh.Rising(
            look.Core,
            Tint.Lighter(look.Core, .6f),
            thorn =>
                thorn.Gem(0xFFFFFF, .2f).Plate(Thorn(size, share, side), .16f, new(0, size * .35f))
        );
    }

    static List<Vector2> Thorn(float size, float share, int side)
    {
        float belly = .13f + .13f * share;
        float hook = side * .28f * share;
        List<Vector2> outline =
        [
            new(-.09f, 0),
            new(.09f, 0),
            new(belly + hook * .2f, .42f),
            new(belly * .7f + hook * .6f, .74f),
            new(hook, 1),
            new(-belly * .5f + hook * .5f, .7f),
            new(-belly + hook * .1f, .4f),
        ];
        return [.. outline.Select(point => point * size)];
    }
}
