/*
 * Holds the table of the game's effects and turns each row into sound. Register has to run first:
 * it enters the takes of each recipe in the catalogue as functions, not as finished samples. When
 * samples are wanted, Make seeds a Chance from the recipe's name, builds the raw clip, colours it
 * and levels it to the loudness of its group. Prepare asks for many of these samples early and so
 * relies on the catalogue entries. Groups decide more than loudness: they give the default number
 * of takes, and Prepare and Buttons choose recipes by them.
 */
using Ashbrand.Game.Presentation;
using static Ashbrand.Engine.HapticPreset;
using static Ashbrand.Engine.SoundRole;
using static Ashbrand.Game.Presentation.SfxTypes;

namespace Ashbrand.Content.Sounds;

/// <summary>
/// Sounds that must be equally loud, and how loud. What comes often has several takes, which are played in
/// turn.
/// </summary>
public sealed record SoundGroup(
    string Name,
    float Loudness,
    int Takes = 1,
    bool KeepsPitch = false
);

/// <summary>
/// One effect: its name in the code, its number in content, what it is made of and what the hand feels.
/// The gap is the time in seconds before it may start again.
/// </summary>
public sealed record SoundRecipe(
    string Name,
    SfxTypes Number,
    SoundGroup Group,
    Func<Chance, Clip> Build,
    HapticPreset Haptic = RigidImpact,
    int Takes = 0,
    double Gap = SoundCue.UsualGap,
    SoundRole Role = SoundRole.Effect
)
{
    /// <summary>
    /// Zero or less leaves the number to the group. SFX_BasicHit gives none and gets the 4 of cut;
    /// SFX_QuestDone is in the same group but asks for 1. This is worked out once, in the
    /// constructor, so a `with` copy that changes the group keeps the old number.
    /// </summary>
    public int Takes { get; } = Takes > 0 ? Takes : Group.Takes;
}

/// <summary>
/// Every effect of the game, a line for each. Rules play it by name, `PlayFx.Play("SFX_Merge", false)`; targets and
/// pickups name it by its number.
/// </summary>
public static class SoundBank
{
    /// <summary>
    /// Many recipes share this, so it identifies none of them. The table in SoundCues has no row
    /// for it, and such effects are played by name.
    /// </summary>
    const SfxTypes NoNumber = SfxTypes.None;
    /// <summary>
    /// Has to be given outright, because a recipe that leaves its haptic out gets RigidImpact.
    /// </summary>
    const HapticPreset Unfelt = HapticPreset.None;
    /// <summary>
    /// Counts the first take too: 4 takes are variations 0 to 3.
    /// </summary>
    const int Several = 4;

    /// <summary>At three pitches each: what comes twenty times in a second never repeats within it.</summary>
    const int Many = 7;

    /// <summary>
    /// The groups must stay above Recipes. Static fields are filled in the order of the text, so a
    /// recipe built earlier would get a null group and fail on reading Group.Takes. The loudness is
    /// the level in decibels to which Finish brings the loudest eighth of a second of an effect.
    /// </summary>
    static readonly SoundGroup lead = new("lead", -17);
    static readonly SoundGroup cut = new("cut", -19, Several);
    static readonly SoundGroup breakage = new("breakage", -21, Several);
    static readonly SoundGroup crowd = new("crowd", -21, Several, KeepsPitch: true);
    static readonly SoundGroup reward = new("reward", -21);
    /// <summary>
    /// Prepare leaves this group out, so a recipe moved in here is no longer made ahead with the
    /// sounds of the road.
    /// </summary>
    static readonly SoundGroup handling = new("handling", -23, Several);
    static readonly SoundGroup button = new("button", -25);
    static readonly SoundGroup rapid = new("rapid", -26, Several, KeepsPitch: true);
    /// <summary>
    /// Ten decibels under lead, which is about a third of its amplitude: 10^(-10/20) = .32. Loops
    /// such as SFX_FireLoop belong here, with one take each.
    /// </summary>
    static readonly SoundGroup bed = new("bed", -27);

