namespace Ashbrand.Content.Models;

public static class Bosses
{
    /// In the order in which they are met.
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
