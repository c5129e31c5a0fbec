/*
 * Builds the obstacle that hangs before a gate and returns its container component, ready for the
 * gate's list of obstacles. Build chooses chains or ivy; either way a root is placed under the
 * door, the models are shown on it, and the parts that can come loose get a held body. Strengthen
 * then writes the health and the push that both kinds share. Chains also get an animator, whose
 * plan swaps each closed chain for its open model when the trigger of that chain is set. Ivy has
 * no animator and hands over its list of strands instead.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>Chains with a padlock, or ivy, before a gate.</summary>
static class GateObstacles
{
    const float Health = 40;
    const float FallSeconds = .25f;
    /// <summary>
    /// The road runs along positive Z, so a negative offset puts the obstacle on the side from
    /// which the gun comes.
    /// </summary>
    static readonly Vector3 front = Vector3.UnitZ * -.13f;

    /// <summary>In the order of the models: the layer and the trigger of each chain.</summary>
    static readonly string[] chains =
    [
        "RightTopChain",
        "RightBottomChain",
        "LeftTopChain",
        "LeftBottomChain",
    ];

    /// <summary>
    /// Whatever isn't Chains becomes ivy, even None, so a caller has to rule out None first, as
    /// GunGates.Build does.
    /// </summary>
    public static BaseUpgradeDoorObstacleContainer Build(Entity door, GateLock kind) =>
        kind == GateLock.Chains ? Chains(door) : Ivy(door);

    static void Strengthen(BaseUpgradeDoorObstacleContainer it, Entity root)
    {
        it.health = Health;
        // The centre of the push is an entity below the obstacle's root, so it moves along with
        // the gate.
        it.explosionCenter = Entity.New("Push", root);
        it.explosionCenter.LocalPosition = new Vector3(0, .6f, -1.2f);
        it.explosionForce = 5;
        it.explosionRange = 6;
        it.explosionUp = 1;
    }

    static LockedAndChainedUpgradeDoorObstacleContainer Chains(Entity door)
    {
        var root = Entity.New("Lock", door);
        root.LocalPosition = front;
        // The index ties a name to a model: "RightTopChain" shows "Chain 0" and "Open chain 0".
        // Changing the order of the names alone would let a trigger open the wrong chain.
        for (int i = 0; i < chains.Length; i++)
        {
            root.Show(chains[i], GunRunModels.Of($"Chain {i}"));
            // The open model is there from the start but hidden; the plan finds it by this name,
            // the chain's own with " open" after it.
            root.Show($"{chains[i]} open", GunRunModels.Of($"Open chain {i}")).Entity.Shown = false;
        }
        var padlock = root.Show("Padlock", GunRunModels.Of("Padlock"), ChainLock.Middle.InGame());
        padlock.Entity.Layer = TargetLayers.Parts;
        var animator = root.Add<Animator>(it => it.Plan = Plan);
        return root.Add<LockedAndChainedUpgradeDoorObstacleContainer>(it =>
        {
            Strengthen(it, root);
            it.mAnimator = animator;
            it.lockRb = padlock.Entity.Add<Body>(body => body.Held = true);
            it.breakSfx = SfxData.Of("Sounds/SFX_ChainBreak");
        });
    }

    static AnimatorPlan Plan
    {
        get
        {
            const string Path = "GunRun/Chains";
            // The description is added only while the path is missing, so any number of chained
            // gates register it once.
            if (!Catalog.Has(Path))
                Catalog.Add(Path, DescribeChains);
            return Catalog.Load<AnimatorPlan>(Path)!;
        }
    }

    /// <summary>An open chain swings from its corner.</summary>
    static AnimatorPlan DescribeChains()
    {
        // The first number of each key is its time. The padlock turns to 9 by .05 s, back over to
        // -6 by .11 s, and ends at 0 just as the motion does, so it hangs straight again after a
        // hit.
        var shaken = new Motion { Length = .18f }.Turn(
            "Padlock",
            (0, 0, 0, 0),
            (.05f, 0, 0, 9),
            (.11f, 0, 0, -6),
            (.18f, 0, 0, 0)
        );
        var plan = new AnimatorPlan
        {
            Layers =
            [
                new("Lock")
                {
                    States = [new("Hangs"), new("Hit", shaken)],
                    Changes =
                    [
                        new("", "Hit", If.Is("HitLock")) { Seconds = 0 },
                        new("Hit", "Hangs") { After = 1 },
                    ],
                },
            ],
        };
        // A layer for each chain lets them open independently of each other and of the padlock's
        // shaking. No change leads out of "Open", so an opened chain stays open.
        foreach (string chain in chains)
            plan.Layers.Add(
                new(chain)
                {
                    States = [new("Closed"), new("Open", Opening(chain))],
                    Changes = [new("Closed", "Open", If.Is(chain)) { Seconds = 0 }],
                }
            );
        return plan;
    }

    /// <summary>
    /// Both keys lie at time 0, so the closed model goes in the same step in which the open one
    /// appears.
    /// </summary>
    static Motion Opening(string chain) =>
        new Motion { Length = FallSeconds }
            .Show(chain, (0, false))
            .Show($"{chain} open", (0, true));

    static IvyUpgradeDoorObstacleContainer Ivy(Entity door)
    {
        var root = Entity.New("Ivy", door);
        root.LocalPosition = front;
        root.Show("Beam", GunRunModels.Of("Ivy beam"));
        var strands = new List<IvyDoorBreak>();
        for (int i = 0; i < IvyCurtain.Strands; i++)
        {
            var strand = root.Show($"Strand {i}", GunRunModels.Of($"Ivy {i}")).Entity;
            strand.Layer = TargetLayers.Parts;
            // The body has to be added before the container is set up below, because the list of
            // bodies is read from these strands.
            strand.Add<Body>(body => body.Held = true);
            strands.Add(strand.Add<IvyDoorBreak>());
        }
        return root.Add<IvyUpgradeDoorObstacleContainer>(it =>
        {
            Strengthen(it, root);
            it.ivyObjects = strands;
            it.bulletHitSfx = SfxData.Of("Sounds/SFX_BulletWood", changePitch: true);
            it.objectRigidbodyList = [.. strands.Select(strand => strand.Body!)];
            it.breakSfx = SfxData.Of("Sounds/SFX_TargetBurst");
        });
    }
}
