/*
 * Registers a template for the hero and one for each boss, and builds each as a tree of entities
 * with its battle components joined up. BuildHero and BuildBoss make the root and its kind of
 * character; Complete then does all that both share. Its order matters: the figure comes first,
 * because the model, the armour slots, the head and the hand that holds the sword are taken from
 * it. Motions belong to Look and what lies below it, while the collider, the sword's edge and the
 * handlers of skills and armour sit on the root or directly under it.
 */
using Ashbrand.Content.Screens;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Battle;

/// <summary>
/// The player's fighter and the bodies of the bosses, ready for the arena. Their roots look at the foe
/// along z.
/// </summary>
static class FighterTemplates
{
    const string HeroPath = "Fighters/Hero";

    /// <summary>How far a fighter steps before and behind his place.</summary>
    const float StepAhead = .15f;
    /// <summary>
    /// Positive here and negated in AddMover: the two points lie at z .15 and -.25, so a fighter's
    /// way is .4 long.
    /// </summary>
    const float StepBack = .25f;

    /// <summary>Turns the blade in the fist, so that its flat side is seen.</summary>
    const float RollOfHero = -58;

    public static BattleCharacter Hero => Load(HeroPath);
    /// <summary>
    /// In the order of Bosses, so an index into one fits the other.
    /// </summary>
    public static List<string> BossPaths => [.. FighterBody.Bosses.Select(PathOf)];

    /// <summary>
    /// Register must have run before this: neither the entity nor its character is checked for
    /// null.
    /// </summary>
    static BattleCharacter Load(string path) => Catalog.Load<Entity>(path)!.Get<BattleCharacter>()!;

    static string PathOf(FighterBody body) => $"Fighters/{body.Name}";

    public static void Register()
    {
        Catalog.Template(HeroPath, BuildHero);
        foreach (var boss in FighterBody.Bosses)
            Catalog.Template(PathOf(boss), () => BuildBoss(boss));
    }

    static Entity BuildHero()
    {
        var root = Entity.New("Player");
        var hero = root.Add<BattlePlayerCharacter>(it =>
        {
            it.attackCatalog = BattleLists.PlayerAttacks;
            it.skillCatalog = BattleLists.PlayerSkills;
            it.fireSwordSfx = SfxData.Of("Sounds/SFX_FireBlade");
            it.iceSwordSfx = SfxData.Of("Sounds/SFX_IceBlade");
        });
        Complete(hero, FighterBody.Hero);
        return root;
    }

    static Entity BuildBoss(FighterBody body)
    {
        var root = Entity.New(body.Name);
        Complete(root.Add<BattleBossCharacter>(), body);
        return root;
    }

