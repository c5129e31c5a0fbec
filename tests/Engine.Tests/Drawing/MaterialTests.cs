/*
 * Checks that renderers can share a material and still be painted alone. Shared holds the
 * materials in use, and asking for Own puts a copy for this renderer in their place, which later
 * reads of Shared show too. The last test needs no scene: with empty at 0.2 and full at -1, a
 * filler of -0.4 has gone 0.6 of 1.2, which is 0.5.
 */
namespace Ashbrand.Engine.Tests.Drawing;

public class MaterialTests
{
    static readonly Colour red = Colour.Of(0xFF0000);

    static Renderer Painted(Material paint) =>
        Entity.New("Thing").Add<Renderer>(renderer => renderer.Shared = [paint]);

    [Fact]
    public void AnOwnMaterialLeavesTheAssetAndOtherUsersAlone()
    {
        Loop.Reset();
        var paint = new Material();
        var one = Painted(paint);
        var other = Painted(paint);

        one.Own[0].Set("_BaseColor", red);

        Assert.Equal(Colour.White, paint.Colour);
        Assert.Equal(Colour.White, other.Shared[0].Colour);
        Assert.Equal(red, one.Shared[0].GetColour("_BaseColor"));
    }

    [Fact]
    public void TheCopyOfALivingThingIsPaintedAloneToo()
    {
        Loop.Reset();
        var model = Painted(new Material());
        // The model has its own material before it is copied. If the copy took that one over as
        // its own, painting the copy would change the model too.
        model.Own[0].Set("_Filler", .1f);
        var copy = model.Copy();

        copy.Own[0].Set("_Filler", -1);

        Assert.Equal(.1f, model.Own[0].GetNumber("_Filler"));
    }

    [Fact]
    public void UnknownValuesAreKeptAndGoIntoOwnMaterials()
    {
        Loop.Reset();
        var paint = new Material();
        // A value set by name has to be carried into the own material as a separate entry, so that
        // 0.2 there leaves 0.7 here.
        paint.Set("_Wetness", .7f);
        var thing = Painted(paint);

        thing.Own[0].Set("_Wetness", .2f);

        Assert.Equal(.7f, paint.GetNumber("_Wetness"));
        Assert.Equal(.2f, thing.Own[0].GetNumber("_Wetness"));
    }

    /// <summary>The values may fall, and don't leave the model at either end.</summary>
    [Theory]
    [InlineData(.2f, 0)]
    [InlineData(.5f, 0)]
    [InlineData(-.4f, .5f)]
    [InlineData(-1, 1)]
    [InlineData(-3, 1)]
    public void AFillerRunsFromEmptyToFull(float filler, float reached) =>
        Assert.Equal(reached, new Filling { Empty = .2f, Full = -1 }.ShareOf(filler), 5);
}
