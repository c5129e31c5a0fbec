using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

sealed partial class WorldRenderer
{
    readonly Dictionary<Preview, PreviewFrame> previewFrames = [];
    readonly ShaderProgram lay = new(ShaderProgram.FullPicture, PictureShader.Fragment);

    /// <summary>
    /// The models below a `Preview` over a part of the window, with their own light. Call it between
    /// what lies behind them and what lies in front. The view is fitted to their size when they come.
    /// Nothing shows outside of `window`.
    /// </summary>
    public void DrawPreview(
        Preview preview,
        PictureArea area,
        PictureArea window,
        float opacity = 1
    )
    {
        if (area.Width <= 0 || area.Height <= 0 || !area.Meets(window))
            return;
        if (!previewFrames.TryGetValue(preview, out var frame))
        {
            ForgetOldPreviews();
            previewFrames[preview] = frame = new PreviewFrame(preview);
        }
        if (!frame.Fit())
            return;
        var viewer = frame.Look(area.Width / (float)area.Height);
        frame.Resize(area.Width, area.Height, Quality);
        DrawModels(preview.Entity, viewer, frame.Target);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(window.X, window.Y, window.Width, window.Height);
        Lay(frame.Target.Texture.Id, area, opacity);
        Rlgl.DisableScissorTest();
    }

    /// <summary>Whether all models of a panel are made. If not, other threads begin to make them.</summary>
    public static bool IsReady(Preview preview) => IsReady(preview.Entity);

    static bool IsReady(Entity part)
    {
        if (!part.Shown)
            return true;
        bool isReady =
            part.Get<Renderer>() is not { IsRunning: true, Mesh: { IsMade: false } mesh }
            || mesh.Make().IsCompleted;
        foreach (var child in part.ChildList)
            isReady &= IsReady(child);
        return isReady;
    }

    void ForgetOldPreviews()
    {
        foreach (var (preview, frame) in previewFrames)
            if (!preview.IsRunning)
            {
                frame.Target.Dispose();
                previewFrames.Remove(preview);
            }
    }

    /// <summary>All that is shown below an entity, as a viewer sees it.</summary>
    void DrawModels(Entity tree, in Viewer viewer, SceneTarget into)
    {
        collector.Begin(viewer, .1f, null, isCoarse: false);
        BeginEffects(viewer, isPicture: true);
        CollectBelow(tree);
        panels.DrawPanes();
        meshes.Send();
        into.Begin(Colour.Clear);
        painter.Draw(meshes, viewer, SceneLight.Studio, null, isPicture: true);
        into.Smooth(isPicture: true);
        painter.DrawClear(meshes, viewer, SceneLight.Studio, null, isPicture: true);
        FlushEffects();
        into.Resolve();
    }

    void CollectBelow(Entity entity)
    {
        if (!entity.Shown)
            return;
        foreach (var component in entity.ComponentList)
        {
            if (!component.IsRunning)
                continue;
            if (component is Renderer renderer)
                collector.Add(renderer);
            else if (component is Particles particles)
                Add(particles);
            else if (component is WorldText text)
                letters.Draw(text);
            else if (component is LightPanel panel)
                panels.Draw(panel);
        }
        foreach (var child in entity.ChildList)
            CollectBelow(child);
    }

    /// <summary>Lays a picture over a part of the window or of another picture.</summary>
    void Lay(uint texture, PictureArea area, float opacity, uint framebuffer = 0)
    {
        Rlgl.DisableFramebuffer();
        if (framebuffer != 0)
            Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        OpenGl.Blend(
            OpenGl.One,
            OpenGl.OneMinusSourceAlpha,
            OpenGl.One,
            OpenGl.OneMinusSourceAlpha
        );
        lay.Use();
        lay.Set("opacity", opacity);
        lay.SetTexture("picture", 0, texture);
        fullTriangle.Draw();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        OpenGl.BlendByAlpha();
    }
}