    /// <summary>
    /// Names must be unique, since a name is both the catalogue path and the seed: renaming a
    /// recipe changes its noise as well as its path, and SoundCues spells the names out again.
    /// SceneSound fills its list of effects in the order of these rows. Build only refers to a
    /// method, so filling the table makes no sound.
    /// </summary>
    public static readonly IReadOnlyList<SoundRecipe> Recipes =
    [
        new("SFX_Merge", SfxMerge, lead, ForgeSounds.Merge, Takes: Several, Role: Cue),
        new("SFX_SwordDrop", SwordDrop, lead, CutSounds.SwordDrop, Haptic: MediumImpact),
        new("SFX_Confetti", NoNumber, lead, RewardSounds.Confetti, Haptic: MediumImpact, Role: Cue),
        new("SFX_BasicHit", SfxBasicHit, cut, CutSounds.Basic),
        new("SFX_SoftHit", SfxSoftHit, cut, CutSounds.Soft, Gap: .115),
        new("SFX_MediumHit", SfxMediumHit, cut, CutSounds.Medium),
        new("SFX_HardHit", SfxHardHit, cut, CutSounds.Hard),
        new("SFX_BambooHit", SfxBambooHit, cut, CutSounds.Bamboo),
        new("SFX_KnightHit", SfxKnightHit, cut, CutSounds.Knight, Haptic: HeavyImpact),
        new("SFX_lightSaberSwing", NoNumber, cut, CutSounds.LightBlade),
        new("SFX_Chainsaw_CutLong1", NoNumber, cut, CutSounds.Chainsaw),
        new(
            "SFX_Obstacle",
            SfxObstacle,
            cut,
            WarningSounds.Obstacle,
            Haptic: HeavyImpact,
            Role: Cue
        ),
        new(
            "SFX_Obstacle2",
            SfxObstacle2,
            cut,
            WarningSounds.ObstacleSteel,
            Haptic: HeavyImpact,
            Role: Cue
        ),
        new("SFX_ImpactWood", SfxImpactWood, crowd, WoodSounds.Impact),
        new("SFX_ImpactWood2", SfxImpactWood2, crowd, WoodSounds.ImpactLow),
        new("SFX_BarrelHit", SfxBarrelHit, crowd, WoodSounds.BarrelHit),
        new("SFX_BarrelBreak", SfxBarrelBreak, crowd, WoodSounds.BarrelBreak),
        new("SFX_WoodCreak", SfxWoodCreak, crowd, WoodSounds.Creak),
        new("SFX_Crush4", SfxCrush, crowd, WoodSounds.Crush),
        new("SFX_MatryoshkaPop", SfxMatryoshkaPop, crowd, WoodSounds.DollPop),
        new("SFX_GlassBreak", SfxGlassBreak, crowd, GlassSounds.Break),
        new("SFX_GlassBreak2", SfxGlassBreak2, crowd, GlassSounds.BreakLow),
        new("SFX_GlassShatter", SfxGlassShatter, crowd, GlassSounds.ShatterSmall),
        new("SFX_GlassShatter2", SfxGlassShatter2, crowd, GlassSounds.ShatterMedium),
        new("SFX_GlassShatter3", SfxGlassShatter3, crowd, GlassSounds.ShatterLarge),
        new("SFX_OrbCrack", SfxOrbCrack, breakage, GlassSounds.OrbCrack),
        new("SFX_PaintDeath", SfxPaintDeath, breakage, WaterSounds.Paint),
        new("SFX_Soda", SfxSoda, breakage, WaterSounds.Soda),
        new("SFX_KitchenTap", SfxKitchenTap, crowd, WaterSounds.Tap),
        new("SFX_Rain", SfxRain, crowd, WaterSounds.Rain),
        new("SFX_Pop", SfxPop, breakage, WaterSounds.Pop),
        new("SFX_BalloonPop", SfxBalloonPop, breakage, WaterSounds.BalloonPop),
        new("SFX_Thud", SfxThud, crowd, WarningSounds.Thud),
        new("SFX_Collect", SfxCollect, reward, RewardSounds.Collect, Takes: Several, Role: Cue),
        new(
            "SFX_Collect2",
            SfxCollect2,
            reward,
            RewardSounds.CollectGem,
            Takes: Several,
            Role: Cue
        ),
        new("SFX_RowNote", NoNumber, cut, RewardSounds.RowNote),
        new("SFX_Portal", NoNumber, reward, RoadSounds.Portal, Role: Cue),
        new("SFX_GateUp", NoNumber, lead, RoadSounds.GateUp, Haptic: MediumImpact, Role: Cue),
        new("SFX_GateDown", NoNumber, lead, RoadSounds.GateDown, Haptic: HeavyImpact, Role: Cue),
        new("SFX_Grindstone", NoNumber, cut, RoadSounds.Grindstone),
        new("SFX_Purchase", SfxPurchase, reward, RewardSounds.Purchase, Takes: Several, Gap: .07),
        new("SFX_Hold", SfxHold, handling, ForgeSounds.Hold),
        new("SFX_Drop", SfxDrop, handling, ForgeSounds.Drop),
        new("SFX_Snap", SfxSnap, handling, ForgeSounds.Snap),
        new("SFX_Throw", SfxThrow, handling, ForgeSounds.Throw),
        new("SFX_Ice1", NoNumber, handling, ForgeSounds.Ice, Haptic: MediumImpact),
        new("SFX_ButtonClick", SfxButtonClick, button, InterfaceSounds.Button),
        new("SFX_ClipSample", SfxStoreButtonClick, button, InterfaceSounds.StoreButton),
        new("SFX_Melt", SfxMelt, bed, ForgeSounds.Melt, Haptic: MediumImpact),
        new("SFX_GunShot", NoNumber, rapid, GunSounds.Shot, LightImpact, Takes: Many),
        new("SFX_BulletWood", NoNumber, rapid, GunSounds.BulletOnWood, Haptic: Unfelt),
        new("SFX_BulletStone", NoNumber, rapid, GunSounds.BulletOnStone, Haptic: Unfelt),
        new("SFX_BulletMetal", NoNumber, rapid, GunSounds.BulletOnMetal, Haptic: Unfelt),
        new("SFX_TargetBurst", NoNumber, breakage, GunSounds.TargetBurst),
        new("SFX_GateHit", NoNumber, handling, GunSounds.GateHit, Unfelt, Takes: Many),
        new("SFX_GateArmed", NoNumber, cut, GunSounds.GateArmed, Haptic: MediumImpact),
        new("SFX_GateTurned", NoNumber, lead, GunSounds.GateTurned, Haptic: MediumImpact),
        new("SFX_ChainBreak", NoNumber, breakage, GunSounds.ChainBreak),
        new("SFX_WallBreak", NoNumber, lead, GunSounds.WallBreak, Haptic: MediumImpact),
        new("SFX_KnockBack", NoNumber, cut, GunSounds.KnockBack, Haptic: HeavyImpact),
        new("SFX_GapFall", NoNumber, breakage, GunSounds.GapFall, Haptic: HeavyImpact),
        new("SFX_GolfStroke", NoNumber, breakage, SetPieceSounds.GolfStroke),
        new("SFX_GolfHole", NoNumber, cut, SetPieceSounds.GolfHole),
        new("SFX_BowlingGrow", NoNumber, breakage, SetPieceSounds.BowlingGrow),
        new("SFX_BowlingRoll", NoNumber, bed, SetPieceSounds.BowlingRoll, Haptic: Unfelt),
        new("SFX_BowlingStrike", NoNumber, lead, SetPieceSounds.BowlingStrike, Gap: .6),
        new("SFX_BowlingFling", NoNumber, breakage, SetPieceSounds.BowlingFling),
        new("SFX_BowlingSquash", NoNumber, breakage, SetPieceSounds.BowlingSquash),
        new("SFX_Catapult", NoNumber, cut, SetPieceSounds.Catapult),
        new("SFX_Crossbow", NoNumber, cut, SetPieceSounds.Crossbow),
        new("SFX_Fuse", NoNumber, bed, SetPieceSounds.Fuse, Haptic: Unfelt),
        new("SFX_Explosion", NoNumber, lead, SetPieceSounds.Explosion, Haptic: HeavyImpact),
        new("SFX_Plunger", NoNumber, breakage, SetPieceSounds.Plunger, Haptic: MediumImpact),
        new("SFX_RampClank", NoNumber, breakage, SetPieceSounds.RampClank),
        new("SFX_RampClock", NoNumber, handling, SetPieceSounds.RampClock, Haptic: Unfelt),
        new("SFX_RampBell", NoNumber, cut, SetPieceSounds.RampBell),
        new("SFX_RampWhole", NoNumber, lead, SetPieceSounds.RampWhole, Haptic: MediumImpact),
        new("SFX_RampLanding", NoNumber, cut, SetPieceSounds.RampLanding),
        new("SFX_YarnBounce", NoNumber, breakage, SetPieceSounds.YarnBounce),
        new("SFX_YarnThrow", NoNumber, breakage, SetPieceSounds.YarnThrow, Haptic: Unfelt),
        new("SFX_Bleat", NoNumber, breakage, SetPieceSounds.Bleat, Haptic: Unfelt),
        new("SFX_Gumballs", NoNumber, breakage, SetPieceSounds.Gumballs, Haptic: Unfelt),
        new("SFX_LollipopCrack", NoNumber, breakage, SetPieceSounds.LollipopCrack),
        new("SFX_LightSlash", NoNumber, breakage, BattleSounds.LightSlash, Haptic: LightImpact),
        new("SFX_HardBlow", NoNumber, breakage, BattleSounds.HardBlow, Haptic: MediumImpact),
        new("SFX_BladeClash", NoNumber, cut, BattleSounds.Clash, Haptic: HeavyImpact),
        new("SFX_ArmourFall", NoNumber, breakage, BattleSounds.ArmourFall, Haptic: Unfelt),
        new("SFX_Breathless", NoNumber, handling, BattleSounds.Breathless, Haptic: Unfelt),
        new("SFX_Death", NoNumber, cut, BattleSounds.Death, Haptic: HeavyImpact),
        new("SFX_Revive", NoNumber, lead, BattleSounds.Revive, Haptic: MediumImpact),
        new("SFX_FireBlade", NoNumber, breakage, ElementSounds.Fire),
        new("SFX_FireLoop", NoNumber, bed, ElementSounds.FireLoop, Haptic: Unfelt),
        new("SFX_IceBlade", NoNumber, breakage, ElementSounds.Ice),
        new("SFX_IceLoop", NoNumber, bed, ElementSounds.IceLoop, Haptic: Unfelt),
        new("SFX_LightningBlade", NoNumber, breakage, ElementSounds.Lightning),
        new("SFX_LightningLoop", NoNumber, bed, ElementSounds.LightningLoop, Haptic: Unfelt),
        new("SFX_ReelTick", NoNumber, rapid, BattleSounds.ReelTick, Haptic: Unfelt),
        new("SFX_ReelStop", NoNumber, reward, BattleSounds.ReelStop),
        new(
            "SFX_LeagueTick",
            NoNumber,
            reward,
            BattleSounds.LeagueTick,
            Haptic: Unfelt,
            Takes: Several
        ),
        new("SFX_DiamondWon", NoNumber, lead, BattleSounds.Diamond, Haptic: MediumImpact),
        new("SFX_Podium", NoNumber, lead, GunSounds.Podium, Haptic: HeavyImpact),
        new("SFX_RoadmapPop", NoNumber, handling, ProgressSounds.RoadmapPop, Haptic: LightImpact),
        new("SFX_Padlock", NoNumber, reward, ProgressSounds.Padlock),
        new("SFX_QuestDone", NoNumber, cut, ProgressSounds.QuestDone, Haptic: Success, Takes: 1),
        new("SFX_StorePurchase", NoNumber, cut, StoreSounds.Purchase, Haptic: Success, Takes: 1),
        new("SFX_LookOn", NoNumber, reward, StoreSounds.LookOn),
        new("SFX_CoinsToCounter", NoNumber, reward, StoreSounds.CoinsToCounter),
        new("SFX_GiftOpen", NoNumber, cut, StoreSounds.GiftOpen, Haptic: Success, Takes: 1),
        new("SFX_BoostTaken", NoNumber, cut, StoreSounds.BoostTaken, MediumImpact, Takes: 1),
        // The clock of the game stands still under an advertisement.
        new("SFX_CardBeat", NoNumber, handling, StoreSounds.CardBeat, Unfelt, Gap: 0),
    ];

