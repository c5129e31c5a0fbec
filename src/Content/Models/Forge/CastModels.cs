using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>What pours when a weapon is cast.</summary>
public static class CastModels
{
    /// <summary>The bowl leans over the mould by so many radians.</summary>
    public const float Lean = 1;

    /// <summary>Where the leaning bowl hangs, and where the stream meets the mould.</summary>
    public static readonly Vector3 BowlAt = new(0, 6.9f, -2.9f);
    static readonly Vector3 end = new(0, 3.5f, .75f);

    /// <summary>The metal from the rim of the bowl, straight first, then falling.</summary>
    public static MeshBuilder Stream()
    {
        var lip = Vector3.Transform(new(0, 1.36f, 1.62f), Matrix4x4.CreateRotationX(Lean)) + BowlAt;
        var path = new Vector3[9];
        for (int index = 0; index < path.Length; index++)
        {
            float share = index / (path.Length - 1f);
            var flat = Vector3.Lerp(lip, end, MathF.Sqrt(share));
            path[index] = flat with { Y = lip.Y + (end.Y - lip.Y) * share };
        }
        return new MeshBuilder()
            .Light(0xFFC23D)
            .Tube(path, share => .34f - .12f * share, 14)
            .Heated(place => .74f + .16f * MathF.Sin(place.X * 9 + place.Y * 2));
    }

    /// <summary>A scrap of paper that falls when there is something to celebrate.</summary>
    public static MeshBuilder Scrap() => new MeshBuilder().Lacquer(0xFFFFFF).Box(1, 1, .12f, .04f);
}
