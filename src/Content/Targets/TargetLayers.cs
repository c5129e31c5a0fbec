namespace Ashbrand.Content.Targets;

/// <summary>
/// Targets stand close to each other, and nothing happens when they touch: only what comes along counts.
/// </summary>
static class TargetLayers
{
    public const int Targets = 20;
    public const int Parts = 21;

    /// <summary>What bursts at a touch, and the solid edge that makes it burst. Nothing else meets them.</summary>
    public const int Breakables = 22;

    /// <summary>Falls through everything, the road too.</summary>
    public const int Sinking = 23;

    public static void Register()
    {
        Layers.Name(Targets, "Targets");
        Layers.Name(Parts, "Parts");
        Contacts.Separate(Targets, Targets);
        Contacts.Separate(Targets, Parts);
        Contacts.Separate(Parts, Parts);
        Layers.Name(Breakables, "Breakables");
        Layers.Name(Sinking, "Sinking");
        for (int layer = 0; layer < Layers.Count; layer++)
        {
            Contacts.Separate(Sinking, layer);
            if (layer != Breakables)
                Contacts.Separate(Breakables, layer);
        }
    }
}
