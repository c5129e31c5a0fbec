namespace Ashbrand.Content.Sounds;

/// <summary>Sounds that must be equally loud, and how loud.</summary>
public sealed record SoundGroup(string Name, float Loudness);

public sealed record SoundRecipe(string Name, SoundGroup Group, Func<Chance, Clip> Build);

/// <summary>Every effect of the game by name.</summary>
public static class SoundBank
{
    static readonly SoundGroup Lead = new("lead", -17);
    static readonly SoundGroup Cut = new("cut", -19);
    static readonly SoundGroup Breakage = new("breakage", -21);
    static readonly SoundGroup Reward = new("reward", -21);
    static readonly SoundGroup Handling = new("handling", -23);
    static readonly SoundGroup Button = new("button", -25);
    static readonly SoundGroup Bed = new("bed", -27);

    public static readonly IReadOnlyList<SoundRecipe> Recipes =
    [
        new("SFX_Merge", Lead, ForgeSounds.Merge),
        new("SFX_SwordDrop", Lead, CutSounds.SwordDrop),
        new("SFX_Confetti", Lead, RewardSounds.Confetti),
        new("SFX_BasicHit", Cut, CutSounds.Basic),
        new("SFX_SoftHit", Cut, CutSounds.Soft),
        new("SFX_MediumHit", Cut, CutSounds.Medium),
        new("SFX_HardHit", Cut, CutSounds.Hard),
        new("SFX_BambooHit", Cut, CutSounds.Bamboo),
        new("SFX_KnightHit", Cut, CutSounds.Knight),
        new("SFX_lightSaberSwing", Cut, CutSounds.LightBlade),
        new("SFX_Chainsaw_CutLong1", Cut, CutSounds.Chainsaw),
        new("SFX_Obstacle", Cut, WarningSounds.Obstacle),
        new("SFX_Obstacle2", Cut, WarningSounds.ObstacleSteel),
        new("SFX_ImpactWood", Breakage, WoodSounds.Impact),
        new("SFX_ImpactWood2", Breakage, WoodSounds.ImpactLow),
        new("SFX_BarrelHit", Breakage, WoodSounds.BarrelHit),
        new("SFX_BarrelBreak", Breakage, WoodSounds.BarrelBreak),
        new("SFX_WoodCreak", Breakage, WoodSounds.Creak),
        new("SFX_Crush4", Breakage, WoodSounds.Crush),
        new("SFX_MatryoshkaPop", Breakage, WoodSounds.DollPop),
        new("SFX_GlassBreak", Breakage, GlassSounds.Break),
        new("SFX_GlassBreak2", Breakage, GlassSounds.BreakLow),
        new("SFX_GlassShatter", Breakage, GlassSounds.ShatterSmall),
        new("SFX_GlassShatter2", Breakage, GlassSounds.ShatterMedium),
        new("SFX_GlassShatter3", Breakage, GlassSounds.ShatterLarge),
        new("SFX_OrbCrack", Breakage, GlassSounds.OrbCrack),
        new("SFX_PaintDeath", Breakage, WaterSounds.Paint),
        new("SFX_Soda", Breakage, WaterSounds.Soda),
        new("SFX_KitchenTap", Breakage, WaterSounds.Tap),
        new("SFX_Rain", Breakage, WaterSounds.Rain),
        new("SFX_Pop", Breakage, WaterSounds.Pop),
        new("SFX_BalloonPop", Breakage, WaterSounds.BalloonPop),
        new("SFX_Thud", Breakage, WarningSounds.Thud),
        new("SFX_Collect", Reward, RewardSounds.Collect),
        new("SFX_Collect2", Reward, RewardSounds.CollectGem),
        new("SFX_RowNote", Reward, RewardSounds.RowNote),
        new("SFX_Portal", Reward, RoadSounds.Portal),
        new("SFX_Grindstone", Cut, RoadSounds.Grindstone),
        new("SFX_Purchase", Reward, RewardSounds.Purchase),
        new("SFX_Hold", Handling, ForgeSounds.Hold),
        new("SFX_Drop", Handling, ForgeSounds.Drop),
        new("SFX_Snap", Handling, ForgeSounds.Snap),
        new("SFX_Throw", Handling, ForgeSounds.Throw),
        new("SFX_Ice1", Handling, ForgeSounds.Ice),
        new("SFX_ButtonClick", Button, InterfaceSounds.Button),
        new("SFX_ClipSample", Button, InterfaceSounds.StoreButton),
        new("SFX_Melt", Bed, ForgeSounds.Melt),
    ];

    /// <summary>How many takes there are of sounds that come often, to be played in turn.</summary>
    const uint Takes = 4;

    static readonly string[] Often = ["SFX_Merge", "SFX_Collect", "SFX_Collect2"];

    /// <summary>
    /// As "Sounds/SFX_Merge"; further takes of what is heard often as "Sounds/SFX_Merge 2" and so on.
    /// </summary>
    public static void Register()
    {
        foreach (var recipe in Recipes)
        {
            Add($"Sounds/{recipe.Name}", recipe, 0);
            for (uint take = 1; take < TakesOf(recipe); take++)
                Add($"Sounds/{recipe.Name} {take + 1}", recipe, take);
        }
    }

    static uint TakesOf(SoundRecipe recipe) =>
        recipe.Group == Cut || recipe.Group == Breakage || Often.Contains(recipe.Name) ? Takes : 1;

    /// <summary>
    /// Makes the music and the sounds of the road on another thread: no cut must wait for them. The further takes come
    /// last.
    /// </summary>
    public static void Prepare()
    {
        var road = Recipes
            .Where(recipe => recipe.Group != Button && recipe.Group != Handling)
            .ToList();
        string[] names =
        [
            .. MusicBank.Names,
            .. road.Select(recipe => recipe.Name),
            .. road.SelectMany(recipe =>
                Enumerable
                    .Range(2, (int)TakesOf(recipe) - 1)
                    .Select(take => $"{recipe.Name} {take}")
            ),
        ];
        SoundClip[] clips = [.. names.Select(name => Catalog.Load<SoundClip>($"Sounds/{name}")!)];
        Task.Run(() =>
        {
            foreach (var clip in clips)
                _ = clip.Samples;
        });
    }

    static void Add(string path, SoundRecipe recipe, uint variation) =>
        Catalog.Add(path, () => new SoundClip(recipe.Name, () => Make(recipe, variation)));

    /// <summary>
    /// Makes one effect. Another variation has the same note and length but other noise and ringing;
    /// the game takes them in turn for sounds that come often.
    /// </summary>
    public static SoundClip Make(SoundRecipe recipe, uint variation = 0)
    {
        var chance = new Chance(SeedOf(recipe.Name) + variation);
        var clip = Finish.Effect(recipe.Build(chance), recipe.Group.Loudness);
        return new SoundClip(recipe.Name, clip.Samples, Clip.SampleRate);
    }

    /// <summary>Unlike the runtime's own hash of a text, this one is the same at every start.</summary>
    static uint SeedOf(string name) => name.Aggregate(17u, (seed, letter) => seed * 31 + letter);
}
