using Ashbrand.Game;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>The views of the forge: the board, the bowl, and the one that the cutscene leads.</summary>
sealed class ForgeCameras
{
    /// <summary>A long lens keeps the board nearly straight.</summary>
    const float BoardLens = 14;
    const float BoardHeight = 11.02f;
    const float BowlLens = 36;

    public StateDrivenCameraManager Manager { get; }

    /// <summary>Where the board is seen from.</summary>
    public Entity BoardEye { get; }

    public ForgeCameras()
    {
        var main = Entity.New("Camera").Add<Camera>(it => it.Near = 1);
        Engine.World.Camera = main;
        AddOverlay(main);
        var rig = Entity.New("Camera rig");
        Manager = rig.Add<StateDrivenCameraManager>();
        rig.Add<CameraRig>(it => it.Camera = main);
        // Every state up to the last one needs its place in the row.
        for (var state = VelmorCameraState.Preparing; state < VelmorCameraState.Special1; state++)
            Board(Entity.New($"{state}", rig));
        BoardEye = Entity.New($"{VelmorCameraState.Special1}", rig);
        Board(BoardEye);
        AddBowl(Entity.New($"{VelmorCameraState.Special2}", rig));
        Entity
            .New($"{VelmorCameraState.Special3}", rig)
            .Add<Shot>(it =>
            {
                it.Free = true;
                it.FieldOfView = BowlLens;
            });
    }

    static void Board(Entity eye)
    {
        float distance = BoardHeight / 2 / MathF.Tan(BoardLens / 2 * MathF.PI / 180);
        eye.LocalPosition = BoardPlan.TowardsEye * distance;
        eye.LocalRotation = Entity.RotationTowards(-BoardPlan.TowardsEye, Vector3.UnitY);
        eye.Add<Shot>(it =>
        {
            it.Free = true;
            it.FieldOfView = BoardLens;
        });
        eye.Add<FitsWindow>();
    }

    static void AddBowl(Entity eye)
    {
        eye.Add<Shot>(it =>
        {
            it.Free = true;
            it.FieldOfView = BowlLens;
        });
        eye.Add<LeansOverBowl>();
    }

    /// <summary>Draws what the tutorial points at above the darkened board.</summary>
    static void AddOverlay(Camera main)
    {
        var bright = Entity.New("Highlights", main.Entity);
        bright.Shown = false;
        var camera = bright.Add<Camera>(it =>
        {
            it.Near = main.Near;
            it.Layers = Layers.Mask(Game.Progression.TutorialBoard.Highlight);
        });
        bright.Add<SameLens>(it =>
        {
            it.Own = camera;
            it.Leader = main;
        });
        main.Overlays = [camera];
        main.Entity.Add<MainCameraUtility>(it =>
        {
            it.mainCamera = main;
            it.noPostProcessCamera = camera;
        });
    }
}

/// <summary>
/// The view is made for the usual window. In a narrower one it opens until the board is in it again, in a
/// wider one until the buttons, which grow with the width, leave the board free.
/// </summary>
public sealed class FitsWindow : Component
{
    const float UsualAspect = 9 / 16f;

    /// <summary>In a wide window buttons take more of the height, but not all that it is wider.</summary>
    const float TakenByButtons = .68f;

    /// <summary>Metres that the board rises there, out from behind the buttons.</summary>
    const float Rise = 2;

    float usual;
    Vector3 place;

    protected override void OnCreated()
    {
        usual = HalfOf(Get<Shot>()?.FieldOfView ?? 0);
        place = Entity.LocalPosition;
    }

    static float HalfOf(float angle) => MathF.Tan(angle / 2 * MathF.PI / 180);

    protected override void OnLateFrame()
    {
        if (Get<Shot>() is not { } shot || Engine.World.Camera is not { } camera)
            return;
        float other = camera.Aspect / UsualAspect;
        float wider = MathF.Max(other - 1, 0);
        float half = usual * MathF.Max(1 + TakenByButtons * wider, 1 / other);
        shot.FieldOfView = 2 * MathF.Atan(half) * 180 / MathF.PI;
        Entity.LocalPosition = place - Entity.Up * (Rise * wider);
    }
}

/// <summary>A second camera that sees exactly what the first one does.</summary>
public sealed class SameLens : Component
{
    public Camera? Own;
    public Camera? Leader;

    protected override void OnLateFrame()
    {
        if (Own != null && Leader != null)
            Own.FieldOfView = Leader.FieldOfView;
    }
}

/// <summary>
/// Watches the ores fall from the front, then rises to look into the bowl while the lava climbs.
/// </summary>
public sealed class LeansOverBowl : Component
{
    /// <summary>As long as the lava takes: the picture never stands still.</summary>
    const float Seconds = 3.2f;

    static readonly (Vector3 From, float Height) front = (new(0, 9.4f, -15.2f), 2.95f);
    static readonly (Vector3 From, float Height) above = (new(0, 10.4f, -8.4f), 1.9f);

    readonly BusListener bus = new();

    protected override void OnCreated()
    {
        Look(0);
        bus.Hear<OnMeltButtonClickedREvent>(_ =>
            Tween.Value(0, 1, Seconds, Look).With(Ease.OutQuad)
        );
    }

    void Look(float share)
    {
        var from = Vector3.Lerp(front.From, above.From, share);
        float height = Mix.Of(front.Height, above.Height, share);
        Entity.Position = BoardPlan.InHall(from.X, from.Y, from.Z);
        Entity.LookAt(BoardPlan.InHall(0, height, 0));
    }
}
