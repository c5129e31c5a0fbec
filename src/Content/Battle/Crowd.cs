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
    const float Detail = .26f;

    readonly List<float> floors = [];

    internal static void Register()
    {
        for (int i = 0; i < Kinds; i++)
        {
            int kind = i;
            MadeOnce.Add(
                PathOf(kind),
                () =>
                {
                    var toy = Meshes.AtDetail(Detail, () => ArenaModel.Spectators()[kind]);
                    return Meshes.Near("spectator", toy, ShadowOf(toy));
                }
            );
        }
    }

    /// <summary>A plain egg inside the toy: nobody sees more of the shadow than that it is there.</summary>
    static MeshBuilder ShadowOf(MeshBuilder toy)
    {
        var (low, high) = toy.Bounds();
        var reach = (high - low) / 2 * new Vector3(.65f, .95f, .65f);
        var place = Matrix4x4.CreateScale(reach) * Matrix4x4.CreateTranslation((low + high) / 2);
        return new MeshBuilder().At(place).Sphere(1, 10, 6);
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
            var toy = crowd.Show("Spectator", mesh, place).Entity;
            toy.LocalRotation = turn;
            toy.LocalScale = size;
        }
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
            float jump = MathF.Max(0, MathF.Sin(Clock.Now * Pace + i * 1.7f));
            var toy = Entity.Children[i];
            toy.LocalPosition = toy.LocalPosition with { Y = floors[i] + jump * Height };
        }
    }
}
