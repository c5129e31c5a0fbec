using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A cloud or an island far beside the road, in the game's world: the run begins at z = 0 and goes
/// towards +z. `Turn` is in degrees.
/// </summary>
public readonly record struct FarThing(Vector3 Position, float Scale, int Model, float Turn = 0);

/// <summary>
/// What lies around a road: it stays with the camera and never ends. Nothing here casts a shadow.
/// </summary>
public static class Scenery
{
    public const int CloudModels = 3;
    public const int IslandModels = 2;

    public static readonly FarThing[] Clouds =
    [
        new(new(-9, -5.5f, 16), 1.9f, 0),
        new(new(10, -4.5f, 22), 2.2f, 1),
        new(new(-12, -3, 38), 2.8f, 2),
        new(new(13, -2.4f, 48), 3f, 0),
        new(new(-8, -7, 4), 1.6f, 1),
        new(new(9, -7.5f, 8), 1.7f, 2),
        new(new(-20, 7, 75), 4.6f, 1),
        new(new(17, 10, 85), 5f, 0),
    ];

    public static readonly FarThing[] Islands =
    [
        new(new(-9, -1.3f, 27), 1.5f, 0),
        new(new(9.5f, -.9f, 36), 1.6f, 1),
        new(new(-17, 1, 58), 2.2f, 0, -115),
        new(new(18, 2.5f, 72), 2.4f, 1, -57),
    ];

    /// <summary>White; the theme tints it.</summary>
    public static Mesh Cloud(int model) =>
        Meshes.Levels(
            $"cloud {model}",
            () => CloudModel.Build(model + 1),
            crease: 44,
            middleFrom: 20,
            coarseFrom: 200
        );

    public static Mesh Island(SceneryKind kind, int model) =>
        Meshes.Levels(
            $"{kind} island {model}",
            () => IslandModel.Build(kind, model + 1),
            crease: 44,
            middleFrom: 28,
            coarseFrom: 60
        );

    /// <summary>Ten metres of road from the origin towards +z.</summary>
    public static Mesh Road(Theme theme) =>
        Meshes.Levels(
            $"road of {theme.Title}",
            () => RoadModel.Build(theme),
            crease: 44,
            middleFrom: 20,
            coarseFrom: 40
        );
}
