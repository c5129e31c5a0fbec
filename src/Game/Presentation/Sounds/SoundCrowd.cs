namespace Ashbrand.Game.Presentation;

/// <summary>A recording of a sound, and how it is played this time.</summary>
readonly record struct Take(SoundClip Clip, float Pitch);

/// <summary>
/// Keeps sounds that come often from becoming a machine gun: the same one doesn't start again at once,
/// and its takes are played in turn, each time a little higher or lower.
/// </summary>
sealed class SoundCrowd
{
    /// <summary>Too little to hear as a note, enough for another sound.</summary>
    static readonly float[] pitches = [1, 1.03f, .97f];

    readonly Dictionary<string, double> starts = [];
    readonly Dictionary<string, (SoundClip[] Takes, int Turn)> takes = [];

    /// <summary>
    /// Two of them at once would only be louder. Buttons click in a paused game too, so true time counts.
    /// </summary>
    public bool IsTooSoon(string name)
    {
        double now = Clock.ExactRealNow;
        double since = now - starts.GetValueOrDefault(name, double.NegativeInfinity);
        if (since >= 0 && since < SoundCues.Of(name).Gap)
            return true;
        starts[name] = now;
        return false;
    }

    public Take Next(SoundClip clip)
    {
        var (all, turn) = takes.GetValueOrDefault(clip.Name);
        all ??= FindTakes(clip);
        takes[clip.Name] = (all, turn + 1);
        // Each round gives every recording another pitch.
        var (round, place) = Math.DivRem(turn, all.Length);
        return new Take(all[place], pitches[(place + round) % pitches.Length]);
    }

    /// <summary>As "SFX_Pop", "SFX_Pop 2" and so on.</summary>
    static SoundClip[] FindTakes(SoundClip clip)
    {
        var all = new List<SoundClip> { clip };
        while (Catalog.Load<SoundClip>($"Sounds/{clip.Name} {all.Count + 1}") is { } next)
            all.Add(next);
        return [.. all];
    }
}
