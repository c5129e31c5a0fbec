namespace Ashbrand.Content.Targets;

/// <summary>
/// Targets stand close to each other, and nothing happens when they touch: only what comes along counts.
/// </summary>
static class TargetLayers
{
    public const int Targets = 20;
    public const int Parts = 21;

    /// <summary>Falls through everything, the road too.</summary>
    public const int Sinking = 22;

    public static void Register()
    {
        Layers.Name(Targets, "Targets");
        Layers.Name(Parts, "Parts");
        Contacts.Separate(Targets, Targets);
        Contacts.Separate(Targets, Parts);
        Contacts.Separate(Parts, Parts);
        Layers.Name(Sinking, "Sinking");
        for (int layer = 0; layer < Layers.Count; layer++)
            Contacts.Separate(Sinking, layer);
    }
}
