/*
 * Puts together a catapult whose bomb lies in the spoon of its arm, and the motion that throws it.
 * The throw runs through the animator: its clip swings the arm and, at the moment of release,
 * calls the adapter, which holds the bomb. Build has to register the models and the motion before
 * it loads them, and has to make the arm before the bomb that hangs from it.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>A catapult that a blow sets off: its bomb flies over the road into the crowd.</summary>
static class CatapultMoment
{
    static readonly ModelFolder models = new("Catapult");

    const float Lane = -1.45f;
    const string MovesPath = "Motions/Catapult";

    /// <summary>Degrees of the arm while it waits.</summary>
    const float Drawn = -70;
    /// <summary>
    /// Shared by the swing and the call of Throw, so that the bomb leaves just as the arm has gone
    /// from -70 to 7 degrees. With two separate times it would leave from another angle.
    /// </summary>
    const float ReleaseSeconds = .08f;

    /// <summary>
    /// Seven spots lie on the lane or 1.3 to either side of it; the last stands apart, at x .95.
    /// </summary>
    public static readonly Moment Whole = new(
        "catapult",
        Build,
        [
            new(Lane, 14.6f),
            new(Lane - 1.3f, 15.2f),
            new(Lane + 1.3f, 15.2f),
            new(Lane, 16.2f),
            new(Lane - 1.3f, 16.8f),
            new(Lane + 1.3f, 16.8f),
            new(Lane, 17.8f),
            new(Lane + 2.4f, 16),
        ]
    );

    static Entity Build()
    {
        models.Add("Frame", CatapultModels.Frame);
        models.Add("Arm", CatapultModels.Arm);
        models.Add("Bomb", CatapultModels.Bomb);
        Catalog.Add(MovesPath, Moves);
        var root = Entity.New("Catapult");
        root.Add<ChunkTarget>();
        var container = new SliceTargetCatapult.BombContainer
        {
            airTime = 1,
            forwardSpeed = 12,
            targetHeight = .3f,
            blastRadius = 4.5f,
            damage = 40,
            expandDuration = .3f,
            destroyAfterSeconds = 4,
        };
        // The growth multiplies what is there, so it adds up over repeated calls: 40 grown by 1.5
        // gives 60, and by 1.5 again 90.
        root.Add<GrowsWithLevel>(it => it.OnGrown.Wire(times => container.damage *= times));
        var place = Entity.New("Machine", root);
        place.LocalPosition = new Vector3(Lane, 0, 5.5f);
        place.Show("Frame", models["Frame"]).GroundShade = 1.5f;
        place.Add<FadesNearEye>();
        // The throwing clip turns its piece by the name "Arm", so the name here and the one in
        // Moves must change together.
        var arm = place.Show("Arm", models["Arm"], CatapultModels.Pivot.InGame()).Entity;
        // The clip starts and ends at this same angle, so the arm does not jump when the throw
        // begins or is over.
        arm.LocalAngles = new Vector3(Drawn, 0, 0);
        var bomb = container.bomb = BuildBomb(arm);
        place.Add<Body>(body => body.Held = true);
        place.AddStruckSide(new Vector3(1.3f, 2.2f, 3), x: -.55f);
        // The clip calls Throw on this type, so the adapter belongs on the entity that has the
        // Animator.
        place.Add<CatapultAnimatorAdapter>(it => it.bomb = bomb);
        var moves = place.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MovesPath));
        place.Add<SliceTargetCatapult>(it =>
        {
            it.bombContainer = container;
            it.animator = moves;
            it.hitSfx = SfxData.Of("Sounds/SFX_Catapult", HapticPreset.MediumImpact);
        });
        return root;
    }

    /// <summary>The arm snaps against its bar and falls back: upright, its spoon would hide the blast.</summary>
    static AnimatorPlan Moves() =>
        AnimatorPlan.Of(
            new("Rest"),
            new(
                "Throw",
                new Motion { Length = .6f }
                    .Turn(
                        "Arm",
                        (0, Drawn, 0, 0),
                        (ReleaseSeconds, 7, 0, 0),
                        (.16f, -4, 0, 0),
                        (.4f, Drawn, 0, 0),
                        (.48f, Drawn + 9, 0, 0),
                        (.6f, Drawn, 0, 0)
                    )
                    .Call<CatapultAnimatorAdapter>(ReleaseSeconds, it => it.Throw())
            )
        );

    /// <summary>
    /// The bomb is a child of the arm and so swings with the spoon while it waits. Fire and smoke
    /// hang from the bomb in turn, and go off where it is. The Slicer comes last because it needs
    /// the finished bomb, and its flag and its reference are set as a pair.
    /// </summary>
    static SliceTargetCatapultBomb BuildBomb(Entity arm)
    {
        var entity = Entity.New("Bomb", arm);
        entity.LocalPosition = CatapultModels.Spoon.InGame();
        var look = entity.Add<Renderer>(it => it.Mesh = models["Bomb"]);
        var body = entity.Add<Body>(it => it.Held = true);
        var touched = entity.Add<Collider>(it =>
        {
            // Taken from the model, so that what is seen and what touches stay the same size.
            it.Shape = new Ball { Radius = CatapultModels.BombRadius };
            (it.IsSensor, it.Swept) = (true, true);
        });
        var fire = Blasts.AddFire(entity, Vector3.Zero);
        var smoke = Blasts.AddSmoke(entity, Vector3.Zero);
        var bomb = entity.Add<SliceTargetCatapultBomb>(it =>
        {
            (it.meshRenderer, it.rb, it.col) = (look, body, touched);
            (it.impactParticle, it.smokeParticle) = (fire, smoke);
            it.killSfx = SfxData.Of("Sounds/SFX_Explosion", HapticPreset.HeavyImpact);
        });
        entity.Add<Slicer>(it => (it.isCatapultBomb, it.catapultBomb) = (true, bomb));
        return bomb;
    }
}
