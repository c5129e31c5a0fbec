using Ashbrand.Content.Models;
using Ashbrand.Content.Run;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.GunRun;

/// <summary>What is left of the road beside a hole: from `Left` to `Right` across it.</summary>
readonly record struct RoadLane(float Left, float Right)
{
    public static readonly RoadLane Whole = new(-RoadModel.HalfWidth, RoadModel.HalfWidth);
    public static readonly RoadLane None = new(0, 0);

    public float Width => Right - Left;
    public bool IsWhole => this == Whole;

    /// <summary>The holes to the left and to the right of it.</summary>
    public IEnumerable<RoadLane> Holes =>
        Width <= 0
            ? [Whole]
            : new[] { Whole with { Right = Left }, Whole with { Left = Right } }.Where(hole =>
                hole.Width > 0
            );
}

/// <summary>
/// Five metres of the gun's road, from the origin on. The sides of a hole are broken off unevenly.
/// </summary>
static class GunRoadModel
{
    public const float Length = 5;
    const float SlabLength = RoadModel.Length / 4;
    const float StumpWidth = .42f;

    // White, so that the materials colour it.
    const int Slab = 0xFFFFFF;
    const int DarkSlab = 0xEBEBEB;

    public static MeshBuilder Build(RoadLane lane)
    {
        var slabs = new MeshBuilder();
        var coloured = new MeshBuilder();
        var pale = new MeshBuilder();
        for (int i = 0; i < 2; i++)
        {
            bool isOdd = i % 2 == 1;
            float middle = -SlabLength * (i + .5f);
            if (lane.Width > 0)
            {
                slabs.Paint(isOdd ? DarkSlab : Slab, gloss: .2f);
                slabs.At((lane.Left + lane.Right) / 2, -.25f, middle);
                slabs.Box(lane.Width, .5f, SlabLength - .012f, edge: .02f);
            }
            var stones = isOdd ? pale : coloured;
            if (lane.Width > 0 && lane.Left == RoadLane.Whole.Left)
                RoadLooks.AddKerb(stones, -1, middle);
            if (lane.Width > 0 && lane.Right == RoadLane.Whole.Right)
                RoadLooks.AddKerb(stones, +1, middle);
        }
        if (lane.Width > 0)
        {
            coloured.Paint(0xC8C8DC, gloss: .3f);
            coloured.At((lane.Left + lane.Right) / 2, -.62f, -Length / 2);
            coloured.Box(lane.Width - .3f, .35f, Length, edge: 0);
        }
        if (!lane.IsWhole)
            foreach (var hole in lane.Holes)
                AddStumps(slabs, hole);
        return slabs.At().Append(coloured.InSlot(1)).Append(pale.InSlot(2));
    }

    /// <summary>What the neighbours leave at both ends of the hole.</summary>
    static void AddStumps(MeshBuilder road, RoadLane hole)
    {
        int count = (int)MathF.Round(hole.Width / StumpWidth);
        float width = hole.Width / count;
        for (int i = 0; i < count; i++)
        for (int end = 0; end < 2; end++)
        {
            float reach = .18f + .34f * MathF.Abs(MathF.Sin(i * 2.3f + end));
            float z = end == 0 ? -reach / 2 : reach / 2 - Length;
            road.Paint(i % 2 == 0 ? Slab : DarkSlab, gloss: .2f);
            road.At(hole.Left + width * (i + .5f), -.25f, z);
            road.Box(width - .02f, .46f, reach + .06f, edge: .05f);
        }
    }
}
