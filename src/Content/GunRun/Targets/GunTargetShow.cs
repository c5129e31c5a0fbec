using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// What is seen of a target while it is shot: its number falls, it gives way under each bullet, and in the
/// end it bursts into its own pieces.
/// </summary>
public sealed class GunTargetShow : Component
{
    const float HitSeconds = .1f;
    const float Flattened = .12f;
    const float Widened = .07f;
    const float Swollen = .2f;
    static readonly Colour struck = Colour.Of(0xFFE45C);

    /// <summary>Metres a second at which the pieces fly off.</summary>
    const float Kick = 5.5f;
    const float Lift = 3.6f;
    const float Along = 3;

    public SliceTargetBase? Target;
    public Entity? Model;
    public WorldText? Number;
    public List<Body> Pieces = [];
    public CutLook Look = new();

    float sinceHit;
    Vector3 numberSize;

    protected override void OnCreated()
    {
        if (Target == null)
            return;
        Target.OnBulletEnter.Add(ShowHit);
        Target.cut.Add(Burst);
        numberSize = Number?.Entity.LocalScale ?? Vector3.One;
        // It only runs while something moves.
        On = false;
        WriteNumber();
    }

    /// <summary>What is left of a point still holds the target together.</summary>
    void WriteNumber() =>
        Number?.Text = Numbers.Text(MathF.Ceiling(MathF.Max(Target?.Health ?? 0, 0)), "0");

    void ShowHit()
    {
        if (Target is not { Health: > 0 })
            return;
        WriteNumber();
        Number?.Colour = struck;
        sinceHit = 0;
        On = true;
        Pose(1);
        CutStage.Here.Play(
            Spray.Splinters,
            Entity.PointOutside(Look.Middle) - Vector3.UnitZ * .5f,
            -Vector3.UnitZ,
            Look.Size * .45f,
            Look.Colours
        );
    }

    protected override void OnFrame()
    {
        sinceHit += Clock.Delta;
        float strength = Math.Clamp(1 - sinceHit / HitSeconds, 0, 1);
        Pose(strength);
        if (strength > 0)
            return;
        Number?.Colour = Colour.White;
        On = false;
    }

    void Pose(float strength)
    {
        Model?.LocalScale = new Vector3(
            1 + Widened * strength,
            1 - Flattened * strength,
            1 + Widened * strength
        );
        Number?.Entity.LocalScale = numberSize * (1 + Swollen * strength);
    }

    // ---- the end ----

    void Burst(PlayerManager? player)
    {
        On = false;
        Model?.Shown = false;
        Number?.Entity.Shown = false;
        var centre = Entity.PointOutside(Look.Middle);
        foreach (var piece in Pieces)
            Throw(piece, centre);
        var stage = CutStage.Here;
        var colours = Look.Spray == Spray.Coins ? null : Look.Colours;
        stage.Play(Look.Spray, centre, Vector3.UnitY, Look.Size, colours);
        stage.Play(Spray.Splinters, centre, Vector3.UnitY, Look.Size, Look.Colours);
        stage.Play(Spray.Stars, centre, -Vector3.UnitZ, Look.Size);
        stage.Play(Spray.Ring, centre, Vector3.UnitY, Look.Size);
        stage.Play(Spray.Coins, centre, Vector3.UnitY, 1);
    }

    /// <summary>Away from the middle and on along the road, so that none flies into the eye.</summary>
    static void Throw(Body piece, Vector3 centre)
    {
        piece.Entity.Shown = true;
        var away = Mix.Direction(piece.Entity.Position - centre);
        var speed = new Vector3(0, Lift, Along);
        var spin = new Vector3(away.Y + .4f, -away.X, -away.X) * 4;
        piece.Entity.Add<FlyingPart>().Fly(piece, speed, away * Kick, spin, spin * 2);
    }
}
