namespace Ashbrand.Content.Sounds;

/// <summary>
/// Nobody strikes twice alike: further takes of a sound are duller, brighter or drier than the first, and keep
/// their note.
/// </summary>
static class Takes
{
    public static Clip Colour(Clip clip, uint variation) =>
        (variation % 4) switch
        {
            1 => clip.Add(Copy(clip).LowPass(900), volume: 2),
            2 => clip.Add(Copy(clip).HighPass(1600), volume: 1.6f),
            3 => clip.Add(Copy(clip).LowPass(1800).Ring(clip.Seconds * .5f), volume: 2),
            _ => clip,
        };

    static Clip Copy(Clip clip) => new([.. clip.Samples]);
}
