/*
 * Makes an island from a scenery kind and a seed, in three layers: a lathed rock, a lathed cap
 * whose top lies near y = .2, and five plants standing on it. Build draws one random turn that
 * shapes both the outline and the ring of plants, then a distance and a size for each plant. The
 * kind picks the colours in GroundOf and the sort of plant in AddPlant. All helpers write into the
 * same builder, each setting paint and placement before it adds a shape.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Floating islands beside the road: a hanging rock, a cap of ground and what grows on it.</summary>
public static class IslandModel
{
    readonly record struct Ground(int Rock, int RockLight, int Top);

    public static MeshBuilder Build(SceneryKind kind, int seed)
    {
        var island = new MeshBuilder();
        // The seed fixes the island, but only while the numbers are drawn in the same order: turn
        // first, then distance and size for each plant. An extra draw in between changes what
        // follows it.
        var random = new Random(seed);
        float turn = random.NextSingle() * MathF.Tau;
        AddRock(island, GroundOf(kind), turn);
        for (int plant = 0; plant < 5; plant++)
        {
            // Five steps of 1.31 radians come to slightly more than a full circle, so the plants
            // spread all round without standing at equal gaps. Distances run from .45 to 1.5, well
            // inside the cap's edge of about 2.4.
            float angle = turn + plant * 1.31f;
            float distance = .45f + 1.05f * random.NextSingle();
            float size = .7f + .55f * random.NextSingle();
            var foot = new Vector3(distance * MathF.Cos(angle), .16f, distance * MathF.Sin(angle));
            AddPlant(island, kind, plant, foot, size);
        }
        return island.At();
    }

    /// <summary>
    /// Kinds that are not named fall back to the last colours, just as AddPlant falls back to
    /// trees; a new kind with its own look needs a case in both.
    /// </summary>
    static Ground GroundOf(SceneryKind kind) =>
        kind switch
        {
            SceneryKind.Mesa => new(0xC65A48, 0xF08A5A, 0xFFC27A),
            SceneryKind.Snow => new(0x4C8FB5, 0x86C9DC, 0xFFFFFF),
            SceneryKind.Crystal => new(0x35207E, 0x5A38B8, 0x6E4BD8),
            _ => new(0x8E6BC9, 0xB58BD9, 0x6FDB7A),
        };

    static void AddRock(MeshBuilder island, Ground ground, float turn)
    {
        // Scales the radius by 1 plus or minus at most .23. The angle is multiplied by whole
        // numbers only, so the outline meets itself after a full turn.
        float Wobble(float angle, float height)
        {
            float wide = MathF.Sin(angle * 2 + turn + height);
            float fine = MathF.Sin(angle * 5 + height * 2);
            return 1 + .15f * wide + .08f * fine;
        }

        ProfilePoint[] rock =
        [
            new(0, -3.3f, ground.Rock),
            new(.42f, -2.7f, ground.Rock),
            new(1.05f, -1.7f, ground.Rock),
            new(1.7f, -.9f, ground.RockLight),
            new(2.15f, -.35f, ground.RockLight),
            new(2.2f, -.1f),
        ];
        island.Paint(ground.Rock, gloss: .1f).At().Lathe(Profile.Smooth(rock, 2), 20, Wobble);

        // Uses the same two bulges and the same turn as the rock's wide wave, so the cap juts out
        // roughly where the rock does.
        float Shore(float angle, float height) => 1 + .13f * MathF.Sin(angle * 2 + turn);
        ProfilePoint[] cap = [new(1.9f, -.28f), new(2.4f, -.2f), new(2.36f, .12f), new(0, .22f)];
        island.Paint(ground.Top, gloss: .12f).Lathe(Profile.Round(cap, .16f, 4), 36, Shore);
    }

    static void AddPlant(MeshBuilder island, SceneryKind kind, int index, Vector3 foot, float size)
    {
        switch (kind)
        {
            case SceneryKind.Mesa:
                AddPillar(island, foot, size);
                break;
            case SceneryKind.Snow:
                AddFir(island, foot, size);
                break;
            case SceneryKind.Crystal:
                AddCrystal(island, index, foot, size);
                break;
            default:
                AddTree(island, index, foot, size);
                break;
        }
    }

    static void AddTree(MeshBuilder island, int index, Vector3 foot, float size)
    {
        // With five plants the leaf colours run 0, 1, 2, 0, 1.
        int[] leaves = [0x37C987, 0x59DE8F, 0xFF9CCB];
        island.Paint(0x9A6A4A, gloss: .1f).At(foot.X, foot.Y, foot.Z);
        island.Cylinder(.1f, .075f, -.05f, size * .7f, edge: .02f, sides: 10);
        island.Paint(leaves[index % 3], gloss: .15f);
        // For size 1 this ball reaches down to 1.05 - .47 = .58, below the trunk's end at .7,
        // which hides the cut top.
        AddBall(island, foot + new Vector3(0, size * 1.05f, 0), size * .47f);
        AddBall(island, foot + new Vector3(size * .27f, size * .84f, size * .12f), size * .3f);
        AddBall(island, foot + new Vector3(-size * .26f, size * .8f, size * .16f), size * .27f);
    }

    /// <summary>
    /// The centre counts from the island's origin, so callers add the foot themselves.
    /// </summary>
    static void AddBall(MeshBuilder island, Vector3 centre, float radius)
    {
        island.At(centre.X, centre.Y, centre.Z).Sphere(radius, 18, 12);
    }

    static void AddPillar(MeshBuilder island, Vector3 foot, float size)
    {
        int[] layers = [0xD9604A, 0xF58F5C, 0xFFC27A, 0xF07A52];
        // Size stretches only the height, here from about 1.3 to 2.4; the radii stay fixed. The
        // profile starts at -.1 to sink the pillar into the sloping cap.
        float top = size * 1.9f;
        ProfilePoint[] profile =
        [
            new(.42f, -.1f, layers[0]),
            new(.36f, top * .3f, layers[1]),
            new(.33f, top * .52f, layers[2]),
            new(.36f, top * .7f, layers[3]),
            new(.38f, top),
            new(0, top),
        ];
        island.Paint(layers[0], gloss: .1f).At(foot.X, foot.Y, foot.Z);
        island.Lathe(
            Profile.Round(profile, .06f),
            12,
            (angle, _) => 1 + .07f * MathF.Sin(angle * 3)
        );
    }

    static void AddFir(MeshBuilder island, Vector3 foot, float size)
    {
        island.Paint(0x8A6A5A, gloss: .1f).At(foot.X, foot.Y, foot.Z);
        island.Cylinder(.09f, .08f, -.05f, size * .4f, edge: .02f, sides: 8);
        for (int layer = 0; layer < 3; layer++)
        {
            // For size 1 the tiers start at .3, .7 and 1.1 and are .68 tall, so each covers the
            // tip of the one below. The trunk ends at .4, inside the lowest tier.
            float bottom = size * (.3f + .4f * layer);
            float radius = size * (.56f - .13f * layer);
            island.Paint(0x1FA596, gloss: .15f).At(foot.X, foot.Y + bottom, foot.Z);
            island.Lathe(
                Profile.Round([new(0, 0), new(radius, 0), new(0, size * .68f)], .07f, 3),
                16
            );
            // The snow starts .3 up the tier, where the green cone has shrunk to about .56 of its
            // radius. At .66 it lies outside the green, and its tip at .73 tops the tier's .68.
            island.Paint(0xFFFFFF, gloss: .1f).At(foot.X, foot.Y + bottom + size * .3f, foot.Z);
            island.Lathe(Profile.Round([new(radius * .66f, 0), new(0, size * .43f)], .03f), 16);
        }
    }

    static void AddCrystal(MeshBuilder island, int index, Vector3 foot, float size)
    {
        int[] colours = [0x3DF2FF, 0xFF6BE0, 0xA27BFF];
        ProfilePoint[] profile = [new(.1f, -.1f), new(.2f, size * .95f), new(0, size * 1.5f)];
        island.Paint(colours[index % 3], gloss: .7f, glow: .7f);
        for (int spike = 0; spike < 3; spike++)
        {
            var lean = Matrix4x4.CreateRotationZ(-.42f + .42f * spike);
            var turn = Matrix4x4.CreateRotationY(index * 1.7f + spike);
            var scale = Matrix4x4.CreateScale(spike == 1 ? 1 : .62f);
            // The order matters: scale and lean act about the spike's own foot, the turn then
            // swings the lean round the upright axis, and the move to the foot comes last. Spike 1
            // stands straight at full size; the others lean .42 radians either way at .62.
            island.At(scale * lean * turn * Matrix4x4.CreateTranslation(foot)).Lathe(profile, 6);
        }
    }
}
