/*
 * Fades the renderers and texts below its entity as the camera comes near along Z. It gathers them
 * once, on the first frame, so children added later keep their own alpha.
 */
namespace Ashbrand.Content.Gates;

/// <summary>What stands across the road fades before it would cover the sword.</summary>
public sealed class FadesNearEye : Component
{
    /// <summary>Along the road, from the eye.</summary>
    const float Whole = 9;
    const float Gone = 5.6f;

    readonly List<Renderer> renderers = [];
    readonly List<WorldText> texts = [];
    float shown = 1;

    protected override void OnFirstFrame()
    {
        renderers.AddRange(Entity.AllBelow<Renderer>());
        texts.AddRange(Entity.AllBelow<WorldText>());
    }

    protected override void OnLateFrame()
    {
        if (Engine.World.Camera is not { } camera)
            return;
        float way = Entity.Position.Z - camera.Entity.Position.Z;
        // At 7.3 metres this is (7.3 - 5.6) / 3.4 = .5; from 9 metres on it is 1, and behind the
        // eye 0.
        float share = Math.Clamp((way - Gone) / (Whole - Gone), 0, 1);
        if (share == shown)
            return;
        shown = share;
        foreach (var renderer in renderers)
        foreach (var material in renderer.Own)
            material.Colour.A = share;
        foreach (var text in texts)
            (text.Colour.A, text.Edge.A) = (share, share);
    }
}
