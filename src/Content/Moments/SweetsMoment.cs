using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Moments;

/// <summary>A barrel full of coins between two giant lollipops, on either side; the crowd leads from one to the next.</summary>
static class SweetsMoment
{
    const float Aside = 2.1f;

    public static readonly Moment Whole = new(
        "sweets",
        Build,
        [
            new(-1, 6.4f),
            new(-.4f, 8.2f),
            new(.4f, 9.8f),
            new(1, 11.9f),
            new(.4f, 13.7f),
            new(-.4f, 15.3f),
            new(-1, 17.4f),
            new(0, 19.4f),
        ]
    );

    static Entity Build()
    {
        var root = Entity.New("Sweets");
        root.Add<ChunkTarget>();
        root.Add<PaysWithLevel>();
        Breakables.AddLollipop(root, new Vector3(-Aside, 0, 6), 3);
        Breakables.AddBarrel(root, new Vector3(Aside, 0, 11.5f), 6);
        Breakables.AddLollipop(root, new Vector3(-Aside, 0, 17), 3);
        return root;
    }
}