    /// <summary>
    /// The fighter must already sit on its root, since everything else is hung on that entity.
    /// </summary>
    static void Complete(BattleCharacter fighter, FighterBody body)
    {
        var root = fighter.Entity;
        root.Add<Body>(it => it.Held = true);
        root.Add<Collider>(it =>
        {
            // It must not push away what falls off him.
            it.IsSensor = true;
            // The plan's size scales only the turned entity below, so big and small fighters alike
            // get this capsule.
            it.Shape = new Capsule { Radius = SwordReach.BodyRadius, Height = 2 };
            it.Centre = Vector3.UnitY;
        });
        var look = Entity.New("Look", root);
        var way = Entity.New(PoseTrack.Way, look);
        var turned = Entity.New(PoseTrack.Turn, way);
        // Faces the open way from the start, before any motion has played; the whirl also ends
        // there after its full turn.
        turned.LocalAngles = new Vector3(0, PoseTrack.FacingOf(body, Key.Open), 0);
        // On the innermost entity, so that a step made by the one above it isn't stretched by the
        // size of the body.
        turned.LocalScale = new Vector3(body.Plan.Size);
        var figure = new Figure(body, turned, FighterMotions.GuardOf(body));
        // The motions call this handler just before a blow lands, to give the swing a new number.
        look.Add<BattleAnimationIDHandler>();

        fighter.battleModel = figure.Model;
        fighter.armorSlotManager = figure.Slots;
        fighter.armorAttackCatalog = ArmourTemplates.Sets;
        // Also puts the SwordReach on the root, which the motions call to swing and to land.
        fighter.battleSword = AddSword(root, figure, body);
        fighter.animationHandler = look.Add<BattleCharacterAnimationHandler>(it =>
            it.mAnimator = look.Add<Animator>(animator => animator.Plan = FighterMotions.Of(body))
        );
        fighter.armorHandler = root.Add<BattleCharacterArmorHandler>();
        fighter.skillHandler = root.Add<BattleCharacterSkillHandler>(it =>
        {
            it.rewardedSkillDataCatalog = BattleLists.RewardedSkills;
            it.skillButtonTemplate = BattleScreen.SkillButton;
        });
        fighter.battleMover = AddMover(root);
        fighter.debuffEffectHandler = root.Add<BattleCharacterDebuffHandler>(it =>
            it.debuffEffectHolders = BattleEffects.OnBody(look)
        );
        fighter.reviveParticle = BattleEffects.Revival(root);
        fighter.reviveSfx = SfxData.Of("Sounds/SFX_Revive");
        fighter.dieSfx = SfxData.Of("Sounds/SFX_Death");
        fighter.damageTakenNumber = FeelsHits.NumberOf(body.IsHero);
        fighter.damageNumberSpawnPos = Entity.New("Number", root);
        fighter.damageNumberSpawnPos.LocalPosition = new Vector3(0, 2.2f, .3f);
        SeesStars.Build(fighter, figure.Head, body.Plan.Size);
        if (body.IsHero)
            Pants.Build(fighter, figure.Head);
        root.Add<FeelsHits>(it => it.Fighter = fighter);
    }

    /// <summary>The sword fights from the root and is seen in the hand.</summary>
    static BattleSword AddSword(Entity root, Figure figure, FighterBody body)
    {
        var entity = Entity.New("Edge", root);
        entity.Add<Body>(it => it.Held = true);
        // Starts switched off and without a shape; SwordReach receives it together with the sword.
        var edge = entity.Add<Collider>(it =>
        {
            it.IsSensor = true;
            it.On = false;
        });
        var sword = entity.Add<BattleSword>(it =>
        {
            it.swordHitSfx = SfxData.Of(
                body.IsHero ? "Sounds/SFX_LightSlash" : "Sounds/SFX_HardBlow"
            );
            it.contactParticle = BattleEffects.Contact;
        });
        // Fills the sword's mounts for every mode, so it comes before the effects that are built
        // from the sword.
        figure.Hold(sword, body.IsHero ? RollOfHero : 0);
        sword.attackEffectHandler = entity.Add<BattleSwordEffectHandler>(it =>
            it.swordEffectHolders = BattleEffects.OnSword(sword)
        );
        root.Add<SwordReach>(it => (it.Sword, it.Edge) = (sword, edge));
        return sword;
    }

    static BattleMover AddMover(Entity root)
    {
        var front = Entity.New("Front", root);
        // The foe is along positive z, so this point is the one nearer to him.
        front.LocalPosition = new Vector3(0, 0, StepAhead);
        var back = Entity.New("Back", root);
        back.LocalPosition = new Vector3(0, 0, -StepBack);
        return root.Add<BattleMover>(it =>
        {
            (it.movePoint1, it.movePoint2) = (front, back);
            it.useRandomSpeed = true;
            // The middle of the random range below, .35 to .75.
            it.speed = .55f;
            it.minRandomSpeed = .35f;
            it.maxRandomSpeed = .75f;
            it.updateType = UpdateType.Normal;
            it.curve = Curve.EaseInOut(0, 0, 1, 1);
        });
    }
}
