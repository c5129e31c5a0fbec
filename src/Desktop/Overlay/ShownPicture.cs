using System.Runtime.InteropServices;
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// Remembers what the window shows while a panel hides the world, since a picture that doesn't change need
/// not be drawn again.
/// </summary>
sealed class ShownPicture
{
    readonly List<CanvasRun> runs = [];
    CanvasCorner[] corners = new CanvasCorner[1024];
    int count;
    PictureArea area;

    /// <summary>
    /// Whether the canvas repeats what the window shows, from its run `first` on. If not, that is what it shows
    /// from now on. With 0 the world is seen, which moves.
    /// </summary>
    public bool IsRepeated(Canvas canvas, int first, PictureArea area)
    {
        if (first == 0 || first >= canvas.Runs.Count)
        {
            runs.Clear();
            return false;
        }
        var drawn = canvas.Corners[(canvas.Runs[first].Start * 4)..];
        if (area == this.area && HasRuns(canvas, first) && HasCorners(drawn))
            return true;
        this.area = area;
        Keep(canvas, first, drawn);
        return false;
    }

    /// <summary>Models in panels, and what cameras see, may move by themselves.</summary>
    bool HasRuns(Canvas canvas, int first)
    {
        if (canvas.Runs.Count - first != runs.Count)
            return false;
        for (int i = 0; i < runs.Count; i++)
        {
            var run = canvas.Runs[first + i] with { Start = 0 };
            if (run != runs[i] || run.Source is Preview or CameraTarget)
                return false;
        }
        return true;
    }

    bool HasCorners(ReadOnlySpan<CanvasCorner> drawn) =>
        MemoryMarshal.AsBytes(drawn).SequenceEqual(MemoryMarshal.AsBytes(corners.AsSpan(0, count)));

    void Keep(Canvas canvas, int first, ReadOnlySpan<CanvasCorner> drawn)
    {
        count = drawn.Length;
        if (count > corners.Length)
            Array.Resize(ref corners, count * 2);
        drawn.CopyTo(corners);
        runs.Clear();
        for (int i = first; i < canvas.Runs.Count; i++)
            runs.Add(canvas.Runs[i] with { Start = 0 });
    }
}
