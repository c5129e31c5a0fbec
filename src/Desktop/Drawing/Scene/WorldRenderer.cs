using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// Draws what the engine describes: the world through its cameras, and models in panels.
/// This file holds the pictures, the other one what stands in them.
/// </summary>
sealed partial class WorldRenderer
{
    readonly SceneTarget target = new();
    readonly Dictionary<CameraTarget, SceneTarget> sideTargets = [];
    readonly TargetPictures pictures = new();
    readonly ShaderProgram cover = new(ShaderProgram.FullPicture, SceneShaders.PlainFragment);
    readonly FullTriangle fullTriangle = new();

    /// <summary>Metres. No camera moves so far from one picture to the next, unless it shows another place.</summary>
    const float Cut = 5;

    PictureArea drawnArea;
    Vector3 drawnFrom;
    Quality? drawnQuality;
    Camera? drawnCamera;

    public Quality Quality { get; set; } = Quality.Full;

    /// <summary>
    /// The next picture waits for all its models. Otherwise those that take long come a few pictures later, and
    /// none of these comes late.
    /// </summary>
    public bool IsWhole { get; set; } = true;

    /// <summary>Adds flat signs to the main camera's view.</summary>
    public Action<Matrix4x4>? DrawsSigns { get; set; }

    /// <summary>
    /// What a `Picture` shows that has a camera's target as its image; 0 when there is none.
    /// </summary>
    public uint TextureOf(CameraTarget picture) => pictures.TextureOf(picture);

    /// <summary>The whole world into a part of the window.</summary>
    public void Draw(PictureArea area)
    {
        store.BeginFrame();
        DrawSidePictures();
        (drawnArea, drawnQuality, drawnCamera) = (area, Quality, Stage.MainCamera);
        if (drawnCamera is not { } camera)
            return;
        drawnFrom = camera.Entity.Position;
        float scale = Quality.Scale;
        var (width, height) = ((int)(area.Width * scale), (int)(area.Height * scale));
        target.Resize(width, height, Quality.Samples, Quality.SmoothEdges);
        DrawLayers(camera, target, Quality.Shadows && camera.ShadowLength > 0);
        target.Finish(area, 0, Quality.Bloom && camera.Effects);
    }

    /// <summary>The next picture shows another place than the last one.</summary>
    public bool IsElsewhere =>
        Stage.MainCamera != drawnCamera
        || drawnCamera != null && Vector3.Distance(drawnCamera.Entity.Position, drawnFrom) > Cut;

    /// <summary>Whether the main camera sees only models that are made. If not, that begins.</summary>
    public bool IsPlaceReady =>
        Stage.MainCamera is not { } camera || Stage.MakeMeshes(camera, Patience);

    /// <summary>The world as it was drawn last; false when there is no such picture.</summary>
    public bool DrawAgain(PictureArea area)
    {
        if (area != drawnArea || Quality != drawnQuality)
            return false;
        store.BeginFrame();
        if (drawnCamera != null)
            target.Lay(area, 0, Quality.Bloom && drawnCamera.Effects);
        return true;
    }

    /// <summary>For frames in which a panel hides the world.</summary>
    public void DrawSidePicturesOnly()
    {
        store.BeginFrame();
        DrawSidePictures();
    }

    /// <summary>Cameras with a target of their own come first: the others may show what they see.</summary>
    void DrawSidePictures()
    {
        for (int i = 0; i < Stage.Cameras.Count; i++)
        {
            var camera = Stage.Cameras[i];
            if (camera.Target is not { IsDisposed: false } side)
                continue;
            if (!sideTargets.TryGetValue(side, out var scene))
                sideTargets[side] = scene = new SceneTarget();
            scene.Resize(side.Width, side.Height, Quality.Samples);
            DrawLayers(camera, scene, hasShadows: false);
            var whole = new PictureArea(0, 0, side.Width, side.Height);
            scene.Finish(whole, pictures.FramebufferOf(side), Quality.Bloom && camera.Effects);
        }
        foreach (var (side, scene) in sideTargets)
            if (side.IsDisposed)
            {
                scene.Dispose();
                sideTargets.Remove(side);
            }
        pictures.ForgetDisposed();
    }

    void DrawLayers(Camera camera, SceneTarget into, bool hasShadows)
    {
        DrawView(camera, into, hasShadows, isFirst: true);
        if (camera.Dimmed > 0)
            Darken(camera.Dimmed);
        foreach (var overlay in camera.Overlays)
            if (overlay.IsRunning)
                DrawView(overlay, into, hasShadows, isFirst: false);
    }

    void Darken(float share)
    {
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        OpenGl.Blend(
            OpenGl.Zero,
            OpenGl.OneMinusSourceAlpha,
            OpenGl.Zero,
            OpenGl.OneMinusSourceAlpha
        );
        cover.Use();
        cover.Set("colour", new Vector4(0, 0, 0, Math.Clamp(share, 0, 1)));
        fullTriangle.Draw();
        Rlgl.DisableShader();
        OpenGl.BlendByAlpha();
    }
}
