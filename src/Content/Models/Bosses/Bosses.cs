namespace Ashbrand.Content.Models;

public static class Bosses
{
    /// <summary>The bosses in the order in which they are met.</summary>
    public static Boss[] All() =>
        [
            BigStave.Build(),
            SirPrickle.Build(),
            LadySteep.Build(),
            Gourdon.Build(),
            Frostjaw.Build(),
            KingCinder.Build(),
        ];
}