    /// <summary>What is heard when the finger touches a button.</summary>
    public static IEnumerable<string> Buttons =>
        Recipes.Where(recipe => recipe.Group == button).Select(recipe => recipe.Name);

    /// <summary>
    /// As "Sounds/SFX_Merge"; further takes of what is heard often as "Sounds/SFX_Merge 2" and so on.
    /// </summary>
    public static void Register()
    {
        foreach (var recipe in Recipes)
        {
            SoundCues.Add(
                new SoundCue(recipe.Name, recipe.Number)
                {
                    Haptic = recipe.Haptic,
                    Gap = recipe.Gap,
                    KeepsPitch = recipe.Group.KeepsPitch,
                }
            );
            // The first take has no number in its path and is variation 0, so the loop begins with
            // take 2 as variation 1. SFX_Merge with 4 takes ends at "Sounds/SFX_Merge 4",
            // variation 3; a recipe with one take skips the loop. The numbers must run without a
            // gap, because SoundCues counts up until a path is missing.
            Add($"Sounds/{recipe.Name}", recipe, 0);
            for (int take = 2; take <= recipe.Takes; take++)
                Add($"Sounds/{recipe.Name} {take}", recipe, (uint)take - 1);
        }
    }

    /// <summary>
    /// Makes the music and the sounds of the road on another thread: no cut must wait for them. The further takes come
    /// last. Without anybody who hears them none is made.
    /// </summary>
    public static Task Prepare()
    {
        if (!Sound.IsHeard)
            return Task.CompletedTask;
        // Groups are records and compare by value, name included. The list is made once, as the
        // names below go through it twice.
        var road = Recipes
            .Where(recipe => recipe.Group != button && recipe.Group != handling)
            .ToList();
        // This is also the order of making: music, first takes, then the rest. Range wants a start
        // and a count, so 4 takes give 2, 3 and 4, and one take gives a count of 0 and no name. A
        // negative count would throw, so a recipe must end up with at least one take. The spelling
        // must match the paths in Register.
        string[] names =
        [
            .. MusicBank.Names,
            .. road.Select(recipe => recipe.Name),
            .. road.SelectMany(recipe =>
                Enumerable.Range(2, recipe.Takes - 1).Select(take => $"{recipe.Name} {take}")
            ),
        ];
        // The clips are looked up on the caller's thread; only the making of samples is left to
        // the other one. Each name must be in the catalogue by now, for the ! quiets the compiler
        // but checks nothing.
        SoundClip[] clips = [.. names.Select(name => Catalog.Load<SoundClip>($"Sounds/{name}")!)];
        return Background.Run(() =>
        {
            // Reading Samples is what makes the sound, so the discarded value is no idle line.
            foreach (var clip in clips)
                _ = clip.Samples;
        });
    }

