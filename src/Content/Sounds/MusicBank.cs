namespace Ashbrand.Content.Sounds;

/// <summary>Every piece of music by name. Each runs in a circle without a gap.</summary>
public static class MusicBank
{
    static readonly IReadOnlyDictionary<string, Func<MusicLoop>> pieces = new Dictionary<
        string,
        Func<MusicLoop>
    >
    {
        ["MUS_Run"] = RunMusic.Build,
        ["MUS_Forge"] = ForgeMusic.Build,
        ["MUS_Battle"] = BattleMusic.Build,
    };

    public static IEnumerable<string> Names => pieces.Keys;

    /// <summary>As "Sounds/MUS_Run" and so on.</summary>
    public static void Register()
    {
        foreach (string name in Names)
            Catalog.Add(
                $"Sounds/{name}",
                () => new SoundClip(name, () => Make(name)) { Role = SoundRole.Music }
            );
    }

    /// <summary>Takes about half a second: better on another thread.</summary>
    public static SoundClip Make(string name) => pieces[name]().ToClip(name);
}
