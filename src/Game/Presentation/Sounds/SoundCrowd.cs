namespace Ashbrand.Game.Presentation;

/// <summary>
/// Keeps sounds that come often from becoming a machine gun: the same one doesn't start again at once,
/// and its takes are played in turn.
/// </summary>
sealed class SoundCrowd
{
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

    public SoundClip NextTake(SoundClip clip)
    {
        var (all, turn) = takes.GetValueOrDefault(clip.Name);
        all ??= FindTakes(clip);
        takes[clip.Name] = (all, (turn + 1) % all.Length);
        return all[turn];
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
