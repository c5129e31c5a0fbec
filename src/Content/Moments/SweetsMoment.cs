using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Moments;

/// <summary>Barrels full of coins and giant lollipops, now left and now right; the crowd leads from one to the next.</summary>
static class SweetsMoment
{
    const float Aside = 2;

    public static readonly Moment Whole = new(
        "sweets",
        Build,
        [
            new(-1, 7.6f),
            new(0, 8.6f),
            new(1, 11.4f),
            new(0, 12.4f),
            new(-1, 15.2f),
            new(0, 16.2f),
            new(1, 18.8f),
            new(0, 19.4f),
        ]
    );

    static Entity Build()
    {
        var root = Entity.New("Sweets");
        root.Add<ChunkTarget>();
        root.Add<PaysWithLevel>();
        Breakables.AddLollipop(root, new Vector3(-Aside, 0, 6), 3);
        Breakables.AddBarrel(root, new Vector3(Aside, 0, 9.8f), 5);
        Breakables.AddLollipop(root, new Vector3(-Aside, 0, 13.6f), 3);
        Breakables.AddBarrel(root, new Vector3(Aside, 0, 17.4f), 5);
        return root;
    }
}
