/*
 * Builds the ground of one roadmap island as a single mesh. Build turns a rock body, lays a
 * coloured cap over its rim and then sets four plants along the back. It hands each of them to
 * AddPlant, which moves the builder to the plant's foot and picks the shape for the kind. The
 * shapes are therefore drawn around their own foot at y 0. The same kind and seed give the same
 * outline, plants and colours.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The ground of a small scene beside the roadmap: flat in front, with plants along its back.
/// </summary>
static class RoadmapIsland
{
    public const float Radius = 1.3f;

    public static MeshBuilder Build(SceneryKind kind, int seed)
    {
        var (rock, light, top) = kind switch
        {
            SceneryKind.Mesa => (0xC65A48, 0xF08A5A, 0xFFC27A),
            SceneryKind.Snow => (0x4C8FB5, 0x86C9DC, 0xFFFFFF),
            SceneryKind.Crystal => (0x35207E, 0x6A44CC, 0x8A66F0),
            _ => (0x8E6BC9, 0xB58BD9, 0x6FDB7A),
        };
        // Bends the round outline by three and five waves a turn and stays between .92 and 1.08.
        // Whole numbers of waves let the outline close on itself. Rock and cap share the function,
        // so the rim follows the stone below it.
        float Shore(float angle, float height) =>
            1 + .05f * MathF.Sin(angle * 3 + seed) + .03f * MathF.Sin(angle * 5 + seed * 2);
        var island = new MeshBuilder();
        ProfilePoint[] stone =
        [
            new(0, -2.1f, rock),
            new(.3f, -1.7f, rock),
            new(.7f, -1, rock),
            new(1.05f, -.42f, light),
            new(1.2f, -.12f, light),
            new(1.2f, 0),
        ];
        island.Paint(rock, .1f).Lathe(Profile.Smooth(stone, 2), 22, Shore);
        // The rock ends open at radius 1.2 and height 0. The cap starts lower, at -.16, and
        // reaches further out, so it closes over that edge. Its surface falls from .1 in the
        // middle to .05 at the rim.
        ProfilePoint[] cap =
        [
            new(1.05f, -.16f),
            new(Radius, -.12f),
            new(Radius, .05f),
            new(0, .1f),
        ];
        island.Paint(top);
        island.Finish = Surface.Pack(.15f, fill: kind == SceneryKind.Snow ? .6f : 0);
        island.Lathe(Profile.Round(cap, .09f, 4), 44, Shore);
        var random = new Random(seed);
        for (int plant = 0; plant < 4; plant++)
        {
            // The plants spread from .16 to .835 of a half turn, plus at most .1 radian. Sine
            // stays positive there, so the negated z keeps them behind the middle. The angle is
            // drawn from the random numbers before the size, and swapping the two would change the
            // islands.
            float angle = MathF.PI * (.16f + .225f * plant) + .1f * random.NextSingle();
            var foot = new Vector3(1.02f * MathF.Cos(angle), .08f, -1.0f * MathF.Sin(angle));
            // The index picks colours and heights by its remainder, so the seed must not be
            // negative.
            AddPlant(island, kind, plant + seed, foot, .46f + .22f * random.NextSingle());
        }
        // AddPlant left the builder at the last plant. This moves it back to the origin before the
        // caller adds to it.
        return island.At();
    }

    static void AddPlant(MeshBuilder island, SceneryKind kind, int index, Vector3 foot, float size)
    {
        island.At(Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(foot));
        switch (kind)
        {
            case SceneryKind.Mesa:
                AddPillar(island, index);
                break;
            case SceneryKind.Snow:
                AddFir(island);
                break;
            case SceneryKind.Crystal:
                AddCrystals(island, index);
                break;
            default:
                AddTree(island, index);
                break;
        }
    }

    static void AddTree(MeshBuilder island, int index)
    {
        int[] leaves = [0x37C987, 0x59DE8F, 0xFF9CCB];
        // The trunk starts below its foot to reach the ground: the foot is at .08, the cap near it
        // at about .06, and -.05 at the smallest size of .46 ends at .057.
        island.Paint(0x9A6A4A, .1f).Cylinder(.12f, .09f, -.05f, .7f, .02f, 10);
        island.Paint(leaves[index % 3], .15f);
        island.Placed(0, 1.1f, 0, part => part.Sphere(.52f, 18, 12));
        island.Placed(.32f, .86f, .14f, part => part.Sphere(.33f, 16, 10));
        island.Placed(-.3f, .82f, .16f, part => part.Sphere(.3f, 16, 10));
    }

    static void AddFir(MeshBuilder island)
    {
        island.Paint(0x8A6A5A, .1f).Cylinder(.1f, .09f, -.05f, .4f, .02f, 8);
        for (int layer = 0; layer < 3; layer++)
        {
            // The radii are .62, .48 and .34. Each cone is .7 high but the next starts only .42
            // further up, so they overlap.
            float radius = .62f - .14f * layer;
            island.Placed(
                0,
                .3f + .42f * layer,
                0,
                part =>
                {
                    part.Paint(0x1FA596, .15f);
                    part.Lathe(
                        Profile.Round([new(0, 0), new(radius, 0), new(0, .7f)], .07f, 3),
                        18
                    );
                    part.Paint(0xFFFFFF, .1f);
                    // At height .28 the green cone has shrunk to .6 of its radius. The snow starts
                    // at .66 and ends at .74 instead of .7, so it lies just outside the green.
                    part.Lathe(Profile.Round([new(radius * .66f, .28f), new(0, .74f)], .03f), 18);
                }
            );
        }
    }

    static void AddPillar(MeshBuilder island, int index)
    {
        int[] layers = [0xD9604A, 0xF58F5C, 0xFFC27A, 0xF07A52];
        // Gives 2, 1.45 and .9 for the indices 1, 2 and 3, so neighbouring pillars differ in
        // height.
        float top = .9f + .55f * (index * 2 % 3);
        ProfilePoint[] profile =
        [
            new(.46f, -.1f, layers[0]),
            new(.4f, top * .3f, layers[1]),
            new(.36f, top * .52f, layers[2]),
            new(.39f, top * .7f, layers[3]),
            new(.41f, top),
            new(0, top),
        ];
        island.Paint(layers[0], .1f).Lathe(Profile.Round(profile, .06f), 12);
    }

    static void AddCrystals(MeshBuilder island, int index)
    {
        int[] colours = [0x3DF2FF, 0xFF6BE0, 0xA27BFF];
        island.Paint(colours[index % 3], .7f, glow: .6f);
        for (int spike = 0; spike < 3; spike++)
        {
            // The three spikes fan out at -.42, 0 and .42 from one foot, the middle one the
            // largest. The index turns the whole fan, so neighbours don't look alike.
            var place = Placing.At(0, 0, 0, 0, index * 1.7f, -.42f + .42f * spike);
            float size = spike == 1 ? 1.1f : .7f;
            island.Placed(
                Matrix4x4.CreateScale(size) * place,
                part => part.Lathe([new(.13f, -.1f), new(.24f, 1), new(0, 1.55f)], 6)
            );
        }
    }
}
