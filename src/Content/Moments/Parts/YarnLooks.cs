using Ashbrand.Content.Models;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>What hangs on it doesn't turn with the arm.</summary>
public sealed class StaysUpright : Component
{
    protected override void OnLateFrame() => Entity.Rotation = Quaternion.Identity;
}

/// <summary>The ball that waits in the hand; each has another colour.</summary>
public sealed class YarnInHand : Component
{
    public Renderer held = null!;

    int next;

    protected override void OnCreated() => Take();

    /// <summary>That of the ball that flies now.</summary>
    public Colour Take()
    {
        var colour = held.Own[0].Colour;
        held.Own[0].Colour = Colour.Of(WoolRamModel.YarnColours[next]);
        next = (next + 1) % WoolRamModel.YarnColours.Length;
        return colour;
    }
}

/// <summary>A thrown ball is as coloured as the one in the hand was: its parts, its fluff and its thread too.</summary>
public sealed class YarnColour : Component
{
    public SliceTargetDefault target = null!;
    public Line thread = null!;

    protected override void OnFirstFrame()
    {
        if (Above<YarnInHand>() is not { } hand)
            return;
        var colour = thread.Colour = hand.Take();
        var worn = new Material { Colour = colour };
        var show = Get<CutShow>()!;
        show.whole.Get<Renderer>()!.Shared = [worn];
        foreach (var part in target.fakeSwingTargetsList)
            part.skinnedRenderer!.Shared = [worn, worn];
        show.look = show.look.Copy();
        show.look.Colours = [colour, Colour.White];
    }
}

/// <summary>Lies on the road where a ball has rolled, and stays a little longer than the ball.</summary>
public sealed class YarnThread : Component
{
    const float Step = .4f;
    const float Height = .07f;
    const float SecondsLeft = 1.5f;
    const int MostPoints = 80;

    public Entity ball = null!;
    public Line line = null!;

    Entity? hand;

    protected override void OnFirstFrame()
    {
        hand = ball.Parent;
        line.Points = new List<Vector3>(MostPoints);
    }

    protected override void OnFrame()
    {
        if (!ball.IsAlive())
            return;
        if (ball.Parent == hand)
            return;
        if (Entity.Parent == ball)
            LieDown();
        // The end hangs from a ball that is in the air.
        var end = ball.Position with
        {
            Y = MathF.Max(ball.Position.Y - .5f, Height),
        };
        if (line.Points.Count < 2)
            line.Points.Add(end);
        else
            line.Points[^1] = end;
        if (line.Points.Count is < 2 or MostPoints)
            return;
        var way = end - line.Points[^2];
        if (way.X * way.X + way.Z * way.Z < Step * Step)
            return;
        line.Points[^1] = end with { Y = Height };
        line.Points.Add(end);
    }

    /// <summary>Its points are those of the world from now on.</summary>
    void LieDown()
    {
        Entity.SetParent(Singleton.Get<Level>()?.Entity);
        (Entity.Position, Entity.Rotation) = (Vector3.Zero, Quaternion.Identity);
        ball.Get<ThrowerBossBullet>()!.OnKill.Add(_ => Entity.RemoveAfter(SecondsLeft));
    }
}

/// <summary>
/// He bleats when the player comes, waits for him while his sword is broken, and takes to his heels when he is
/// close.
/// </summary>
public sealed class LeapsAway : Component
{
    readonly BusListener bus = new();

    public ThrowerBossPlayerInsideChecker range = null!;
    public Animator moves = null!;

    bool isWaiting;

    protected override void OnCreated()
    {
        range.OnChange.Add(Look);
        bus.Hear<PlayerSwordBrokenREvent>(_ => Wait());
        bus.Hear<PlayerRevivedREvent>(_ => GoOn());
    }

    void Look()
    {
        PlayFx.Play("SFX_Bleat", false);
        if (!range.IsPlayerEnter)
            moves.Play(WoolRamMotions.Leap);
    }

    void Wait()
    {
        isWaiting = range.IsPlayerEnter;
        range.IsPlayerEnter = false;
    }

    void GoOn()
    {
        range.IsPlayerEnter |= isWaiting;
        isWaiting = false;
    }
}
