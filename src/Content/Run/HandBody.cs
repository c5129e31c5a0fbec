using Ashbrand.Content.Looks;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Run;

/// <summary>
/// The hand with its sleeve. From the root to the sword every joint has one master: the bounce of a hit,
/// the finger where the road rotates, the bank into a turn, the lag, the poses of special stretches, and
/// the motions.
/// </summary>
static class HandBody
{
    const string HandMesh = "Models/Hand";
    const string ArmMesh = "Models/Arm";

    /// <summary>A second hand is made in this size, so the first one has it too.</summary>
    const float Size = 1.5f;
    const float ArmSize = .72f;
    const float Bank = 13;
    static readonly Vector3 place = new(0, .6f, 0);
    static readonly Vector3 armPlace = new(0, 1.15f, 1);
    static readonly Vector3 wristPlace = new(0, -.3f, -.55f);

    /// <summary>Swords lie along z, the grip stands.</summary>
    static readonly Vector3 swordAngles = new(-90, 0, 0);

    /// <summary>Where the middle of the blade is, from the grip.</summary>
    static readonly Vector3 onBlade = new(0, 2.2f, 0);

    public static void Register()
    {
        MadeOnce.Add(HandMesh, () => Meshes.Near("hand", HandModel.Build));
        MadeOnce.Add(ArmMesh, () => ArmModel.Build().ToMesh("arm"));
    }

    /// <summary>What takes longest of all that the first picture shows.</summary>
    public static IEnumerable<string> Models => [HandMesh, ArmMesh];

    /// <summary>`cameras` is what the views of the stretches follow.</summary>
    public static PlayerHand Build(Entity under, Entity cameras)
    {
        var root = Entity.New("Hand", under);
        root.LocalPosition = place;
        root.LocalScale = new Vector3(Size);
        var impact = Joint("Impact", root);
        impact.LocalScale = new Vector3(1 / Size);
        var turn = Joint("Turn", impact);
        var bank = Joint("Bank", turn);
        var lag = Joint("Lag", bank);
        var bend = Joint("Bend", lag);
        var arm = Joint("Arm", Joint(HandPose.Elbow, bend));
        arm.LocalPosition = armPlace;
        arm.LocalScale = new Vector3(ArmSize);
        Dressed<CostumeController>(arm, "Sleeve", ArmMesh);
        Dangles.Add(arm);
        var wrist = Joint(HandPose.Wrist, arm);
        wrist.LocalPosition = wristPlace;
        var grip = Joint("Grip", wrist);
        grip.LocalPosition = -wristPlace;
        var costume = Dressed<GloveController>(grip, "Hand_Renderer", HandMesh);
        var sword = Joint("SwordPlace", grip);
        sword.LocalAngles = swordAngles;

        var animator = root.Add<Animator>(it =>
            it.Plan = Catalog.Load<AnimatorPlan>(HandMotions.Path)
        );
        root.Add<HandMood>(mood => mood.Hand = animator);
        var bones = root.Add<BoneMotion>(it =>
        {
            it.Bones = [lag];
            it.Weight = new Vector3(0, 1.2f, 0);
            it.Pace = 3.4f;
            it.MostLag = 9;
        });
        AddBends(root, bend, Banking(root, bank));
        var cut = Joint("OnBlade", grip);
        cut.LocalPosition = onBlade;
        return root.Add<PlayerHand>(hand =>
        {
            hand.handAnimator = animator;
            hand.mainBones = bones;
            hand.useSwerveSlice = true;
            hand.swordSpawnRoot = sword;
            hand.handCostumeController = costume;
            hand.impactRoot = impact;
            hand.impactForce = .07f;
            hand.impactDuration = .16f;
            hand.rotationRoot = hand.swingRoot = turn;
            hand.playerHolder = cameras;
            hand.verticalCutParticle = HandEffects.Sparks(cut, "Sawing");
            hand.horizontalHighScoreParticle = HandEffects.Sparks(cut, "Cutting through");
            hand.highScoreTrailParticle = HandEffects.Sparks(cut, "Climbing");
            hand.bonusTrail = HandEffects.Wake(cut);
            hand.onStab.Wire(HandEffects.Stab);
        });
    }

    static Entity Joint(string name, Entity under) => Entity.New(name, under);

    /// <summary>Plain, until the player's own look takes the place of the model.</summary>
    static T Dressed<T>(Entity joint, string part, string mesh)
        where T : CosmeticController, new()
    {
        var place = Joint("Look", joint);
        Joint(part, Joint(CosmeticController.ModelName, place))
            .Add<Renderer>(renderer => renderer.Mesh = Catalog.Load<Mesh>(mesh));
        return place.Add<T>(controller => controller.targetParent = place);
    }

    static SwerveToRotate Banking(Entity root, Entity bank) =>
        root.Add<SwerveToRotate>(it =>
        {
            it.targetTransform = bank;
            it.rightAngle = -Bank;
            it.leftAngle = Bank;
            it.rotateSpeed = 9;
            it.rotateToZeroSpeed = 7;
        });

    static void AddBends(Entity root, Entity bend, SwerveToRotate banking) =>
        root.Add<BoneController>(bones =>
        {
            bones.swerveToRotateList = [banking];
            bones.boneList =
            [
                // Nothing below 0: that would be a whole turn away.
                new BoneData { target = bend, patternCutRotation = new Vector3(4, 0, 0) },
            ];
        });
}
