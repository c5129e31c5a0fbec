/*
 * Draws the depth of the meshes as seen from the sun into a texture that sunShare in the mesh
 * shaders compares against. The constructor needs a current OpenGL context. LookFor must run
 * before Draw, as View is all zeros until then, and the lit meshes need the same View as their
 * sunView, or shadows land elsewhere.
 */
using Raylib_cs;

namespace Ashbrand.Desktop.Drawing;

/// <summary>
/// How far the sun sees: a depth picture in which shadows are looked up. Roads are longer than wide,
/// so it is too.
/// </summary>
sealed class SunMap
{
    const int Width = 1024;
    const int Height = 2048;

    /// <summary>Metres before and behind the lit place in which things cast shadows.</summary>
    public const float Range = 30;

    readonly ShaderProgram depth = new(SceneShaders.ShadowVertex, SceneShaders.ShadowFragment);
    readonly uint framebuffer;

    public uint Texture { get; }
    public Matrix4x4 View { get; private set; }

    public SunMap()
    {
        framebuffer = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(framebuffer);
        // False asks for a texture instead of a renderbuffer, which shaders couldn't read.
        Texture = Rlgl.LoadTextureDepth(Width, Height, false);
        Rlgl.FramebufferAttach(
            framebuffer,
            Texture,
            FramebufferAttachType.Depth,
            FramebufferAttachTextureType.Texture2D,
            0
        );
        // Attaching leaves no framebuffer bound, so it is bound again for the next two calls.
        Rlgl.EnableFramebuffer(framebuffer);
        OpenGl.DrawDepthOnly();
        if (!Rlgl.FramebufferComplete(framebuffer))
            Log.Warning("The graphics card can't draw shadows.");
        Rlgl.DisableFramebuffer();
        OpenGl.CompareWhenRead(Texture);
    }

    /// <summary>
    /// Shadows fall ahead of the camera. The box moves in whole texels, or their edges would crawl.
    /// </summary>
    public void LookFor(Camera camera, Vector3 sun)
    {
        var ahead = Mix.Direction(camera.Entity.Forward with { Y = 0 });
        var eye = camera.Entity.Position;
        var centre = eye + ahead * camera.ShadowLength;
        // Looking down lowers the box: Forward.Y = -.5 and a length of 20 put it 8.5 below the
        // eye. Looking up leaves it at eye height.
        centre.Y = eye.Y + MathF.Min(0, camera.Entity.Forward.Y) * camera.ShadowLength * .85f;
        // Independent of the camera, so the texel grid stays put while the camera moves. The sun
        // must not lie along Z, the up direction here.
        var look = Matrix4x4.CreateLookAt(sun * Range, Vector3.Zero, Vector3.UnitZ);
        var middle = Vector3.Transform(centre, look);
        // With a ShadowWidth of 16 a texel is 32 / 1024 = .03125 wide, and 5.02 snaps to 5.03125.
        float texelWidth = 2 * camera.ShadowWidth / Width;
        float texelHeight = 2 * camera.ShadowLength / Height;
        middle.X = MathF.Round(middle.X / texelWidth) * texelWidth;
        middle.Y = MathF.Round(middle.Y / texelHeight) * texelHeight;
        // The view looks along negative Z, hence the minus signs for near and far.
        View =
            look
            * Matrix4x4.CreateOrthographicOffCenter(
                middle.X - camera.ShadowWidth,
                middle.X + camera.ShadowWidth,
                middle.Y - camera.ShadowLength,
                middle.Y + camera.ShadowLength,
                -middle.Z - Range,
                -middle.Z + Range
            );
    }

    public void Draw(MeshList meshes)
    {
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
        Rlgl.EnableDepthTest();
        // Clearing depth obeys the mask, so it has to be on first.
        Rlgl.EnableDepthMask();
        OpenGl.Clear(OpenGl.DepthBuffer);
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        OpenGl.Enable(OpenGl.PolygonOffset);
        OpenGl.OffsetPolygons(1.5f, 2f);
        depth.Use();
        depth.Set("sunView", View);
        meshes.Draw(MeshLook.Shadow);
        Rlgl.DisableShader();
        // This state is global and would shift later passes.
        OpenGl.Disable(OpenGl.PolygonOffset);
        Rlgl.DisableFramebuffer();
    }
}
