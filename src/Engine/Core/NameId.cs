namespace Ashbrand.Engine;

/// <summary>
/// A number for a name, the same in every process, for values that are looked up in every frame.
/// </summary>
static class NameId
{
    const uint Start = 2166136261;
    const uint Factor = 16777619;

    public static int Of(string name)
    {
        uint id = Start;
        foreach (char letter in name)
            id = (id ^ letter) * Factor;
        return (int)id;
    }
}
