using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>The ways up to a higher road and back down.</summary>
static class Ramps
{
    const float Length = 2;
    const float Height = 1.7f;

    /// <summary>How high above the landing the jump goes.</summary>
    const float Rise = 1.5f;

    // At its usual speed the unit rises for one second.
    const float RisingWay = 7;
    const float Width = 6;

    public static Shaping.MeshBuilder Model() => RoadThings.Ramp(Length, Height);

    /// <summary>How high a jump is so many metres behind its ramp.</summary>
    public static float HeightAfter(float way, float landing) =>
        (landing + Rise) * Ease.OutQuad.At(way / RisingWay);

    /// <summary>Over a void onto a road that lies so much higher, and may be a half-pipe.</summary>
    public static string Up(float height, bool isPipe) => Path("Up", height, isPipe, BuildUp);

    public static string Down(float height, bool isPipe) => Path("Down", height, isPipe, BuildDown);

    static string Path(string name, float height, bool isPipe, Func<float, Entity> build)
    {
        string path = $"GunRun/Ramps/{name} {Numbers.Text(height)}{(isPipe ? " pipe" : "")}";
        if (!Catalog.Has(path))
            Catalog.Template(path, Build);
        return path;

        Entity Build()
        {
            var root = build(height);
            if (isPipe)
                root.Add<BendsLane>();
            return root;
        }
    }

    static Entity BuildUp(float height)
    {
        var root = Entity.New("Ramp");
        root.Show("Model", GunRunModels.Of("Ramp"));
        root.Add<Ground>(it =>
            (it.HalfWidth, it.Length, it.Slope) = (Width / 2, Length, Height / Length)
        );
        var landing = AddLanding(root, height);
        root.AddSensor(new Vector3(Width, 3, .4f));
        root.Add<RampInteractable>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.targetTransform = landing;
            it.rampOffset = Rise;
            it.changeCamera = true;
        });
        root.Add<ViewOfJump>();
        return Heard(root, "SFX_Throw");
    }

    /// <summary>It stands on the higher road.</summary>
    static Entity BuildDown(float height)
    {
        var root = Entity.New("Edge");
        var landing = AddLanding(root, -height);
        root.AddSensor(new Vector3(Width, 3, .4f));
        root.Add<DropInteractable>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.targetTransform = landing;
        });
        return Heard(root, "SFX_Throw");
    }

    static Entity AddLanding(Entity root, float up)
    {
        var landing = Entity.New("Landing", root);
        landing.LocalPosition = new Vector3(0, up, 0);
        return landing;
    }

    static Entity Heard(Entity root, string sound)
    {
        root.Add<HeardWhenPassed>(it => it.Sound = SfxData.Of($"Sounds/{sound}"));
        return root;
    }
}

/// <summary>A jump has a view of its own, which ends when the player has landed.</summary>
public sealed class ViewOfJump : Component
{
    const float Seconds = 1.7f;
    const float BlendSeconds = .5f;

    protected override void OnCreated() =>
        Get<PlayerDetector>()?.TriggerEnter.Add(_ => Later(Seconds, End));

    static void End()
    {
        if (
            GameStateHandler.Instance?.CurrentState != GameState.InGame
            || Singleton.Get<StateDrivenCameraManager>() is not { } cameras
        )
            return;
        cameras.ChangeEaseInOutTime(BlendSeconds);
        cameras.ChangeCameraState(VelmorCameraState.Game);
    }
}

/// <summary>Has a sound for the player who drives over it.</summary>
public sealed class HeardWhenPassed : Component
{
    public SfxData? Sound;

    protected override void OnCreated() => Get<PlayerDetector>()?.TriggerEnter.Add(Play);

    void Play(PlayerManager player) => Sound?.PlaySfx();
}
