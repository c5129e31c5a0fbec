/*
 * Checks that a preview can be fitted only once its panel has a size, and where its eye then
 * stands.
 */
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Tests.Drawing;

public class PreviewFrameTests
{
    /// <summary>Offers open out of nothing, and are drawn from their first frame on.</summary>
    [Fact]
    public void ModelsAreMeasuredOnceTheirPanelHasASize()
    {
        Loop.Reset();
        var panel = Entity.New("Panel");
        // Both lists are empty, so the fit can go only by the two vectors.
        var shape = new MeshData([], [], Vector3.Zero, new Vector3(1, 2, 1));
        Entity
            .New("Model", panel)
            .Add<Renderer>(model => model.Mesh = new Mesh("box", new MeshLevel(shape, 0)));
        var frame = new PreviewFrame(panel.Add<Preview>());
        panel.LocalScale = Vector3.Zero;
        // False means not measured yet; the same frame must succeed when asked again later.
        Assert.False(frame.Fit());
        panel.LocalScale = Vector3.One;
        Assert.True(frame.Fit());
        Assert.InRange(frame.Look(1).Eye.Y, .9f, 3);
    }
}
