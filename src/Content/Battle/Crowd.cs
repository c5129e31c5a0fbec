/*
 * Seats toy spectators in an arena and makes them jump. Register stores one mesh for each kind,
 * Build places a toy on each seat and then adds the component to their common parent, and the
 * component moves those children in each frame. It matches toys and resting heights by index, so
 * the children must keep their number and order.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Battle;

/// <summary>Toys that jump for joy, each in its own time.</summary>
public sealed class Crowd : Component
{
    const int Kinds = 5;
    const float Pace = 7;
    const float Height = .22f;

    /// <summary>They never come near.</summary>
    const float Detail = .36f;

    /// <summary>
    /// The resting height of each child, at the child's index.
    /// </summary>
    readonly List<float> floors = [];

    internal static void Register()
    {
        for (int i = 0; i < Kinds; i++)
        {
            // A copy for the function below, which runs later: the loop's own counter would by
            // then be 5, past the last kind.
            int kind = i;
            MadeOnce.Add(
                PathOf(kind),
                () =>
                    Meshes.AtDetail(Detail, () => ArenaModel.Spectators()[kind]).ToMesh("spectator")
            );
        }
    }

    static string PathOf(int kind) => $"Models/Arena/Spectator {kind}";

    internal static void Build(Entity arena)
    {
        var crowd = Entity.New("Crowd", arena);
        int number = 0;
        foreach (var seat in ArenaModel.Seats())
        {
            Matrix4x4.Decompose(seat.InGame(), out var size, out var turn, out var place);
            // By threes, so that neighbours differ.
            var mesh = Catalog.Load<Mesh>(PathOf(number++ * 3 % Kinds))!;
            var renderer = crowd.Show("Spectator", mesh, place);
            // It would fall behind the row in front.
            renderer.CastsShadow = false;
            var toy = renderer.Entity;
            toy.LocalRotation = turn;
            toy.LocalScale = size;
        }
        // Added last, because OnCreated reads the children that are there.
        crowd.Add<Crowd>();
    }

    protected override void OnCreated()
    {
        foreach (var toy in Entity.Children)
            floors.Add(toy.LocalPosition.Y);
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < floors.Count; i++)
        {
            // The lower half of the sine is cut off, so a toy rests for half of each cycle of
            // about .9 seconds. The index shifts each toy by 1.7 radians.
            float jump = MathF.Max(0, MathF.Sin(Clock.Now * Pace + i * 1.7f));
            var toy = Entity.Children[i];
            toy.LocalPosition = toy.LocalPosition with { Y = floors[i] + jump * Height };
        }
    }
}
