/*
 * Defines the attacks and skills of the player and the bosses, and the skills given as rewards.
 * `Register` hands `Catalog` one factory for each path, and the properties load by the same paths,
 * so it has to run before they are read. The small builders at the end turn short rows of values
 * into data objects, so a fighter is balanced by changing the rows.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Game.Battle;

namespace Ashbrand.Content.Battle;

/// <summary>What fighters can do.</summary>
static class BattleLists
{
    const string Folder = "Battle/Lists/";
    const string PlayerAttacksPath = Folder + "Player attacks";
    const string BossAttacksPath = Folder + "Boss attacks";
    const string PlayerSkillsPath = Folder + "Player skills";
    const string BossSkillsPath = Folder + "Boss skills";
    const string RewardedSkillsPath = Folder + "Rewarded skills";

    /// <summary>
    /// The `!` checks nothing at run time; the path must have been registered.
    /// </summary>
    public static BattleAttackDataCatalog PlayerAttacks =>
        Catalog.Load<BattleAttackDataCatalog>(PlayerAttacksPath)!;
    public static BattleAttackDataCatalog BossAttacks =>
        Catalog.Load<BattleAttackDataCatalog>(BossAttacksPath)!;
    public static BattleSkillDataCatalog PlayerSkills =>
        Catalog.Load<BattleSkillDataCatalog>(PlayerSkillsPath)!;
    public static BattleSkillDataCatalog BossSkills =>
        Catalog.Load<BattleSkillDataCatalog>(BossSkillsPath)!;
    public static BattleSkillDataCatalog RewardedSkills =>
        Catalog.Load<BattleSkillDataCatalog>(RewardedSkillsPath)!;

    public static void Register()
    {
        // Out of breath the player swings slowly: short, cheap blows would reward tapping madly, and the more so
        // the longer his sword is, as they cost him a smaller share of his breath.
        Catalog.Add(
            PlayerAttacksPath,
            () =>
                Attacks(
                    Attack("Weary cut", FighterMotions.Cut, 0, 2.7f, 24),
                    Attack("Weary chop", FighterMotions.Chop, 1, 2.8f, 24),
                    Attack("Weary smash", FighterMotions.Smash, 2, 2.9f, 24)
                )
        );
        // `BossList` gives each boss three attack flags, one for each row here. Change the number
        // of rows in both places.
        Catalog.Add(
            BossAttacksPath,
            () =>
                Attacks(
                    Attack("Swipe", FighterMotions.Cut, 1, .8f, 10),
                    Attack("Slam", FighterMotions.Chop, 3, .9f, 12),
                    Attack("Lunge", FighterMotions.Smash, 5, 1, 14)
                )
        );
        Catalog.Add(
            PlayerSkillsPath,
            () =>
                Skills(
                    Skill(FighterMotions.Whirl, "WHIRL", "whirl", 0, 30),
                    Skill(FighterMotions.Meteor, "METEOR", "meteor", 6, 50)
                )
        );
        // The order matters: `BossList` keeps two skill flags and two unlock timers for these two
        // rows. Its timers are 17 and 51 as well, so a new number here needs a look there.
        Catalog.Add(
            BossSkillsPath,
            () =>
                Skills(
                    Skill(FighterMotions.Crush, "", "", 0, 17),
                    Skill(FighterMotions.Whirl, "", "", 0, 51)
                )
        );
        // These carry only a name and a type; damage, time and motion keep their defaults.
        Catalog.Add(RewardedSkillsPath, () => Skills(Element("FireSword"), Element("IceSword")));
    }

    static BattleAttackDataCatalog Attacks(params BattleAttackDataSO[] attacks) =>
        new() { battleAttackList = [.. attacks] };

    /// <summary>
    /// The numbers are damage, seconds and stamina, in this order: "Slam" with 3, .9 and 12 has a
    /// damage of 3, takes .9 seconds and costs 12 stamina.
    /// </summary>
    static BattleAttackDataSO Attack(
        string name,
        string motion,
        int damage,
        float seconds,
        int stamina
    ) =>
        new()
        {
            attackName = name,
            attackAnimKey = motion,
            contactAnimKey = BattleCharacterAnimationHandler.DefaultDamageAnimKey,
            damageAmount = damage,
            totalAttackTime = seconds,
            staminaCost = stamina,
        };

    static BattleSkillDataCatalog Skills(params BattleSkillDataSO[] skills) =>
        new() { battleSkillList = [.. skills] };

    /// <summary>
    /// `name` is also the animation key, so it has to be the name of a motion, and renaming a skill
    /// changes what is played. An empty `icon` gives no picture instead of a lookup. The time is
    /// the same for all skills built here, whatever their motion.
    /// </summary>
    static BattleSkillDataSO Skill(
        string name,
        string label,
        string icon,
        int damage,
        int points
    ) =>
        new()
        {
            skillName = name,
            skillLabel = label,
            skillIcon = icon.Length > 0 ? Icons.Of(icon) : null,
            skillType = BattleSkillType.Attack,
            skillAnimationKey = name,
            contactAnimationKey = BattleCharacterAnimationHandler.DefaultDamageAnimKey,
            damageAmount = damage,
            totalSkillTime = FighterMotions.SkillSeconds,
            skillUnlockAmount = points,
        };

    static BattleSkillDataSO Element(string name) =>
        new() { skillName = name, skillType = BattleSkillType.Elemental };
}
