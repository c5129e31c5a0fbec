using Ashbrand.Content.Models;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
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
    public Renderer Held = null!;

    int next;

    protected override void OnCreated() => Take();

    /// <summary>That of the ball that flies now.</summary>
    public Colour Take()
    {
        var colour = Held.Own[0].Colour;
        Held.Own[0].Colour = Colour.Of(WoolRamModel.YarnColours[next]);
        next = (next + 1) % WoolRamModel.YarnColours.Length;
        return colour;
    }
}

/// <summary>A thrown ball is as coloured as the one in the hand was: its parts, its fluff and its thread too.</summary>
public sealed class YarnColour : Component
{
    public SliceTargetDefault Target = null!;
    public Line Thread = null!;

    protected override void OnFirstFrame()
    {
        if (Above<YarnInHand>() is not { } hand)
            return;
        var colour = Thread.Colour = hand.Take();
        var worn = new Material { Colour = colour };
        var show = Get<CutShow>()!;
        show.Whole.Get<Renderer>()!.Shared = [worn];
        foreach (var part in Target.fakeSwingTargetsList)
            part.skinnedRenderer!.Shared = [worn, worn];
        show.Look = show.Look.Copy();
        show.Look.Colours = [colour, Colour.White];
    }
}

/// <summary>Lies on the road where a ball has rolled, and stays a little longer than the ball.</summary>
public sealed class YarnThread : Component
{
    const float Step = .4f;
    const float Height = .07f;
    const float SecondsLeft = 1.5f;
    const int MostPoints = 80;

    public Entity Ball = null!;
    public Line Line = null!;

    Entity? hand;

    protected override void OnFirstFrame()
    {
        hand = Ball.Parent;
        Line.Points = new List<Vector3>(MostPoints);
    }

    protected override void OnFrame()
    {
        if (!Ball.IsAlive())
            return;
        if (Ball.Parent == hand)
            return;
        if (Entity.Parent == Ball)
            LieDown();
        // The end hangs from a ball that is in the air.
        var end = Ball.Position with
        {
            Y = MathF.Max(Ball.Position.Y - .5f, Height),
        };
        if (Line.Points.Count < 2)
            Line.Points.Add(end);
        else
            Line.Points[^1] = end;
        if (Line.Points.Count is < 2 or MostPoints)
            return;
        var way = end - Line.Points[^2];
        if (way.X * way.X + way.Z * way.Z < Step * Step)
            return;
        Line.Points[^1] = end with { Y = Height };
        Line.Points.Add(end);
    }

    /// <summary>Its points are those of the world from now on.</summary>
    void LieDown()
    {
        Entity.SetParent(Singleton.Get<Level>()?.Entity);
        (Entity.Position, Entity.Rotation) = (Vector3.Zero, Quaternion.Identity);
        Ball.Get<ThrowerBossBullet>()!.OnKill.Add(_ => Entity.RemoveAfter(SecondsLeft));
    }
}

/// <summary>
/// He bleats when the player comes, waits for him while his sword is broken, and takes to his heels when he is
/// close.
/// </summary>
public sealed class LeapsAway : Component
{
    readonly BusListener bus = new();

    public ThrowerBossPlayerInsideChecker Range = null!;
    public Animator Moves = null!;

    bool isWaiting;

    protected override void OnCreated()
    {
        Range.OnChange.Add(Look);
        bus.Hear<PlayerSwordBrokenREvent>(_ => Wait());
        bus.Hear<PlayerRevivedREvent>(_ => GoOn());
    }

    void Look()
    {
        PlayFx.Play("SFX_Bleat", false);
        if (!Range.IsPlayerEnter)
            Moves.Play(WoolRamMotions.Leap);
    }

    void Wait()
    {
        isWaiting = Range.IsPlayerEnter;
        Range.IsPlayerEnter = false;
    }

    void GoOn()
    {
        Range.IsPlayerEnter |= isWaiting;
        isWaiting = false;
    }
}
