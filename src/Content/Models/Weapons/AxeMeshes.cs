using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The three parts of an axe as meshes that grow, melt and get dents, at the width and length of
/// level 0. The handle lies around the middle of the grip; head and collar lie around the point at
/// `AxeModel.HeadHeight(0)` above it.
/// </summary>
public static class AxeMeshes
{
    public static Mesh Head(int level)
    {
        MeshBuilder Made(int of) => AxeModel.Head(of, SwordModel.WidthOf(0));
        var own = Made(level);
        return PartShapes.Growing(
            $"axe head {level}",
            own,
            Made,
            new()
            {
                [PartShapes.FirstMelt] = Melt.Soft(own),
                [PartShapes.SecondMelt] = Melt.Puddle(own),
                [PartShapes.Break] = new Dents(own).In(own),
            }
        );
    }

    public static Mesh Collar(int level) =>
        PartShapes.Melting($"axe collar {level}", level, AxeModel.Collar);

    public static Mesh Handle(int level) =>
        PartShapes.Melting($"axe handle {level}", level, of => AxeModel.Handle(of, 0));
}
