/*
 * Assembles a cart that carries a crossbow, a hidden bolt that serves as pattern for the shots,
 * and the clip that times them. The controller gets the container with the settings and the
 * pattern, and the lists of pieces that come loose at the end. The clip swaps the drawn string for
 * the loose one and calls the adapter at the same moment, which hands the launch to the
 * controller. Models and motion must be registered first, as the rest of Build loads them by name.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>A cart with a crossbow that runs ahead of the blade and shoots bolts into the crowd.</summary>
static class CrossbowMoment
{
    static readonly ModelFolder models = new("Crossbow");

    const float Lane = -1.45f;
    const string MovesPath = "Motions/Crossbow";
    /// <summary>
    /// Both string tracks and the launch call use this time, so the string goes slack just as the
    /// bolt leaves.
    /// </summary>
    const float LaunchSeconds = .1f;

    /// <summary>
    /// Two groups of four in the same pattern, the second exactly 2 further on: 14.4 becomes 16.4,
    /// and 15.6 becomes 17.6.
    /// </summary>
    public static readonly Moment Whole = new(
        "crossbow",
        Build,
        [
            new(Lane, 14.4f),
            new(Lane - 1.3f, 15),
            new(Lane + 1.3f, 15),
            new(Lane + 2.5f, 15.6f),
            new(Lane, 16.4f),
            new(Lane - 1.3f, 17),
            new(Lane + 1.3f, 17),
            new(Lane + 2.5f, 17.6f),
        ]
    );

    static Entity Build()
    {
        AddModels();
        var root = Entity.New("Crossbow");
        root.Add<ChunkTarget>();
        var container = new CrossbowCartController.ProjectileContainer
        {
            forwardSpeed = 20,
            rotationSpeed = 4,
            damage = 20,
            projectileCount = 3,
            maxAngle = 30,
            destroyAfterSeconds = 3,
        };
        // This multiplies the present damage, so repeated growth adds up: 20 doubled twice is 80.
        root.Add<GrowsWithLevel>(it => it.OnGrown.Wire(times => container.damage *= times));
        var cart = Entity.New("Cart", root);
        cart.LocalPosition = new Vector3(Lane, 0, 5.5f);
        cart.Add<Body>(body => body.Held = true);
        cart.Add<FadesNearEye>();
        cart.AddStruckSide(new Vector3(1.4f, 2.2f, 2.8f), x: -.6f);
        // A child of the cart, so the starting place of the bolts moves along when the cart dashes
        // ahead.
        var rest = container.projectileParent = Entity.New("Rest", cart);
        rest.LocalPosition = CrossbowModels.BoltRest.InGame();
        container.projectileBlueprintList = [BuildBolt(cart)];
        var moves = cart.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MovesPath));
        // The pieces are made inside this callback because AddPiece writes into the lists of the
        // controller itself.
        var controller = cart.Add<CrossbowCartController>(it =>
        {
            (it.dashDistance, it.dashDuration, it.reloadTime) = (3, .5f, .4f);
            (it.hitCount, it.destroyAfterSeconds) = (3, 2);
            it.projectileContainer = container;
            it.animator = moves;
            it.arrowLaunchSfx = SfxData.Of("Sounds/SFX_Crossbow", HapticPreset.MediumImpact);
            // The body of the cart goes by the name "Bow". Both strings hang below it, so they
            // come away with it when the cart falls apart.
            var bow = AddPiece(it, cart, "Bow", Vector3.UnitY * .9f, new Vector3(1.3f, .9f, 2.2f));
            bow.Show("Drawn", models["Drawn"]);
            // Hidden to match the first keys of the clip, where the drawn string shows and the
            // loose one does not.
            bow.Show("Loose", models["Loose"]).Entity.Shown = false;
            foreach (var place in CrossbowModels.WheelPlaces)
            {
                var size = new Vector3(.3f, .8f, .8f);
                // The box is thin along X, the axle about which the wheel turns. AddPiece leaves
                // the wheel at the origin of the cart, so its place is set afterwards.
                var wheel = AddPiece(it, cart, "Wheel", Vector3.Zero, size);
                wheel.LocalPosition = place.InGame();
                it.rotatorList.Add(
                    wheel.Add<Rotator>(rotator =>
                    {
                        (rotator.axis, rotator.rotateAngle) = (Vector3.UnitX, 750);
                        // The wheels are not to turn by themselves; the controller holds them in
                        // rotatorList.
                        rotator.manuelStart = true;
                    })
                );
            }
        });
        cart.Add<CrossbowCartAnimatorAdapter>(it => it.crossbowCart = controller);
        return root;
    }

    /// <summary>
    /// These names are more than labels: AddPiece uses one name for both model and entity, and the
    /// clip finds "Drawn" and "Loose" by theirs. A name changed here must change there too.
    /// </summary>
    static void AddModels()
    {
        models.Add("Bow", CrossbowModels.Cart);
        models.Add("Wheel", CrossbowModels.Wheel);
        models.Add("Bolt", CrossbowModels.Bolt);
        models.Add("Drawn", () => CrossbowModels.String(drawn: true));
        models.Add("Loose", () => CrossbowModels.String(drawn: false));
        Catalog.Add(MovesPath, Moves);
    }

    /// <summary>The string is loose until the next bolt lies on the cart.</summary>
    static AnimatorPlan Moves() =>
        AnimatorPlan.Of(
            new("Rest"),
            new(
                "Ballista_Tower_Anim",
                new Motion { Length = .5f }
                    .Show("Drawn", (0, true), (LaunchSeconds, false), (.5f, true))
                    .Show("Loose", (0, false), (LaunchSeconds, true), (.5f, false))
                    .Call<CrossbowCartAnimatorAdapter>(LaunchSeconds, it => it.Launch())
            )
        );

    /// <summary>It comes off when the cart falls apart.</summary>
    static Entity AddPiece(
        CrossbowCartController cart,
        Entity under,
        string name,
        Vector3 middle,
        Vector3 size
    )
    {
        var look = under.Show(name, models[name]);
        // Chosen by name, so renaming the bow would silently take away its shade on the ground.
        look.GroundShade = name == "Bow" ? 1.5f : 0;
        // Body and collider are added to their lists together, so the same index means the same
        // piece in both: the bow at 0, then the wheels in the order of WheelPlaces. Until the cart
        // breaks, the body is held and the collider is off.
        cart.dismantleRbList.Add(look.Entity.Add<Body>(body => body.Held = true));
        cart.dismantleBoxColliderList.Add(
            look.Entity.Add<Collider>(it =>
            {
                (it.Shape, it.Centre) = (new Box { Size = size }, middle);
                (it.IsSensor, it.On) = (true, false);
            })
        );
        return look.Entity;
    }

    /// <summary>All others are made after this one, which is never seen.</summary>
    static CrossbowCartProjectile BuildBolt(Entity under)
    {
        // Body and collider come before the projectile component, which refers to both, and the
        // Slicer comes last since it refers to the projectile. A new part that the projectile
        // needs has to be made ahead of it.
        var entity = Entity.New("Bolt", under);
        entity.Shown = false;
        entity.LocalScale = new Vector3(1.3f);
        entity.Add<Renderer>(it => it.Mesh = models["Bolt"]);
        var body = entity.Add<Body>(it => it.Held = true);
        var touched = entity.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(.6f, 1.2f, 1.6f) };
            (it.IsSensor, it.Swept) = (true, true);
        });
        entity.Add<Trail>(it =>
        {
            (it.Seconds, it.Width) = (.17f, .4f);
            // The last colour is the middle one with no opacity, so the trail thins out to nothing
            // instead of ending in an edge.
            it.Colours = Gradient.Of(
                (0, Colour.White.Fade(.9f)),
                (.3f, Colour.Of(0x1FC4F0, .7f)),
                (1, Colour.Of(0x1FC4F0, 0))
            );
        });
        var bolt = entity.Add<CrossbowCartProjectile>(it =>
            (it.rb, it.boxCollider) = (body, touched)
        );
        entity.Add<Slicer>(it =>
            (it.isCrossbowCartProjectile, it.crossbowCartProjectile) = (true, bolt)
        );
        return bolt;
    }
}