    /// <summary>
    /// One function inside another: the outer gives the asset, the inner synthesises its samples.
    /// The role is set on the outer clip, because Make does not pass it on to the clip it returns.
    /// </summary>
    static void Add(string path, SoundRecipe recipe, uint variation) =>
        Catalog.Add(
            path,
            () => new SoundClip(recipe.Name, () => Make(recipe, variation)) { Role = recipe.Role }
        );

    /// <summary>
    /// Makes one effect. Another variation has the same note and length but another colour, noise and ringing;
    /// the game takes them in turn for sounds that come often.
    /// </summary>
    public static SoundClip Make(SoundRecipe recipe, uint variation = 0)
    {
        // Each letter is added to 31 times the seed so far, beginning with 17: "AB" gives (17 * 31
        // + 65) * 31 + 66 = 18418. The seeds of two takes may be only one apart, but Chance
        // multiplies them by a large odd number, so their random numbers start far from each
        // other.
        var chance = new Chance(SeedOf(recipe.Name) + variation);
        // Colour comes before Finish, so that the levelling measures the coloured clip. Build
        // draws from chance as it goes, so changing the order of draws in a recipe changes its
        // sound.
        var raw = Takes.Colour(recipe.Build(chance), variation);
        // Finish trims and fades the clip, then measures, amplifies and presses it three times,
        // because pressing the peaks under .79 takes some loudness away again. A clip measured at
        // -23 in lead (-17) is raised by 6 dB, about twice the amplitude; a sample that reaches
        // 1.2 is then pressed to .78.
        var clip = Finish.Effect(raw, recipe.Group.Loudness);
        // All takes carry the bare recipe name; the take number is in the catalogue path only.
        return new SoundClip(recipe.Name, clip.Samples, Clip.SampleRate);
    }

    /// <summary>Unlike the runtime's own hash of a text, this one is the same at every start.</summary>
    static uint SeedOf(string name) => name.Aggregate(17u, (seed, letter) => seed * 31 + letter);
}
