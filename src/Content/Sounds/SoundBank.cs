using Ashbrand.Game.Presentation;
using static Ashbrand.Engine.HapticPreset;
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
    double Gap = SoundCue.UsualGap
)
{
    public int Takes { get; } = Takes > 0 ? Takes : Group.Takes;
}

/// <summary>
/// Every effect of the game, a line for each. Rules play it by name, `PlayFx.Play("SFX_Merge", false)`; targets and
/// pickups name it by its number.
/// </summary>
public static class SoundBank
{
    const SfxTypes NoNumber = SfxTypes.None;
    const HapticPreset Unfelt = HapticPreset.None;
    const int Several = 4;

    static readonly SoundGroup Lead = new("lead", -17);
    static readonly SoundGroup Cut = new("cut", -19, Several);
    static readonly SoundGroup Breakage = new("breakage", -21, Several);
    static readonly SoundGroup Crowd = new("crowd", -21, Several, KeepsPitch: true);
    static readonly SoundGroup Reward = new("reward", -21);
    static readonly SoundGroup Handling = new("handling", -23);
    static readonly SoundGroup Button = new("button", -25);
    static readonly SoundGroup Rapid = new("rapid", -26, Several, KeepsPitch: true);
    static readonly SoundGroup Bed = new("bed", -27);

