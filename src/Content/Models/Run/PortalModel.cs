using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// The round frame of a portal; the opening faces +Z and its centre is the origin.
public static class PortalModel
{
    public const float Radius = 2.35f;
    const int StoneCount = 12;

    public static MeshBuilder Build(int stone, int stoneLight, int glow)
    {
        var portal = new MeshBuilder();
        var upright = Matrix4x4.CreateRotationX(MathF.PI / 2);
        portal.Paint(stone, gloss: .5f).At(upright).Torus(Radius + .24f, .27f, 64, 16);
        portal
            .Paint(glow, gloss: .4f, glow: 1)
            .At(upright * Matrix4x4.CreateTranslation(0, 0, .12f));
        portal.Torus(Radius + .02f, .07f, 64, 10);
        for (int i = 0; i < StoneCount; i++)
            AddStone(portal, i, stoneLight, glow);
        AddStep(portal, stone, stoneLight);
        return portal.At();
    }

    static void AddStone(MeshBuilder portal, int index, int colour, int glow)
    {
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
        portal.At(Matrix4x4.CreateTranslation(0, 0, .36f) * place).Lathe(gem, 4);
    }

    static void AddStep(MeshBuilder portal, int stone, int stoneLight)
    {
        float ground = -Radius - .62f;
        portal
            .Paint(stone, gloss: .4f)
            .At(0, ground + .16f)
            .Box(4.4f, .34f, 1.7f, edge: .12f, steps: 3);
        portal.Paint(stoneLight, gloss: .4f).At(0, ground + .42f).Box(3.2f, .3f, 1.2f, .1f, 3);
    }

    /// The plate that names the level behind the portal; it hangs in front of the ring's top.
    public static MeshBuilder Plate(float width)
    {
        var plate = new MeshBuilder();
        plate.Paint(0xFFC73A, gloss: .8f, metal: .7f).At(0, Radius + .2f, .42f);
        plate.Box(width + .26f, 1.16f, .26f, edge: .13f, steps: 3);
        plate
            .Paint(0x4A2BC0, gloss: .55f)
            .At(0, Radius + .2f, .5f)
            .Box(width, .9f, .24f, edge: .1f, steps: 3);
        return plate.At();
    }
}
