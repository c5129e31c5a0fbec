/*
 * Checks the models of the things on the road, whole and cut. Every target kind must have a prop,
 * each prop must stand on the ground with a sound mesh at each level of detail, and its pieces
 * must together fill the same box as the whole. ForEachProp runs such a check for all props in
 * parallel, so building them must work from several threads.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;

namespace Ashbrand.Content.Tests.Models;

public class PropLibraryTests
{
    /// <summary>
    /// Points on it satisfy normal · p = .45. The normal's Y is 1 / √1.09 ≈ .958, so the cut
    /// crosses the upright axis at about .47, below the least height allowed for a prop, .7.
    /// </summary>
    static readonly Plane slanted = new(Vector3.Normalize(new(.3f, 1, 0)), -.45f);

    /// <summary>
    /// Names hidden in a kind need a model too. The check goes one way: a prop that no kind uses is
    /// allowed.
    /// </summary>
    [Fact]
    public void EveryKindOfTheRoadHasAModel() =>
        Assert.Empty(
            TargetKinds
                .All.SelectMany(kind => kind.Hidden.Append(kind.Name))
                .Except(PropLibrary.All.Select(prop => prop.Name))
        );

    /// <summary>All at once, as content makes them while loading.</summary>
    static void ForEachProp(Action<string> check) =>
        Parallel.ForEach(PropLibrary.All, prop => check(prop.Name));

    [Fact]
    public void PropsStandOnTheRoadAndTurnTheirSkinOutwards() => ForEachProp(AssertStands);

    static void AssertStands(string name)
    {
        var prop = PropWorkshop.Whole(name);

        Assert.InRange(prop.Min.Y, -.03f, .06f);
        Assert.InRange(prop.Max.Y, .7f, 2.25f);
        Assert.All(prop.Levels, level => Skin.AssertSound(level.Data));
        // Level 2 must have fewer triangles than level 0.
        Assert.True(prop.Levels[2].Data.Indices.Length < prop.Levels[0].Data.Indices.Length);
    }

    [Fact]
    public void PiecesFillThePlaceOfTheWhole() => ForEachProp(AssertPiecesFill);

    static void AssertPiecesFill(string name)
    {
        var whole = PropWorkshop.Whole(name);
        var pieces = PropLibrary.Pieces(name, slanted);

        Assert.Equal(2, pieces.Length);
        Assert.All(pieces, piece => Assert.Equal(2, piece.Mesh.SlotCount));
        Assert.All(pieces, piece => Skin.AssertSound(piece.Mesh.Finest));
        // A piece's mesh is measured from its own centre, so the centre is added to get back to
        // the place in the whole. The start values 9 and -9 lie far outside a prop, so the first
        // piece replaces them.
        var low = pieces.Aggregate(
            new Vector3(9),
            (min, one) => Vector3.Min(min, one.Mesh.Min + one.Centre)
        );
        var high = pieces.Aggregate(
            new Vector3(-9),
            (max, one) => Vector3.Max(max, one.Mesh.Max + one.Centre)
        );
        Assert.True(Vector3.Distance(low, whole.Min) < .01f);
        Assert.True(Vector3.Distance(high, whole.Max) < .01f);
    }

    /// <summary>Its three planes don't meet in one line; what lies between them is left out.</summary>
    [Fact]
    public void ABarrelFallsIntoSixStaves() =>
        Assert.Equal(6, PropWorkshop.Pieces(PropLibrary.Of("barrel"), CutStyle.Staves).Length);
}
