/*
 * Checks the generated sword, axe and ore meshes as plain geometry, without loading a scene. Two
 * tests pose a blade through Shaped, which returns only the lowest and highest corner of the
 * result, so they compare extents and not single vertices. The third hands the finest mesh of each
 * part to Skin.AssertSound.
 */
using Ashbrand.Content.Models;

namespace Ashbrand.Content.Tests.Models;

public class WeaponTests
{
    [Theory]
    [InlineData(1, 36)]
    [InlineData(36, 1)]
    [InlineData(7, 24)]
    public void AnyBladeGrowsIntoTheFormOfAnyLevel(int from, int to)
    {
        var (low, high) = Shaped(SwordMeshes.Blade(from), PartShapes.WeightsOf(to));
        var goal = SwordMeshes.Blade(to);

        Assert.True(Vector3.Distance(low, goal.Min) < .01f);
        Assert.True(Vector3.Distance(high, goal.Max) < .01f);
    }

    [Fact]
    public void ABrokenBladeIsShorterAndAMoltenOneLiesFlat()
    {
        var blade = SwordMeshes.Blade(17);
        float HeightAt(int shape) => Shaped(blade, new() { [shape] = 100 }).High.Y;

        // Weight 100 applies the shape in full, so this is the share of the whole blade's height
        // that is left.
        Assert.InRange(HeightAt(PartShapes.Break) / blade.Max.Y, .6f, .9f);
        Assert.InRange(HeightAt(PartShapes.SecondMelt) / blade.Max.Y, .05f, .25f);
    }

    [Fact]
    public void EveryPartAndOreHasSoundSkin()
    {
        // The upper bound is exclusive, hence the + 1 to include the highest age.
        Parallel.For(
            1,
            MetalAge.Highest + 1,
            level =>
            {
                Mesh[] meshes =
                [
                    SwordMeshes.Blade(level),
                    SwordMeshes.Guard(level),
                    SwordMeshes.Handle(level),
                    AxeMeshes.Head(level),
                    OreModel.ToMesh(level),
                ];
                Assert.All(meshes, mesh => Skin.AssertSound(mesh.Finest));
            }
        );
    }

    static (Vector3 Low, Vector3 High) Shaped(Mesh mesh, Dictionary<int, float> weights)
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        for (int i = 0; i < mesh.VertexCount; i++)
        {
            // Shapes hold whole positions and not offsets, so each one adds its difference from
            // this unshaped place: own 2, shape 3 and weight 50 give 2.5.
            var own = mesh.Finest.Vertices[i].Position;
            var place = own;
            foreach (var (shape, weight) in weights)
                place += (mesh.BlendShapes[shape].Positions[i] - own) * weight / 100;
            low = Vector3.Min(low, place);
            high = Vector3.Max(high, place);
        }
        return (low, high);
    }
}