    public static readonly IReadOnlyList<SoundRecipe> Recipes =
    [
        new("SFX_Merge", SfxMerge, Lead, ForgeSounds.Merge, Takes: Several),
        new("SFX_SwordDrop", SwordDrop, Lead, CutSounds.SwordDrop, Haptic: MediumImpact),
        new("SFX_Confetti", NoNumber, Lead, RewardSounds.Confetti, Haptic: MediumImpact),
        new("SFX_BasicHit", SfxBasicHit, Cut, CutSounds.Basic),
        new("SFX_SoftHit", SfxSoftHit, Cut, CutSounds.Soft, Gap: .09),
        new("SFX_MediumHit", SfxMediumHit, Cut, CutSounds.Medium),
        new("SFX_HardHit", SfxHardHit, Cut, CutSounds.Hard),
        new("SFX_BambooHit", SfxBambooHit, Cut, CutSounds.Bamboo),
        new("SFX_KnightHit", SfxKnightHit, Cut, CutSounds.Knight, Haptic: HeavyImpact),
        new("SFX_lightSaberSwing", NoNumber, Cut, CutSounds.LightBlade),
        new("SFX_Chainsaw_CutLong1", NoNumber, Cut, CutSounds.Chainsaw),
        new("SFX_Obstacle", SfxObstacle, Cut, WarningSounds.Obstacle, Haptic: HeavyImpact),
        new("SFX_Obstacle2", SfxObstacle2, Cut, WarningSounds.ObstacleSteel, Haptic: HeavyImpact),
        new("SFX_ImpactWood", SfxImpactWood, Crowd, WoodSounds.Impact),
        new("SFX_ImpactWood2", SfxImpactWood2, Crowd, WoodSounds.ImpactLow),
        new("SFX_BarrelHit", SfxBarrelHit, Crowd, WoodSounds.BarrelHit),
        new("SFX_BarrelBreak", SfxBarrelBreak, Crowd, WoodSounds.BarrelBreak),
        new("SFX_WoodCreak", SfxWoodCreak, Crowd, WoodSounds.Creak),
        new("SFX_Crush4", SfxCrush, Crowd, WoodSounds.Crush),
        new("SFX_MatryoshkaPop", SfxMatryoshkaPop, Crowd, WoodSounds.DollPop),
        new("SFX_GlassBreak", SfxGlassBreak, Crowd, GlassSounds.Break),
        new("SFX_GlassBreak2", SfxGlassBreak2, Crowd, GlassSounds.BreakLow),
        new("SFX_GlassShatter", SfxGlassShatter, Crowd, GlassSounds.ShatterSmall),
        new("SFX_GlassShatter2", SfxGlassShatter2, Crowd, GlassSounds.ShatterMedium),
        new("SFX_GlassShatter3", SfxGlassShatter3, Crowd, GlassSounds.ShatterLarge),
        new("SFX_OrbCrack", SfxOrbCrack, Breakage, GlassSounds.OrbCrack),
        new("SFX_PaintDeath", SfxPaintDeath, Breakage, WaterSounds.Paint),
        new("SFX_Soda", SfxSoda, Breakage, WaterSounds.Soda),
        new("SFX_KitchenTap", SfxKitchenTap, Crowd, WaterSounds.Tap),
        new("SFX_Rain", SfxRain, Crowd, WaterSounds.Rain),
        new("SFX_Pop", SfxPop, Breakage, WaterSounds.Pop),
        new("SFX_BalloonPop", SfxBalloonPop, Breakage, WaterSounds.BalloonPop),
        new("SFX_Thud", SfxThud, Crowd, WarningSounds.Thud),
        new("SFX_Collect", SfxCollect, Reward, RewardSounds.Collect, Takes: Several),
        new("SFX_Collect2", SfxCollect2, Reward, RewardSounds.CollectGem, Takes: Several),
        new("SFX_RowNote", NoNumber, Cut, RewardSounds.RowNote, Takes: 1),
        new("SFX_Portal", NoNumber, Reward, RoadSounds.Portal),
        new("SFX_GateUp", NoNumber, Lead, RoadSounds.GateUp, Haptic: MediumImpact),
        new("SFX_GateDown", NoNumber, Lead, RoadSounds.GateDown, Haptic: HeavyImpact),
        new("SFX_Grindstone", NoNumber, Cut, RoadSounds.Grindstone),
        new("SFX_Purchase", SfxPurchase, Reward, RewardSounds.Purchase, Gap: .07),
        new("SFX_Hold", SfxHold, Handling, ForgeSounds.Hold),
        new("SFX_Drop", SfxDrop, Handling, ForgeSounds.Drop),
        new("SFX_Snap", SfxSnap, Handling, ForgeSounds.Snap),
        new("SFX_Throw", SfxThrow, Handling, ForgeSounds.Throw),
        new("SFX_Ice1", NoNumber, Handling, ForgeSounds.Ice, Haptic: MediumImpact),
        new("SFX_ButtonClick", SfxButtonClick, Button, InterfaceSounds.Button),
        new("SFX_ClipSample", SfxStoreButtonClick, Button, InterfaceSounds.StoreButton),
        new("SFX_Melt", SfxMelt, Bed, ForgeSounds.Melt, Haptic: MediumImpact),
        new("SFX_GunShot", NoNumber, Rapid, GunSounds.Shot, Haptic: LightImpact),
        new("SFX_BulletWood", NoNumber, Rapid, GunSounds.BulletOnWood, Haptic: Unfelt),
        new("SFX_BulletStone", NoNumber, Rapid, GunSounds.BulletOnStone, Haptic: Unfelt),
        new("SFX_BulletMetal", NoNumber, Rapid, GunSounds.BulletOnMetal, Haptic: Unfelt),
        new("SFX_TargetBurst", NoNumber, Breakage, GunSounds.TargetBurst),
        new("SFX_GateHit", NoNumber, Handling, GunSounds.GateHit, Haptic: Unfelt),
        new("SFX_GateArmed", NoNumber, Cut, GunSounds.GateArmed, Haptic: MediumImpact),
        new("SFX_ChainBreak", NoNumber, Breakage, GunSounds.ChainBreak),
        new("SFX_WallBreak", NoNumber, Lead, GunSounds.WallBreak, Haptic: MediumImpact),
        new("SFX_KnockBack", NoNumber, Cut, GunSounds.KnockBack, Haptic: HeavyImpact),
        new("SFX_GapFall", NoNumber, Breakage, GunSounds.GapFall, Haptic: HeavyImpact),
        new("SFX_GolfStroke", NoNumber, Breakage, SetPieceSounds.GolfStroke),
        new("SFX_GolfHole", NoNumber, Cut, SetPieceSounds.GolfHole),
        new("SFX_BowlingGrow", NoNumber, Breakage, SetPieceSounds.BowlingGrow),
        new("SFX_BowlingRoll", NoNumber, Bed, SetPieceSounds.BowlingRoll, Haptic: Unfelt),
        new("SFX_BowlingStrike", NoNumber, Lead, SetPieceSounds.BowlingStrike),
        new("SFX_Catapult", NoNumber, Cut, SetPieceSounds.Catapult),
        new("SFX_Crossbow", NoNumber, Cut, SetPieceSounds.Crossbow),
        new("SFX_Fuse", NoNumber, Bed, SetPieceSounds.Fuse, Haptic: Unfelt),
        new("SFX_Explosion", NoNumber, Lead, SetPieceSounds.Explosion, Haptic: HeavyImpact),
        new("SFX_Plunger", NoNumber, Breakage, SetPieceSounds.Plunger, Haptic: MediumImpact),
        new("SFX_RampClank", NoNumber, Breakage, SetPieceSounds.RampClank),
        new("SFX_RampClock", NoNumber, Handling, SetPieceSounds.RampClock, Haptic: Unfelt),
        new("SFX_RampBell", NoNumber, Cut, SetPieceSounds.RampBell),
        new("SFX_RampWhole", NoNumber, Lead, SetPieceSounds.RampWhole, Haptic: MediumImpact),
        new("SFX_RampLanding", NoNumber, Cut, SetPieceSounds.RampLanding),
        new("SFX_YarnBounce", NoNumber, Breakage, SetPieceSounds.YarnBounce),
        new("SFX_YarnThrow", NoNumber, Breakage, SetPieceSounds.YarnThrow, Haptic: Unfelt),
        new("SFX_Bleat", NoNumber, Breakage, SetPieceSounds.Bleat, Haptic: Unfelt),
        new("SFX_Gumballs", NoNumber, Breakage, SetPieceSounds.Gumballs, Haptic: Unfelt),
        new("SFX_LollipopCrack", NoNumber, Breakage, SetPieceSounds.LollipopCrack),
        new("SFX_LightSlash", NoNumber, Breakage, BattleSounds.LightSlash, Haptic: LightImpact),
        new("SFX_HardBlow", NoNumber, Breakage, BattleSounds.HardBlow, Haptic: MediumImpact),
        new("SFX_BladeClash", NoNumber, Cut, BattleSounds.Clash, Haptic: HeavyImpact),
        new("SFX_ArmourFall", NoNumber, Breakage, BattleSounds.ArmourFall, Haptic: Unfelt),
        new("SFX_Breathless", NoNumber, Handling, BattleSounds.Breathless, Haptic: Unfelt),
        new("SFX_Death", NoNumber, Cut, BattleSounds.Death, Haptic: HeavyImpact),
        new("SFX_Revive", NoNumber, Lead, BattleSounds.Revive, Haptic: MediumImpact),
        new("SFX_FireBlade", NoNumber, Breakage, ElementSounds.Fire),
        new("SFX_FireLoop", NoNumber, Bed, ElementSounds.FireLoop, Haptic: Unfelt),
        new("SFX_IceBlade", NoNumber, Breakage, ElementSounds.Ice),
        new("SFX_IceLoop", NoNumber, Bed, ElementSounds.IceLoop, Haptic: Unfelt),
        new("SFX_LightningBlade", NoNumber, Breakage, ElementSounds.Lightning),
        new("SFX_LightningLoop", NoNumber, Bed, ElementSounds.LightningLoop, Haptic: Unfelt),
        new("SFX_ReelTick", NoNumber, Rapid, BattleSounds.ReelTick, Haptic: Unfelt),
        new("SFX_ReelStop", NoNumber, Reward, BattleSounds.ReelStop),
        new("SFX_LeagueTick", NoNumber, Reward, BattleSounds.LeagueTick, Haptic: Unfelt),
        new("SFX_DiamondWon", NoNumber, Lead, BattleSounds.Diamond, Haptic: MediumImpact),
        new("SFX_Podium", NoNumber, Lead, GunSounds.Podium, Haptic: HeavyImpact),
        new("SFX_RoadmapPop", NoNumber, Handling, ProgressSounds.RoadmapPop, Haptic: LightImpact),
        new("SFX_Padlock", NoNumber, Reward, ProgressSounds.Padlock),
        new("SFX_QuestDone", NoNumber, Cut, ProgressSounds.QuestDone, Haptic: Success, Takes: 1),
        new("SFX_StorePurchase", NoNumber, Cut, StoreSounds.Purchase, Haptic: Success, Takes: 1),
        new("SFX_LookOn", NoNumber, Reward, StoreSounds.LookOn),
        new("SFX_CoinsToCounter", NoNumber, Reward, StoreSounds.CoinsToCounter),
        new("SFX_GiftOpen", NoNumber, Cut, StoreSounds.GiftOpen, Haptic: Success, Takes: 1),
        new("SFX_BoostTaken", NoNumber, Cut, StoreSounds.BoostTaken, MediumImpact, Takes: 1),
        // The clock of the game stands still under an advertisement.
        new("SFX_CardBeat", NoNumber, Handling, StoreSounds.CardBeat, Unfelt, Gap: 0),
    ];

    /// <summary>What is heard when the finger touches a button.</summary>
    public static IEnumerable<string> Buttons =>
        Recipes.Where(recipe => recipe.Group == Button).Select(recipe => recipe.Name);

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
            Add($"Sounds/{recipe.Name}", recipe, 0);
            for (int take = 2; take <= recipe.Takes; take++)
                Add($"Sounds/{recipe.Name} {take}", recipe, (uint)take - 1);
        }
    }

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
                Enumerable.Range(2, recipe.Takes - 1).Select(take => $"{recipe.Name} {take}")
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
