using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// Makes an ore feel heavy and soft: it pops up, squashes where it lands, and leans as it is carried.
/// One that was let go beside the table leaps back onto it.
/// </summary>
public sealed class OreLife : Component
{
    const float PopSeconds = .35f;
    const float SquashSeconds = .3f;
    const float HardLanding = 1.2f;
    const float LeapSeconds = .38f;
    const float LeapHeight = 1.1f;
    const float LeanPerSpeed = 3;
    const float MostLean = 24;

    /// <summary>Height from which the ore drops to rest.</summary>
    const float DropHeight = .4f;

    static readonly Vector3 squash = new(.22f, -.3f, .22f);

    /// <summary>Everything that is seen of the ore.</summary>
    public Entity? Look;

    /// <summary>The stone alone, without its number.</summary>
    public Entity? Model;

    /// <summary>Keeps its size, but stays at the stone's rim.</summary>
    public StaysInSight? Number;

    /// <summary>The pool of light below it, which the tutorial shows too.</summary>
    public Entity? Highlight;

    Body? body;
    OreBase? ore;
    Vector3 modelSize;
    Vector3 numberPlace;

    /// <summary>How large it may be among all the others; in a slot it has all the room.</summary>
    float room = 1;
    float shownRoom = 1;
    Vector3 lastPlace;
    Vector2 lean;
    float fall;
    bool isWanted;
    Tween? squashing;
    Tween? leap;

    protected override void OnCreated()
    {
        body = Get<Body>();
        ore = Get<OreBase>();
        lastPlace = Entity.Position;
        modelSize = Model?.LocalScale ?? Vector3.One;
        numberPlace = Number?.Place ?? Vector3.Zero;
        if (Look == null)
            return;
        Look.LocalScale = new Vector3(.2f);
        Tween.Scale(Look, 1, PopSeconds).With(Ease.OutBack);
    }

    protected override void OnSwitchedOff()
    {
        squashing.Stop();
        leap.Stop();
    }

    /// <summary>A finger takes it.</summary>
    public void Take()
    {
        leap.Stop();
        leap = null;
    }

    /// <summary>The fuller the table, the smaller its ores; all of them may share the shape.</summary>
    public void MakeRoom(float size, Shape shape)
    {
        room = size;
        if (ore?.Col is not { } collider || collider.Shape == shape)
            return;
        collider.Shape = shape;
        collider.Centre = new Vector3(0, ((Ball)shape).Radius, 0);
    }

    /// <summary>Lights up an ore that would merge with the one that is being held.</summary>
    public void ShowWanted(bool wanted)
    {
        if (isWanted == wanted)
            return;
        isWanted = wanted;
        Highlight?.Shown = wanted;
    }

    protected override void OnHitBegan(in Contact contact)
    {
        if (fall < HardLanding || squashing is { IsRunning: true } || Look == null)
            return;
        squashing = Tween.PunchScale(
            Look,
            squash * Math.Clamp(fall / 6, .4f, 1.2f),
            SquashSeconds,
            3,
            .5f
        );
    }

    protected override void OnStep() => fall = -body?.Velocity.Y ?? 0;

    protected override void OnFrame()
    {
        var place = Entity.Position;
        Lean(place - lastPlace);
        lastPlace = place;
        if (isWanted && Highlight != null)
            Highlight.LocalScale = new Vector3(1 + .1f * MathF.Sin(Clock.Now * 7));
        Grow(ore is { SnappedOreSlot: null } ? room : 1);
        if (!BoardPlan.Holds(place))
            ComeHome(place);
    }

    void Grow(float goal)
    {
        if (MathF.Abs(goal - shownRoom) < .002f || Model == null)
            return;
        shownRoom = Mix.Of(shownRoom, goal, Clock.Delta * 8);
        Model.LocalScale = modelSize * shownRoom;
        Number?.Place = numberPlace * shownRoom;
    }

    /// <summary>The look lags behind, the more the faster it goes.</summary>
    void Lean(Vector3 way)
    {
        if (Look == null || Clock.Delta <= 0)
            return;
        var goal = new Vector2(way.Z, -way.X) / Clock.Delta * -LeanPerSpeed;
        goal = Vector2.Clamp(goal, new(-MostLean), new(MostLean));
        if (goal == Vector2.Zero && lean.LengthSquared() < .01f)
            return;
        lean += (goal - lean) * Math.Clamp(Clock.Delta * 9, 0, 1);
        Look.LocalAngles = new Vector3(lean.X, 0, lean.Y);
    }

    void ComeHome(Vector3 place)
    {
        bool isLost =
            body is { Held: false }
            && ore is { SnappedOreSlot: null }
            && leap is not { IsRunning: true }
            && Get<DraggableItemExample>() != null
            && Singleton.Get<DragAndDropManager>() is { IsDisabled: false };
        if (!isLost)
            return;
        body!.Held = true;
        var goal = BoardPlan.Nearest(place) + new Vector3(0, DropHeight, 0);
        leap = Tween
            .Jump(Entity, goal, LeapHeight, 1, LeapSeconds)
            .WhenDone(() => body.Held = false);
    }
}
