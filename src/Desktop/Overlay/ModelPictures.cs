using System.Diagnostics;
using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// Draws models of the game once as flat pictures for the interface. They are kept while they are on the screen
/// or while there is room.
/// </summary>
sealed unsafe class ModelPictures(WorldRenderer world)
{
    /// <summary>Pixels across, at `Detail` 1.</summary>
    const int Side = 256;

    /// <summary>At `Detail` 1. There are more only while more are on the screen.</summary>
    const int MostKept = 200;

    /// <summary>In milliseconds: a room with thirty new ones must not make a frame late.</summary>
    const double MostInAFrame = 5;

    /// <summary>Its model is made on another thread, and forgotten once it is drawn.</summary>
    sealed class Kept(Task<MeshData> model, int room)
    {
        public Task<MeshData>? Model { get; set; } = model;
        public int Room => room;

        /// <summary>0 until it is drawn, and if its model can't be made.</summary>
        public uint Texture { get; set; }
        public long LastUse { get; set; }
    }

    readonly Dictionary<ModelImage, Kept> pictures = [];
    long frame;
    TimeSpan drawing;
    int room;

    /// <summary>Drawing them in this frame, longer than it has time.</summary>
    public bool TookLong => drawing.TotalMilliseconds > MostInAFrame;

    public void BeginFrame()
    {
        frame++;
        drawing = default;
    }

    public uint TextureOf(ModelImage image) =>
        pictures.TryGetValue(image, out var kept) ? kept.Texture : 0;

    /// <summary>Has to be asked in every frame that shows it. A new one takes a few frames.</summary>
    public bool IsReady(ModelImage image)
    {
        var kept = Keep(image);
        if (kept.Model is { IsCompleted: true } && drawing.TotalMilliseconds < MostInAFrame)
            Draw(image, kept);
        return kept.Model == null;
    }

    /// <summary>Waits for its model.</summary>
    public void Finish(ModelImage image)
    {
        var kept = Keep(image);
        if (kept.Model != null)
            Draw(image, kept);
    }

    Kept Keep(ModelImage image)
    {
        if (!pictures.TryGetValue(image, out var kept))
        {
            int own = image.Detail * image.Detail;
            MakeRoom(own);
            kept = new Kept(Make(image), own);
            pictures[image] = kept;
            room += own;
        }
        kept.LastUse = frame;
        return kept;
    }

    /// <summary>In a method of its own: what it hands over would be garbage of every frame.</summary>
    static Task<MeshData> Make(ModelImage image) => Task.Run(() => image.Shape().Finest);

    void Draw(ModelImage image, Kept kept)
    {
        long start = Stopwatch.GetTimestamp();
        try
        {
            kept.Texture = Draw(image, kept.Model!.GetAwaiter().GetResult());
        }
        catch (Exception failure)
        {
            Log.Error(failure, "The picture of a model");
        }
        kept.Model = null;
        drawing += Stopwatch.GetElapsedTime(start);
    }

    uint Draw(ModelImage image, MeshData model)
    {
        const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
        int side = Side * image.Detail;
        var picture = SceneTarget.LoadPicture(side, side);
        world.DrawImage(image, model, picture.Id, new PictureArea(0, 0, side, side));
        Rlgl.UnloadFramebuffer(picture.Id);
        // Most are shown smaller than they are.
        int sizes;
        Rlgl.GenTextureMipmaps(picture.Texture.Id, side, side, Format, &sizes);
        var texture = picture.Texture with { Mipmaps = sizes };
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
        return texture.Id;
    }

    /// <summary>Those go first that nobody has seen for longest.</summary>
    void MakeRoom(int wanted)
    {
        while (room + wanted > MostKept && Oldest() is { } image)
        {
            var old = pictures[image];
            if (old.Texture != 0)
                Rlgl.UnloadTexture(old.Texture);
            room -= old.Room;
            pictures.Remove(image);
        }
    }

    ModelImage? Oldest()
    {
        ModelImage? oldest = null;
        // Those of the last frame are on the screen.
        long use = frame - 1;
        foreach (var (image, kept) in pictures)
            if (kept.LastUse < use)
                (oldest, use) = (image, kept.LastUse);
        return oldest;
    }
}
