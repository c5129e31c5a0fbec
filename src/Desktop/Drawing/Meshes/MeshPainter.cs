/*
 * Draws the copies of a `MeshList` that has already been sent, one look at a time, each with its
 * own shader. `Draw` lays down the opaque looks and their depth, `DrawSky` fills what they left
 * open, and `DrawClear` blends over both, so they belong in this order. The two mesh passes go
 * through `DrawLook`, which hands the same light, fog and shadow values to whichever shader it is
 * given. Shadow copies are left out here.
 */
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>Draws collected meshes in the light of a sky, and the sky behind them.</summary>
sealed class MeshPainter
{
    readonly ShaderProgram plain = new(SceneShaders.MeshVertex, SceneShaders.MeshFragment);
    /// <summary>
    /// Built when a picture first holds such a copy, so it needs the graphics context at that
    /// moment too, not only when the painter is made.
    /// </summary>
    readonly Lazy<ShaderProgram> stones = new(() =>
        new(SceneShaders.MeshVertex, SceneShaders.StoneFragment)
    );
    readonly Lazy<ShaderProgram> filled = new(() =>
        new(SceneShaders.FilledVertex, SceneShaders.FilledFragment)
    );
    readonly Lazy<ShaderProgram> clear = new(() =>
        new(SceneShaders.ClearVertex, SceneShaders.ClearFragment)
    );
    readonly ShaderProgram sky = new(SceneShaders.SkyVertex, SceneShaders.SkyFragment);
    readonly FullTriangle fullTriangle = new();

    /// <summary>
    /// `sun` is null where no shadows fall. A picture for the interface has stronger colours.
    /// </summary>
    public void Draw(MeshList meshes, in Viewer viewer, Sky light, SunMap? sun, bool isPicture)
    {
        // The states are set anew for each picture; blending, for one, is still on after
        // `DrawClear`.
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        DrawLook(plain, MeshLook.Plain, meshes, viewer, light, sun, isPicture);
        // Asked first because `Value` would build the shader even with nothing to draw. The plain
        // shader exists anyway, and drawing an empty look does no harm.
        if (meshes.Has(MeshLook.Stone))
            DrawLook(stones.Value, MeshLook.Stone, meshes, viewer, light, sun, isPicture);
        if (meshes.Has(MeshLook.Filled))
            DrawLook(filled.Value, MeshLook.Filled, meshes, viewer, light, sun, isPicture);
    }

    /// <summary>What can be seen through comes after the sky.</summary>
    public void DrawClear(MeshList meshes, in Viewer viewer, Sky light, SunMap? sun, bool isPicture)
    {
        if (!meshes.Has(MeshLook.Clear))
            return;
        Rlgl.EnableColorBlend();
        // Decides what happens to the target's alpha. A picture adds up coverage, so two layers of
        // .4 over an empty background give .8; elsewhere alpha stays as it was.
        uint kept = isPicture ? OpenGl.One : OpenGl.Zero;
        OpenGl.Blend(OpenGl.SourceAlpha, OpenGl.OneMinusSourceAlpha, kept, OpenGl.One);
        DrawLook(clear.Value, MeshLook.Clear, meshes, viewer, light, sun, isPicture);
        // Puts the usual blend factors back for whatever is drawn next.
        OpenGl.BlendByAlpha();
    }

    /// <summary>
    /// The program has to be in use before its values are set, and stay so until `meshes.Draw`,
    /// which draws with the current shader.
    /// </summary>
    static void DrawLook(
        ShaderProgram program,
        MeshLook look,
        MeshList meshes,
        in Viewer viewer,
        Sky light,
        SunMap? sun,
        bool isPicture
    )
    {
        program.Use();
        program.Set("view", viewer.ViewProjection);
        program.Set("eye", viewer.Eye);
        program.Set("sun", Mix.Direction(light.SunDirection));
        program.Set("sunlight", light.Sunlight);
        program.Set("shade", light.Shade);
        program.Set("horizon", light.Horizon.ToVector());
        program.Set("skyTop", light.Top.ToVector());
        program.Set("skyBelow", light.Below.ToVector());
        program.Set("mirrorHorizon", light.MirrorHorizon);
        program.Set("mirrorTop", light.MirrorTop);
        program.Set("fog", light.Fog);
        program.Set("fogTint", Engine.World.Fog.ToVector());
        program.Set("isPicture", isPicture ? 1 : 0);
        // Tells the shader whether to look at the shadow map. Without a sun, `sunView` and
        // `shadowMap` are not set and keep what an earlier draw left in them.
        program.Set("hasShadows", sun != null ? 1 : 0);
        if (sun != null)
        {
            program.Set("sunView", sun.View);
            program.SetTexture("shadowMap", 0, sun.Texture);
        }
        meshes.Draw(look);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
    }

    /// <summary>Fills what no mesh covers.</summary>
    public void DrawSky(in Viewer viewer, Sky light)
    {
        // Leads from the screen back into the world, so that the shader can find the direction in
        // which each pixel looks.
        Matrix4x4.Invert(viewer.ViewProjection, out var fromScreen);
        sky.Use();
        sky.Set("fromScreen", fromScreen);
        sky.Set("eye", viewer.Eye);
        sky.Set("horizon", light.Horizon.ToVector());
        sky.Set("top", light.Top.ToVector());
        sky.Set("below", light.Below.ToVector());
        sky.Set("curve", light.Curve);
        // A sky that lies exactly at the cleared depth would fail a strict comparison; with this
        // one it passes where no mesh came nearer.
        OpenGl.DepthTest(OpenGl.LessOrEqual);
        Rlgl.DisableDepthMask();
        Rlgl.DisableColorBlend();
        fullTriangle.Draw();
        // Clearing the depth buffer obeys this mask as well, so leaving it off would carry old
        // depths into the next picture.
        Rlgl.EnableDepthMask();
        Rlgl.DisableShader();
    }
}
