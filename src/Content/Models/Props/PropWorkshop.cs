using System.Collections.Concurrent;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Builds props and their pieces once in a process, ahead of their use and on other threads: `Prepare`
/// is called while something else is shown. Who needs one that isn't ready waits for it, or builds it.
/// </summary>
public static class PropWorkshop
{
    /// <summary>
    /// Of the whole. Planes that should meet in one line leave slivers between them, which nobody wants to
    /// see fly.
    /// </summary>
    const float SmallestShare = .005f;

    // Made things never change, so a new game takes them over.
    static readonly ConcurrentDictionary<string, Lazy<Mesh>> wholes = new();
    static readonly ConcurrentDictionary<(string, CutStyle), Lazy<PropPiece[]>> pieces = new();

    public static Mesh Whole(string name) => Whole(PropLibrary.Of(name));

    public static Mesh Whole(Prop prop) =>
        wholes.GetOrAdd(prop.Name, static (_, prop) => new(() => Make(prop)), prop).Value;

    static Mesh Make(Prop prop) =>
        prop.Moved is { } move
            ? Meshes.MovedLevels(prop.Name, prop.Shape, move)
            : Meshes.Levels(prop.Name, prop.Shape);

    /// <summary>The highest one, the lowest one, then all others.</summary>
    public static PropPiece[] Pieces(Prop prop, CutStyle cut) =>
        pieces
            .GetOrAdd((prop.Name, cut), static (key, prop) => new(() => Cut(prop, key.Item2)), prop)
            .Value;

    static PropPiece[] Cut(Prop prop, CutStyle style)
    {
        var (low, high) = prop.Shape().Bounds();
        var cut = PropLibrary.Pieces(prop, CutPlanes.Of(style, low, high));
        float sliver = SmallestShare * cut.Sum(piece => piece.Volume);
        var byHeight = cut.Where(piece => piece.Volume > sliver)
            .OrderByDescending(piece => piece.Centre.Y)
            .ToArray();
        return [byHeight[0], .. byHeight[1..].Reverse()];
    }

    /// <summary>Makes the props in this order, several at once.</summary>
    public static void Prepare(IEnumerable<(Prop Prop, CutStyle Cut)> props)
    {
        foreach (var (prop, cut) in props)
            Background.Run(() =>
            {
                Whole(prop);
                Pieces(prop, cut);
            });
    }
}
