using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Tools;

/// Plays as somebody does who looks at the road: the thumb goes for the next thing worth cutting, and
/// round what hurts.
sealed class RoadPlayer
{
    const float FrameSeconds = 1 / 60f;
    const float UnitsAFrame = 45;
    const float Sight = 9;

    /// Ahead of the hand, where the blade is.
    const float BladeAhead = 1.4f;
    const float Wide = 1.6f;

    /// Seconds between two looks at the road.
    const float LookSeconds = .15f;

    static readonly Vector2 middle = new(540, 500);

    Vector2 thumb = middle;
    bool isDown;
    float nextLook;
    float goal;

    public HashSet<SliceTargetBase> Touched { get; } = [];

    static Player? Hero => Singleton.Get<Player>();

    public void Frame()
    {
        if (GameStateHandler.Instance is { CurrentState: GameState.Init })
            isDown = !isDown;
        else if (Hero is { } hero && hero.IsAlive())
            Steer(hero.Entity.LocalPosition.X);
        Pointer.Feed(0, thumb, isDown);
        Loop.Frame(FrameSeconds);
    }

    /// Frames until it holds, or false when it takes too long.
    public bool PlayUntil(Func<bool> holds, float seconds)
    {
        for (float time = 0; time < seconds; time += FrameSeconds)
        {
            if (holds())
                return true;
            Frame();
        }
        return holds();
    }

    void Steer(float x)
    {
        isDown = true;
        if (Clock.RealNow >= nextLook)
        {
            nextLook = Clock.RealNow + LookSeconds;
            goal = Choose(x);
        }
        float metresAUnit = new Game.Presentation.HorizontalSwerveSettings().minDistanceToMove;
        float way = Math.Clamp((goal - x) / metresAUnit, -UnitsAFrame, UnitsAFrame);
        thumb.X += way;
        // At the edge of the screen it lets go and starts again in the middle.
        if (thumb.X is < 40 or > 1040)
            (thumb, isDown) = (middle, false);
    }

    float Choose(float x)
    {
        var ahead = new List<SliceTargetBase>();
        float z = Hero!.Entity.Position.Z;
        if (Singleton.Get<SectorManager>()?.CurrentSector is not { } sector || !sector.IsAlive())
            return x;
        foreach (var target in sector.Entity.AllBelow<SliceTargetBase>())
            if (
                target.CurrentHealth > 0
                && target.Entity.Position.Z - z is > BladeAhead and < Sight
            )
                ahead.Add(target);
        ahead.Sort((a, b) => a.Entity.Position.Z.CompareTo(b.Entity.Position.Z));
        var post = ahead.Find(it => it.isSolid);
        var prey = ahead.Find(it => !it.isSolid && !IsNear(it, post));
        float wish = prey?.Entity.Position.X ?? 0;
        if (post == null || post.Entity.Position.Z - z > BladeAhead + 3)
            return wish;
        float postX = post.Entity.Position.X;
        if (MathF.Abs(wish - postX) >= Wide)
            return wish;
        return postX > 0 ? postX - Wide : postX + Wide;
    }

    static bool IsNear(SliceTargetBase target, SliceTargetBase? post) =>
        post != null && Vector3.Distance(target.Entity.Position, post.Entity.Position) < Wide;
}
