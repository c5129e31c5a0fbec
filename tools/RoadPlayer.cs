using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Targets;

namespace Ashbrand.Tools;

/// <summary>
/// Plays as somebody does who looks at the road: the thumb goes through the better gate, for the next thing
/// worth cutting, and round what hurts.
/// </summary>
sealed class RoadPlayer
{
    const float FrameSeconds = 1 / 60f;
    const float UnitsAFrame = 45;
    const float Sight = 9;

    /// <summary>Ahead of the hand, where the blade is.</summary>
    const float BladeAhead = .8f;
    const float Wide = 1.6f;

    /// <summary>Seconds between two looks at the road.</summary>
    const float LookSeconds = .15f;

    static readonly Vector2 middle = new(540, 500);

    Vector2 thumb = middle;
    bool isDown;
    float nextLook;
    float goal;

    static Player? Hero => Singleton.Get<Player>();

    public void Frame()
    {
        bool isWaiting = GameStateHandler.Instance is { CurrentState: GameState.Init };
        if (isWaiting && ForgePlayer.InTheWay is { } offer)
        {
            if (!ForgePlayer.Answer(offer))
                Loop.Frame(FrameSeconds);
            return;
        }
        if (isWaiting)
            isDown = !isDown;
        else if (Hero is { } hero && hero.IsAlive())
            Steer(hero.Entity.LocalPosition.X);
        Pointer.Feed(0, thumb, isDown);
        Loop.Frame(FrameSeconds);
    }

    /// <summary>Frames until it holds, or false when it takes too long.</summary>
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
        if (Singleton.Get<SectorManager>()?.CurrentSector is not { } sector || !sector.IsAlive())
            return x;
        var gate = sector
            .Entity.AllBelow<SkillDoor>()
            .FirstOrDefault(it => it.IsPositive && IsAhead(it, Sight));
        if (gate != null)
            return gate.Entity.Position.X;
        var wheel = sector
            .Entity.AllBelow<SharpenerObject>()
            .FirstOrDefault(it => IsAhead(it, Sight / 2));
        if (wheel != null)
            return wheel.Entity.Position.X;
        var ahead = sector
            .Entity.AllBelow<SliceTargetBase>()
            .Where(it => it.CurrentHealth > 0 && IsAhead(it, Sight))
            .OrderBy(it => it.Entity.Position.Z)
            .ToList();
        var post = ahead.Find(it => it.isSolid && IsAhead(it, Sight / 2));
        var prey = ahead.Find(it => !it.isSolid && !IsNear(it, post));
        float wish = prey?.Entity.Position.X ?? x;
        float postX = post?.Entity.Position.X ?? wish + Wide;
        if (MathF.Abs(wish - postX) >= Wide)
            return wish;
        return postX > 0 ? postX - Wide : postX + Wide;
    }

    /// <summary>What has come level with the hand is behind the blade.</summary>
    static bool IsAhead(Component thing, float sight)
    {
        var way = thing.Entity.Position - Hero!.Entity.Position;
        return way.Z > BladeAhead && way.Z < sight && MathF.Abs(way.Y) < 4;
    }

    static bool IsNear(SliceTargetBase target, SliceTargetBase? post) =>
        post != null && Vector3.Distance(target.Entity.Position, post.Entity.Position) < Wide;
}
