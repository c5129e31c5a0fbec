/*
 * Checks the crossbow cart, which answers a blow with a dash and a volley and falls apart after
 * its last one. Park builds the cart with a hidden bolt as blueprint and an animation that calls
 * Launch, and Strike touches it with the player's blade. Flying then counts the bolts under way.
 */
using Ashbrand.Game.Targets;
using static Ashbrand.Game.Tests.Targets.Orchard;

namespace Ashbrand.Game.Tests.Targets;

public class CrossbowTests
{
    static CrossbowCartController Park()
    {
        var blueprint = Put("bolt").Add<CrossbowCartProjectile>();
        blueprint.Entity.Shown = false;
        blueprint.Entity.Add<Slicer>(it =>
            (it.isCrossbowCartProjectile, it.crossbowCartProjectile) = (true, blueprint)
        );
        var shot = new Motion { Length = .1f };
        // The bolts leave in the middle of the motion, at .05 of .1 seconds, so a test must play
        // on after a blow before it counts them.
        shot.Call<CrossbowCartAnimatorAdapter>(.05f, it => it.Launch());
        var place = Put("cart");
        var moves = place.Add<Animator>(it =>
            it.Plan = AnimatorPlan.Of(new("Rest"), new("Ballista_Tower_Anim", shot))
        );
        var cart = place.Add<CrossbowCartController>(it =>
        {
            (it.dashDistance, it.dashDuration, it.reloadTime) = (3, .5f, 1);
            (it.hitCount, it.destroyAfterSeconds, it.animator) = (2, 1, moves);
            it.projectileContainer = new()
            {
                forwardSpeed = 20,
                damage = 5,
                projectileCount = 3,
                maxAngle = 30,
                destroyAfterSeconds = 5,
                projectileParent = place,
                projectileBlueprintList = [blueprint],
            };
        });
        place.Add<CrossbowCartAnimatorAdapter>(it => it.crossbowCart = cart);
        return cart;
    }

    /// <summary>
    /// Loaded bolts hang under the cart; a launched one is a root of the scene and counts.
    /// </summary>
    static int Flying =>
        Engine.Scenes.Roots.Count(it => it.Get<CrossbowCartProjectile>() is { IsLaunched: true });

    static void Strike(CrossbowCartController cart) => Touch(cart, it => it.isPlayer = true);

    /// <summary>A blow during the dash counts for nothing.</summary>
    [Fact]
    public void EveryBlowIsAVolleyUntilItFallsApart()
    {
        _ = new Orchard();
        var target = Grow();
        target.Entity.SetZ(12);
        var cart = Park();
        Strike(cart);
        Play(.1f);
        Assert.Equal(3, Flying);
        // The dash lasts .5 seconds and is still running. If this blow counted, it would use up
        // the hitCount of 2.
        Strike(cart);
        Play(.6f);
        Assert.Equal((3, 15), (cart.Entity.Position.Z, target.CurrentHealth));
        // One of the three bolts has hit the target for 5 and is gone. The next volley makes it 2
        // + 3 = 5.
        Assert.Equal(2, Flying);
        Strike(cart);
        Play(.1f);
        Assert.Equal(5, Flying);
        Play(1.1f);
        Assert.False(cart.IsAlive());
    }

    [Fact]
    public void ItFallsApartWhenItsLoadedBoltMeetsATarget()
    {
        _ = new Orchard();
        var cart = Park();
        var target = Grow();
        // Nobody strikes here. The target stands at the cart and keeps its health, as the bolt is
        // not launched.
        Play(1.2f);
        Assert.False(cart.IsAlive());
        Assert.Equal(20, target.CurrentHealth);
    }
}
