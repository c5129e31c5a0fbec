/*
 * Builds the tree of entities that runs down the road and wires its components to each other.
 * Register has to come before Build, because Build loads the steering settings and the board mesh
 * by the paths that Register fills. Build works from the root downwards: player, hand, the two
 * finger controllers, the stretches and the wall behind. The InfiniteMainTarget comes last, as it
 * takes references to much of what was made before it. NarrowLane holds the same steering
 * controller as the rig and switches its bounds when messages about grindstones arrive.
 */
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Run;

/// <summary>
/// The main target runs down the road and carries everything along. Below it the finger moves the
/// player from side to side, and the player holds the hand.
/// </summary>
static class PlayerRig
{
    /// <summary>How far the hand goes from the middle of the road.</summary>
    const float Reach = 2.2f;

    /// <summary>
    /// Further behind than the longest stretch: whatever the wall touches is removed whole.
    /// </summary>
    const float WallDistance = 32;

    /// <summary>A fuller lean would turn the hand out of the picture.</summary>
    const float Lean = 16;

    public static void Register()
    {
        HandBody.Register();
        HandMotions.Register();
        RunResult.Register();
        Catalog.Add("Steering", () => new HorizontalSwerveSettings());
        MadeOnce.Add("Models/Board", () => Board().ToMesh("board"));
    }

    /// <summary>
    /// The order follows the references: the hand hangs below the boing, the stretches take both
    /// controllers and the hand, and the runner takes the steering. The returned component sits on
    /// the root, so the caller reaches the whole rig through it.
    /// </summary>
    public static InfiniteMainTarget Build(CameraRig views)
    {
        var root = Entity.New("Runner");
        var cameras = Entity.New("Cameras", root);
        var player = Entity.New("Player", root);
        var boing = Entity.New("Boing", player);
        var hand = HandBody.Build(boing, cameras);
        AddPlayer(player, boing, hand);
        var steering = AddSteering(root, player);
        var leaning = AddLeaning(root);
        AddStretches(root, steering, leaning, hand);
        AddWall(root);
        // The blade is found by name below the hand, so HandBody.Build has to come first, and a
        // new name for "OnBlade" has to be carried over here and to GateGain below.
        // RunEffects.CutLastSegment looks this component up in the scenes to kick it.
        root.Add<CutFeel>(feel =>
        {
            feel.Hand = hand;
            feel.Blade = hand.Entity.BelowNamed("OnBlade");
            feel.Views = views;
        });
        root.Add<SideView>(view => view.Player = player);
        root.Add<BossDistance>();
        RunResult.Build(root);
        GateGain.Build(root, hand.Entity.BelowNamed("OnBlade")!);
        return root.Add<InfiniteMainTarget>(runner =>
        {
            runner.autoMove = true;
            runner.speed = 6;
            runner.horizontalTarget = player;
            runner.playerSwerveController = steering;
            runner.reviveParticle = RunEffects.Revive(player);
            // The floor is no child of the root but an entity of its own that follows in strides.
            // As a child it would move with every step and touch anew whatever lies on it.
            runner.groundCollider = RidingFloor.Build(root);
            runner.bonusBoard = AddBoard(player);
            // This loads the prize templates at once, so PrizeSwords.Register has to have run by
            // now.
            runner.epicSwordTemplateList = PrizeSwords.All;
            runner.OnSegmentCut.Wire(RunEffects.CutSegment);
            runner.OnLastSegmentCut.Wire(RunEffects.CutLastSegment);
            runner.OnHighScoreSwordAcquired.Wire(RunEffects.Celebrate);
        });
    }

    static void AddPlayer(Entity entity, Entity boing, PlayerHand hand)
    {
        entity.Add<Collider>(collider =>
        {
            collider.Shape = new Box { Size = new Vector3(.7f, 1.6f, .4f) };
            // Half the height of 1.6, so the box stands on the player's origin and reaches from 0
            // up to 1.6.
            collider.Centre = new Vector3(0, .8f, 0);
            collider.IsSensor = true;
        });
        entity.Add<CollectableTrigger>();
        // It hangs from the player and not from the boing, so what moves the boing leaves it
        // alone, while the prize below goes wherever the first hand's sword root goes.
        var second = Entity.New("Second hand", entity);
        var prize = Entity.New("Prize sword", hand.swordSpawnRoot);
        entity.Add<Player>(player =>
        {
            player.playerHand = hand;
            player.boingRoot = boing;
            player.playerHorizontalTransform = entity;
            player.swordTemplateCatalog = SwordCatalogs.Templates;
            player.defaultSwordPartContainerData = SwordCatalogs.PlainParts;
            player.cloneHandRoot = second;
            // It is placed from above the first hand.
            player.cloneHandSpawnOffset = new Vector3(-.8f, 1, -.2f);
            // A colour would spoil that of the look which both hands wear.
            player.cloneHandMaterial = new Material { Glow = .2f };
            player.epicSwordRoot = prize;
        });
    }

