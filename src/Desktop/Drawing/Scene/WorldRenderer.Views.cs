/*
 * Draws what one camera sees into a `SceneTarget`. `DrawView` first gathers the visible things:
 * meshes go into a list that is sent to the graphics card once, while panels, letters and sprites
 * wait in their own queues. Then it draws in a fixed order: shadows, solid meshes, sky, smoothing,
 * far signs, see-through meshes and last the remaining effects. `BeginEffects` has to come before
 * anything is queued and a flush after it; previews and rehearsals use the same helpers.
 */
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

sealed partial class WorldRenderer
{
    const float DebugLineWidth = .02f;

    /// <summary>For models that are seen for the first time, in milliseconds: most are made by then.</summary>
    const int Patience = 5;

    readonly MeshStore store = new();
    readonly MeshList meshes = new();
    readonly MeshCollector collector;
    readonly MeshPainter painter = new();
    readonly SunMap sun = new();
    readonly Sprites sprites = new();
    readonly Panels panels;
    readonly WorldLetters letters;

    public WorldRenderer(SdfFont font)
    {
        collector = new MeshCollector(store, meshes);
        panels = new Panels(pictures);
        // Needs the panes of `panels`, so `panels` has to be made first.
        letters = new WorldLetters(font, panels.Panes);
    }

    /// <summary>One camera's part of a picture. Whatever comes later stands in front of it.</summary>
    void DrawView(Camera camera, SceneTarget into, bool hasShadows, bool isFirst)
    {
        var light = Engine.World.Sky;
        var viewer = Viewer.Of(camera);
        // Overlays find the shadows of the first view.
        bool castsShadows = hasShadows && isFirst;
        if (castsShadows)
            sun.LookFor(camera, Mix.Direction(light.SunDirection));
        // Half the field of view as a tangent: dividing by 360 instead of 180 halves the angle. 60
        // degrees give tan 30°, about .58.
        float reach = MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var sunView = castsShadows ? sun.View : (Matrix4x4?)null;
        // Whatever the fog hides has the colours of the sky, unless the fog is tinted.
        float farthest = Engine.World.Fog == Colour.White ? light.Fog.Y : float.MaxValue;
        var shadowWay = -Mix.Direction(light.SunDirection) * SunMap.Range;
        collector.Begin(viewer, reach, sunView, Quality.CoarseMeshes, farthest, shadowWay);
        BeginEffects(viewer, isPicture: false);
        Collect(camera);
        // Both the shadows and the painter draw from this list, so it must be complete and sent
        // before either starts.
        meshes.Send();
        if (castsShadows)
            sun.Draw(meshes);

        if (isFirst)
            into.Begin(camera.ClearColour);
        else
            into.Continue();
        var shadows = hasShadows ? sun : null;
        painter.Draw(meshes, viewer, light, shadows, isPicture: false);
        if (isFirst && camera.ClearColour == null)
        {
            painter.DrawSky(viewer, light);
            sprites.Stars(light.Stars);
        }
        // Comes after the solid things and the sky but before anything see-through. It does
        // nothing for side pictures, which are sized without smoothing.
        into.Smooth();
        FlushFarSigns();
        painter.DrawClear(meshes, viewer, light, shadows, isPicture: false);
        if (isFirst)
            AddDebugLines();
        FlushEffects();
        // Signs belong to the main picture, so neither overlays nor side pictures get them.
        if (isFirst && into == target)
            DrawSigns(viewer);
    }

    void DrawSigns(in Viewer viewer)
    {
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        DrawsSigns?.Invoke(viewer.ViewProjection);
        Rlgl.EnableDepthMask();
    }

    void Collect(Camera camera)
    {
        // -1 sets no limit when the picture has to be whole; otherwise models that aren't made in
        // time are left for later pictures.
        Stage.MakeMeshes(camera, IsWhole ? -1 : Patience);
        for (int i = 0; i < Stage.Renderers.Count; i++)
        {
            var renderer = Stage.Renderers[i];
            if (!camera.Sees(renderer.Entity))
                continue;
            collector.Add(renderer);
            if (renderer.GroundShade > 0)
                sprites.GroundShade(renderer.Entity.Position, renderer.GroundShade);
        }
        for (int i = 0; i < Stage.Panels.Count; i++)
            if (camera.Sees(Stage.Panels[i].Entity))
                panels.Draw(Stage.Panels[i]);
        panels.DrawPanes();
        for (int i = 0; i < Stage.Texts.Count; i++)
            if (camera.Sees(Stage.Texts[i].Entity))
                letters.Draw(Stage.Texts[i]);
        for (int i = 0; i < Stage.Lines.Count; i++)
            if (camera.Sees(Stage.Lines[i].Entity))
                sprites.Draw(Stage.Lines[i]);
        for (int i = 0; i < Stage.Trails.Count; i++)
            if (camera.Sees(Stage.Trails[i].Entity))
                sprites.Draw(Stage.Trails[i]);
        for (int i = 0; i < Stage.Particles.Count; i++)
            if (camera.Sees(Stage.Particles[i].Entity))
                Add(Stage.Particles[i]);
    }

    /// <summary>
    /// Particles with a mesh join the mesh list, so this must run before `meshes.Send`. The others
    /// wait among the sprites until `FlushEffects`.
    /// </summary>
    void Add(Particles particles)
    {
        if (particles.Mesh != null)
            collector.Add(particles);
        else
            sprites.Draw(particles);
    }

    void AddDebugLines()
    {
        foreach (var (from, to, colour) in Engine.World.DebugLines)
            sprites.Beam(from, to, DebugLineWidth, colour.Packed, 0);
    }

    void BeginEffects(in Viewer viewer, bool isPicture)
    {
        panels.Begin(viewer, isPicture);
        letters.Begin(viewer, isPicture);
        sprites.Begin(viewer, isPicture);
    }

    /// <summary>
    /// Meshes that can be seen through hide what is drawn behind them later. They are near the eye as a rule:
    /// pieces that fly past.
    /// </summary>
    void FlushFarSigns()
    {
        Rlgl.EnableDepthTest();
        // Signs are hidden by solid things in front of them but leave no depth, so the see-through
        // meshes that follow can still cover them.
        Rlgl.DisableDepthMask();
        panels.Flush();
        letters.FlushFar();
        Rlgl.EnableDepthMask();
    }

    /// <summary>See-through things must not hide anything behind them.</summary>
    void FlushEffects()
    {
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        // In a camera's view `FlushFarSigns` has already drawn the panels. Models in a `Preview`
        // skip that step, so theirs are drawn here.
        panels.Flush();
        letters.Flush();
        sprites.Flush();
        // Comes last so that no sprite is painted over these letters.
        letters.FlushOnTop();
        Rlgl.EnableDepthMask();
    }
}
