/*
 * Checks what a blow does to a target: lost health, hit and stun events, and the look of its
 * parts. Blows come in two ways, straight through OnSwordHit or through Touch, where a Slicer
 * stands in the target for a moment. Be turns a plain Slicer into one kind of cutter, using the
 * small builders above it, which give the weapons distinct damage numbers. Targets have health 20
 * unless a test sets another, and the sword takes 10.
 */
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class HitTests
{
    /// <summary>
    /// Its damage of 4 is the loss expected in the "knife" row.
    /// </summary>
    sealed class Knife : BouncyThrowKnife
    {
        public override float Damage => 4;
    }

    /// <summary>
    /// A bolt of damage 5 that harms only once launched, so the same bolt serves both the "bolt"
    /// and the "waiting bolt" rows.
    /// </summary>
    static CrossbowCartProjectile Bolt(bool isLaunched)
    {
        var bolt = Make<CrossbowCartProjectile>();
        bolt.Init(0, 0, 5, 100, null);
        if (isLaunched)
            bolt.Launch(0);
        return bolt;
    }

    static TNTBomb Charge(bool isArmed)
    {
        var blast = Make<Collider>();
        var charge = blast.Entity.Add<TNTBomb>(it => it.sphereCollider = blast);
        charge.Init(0, 6, 3, 100);
        if (isArmed)
            charge.Arm();
        // Detonate is called on the unarmed charge too, so the "cold charge" row shows that it
        // does no harm without Arm.
        charge.Detonate();
        return charge;
    }

    /// <summary>
    /// Of the numbers given to Init, the 7 is the loss expected in the "bomb" row.
    /// </summary>
    static SliceTargetCatapultBomb Bomb()
    {
        var blast = Make<Collider>();
        var bomb = blast.Entity.Add<SliceTargetCatapultBomb>(it => it.col = blast);
        bomb.Init(1, 0, 0, 3, 7, 100, 9);
        return bomb;
    }

    static T Make<T>(Action<T>? set = null)
        where T : Component, new() => Entity.New("weapon").Add<T>(it => set?.Invoke(it));

    /// <summary>
    /// A cutter needs both its flag and the weapon that belongs to it, because the damage comes
    /// from the weapon. The player's sword needs the flag alone, as its power is set in Orchard. A
    /// kind without a case leaves the Slicer plain.
    /// </summary>
    static void Be(Slicer it, string kind)
    {
        switch (kind)
        {
            case "sword":
                it.isPlayer = true;
                break;
            case "bullet":
                (it.isHelper, it.swordBullet) = (true, Make<SwordBullet>());
                break;
            case "knife":
                (it.isBouncyThrowKnife, it.bouncyThrowKnife) = (true, Make<Knife>());
                break;
            case "bomb":
                (it.isCatapultBomb, it.catapultBomb) = (true, Bomb());
                break;
            case "portal":
                (it.isEpicSlicer, it.epicSlicerBase) = (true, Make<Mace>());
                break;
            case "waiting bolt" or "bolt":
                it.isCrossbowCartProjectile = true;
                it.crossbowCartProjectile = Bolt(isLaunched: kind == "bolt");
                break;
            case "cold charge" or "charge":
                it.isTNT = true;
                it.tntBomb = Charge(isArmed: kind == "charge");
                break;
        }
    }

    sealed class Mace : EpicSlicerBase
    {
        public Mace() => _damage = 8;
    }

    /// <summary>
    /// What it costs the target, and whether anybody hears of it. An ordinary target that only the
    /// sword hurts answers all the same.
    /// </summary>
    [Theory]
    [InlineData("sword", 10, 10, 1)]
    [InlineData("bullet", 3, 0, 1)]
    [InlineData("knife", 4, 0, 1)]
    [InlineData("bomb", 7, 0, 1)]
    [InlineData("portal", 8, 0, 1)]
    [InlineData("bolt", 5, 0, 1)]
    [InlineData("waiting bolt", 0, 0, 0)]
    [InlineData("charge", 6, 0, 1)]
    [InlineData("cold charge", 0, 0, 0)]
    public void EveryCutterHurtsInItsOwnWay(string kind, float loss, float lossByDefault, int heard)
    {
        _ = new Orchard();
        var hits = Hear<OnSliceTargetHitREvent>();
        var target = Grow();
        Touch(target, cutter => Be(cutter, kind));
        Assert.Equal((20 - loss, heard), (target.CurrentHealth, hits.Count));

        // The first target goes before the second grows, so that only the new one is there to be
        // hit.
        target.Entity.Remove();
        // Without takeDamageWhileSolid just the sword still costs health, which is what
        // lossByDefault states for each row.
        target = Grow(it => it.takeDamageWhileSolid = false);
        Touch(target, cutter => Be(cutter, kind));
        Assert.Equal(20 - lossByDefault, target.CurrentHealth);
    }

    [Fact]
    public void BulletsPassThroughWhatIsImmune()
    {
        _ = new Orchard();
        var hits = Hear<OnSliceTargetHitREvent>();
        var target = Grow(it => it.isImmuneHelper = true);
        Touch(target, cutter => Be(cutter, "bullet"));
        // An immune target keeps its health and also raises no hit event.
        Assert.Equal((20, 0), (target.CurrentHealth, hits.Count));
    }

    /// <summary>An obstacle charges the sword twice, and stuns unless the blow could fell it.</summary>
    [Theory]
    [InlineData(11, true)]
    [InlineData(10, false)]
    public void SolidTargetsStun(float health, bool isStunned)
    {
        var orchard = new Orchard();
        var hits = Hear<OnSliceTargetHitREvent>();
        var stuns = Hear<PlayerStunnedREvent>();
        var target = Grow(it =>
        {
            it.health = health;
            it.isSolid = it.useImpactEffect = it.ignoreStunOnOneShot = true;
        });
        target.OnSwordHit(orchard.Sword, false);
        // One call raises two hit events, but the health drops by 10 only once. With health 11 the
        // blow leaves 1 and stuns; with health 10 it fells the target, and ignoreStunOnOneShot
        // holds the stun back.
        Assert.Equal((2, isStunned), (hits.Count, stuns.Count == 1));
        Assert.Equal(health - 10, target.CurrentHealth);
    }

    [Fact]
    public void ABossLosesAShareWithEveryHit()
    {
        var orchard = new Orchard();
        var target = Grow(it => (it.isBoss, it.health, it.percentValue) = (true, 300, 3));
        target.OnSwordHit(orchard.Sword, takeNoDamage: true);
        // The share is 3 percent of 300, so 9 is lost instead of the sword's 10, and takeNoDamage
        // does not prevent it.
        Assert.Equal(291, target.CurrentHealth);
    }

    [Fact]
    public void PartsDarkenAndFlyApart()
    {
        var orchard = new Orchard();
        // Builds a held part under the model. Its mesh has one blend shape, whose weight at index
        // 0 shows the damage.
        SliceRigid Part(Entity root)
        {
            var entity = Entity.New("part", root);
            return entity.Add<SliceRigid>(part =>
            {
                part.rb = entity.Add<Body>(body => body.Held = true);
                part.col = entity.Add<Collider>(collider => collider.IsSensor = true);
                part.skinnedRenderer = entity.Add<Renderer>(renderer =>
                    renderer.Mesh = new Mesh(
                        "part",
                        new MeshLevel(new([], [], default, default), 0)
                    )
                    {
                        BlendShapes = [new("damage", [])],
                    }
                );
            });
        }
        var target = Grow(it =>
        {
            it.meshRoot = Entity.New("model", it.Entity);
            it.fakeSwingTargetsList = [Part(it.meshRoot), Part(it.meshRoot)];
        });
        var part = target.fakeSwingTargetsList[0];
        target.OnSwordHit(orchard.Sword, false);
        // The weight is the lost share of health: 10 of 20 gives 50, and the second blow gives
        // 100.
        Assert.Equal(50, part.skinnedRenderer!.GetWeight(0));
        Play(6 * FrameSeconds);
        // Six frames after the blow the part is still squeezed, so this value depends on the
        // timing of that movement.
        Assert.Equal(.9f, part.Entity.LocalScale.Y, .01f);

        target.OnSwordHit(orchard.Sword, false);
        Assert.Equal(100, part.skinnedRenderer.GetWeight(0));
        Play(30 * FrameSeconds);
        Assert.False(target.IsAlive());
        // The model and its parts outlive the target. A part is let go, taken out of the model and
        // set back to full height, and five seconds later all of it is gone.
        Assert.True(target.meshRoot.IsAlive());
        Assert.False(part.rb!.Held);
        Assert.Null(part.Entity.Parent);
        Assert.Equal(1, part.Entity.LocalScale.Y);
        Play(5);
        Assert.False(part.IsAlive() || target.meshRoot.IsAlive());
    }
}
