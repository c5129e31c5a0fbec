using Ashbrand.Content.Shaping;
using Ashbrand.Content.Tests.Models;

namespace Ashbrand.Content.Tests.Shaping;

public class PropCutterTests
{
    /// <summary>
    /// A ball of radius 1 that is cut .4 above its middle leaves a cap of height .6 with the volume
    /// pi .6² (3 - .6) / 3 = .905; the whole ball has 4.189.
    /// </summary>
    [Fact]
    public void PiecesAreClosedAndAddUpToTheWhole()
    {
        var ball = new MeshBuilder().Sphere(1, 64, 40);
        Plane[] cut = [new(Vector3.UnitY, -.4f)];

        var pieces = PropCutter.Cut(ball, cut, new Inside(0xFFFFFF));

        Assert.Equal(2, pieces.Count);
        Assert.Equal(.905f, Skin.Volume(pieces[0].Build()), .02f);
        Assert.Equal(4.189f - .905f, Skin.Volume(pieces[1].Build()), .04f);
    }

    [Fact]
    public void SeveralCutsLeaveAPieceForEachCorner()
    {
        var box = new MeshBuilder().Box(2, 2, 2, .02f);
        Plane[] cuts = [new(Vector3.UnitX, 0), new(Vector3.UnitY, -.5f)];

        var volumes = PropCutter
            .Cut(box, cuts, new Inside(0xFFFFFF))
            .Select(piece => Skin.Volume(piece.Build()))
            .Order()
            .ToArray();

        Assert.Equal([1, 1, 3, 3], volumes.Select(volume => MathF.Round(volume, 1)));
    }
}