    /// <summary>
    /// The runner, both sword controllers and NarrowLane get this one instance, so a bound changed
    /// through one of them holds for all.
    /// </summary>
    static HorizontalSwerveInputController AddSteering(Entity root, Entity player) =>
        Entity
            .New("Steering", root)
            .Add<HorizontalSwerveInputController>(steering =>
            {
                steering.swerveSettings = Catalog.Load<HorizontalSwerveSettings>("Steering");
                steering.targetTransform = player;
                steering.parentTransform = root;
                steering.xBound = Reach;
                steering.rotateObject = true;
                steering.rotateAngle = Lean;
            });

    /// <summary>Moves nothing: it only tells the stretches where the finger is.</summary>
    static HorizontalSwerveInputController AddLeaning(Entity root) =>
        Entity
            .New("Leaning", root)
            .Add<HorizontalSwerveInputController>(leaning =>
            {
                leaning.swerveSettings = Catalog.Load<HorizontalSwerveSettings>("Steering");
                leaning.parentTransform = root;
                // Its bound is separate from Reach: a wider or narrower road for the player does
                // not change what the stretches read.
                leaning.xBound = 1;
            });

    /// <summary>
    /// Both sword controllers turn the same rotationRoot about z and read the finger from the
    /// leaning controller; the steering is handed to them separately. They differ in range, 25
    /// degrees to each side against 80, and in speed.
    /// </summary>
    static void AddStretches(
        Entity root,
        HorizontalSwerveInputController steering,
        HorizontalSwerveInputController leaning,
        PlayerHand hand
    )
    {
        var stretches = Entity.New("Stretches", root);
        stretches.Add<PlayerSharpenerSwordController>(wheel =>
        {
            wheel.swerveInputController = steering;
            wheel.inputController = leaning;
            wheel.target = hand.rotationRoot;
            wheel.rotateAxis = Vector3.UnitZ;
            // The positive angle comes first, as in the other range below. Swapping only one pair
            // would make the two stretches disagree about the sides.
            wheel.rotationRange = new Vector2(25, -25);
            wheel.rotationSpeed = 8;
        });
        stretches.Add<NarrowLane>(lane => lane.Steering = steering);
        stretches.Add<PlayerVerticalRotateSwordController>(turning =>
        {
            turning.swerveInputControllerList = [steering];
            turning.inputController = leaning;
            turning.playerHandList = [hand];
            // The mark only quiets the compiler: a hand without a rotationRoot would put a null
            // into this list.
            turning.targetList = [hand.rotationRoot!];
            turning.rotateAxis = Vector3.UnitZ;
            turning.rotationRange = new Vector2(80, -80);
            turning.rotationSpeed = 12;
        });
    }

    static void AddWall(Entity root)
    {
        var wall = Entity.New("Wall", root);
        // As a child of the root it keeps this distance by itself. The box is centred here, so its
        // front face is 31.8 behind the root, and its 14 across is far more than the player's 2.2
        // to each side.
        wall.LocalPosition = new Vector3(0, 0, -WallDistance);
        wall.Add<Collider>(collider =>
        {
            collider.Shape = new Box { Size = new Vector3(14, 6, .4f) };
            collider.IsSensor = true;
        });
        wall.Add<InfiniteWall>();
    }

    /// <summary>The arm rides on it where the road is fastest.</summary>
    static Entity AddBoard(Entity player)
    {
        var board = Entity.New("Board", player);
        board.LocalPosition = new Vector3(.12f, .2f, .9f);
        board.Add<Renderer>(renderer =>
        {
            renderer.Mesh = Catalog.Load<Mesh>("Models/Board");
            renderer.GroundShade = .9f;
        });
        return board;
    }

    static MeshBuilder Board()
    {
        var board = new MeshBuilder();
        board.Paint(0x5B3BE0, gloss: .6f).Box(1.3f, .16f, 2.4f, edge: .08f, steps: 3);
        // Wider and longer than the body by .12 but only half as thick, so it shows as a rim that
        // stands out .06 all round.
        board.Paint(0xFFC73A, gloss: .8f, metal: .6f).Box(1.42f, .08f, 2.52f, edge: .04f);
        board.Paint(0x8CFFF2, gloss: .4f, glow: 1);
        // Runs for -1 and 1 only, which gives two stripes at x = -.38 and .38. Their top is at .09
        // + .025 = .115, above the body's .08, so they are not swallowed by it.
        for (int side = -1; side <= 1; side += 2)
            board.At(side * .38f, .09f, .1f).Box(.12f, .05f, 1.7f, edge: .02f);
        return board.At();
    }
}

/// <summary>Beside grindstones the lane is narrow, and only there.</summary>
public sealed class NarrowLane : Component
{
    /// <summary>
    /// Set by the rig when it adds this component; while it is null, the messages change nothing.
    /// </summary>
    public HorizontalSwerveInputController? Steering;

    readonly Game.Shell.BusListener bus = new();

    protected override void OnCreated()
    {
        bus.Hear<OnSharpenerTriggerEnterREvent>(_ => Narrow(true));
        bus.Hear<OnSharpenerTriggerExitREvent>(_ => Narrow(false));
    }

    /// <summary>
    /// Drops both subscriptions together; otherwise the bus would go on calling Narrow on a lane
    /// that is switched off.
    /// </summary>
    protected override void OnSwitchedOff() => bus.Leave();

    void Narrow(bool isNarrow)
    {
        if (Steering is { } steering)
            steering.changeLeftBound = steering.changeRightBound = isNarrow;
    }
}
