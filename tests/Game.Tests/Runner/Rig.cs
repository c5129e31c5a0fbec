/*
 * Builds a scene in which a player holds a sword, so that a test can start from a running game.
 * The constructor fills the ore slots of the save, registers the blade and sword templates in the
 * catalog, and then makes the hand and the player that refers to it. Half a second of play
 * follows, and an error in the log fails the test there. Afterwards tests reach the sword, the
 * hand and the save through the properties.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;
using Ashbrand.Game.Tests.Sword;

namespace Ashbrand.Game.Tests.Runner;

/// <summary>
/// A player whose hand holds a sword with one model, the blade. Its durability is 100 a level, its
/// power 10.
/// </summary>
sealed class Rig
{
    /// <summary>
    /// Weight finds a layer by its name, so a test can ask for the names listed here.
    /// </summary>
    static readonly string[] layers =
    [
        "Default",
        "SwerveSlice",
        "Hand",
        "Quick",
        "Penetrating",
        "Boomerang",
        "VerticalSlice",
        "VerticalRotation",
        "Sharpener",
        "Stun",
    ];

    public GameManager Game { get; } = Smithy.NewGame();
    public Player Player { get; }
    public PlayerHand Hand { get; }
    public SwordBase Sword => Player.MeltedSword!;

    public Rig(int partLevel)
    {
        // Puts each part type at the same level before the player exists. Level 3 gives a
        // durability of 100 * 3 = 300.
        foreach (var type in Enum.GetValues<SwordPartsType>())
            Game.OreSaveData.AddEquippedOreSlot(type, partLevel);
        // BuildSword loads the blade from the catalog, so the blade has to be known first.
        Catalog.Template("Blade", BuildBlade);
        Catalog.Template("Sword", BuildSword);
        var root = Entity.New("player");
        var cloneRoot = Entity.New("clones", root);
        Hand = BuildHand(Entity.New("hand", root));
        Player = root.Add<Player>(it =>
        {
            (it.playerHand, it.cloneHandRoot, it.boingRoot) = (Hand, cloneRoot, root);
            it.swordTemplateCatalog = new()
            {
                swordTemplate = Catalog.Load<Entity>("Sword")!.Get<SwordBase>(),
            };
        });
        // Runs frames before the log is read, so a fault in the set-up shows here and not in a
        // later assertion.
        Play(.5f);
        Assert.Empty(Log.Errors);
    }

    static PlayerHand BuildHand(Entity root)
    {
        var plan = new AnimatorPlan();
        foreach (string name in layers)
            plan.Layers.Add(new AnimatorLayer(name) { Weight = 0 });
        var animator = root.Add<Animator>(it => it.Plan = plan);
        return root.Add<PlayerHand>(it =>
        {
            (it.handAnimator, it.useSwerveSlice) = (animator, true);
            it.swordSpawnRoot = Entity.New("grip", root);
        });
    }

    static Entity BuildBlade()
    {
        var blade = Entity.New("blade");
        var edge = Entity.New("edge", blade);
        edge.Add<Slicer>(it => it.isPlayer = true);
        var collider = edge.Add<Collider>(it =>
            (it.Shape, it.IsSensor) = (new Box { Size = new Vector3(.1f, .2f, 1) }, true)
        );
        blade.Add<SwordPartBase>(it =>
        {
            it.swordPartType = SwordPartsType.Power;
            it.colList = [collider];
        });
        return blade;
    }

    static Entity BuildSword()
    {
        // The first two functions grow with the level l; the other three give the same number at
        // each level.
        var parts = Smithy.Parts(l => 100 * l, l => 10 * l, _ => 4, _ => 1, _ => 1);
        // Only the Power part gets a model, and the sword below has a mount for that part alone.
        foreach (var part in parts.swordPartDataList)
            if (part.targetPartType == SwordPartsType.Power)
                part.partTemplate = Catalog.Load<Entity>("Blade")!.Get<SwordPartBase>();
        var sword = Entity.New("sword");
        sword.Add<SwordBase>(it =>
        {
            it.allSwordPartsContainerData = it.defaultSwordPartsContainerData = parts;
            it.swordPartSpawnDict = new() { [SwordPartsType.Power] = Entity.New("mount", sword) };
            it.earlyGameDurabilityLevelDict = it.earlyGamePowerLevelDict = new() { [1] = 1 };
        });
        return sword;
    }

    /// <summary>
    /// Layers start with weight 0, so another value comes from what happened in play.
    /// </summary>
    public float Weight(string layer) =>
        Hand.handAnimator!.GetWeight(Hand.handAnimator.LayerOf(layer));
}
