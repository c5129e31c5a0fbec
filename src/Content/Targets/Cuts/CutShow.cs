using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets.Cuts;

/// <summary>
/// What is seen of a cut, frame by frame. It stands on the target's model, which outlives the target.
///
/// Until it is opened the target shows itself in one piece, which costs less from afar; then its parts
/// take over.
/// </summary>
public sealed class CutShow : SliceTargetHealthChecker
{
    const float Frame = 1 / 60f;
    const float FlashSeconds = 5 * Frame;
    const float HeldSeconds = 3 * Frame;
    const float CoinSeconds = 5 * Frame;
    const float HopSeconds = .55f;
    static readonly Vector3 pressed = new(1.1f, .83f, 1.1f);
    const float PressedWay = .07f;

    /// <summary>Parts keep some of the run's way, or they would fly into the camera.</summary>
    const float Forward = 2.4f;

    public CutLook Look = null!;
    public Entity Whole = null!;

    /// <summary>Only the last blow opens it, not the first one.</summary>
    public bool StaysWhole;

    /// <summary>Things that hop out when the target opens.</summary>
    public List<Entity> Hidden = [];

    readonly List<Renderer> seen = [];
    CutStage stage = null!;
    Vector3 centre;

    protected override void OnCreated()
    {
        base.OnCreated();
        sliceTarget?.onSlicedEvent.Add(FallApart);
        foreach (var thing in Hidden)
            thing.Shown = false;
    }

    protected override void OnFirstFrame()
    {
        stage = CutStage.Here;
        // The cannon's cart may push a part over before any blow.
        foreach (var part in Parts)
            part.Get<SwordHelperSliceTargetActorDetector>()?.TriggerEnter?.Add(_ => ShowParts());
    }

    List<SliceRigid> Parts => sliceTarget?.fakeSwingTargetsList ?? [];

    /// <summary>The parts wear what the whole target wore.</summary>
    void ShowParts()
    {
        if (!Whole.Shown)
            return;
        var worn = Whole.Below<Renderer>()?.Shared.FirstOrDefault();
        Whole.Shown = false;
        foreach (var part in Parts)
        {
            if (!part.IsAlive())
                continue;
            part.skinnedRenderer!.On = true;
            if (worn != null)
                part.skinnedRenderer.Shared[0] = worn;
        }
    }

    // ---- a blow that it stands ----

    protected override void OnSwordHit()
    {
        if (sliceTarget!.CurrentHealth <= 0)
            return;
        if (!StaysWhole)
            ShowParts();
        Flash();
        centre = Entity.PointOutside(Look.Middle);
        stage.Play(Spray.Splinters, centre, Upwards, Look.Size * .8f, Look.Colours);
        stage.Play(Spray.Stars, centre, stage.Stroke, Look.Size * .6f);
    }

    Vector3 Upwards => Vector3.Normalize(stage.Stroke + Vector3.UnitY * .5f);

    void Flash()
    {
        seen.Clear();
        if (Whole.Shown)
            Whole.AllBelow(seen);
        else
            foreach (var part in Parts)
                if (part.IsAlive())
                    seen.Add(part.skinnedRenderer!);
        SetFlash(1);
        Tween.Value(1, 0, FlashSeconds, SetFlash);
    }

    void SetFlash(float strength)
    {
        foreach (var renderer in seen)
            renderer.Flash = strength;
    }

    // ---- the last one ----

    /// <summary>
    /// The parts are loose by now. They are held where they are for as long as the blade is.
    /// </summary>
    void FallApart()
    {
        stage ??= CutStage.Here;
        ShowParts();
        Flash();
        centre = Entity.PointOutside(Look.Middle);
        foreach (var part in Parts)
            if (part.IsAlive())
                Press(part);
        stage.ShowNeedle(centre, Look.Size, Look.Spark);
        stage.PlayNote();
        Tween.Delay(HeldSeconds, Split).GameTime();
        Tween.Delay(CoinSeconds, ThrowCoins).GameTime();
    }

    void Press(SliceRigid part)
    {
        part.rb!.Held = true;
        part.Entity.LocalScale = pressed;
        part.Entity.Position += stage.Stroke * PressedWay;
    }

    void Split()
    {
        foreach (var part in Parts)
            if (part.IsAlive())
                Throw(part);
        var colours = Look.Spray == Spray.Coins ? null : Look.Colours;
        stage.Play(Look.Spray, centre, Upwards, Look.Size, colours);
        stage.Play(Spray.Splinters, centre, Upwards, Look.Size, Look.Colours);
        stage.Play(Spray.Stars, centre, stage.Stroke, Look.Size);
        stage.Play(Spray.Ring, centre, Vector3.UnitY, Look.Size);
        for (int i = 0; i < Hidden.Count; i++)
            HopOut(Hidden[i], i % 2 == 0 ? 1 : -1);
    }

    void ThrowCoins() => stage.Play(Spray.Coins, centre, Vector3.UnitY, 1);

    /// <summary>
    /// What was above flies up and tips its cut face towards the player; what was below does the same,
    /// but stays low. Pieces from the sides turn in.
    /// </summary>
    void Throw(SliceRigid part)
    {
        Tween.ScaleX(part.Entity, 1, FlashSeconds);
        Tween.ScaleZ(part.Entity, 1, FlashSeconds);
        var away = Mix.Direction(part.Entity.Position - centre);
        float high = away.Y;
        var stroke = stage.Stroke;
        var speed = new Vector3(0, 2.8f + 1.4f * high, Forward) + stroke * (.2f + high);
        var kick = away * (6.5f + 2.5f * high);
        var axis = Vector3.Normalize(
            new Vector3(high > 0 ? 1 : -.5f, -away.X * 1.5f, -.45f * stroke.X * high)
        );
        var spin = axis * (3.4f + 2.1f * high);
        part.Entity.Add<FlyingPart>()
            .Fly(part.rb!, speed * Look.Lightness, kick * Look.Lightness, spin, spin * 2.6f);
    }

    static void HopOut(Entity thing, int side)
    {
        thing.Shown = true;
        var end = thing.Position + new Vector3(.7f * side, 0, 2.2f);
        Tween.Jump(thing, end with { Y = 0 }, 1.2f, 2, HopSeconds).With(Ease.Linear);
        Tween.PunchScale(thing, new Vector3(.2f, -.25f, .2f), HopSeconds, 4, 1);
    }
}
