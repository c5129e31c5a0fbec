namespace Ashbrand.Content;

/// <summary>What stands across the road fades before it would cover the sword.</summary>
public sealed class FadesNearEye : Component
{
    // Metres along the road from the eye.
    public float Whole = 9;
    public float Gone = 5.6f;

    readonly List<Renderer> renderers = [];
    readonly List<WorldText> texts = [];
    readonly List<(LightPanel Panel, float First, float Second)> lights = [];
    float shown = 1;

    protected override void OnLateFrame()
    {
        if (Engine.World.Camera is not { } camera)
            return;
        float way = Entity.Position.Z - camera.Entity.Position.Z;
        float share = Math.Clamp((way - Gone) / (Whole - Gone), 0, 1);
        if (share == shown)
            return;
        if (shown == 1)
            Gather();
        shown = share;
        foreach (var renderer in renderers)
        foreach (var material in renderer.Own)
            material.Colour.A = share;
        foreach (var text in texts)
            (text.Colour.A, text.Edge.A) = (share, share);
        foreach (var (panel, first, second) in lights)
        {
            panel.First.A = first * share;
            panel.Second.A = second * share;
            panel.Rim.A = share;
            panel.On = share > 0;
        }
    }

    /// <summary>Not before it is needed: the gates of a level are built long before.</summary>
    void Gather()
    {
        if (renderers.Count > 0)
            return;
        renderers.AddRange(Entity.AllBelow<Renderer>());
        texts.AddRange(Entity.AllBelow<WorldText>());
        foreach (var light in Entity.AllBelow<LightPanel>())
            lights.Add((light, light.First.A, light.Second.A));
    }
}
