using System.Diagnostics;

namespace Ashbrand.Bench;

/// <summary>
/// A prop of usual size, 10 entities with 15 components, copied into a running scene. A level copies
/// hundreds of them.
/// </summary>
static class CopiedTemplate
{
    const int Parts = 10;

    sealed class Piece : Component
    {
        public float Health;
        public Entity? Root;
        public List<Entity> Others = [];
        public Listeners Broken = new();

        public void Break() => Broken.Raise();
    }

    /// <summary>The fastest of many rounds: what one copy costs when nothing else disturbs.</summary>
    public static double Microseconds()
    {
        const int Rounds = 200;
        const int Copies = 100;
        Loop.Reset();
        Catalog.Template("Prop", Build);
        var prop = Catalog.Load<Entity>("Prop")!;
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            var road = Entity.New("Road");
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Copies; i++)
                prop.Copy(road);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMicroseconds / Copies);
            road.Remove();
            Loop.Frame(Clock.StepDelta);
        }
        return best;
    }

    static Entity Build()
    {
        var root = Entity.New("Prop");
        for (int i = 1; i < Parts; i++)
            Entity.New($"Part {i}", root).Add<Renderer>();
        for (int i = 0; i < 6; i++)
        {
            var piece = root.Children[i].Add<Piece>();
            piece.Health = i;
            piece.Root = root;
            piece.Others.AddRange(root.Children);
        }
        root.Children[0].Get<Piece>()!.Broken.Wire(root.Children[1].Get<Piece>()!.Break);
        return root;
    }
}
